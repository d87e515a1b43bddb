import { filtrar, type FiltroTela, telaDeOracoes, telaDeSolicitacoes } from './filtro';

describe('the moderation’s filter', () => {
  afterEach(() => vi.useRealTimers());

  it('starts with the last 30 days of the device for prayers, and with what is open for requests', () => {
    vi.useFakeTimers({ now: new Date(2027, 2, 1, 23, 30) });
    expect(filtrar(telaDeOracoes())).toEqual({ dtI: '2027-01-30', dtF: '2027-03-01', ordenacao: '2' });
    expect(filtrar(telaDeSolicitacoes())).toEqual({ status: '1' });
  });

  it.each<[FiltroTela, object]>([
    [{ publico: true }, { privacidade: 'PUBLICO' }],
    [{ publico: false, privado: true }, { privacidade: 'PRIVADO' }],
    [{ publico: false, privado: false, respondido: true, naoRespondido: true }, {}],
    [{ respondido: true }, { status: '2' }],
    [{ liberado: true }, { naoLiberado: '0' }],
    [{ naoLiberado: true }, { liberado: '1' }],
    [{ testemunho: true, oracao: false }, {}],
    [{ dtInicial: '', dtFinal: '2027-01-02' }, { dtF: '2027-01-02' }],
  ])('%j asks for %j', (tela, filtro) => expect(filtrar(tela)).toStrictEqual(filtro));
});
