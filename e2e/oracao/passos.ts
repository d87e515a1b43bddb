/*
 * Builds the steps that the prayer and request tests share, bound to one phone. Cards, tabs and,
 * unless told otherwise, buttons are looked up within topo() at the moment of the call, so they
 * follow the person from page to page.
 */
import type { Locator } from 'playwright-core';
import type { Phone } from '../harness.ts';
import { noTopo } from '../passos.ts';

export function passos(it: Phone) {
  const { topo } = noTopo(it);
  const cartoes = () => topo().locator('pedido-card');
  // Playwright ignores exact for a regular expression, so a pattern such as /^Opções/ still
  // matches longer names.
  const botao = (name: string | RegExp, dentro: Locator = topo()) => dentro.getByRole('button', { name, exact: true });

  return {
    topo,
    cartoes,
    botao,
    cartao: (hasText: string) => cartoes().filter({ hasText }),
    aba: (hasText: string) => topo().locator('ion-segment-button', { hasText }).first().click(),
    toast: (texto: string) => it.page.locator('ion-toast').getByText(texto).first().waitFor(),
    async entrar(login: string, tile: string | RegExp) {
      await it.start(login);
      await it.page.getByRole('button', { name: tile }).click();
    },
    /** In an alert or a sheet. */
    async escolher(name: string, onde = 'ion-alert') {
      await botao(name, it.page.locator(onde)).click();
      await it.page.locator(onde, { hasText: name }).waitFor({ state: 'detached' });
    },
    /** Leaves a page by one of its buttons. */
    async sair(pagina: string, name = 'Voltar') {
      await botao(name, it.page.locator(pagina)).click();
      await it.page.locator(pagina).waitFor({ state: 'detached' });
    },
    /** Scrolls on until the list has so many cards. */
    async rolarAte(quantos: number) {
      // Gives up quietly after 600 rounds of 50 ms, at least 30 seconds, so callers must check the
      // cards themselves.
      for (let tries = 0; (await cartoes().count()) < quantos && tries < 600; tries++) {
        await topo()
          .locator('ion-content')
          .evaluate((content: HTMLIonContentElement) => content.scrollToBottom());
        await it.page.waitForTimeout(50);
      }
    },
  };
}
