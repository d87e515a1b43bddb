// Finding people: the picker's searches, the directories of contacts and professions, and birthdays.
import type { Aniversariante, PessoaContato, PessoaLinha } from '../../src/app/services/pessoa.ts';
import { acaoDe } from '../acompanhamento/linhas.ts';
import { type Api, paginar, type Pedido, Recusa, simples } from '../api.ts';
import { dia } from '../datas.ts';
import { gerencia, grupoVisivel, gruposDe, participacao } from '../grupo/direitos.ts';
import { daEquipe, pessoaDaRede } from '../ovelhinhas/direitos.ts';
import type { Dados } from '../platform.ts';
import { privacidadeDe } from '../privacidade/dados.ts';
import type { PessoaDemo } from './dados.ts';
import { pode, visitante } from './direitos.ts';
import { anosDe, menor, responsaveisPor } from './responsaveis.ts';

/**
 * The difference between calendar years, whether or not this year's birthday has come: somebody
 * born in December 2000 counts as 25 from January 2025. Without a birth date the result is NaN,
 * which fails every comparison.
 */
export const idade = ({ nascimento }: PessoaDemo) => new Date().getFullYear() - Number(nascimento?.slice(0, 4));

const permite = (pessoa: PessoaDemo) => privacidadeDe(pessoa).configuracoes;

/**
 * Relies on each person's institution being in the list; a missing one would fail where its name
 * or seat is read.
 */
const instituicao = (dados: Dados, { idInstituicao }: PessoaDemo) =>
  dados.instituicoes.find(({ id }) => id === idInstituicao)!;

export function linha(dados: Dados, pessoa: PessoaDemo): PessoaLinha {
  const { id, nome, foto, tipoPessoa, subTipoPessoa } = pessoa;
  return {
    id,
    nome,
    foto,
    tipoPessoa,
    tipomembroNome: subTipoPessoa,
    instituicaoNome: instituicao(dados, pessoa).nome,
  };
}

export function diretorio(api: Api, dados: Dados) {
  /** The people of the caller's institution, or of all its branches, by name. */
  function daCasa(quem: PessoaDemo, comFiliais = false) {
    // The refusal sits here, so the searches and directories that start from this list turn away
    // anonymous callers without a check of their own.
    if (quem.isAnonimo) throw new Recusa('Necessário Login');
    // With branches, two people belong together when their institutions have the same seat;
    // otherwise the institution itself must be the same.
    const casa = (uma: PessoaDemo) => (comFiliais ? instituicao(dados, uma).idSede : uma.idInstituicao);
    // The filter makes a new array, so sorting it does not reorder the stored people, whose order
    // is that of their ids.
    return dados.pessoas.filter((uma) => casa(uma) === casa(quem)).sort((a, b) => a.nome.localeCompare(b.nome));
  }

  // The picker

  function buscar(pedido: Pedido, serve: (uma: PessoaDemo) => boolean) {
    const { q, t, id, filtroInstituicaoMultiIgreja, idDependente, idInstituicaoFiltroOvelhinha: casa } = pedido.query;
    // The text that is searched: the code for '1', name and code for '2', and the name alone for
    // anything else.
    const texto = (uma: PessoaDemo) => (t === '1' ? uma.codigo : t === '2' ? `${uma.nome} ${uma.codigo}` : uma.nome);
    // The list is widened to all branches first and only then narrowed to the chosen institution
    // and the caller's own. Without the widening, a branch's people would be gone before that
    // filter could keep them. When an id is given it replaces the text search.
    const achadas = daCasa(pedido.pessoa, filtroInstituicaoMultiIgreja === 'all' || Boolean(idDependente || casa))
      // The children's ministry of a branch receives the caller's own people too.
      .filter((uma) => !casa || [Number(casa), pedido.pessoa.idInstituicao].includes(uma.idInstituicao))
      .filter((uma) => (id ? uma.id === Number(id) : simples(texto(uma)).includes(simples(q))))
      .filter(serve);
    // The page is cut before the rows are built, so only the people on it are turned into rows.
    return paginar(pedido, achadas).map((uma) => ({ ...linha(dados, uma), contato: uma.contato }));
  }
  /** For a child, its guardians. For a guardian, their dependants; a search finds the other children too. */
  function ligadas({ pessoa: quem, query: { idDependente, q, id } }: Pedido) {
    // Checked once, when the request comes in, and before the function that tests each person is
    // handed back.
    if (!daEquipe(dados, quem)) throw new Recusa('Você não tem permissão para ver esta pessoa');
    const dada = pessoaDaRede(dados, quem, idDependente);
    return (uma: PessoaDemo) =>
      menor(dada)
        ? responsaveisPor(dados, dada).includes(uma)
        : Boolean(q || id) || responsaveisPor(dados, uma).includes(dada);
  }
  api.get('/pessoa/buscar', (pedido) => {
    const { t, idGrupo, idOperacao, idDependente, idade: anos } = pedido.query;
    // Without idDependente this stays falsy and the test below lets everybody through; the group
    // works the same way.
    const ligada = idDependente && ligadas(pedido);
    const grupo = idGrupo && grupoVisivel(dados, pedido.pessoa, idGrupo);
    // All conditions must hold together. With a group, taking part in it decides, visitor or not.
    // Without one, visitors are left out unless t is '2' or an age is given. An operation that is
    // not found matches nobody. For an age of 12, somebody of 12 stays and somebody of 13 goes,
    // and an unknown age counts as infinite, so it goes too.
    return buscar(
      pedido,
      (uma) =>
        (grupo ? Boolean(participacao(dados, uma, grupo)) : t === '2' || Boolean(anos) || !visitante(uma)) &&
        (!ligada || ligada(uma)) &&
        (!idOperacao || Boolean(acaoDe(idOperacao)?.habilitados.includes(uma.id))) &&
        // The oldest age that the children's ministry takes.
        (!anos || (anosDe(uma) ?? Infinity) <= Number(anos)),
    );
  });
  api.get('/pessoa/buscar-visitante', (pedido) => buscar(pedido, visitante));

  // Contacts and professions

  /** What a person withholds never leaves the platform. */
  function contato(uma: PessoaDemo): PessoaContato {
    const { id, nome, foto } = uma;
    // The withheld fields are left out altogether, so the answer does not even show whether they
    // are filled in.
    if (!permite(uma).divulgarContato) return { id, nome, foto };
    const { telCelular, ddiTelCelular, email } = uma.contato;
    const { bairro, cidadeNome } = uma.endereco;
    return { id, nome, foto, telCelular, ddiTelCelular, email, bairro, cidadeNome };
  }
  // Asks only for a nome, which is why the same filter serves people, professions and groups.
  const com = (filtro: string | undefined) => (uma: { nome: string }) => simples(uma.nome).includes(simples(filtro));
  api.get('/pessoa/contatos', (pedido) => {
    const achadas = daCasa(pedido.pessoa).filter((uma) => uma.contato.telCelular && !visitante(uma));
    return paginar(pedido, achadas.filter(com(pedido.query['filtro']))).map(contato);
  });
  /** What they have saved, or else what suits them. */
  const profissao = (uma: PessoaDemo & { profissao?: unknown }) =>
    Number(uma.profissao ?? (idade(uma) > 22 && ((uma.id * 37) % dados.profissoes.length) + 1));
  // Both profession routes start here, so a person who does not share their profession neither
  // appears in the list nor makes their profession appear.
  const profissionais = (quem: PessoaDemo) => daCasa(quem).filter((uma) => permite(uma).profissaoportal);
  api.get('/pessoa/profissoes', (pedido) => {
    // Only professions that somebody here has are offered. Whoever has saved none and is 22 or
    // younger comes out as 0, because Number(false) is 0.
    const exercidas = new Set(profissionais(pedido.pessoa).map(profissao));
    // Renamed before filtering, since the filter reads nome.
    const linhas = dados.profissoes.map(({ value, label }) => ({ id: value, nome: label }));
    return paginar(pedido, linhas.filter(({ id }) => exercidas.has(id)).filter(com(pedido.query['filtro'])));
  });
  // The flag goes out as 0 or 1 beside a contact that has already been reduced, so the caller can
  // tell withheld details from empty ones.
  api.get('/pessoa/pessoas-profissao', ({ pessoa: quem, query }) =>
    profissionais(quem)
      .filter((uma) => profissao(uma) === Number(query['idProfissao']))
      .map((uma) => ({ ...contato(uma), divulgarContato: Number(permite(uma).divulgarContato) })),
  );
  api.get('/pessoa/get-aviso', () => [{ texto: 'Combine o serviço e o preço diretamente com o profissional.' }]);

  // Birthdays

  function aniversariantes(quem: PessoaDemo, doMes: boolean) {
    // Cuts the month, or the month and day, out of the date: 2024-03-09 gives '03' or '03-09'.
    const data = dia().slice(5, doMes ? 7 : 10);
    // A missing birth date becomes an empty text, which does not start with any month, so that
    // person drops out.
    const diaDe = ({ nascimento }: PessoaDemo) => nascimento?.slice(5) ?? '';
    // Month and day with leading zeros sort as text in calendar order, whatever the year of birth.
    return daCasa(quem)
      .filter((uma) => permite(uma).divulgarAniversario && diaDe(uma).startsWith(data))
      .sort((a, b) => diaDe(a).localeCompare(diaDe(b)));
  }
  function aniversariante({ id, nome, foto, nascimento, tipoPessoa, subTipoPessoa }: PessoaDemo): Aniversariante {
    return { id, nome, foto, nascimento, texto: tipoPessoa, tipoM: subTipoPessoa };
  }
  // The flag only reports the caller's permission; the list of birthdays is the same with or
  // without it.
  const lista = (quem: PessoaDemo, doMes: boolean) => ({
    acessoContato: pode(quem, 'PESSOA_VISUALIZAR'),
    aniversariantes: aniversariantes(quem, doMes).map(aniversariante),
  });
  api.get('/aniversariantes/aniversariantes-do-dia', ({ pessoa: quem }) => lista(quem, false));
  api.get('/aniversariantes/aniversariantes-mes', ({ pessoa: quem }) => lista(quem, true));

  /** Of the groups that the caller takes part in or manages; whoever has none gets no list. */
  api.get('/aniversariantes/busca-grupos', (pedido) => {
    const { pessoa: quem, query } = pedido;
    const seus = gruposDe(dados, quem);
    const grupos = dados.grupos.filter((grupo) => seus.includes(grupo) || gerencia(dados, quem, grupo));
    // Null means that the caller has no groups at all, which differs from the empty list given
    // when nobody has a birthday.
    if (!grupos.length) return null;
    // With this flag the route answers with the groups themselves, to choose from, and not with
    // birthdays.
    if (query['participante'] === '1') {
      const achados = grupos.filter(com(query['q'])).sort((a, b) => a.nome.localeCompare(b.nome));
      return paginar(pedido, achados).map(({ id, nome }) => ({ id, nome }));
    }
    // Narrows the caller's own groups, so asking for any other group's id yields no rows.
    const pedidos = grupos.filter(({ id }) => !query['idGrupo'] || id === Number(query['idGrupo']));
    // One row for each pair of person and group, so somebody in two of the groups appears twice.
    // The group's nome is spread last and replaces the person's, which therefore travels in
    // pessoa.
    const linhas = aniversariantes(quem, query['dayMonth'] === 'true').flatMap((uma) =>
      gruposDe(dados, uma)
        .filter((grupo) => pedidos.includes(grupo))
        .map(({ nome }) => ({ ...aniversariante(uma), pessoa: uma.nome, nome })),
    );
    return paginar(pedido, linhas);
  });
}
