// People: records, families, documents, and what each of them may see of the others.
import type { Familiar } from '../../src/app/services/pessoa.ts';
import { type Api, Recusa, simples } from '../api.ts';
import { acharPessoa, daInstituicao, podeEditar, ve, visitante } from './direitos.ts';
import { exigir } from '../endereco/endereco.ts';
import { gruposDe, lidera } from '../grupo/direitos.ts';
import { discipuladoresDe } from '../mda/pares.ts';
import { pdf } from '../midia/pdf.ts';
import { criarPessoas, type PessoaDemo } from './dados.ts';
import type { Dados } from '../platform.ts';
import { anotacoes, criarAnotacoes } from './anotacoes.ts';
import { diretorio, idade, linha } from './diretorio.ts';
import { foto } from './foto.ts';
import { migracao } from './migracao.ts';
import { portal } from './portal.ts';
import { responsaveisPor } from './responsaveis.ts';
import type { Historico } from './tipos.ts';

export { textos } from './textos.ts';

/**
 * criarPlataforma merges these keys with those of the other domains through Object.assign, so a
 * key used by two domains would keep just the later one's value.
 */
export const criarDados = () => {
  const pessoas = criarPessoas();
  return { pessoas, historicos: [] as Historico[], anotacoes: criarAnotacoes() };
};

/** What a relative is to a person, by their places in the family. */
function parentesco(pessoa: PessoaDemo, parente: PessoaDemo) {
  // Grandparents count as 0, children as 2 and whoever else is in the family as 1, judged by how
  // papel begins: "filha" gives 2.
  const geracao = ({ papel }: PessoaDemo) => (/^av/.test(papel) ? 0 : /^fil/.test(papel) ? 2 : 1);
  const ela = Number(parente.idSexo) === 2;
  // The key is the relative's generation minus the person's. For a daughter (2), her mother (1)
  // gives -1 and the second word, "Mãe"; a grandfather (0) gives -2, "Avô". Equal generations are
  // siblings among the children and spouses otherwise.
  const palavras: Record<number, [string, string]> = {
    [-2]: ['Avô', 'Avó'],
    [-1]: ['Pai', 'Mãe'],
    0: geracao(pessoa) === 2 ? ['Irmão', 'Irmã'] : ['Cônjuge', 'Cônjuge'],
    1: ['Filho', 'Filha'],
    2: ['Neto', 'Neta'],
  };
  // Generations run from 0 to 2, so the difference stays between -2 and 2 and always finds its
  // pair of words.
  return palavras[geracao(parente) - geracao(pessoa)]![ela ? 1 : 0];
}

export function operacoes(api: Api, dados: Dados) {
  anotacoes(api, dados);
  diretorio(api, dados);
  foto(api, dados);
  migracao(api, dados);
  portal(api, dados);

  const instituicao = (id: number) => dados.instituicoes.find((uma) => uma.id === id)!;
  // Reads a numbered switch of the person's own institution. A missing configuration or number
  // counts as off.
  const ligada = (quem: PessoaDemo, numero: number) =>
    Boolean(instituicao(quem.idInstituicao).configPortalAplicativo?.[numero]);
  const familia = (quem: PessoaDemo) =>
    dados.pessoas.filter((outra) => outra.familia === quem.familia && outra.id !== quem.id);

  // Answers in three steps: a refusal for anonymous or unknown, the institution alone for someone
  // from another one, and a record cut to what the asker may see.
  api.get('/pessoa/get-by-id', ({ pessoa: quem, query }) => {
    const outra = dados.pessoas.find(({ id }) => id === Number(query['id']));
    if (!outra || quem.isAnonimo) throw new Recusa('Pessoa não encontrada');
    const { id, nome } = instituicao(outra.idInstituicao);
    if (outra.idInstituicao !== quem.idInstituicao) return { instituicao: { id, nome } };

    // Whoever does not see the whole person still gets contacts, address or birth date where the
    // institution has switched that part on.
    const todos = ve(quem, outra);
    // These parts leave only when named in expand. The apiKey goes to nobody but its owner.
    const partes: Record<string, unknown> = {
      contato: todos || ligada(quem, 103) ? outra.contato : {},
      endereco: todos || ligada(quem, 104) ? outra.endereco : {},
      hasMda: { numDiscipuladores: discipuladoresDe(dados, outra).length },
      qtdgrupos: gruposDe(dados, outra, 1).length,
      qtdministerios: gruposDe(dados, outra, 2).length,
      instituicao: { id, nome },
      apiKey: outra === quem ? outra.apiKey : undefined,
    };
    // Without expand this gives one empty text, which matches no part, so all of them stay out.
    const pedidas = (query['expand'] ?? '').split(',');
    // The order matters: the spread copies the stored record, and the lines after it overwrite
    // what must not go out as stored. The last spread also replaces the raw contato, endereco and
    // apiKey with undefined when they were not asked for.
    return {
      ...outra,
      nascimento: todos || ligada(quem, 105) ? outra.nascimento : null,
      cpf: podeEditar(quem, outra) ? outra.cpf : null,
      podeEditar: podeEditar(quem, outra) ? 1 : 0,
      conta: undefined,
      familia: undefined,
      papel: undefined,
      ...Object.fromEntries(
        Object.keys(partes).map((parte) => [parte, pedidas.includes(parte) ? partes[parte] : undefined]),
      ),
    };
  });

  api.get('/pessoa/get-status-pessoa', (pedido) => {
    const achada = acharPessoa(dados, pedido, pedido.query['idPessoa']);
    // Among those who are not visitors, an id divisible by 5 is absent: 10 is "Ausente há 30
    // dias", 12 is "Frequente".
    return visitante(achada)
      ? { statusPessoa: 'Visitante', statusNome: 'Em integração' }
      : { statusPessoa: 'Ativo', statusNome: achada.id % 5 ? 'Frequente' : 'Ausente há 30 dias' };
  });

  api.get('/pessoa/get-familiares-by-id', (pedido): Familiar[] => {
    const achada = acharPessoa(dados, pedido, pedido.query['id']);
    return familia(achada).map((parente) => ({ ...linha(dados, parente), parentesco: parentesco(achada, parente) }));
  });

  // Whoever keeps a check-in desk has to know them.
  api.get('/pessoa/get-familiares-autorizados-by-id', ({ pessoa: quem, query }): Familiar[] => {
    const crianca = daInstituicao(dados, quem, query['idPessoa']);
    if (!ve(quem, crianca) && !gruposDe(dados, quem).some((grupo) => lidera(dados, quem, grupo)))
      throw new Recusa('Você não tem permissão para ver esta pessoa');
    // Someone authorised from outside the family has no place in it to compare, hence the plain
    // "Responsável".
    return responsaveisPor(dados, crianca).map((um) => ({
      ...linha(dados, um),
      parentesco: um.familia === crianca.familia ? parentesco(crianca, um) : 'Responsável',
    }));
  });

  // Documents

  const documentos = (uma: PessoaDemo) =>
    idade(uma) < 18
      ? []
      : ['Ficha de membro', 'Termo de voluntariado', 'Carta de recomendação'].slice(0, 1 + (uma.id % 3));
  // Minors have no documents; adults have one to three by id: 7 % 3 is 1, so person 7 has the
  // first two. The filename uses the same simples() form that the download compares.
  api.get('/pessoa/get-documentos', (pedido) => {
    const uma = acharPessoa(dados, pedido, pedido.query['idPessoa']);
    return documentos(uma).map((descricao) => ({
      descricao,
      filename: `documentos/${uma.uuid}/${simples(descricao)}.pdf`,
    }));
  });
  api.fora('GET', '/legado/public/download/documentos/:uuid/:arquivo', ({ params }) => {
    const uma = dados.pessoas.find(({ uuid }) => uuid === params['uuid']);
    // The name is looked up in the person's own list, so a document that the list would not show
    // is refused just like an unknown uuid.
    const titulo = uma && documentos(uma).find((nome) => `${simples(nome)}.pdf` === params['arquivo']);
    if (!titulo) throw new Recusa('Documento não encontrado');
    return pdf(titulo, [uma.nome, instituicao(uma.idInstituicao).nome]);
  });

  // The person's own account

  /** No push service stands behind the demonstration: the phone's token is taken and never used. */
  api.post('/pessoa/push-notification', ({ body }) => {
    exigir(body.pushToken);
    return { error: false };
  });
  api.get('/pessoa/has-facebook', ({ pessoa: quem }) => Boolean(quem.conta?.facebook));
  api.post('/pessoa/vincular-facebook', ({ pessoa: quem, body }) => {
    if (!quem.conta || !body.id) throw new Recusa('Não foi possível vincular o Facebook');
    // One Facebook belongs to one account, though linking one's own again is allowed. Both sides
    // are text because sign-in also compares the id as text.
    if (dados.pessoas.some(({ conta }) => conta?.facebook === String(body.id) && conta !== quem.conta))
      throw new Recusa('Esse Facebook já está vinculado a outro usuário');
    quem.conta.facebook = String(body.id);
    return { error: false };
  });
  api.get('/pessoa/desvincular-facebook', ({ pessoa: quem }) => {
    if (quem.conta) quem.conta.facebook = undefined;
    return { error: false };
  });
  /** The right password removes the profile. */
  api.post('/pessoa/valida-senha', ({ pessoa: quem, body }) => {
    if (!quem.conta || body.usuario !== quem.conta.login || body.senha !== quem.conta.senha)
      throw new Recusa('Senha incorreta');
    // indexOf compares by reference, so quem must be the very object kept in dados.pessoas. The
    // anonymous visitor is not in that list, and a -1 would make splice remove the last person;
    // the check for an account above keeps the visitor from getting here.
    dados.pessoas.splice(dados.pessoas.indexOf(quem), 1);
    return { message: 'Seu perfil foi excluído', user: { id: quem.id, nome: quem.nome } };
  });
}
