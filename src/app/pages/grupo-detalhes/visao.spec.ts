import type { PageName } from '../../screen/screen';
import { entradasDaReuniao } from '../../widgets/grupo/entradas-reuniao';
import { partes, proximoPasso, resumoLiberado, type Visao } from './visao';

const com = (chaves: readonly number[]) => ({ hasConfig: (chave: number | string) => chaves.includes(Number(chave)) });
const reuniao = { id: 1, pauta: '<p>Oração</p>', links: [{ url: 'https://exemplo.org' }] };
const lider = { permissaoEditar: 1 };

describe('what shows of a group', () => {
  type Caso = [keyof ReturnType<typeof partes>, boolean, number[], Visao['grupo'], Partial<Visao>?];
  const admin = { admin: true };
  it.each<Caso>([
    ['gerenciar', false, [], {}],
    ['gerenciar', true, [21], lider],
    ['editarDados', true, [], lider],
    ['editarDados', false, [21], lider],
    ['editarDados', true, [21], {}, admin],
    ['editarParticipantes', false, [185], lider, admin],
    ['editarVisitantes', false, [], lider],
    ['editarVisitantes', false, [], {}, admin],
    ['editarVisitantes', true, [], lider, admin],
    ['editarVisitantes', true, [125, 179], {}, admin],
    ['editarVisitantes', false, [119], {}],
    ['opcoes', false, [], {}],
    ['opcoes', true, [104], {}],
    ['discipulado', true, [19, 46], lider],
    ['discipulado', false, [46], lider],
    ['discipulado', false, [19, 46, 103], {}],
    ['confirmar', true, [], { presencaConfirmada: '0' }],
    ['confirmar', false, [192], { presencaConfirmada: 0 }],
    ['confirmar', false, [], { presencaConfirmada: '-1' }],
    ['cancelar', false, [], { presencaConfirmada: -1 }],
    ['cancelar', true, [192], { presencaConfirmada: '1' }],
    ['pauta', false, [111], { proximaReuniao: reuniao }, admin],
    ['pauta', true, [111], { ...lider, proximaReuniao: reuniao }],
    ['pauta', false, [], { proximaReuniao: { id: 1, pauta: '' } }],
    ['links', false, [133], { proximaReuniao: reuniao }, admin],
    ['links', true, [133], { ...lider, proximaReuniao: reuniao }],
    ['addReuniao', true, [], lider],
    ['addReuniao', false, [55], lider],
    ['addReuniao', false, [], { proximaReuniao: reuniao }],
    ['gerenciarVisitantes', false, [], lider, admin],
    ['gerenciarVisitantes', false, [120, 179], lider],
    ['caixa', true, [113], lider],
    ['caixa', false, [113], lider, { tipo: 2 }],
    ['caixa', true, [177], lider, { tipo: 2 }],
    ['caixa', false, [113, 177], lider, { tipo: '3' }],
    ['feedback', false, [76], lider],
    ['feedback', true, [76], { permissaoFeedback: true }],
  ])('%s is %s with switches %j for %j', (parte, mostra, chaves, grupo, mais = {}) => {
    expect(partes({ grupo, tipo: '1', admin: false, usuario: com(chaves), ...mais })[parte]).toBe(mostra);
  });
});

it.each([
  [[], '2026-03-06', true],
  [[181], '2026-03-06', false],
  [[181], '2026-03-05', true],
  [[181], undefined, true],
])('with switches %j, the summary of a meeting on %s is offered: %s', (chaves, data, liberado) => {
  expect(resumoLiberado(data ? { data } : null, com(chaves), '2026-03-05')).toBe(liberado);
});

it.each([
  [[], true, ['VisitantesPresenca', 'GerenciarEsporadico', 'Resumo']],
  [[168], false, ['VisitantesPresenca', 'GerenciarEsporadico']],
  [[167, 169], true, ['Resumo']],
  [[167, 169, 174], true, []],
])('with switches %j and resumoData %s the attendance goes on to %j', (chaves, resumoData, passos) => {
  const depois = (pagina: PageName): PageName[] => {
    const proximo = proximoPasso(pagina, com(chaves), resumoData);
    return proximo ? [proximo, ...depois(proximo)] : [];
  };
  expect(depois('GrupoParticipantesPresencaPage')).toEqual(passos.map((passo) => `Grupo${passo}Page`));
  expect(depois('GrupoCheckListaPage')).toEqual([]);
});

it('a meeting that may only be viewed has other labels, and no check-in', () => {
  expect(entradasDaReuniao(com([167, 169]), false, true).map(({ rotulo }) => rotulo)).toEqual([
    'Pauta',
    'Reunião',
    'Participantes',
    'Visitantes Esporádicos',
  ]);
});
