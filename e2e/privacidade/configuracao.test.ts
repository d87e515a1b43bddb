/*
 * Flips one setting and changes the language on the settings page. Each test first waits until the
 * switch can be used, and the save modes are set only after that, so that the page itself loads
 * undisturbed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { becomes, phone } from '../harness.ts';

const it = phone();
const chave = (name: string) => it.page.getByRole('switch', { name });

/** Done when the settings can be changed. */
async function abrir() {
  await it.open('ConfiguracaoPage');
  // A trial click waits until the switch is visible, enabled and uncovered, but doesn't press it,
  // so the setting stays as it is.
  await chave('Receber Visitas').click({ trial: true });
}

test('a setting is saved as it is flipped, and is there when the page is opened again', async () => {
  await abrir();
  await chave('Receber Visitas').click();
  await it.page.getByRole('button', { name: 'Voltar' }).click();
  await it.page.getByRole('button', { name: 'ConfiguracaoPage' }).click();
  await chave('Receber Visitas').click({ trial: true });
  // The page was left and opened anew, so the state comes from what was saved. It may show a
  // little after the switch is usable, hence the wait.
  await becomes(() => chave('Receber Visitas').isChecked());
});

for (const [modo, message] of [
  ['recusar', 'Operação recusada pela demonstração'],
  ['falhar', 'Conexão perdida, tente mais tarde.'],
] as const) {
  test(`a setting goes back, with a message, when its save meets "${modo}"`, async () => {
    await abrir();
    it.platform.api.modos = [{ modo, caminho: '/configuracao' }];
    await chave('Receber Visitas').click();
    await it.page.getByText(message).waitFor();
    // The switch was off before the click, so going back means unchecked. This waits for that
    // state, as it needn't come together with the message.
    await it.page.getByRole('switch', { name: 'Receber Visitas', checked: false }).waitFor();
  });
}

test('the whole screen changes to English, and back to Portuguese', async () => {
  await abrir();
  const { page } = it;
  await page.getByRole('button', { name: 'Inglês' }).click();
  await page.getByText('Settings', { exact: true }).waitFor();
  const texts = await page.locator('page-configuracao').innerText();
  // [^] matches line breaks too, so the three texts must all be there, in this order, whatever
  // stands between them.
  assert.match(texts, /Share my birthday[^]*Privacy policy[^]*Application version\s+7\.3\.6/);
  assert.doesNotMatch(texts, /Anivers|Divulgar|Versão/);
  // The language of the document must follow as well, not just the visible texts.
  assert.equal(await page.locator('html').getAttribute('lang'), 'en');
  await page.getByRole('button', { name: 'Português - BR' }).click();
  await page.getByText('Configurações', { exact: true }).waitFor();
});
