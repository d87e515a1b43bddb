import type { Phone } from '../harness.ts';

export const passos = (it: Phone) => {
  /** The page on top. */
  const topo = () => it.page.locator('ion-modal').last();
  const botao = (name: string | RegExp) => topo().getByRole('button', { name, exact: true });
  return {
    topo,
    botao,
    corpo: async (operacao: string, nth = 1) => (await it.request(operacao, nth)).body,
    async abrirCultos(login: string) {
      await it.start(login);
      await it.page.getByText('Comunidade', { exact: true }).first().click();
      await it.page.getByRole('button', { name: 'Cultos', exact: true }).click();
    },
    async abrirCulto(titulo = 'Um coração agradecido') {
      await topo().getByText(titulo).first().click();
      await it.page.locator('page-culto-detalhes').getByText(titulo).waitFor();
    },
    /** Answers an alert or a sheet. */
    async responder(name: string) {
      const dialogo = it.page
        .locator('ion-alert, ion-action-sheet')
        .filter({ has: it.page.getByRole('button', { name, exact: true }) });
      await dialogo.getByRole('button', { name, exact: true }).click();
      await dialogo.waitFor({ state: 'detached' });
    },
    async voltar(pagina: string) {
      await it.page.locator(pagina).getByRole('button', { name: 'Voltar' }).click();
      await it.page.locator(pagina).waitFor({ state: 'detached' });
    },
  };
};
