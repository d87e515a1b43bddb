// A group's meetings as its leaders keep them: the list, the form, attendance, occasional visitors and the summary.
import { soDigitos } from '../../src/app/base/values.ts';
import type { Esporadico, PresencaPessoa, Reuniao, ReuniaoLinha } from '../../src/app/services/grupo.ts';
import { type Api, type Pedido, Recusa } from '../api.ts';
import { daInstituicao } from '../pessoa/direitos.ts';
import type { Dados } from '../platform.ts';
import { incluir } from '../tabelas.ts';
import { acharReuniao, grupoGerenciado, gruposDe, lidera } from './direitos.ts';
import { doGrupo, participantes, pessoaDoGrupo, visitantes } from './linhas.ts';
import { type ReuniaoDemo, tiposReuniao } from './tipos.ts';

/** Somebody who came to one meeting; `id` is the link's own. */
export interface EsporadicoDemo {
  id: number;
  idReuniao: number;
  idPessoa: number;
}

/** Lúcia came along to the first group's last meeting. */
export const criarEsporadicos = (): EsporadicoDemo[] => [{ id: 901, idReuniao: 6, idPessoa: 49 }];

/**
 * The links are read from `dados` at each call, because removing one replaces the whole array.
 */
export const esporadicosDe = (dados: Dados, { id }: ReuniaoDemo) =>
  dados.reunioesEsporadicos.filter(({ idReuniao }) => idReuniao === id);

/**
 * The keys are the same as those of `presentes`, so one name picks both the people who may be
 * marked and the list where the marks are kept.
 */
const folhas = { membros: participantes, visitantes };
/** What a meeting is when no type was chosen; it is not offered. */
const semTipo = 7;

export function reunioes(api: Api, dados: Dados) {
  api.antiga.get('/grupo/:id/reunioes', ({ pessoa: quem, params }) => {
    const grupo = grupoGerenciado(dados, quem, params['id']);
    const linhas = doGrupo(dados.reunioes, grupo).map(
      ({ id, tema, responsavel, status, data, horaInicio, horaFim }) => ({
        ...{ id, tema, responsavel, status: String(status) },
        dataInicio: `${data} ${horaInicio}:00`,
        dataFim: `${data} ${horaFim}:00`,
        // Ten days for a group, two for a ministry; a class has no limit.
        qtdHorasDisponivelEdicaoGrupo: '240:00',
        qtdHorasDisponivelEdicaoMinisterio: '48:30',
        qtdHorasDisponivelEdicaoEbd: null,
      }),
    ) satisfies ReuniaoLinha[];
    // Newest first: year, month, day and hour stand in that order at fixed width, so comparing
    // text compares time. `linhas` is a new array, and the stored meetings keep their order.
    linhas.sort((a, b) => b.dataInicio.localeCompare(a.dataInicio));
    return { dados: linhas, permissaoEditar: lidera(dados, quem, grupo) };
  });

  api.antiga.get('/reuniao/:id', ({ pessoa: quem, params }): { reuniao: Reuniao } => {
    const { reuniao } = acharReuniao(dados, quem, params['id']);
    const { membros, visitantes } = reuniao.presentes;
    // These fields are blanked by being spread after the meeting; put before it, they would be
    // overwritten by the stored values.
    const internos = { pauta: undefined, links: undefined, confirmados: undefined, presentes: undefined };
    // The total is worked out from the lists at each reading: three members, one visitor and one
    // occasional visitor give '5'. The numbers typed in the summary, `numCriancas` and
    // `numVisitantes`, are not part of it.
    const numero_presentes = String(membros.length + visitantes.length + esporadicosDe(dados, reuniao).length);
    return { reuniao: { ...reuniao, ...internos, numero_presentes } };
  });

  api.get('/grupo/get-tipos-reuniao', () => tiposReuniao.filter(({ id }) => id !== semTipo));

  api.post('/grupo/salvar-reuniao', ({ pessoa: quem, body }) => {
    const grupo = grupoGerenciado(dados, quem, body.idGrupo);
    const { responsavel, tema, data, horaInicio, horaFim, idProjetoTipo } = body;
    // A missing hour is tested as the text 'undefined' and so fails the pattern too.
    const horas = [horaInicio, horaFim].every((hora) => /^\d\d:\d\d$/.test(hora));
    // The whole list is checked, so the type that is not offered is still accepted when a meeting
    // without a chosen type is saved.
    const tipo = tiposReuniao.some(({ id }) => id === idProjetoTipo);
    if (!responsavel || !tema || !/^\d{4}-\d\d-\d\d$/.test(data) || !horas || !tipo)
      throw new Recusa('Campo Obrigatório');
    // The fields are picked by name, so a form cannot reach the status, the attendance or the
    // group of a meeting.
    const campos = { responsavel, tema, data, horaInicio, horaFim, idProjetoTipo, observacao: body.observacao || null };
    // With an id the stored meeting is changed in place, keeping its agenda, confirmations and
    // summary. Object.assign returns that same record, which is where the id comes from.
    if (body.id) return { id: Object.assign(acharReuniao(dados, quem, body.id).reuniao, campos).id };
    // A new meeting starts as scheduled, with nobody confirmed or present, so the other handlers
    // find their lists ready to use.
    const { id } = incluir(dados.reunioes, {
      ...{ ...campos, idGrupo: grupo.id, pauta: null, links: [], status: 0, resumo: null },
      ...{ numCriancas: 0, numVisitantes: 0, quilos_doados: 0, supervisao: '0', supervisaoNome: null },
      ...{ idPossuiCusto: 0, custo: null, confirmados: [], presentes: { membros: [], visitantes: [] } },
    });
    return { id };
  });

  // Who is present is counted whenever it is asked for: there is nothing to settle.
  api.post('/grupo/salvar-status', ({ pessoa: quem, body }) => Boolean(acharReuniao(dados, quem, body.idReuniao)));

  api.antiga.post('/reuniao/:id/resumo', ({ pessoa: quem, params, body }) => {
    const { reuniao } = acharReuniao(dados, quem, params['id']);
    // The status may come as text; it has to be a number before the check, since `includes` does
    // not convert.
    const status = Number(body.status);
    if (![0, 1, 2].includes(status)) throw new Recusa('Campo Obrigatório');
    // For a cancelled meeting the summary holds the reason, and so it is required; for the other
    // states it may be empty.
    if (status === 2 && !body.resumo) throw new Recusa('Necessário preencher o motivo do cancelamento da reunião');
    // The whole summary is replaced: a count left out goes back to 0 and a text to null. The
    // amount is read only when there was an offering; otherwise `custo` is null, even if an amount
    // was sent.
    Object.assign(reuniao, {
      status,
      resumo: body.resumo || null,
      numCriancas: Number(body.numCriancas) || 0,
      numVisitantes: Number(body.numVisitantes) || 0,
      quilos_doados: Number(body.quilos_doados) || 0,
      supervisao: body.supervisao === '1' ? '1' : '0',
      supervisaoNome: body.supervisaoNome || null,
      idPossuiCusto: Number(Boolean(body.oferta)),
      custo: body.oferta ? Number(soDigitos(String(body.valorOferta))) : null,
    });
    return { status: true };
  });

  // Attendance

  for (const folha of ['membros', 'visitantes'] as const) {
    api.antiga.get(`/reuniao/:id/${folha}`, ({ pessoa: quem, params }): { pessoas: PresencaPessoa[] } => {
      const { reuniao, grupo } = acharReuniao(dados, quem, params['id']);
      // While the meeting is still scheduled an unmarked person is null, not yet known; once it is
      // held or cancelled the same person is '0', absent.
      const ausente = reuniao.status === 0 ? null : '0';
      const presenca = (id: unknown) => (reuniao.presentes[folha].includes(Number(id)) ? '1' : ausente);
      return {
        pessoas: folhas[folha](dados, grupo).map((uma) => ({ ...pessoaDoGrupo(uma), presenca: presenca(uma.id) })),
      };
    });
  }

  // One mark and many share this path. The meeting is looked up first, so permission is checked
  // even when the list of people is empty.
  function marcar({ pessoa: quem, body }: Pedido, pessoas: (PresencaPessoa | undefined)[]) {
    const { reuniao, grupo } = acharReuniao(dados, quem, body.idProjeto);
    const folha = body.tipo === '2' ? 'visitantes' : 'membros';
    for (const pessoa of pessoas) {
      // Only people on the group's own sheet can be marked. This also refuses the undefined that a
      // request without a person brings.
      if (!pessoa || !folhas[folha](dados, grupo).some(({ id }) => id === pessoa.id))
        throw new Recusa('Pessoa não encontrada');
      // The earlier mark is removed first, so marking twice leaves one entry. With [3, 8], a '1'
      // for 8 gives [3, 8]; any other value gives [3].
      const outros = reuniao.presentes[folha].filter((id) => id !== pessoa.id);
      reuniao.presentes[folha] = pessoa.presenca === '1' ? [...outros, Number(pessoa.id)] : outros;
    }
    return { status: true };
  }
  api.post('/grupo/presenca', (pedido) => marcar(pedido, [pedido.body.pessoa]));
  // Without a list nothing is marked and the answer is still a success.
  api.post('/grupo/presencas', (pedido) => marcar(pedido, pedido.body.pessoas ?? []));

  // Occasional visitors

  api.post('/grupo/get-esporadicos', ({ pessoa: quem, body }): Esporadico[] =>
    esporadicosDe(dados, acharReuniao(dados, quem, body.idReuniao).reuniao).flatMap(({ id: idEsporadico, idPessoa }) =>
      dados.pessoas.filter(({ id }) => id === idPessoa).map(({ nome, foto }) => ({ idEsporadico, nome, foto })),
    ),
  );

  api.post('/grupo/salvar-esporadico', ({ pessoa: quem, body }) => {
    const { reuniao, grupo } = acharReuniao(dados, quem, body.idReuniao);
    // Here `idEsporadico` is a person's id; in the listing and the removal the same name means the
    // id of the link.
    const pessoa = daInstituicao(dados, quem, body.idEsporadico);
    // Participants and people already added are refused, so nobody is linked twice to a meeting or
    // counted twice in its total.
    if (
      gruposDe(dados, pessoa).includes(grupo) ||
      esporadicosDe(dados, reuniao).some(({ idPessoa }) => idPessoa === pessoa.id)
    )
      throw new Recusa('Esta pessoa já está na reunião');
    return incluir(dados.reunioesEsporadicos, { idReuniao: reuniao.id, idPessoa: pessoa.id });
  });

  api.post('/grupo/remover-esporadico', ({ pessoa: quem, body }) => {
    const vinculo = dados.reunioesEsporadicos.find(({ id }) => id === body.idEsporadico);
    if (!vinculo) throw new Recusa('Pessoa não encontrada');
    // Called for its refusal alone: it must stay before the removal, since the link by itself says
    // nothing about who may change the meeting.
    acharReuniao(dados, quem, vinculo.idReuniao);
    // This makes a new array, so code that kept the old one would still see the link.
    dados.reunioesEsporadicos = dados.reunioesEsporadicos.filter((outro) => outro !== vinculo);
    return true;
  });
}
