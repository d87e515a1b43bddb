// Finding groups: one's own, somebody's, all of a kind, those nearby; and asking to join.
import type { FiltroGrupo, Grupo, GrupoPublico } from '../../src/app/services/grupo.ts';
import { type Api, paginar, Recusa, simples } from '../api.ts';
import { regioes } from '../endereco/dados.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import { daInstituicao, ve } from '../pessoa/direitos.ts';
import type { Dados } from '../platform.ts';
import { incluir } from '../tabelas.ts';
import { acharGrupo, gerencia, gruposDe, participacao } from './direitos.ts';
import { doGrupo, horarios, nomeDoCargo, nomeDoTipo, participantes } from './linhas.ts';
import type { GrupoDemo } from './tipos.ts';

/**
 * Registers the operations that list groups and those that ask to join one. The lists start either
 * from a person's own groups or from the active groups of the institution, are narrowed by serve,
 * and become rows through linha for people's own groups or publico for the open search. Requests
 * to join only add a row to gruposSolicitacoes, which possui-solicitacao reads later; membership
 * itself does not change here.
 */
export function busca(api: Api, dados: Dados) {
  // Turns a filter into a test for one group. A criterion that is missing, empty, 0 or no number
  // excludes nothing, and the others must hold together: '3' as tipo keeps only groups of type 3,
  // while '' keeps them all.
  const serve = (filtro?: FiltroGrupo) => (grupo: GrupoDemo) => {
    const aceita = (pedido: unknown, valor: unknown) => !Number(pedido) || Number(pedido) === Number(valor);
    const dias = doGrupo(dados.gruposHorarios, grupo).map(({ diaSemana }) => diaSemana);
    // For the day, one of the group's meeting times on that weekday is enough.
    return (
      aceita(filtro?.tipo, grupo.idGrupoTipo) &&
      aceita(filtro?.regiao, grupo.endereco.idRegiao) &&
      (!Number(filtro?.dia) || dias.includes(Number(filtro?.dia)))
    );
  };
  // The role is that of the person passed in, who need not be the one asking.
  const linha = (pessoa: PessoaDemo, grupo: GrupoDemo): Grupo => ({
    id: grupo.id,
    nome: grupo.nome,
    grupoTipo: nomeDoTipo(dados, grupo),
    cargo: nomeDoCargo(participacao(dados, pessoa, grupo)),
  });

  // A message is unread while its lidas has no entry under the asker's id.
  api.post('/grupo/get-grupos', ({ pessoa: quem, body }) =>
    gruposDe(dados, quem, Number(body.tipo))
      .filter(serve(body.filtro))
      .map((grupo): Grupo => ({
        ...linha(quem, grupo),
        mensagemNaoLida: doGrupo(dados.mensagens, grupo).filter(({ lidas }) => !lidas[quem.id]).length,
      })),
  );

  api.get('/grupo/get-grupos-pessoa', ({ pessoa: quem, query }) => {
    const pessoa = daInstituicao(dados, quem, query['idPessoa']);
    // Whoever may not see the person otherwise still can through a shared group, as its manager or
    // as a fellow participant.
    const conhece = (grupo: GrupoDemo) => gerencia(dados, quem, grupo) || participacao(dados, quem, grupo);
    if (!ve(quem, pessoa) && !gruposDe(dados, pessoa).some(conhece))
      throw new Recusa('Você não tem permissão para ver esta pessoa');
    return gruposDe(dados, pessoa, Number(query['tipo'])).map((grupo): Grupo => ({
      ...linha(pessoa, grupo),
      data_entrada: participacao(dados, pessoa, grupo)?.dataEntrada ?? null,
    }));
  });

  api.post('/grupo/grupo-tipos', ({ body }) =>
    dados.gruposTipos
      .filter(({ tipo, ativo }) => ativo && tipo === Number(body.tipo))
      .map(({ id, nome }) => ({ id, nome })),
  );
  api.post('/grupo/grupo-regiao', ({ pessoa: quem }) => regioes[quem.idInstituicao] ?? []);

  // The filter makes a new array, so sorting by name does not disturb the table.
  function ativos(quem: PessoaDemo, tipo: unknown) {
    return dados.grupos
      .filter(
        (grupo) => grupo.idInstituicao === quem.idInstituicao && grupo.tipo === Number(tipo) && grupo.idStatus === 1,
      )
      .sort((a, b) => a.nome.localeCompare(b.nome));
  }
  // The || makes a limit of 0 count like null, as no limit at all. With a limit of 12, the twelfth
  // participant fills the group.
  const lotado = (grupo: GrupoDemo) => participantes(dados, grupo).length >= (grupo.limitePessoas || Infinity);
  // The address is spread first so that the group's own id replaces the address's: 40 stays, not
  // 5040.
  const publico = (grupo: GrupoDemo): GrupoPublico => ({
    ...grupo.endereco,
    id: grupo.id,
    nome: grupo.nome,
    tipo: nomeDoTipo(dados, grupo),
    participantes: participantes(dados, grupo).length,
    horarios: horarios(dados, grupo),
  });

  api.get('/grupo/get-grupos-geral', (pedido) => {
    const { filtro, tipoGrupo, regiao, dia, tipo } = pedido.query;
    const achados = ativos(pedido.pessoa, tipo)
      .filter(serve({ tipo: tipoGrupo, regiao, dia }))
      .filter(({ nome }) => simples(nome).includes(simples(filtro)));
    // Pages are cut before the mapping, so participants and times are gathered only for the rows
    // shown.
    return paginar(pedido, achados).map(publico);
  });

  // However far they are, so that the demonstration shows some wherever it runs.
  api.post('/grupo/grupo-geo', ({ pessoa: quem, body }) => {
    // Checks the type and not the truth of the value, because 0 is a valid coordinate.
    if (typeof body.latitude !== 'number' || typeof body.longitude !== 'number')
      throw new Recusa('Localização não informada');
    // Only kind 1 is searched, and groups without coordinates are left out because no distance can
    // be computed. The result stays in order of name, not of distance, and the distance is text
    // with six decimals, to be converted before comparing.
    return ativos(quem, 1)
      .filter(({ endereco }) => endereco.latitude && endereco.longitude)
      .filter(serve(body.filtro))
      .map((grupo): GrupoPublico => ({
        ...publico(grupo),
        distancia: quilometros(body, grupo.endereco).toFixed(6),
        grupoLotado: lotado(grupo),
      }));
  });

  api.post('/grupo/enviar-solicitacao', ({ pessoa: quem, body }) => {
    const grupo = acharGrupo(dados, quem, body.idGrupo);
    if (body.idUsuario !== quem.id) throw new Recusa('Pessoa não encontrada');
    if (participacao(dados, quem, grupo)) throw new Recusa('Você já participa deste grupo');
    if (lotado(grupo)) throw new Recusa('Este grupo não tem mais vagas');
    // Asking twice gets the same answer but leaves a single row.
    if (!doGrupo(dados.gruposSolicitacoes, grupo).some(({ idPessoa }) => idPessoa === quem.id))
      incluir(dados.gruposSolicitacoes, { idGrupo: grupo.id, idPessoa: quem.id });
    return { error: false };
  });
  api.post('/pessoa/possui-solicitacao', ({ pessoa: quem, body }) => {
    if (body.idPessoa !== quem.id) throw new Recusa('Pessoa não encontrada');
    // The two kinds of request are kept apart: a set of people's ids for MDA, rows for groups.
    // Other kinds answer false.
    if (body.tipo === 'MDA') return dados.mdaSolicitacoes.has(quem.id);
    return body.tipo === 'grupo' && dados.gruposSolicitacoes.some(({ idPessoa }) => idPessoa === quem.id);
  });
}

type Lugar = { latitude?: unknown; longitude?: unknown };

/** Along the surface of the Earth. */
function quilometros(a: Lugar, b: Lugar) {
  const radianos = (graus: unknown) => (Number(graus) * Math.PI) / 180;
  const [de, ate] = [radianos(a.latitude), radianos(b.latitude)];
  const leste = radianos(b.longitude) - radianos(a.longitude);
  // The haversine formula, with 6371 km as the Earth's mean radius. Two points one degree of
  // latitude apart on the same meridian come out at about 111.2 km.
  const corda = Math.sin((ate - de) / 2) ** 2 + Math.cos(de) * Math.cos(ate) * Math.sin(leste / 2) ** 2;
  return 2 * 6371 * Math.asin(Math.sqrt(corda));
}
