/*
 * Opens three group pages read-only on a low screen, and checks that their fields are drawn at
 * full opacity and that the keyboard can scroll them.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { becomes, phone, uncovered } from '../harness.ts';

const it = phone({ viewport: { width: 360, height: 480 } });

for (const pagina of ['GrupoAddReuniaoPage', 'GrupoResumoPage', 'GrupoParticipantesPresencaPage'])
  test(`${pagina} is legible when read-only, and scrolls by keyboard`, async () => {
    const { page } = it;
    await it.open(pagina, { idGrupo: 1, idReuniao: 6, readOnly: true }, 'lider');
    const campos = page.locator('ion-modal :is(ion-input, ion-select, ion-toggle, [field])');
    // nth counts from zero, so six fields must be there before their opacities are read.
    await campos.nth(5).waitFor();
    await uncovered(page);
    assert.deepEqual(
      await campos.evaluateAll((todos) => [...new Set(todos.map((um) => getComputedStyle(um).opacity))]),
      ['1'],
    );
    await page.locator('ion-modal ion-card').press('PageDown');
    await becomes(() => page.locator('ion-modal .inner-scroll').evaluate(({ scrollTop }) => scrollTop > 0));
  });
