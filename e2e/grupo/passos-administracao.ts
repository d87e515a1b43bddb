// Steps that the tests of a group's administration and of its cash book share.
import type { Phone } from '../harness.ts';
import { naTela } from '../passos.ts';

export function passos(it: Phone) {
  /** The page that lies on top. */
  const topo = () => it.page.locator('ion-modal:not(.dialogo)').last();
  const texto = (nome: string | RegExp) => it.page.getByText(nome, { exact: true }).last();
  const botao = (nome: string | RegExp) => topo().getByRole('button', { name: nome, exact: true });
  const { fechada, responder } = naTela(it);

  /** Saves while the platform refuses, then without a network, then for good: a page that asks first gets this answer. Gives the last body. */
  async function insistir(caminho: string, pagina: string, resposta?: string) {
    const antes = it.sent(caminho).length;
    it.platform.api.modos = [{ modo: 'recusar', caminho }];
    await botao('Salvar').click();
    await texto('Operação recusada pela demonstração').waitFor();
    await responder('OK');
    it.platform.api.modos = [];
    await it.page.context().setOffline(true);
    const perdido = it.page.waitForEvent('requestfailed', (pedido) => pedido.url().endsWith(caminho));
    await botao('Salvar').click();
    await perdido;
    await texto('Conexão perdida, tente mais tarde.').waitFor();
    await it.page.context().setOffline(false);
    await botao('Salvar').click();
    if (resposta) await responder(resposta);
    await fechada(pagina);
    return (await it.request(caminho, antes + 2)).body;
  }

  /** Saves and goes back before the platform has done it. Gives the function that lets it go on. */
  async function salvarEVoltar(caminho: string, pagina: string) {
    const soltar = it.hold(caminho);
    await botao('Salvar').click();
    await botao('Voltar').click();
    await fechada(pagina);
    return soltar;
  }

  async function abrirCasais() {
    await it.start('lider');
    await it.page.getByRole('button', { name: /Meus grupos/ }).click();
    await botao(/Casais da Consolação/).click();
  }

  const gerenciar = () => it.page.locator('ion-segment-button', { hasText: 'Gerenciar' }).click();

  /** Turns a field's wheels by keyboard, and confirms. */
  async function girar(campo: string, rodas: Record<string, string> = {}) {
    await topo().getByRole('combobox', { name: campo }).click();
    await it.page.waitForFunction(() => document.activeElement?.closest('ion-modal.dialogo'));
    for (const [name, digitos] of Object.entries(rodas)) {
      await it.page.getByRole('slider', { name }).focus();
      await it.page.keyboard.type(digitos);
    }
    await texto('Confirmar').click();
    await fechada('wheels-dialog');
  }

  return { topo, texto, botao, fechada, responder, insistir, salvarEVoltar, abrirCasais, gerenciar, girar };
}
