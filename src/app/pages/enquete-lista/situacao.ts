import checkmarkCircle from 'ionicons/checkmark-circle.svg';
import closeCircle from 'ionicons/close-circle.svg';
import informationCircle from 'ionicons/information-circle.svg';
import type { Enquete } from '../../services/enquete';

const situacoes = [
  { rotulo: 'Não Respondido', icone: closeCircle, cor: 'danger', pagina: 'EnqueteIniciarPage' },
  { rotulo: 'Em Andamento', icone: informationCircle, cor: 'warning', pagina: 'EnquetePerguntasPage' },
  { rotulo: 'Respondido', icone: checkmarkCircle, cor: 'success', pagina: 'EnqueteResultadoPage' },
] as const;

/** How a poll stands and where it leads. An unknown status leads nowhere, and the text "0" is one. */
export function situacao({ status }: Pick<Enquete, 'status'>) {
  if (!status) return situacoes[0];
  return Number(status) ? situacoes[Number(status)] : undefined;
}
