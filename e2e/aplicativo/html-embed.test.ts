import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Arquivo } from '../../demo/api.ts';
import { phone } from '../harness.ts';
import { list } from '../page-list.ts';

const it = phone();

test('a web page shows inside the application', async () => {
  await it.open('HtmlEmbedPage', list.find(([name]) => name === 'HtmlEmbedPage')![1]);
  await it.page.frameLocator('page-html-embed iframe').getByText('Nossa história').waitFor();
  const frame = await it.page.locator('page-html-embed iframe').boundingBox();
  // Its scroll bar lies outside the screen.
  assert.equal(frame?.width, 378);
});

test('an address that runs code is no page', async () => {
  await it.open('HtmlEmbedPage', { link: { nome: 'Nada', url: 'javascript:alert(1)' } });
  await it.page.getByText('Nada', { exact: true }).waitFor();
  assert.equal(await it.page.locator('page-html-embed iframe').count(), 0);
});

for (const [whose, foreign] of [
  ['our own origin', false],
  ['another host', true],
] as const) {
  test(`a page of ${whose} runs, but can neither replace the application nor read its session`, async () => {
    const { page, platform } = it;
    const url = `${foreign ? 'https://player.test' : platform.address}/pagina`;
    const body = `<button onclick="
      const tried = (act) => { try { act(); return 'yes' } catch { return 'no' } };
      const acts = [() => localStorage.length, () => parent.localStorage.length, () => top.location = '/outra'];
      this.textContent = acts.map(tried).join()">Play</button>`;
    await page.route(url, (route) => route.fulfill({ contentType: 'text/html', body }));
    await it.open('HtmlEmbedPage', { link: { nome: 'Página', url } });
    const button = page.frameLocator('page-html-embed iframe').getByRole('button');
    await button.press('Enter');
    // Players don't start without a storage of their own.
    assert.equal(await button.textContent(), `${foreign ? 'yes' : 'no'},no,no`);
    await page.locator('page-html-embed').getByRole('button', { name: 'Voltar' }).click();
    await page.locator('page-html-embed').waitFor({ state: 'detached' });
  });
}

for (const [how, markup] of [
  ['itself', (link: string) => `<script>location = '${link}'</script>`],
  ['a frame of its own', (link: string) => `<iframe src="${link}"></iframe>`],
] as const) {
  test(`a page that leads ${how} to the application starts nothing there`, async () => {
    const { page, platform } = it;
    const link = `${platform.address}/?u=${platform.dados.pessoas.find(({ conta }) => conta?.login === 'lider')!.apiKey}`;
    platform.api.fora('GET', '/fora/pagina', () => new Arquivo('text/html', markup(link)));
    const url = `${platform.address.replace('localhost', '127.0.0.1')}/fora/pagina`;
    const led = page.waitForEvent('framenavigated', (frame) => frame.url() === link);
    await it.open('HtmlEmbedPage', { link: { nome: 'Página', url } });
    await (await led).waitForLoadState();
    await page.waitForTimeout(1500);
    assert.deepEqual(it.sent('/login/get-user-by-token'), []);
    assert.equal(await page.evaluate(() => JSON.parse(localStorage['usuario']).login), 'membro');
  });
}

for (const [name, params] of [
  ['GrupoPautaPage', (pauta: string) => ({ pauta })],
  ['OvelinhasEncontroPage', (pauta: string) => ({ reuniao: { pauta } })],
  ['EditorHtmlPage', (html: string) => ({ html, justText: true })],
  ['SolicitacaoRespostaPage', () => ({ oracao: { id: 2 } })],
] as const) {
  test(`what somebody wrote on a phone shows videos in ${name}, and no page that could ask for a password`, async () => {
    const { page, platform } = it;
    const frames = ['entrar', 'video/embed/louvor'].map(
      (path) => `<iframe src="${platform.address}/fora/${path}"></iframe>`,
    );
    it.reply('/solicitacao/resposta', { resposta: { id: 1, conteudo: frames.join('') } });
    await it.open(name, params(frames.join('')), 'equipe');
    const shown = page.locator('.conteudo iframe');
    await shown.first().waitFor();
    assert.deepEqual(await shown.evaluateAll((all) => all.map((frame) => frame.getAttribute('src'))), [
      `${platform.address}/fora/video/embed/louvor`,
    ]);
  });
}
