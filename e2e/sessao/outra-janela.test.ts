// Two windows of the web build share one stored session.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { buildWith, phone } from '../harness.ts';
import { naTela } from '../passos.ts';

const it = phone({ serviceWorkers: 'allow' });
const { botao } = naTela(it);
const visitante = 'visitante-da-demonstracao';
const pessoa = (login: string) => it.platform.dados.pessoas.find(({ conta }) => conta?.login === login)!;
/**
 * timeOrigin is set when a document starts loading. Two equal readings therefore mean that the
 * window was not reloaded in between.
 */
const nascimento = (page = it.page) => page.evaluate(() => performance.timeOrigin);

async function outraJanela(endereco: string) {
  // A page of the same context shares localStorage with the first window, and its writes raise
  // storage events there.
  const outra = await it.page.context().newPage();
  await outra.goto(endereco);
  return outra;
}

/** A link of somebody else's first asks whoever is signed in. */
async function outraConta(endereco: string) {
  const outra = await outraJanela(endereco);
  await outra.getByRole('button', { name: 'Sim' }).click();
  return outra;
}

/** Opens the settings, and tells whose token asked for them. */
async function assinatura() {
  // The wait starts before the click, so that a request sent at once is not missed.
  const [pedido] = await Promise.all([it.page.waitForRequest('**/configuracao'), botao('Configurações').click()]);
  return pedido.headers()['authorization']?.replace('Bearer ', '');
}

/**
 * Gives back the time origin of the signed-in window, for a later check that it has or has not
 * restarted.
 */
async function inicio(login: string) {
  await it.start(login);
  await botao('Meu Cadastro').waitFor();
  return nascimento();
}

test('a window follows a link that gave the session to another person', async () => {
  await inicio('membro');
  // The load awaited here is the first window's own: it must restart by itself once the other
  // window has changed the session. Waiting is set up first, as the restart may come before
  // outraConta is done.
  await Promise.all([it.page.waitForEvent('load'), outraConta(`/?u=${pessoa('lider').apiKey}`)]);
  await botao('Meu Cadastro').click();
  await it.page.locator('person-head', { hasText: pessoa('lider').nome }).waitFor();
});

test('a window that was told nothing saves nothing for the new person', async () => {
  // Runs before the page's own scripts at each load, so these listeners on window come first and
  // stop the ones added to window after them. It must be registered before inicio loads the page,
  // and it leaves the other window untouched.
  await it.page.addInitScript(() => {
    for (const event of ['storage', 'visibilitychange']) addEventListener(event, (e) => e.stopImmediatePropagation());
  });
  await inicio('membro');
  await botao('Configurações').click();
  const chave = it.page.getByRole('switch', { name: 'Divulgar Dados de Contato' });
  await chave.waitFor();
  await (await outraConta(`/?u=${pessoa('lider').apiKey}`)).locator('page-contribua').waitFor();
  // With both events silenced, the click is what makes the window find out. It must reload instead
  // of posting the switch for a person who no longer holds the session.
  await Promise.all([it.page.waitForEvent('load'), chave.click()]);
  await botao('Meu Cadastro').waitFor();
  assert.deepEqual(
    it.sent().filter(({ metodo, caminho }) => metodo === 'POST' && caminho.startsWith('/configuracao')),
    [],
  );
});

test('a link’s token that is still being tried elsewhere signs nothing here', async () => {
  await inicio('membro');
  // This window's own request for /pessoa has to be through before the hold, which is meant for
  // the one from the other window.
  await it.request('/pessoa');
  it.hold('/pessoa');
  const outra = await outraConta(`/?pc=reforma-telhado&u=${pessoa('outra').apiKey}`);
  // The token is stored as JSON, hence the quotes around it. Once it is there, this window could
  // already read the other person's token, yet the next request must still carry the member's.
  await it.page.waitForFunction((token) => localStorage['token'] === `"${token}"`, pessoa('outra').apiKey);
  assert.equal(await assinatura(), pessoa('membro').apiKey);
  await outra.close();
});

test('the same person’s giving window restarts nothing, and its new token is taken', async () => {
  const antes = await inicio('membro');
  const membro = pessoa('membro');
  // Changed on the platform after the sign-in, so the link brings a new token for the person
  // already signed in here.
  membro.apiKey = 'nova-chave';
  await (await outraJanela(`/?u=${membro.apiKey}`)).locator('page-contribua').waitFor();
  assert.equal(await assinatura(), 'nova-chave');
  assert.equal(await nascimento(), antes);
});

test('visitors’ windows leave each other alone', async () => {
  await buildWith(it.page, { TOKEN_ANONIMO: visitante });
  await it.page.goto('/');
  await botao('Configurações').waitFor();
  const antes = await nascimento();
  const doacao = await outraJanela(`/?u=${visitante}`);
  await doacao.locator('page-contribua').waitFor();
  const aberta = await nascimento(doacao);
  // This build has no visitors: its home screen signs them out.
  await (await outraJanela('/')).getByLabel('Usuário').waitFor();
  await doacao.locator('plano-card').first().waitFor();
  // Neither window may have reloaded, although a third one has meanwhile ended at the sign-in
  // form.
  assert.deepEqual([await nascimento(), await nascimento(doacao)], [antes, aberta]);
});

test('a hidden window waits while a visitor gives in front of it', async () => {
  const antes = await inicio('membro');
  const esconder = (page: Page, value: boolean) =>
    page.evaluate((value) => {
      // An own property on document covers the browser's hidden. It has to be configurable,
      // because the test defines it twice, first as true and then as false. The event bubbles so
      // that listeners on window hear it too.
      Object.defineProperty(document, 'hidden', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
    }, value);
  await esconder(it.page, true);
  await (await outraConta(`/?u=${visitante}`)).locator('plano-card').first().waitFor();
  // The session has already changed hands, but nothing restarts until the window is shown again;
  // then it arrives at the sign-in form.
  assert.equal(await nascimento(), antes);
  await esconder(it.page, false);
  await it.page.getByLabel('Usuário').waitFor();
});

test('a link that was lost here doesn’t take the session back when the window starts again', async () => {
  const caminho = '/login/user-by-token';
  it.platform.api.modos = [{ modo: 'falhar', caminho }];
  await it.start('membro', `/?u=${pessoa('equipe').apiKey}`);
  await botao('Sim').click();
  await botao('Meu Cadastro').waitFor();
  it.platform.api.modos = [];
  await Promise.all([it.page.waitForEvent('load'), outraConta(`/?u=${pessoa('lider').apiKey}`)]);
  await botao('Meu Cadastro').waitFor();
  // Two tries: the link lost in this window and the leader's link in the other. A third would mean
  // that the restart had tried the lost link again.
  assert.equal(it.sent(caminho).length, 2);
});
