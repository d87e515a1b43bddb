// The second half of a double tap does nothing, and quick hands lose no tap.
import assert from 'node:assert/strict';
import { describe, test } from 'node:test';
import type { Locator } from 'playwright-core';
import { becomes, type Phone, phone, uncovered } from '../harness.ts';
import { naTela, noTopo } from '../passos.ts';

/** Stands still, and nothing covers it. A trial click would count as a tap. */
const arrived = (target: Locator) => target.hover();

/**
 * A finger whose taps bear the times given, however late they come. So a test can wait for what comes under the
 * finger, and the second tap is still 200 or 450 ms after the first, as on a phone that handles it late.
 */
async function finger({ page }: Phone) {
  // Raw touch events go through the DevTools protocol because it accepts a timestamp with each of
  // them.
  const devtools = await page.context().newCDPSession(page);
  // In milliseconds, the moment that the last tap claims to have happened. Together with the point
  // it is shared by the three gestures below, so a tap has to come before again or swipe, which
  // both start from it.
  let time = 0;
  let point = { x: 0, y: 0 };
  // The protocol counts in seconds, hence the division, and the finger lifts 30 ms after it lands.
  // Two animation frames then let the page handle the tap and paint before the test goes on.
  async function touch() {
    const timestamp = time / 1000;
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [point], timestamp });
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp: timestamp + 0.03 });
    await page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));
  }
  return {
    /** In the middle, or so far above the lower edge. */
    async tap(target: Locator, above?: number) {
      await arrived(target);
      // Keeps this tap from being taken for the second half of the one before: 600 ms is more than
      // the wider of the two gaps tested, 450 ms.
      await page.waitForTimeout(Math.max(600, time + 600 - Date.now()));
      // Measured after the wait, as the target may have moved meanwhile. For a target at y 100
      // that is 50 high, the middle is 150 - 25 = 125, and 6 px above the lower edge is 144.
      const { x, y, width, height } = (await target.boundingBox())!;
      point = { x: x + width / 2, y: y + height - (above ?? height / 2) };
      time = Date.now();
      await touch();
    },
    // Counts from the time the last tap claims, not from now. If a tap was at 1000 and the sheet
    // took 900 ms to arrive, a gap of 450 sends this one at once, at 1900, but stamped 1450. The
    // shift downwards stays in the point, so further calls add to it.
    async again(ms: number, lower = 2) {
      time += ms;
      point = { ...point, y: point.y + lower };
      await page.waitForTimeout(Math.max(0, time - Date.now()));
      await touch();
    },
    /** Upwards, from where the last tap was. */
    async swipe(ms: number) {
      time += ms;
      await page.waitForTimeout(Math.max(0, time - Date.now()));
      // One touchStart and ten touchMoves, 12 px and 16 ms apart: 120 px upwards within 160 ms.
      // The point itself is not changed, and the lift is stamped a full second after the start.
      for (let move = 0; move <= 10; move++) {
        const touchPoints = [{ ...point, y: point.y - move * 12 }];
        const timestamp = (time + move * 16) / 1000;
        await devtools.send('Input.dispatchTouchEvent', {
          type: move ? 'touchMove' : 'touchStart',
          touchPoints,
          timestamp,
        });
      }
      await devtools.send('Input.dispatchTouchEvent', {
        type: 'touchEnd',
        touchPoints: [],
        timestamp: time / 1000 + 1,
      });
    },
  };
}

// The whole group runs once for each pair. The const assertion keeps the two words as literal
// types, which the phone's option needs instead of a plain string.
for (const [reducedMotion, ms] of [
  ['no-preference', 450],
  ['reduce', 200],
] as const) {
  describe(`taps ${ms} ms apart, reduced motion: ${reducedMotion}`, () => {
    const it = phone({ animations: true, reducedMotion });
    const { aba } = naTela(it);
    const { botao, topo } = noTopo(it);
    // Each open page is a modal of its own, so their number tells how deep the person is.
    const pages = () => it.page.locator('ion-modal').count();
    /** Whatever a tap set off has shown by now. */
    const after = () => it.page.waitForTimeout(600);

    test('a double tap marks nobody on the arriving sheet, skips no step and goes back one page', async () => {
      const pessoas = Array.from({ length: 20 }, (_, i) => ({ id: i + 1, nome: `Pessoa ${i + 1}` }));
      it.reply('/reuniao/7/membros', { pessoas });
      await it.open('GrupoDetalhesPage', { id: 1, tipo: '1' }, 'lider');
      await aba('Gerenciar');
      const { tap, again } = await finger(it);
      await tap(botao('Presença Participantes'));
      // The second tap must meet the new sheet and not the old page, so the test waits until a
      // switch there can be hovered.
      await arrived(topo().getByRole('switch').first());
      await again(ms);
      await after();
      // A tap that got through to a switch would have sent a mark to this address.
      assert.deepEqual(it.sent('/grupo/presenca'), []);

      await tap(botao('Próximo'));
      const visitantes = topo().getByRole('switch', { name: 'Henrique' });
      await arrived(visitantes);
      await again(ms);
      await after();
      // One visitor's switch shows that this step was not skipped, and two pages are the group
      // with the attendance sheet over it.
      assert.deepEqual([await visitantes.count(), await pages()], [1, 2]);

      await tap(botao('Voltar'));
      await becomes(pages, 1);
      // The group's page is in front again by now. A tap that reached its own way back would leave
      // no page at all.
      await again(ms);
      await after();
      assert.equal(await pages(), 1);
    });

    test('a double tap confirms, and does not cancel; a later tap does', async () => {
      await it.open('CultoPage');
      await aba('Notificações');
      const aviso = topo().locator('ion-card', { hasText: 'Culto de Gratidão' });
      const confirmar = aviso.getByRole('button', { name: 'Confirmar Presença' });
      // The bodies in the order they were sent: '1' confirms and '0' takes the confirmation back.
      const respostas = () => it.sent('/culto/confirmar-presenca').map(({ body }) => body.presenca);
      const { tap, again } = await finger(it);
      await tap(confirmar);
      // Once this button is gone, the second tap falls on whatever has taken its place.
      await confirmar.waitFor({ state: 'detached' });
      await again(ms);
      await after();
      assert.deepEqual(respostas(), ['1']);
      // Counted from the second tap, so it stands for a tap of its own and has to cancel.
      await again(600);
      await confirmar.waitFor();
      assert.deepEqual(respostas(), ['1', '0']);
    });

    test('a double tap asks for one invoice, however quick the reply; the keyboard is not held back', async () => {
      // No real window opens, yet the caller gets an object as if one had. Init scripts run only
      // in documents loaded later, so this comes before the page is opened.
      await it.page.addInitScript(() => (window.open = () => ({}) as Window));
      await it.open('ContribuicoesMinhasPage');
      await aba('Parcelas Em Aberto');
      const operation = '/contribuicao/criar-boleto-parcela';
      const { tap, again } = await finger(it);
      // Listens before the tap, since a quick reply could otherwise arrive before anyone waits for
      // it.
      const reply = it.page.waitForResponse(`**${operation}`);
      await tap(botao('Visualizar Fatura').first());
      await reply;
      await after();
      await uncovered(it.page);
      await again(ms);
      await after();
      assert.equal(it.sent(operation).length, 1);
      // The key press comes right after the ignored tap and must still go through, which makes it
      // the second request.
      await botao('Visualizar Fatura').first().press('Enter');
      await it.request(operation, 2);
    });

    test('a double tap chooses no tab and focuses no field that has come under the finger', async () => {
      await it.open('GrupoDetalhesPage', { id: 1, tipo: '1' }, 'lider');
      const { tap, again } = await finger(it);
      const tab = topo().locator('ion-segment-button', { hasText: 'Gerenciar' });
      const chosen = () => topo().locator('.segment-button-checked').innerText();
      await arrived(tab);
      const before = await chosen();
      // Lays an element over everything, as a page that opens or closes under a resting finger
      // would.
      const cover = async (html: string) => {
        await it.page.evaluate((html) => document.body.insertAdjacentHTML('beforeend', html), html);
        return it.page.locator('#over');
      };
      const over = (tag: string) =>
        `<${tag} id="over" style="position:fixed;inset:0;width:100%;height:100%;z-index:99999"></${tag}>`;
      const button = await cover(over('button'));
      const { x, y } = (await tab.boundingBox())!;
      // The button shrinks from the whole screen to 60 by 50 px at the tab's corner. With both
      // sizes set, the top and left insets decide where it stands. Its middle is 30 px right of
      // and 25 px below that corner, so once it is removed the second tap lands there, 2 px lower,
      // on the tab.
      await button.evaluate((e, [x, y]) => (e.style.cssText += `;inset:${y}px ${x}px;width:60px;height:50px`), [x, y]);
      await tap(button);
      await button.evaluate((element) => element.remove());
      await again(ms);
      assert.equal(await chosen(), before);

      // Now the other way round: the tab takes the first tap, and a field that fills the screen
      // lies under the second.
      await tap(tab);
      const field = await cover(over('textarea'));
      await again(ms);
      assert.equal(await field.evaluate((element) => element === document.activeElement), false);
    });

    test('quick hands mark neighbouring rows at their common edge, and flip a switch back', async () => {
      const pessoas = Array.from({ length: 6 }, (_, i) => ({ id: i + 1, nome: `Pessoa ${i + 1}` }));
      it.reply('/reuniao/7/membros', { pessoas });
      it.reply('/grupo/presenca', { id: 1 });
      await it.open('GrupoParticipantesPresencaPage', { idReuniao: 7 }, 'lider');
      const marked = (n: number, checked: boolean) =>
        topo()
          .getByRole('switch', { name: `Pessoa ${n}`, checked })
          .waitFor();
      const { tap, again } = await finger(it);
      // The third row, as nth counts from 0, 6 px above its lower edge. The next tap is 12 px
      // lower, so 6 px inside the fourth row: nearly the same spot and just as quick, but another
      // target.
      await tap(topo().locator('pessoa-switch').nth(2), 6);
      await again(ms, 12);
      await marked(3, true);
      await marked(4, true);
      // Exactly the same point, no later than a double tap would come, and it still has to turn
      // the fourth row off again.
      await again(ms, 0);
      await marked(4, false);
    });

    test('a double tap on a date turns no wheel, and a swipe at once does', async () => {
      await it.open('CultoFiltroPage', { filtro: { dataInicio: '2024-01-15', dataFim: '2024-05-31', tipo: 0 } });
      const data = it.page.getByRole('combobox').first();
      // The wheels come over it, with February under the finger.
      await data.evaluate(
        (field) => (field.style.cssText = 'position: fixed; inset: 294px auto auto 0; width: 310px; z-index: 9'),
      );
      const mes = topo().locator('ion-picker-column').nth(1);
      const { tap, again, swipe } = await finger(it);
      await tap(data);
      await arrived(mes);
      await again(ms);
      // A wheel that had been touched would settle in this time, and confirming would then give
      // another month.
      await after();
      await botao('Confirmar').click();
      await mes.waitFor({ state: 'detached' });
      assert.equal(await data.innerText(), '15/01/2024');

      await tap(data);
      await arrived(mes);
      // Comes as soon after the tap as the ignored one did, so it is the movement alone that makes
      // it count.
      await swipe(ms);
      await after();
      await botao('Confirmar').click();
      await mes.waitFor({ state: 'detached' });
      // Only that the date changes is checked, not how many months the swipe turns.
      assert.notEqual(await data.innerText(), '15/01/2024');
    });

    test("a calendar's arrow takes every tap", async () => {
      await it.open('CultoFiltroPage', { filtro: { dataInicio: '2024-01-01', dataFim: '2024-05-31', tipo: 0 } });
      await botao('Calendário').first().click();
      const { tap, again } = await finger(it);
      await tap(botao('Próximo mês'));
      // From January, three taps lead to April. One lost tap would leave the heading at March.
      await again(ms, 0);
      await again(ms, 0);
      await topo()
        .getByRole('heading', { name: /Abril 2024/i })
        .waitFor();
    });
  });
}
