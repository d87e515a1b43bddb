// Stands in for the Bible text service, which knows the institutions by their keys and nothing of sessions.
import { type Api, Recusa } from '../api.ts';
import type { Dados } from '../platform.ts';
import { livros, versoes } from './dados.ts';

export { textos } from './textos.ts';

/**
 * Falsy counts as missing, so one check serves a book not found, a chapter without text and the
 * false that versoes.includes gives.
 */
function achado<T>(valor: T | undefined) {
  if (!valor) throw new Recusa('Passagem não encontrada');
  return valor;
}

const livro = (idLivro: string) => achado(livros.find(({ id }) => id === idLivro));

/** The verses of a chapter ("GEN.1"), each with the heading that stands before it. */
function versiculos(idCapitulo: string, versao: number) {
  // "GEN.1" gives "GEN" and "1". A number that is absent or no numeral becomes NaN below, finds no
  // text and is refused.
  const [idLivro = '', numero] = idCapitulo.split('.');
  const { name, capitulos } = livro(idLivro);
  // The version's index picks the wording: with versao 1, "{fez|formou|criou}" becomes "formou".
  const texto = achado(capitulos[Number(numero)]).replace(/\{(.*?)\}/g, (_, formas) => formas.split('|')[versao]);
  // A heading is matched together with the verse under it, so it takes no number: the line after
  // "#O segundo dia" is GEN.1.6.
  return [...texto.matchAll(/^(?:#(.*)\n)?(.+)$/gm)].map(([, titulo, frase], i) => ({
    id: `${idCapitulo}.${i + 1}`,
    reference: `${name} ${numero}:${i + 1}`,
    titulo,
    html: `<span data-number="${i + 1}" class="v">${i + 1}</span>${frase} `,
  }));
}

export function operacoes(api: Api, dados: Dados) {
  const get = (caminho: string, responder: (id: string, versao: number) => unknown) =>
    api.fora('GET', `/fora/biblia/v1/bibles/:versao${caminho}`, ({ params, cabecalhos }) => {
      const chave = cabecalhos['api-key'];
      // Testing chave first keeps a request without a key from matching an institution that has no
      // biblia entry, where both sides would be undefined.
      if (!chave || !dados.instituicoes.some(({ biblia }) => biblia?.apiKey === chave))
        throw new Recusa('Chave inválida');
      achado(versoes.includes(params['versao']!));
      return { data: responder(params['id']!, versoes.indexOf(params['versao']!)) };
    });

  get('/books', () => livros.map(({ id, name }) => ({ id, name })));
  get('/books/:id/chapters', (id) =>
    ['intro', ...Object.keys(livro(id).capitulos)].map((number) => ({ id: `${id}.${number}`, number })),
  );
  get('/passages/:id', (id, versao) => {
    // A heading closes the running paragraph and opens a new one after itself. Where the chapter
    // begins with a heading, that leaves an empty first paragraph, which the replace below
    // removes.
    const partes = versiculos(id, versao).map(
      ({ titulo, html }) => (titulo ? `</p><p class="s">${titulo}</p><p class="p">` : '') + html,
    );
    return { id, content: `<p class="p">${partes.join('')}</p>`.replace('<p class="p"></p>', '') };
  });
  get('/chapters/:id/verses', (id, versao) => versiculos(id, versao).map(({ id, reference }) => ({ id, reference })));
  get('/verses/:id', (id, versao) => {
    // "GEN.1.3" loses its ".3", and the verse is then sought among all those of "GEN.1".
    const todos = versiculos(id.replace(/\.\d+$/, ''), versao);
    return { id, content: `<p class="p">${achado(todos.find((um) => um.id === id)).html}</p>` };
  });
}
