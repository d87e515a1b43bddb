// An address passes the same gates as a button of the home screen.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone } from '../harness.ts';

const it = phone();

async function start(address: string, login?: string) {
  if (login) {
    await it.signIn(login);
    await it.page.waitForFunction(() => localStorage['usuario']);
    await it.page.goto('about:blank');
  }
  await it.page.goto(address);
}

for (const [address, login, told] of [
  ['/#/configuracao', undefined, 'Necessário Login'],
  ['/#/alterar-senha', undefined, 'Necessário Login'],
  ['/#/acompanhamento', 'membro', 'Sem Acesso'],
] as const) {
  test(`${address} tells ${login ?? 'somebody signed out'} "${told}"`, async () => {
    await start(address, login);
    await it.page.getByRole('alertdialog', { name: told }).getByRole('button', { name: 'OK' }).click();
    await it.page.locator('ion-alert').waitFor({ state: 'detached' });
    assert.equal(await it.page.locator('ion-modal').count(), 0);
  });
}

test('a member gets in by an address', async () => {
  await start('/#/configuracao', 'membro');
  await it.page.getByText('Receber Visitas').waitFor();
});

for (const demora of [0, 200, 1500]) {
  test(`nothing lies over the consent page when its check takes ${demora} ms, but its own documents`, async () => {
    const { page, platform } = it;
    if (demora) platform.api.modos = [{ modo: 'lento', caminho: '/pessoa/has-aceite', demora }];
    await start('/#/configuracao', 'novato');
    await page.getByText('ENTENDI E ACEITO').waitFor();
    await page.waitForLoadState('networkidle');
    await page.locator('ion-modal').waitFor({ state: 'detached' });
    await page.getByText('Termos de Uso').click();
    await page.getByRole('dialog', { name: 'Termos de Uso' }).waitFor();
  });
}
