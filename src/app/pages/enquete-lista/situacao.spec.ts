import { situacao } from './situacao';

it.each([
  [[undefined, null, '', 0], 'EnqueteIniciarPage'],
  [[1, '1'], 'EnquetePerguntasPage'],
  [[2, '2'], 'EnqueteResultadoPage'],
  [['0', 3, -1, 'x'], undefined],
])('a poll whose status is one of %j opens %s', (statuses, pagina) => {
  for (const status of statuses) expect(situacao({ status })?.pagina).toBe(pagina);
});
