/*
 * Manages who holds which role at a service or an encounter: it lists roles with free places, adds
 * and removes people, and finds groups and persons to choose from. Most operations first go
 * through `escalaDe`, which checks the caller's right, finds the owner and its places, and returns
 * helpers that count over the duties in `dados.encarregados`. Adding one person or several ends in
 * `escalar`, which appends to that same list. Removal and the group list check the right without
 * resolving an owner.
 */
import type { EscalaFuncaoPessoa, FuncaoEscala, GrupoEscala, PessoaEscala } from '../../src/app/services/escala.ts';
import { type Api, paginar, type Pedido, Recusa, simples } from '../api.ts';
import { participacao } from '../grupo/direitos.ts';
import { cargos } from '../grupo/tipos.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';
import { criarEncarregados, escalas, funcoes } from './dados.ts';
import { encarregadosDe, exigirAdmEscala, funcaoDe, removerEncarregado } from './encarregados.ts';

export { textos } from './textos.ts';

export const criarDados = () => ({ encarregados: criarEncarregados() });

export function operacoes(api: Api, dados: Dados) {
  // Taken once from the starting duties and then only counted up, so removing a duty does not free
  // its id for a later one.
  let ultimoId = Math.max(...dados.encarregados.map(({ id }) => id));

  /** The roster of an owner that the caller manages. Without places, any role takes any number of people. */
  function escalaDe(quem: PessoaDemo, { entidade, idEntidade }: Record<string, unknown>) {
    exigirAdmEscala(quem);
    // An `entidade` other than these two finds no list, so no owner, and ends in the refusal
    // below.
    const donos = { cultoagenda: dados.cultosAgenda, eventoencontro: dados.encontros }[String(entidade)];
    const dono = donos?.find(({ id }) => id === Number(idEntidade));
    // The institution is recorded on the service or event above the owner, and `idCulto` tells
    // which of the two to look in.
    const pai =
      dono &&
      ('idCulto' in dono
        ? dados.cultos.find(({ id }) => id === dono.idCulto)
        : dados.eventos.find(({ id }) => id === dono.idEvento));
    if (!dono || pai?.idInstituicao !== quem.idInstituicao) throw new Recusa('Nenhum Registro Localizado');
    // The owner's own roster wins over that of its parent. The fallback 0 is no key of `escalas`,
    // so `vagas` stays undefined and nothing is limited.
    const vagas = escalas[dono.idEscala ?? ('idEscala' in pai ? Number(pai.idEscala) : 0)];
    const encarregados = encarregadosDe(dados, entidade, idEntidade);
    // A role that the roster leaves out has 0 places. With six places and four people on duty, two
    // are free.
    const livres = (idFuncao: number) =>
      vagas ? (vagas[idFuncao] ?? 0) - encarregados.filter((um) => um.idFuncao === idFuncao).length : Infinity;
    const dela = (idPessoa: number) => encarregados.filter((um) => um.idPessoa === idPessoa);
    return { vagas, livres, dela };
  }

  const buscado = ({ query }: Pedido, nome: string) => simples(nome).includes(simples(query['filtro']));
  const porNome = (a: { nome: string }, b: { nome: string }) => a.nome.localeCompare(b.nome);

  // All or nothing: each check comes before the first `push`, so a refusal adds nobody.
  function escalar({ pessoa: quem, body }: Pedido, ids: number[]) {
    const { livres, dela } = escalaDe(quem, body);
    const { entidade, idEntidade, idFuncao } = body;
    const daCasa = (id: number) =>
      dados.pessoas.some((uma) => uma.id === id && uma.idInstituicao === quem.idInstituicao);
    // An empty list, a person from another institution or an unknown role are all refused alike.
    if (!ids.length || !ids.every(daCasa) || !funcoes.some(({ id }) => id === idFuncao))
      throw new Recusa('Nenhum Registro Localizado');
    // A person may hold several roles for one owner, but not the same role twice.
    if (ids.some((id) => dela(id).some((um) => um.idFuncao === idFuncao)))
      throw new Recusa('A pessoa já exerce esta função');
    // The whole batch must fit: three people for two places are refused together.
    if (livres(idFuncao) < ids.length) throw new Recusa('Quantidade de vagas insuficiente.');
    for (const idPessoa of ids) {
      const novo = { id: ++ultimoId, entidade, idEntidade, idPessoa, idFuncao };
      dados.encarregados.push({ ...novo, presenca: null, permissaoLeituraQrCode: null });
    }
    return true;
  }

  api.get('/escala/funcoes-sem-pessoa', (pedido) => {
    // In a GET the owner comes from the query, where its id is a string; `escalaDe` converts it.
    const { vagas, livres } = escalaDe(pedido.pessoa, pedido.query);
    const { tipo } = pedido.query;
    const linhas = funcoes
      .filter(({ id, nome, tipos }) => livres(id) > 0 && (!tipo || tipos.includes(tipo)) && buscado(pedido, nome))
      .map(({ id, nome }): FuncaoEscala => {
        // Without a roster `livres` is Infinity, so both quantities are sent as null.
        return { id, funcao: nome, qtd: vagas?.[id] ?? null, qtdDisponivel: vagas ? String(livres(id)) : null };
      });
    return paginar(pedido, linhas);
  });

  api.post('/escala/funcoes-pessoa', ({ pessoa, body }) =>
    escalaDe(pessoa, body)
      .dela(body.idPessoa)
      .map((um): EscalaFuncaoPessoa => ({ idEscalaFuncaoPessoa: um.id, funcao: funcaoDe(um).nome })),
  );
  // The right is checked inside `removerEncarregado`.
  api.post('/escala/remover-pessoa-funcao', ({ pessoa, body }) => removerEncarregado(dados, pessoa, body.id));
  api.post('/escala/add-pessoa-funcao', (pedido) => escalar(pedido, [pedido.body.idPessoa]));
  // A missing `pessoas` becomes an empty list, which `escalar` refuses.
  api.post('/escala/add-pessoa-funcoes', (pedido) =>
    escalar(pedido, pedido.body.pessoas?.map(({ id }: PessoaEscala) => id) ?? []),
  );

  api.get('/escala/get-grupos-escala', (pedido) => {
    const { pessoa: quem, query } = pedido;
    exigirAdmEscala(quem);
    // A filter missing from the query lets everything through; a given one is compared as text.
    const serve = (chave: string, valor: unknown) => !query[chave] || query[chave] === String(valor);
    const linhas = dados.grupos
      .filter((grupo) => grupo.idInstituicao === quem.idInstituicao && grupo.idStatus === 1)
      .filter((grupo) => serve('tipo', grupo.tipo) && serve('tipoGrupo', grupo.idGrupoTipo))
      .filter(({ nome, endereco }) => buscado(pedido, nome) && serve('regiao', endereco.idRegiao))
      .filter(
        ({ id }) => !query['dia'] || dados.gruposHorarios.some((h) => h.idGrupo === id && serve('dia', h.diaSemana)),
      )
      .sort(porNome)
      .map((grupo): GrupoEscala => ({
        id: grupo.id,
        nome: grupo.nome,
        grupoTipo: dados.gruposTipos.find(({ id }) => id === grupo.idGrupoTipo)?.nome ?? null,
        cargo: cargos.find(({ id }) => id === participacao(dados, quem, grupo)?.idGrupoCargo)?.nome ?? null,
      }));
    return paginar(pedido, linhas);
  });

  api.get('/escala/get-pessoas', (pedido) => {
    const { pessoa: quem, query } = pedido;
    // Also refuses callers who may not manage this roster, before any person is listed.
    const { dela } = escalaDe(quem, query);
    const doGrupo = (id: number) =>
      dados.gruposParticipantes.some(({ idGrupo, idPessoa }) => idGrupo === Number(query['grupo']) && idPessoa === id);
    const linhas = dados.pessoas
      .filter(({ idInstituicao, idPessoaTipo }) => idInstituicao === quem.idInstituicao && idPessoaTipo === 1)
      .filter(({ id, nome }) => buscado(pedido, nome) && (!query['grupo'] || doGrupo(id)))
      .filter(({ id }) => !dela(id).some(({ idFuncao }) => idFuncao === Number(query['idFuncao'])))
      .sort(porNome)
      .map(({ id, nome, foto }): PessoaEscala => {
        // Lists the roles the person already has for this owner. With none, the joined text is
        // empty and becomes null.
        const exercidas = dela(id).map((um) => funcaoDe(um).nome);
        return { id, nome, foto, funcoes: exercidas.join(', ') || null };
      });
    return paginar(pedido, linhas);
  });
}
