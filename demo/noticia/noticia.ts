// The institutions' news.
import type { Artigo, CartaoNoticia, Noticia } from '../../src/app/services/noticia.ts';
import { type Api, Recusa } from '../api.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';
import { anexos } from './anexos.ts';
import { conteudos } from './conteudos.ts';
import { categorias, criarNoticias, type NoticiaDemo } from './dados.ts';

export { textos } from './textos.ts';

/**
 * The articles are kept under noticias and changed in place by the routes below, which record
 * readers and favourites on them.
 */
export const criarDados = () => ({ noticias: criarNoticias() });

/** A branch reads the news of its headquarters. */
const paraLer = <T extends { idInstituicao: number }>(linhas: T[], pessoa: PessoaDemo) =>
  linhas.filter(({ idInstituicao }) => idInstituicao === (pessoa.idInstituicao === 2 ? 2 : 1));

/**
 * Registers the news routes. Apart from the open one, they start from noticias or categoriasDe,
 * which have already been narrowed to what the person's institution reads, so an id from elsewhere
 * is simply not found.
 */
export function operacoes(api: Api, dados: Dados) {
  const noticias = (pessoa: PessoaDemo) => paraLer(dados.noticias, pessoa);
  // Leaves out idInstituicao, which serves to select the rows and isn't part of the answer.
  const categoriasDe = (pessoa: PessoaDemo) =>
    paraLer(categorias, pessoa).map(({ id, categoria, tipo_lista }) => ({ id, categoria, tipo_lista }));
  // Accepts the id as a number or as text. Anything that isn't a number becomes NaN and matches
  // nothing, so it is refused like an unknown category or one of the other institution.
  function categoriaDe(pessoa: PessoaDemo, id: unknown) {
    const achada = categoriasDe(pessoa).find((categoria) => categoria.id === Number(id));
    if (!achada) throw new Recusa('Categoria não encontrada');
    return achada;
  }

  // Counts articles without this person's id in lidaPor. Opening one through get-noticia adds the
  // id and so lowers the count by one.
  api.get(
    '/noticia/get-nao-lidas',
    ({ pessoa }) => noticias(pessoa).filter((n) => !n.lidaPor.includes(pessoa.id)).length,
  );
  api.post('/noticia/get-categorias-v2', ({ body, pessoa }) => {
    // Brings three forms of the filter to one list of numbers: 3 gives [3], ['1', '2'] gives [1,
    // 2], and a missing filter gives an empty list, which the next line takes to mean every
    // category.
    const ids = [body.filtro ?? []].flat().map(Number);
    return categoriasDe(pessoa).filter(({ id }) => !ids.length || ids.includes(id));
  });
  api.post('/noticia/get-categoria', ({ body, pessoa }) => categoriaDe(pessoa, body.idCategoria));
  // The category is resolved first, so an unknown one is refused instead of giving an empty list.
  // An empty list means that the category exists but has no articles.
  api.post('/noticia/get-noticias-v2', ({ body, pessoa }) => {
    const { categoria } = categoriaDe(pessoa, body.categoria);
    return noticias(pessoa)
      .filter((noticia) => noticia.categoria === categoria)
      .map((noticia) => cartao(noticia, pessoa));
  });
  // Without the highlight filter everything passes. With it, just the highlighted articles do.
  api.post('/noticia/get-noticias', ({ body, pessoa }) =>
    noticias(pessoa)
      .filter(({ destaque }) => destaque || !body.filtro?.destaque)
      .map((noticia) => linha(noticia, pessoa)),
  );
  api.post('/noticia/get-noticias-favoritas', ({ pessoa }) =>
    noticias(pessoa)
      .filter(({ favoritaDe }) => favoritaDe.includes(pessoa.id))
      .map((noticia) => linha(noticia, pessoa)),
  );
  // Reading has a side effect: the person is entered among the readers before the article goes
  // out. An article that isn't found throws earlier and leaves no trace.
  api.post('/noticia/get-noticia', ({ body, pessoa, origem }) => {
    const noticia = existente(noticias(pessoa).find(({ id }) => id === body.id));
    // The check keeps each id in the list once, however often the article is opened.
    if (!noticia.lidaPor.includes(pessoa.id)) noticia.lidaPor.push(pessoa.id);
    return artigo(noticia, origem);
  });
  // Works without a person. It therefore searches the news of both institutions, goes by token
  // instead of id, and marks nothing as read.
  api.aberta.get('/noticia-externo/get-noticia', ({ query, origem }) =>
    artigo(existente(dados.noticias.find(({ token }) => token === query['id'])), origem),
  );
  // A switch, not a setter: each call turns the favourite round and answers with the new state,
  // true once it is kept. Sending the same request twice returns to the start.
  api.post('/noticia/set-favorito', ({ body, pessoa }) => {
    // Comes before the search, so somebody without an account gets this message even for an
    // article that doesn't exist.
    if (pessoa.isAnonimo) throw new Recusa('Para utilizar essa funcionalidade é necessário fazer login');
    const noticia = existente(noticias(pessoa).find(({ id }) => id === body.idNoticia));
    const era = noticia.favoritaDe.includes(pessoa.id);
    noticia.favoritaDe = era ? noticia.favoritaDe.filter((id) => id !== pessoa.id) : [...noticia.favoritaDe, pessoa.id];
    return !era;
  });
}

/**
 * Throws on a missing article, so that callers can go on with a NoticiaDemo instead of handling
 * undefined themselves.
 */
function existente(noticia: NoticiaDemo | undefined) {
  if (!noticia) throw new Recusa('Notícia não encontrada');
  return noticia;
}

/**
 * The flag depends on who asks and is worked out from favoritaDe for each request. It goes out as
 * 0 or 1, not as a boolean.
 */
function linha(noticia: NoticiaDemo, pessoa: PessoaDemo): Noticia {
  const { id, titulo, subtitulo, imagemApp, plaintext, divulgarDe, favoritaDe } = noticia;
  return {
    id,
    titulo,
    subtitulo,
    imagemApp,
    plaintext,
    divulgarDe,
    isFavorito: Number(favoritaDe.includes(pessoa.id)),
  };
}

/**
 * Extends the row with the same values under the card's own names: the title goes out both as
 * titulo and as title, and the picture as imagemApp and as image.
 */
function cartao(noticia: NoticiaDemo, pessoa: PessoaDemo): CartaoNoticia {
  const { titulo: title, subtitulo: resume, imagemApp: image, divulgarDe, mostrar_data, margem, texto_botao } = noticia;
  // Cuts the time off and leaves the day, while divulgarDe itself still goes out in full with the
  // row.
  const date = divulgarDe.slice(0, 10);
  return { ...linha(noticia, pessoa), title, resume, image, date, mostrar_data, margem, texto_botao };
}

/**
 * Brings together the record, its text and what comes with it. The last two are both found by
 * nome, the key shared with conteudos and anexos.
 */
function artigo({ id, nome, titulo, subtitulo, imagemApp, categoria, token }: NoticiaDemo, origem: string): Artigo {
  // Fills in the platform's address wherever the text has its placeholder, several times if need
  // be. An article without a text gets null, not an empty string.
  const conteudo = conteudos[nome]?.replaceAll('{origem}', origem) ?? null;
  const pwa = `${origem}/`;
  return { id, titulo, subtitulo, imagemApp, conteudo, categoria_nome: categoria, pwa, token, ...anexos(nome, origem) };
}
