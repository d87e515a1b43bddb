// What the tests of every domain find and do on the screen.
import type { Modo } from '../demo/api.ts';
import type { Phone } from './harness.ts';

type Nome = string | RegExp;

/** Anywhere on the screen. */
export function naTela(it: Phone) {
  return {
    botao: (name: Nome) => it.page.getByRole('button', { name, exact: true }),
    texto: (texto: Nome) => it.page.getByText(texto, { exact: true }),
    /** Waits for the words, also within a longer text. */
    ver: (texto: Nome) => it.page.getByText(texto).last().waitFor(),
    aba: (hasText: string) => it.page.locator('ion-segment-button', { hasText }).click(),
    fechada: (seletor: string) => it.page.locator(seletor).waitFor({ state: 'detached' }),
    /** Answers the alert or the sheet that is open, and waits until it has gone. */
    async responder(name: Nome) {
      const resposta = it.page.locator('ion-alert, ion-action-sheet').getByRole('button', { name, exact: true });
      await resposta.click();
      await resposta.waitFor({ state: 'detached' });
    },
    /** From now on the platform refuses or fails one operation, or all; without a mode it works again. */
    modo: (modo?: Modo['modo'], caminho?: string) => (it.platform.api.modos = modo ? [{ modo, caminho }] : []),
  };
}

/** On the page that lies on top. */
export function noTopo(it: Phone) {
  const topo = () => it.page.locator('ion-modal').last();
  return {
    topo,
    botao: (name: Nome) => topo().getByRole('button', { name, exact: true }),
    campo: (nome: string) => topo().getByLabel(nome, { exact: true }),
  };
}
