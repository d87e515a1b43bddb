// Text at 200 % on a small phone.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { abrirPagamento, adicionar, avancar } from '../contribua/passos.ts';
import { phone } from '../harness.ts';
import { list } from '../page-list.ts';

/**
 * Opens pages, doubles the root font size with dobrar() and measures in the browser what no longer
 * fits. The style belongs to the document on show, so dobrar() comes after the page is open and
 * the steps to it are done. Several tests measure before and after, which tells a fault of the
 * large text from one that was there already. transbordam() returns the labels of what sticks out,
 * so a failure names the elements concerned.
 */
const it = phone({ reducedMotion: 'reduce' });

async function dobrar() {
  await it.page.addStyleTag({ content: 'html { font-size: 200% }' });
  // The home screen sees the new size in the frame that first draws it.
  await it.page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));
}

/** The buttons, tabs and names whose text or box reaches out of what holds it. */
const transbordam = () =>
  it.page.locator('ion-modal ion-button, ion-modal h2, .aba').evaluateAll((todos) =>
    todos
      .filter((um) => {
        // A range around the contents measures the text itself, which can be larger than the
        // element's own box.
        const texto = document.createRange();
        texto.selectNodeContents(um);
        // Takes the largest overshoot at the left, the right and the bottom, and allows less than
        // 6 px: text ending 5 px past its box passes, 6 px does not. The top is not compared.
        const cabe = (dentro: DOMRect, fora: DOMRect) =>
          Math.max(fora.left - dentro.left, dentro.right - fora.right, dentro.bottom - fora.bottom) < 6;
        const caixa = um.getBoundingClientRect();
        // Outside a card this is undefined, and only the text within its own box is checked.
        const cartao = um.closest('ion-card')?.getBoundingClientRect();
        return !cabe(texto.getBoundingClientRect(), caixa) || (cartao && !cabe(caixa, cartao));
      })
      .map((um) => um.ariaLabel ?? um.textContent!.trim()),
  );

test('three tiles of a line go beneath each other, and their captions stay whole', async () => {
  await it.start('membro');
  const legendas = it.page.locator('botao-icone .texto');
  await legendas.nth(2).waitFor();
  // Different top edges are counted as lines of tiles. A caption higher than 1.5 times its font
  // size has wrapped: with letters of 12 px, anything above 18 px.
  const medir = () =>
    legendas.evaluateAll((todas) => ({
      linhas: new Set(todas.map((uma) => uma.closest('button')!.getBoundingClientRect().top)).size,
      quebradas: todas.filter((uma) => uma.clientHeight > 1.5 * parseFloat(getComputedStyle(uma).fontSize)).length,
    }));
  assert.deepEqual(await medir(), { linhas: 1, quebradas: 0 });
  await dobrar();
  assert.deepEqual(await medir(), { linhas: 3, quebradas: 0 });
});

test('with reduced motion a new size holds at once', async () => {
  await it.start('membro');
  const legenda = it.page.locator('botao-icone .texto').first();
  // Both sizes are read within one call, with no frame between them. Under a running transition
  // the second reading would still be near the first, so exactly 2 shows that there is none.
  const vezes = await legenda.evaluate((uma) => {
    const tamanho = () => parseFloat(getComputedStyle(uma).fontSize);
    const antes = tamanho();
    document.documentElement.style.fontSize = '200%';
    return tamanho() / antes;
  });
  assert.equal(vezes, 2);
});

test("both buttons of the payment's foot show whole", async () => {
  await it.start('membro', '/#/contribua');
  await adicionar(it.page, 'Cesta');
  await abrirPagamento(it.page);
  await avancar(it.page, 2);
  await dobrar();
  // A label counts as cut when its contents are more than 12 px wider than the room. The two
  // values expected also require that there are exactly two buttons.
  const cortados = await it.page
    .locator('ion-footer .button-inner')
    .evaluateAll((botoes) => botoes.map((um) => um.scrollWidth > um.clientWidth + 12));
  assert.deepEqual(cortados, [false, false]);
});

test('three tabs read whole', async () => {
  await it.start('lider');
  await it.page.locator('.aba').nth(2).waitFor();
  assert.deepEqual(await transbordam(), []);
  await dobrar();
  assert.deepEqual(await transbordam(), []);
});

for (const pagina of ['AcompanhamentoGerenciarPage', 'OracaoAdmPage', 'GrupoParticipantesPresencaPage']) {
  test(`${pagina} cuts no button and no name`, async () => {
    // Long names that differ only in their last word, the part that a cut would take away.
    const nomes = ['Maria Aparecida dos Santos Oliveira', 'Maria Aparecida dos Santos Ferreira'];
    it.reply('/reuniao/7/membros', { pessoas: nomes.map((nome, id) => ({ id, nome })) });
    // Parameters and login come from the shared page list, with equipe where the entry gives no
    // login. A page missing from the list fails here.
    const [, parametros, login = 'equipe'] = list.find(([nome]) => nome === pagina)!;
    await it.open(pagina, parametros, login);
    await it.page.locator('ion-modal h2').first().waitFor();
    await dobrar();
    assert.deepEqual(await transbordam(), []);
  });
}
