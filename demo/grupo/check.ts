// The check-in desk of a meeting. A minor comes and leaves only with an authorised guardian.
import type { InscritoReuniao } from '../../src/app/services/grupo.ts';
import { type Api, paginar, Recusa, simples } from '../api.ts';
import { agora } from '../datas.ts';
import { daInstituicao } from '../pessoa/direitos.ts';
import { menor, responsaveisPor } from '../pessoa/responsaveis.ts';
import type { Dados } from '../platform.ts';
import { acharReuniao } from './direitos.ts';
import { comPessoa, doGrupo, pessoaDoGrupo } from './linhas.ts';
import { esporadicosDe } from './reunioes.ts';

/**
 * Runs a meeting's check-in desk: it lists who is enrolled, tells whether a person is a minor, and
 * records arrivals and departures. Listing and recording both begin with acharReuniao, which here
 * demands that the caller manage the group, and both work from the enrolment list that inscritos
 * builds. A check is a row added to dados.reunioesChecks, and the desk refuses a second one for
 * the same meeting, person and direction. The listing reads those rows back to show times,
 * guardians and notes.
 */
export interface CheckDemo {
  idReuniao: number;
  idPessoa: number;
  isCheckin: boolean;
  momento: string;
  idResponsavel: number | null;
  observacao: string | null;
}

export function check(api: Api, dados: Dados) {
  // Joins the group's members, its visitors and the meeting's sporadic visitors into one list. Ids
  // from these tables may coincide, so an enrolment is known by entidade and id together.
  function inscritos({ reuniao, grupo }: ReturnType<typeof acharReuniao>) {
    const como = (entidade: InscritoReuniao['entidade'], vinculos: { id: number; idPessoa: number }[]) =>
      vinculos.map(({ id, idPessoa }) => ({ id, idPessoa, idGrupo: grupo.id, entidade }));
    return comPessoa(dados, [
      ...como('grupoxpessoa', doGrupo(dados.gruposParticipantes, grupo)),
      ...como('grupoxvisitante', doGrupo(dados.gruposVisitantes, grupo)),
      ...como('projetoxvisitanteesporadico', esporadicosDe(dados, reuniao)),
    ]);
  }
  const registro = (idReuniao: number, idPessoa: number, isCheckin: boolean) =>
    dados.reunioesChecks.find(
      (um) => um.idReuniao === idReuniao && um.idPessoa === idPessoa && um.isCheckin === isCheckin,
    );
  // Without a record, or with a null guardian, no person matches and the name is null.
  const nomeDe = (feito?: CheckDemo) => dados.pessoas.find(({ id }) => id === feito?.idResponsavel)?.nome ?? null;

  api.get('/grupo/get-participantes-geral', (pedido): InscritoReuniao[] => {
    const { idReuniao, filtro, pessoa: idPessoa, isResponsavel } = pedido.query;
    const achada = acharReuniao(dados, pedido.pessoa, idReuniao);
    const achados = inscritos(achada).filter(({ pessoa }) => {
      // With isResponsavel '1' the person asked for is sought among the guardians, so a guardian's
      // id brings up the minors in their care.
      const chaves = isResponsavel === '1' ? responsaveisPor(dados, pessoa) : [pessoa];
      return (
        simples(pessoa.nome).includes(simples(filtro)) &&
        (!idPessoa || chaves.some(({ id }) => id === Number(idPessoa)))
      );
    });
    return paginar(pedido, achados).map(({ vinculo, pessoa }) => {
      // The order [true, false] matters, since the first result is read as the arrival and the
      // second as the departure.
      const [entrada, saida] = [true, false].map((isCheckin) => registro(achada.reuniao.id, pessoa.id, isCheckin));
      return {
        ...pessoaDoGrupo(pessoa),
        entidade: vinculo.entidade,
        idEntidade: vinculo.id,
        checkin: entrada?.momento ?? null,
        checkinResponsavel: entrada?.idResponsavel ?? null,
        nomeCheckinResponsavel: nomeDe(entrada),
        checkinObs: entrada?.observacao ?? null,
        checkout: saida?.momento ?? null,
        checkoutResponsavel: saida?.idResponsavel ?? null,
        nomeCheckoutResponsavel: nomeDe(saida),
        checkoutObs: saida?.observacao ?? null,
      };
    });
  });

  api.get('/grupo/check-is-menor-idade', ({ pessoa: quem, query }) =>
    menor(daInstituicao(dados, quem, query['idPessoa'])),
  );

  api.post('/grupo/realizar-check', ({ pessoa: quem, body }) => {
    const achada = acharReuniao(dados, quem, body.idReuniao);
    const { id: idReuniao, presentes } = achada.reuniao;
    const { idPessoa, entidade, idEntidade, idResponsavel = null } = body;
    const isCheckin = body.isCheckin === true;
    const inscrito = inscritos(achada).find(
      ({ vinculo }) => vinculo.entidade === entidade && vinculo.id === idEntidade,
    );
    // The enrolment must belong to the person sent, because the check below is stored under
    // idPessoa and not under the enrolment.
    if (!inscrito || inscrito.pessoa.id !== idPessoa) throw new Recusa('A pessoa não está inscrita na reunião');
    // This holds for both directions. A missing guardian has become null by now and matches
    // nobody, so a minor is refused.
    if (menor(inscrito.pessoa) && !responsaveisPor(dados, inscrito.pessoa).some(({ id }) => id === idResponsavel))
      throw new Recusa('Selecione o Responsável');
    // A departure needs an arrival in the same meeting, and this comes before the test for a
    // repeated check.
    if (!isCheckin && !registro(idReuniao, idPessoa, true)) throw new Recusa('Check-in Não Realizado');
    if (registro(idReuniao, idPessoa, isCheckin))
      throw new Recusa(isCheckin ? 'Check-in realizado' : 'Check-out realizado');
    dados.reunioesChecks.push({
      idReuniao,
      idPessoa,
      isCheckin,
      momento: agora(),
      idResponsavel,
      observacao: body.observacao || null,
    });
    // Who has checked in is present.
    const folha = { grupoxpessoa: presentes.membros, grupoxvisitante: presentes.visitantes }[entidade as string];
    // Sporadic visitors have no list here, so folha is undefined for them. The includes test
    // avoids a second entry when a check-out follows the check-in.
    if (folha && !folha.includes(idPessoa)) folha.push(idPessoa);
    return { status: true };
  });
}
