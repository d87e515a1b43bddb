// A giver's moves.
import type { Page } from 'playwright-core';
import { choose } from '../harness.ts';

export const botao = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
export const cartaoDe = (page: Page, plano: string) => page.locator('page-contribua plano-card', { hasText: plano });
export const passo = (page: Page, numero: number) =>
  page.locator(`contribua-pagamento-passo-${numero} ion-card`).first();

/** Leaves the page that lies in front. */
export async function voltar(page: Page, pagina: string) {
  await page.locator(`page-${pagina}`).getByRole('button', { name: 'Voltar' }).click();
  await page.locator(`page-${pagina}`).waitFor({ state: 'detached' });
}

/** From the plan's card, or without a name from its page. */
export async function adicionar(
  page: Page,
  plano: string | null,
  { valor = '', parcelas = '', recorrente = false } = {},
) {
  if (plano) await cartaoDe(page, plano).getByText('Quero Contribuir').click();
  if (valor) await page.locator('money-field input').fill(valor);
  if (parcelas) await choose(page, 'Número de parcelas', parcelas);
  if (recorrente) await page.getByRole('switch').click();
  await botao(page, 'Adicionar Contribuição').click();
  await page.locator('page-contribua-plano').waitFor({ state: 'detached' });
}

export async function abrirPagamento(page: Page) {
  await botao(page, /^Pagar \d/).click();
  await page.getByLabel('CPF').waitFor();
}

export async function avancar(page: Page, ...passos: number[]) {
  for (const numero of passos) {
    await botao(page, 'Próximo').click();
    await passo(page, numero).waitFor();
  }
}

export async function escolher(page: Page, forma: string) {
  await page.getByRole('radio', { name: forma }).click();
  await page.locator('.escolhida', { hasText: forma }).waitFor();
}

export async function preencherCartao(page: Page, numero: string) {
  await page.getByLabel('Número do cartão').fill(numero);
  await choose(page, 'Mês de vencimento', '12');
  await choose(page, 'Ano de vencimento', String(new Date().getFullYear() + 2));
  await page.getByLabel('Titular').fill('Beatriz  F Lima');
  await page.getByLabel('Código de segurança').fill('987');
}

/** Pays on the page that the tap opens, and gives the total that it asked for. */
export async function pagarFora(page: Page, tocar: () => Promise<void>) {
  const [banco] = await Promise.all([page.context().waitForEvent('page'), tocar()]);
  const total = await banco.getByRole('heading', { name: 'Total' }).innerText();
  await botao(banco, 'Pagar').click();
  await banco.getByText('Pagamento recebido.').waitFor();
  await banco.close();
  return total;
}

/** A tap of its own, by the page's clock: one that follows another at once is half of a double tap. */
export async function pagar(page: Page) {
  const agora = await page.evaluate(() => performance.now());
  await page.waitForFunction((desde) => performance.now() > desde + 500, agora);
  await botao(page, 'Próximo').click();
}
