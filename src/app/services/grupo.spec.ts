/*
 * Runs the group client against Angular's fake HTTP backend. Each test starts one call through
 * `pedir`, then checks the request it put out or answers it and checks what the promise gives.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { GrupoProvider } from './grupo';

function pedir<T>(operacao: (provider: GrupoProvider) => Promise<T>) {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  const resposta = operacao(TestBed.inject(GrupoProvider));
  // `expectOne` throws unless exactly one request is already waiting, so the operation must send
  // it without awaiting anything first. `resposta` stays pending until a test flushes `pedido`.
  return { resposta, pedido: TestBed.inject(HttpTestingController).expectOne(() => true) };
}

describe('the group client', () => {
  const form = { valor: 'R$ 12,50', idGrupoCaixa: 3, idPessoa: null, data: '2026-03-05' };
  const corpo = { idGrupoCaixa: 3, idPessoaVinculo: null, dataLancamento: '2026-03-05' };

  // "R$ 1.012,50" keeps its digits, 101250, and is negated for an exit. An empty exit is 0 and not
  // -0, which `toEqual` tells apart.
  it.each([
    ['E', 'R$ 12,50', '1250'],
    ['S', 'R$ 1.012,50', -101250],
    ['E', '', ''],
    ['S', '', 0],
  ] as const)('sends the movement %s of "%s" as %j', (tipo, valor, enviado) => {
    const { pedido } = pedir((grupo) =>
      grupo.salvarCaixaLancamento(tipo, { ...form, valor, item: 4, descricao: 'Pão' }),
    );
    expect(pedido.request.body).toEqual({ ...corpo, valor: enviado, idGrupoCaixaItem: 4, descricao: 'Pão' });
  });

  it('sends a transfer as an exit without an item', () => {
    const { pedido } = pedir((grupo) => grupo.salvarCaixaTransferencia(form));
    // `toEqual` ignores keys that are undefined, so the unset `idGrupoCaixaItem` passes.
    expect(pedido.request.body).toEqual({ ...corpo, valor: -1250, isTransferencia: '1' });
  });

  it('keeps an id from outside within its part of the path', () => {
    const { pedido } = pedir((grupo) => grupo.getMensagem('../9', 4));
    expect(pedido.request.url).toBe(`${ApiConfig.API_ANTIGA_URL}/grupo/4/mensagem/..%2F9`);
  });

  // Null rows are dropped and a missing list reads as empty, but a refusal stays false.
  it.each([
    [{ pessoas: [{ id: 1 }, null] }, [{ id: 1 }]],
    [{}, []],
    [{ error: true }, false],
  ])('reads the attendance list %j as %j', async (reply, lido) => {
    const { pedido, resposta } = pedir((grupo) => grupo.getParticipantes(7));
    pedido.flush(reply);
    expect(await resposta).toEqual(lido);
  });
});
