import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator } from 'playwright-core';
import { criarLayouts } from '../../demo/aplicativo/dados.ts';
import { tokenAnonimo } from '../../demo/pessoa/dados.ts';
import { todos } from '../../demo/textos.ts';
import { buildWith, homeWith, phone } from '../harness.ts';

const it = phone();

/** Waits until a slide has come to rest at the start of its track. */
async function inView(slide: Locator) {
  const track = slide.locator('..');
  for (let tries = 0; tries < 50; tries++) {
    const [a, b] = [await slide.boundingBox(), await track.boundingBox()];
    if (Math.abs(a!.x - b!.x) < 2) return;
    await slide.page().waitForTimeout(50);
  }
  assert.fail('the slide never came');
}

test('the home screen shows what waits, and its tabs', async () => {
  const { page } = it;
  await it.start('membro');
  await page.getByRole('button', { name: 'Mensagens 6' }).waitFor();
  await page.getByRole('button', { name: 'Notícias 14' }).waitFor();
  await page.getByRole('button', { name: 'Domingo é dia de casa cheia' }).first().waitFor();
  await page.getByRole('button', { name: 'Comunidade', exact: true }).click();
  await page.getByRole('heading', { name: 'Caminhando juntos' }).waitFor();
  assert.equal(await page.getByRole('button', { name: 'Mensagens 6' }).count(), 0);
  // Six of eight news, and the way to the others.
  await page.getByRole('button', { name: 'VER TODOS' }).waitFor();
  assert.equal(await page.locator('lista-noticia .noticia').count(), 6);
});

test('highlighted news turn by themselves until somebody takes over', async () => {
  const { page } = it;
  await page.clock.install();
  await it.start('membro');
  const [first, second, third] = [
    'Domingo é dia de casa cheia',
    'Acampamento de famílias',
    'Festa junina da Vida Nova',
  ].map((name) => page.locator('noticia-destaque').getByRole('button', { name }));
  await first!.waitFor();
  await page.clock.fastForward(3000);
  await inView(second!);
  await page.keyboard.press('Tab');
  await third!.focus();
  await inView(third!);
  await page.clock.fastForward(9000);
  await page.waitForTimeout(300);
  await inView(third!);
});

test("news take the layout's type, and their slides turn on after a touch", async () => {
  const { page, platform } = it;
  const noticias = ['Primeira', 'Segunda'].map((titulo, id) => ({ id, titulo }));
  const bloco = { font_size: 22, font_weight: 300, categoria: { id: 1, categoria: 'Avisos', noticias } };
  const linhas = [[{ ...bloco, tipo_botao: 6, tipo_layout: 1, idNoticiaCategoria: -1 }], [{ ...bloco, tipo_botao: 5 }]];
  platform.dados.layout = { tabs: [{ label: 'Início', linhas }] };
  await it.signIn('membro');
  for (const widget of ['slider-noticia', 'lista-noticia']) {
    const type = await page
      .locator(`${widget} strong`)
      .first()
      .evaluate((title) => {
        const { fontSize, fontWeight } = getComputedStyle(title);
        return [fontSize, fontWeight];
      });
    assert.deepEqual(type, ['22px', '400']);
  }
  await page
    .locator('app-slides > div')
    .evaluate((track) => track.addEventListener('click', (tap) => tap.stopPropagation(), true));
  await page.locator('app-slides button').first().tap();
  await page.waitForFunction(() => document.querySelector('app-slides > div')!.scrollLeft > 50, null, {
    timeout: 9000,
  });
});

test('a picture tile without a caption shows its name as long as its picture is lost', async () => {
  const { page, platform } = it;
  const tile = { tipo_botao: 1, label: 'Meus grupos', image: 'grupo-casa.svg' };
  platform.dados.layout = { tabs: [{ label: 'Início', linhas: [[tile]] }] };
  await page.route('**/grupo-casa.svg', (route) => route.abort());
  await it.start('membro');
  const name = page.getByText('Meus grupos');
  await name.waitFor();
  await page.unroute('**/grupo-casa.svg');
  await page.locator('botao-image img').evaluate((picture: HTMLImageElement) => (picture.src += '?'));
  await name.waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Meus grupos', exact: true }).waitFor();
});

test('a page opens by its name with its parameters, and closes again', async () => {
  await it.open('LoginPage', { mostrarHeader: true, desconhecido: 1 });
  await it.page.getByRole('button', { name: 'Voltar' }).click();
  await it.page.locator('ion-modal').waitFor({ state: 'detached' });
  await it.page.getByRole('button', { name: 'LoginPage' }).waitFor();
});

test('without the giving hub, giving opens the portal for the signed-in person', async () => {
  const { page, platform } = it;
  await it.start('outra');
  const portal = page.context().waitForEvent('page');
  await page.getByRole('button', { name: 'Ofrenda', exact: true }).click();
  const { apiKey } = platform.dados.pessoas.find(({ conta }) => conta?.login === 'outra')!;
  await (await portal).waitForURL(`**/frontend/contribuicao/listar?t=${apiKey}&from=APP`);
});

test('follow-up is for those who may', async () => {
  const { page, platform } = it;
  platform.dados.layout = homeWith([['AcompanhamentoPage']]);
  await it.start('membro');
  await page.getByRole('button', { name: 'AcompanhamentoPage' }).click();
  await page.getByText('Você não possui acesso a essa funcionalidade').waitFor();
  await page.getByRole('button', { name: 'Ok' }).click();
});

test('whoever has not looked over their record for long is asked once', async () => {
  const { page, platform } = it;
  platform.dados.cadastrosAntigos.add('membro');
  await page.clock.install();
  await it.open('AlterarSenhaPage');
  await page.locator('page-alterar-senha').waitFor();
  await page.clock.fastForward(3000);
  await page.getByText('Atualize seu cadastro').waitFor();
  await page.getByRole('button', { name: 'Depois' }).click();
  const hoje = await page.evaluate(() => Object.keys(localStorage).find((key) => key.startsWith('atualizar')));
  assert.match(hoje!, /^atualizar\d{4}-\d{1,2}-\d{1,2}$/);
});

test('a switched-off institution leads back to the sign-in page', async () => {
  const { page } = it;
  for (const operation of ['/login/user', '/pessoa'])
    it.reply(operation, async (_, own) => ({ ...(await own()), status: '1' }));
  await it.signIn('membro');
  await page.getByText('Erro ao abrir aplicativo, entre em contato com sua igreja').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByText('ENTRAR', { exact: true }).waitFor();

  // It is on again, which the phone learns only after the home screen stands.
  const soltar = it.hold('/pessoa');
  await page.reload();
  await page.getByRole('button', { name: 'Configurações' }).waitFor();
  soltar();
  await page.waitForFunction(() => localStorage['inativa'] === '0');
  assert.equal(await page.getByText('Erro ao abrir aplicativo').count(), 0);
});

test.describe('an anonymous visitor', () => {
  test('sees a home screen of their own, and is asked to sign in where a person is needed', async () => {
    const { page } = it;
    await buildWith(page, { TOKEN_ANONIMO: tokenAnonimo });
    await page.goto('/');
    await page.getByRole('heading', { name: 'Que bom ter você por aqui!' }).waitFor();
    assert.equal(await page.locator('header, .contagem').count(), 0);
    for (const name of ['Grupos', 'Configurações']) {
      await page.getByRole('button', { name }).click();
      await page.getByText('Necessário Login').waitFor();
      await page.getByRole('button', { name: 'Cancelar' }).click();
      await page.locator('ion-alert').waitFor({ state: 'detached' });
    }
    await page.getByRole('button', { name: 'Fazer Login' }).click();
    await page.getByText('ENTRAR', { exact: true }).waitFor();
  });

  test('whose session got lost on its way is a visitor all the same at the next try', async () => {
    const { page, platform } = it;
    await buildWith(page, { TOKEN_ANONIMO: tokenAnonimo });
    platform.api.modos = [{ modo: 'falhar', caminho: '/pessoa' }];
    await page.goto('/');
    const again = page.getByRole('button', { name: 'Tentar novamente' });
    await again.waitFor();
    platform.api.modos = [];
    await again.click();
    await page.getByRole('button', { name: 'Fazer Login' }).waitFor();
  });

  test('is sent to the sign-in page by a build without such visitors', async () => {
    it.platform.dados.pessoas[0]!.isAnonimo = 1;
    await it.start('membro');
    await it.page.waitForFunction(() => !localStorage.getItem('usuario') && document.querySelector('page-login'));
  });
});

test('the institutions’ own words on their home screens have their other languages', () => {
  const labels = Object.values(criarLayouts([], ''))
    .flatMap(({ tabs }) => tabs!)
    .flatMap(({ label, linhas }) => [label, ...linhas!.flat().map((item) => item.label)]);
  assert.deepEqual(
    labels.filter((label) => label && !(label in todos)),
    [],
  );
});

test('a home screen that got lost on its way can be asked for again', async () => {
  it.platform.api.modos = [{ modo: 'falhar', caminho: '/aplicativo/informacoes-aplicativo' }];
  await it.start('membro');
  const again = it.page.getByRole('button', { name: 'Tentar novamente' });
  await again.waitFor();
  it.platform.api.modos = [];
  await again.click();
  await it.page.getByText('Meus grupos').waitFor();
  assert.equal(await again.count(), 0);
});

test('whoever’s token has expired can sign out, also without a home screen that was kept', async () => {
  const { page, platform } = it;
  await it.start('membro');
  await page.getByRole('button', { name: 'Meu Cadastro' }).waitFor();
  await page.evaluate(() => localStorage.removeItem('layout'));
  platform.dados.pessoas.find(({ conta }) => conta?.login === 'membro')!.apiKey = 'nova';
  await page.reload();
  await page.getByRole('button', { name: 'Tentar novamente' }).waitFor();
  await page.getByRole('button', { name: 'Meu Cadastro' }).click();
  await page.getByRole('button', { name: 'Sair' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Sair' }).click();
  await page.getByText('ENTRAR', { exact: true }).waitFor();
});

test('a refresh that writes the id as text is about the same person', async () => {
  const { page } = it;
  // The answers were asked for before the refresh, and come after it.
  const refreshed = () => page.waitForFunction(() => typeof JSON.parse(localStorage['usuario']).id === 'string');
  it.reply('/pessoa', (_, own) => it.request('/mensagem/nao-lidas').then(own));
  it.reply('/mensagem/nao-lidas', (_, own) => refreshed().then(own));
  it.reply('/pessoa/has-aceite', () =>
    page
      .getByRole('button', { name: 'Mensagens 6' })
      .waitFor()
      .then(() => false),
  );
  await it.start('membro');
  await page.locator('page-aceite-privacidade').waitFor();
});
