/*
 * Follows the request for a new password from the sign-in page to the platform's answer: accepted,
 * refused, lost on the way, and refused without a message. The first three tests go through pedir.
 * The last opens the page by its address, because in English the labels that pedir looks for are
 * different.
 */
import { test } from 'node:test';
import { buildWith, phone, uncovered } from '../harness.ts';

const it = phone();

async function pedir(email: string) {
  const { page } = it;
  await page.goto('/');
  await page.getByText('Esqueceu sua senha?').click();
  await page.getByLabel('Informe seu e-mail').fill(email);
  await page.getByText('Enviar', { exact: true }).click();
}

test('a password is recovered by e-mail', async () => {
  await pedir('beatriz1@exemplo.org');
  await it.page.getByText('Você receberá um e-mail').waitFor();
  await it.page.getByText('Voltar', { exact: true }).click();
  await it.page.getByText('ENTRAR', { exact: true }).waitFor();
});

test('an unknown e-mail shows the refusal as the platform words it', async () => {
  await pedir('ninguem@exemplo.org');
  await it.page.getByText('Não encontramos um cadastro com esse e-mail').waitFor();
});

test('without a network the e-mail typed is still there, and the person is told', async () => {
  it.platform.api.modos = [{ modo: 'falhar', caminho: '/recuperar-senha' }];
  await pedir('beatriz1@exemplo.org');
  await it.page.getByText('Conexão perdida, tente mais tarde.').waitFor();
  await uncovered(it.page);
  it.platform.api.modos = [];
  // Sent again without typing, so success shows that the address was still in the field.
  await it.page.getByText('Enviar', { exact: true }).click();
  await it.page.getByText('Você receberá um e-mail').waitFor();
});

test('a refusal without words is told in the language of the page', async () => {
  const { page } = it;
  await buildWith(page, { LINGUAGEM: 'en' });
  // The reply has an error but no message, which leaves the page to find words of its own. The
  // expected ones are English, as LINGUAGEM is 'en'.
  await page.route('**/recuperar-senha', (route) => route.fulfill({ json: { error: true } }));
  await page.goto('/#/recuperar-senha');
  await page.locator('page-recuperar-senha input').fill('beatriz1@exemplo.org');
  await page.getByRole('button', { name: 'Send' }).click();
  await page.getByText('It could not be done. Please try again.').waitFor();
});
