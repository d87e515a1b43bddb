// The phone's way back, by gesture and by button.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { buildWith, phone, uncovered } from '../harness.ts';

const it = phone();

async function openPage() {
  await it.page.getByText('Esqueceu sua senha?').click();
  await it.page.getByLabel('Informe seu e-mail').waitFor();
}

test('the gesture closes the top page, and is left to the browser when only the first is there', async () => {
  const { page } = it;
  // Lets the test make the gesture, and see whether the application would take it.
  await page.addInitScript(() => {
    const scope = window as unknown as { CloseWatcher: new () => EventTarget; watching: Set<EventTarget> };
    scope.watching = new Set();
    // Replaces the browser's class before the application's scripts run. Each watcher is in the
    // set from its making until it is closed or destroyed, so the size of the set tells how many
    // pages would take the gesture.
    scope.CloseWatcher = class extends scope.CloseWatcher {
      constructor() {
        super();
        scope.watching.add(this);
        this.addEventListener('close', () => scope.watching.delete(this));
      }
      destroy() {
        scope.watching.delete(this);
      }
    };
  });
  const watching = (count: number) =>
    page.waitForFunction((n) => (window as unknown as { watching: Set<unknown> }).watching.size === n, count);
  await page.goto('/');
  await openPage();
  await watching(1);
  await page.evaluate(() => {
    // The set holds exactly one watcher here, as the wait above has made sure.
    const [watcher] = (window as unknown as { watching: Set<{ requestClose(): void }> }).watching;
    watcher!.requestClose();
  });
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  assert.equal(await page.getByText('ENTRAR', { exact: true }).isVisible(), true);

  await openPage();
  await watching(1);
  await page.getByRole('button', { name: 'Voltar' }).click();
  // Closing by the button must give up the watcher too, or the next gesture would be spent on a
  // page that is gone.
  await watching(0);
});

test('the button of a native build closes the top page, then asks before it leaves', async () => {
  const { page } = it;
  // The build's setting and the init script above both have to be in place before the page loads.
  await buildWith(page, { IS_PWA: false });
  // The event by which a native shell reports its back button, sent by hand.
  const back = () => page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  await page.goto('/?ionic:hardwareBackButton=true');
  await openPage();
  await back();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  // No page is left to close, so the same event now leads to the question.
  await back();
  await page.getByText('Deseja sair do aplicativo?').waitFor();
  await page.getByRole('button', { name: 'Não' }).click();
  await page.locator('ion-alert').waitFor({ state: 'detached' });
  await uncovered(page);
  assert.equal(await page.getByText('ENTRAR', { exact: true }).isVisible(), true);
});
