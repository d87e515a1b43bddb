import type { Phone } from '../harness.ts';
import { naTela, noTopo } from '../passos.ts';

export const passos = (it: Phone) => {
  const { botao, topo } = noTopo(it);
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
    responder: naTela(it).responder,
    async voltar(pagina: string) {
      await it.page.locator(pagina).getByRole('button', { name: 'Voltar' }).click();
      await it.page.locator(pagina).waitFor({ state: 'detached' });
    },
  };
};
