// Handing out a registration's services, and the further check-ins of a walk-in ticket.
import type { DetalhesPresenca, ServicoInscricao } from '../../src/app/services/evento.ts';
import { type Api, type Pedido, Recusa } from '../api.ts';
import type { Dados } from '../platform.ts';
import { eventoGerido } from './inscritos.ts';
import { acharInscricao, agora, escolhas } from './registros.ts';
import type { EventoDemo, InscricaoDemo } from './tipos.ts';

/**
 * The id sent is that of the registration's chosen service, the one that retirar-servico expects
 * back as idInscricaoxservico.
 */
const servicosDe = (evento: EventoDemo, inscricao: InscricaoDemo): ServicoInscricao[] =>
  escolhas(evento, inscricao).servicos.map(({ id, nome, quantidade, retirada }) => ({
    id,
    nome,
    quantidade,
    data_retirada: retirada,
  }));

/**
 * Reading a registration's services is open to its owner, while handing them out and checking
 * people in go through gerida, which requires managing the event. Changes are made on the stored
 * records themselves, so there is no separate save.
 */
export function servicos(api: Api, dados: Dados) {
  /** A registration in an event that the caller manages. */
  function gerida(pedido: Pedido, id: unknown) {
    // This lookup would also let owners through to their own registration; eventoGerido on the
    // next line is what narrows it to managers.
    const { inscricao } = acharInscricao(dados, pedido, id);
    return { inscricao, evento: eventoGerido(dados, pedido, inscricao.idEvento) };
  }

  function acharPresenca(pedido: Pedido) {
    const presenca = dados.presencas.find(({ id }) => id === pedido.body.idPresenca);
    if (!presenca) throw new Recusa('Check-in não realizado');
    const { evento, inscricao } = gerida(pedido, presenca.idInscricao);
    // Adds up the places over all tickets: two of one and three of another give 5.
    const total = inscricao.lotes.reduce((soma, { quantidade }) => soma + quantidade, 0);
    return { evento, inscricao, presenca, total };
  }

  api.get('/evento-api/get-servicos-by-id-inscricao', (pedido) => {
    const { evento, inscricao } = acharInscricao(dados, pedido, pedido.query['idInscricao']);
    return servicosDe(evento, inscricao);
  });

  api.post('/evento-api/get-detalhes-presenca', (pedido): DetalhesPresenca => {
    const { evento, inscricao, presenca, total } = acharPresenca(pedido);
    // The attendance record decides what is shown, so the registration sent along must be the one
    // it belongs to.
    if (inscricao.id !== pedido.body.idInscricao) throw new Recusa('Inscrição não encontrada');
    // With 5 places and 2 further check-ins, qntLotes is 3. The person's own first check-in is not
    // in checkInsExtras, so it is not subtracted.
    return {
      qntLotes: total - presenca.checkInsExtras,
      qntLotesTotal: total,
      checkInsRealizados: String(presenca.checkInsExtras),
      lotes: escolhas(evento, inscricao).lotes.map(({ nome }) => ({ nome })),
      servicos: servicosDe(evento, inscricao),
    };
  });

  api.post('/evento-api/retirar-servico', (pedido) => {
    const pedida = ({ id }: { id: number }) => id === Number(pedido.body.idInscricaoxservico);
    // The chosen service's id leads to its registration. If none has it, the id passed on is
    // undefined and the lookup refuses, so the find below does have a match.
    const { inscricao } = gerida(pedido, dados.inscricoes.find((uma) => uma.servicos.some(pedida))?.id);
    // Only an empty date is filled in: asking again succeeds but keeps the time of the first
    // handing out.
    inscricao.servicos.find(pedida)!.retirada ??= agora();
    return true;
  });

  api.get('/evento-api/retirar-todos-servicos', (pedido) => {
    // Services already handed out keep their earlier time.
    for (const servico of gerida(pedido, pedido.query['idInscricao']).inscricao.servicos) servico.retirada ??= agora();
    return true;
  });

  api.post('/evento-api/check-in-avulso', (pedido) => {
    const { evento, presenca, total } = acharPresenca(pedido);
    const extras = presenca.checkInsExtras + Number(pedido.body.qntChecks);
    // Further check-ins stay below the total because the first one, shown by presente, takes a
    // place. With 4 places and 1 extra, adding 2 gives 3 and passes, while adding 3 gives 4 and is
    // refused. Zero and negative amounts fail the first comparison. The negated form also refuses
    // an amount that is not a number, as comparisons with NaN are false.
    if (!evento.avulsa || !presenca.presente || !(extras > presenca.checkInsExtras && extras < total))
      throw new Recusa('O check-in não está liberado para esta inscrição');
    presenca.checkInsExtras = extras;
    return true;
  });
}
