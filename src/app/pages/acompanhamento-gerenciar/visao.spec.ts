import { visao } from './visao';

const todos = [211, 212, 213, 217];
const acoes = ['edita', 'editaParticipantes', 'editaResponsaveis', 'finaliza', 'encaminha'] as const;

it.each([
  [{}, true, todos, acoes],
  [{}, false, todos, []],
  [{}, true, [], ['edita']],
  [{}, true, [211, 213], ['edita', 'editaParticipantes', 'finaliza']],
  [{ tipo: '0' }, true, todos, ['encaminha']],
  [{ isCompromisso: 1 }, true, [213, 217], ['edita']],
])('%o, as responsible: %s, with the switches %o, offers %o', (proprio, isResponsavel, ligados, oferecidas) => {
  const quem = { id: 9, isResponsavel, hasConfig: (numero: number) => ligados.includes(numero) };
  const vista = visao({ id: 1, isCompromisso: '0', tipo: '1', ...proprio }, quem);
  expect(acoes.filter((acao) => vista[acao])).toEqual(oferecidas);
});

it.each([
  ['1', 9, 'Segredo'],
  ['1', 5, null],
  ['0', 5, 'Segredo'],
])('notes with restrito %s read to person %s as %s, whatever the opener claims', (restrito, id, lido) => {
  const registro = { id: 1, restrito, descricao: 'Segredo', responsaveis: [{ id: '9', nome: 'Renata' }] };
  expect(visao(registro, { id, isResponsavel: true, hasConfig: () => true }).descricao).toBe(lido);
});
