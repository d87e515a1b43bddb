/*
 * Follows news articles through lists, categories, favourites, media and shared links, as a
 * member, an anonymous visitor or someone without a session. `opened` catches the address of a
 * window that a tap opens, and `listen` counts the recordings that are playing. The tests then
 * compare the screen with the requests sent, and switch `platform.api.modos` between refusing,
 * failing and normal to see what stays on screen. Because `listen` installs a script for pages yet
 * to load, it must be called before the app is started or opened.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { tokenAnonimo } from '../../demo/pessoa/dados.ts';
import { buildWith, newPhone, phone, uncovered } from '../harness.ts';

const it = phone();
const button = (name: string | RegExp) => it.page.getByRole('button', { name });
const back = () => it.page.getByRole('button', { name: 'Voltar', exact: true }).click();
const tab = (name: string) => it.page.locator('ion-segment-button', { hasText: name });
/**
 * Finds stars by their pressed state, so waiting for `star(true)` also waits until the button
 * tells assistive technology that it is on.
 */
const star = (pressed: boolean) => it.page.getByRole('button', { name: 'Favorita', exact: true, pressed });

/** The address of the window that a tap opens. */
async function opened(tap: () => Promise<unknown>) {
  // Both start together, with the wait first, so a window that opens at once is not missed.
  const [window] = await Promise.all([it.page.context().waitForEvent('page'), tap()]);
  // A new window may begin on a blank address, so its address is read only after a real one is
  // there.
  await window.waitForURL(/^http/);
  const address = window.url();
  await window.close();
  return address;
}

/** Recordings are no part of the document. Gives a function that waits until so many of them sound. */
async function listen() {
  await it.page.addInitScript(() => {
    const made: HTMLAudioElement[] = [];
    // `push` returns the new length, so subtracting 1 gives the index of the element just added.
    // For the first recording it returns 1, and `made[0]` is handed to the app. The app thus gets
    // a genuine audio element, while the list keeps hold of the same one.
    window.Audio = new Proxy(Audio, { construct: (Own) => made[made.push(new Own()) - 1]! });
    // Counts what is playing right now, not what was made: a recording that was paused stays in
    // the list but no longer counts.
    Object.assign(window, { sounding: () => made.filter(({ paused }) => !paused).length });
  });
  return (count: number) => it.page.waitForFunction(`sounding() === ${count}`);
}

test('a member reads, listens, marks and shares, and the badge follows', async () => {
  const { page } = it;
  const sounding = await listen();
  await it.start('membro');
  await button('Notícias 14').waitFor();
  await page.getByRole('button', { name: 'Comunidade', exact: true }).click();
  await page.getByRole('button', { name: 'Devocional', exact: true }).click();
  await page.locator('noticia-card').getByRole('button', { name: 'Um caminho de cada vez' }).click();
  await page.getByText('Uma lamparina não mostra a estrada inteira').waitFor();
  await button('Tocar').click();
  await sounding(1);
  const link = await opened(() => button('Compartilhar').click());
  await back();
  // Leaving the article must silence it. Nothing on screen would show a recording that went on
  // playing.
  await sounding(0);

  await star(false).first().click();
  await page.getByText('Favorito salvo com sucesso!').waitFor();
  assert.equal(Number((await it.request('/noticia/set-favorito')).body.idNoticia), 512);
  await back();
  await button('Favoritas').click();
  await page.getByRole('heading', { name: 'Um caminho de cada vez' }).waitFor();
  await star(true).first().click();
  await star(false).waitFor();
  // The card stays although its star was just taken off, so a tap by mistake can be undone on the
  // spot.
  assert.equal(await page.locator('noticia-card').count(), 2);
  await back();
  await button('Início').click();
  // One article was read, so the badge has gone from 14 to 13.
  await button('Notícias 13').waitFor();

  // A separate phone without the member's session, to show that the shared link works for anybody.
  // It is closed in `finally`, so a failed check does not leave it open.
  const stranger = await newPhone(page.context().browser()!);
  try {
    // Cutting off this phone's address leaves a relative one, which the other phone completes with
    // its own.
    await stranger.page.goto(link.replace(it.platform.address, ''));
    await stranger.page.getByText('Uma lamparina não mostra a estrada inteira').waitFor();
    assert.equal(await stranger.page.title(), 'Um caminho de cada vez');
    const image = await stranger.page.locator('meta[name="og:image"]').getAttribute('content');
    assert.equal(image, 'caminho-devocional.svg');
    assert.equal(await stranger.page.getByText('Compartilhar').count(), 0);
    // An unknown article must bring the title back to that of the institution instead of keeping
    // the last article's.
    await stranger.page.goto('/?n=nenhuma');
    await stranger.page.getByText('Notícia não encontrada').waitFor();
    assert.equal(await stranger.page.title(), 'Comunidade Vida Nova');
  } finally {
    await stranger.close();
  }
});

test('each category has its layout; a lost one leaves what was shown, a refused one can be asked for again', async () => {
  const { page, platform } = it;
  await it.start('membro');
  await button('Notícias 14').click();
  await button(/Café com os novos membros.*Ler mais/).waitFor();
  assert.deepEqual((await it.request('/noticia/get-categorias-v2')).body, {});
  assert.equal(await page.locator('app-list-imagem time').count(), 7);
  await tab('Ação Social').click();
  await page.locator('app-list-titulo-resumo preload-image').first().waitFor();
  await tab('Devocional').click();
  await button(/Quando a luz é pequena.*\d\d\/\d\d\/\d{4}/).waitFor();
  assert.equal(await page.locator('page-noticia img').count(), 0);

  // A lost connection keeps the old category: its tab stays selected and its rows stay in place,
  // so tab and content still agree.
  platform.api.modos = [{ modo: 'falhar' }];
  await tab('Em cartaz').click();
  await page.getByText('Conexão perdida').waitFor();
  await page.getByRole('tab', { name: 'Devocional', selected: true }).waitFor();
  await button(/Quando a luz é pequena/).waitFor();
  platform.api.modos = [];
  await tab('Em cartaz').click();
  await page.locator('.sem-margem').getByAltText('Vigília de oração').waitFor();
  // A refusal is treated differently from a lost connection: the rows go and a retry takes their
  // place.
  platform.api.modos = [{ modo: 'recusar' }];
  await tab('Devocional').click();
  await page.locator('sem-resposta').waitFor();
  assert.equal(await page.locator('app-list-imagem').count(), 0);
  platform.api.modos = [];
  await button('Tentar novamente').click();
  await button(/Quando a luz é pequena/).waitFor();
  await tab('Missões').click();
  await page.getByText('Nenhum Registro Localizado').waitFor();
});

// Each row names a page, what it needs to open and the request that fills it, so the refusal hits
// exactly that list. A page added here gets the same test.
for (const [name, params, caminho] of [
  ['NoticiaPage', null, '/noticia/get-categorias-v2'],
  ['NoticiaCategoriaPage', { idCategoria: 4 }, '/noticia/get-noticias-v2'],
  ['NoticiaFavoritaPage', null, '/noticia/get-noticias-favoritas'],
] as const) {
  test(`${name} does not take a refusal for an empty list`, async () => {
    it.platform.api.modos = [{ modo: 'recusar', caminho }];
    await it.open(name, params);
    await button('Tentar novamente').waitFor();
    assert.equal(await it.page.getByText('Nenhum Registro Localizado').count(), 0);
    it.platform.api.modos = [];
    await button('Tentar novamente').click();
    // The three pages hold different articles. Either title shows that the retry brought a real
    // list.
    await button(/Vigília de oração|Café com os novos membros/).waitFor();
  });
}

test('a shared link brings its token back as the platform wrote it', async () => {
  // These characters change meaning inside an address. An unescaped '+' is read back as a space,
  // so 'a+b/c==' would arrive as 'a b/c==' and no article would match.
  const token = 'a+b/c==';
  it.platform.dados.noticias.find(({ id }) => id === 502)!.token = token;
  await it.open('NoticiaDetalhesPage', { id: 502 });
  await it.page.goto(await opened(() => button('Compartilhar').click()));
  assert.equal((await it.request('/noticia-externo/get-noticia')).query['id'], token);
  await it.page.locator('page-noticia-compartilhar').getByText('Nunca segurou um violão?').waitFor();
});

test('a reader without a session is asked to sign in for a link to a page', async () => {
  // The article itself opens without a session. Only the link that leads to a page of the app asks
  // for a login.
  await it.page.goto('/?n=culto-domingo-504');
  await button('Links 4').click();
  await button('Próxima celebração').click();
  await button('Fazer Login').click();
  await it.page.locator('page-login').waitFor();
});

test('"VER TODOS" opens its category alone', async () => {
  await it.start('membro');
  await button('VER TODOS').click();
  await it.page.getByRole('heading', { name: 'Comunidade', level: 1 }).waitFor();
  await button(/Grupo novo na Vila Mariana/).waitFor();
  // The filter limits the request to one category, which is why the page below has no row of tabs.
  assert.equal(Number((await it.request('/noticia/get-categorias-v2')).body.filtro), 1);
  assert.equal(await it.page.locator('page-noticia ion-segment').count(), 0);
});

test('a star stays as it was when its save is refused or lost', async () => {
  const { page, platform } = it;
  await it.open('NoticiaFavoritaPage');
  await star(true).waitFor();
  // Each round taps a star that is on, so the second can only begin if the refused save left it
  // unchanged.
  for (const [modo, told] of [
    ['recusar', 'Operação recusada'],
    ['falhar', 'Conexão perdida'],
  ] as const) {
    platform.api.modos = [{ modo }];
    await star(true).click();
    await page.getByText(told).waitFor();
  }
  assert.equal(await star(true).count(), 1);
  assert.equal(await page.getByText('Favorito salvo').count(), 0);
});

test('the main video shows after its wait, and gives way to the lists of media', async () => {
  const { page } = it;
  const sounding = await listen();
  await it.open('NoticiaDetalhesPage', { id: 504 });
  await button('Assistir ao vídeo').click();
  // Tapping the cover counts as asking to play, so the video starts by itself. In the list of
  // videos opened below, it is set not to.
  await page.locator('noticia-capa iframe[src*="/embed/convite"][src*="autoplay=1"]').waitFor();
  assert.equal(await page.locator('noticia-capa img').count(), 0);
  await button('Vídeos 3').click();
  await page.locator('page-noticia-videos iframe[src*="autoplay=0"]').waitFor();
  // The player on the cover is gone while the list is open, so two videos cannot run at once.
  assert.equal(await page.locator('noticia-capa iframe').count(), 0);
  await button('O coral ensaiando').click();
  await page.locator('iframe[src$="/vimeo-player/video/1002"]').waitFor();
  // Loading another address into an existing frame can add a step to the browser's history.
  // 'Voltar' might then go back to the previous video instead of leaving the list, so the length
  // must stay the same.
  const steps = await page.evaluate('history.length');
  await uncovered(page);
  await button('A transmissão do último domingo').click();
  await page.frameLocator('iframe[src*="/plugins/video.php"]').locator('video').waitFor();
  assert.equal(await page.evaluate('history.length'), steps);
  await back();

  await button('Áudios 2').click();
  await page.locator('page-noticia-audios').getByRole('button', { name: 'Tocar' }).click();
  await sounding(1);
  await button(/parte 2/).click();
  // Switching to another part stops the one that was playing and does not start the new one.
  await sounding(0);
  await uncovered(page);
  await back();
  await button('Assistir ao vídeo').waitFor();
});

test('links of the text open outside, and no script among them runs', async () => {
  const { page } = it;
  // Takes the platform's real article and adds three links that carry scripts, one by each route:
  // an `href` in the text, an `onclick` in the text, and an entry in the list of links.
  it.reply('/noticia/get-noticia', async (_, own) => {
    const artigo = await own();
    const script = `javascript:document.title='x'`;
    const conteudo = `${artigo.conteudo}<a href="${script}">Um</a> <a onclick="open('javascript:1', '_system')">Dois</a>`;
    return { ...artigo, conteudo, links: [{ nome: 'Três', target: '_blank', url: script, principal: 1 }] };
  });
  await it.open('NoticiaDetalhesPage', { id: 504 });
  for (const text of ['Um', 'Dois', 'Três']) await page.getByText(text, { exact: true }).click();
  // An ordinary link in the same text still opens, so the scripts were not stopped by disabling
  // links altogether.
  assert.match(await opened(() => page.getByText('Veja como chegar').click()), /\/fora\/mapa\//);
  // One page means that 'Dois' opened no window. The title below would read 'x' if 'Um' or 'Três'
  // had run.
  assert.equal(page.context().pages().length, 1);
  assert.equal(await page.title(), 'Comunidade Vida Nova');
});

test('an article that was lost is asked for again; the second institution shares none', async () => {
  it.platform.api.modos = [{ modo: 'falhar', caminho: '/noticia/get-noticia' }];
  await it.open('NoticiaDetalhesPage', { id: 517 }, 'outra');
  await it.page.locator('sem-resposta').waitFor();
  it.platform.api.modos = [];
  await it.page.locator('sem-resposta ion-button').click();
  await it.page.getByText('Apagaremos las lámparas').waitFor();
  // Checked after the article has loaded, since before that the button would be missing for any
  // institution.
  assert.equal(await it.page.locator('[slot=compartilhar]').count(), 0);
});

test('an anonymous visitor reads, and is asked to sign in for stars and for links to pages', async () => {
  const { page } = it;
  const declineLogin = async () => {
    await page.getByText('Necessário Login').waitFor();
    await button('Cancelar').click();
    // The alert covers the page, so the next tap has to wait until it has left the document.
    await page.locator('ion-alert').waitFor({ state: 'detached' });
  };
  // Comes before the first `goto`, because the app must already be built with the anonymous token
  // when it loads.
  await buildWith(page, { TOKEN_ANONIMO: tokenAnonimo });
  await page.goto('/');
  await button('Devocional').click();
  await star(false).first().click();
  await declineLogin();
  // Declining the login must also mean that no favourite was sent behind the prompt.
  assert.deepEqual(it.sent('/noticia/set-favorito'), []);
  await back();
  await page.locator('slider-noticia').getByAltText('Domingo é dia de casa cheia').click();
  await button('Qual horário você prefere?').click();
  await declineLogin();
  await back();
  await button('Favoritas').click();
  await page.locator('login-anonimo').waitFor();
  // An anonymous visitor is asked to sign in and is not told that the list of favourites is empty.
  assert.equal(await page.getByText('Nenhum Registro Localizado').count(), 0);
});
