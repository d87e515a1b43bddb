/*
 * Gives the meeting tests their shared gestures, from turning a dialog's wheels to sending a form
 * against refusals and lost replies. The harness fills the same phone object anew before each
 * test, so these functions read its page and platform when they are called; a page kept from
 * outside them would be missing or stale.
 */
import assert from 'node:assert/strict';
import type { Phone } from '../harness.ts';
import { naTela, noTopo } from '../passos.ts';

/** "YYYY-MM-DD" of a day from now on, where the phone is. */
export function diaNoTelefone(daquiA: number) {
  // The Swedish locale writes year, month and day in this order with hyphens.
  return new Date(Date.now() + daquiA * 86_400_000).toLocaleDateString('sv', { timeZone: 'America/Sao_Paulo' });
}

/**
 * "2024-03-05" becomes "05/03/2024", as the screen shows it.
 */
export const escrito = (dia: string) => dia.split('-').reverse().join('/');

export function passos(it: Phone) {
  const { fechada, responder } = naTela(it);
  const { botao, campo, topo } = noTopo(it);
  const texto = (text: string | RegExp) => topo().getByText(text).first();

  async function girar(nome: string, rodas: Record<string, string>) {
    await campo(nome).click();
    await it.page.locator('ion-modal.dialogo.show-modal').waitFor();
    for (const [name, digitos] of Object.entries(rodas)) {
      const roda = it.page.getByRole('slider', { name });
      await roda.focus();
      // The digits go to whichever wheel has the focus, hence the focus before each typing.
      await it.page.keyboard.type(digitos);
    }
    await botao('Confirmar').click();
    await fechada('wheels-dialog');
  }

  function escolherDia(nome: string, dia: string) {
    const [Ano, Mês, Dia] = dia.split('-') as [string, string, string];
    return girar(nome, { Ano, Mês, Dia });
  }

  /** Refused, lost, and then accepted after a double tap: three requests with the same body, which it gives. */
  async function insistir(nome: string, caminho: string) {
    const antes = it.sent(caminho).length;
    it.platform.api.modos = [{ modo: 'recusar', caminho }];
    await botao(nome).click();
    await it.page.locator('ion-alert', { hasText: 'Operação recusada' }).waitFor();
    await responder('OK');
    it.platform.api.modos = [{ modo: 'falhar', caminho }];
    // The wait is set up before the click, or a quick reply could slip past it.
    await Promise.all([it.page.waitForResponse((resposta) => resposta.status() === 500), botao(nome).click()]);
    await it.page.locator('ion-toast', { hasText: 'Conexão perdida' }).first().waitFor();
    await fechada('ion-loading');
    it.platform.api.modos = [];

    // While the reply is held, the second tap meets a request still under way. If it sent one of
    // its own, there would be four bodies and the comparison with three would fail.
    const liberar = it.hold(caminho);
    await botao(nome).dblclick();
    const respondido = it.page.waitForResponse((resposta) => resposta.url().endsWith(caminho));
    liberar();
    await respondido;
    it.platform.api.trocas.delete(caminho);
    const corpos = it
      .sent(caminho)
      .slice(antes)
      .map(({ body }) => body);
    assert.deepEqual(corpos, [corpos[0], corpos[0], corpos[0]]);
    // Ids go back as they came, as text or as numbers.
    return JSON.parse(JSON.stringify(corpos[0]), (chave, valor) =>
      /^id/.test(chave) && valor ? Number(valor) : valor,
    );
  }

  async function daInicial(login: string, aba: string, nome: string) {
    await it.start(login);
    await it.page.getByRole('button', { name: aba, exact: true }).click();
    await it.page.getByRole('button', { name: nome, exact: true }).click();
  }

  const aba = (nome: string) =>
    topo()
      .locator('ion-segment-button', { hasText: new RegExp(`^${nome}$`, 'i') })
      .click();

  return { aba, botao, campo, daInicial, escolherDia, fechada, girar, insistir, responder, texto, topo };
}
