/*
 * Checks which contact details a member gets to see, and through which links, in the directory of
 * people and in the list of a profession. Replies are canned with reply, or the platform's own
 * data is changed, before the page that reads them opens. The hrefs gathered by links are then
 * compared as a whole list, so a link that should have been withheld fails the test too.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator } from 'playwright-core';
import { privacidadeDe } from '../../demo/privacidade/dados.ts';
import { barriers } from '../audit.ts';
import { phone } from '../harness.ts';
import { naTela } from '../passos.ts';

const it = phone();
const { aba } = naTela(it);
/**
 * Everything up to and including "/send" is cut, so a chat link is compared from its "?phone=" on,
 * whatever its host; tel: and mailto: links stay whole. evaluateAll does not wait, so the card
 * must be on screen before this is called.
 */
const links = (cartao: Locator) =>
  cartao.locator('a[href]').evaluateAll((todos) => todos.map((a) => a.getAttribute('href')!.replace(/^.*\/send/, '')));

test('a member finds a contact; the professionals’ notices come at every visit', async () => {
  const { page } = it;
  it.reply('/pessoa/get-aviso', [{ texto: 'Primeiro aviso' }, { texto: null }, { texto: 'Segundo aviso' }]);
  await it.start('membro');
  await page.getByText('Comunidade', { exact: true }).first().click();
  await page.getByRole('button', { name: 'Contatos' }).click();
  assert.deepEqual((await it.request('/pessoa/contatos')).query, { page: '0', 'per-page': '10', filtro: '' });
  await page.getByRole('searchbox').fill('adriana');
  await page.getByText('Adriana Nascimento').waitFor();

  for (const visita of [1, 2]) {
    await aba('Profissionais');
    await page.getByText('Primeiro aviso').waitFor();
    // The later notice lies on top, so it is closed first. The entry whose text is null gives no
    // alert of its own.
    for (const aviso of ['Segundo aviso', 'Primeiro aviso']) {
      const alerta = page.locator('ion-alert', { hasText: aviso });
      await alerta.getByRole('button', { name: 'Okay' }).click();
      await alerta.waitFor({ state: 'detached' });
    }
    // Just requests for page 0 count, so further pages loaded by scrolling do not disturb the sum:
    // one after the first visit, two after the second.
    assert.equal(it.sent('/pessoa/profissoes').filter(({ query }) => query['page'] === '0').length, visita);
    await aba('Pessoas');
  }
  // The search typed before the visits is still there after the tabs were changed.
  assert.equal(await page.getByRole('searchbox', { name: 'Buscar Pessoa' }).inputValue(), 'adriana');
  await page.getByText('Adriana Nascimento').click();
  await page.getByText('+55 (11) 98101-8989').waitFor();
  assert.deepEqual(await links(page.locator('contato-card')), [
    'tel:11981018989',
    '?phone=%2B5511981018989',
    'mailto:adriana17@exemplo.org',
  ]);
});

test('a professional’s contact shows only by consent, and the chat takes the number’s own dialling code', async () => {
  const contato = { telCelular: '912345678', email: 'a@exemplo.org', bairro: 'Centro', cidadeNome: 'Porto' };
  // Consent comes as "1", 1, 0 or not at all. Ana's +351 gives 351912345678; Bia has no code and
  // gets 56 in this login. Cris shows "Não Divulgado" three times, and Dora just her name and
  // profession.
  it.reply('/pessoa/pessoas-profissao', [
    { id: 1, nome: 'Ana', ...contato, ddiTelCelular: '+351', divulgarContato: '1' },
    { id: 2, nome: 'Bia', ...contato, ddiTelCelular: null, divulgarContato: 1 },
    { id: 3, nome: 'Cris', ...contato, divulgarContato: 0 },
    { id: 4, nome: 'Dora', ...contato },
  ]);
  await it.open('PessoasProfissaoPage', { profissao: { id: 3, nome: 'Dentista' } }, 'outra');
  const cartao = (nome: string) => it.page.locator('contato-card', { hasText: nome });
  // Dora is last in the reply, so once she is shown the cards before her can be read without
  // waiting.
  await cartao('Dora').getByText('Dora').waitFor();
  assert.deepEqual(it.sent('/pessoa/pessoas-profissao')[0]!.query, { idProfissao: '3' });
  assert.deepEqual(await links(cartao('Ana')), Array(2).fill('?phone=351912345678'));
  assert.deepEqual(await links(cartao('Bia')), Array(2).fill('?phone=56912345678'));
  const texto = async (nome: string) => (await cartao(nome).innerText()).trim().split(/\s*\n\s*/);
  assert.deepEqual(await texto('Cris'), ['Cris', ...Array(3).fill('Não Divulgado'), 'Dentista']);
  assert.deepEqual(await texto('Dora'), ['Dora', 'Dentista']);
  assert.deepEqual(await barriers(it.page), []);
});

test('a contact that is withheld in the settings does not reach the directory', async () => {
  const adriana = it.platform.dados.pessoas.find(({ nome }) => nome === 'Adriana Nascimento')!;
  privacidadeDe(adriana).configuracoes.divulgarContato = false;
  await it.open('PessoasContatoProfissaoPage');
  await it.page.getByText(adriana.nome).click();
  // The second "Não Informado" is awaited, so that the card is filled in before its links are
  // counted.
  await it.page.getByText('Não Informado').nth(1).waitFor();
  assert.deepEqual(await links(it.page.locator('contato-card')), []);
});
