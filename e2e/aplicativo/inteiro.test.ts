// What the institution supplies is shown whole, and what it typed opens.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator } from 'playwright-core';
import { becomes, phone } from '../harness.ts';
import { naTela } from '../passos.ts';

/**
 * Gives pages content of awkward shape through it.reply() and measures in the browser how they lay
 * it out, or what a tap on it opens. Replies and routes are set before it.open(), so that the
 * page's first request already meets them. Where a reply is a function, it takes the usual answer
 * from own() and changes only the field that matters.
 */
const it = phone();
const { botao, texto } = naTela(it);

const quadrado = 'https://fotos.test/quadrado.svg';
const desenho = `<svg xmlns="http://www.w3.org/2000/svg" width="800" height="800"><rect width="800" height="800" fill="gold"/><circle cx="400" cy="400" r="400"/></svg>`;

/** How much of a square picture is in sight. */
const parteVista = (imagem: Locator) =>
  imagem.evaluate((img) => {
    // With object-fit contain the picture is whole in a box of any shape. Otherwise the share is
    // the short side over the long one: a box of 400 by 200 px gives 0.5, and only a square one
    // gives 1.
    const { width, height } = img.getBoundingClientRect();
    return getComputedStyle(img).objectFit === 'contain' ? 1 : Math.min(width, height) / Math.max(width, height);
  });

// Page, its parameters, the operation whose reply is changed, and the change itself. The picture
// sits in a different place in each reply: at the top, within agenda, or as the logo with no
// imagem beside it.
for (const [pagina, params, operacao, mudar] of [
  [
    'EventoDetalhesPage',
    { id: 1 },
    '/evento-api/get-evento-by-id',
    (evento: object) => ({ ...evento, imagem: quadrado }),
  ],
  [
    'CultoDetalhesPage',
    { idCulto: 4, idCultoAgenda: 1 },
    '/culto/get-culto-agenda',
    (culto: { agenda: object }) => ({ ...culto, agenda: { ...culto.agenda, imagem: quadrado } }),
  ],
  [
    'MultiigrejaModalPage',
    { id: 101 },
    '/instituicao/instituicao-filhas',
    (igreja: object) => ({ ...igreja, logo: quadrado, imagem: null }),
  ],
] as const) {
  test(`${pagina} cuts nothing off a square picture`, async () => {
    // The address is answered here with the drawing, so nothing is fetched from outside.
    await it.page.route(quadrado, (route) => route.fulfill({ contentType: 'image/svg+xml', body: desenho }));
    it.reply(operacao, async (_, own) => mudar(await own()));
    await it.open(pagina, params, 'lider');
    await becomes(() => parteVista(it.page.locator(`img[src="${quadrado}"]`)), 1);
  });
}

test('a wide box fits, and a table that cannot fit scrolls in itself', async () => {
  const celulas = (quantas: number) => `<tr>${'<td>Acolhimento</td>'.repeat(quantas)}</tr>`;
  // The box and the first table are given widths beyond a phone's, yet can shrink. Eight cells of
  // unbroken words cannot, so the second table has to scroll.
  const conteudo = `<div style="width:700px">Caixa</div><table width="600" style="width:600px">${celulas(2)}</table><table>${celulas(8)}</table>`;
  it.reply('/noticia/get-noticia', async (_, own) => ({ ...(await own()), conteudo }));
  await it.open('NoticiaDetalhesPage', { id: 504 });
  await texto('Caixa').waitFor();
  // The browser holds scrollLeft at 0 where nothing overflows, so a value above 0 after setting 50
  // proves that a box scrolls. The results follow the document: the article, the box, the narrow
  // table, the wide table.
  const rolam = await it.page
    .locator('.conteudo, .conteudo > *')
    .evaluateAll((caixas) => caixas.map((caixa) => ((caixa.scrollLeft = 50), caixa.scrollLeft > 0)));
  assert.deepEqual(rolam, [false, false, false, true]);
});

test('an article keeps a list’s numbers whole, and a tight last line gives it nothing to scroll', async () => {
  // A list starting at 10 needs room for two digits and a dot left of its text. A last line with
  // no margin and a height of 1 can let letters reach below the box.
  const conteudo = '<ol start="10"><li>Dez</li></ol><p style="margin:0;line-height:1">Fim</p>';
  it.reply('/noticia/get-noticia', async (_, own) => ({ ...(await own()), conteudo }));
  await it.open('NoticiaDetalhesPage', { id: 504 });
  await texto('Fim').waitFor();
  // sobra is the height that would have to be scrolled, and recuo the room to the left of the
  // item, where its number is drawn.
  const { sobra, recuo } = await it.page.locator('.conteudo').evaluate((caixa) => ({
    sobra: caixa.scrollHeight - caixa.clientHeight,
    recuo: caixa.querySelector('li')!.getBoundingClientRect().left - caixa.getBoundingClientRect().left,
  }));
  assert.equal(sobra, 0);
  assert.ok(recuo >= 32, `"10." has ${recuo} px`);
});

test('a link without its scheme opens by https, and one that cannot be opened says so', async () => {
  it.reply('/instituicao/links-uteis', [
    { nome: 'Site', url: 'www.igreja.test' },
    { nome: 'Outro', url: 'javascript:alert(1)' },
  ]);
  // The route is set on the context because the link opens in a new page, which a route on the
  // first page would not cover.
  await it.page.context().route('https://www.igreja.test/', (route) => route.fulfill({ body: 'Igreja' }));
  await it.open('MultiigrejaModalPage', { id: 101 });
  await botao(/^Outro/).click();
  await texto('Link inválido').waitFor();
  // The wait for the new page starts before the tap, or the event could pass unheard.
  const [janela] = await Promise.all([it.page.context().waitForEvent('page'), botao(/^Site/).click()]);
  await janela.waitForURL('https://www.igreja.test/');
});
