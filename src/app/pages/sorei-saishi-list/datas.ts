import { rowsOf } from '../../base/service-client';
import type { DatasEspirito } from '../../services/sorei-saishi';

/** A spirit's next date of a rite, and those held: where the list or a date is missing, one line says that none was. */
export function datasDoRito(espirito: DatasEspirito, rito: 'nensai' | 'ireisai') {
  const { proximoNensai, dataUltimo, dataProximoIreisai, dataUltimoIreisai } = espirito;
  const [proxima, realizadas] =
    rito === 'nensai'
      ? [proximoNensai?.data, dataUltimo && rowsOf(dataUltimo).map(({ dataCulto }) => dataCulto)]
      : [dataProximoIreisai, dataUltimoIreisai && rowsOf(dataUltimoIreisai).map(({ dataIrei }) => dataIrei)];
  return { proxima, realizadas: realizadas || [null] };
}
