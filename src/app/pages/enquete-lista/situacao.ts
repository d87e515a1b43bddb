import type { Enquete } from '../../services/enquete';

const situacoes = [
  { rotulo: 'Não Respondido', icone: 'close-circle', cor: 'danger', pagina: 'EnqueteIniciarPage' },
  { rotulo: 'Em Andamento', icone: 'information-circle', cor: 'warning', pagina: 'EnquetePerguntasPage' },
  { rotulo: 'Respondido', icone: 'checkmark-circle', cor: 'success', pagina: 'EnqueteResultadoPage' },
] as const;

/** How a poll stands and where it leads. An unknown status leads nowhere, and the text "0" is one. */
export function situacao({ status }: Pick<Enquete, 'status'>) {
  if (!status) return situacoes[0];
  return Number(status) ? situacoes[Number(status)] : undefined;
}
