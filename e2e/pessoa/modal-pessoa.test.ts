/*
 * Opens people's records under different logins and checks which cards, entries and buttons each
 * reader gets, and what happens when the record cannot be loaded. Most tests open the modal with a
 * person's id, and entradas then gathers the headings and labels to compare. Changes to the
 * platform's data, modes and routes come before the request they are meant to affect. Further
 * tests save, migrate or follow a relative, and look at the result without reloading the page.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { choose, phone, uncovered } from '../harness.ts';
import { naTela } from '../passos.ts';

const it = phone();
const meu = { idPessoa: 1, meuCadastro: true };

const { botao, texto } = naTela(it);

/** The names of the cards and entries on screen. */
async function entradas() {
  // allInnerTexts returns whatever is there at that moment, so all the waiting is done first. A
  // list read too early would make the checks for absent entries pass for the wrong reason.
  await it.page.getByRole('heading', { name: 'Dados Gerais' }).waitFor();
  await uncovered(it.page);
  // What lies below the first screenful comes after it has been drawn.
  for (let frames = 0; frames < 3; frames++)
    await it.page.evaluate(() => new Promise((done) => requestAnimationFrame(() => setTimeout(done))));
  const nomes = await it.page.locator('page-modal-pessoa').locator('ion-card-title, ion-label').allInnerTexts();
  return nomes.map((nome) => nome.trim());
}

test('the staff open a visitor, with what they may do for one', async () => {
  await it.open('ModalPessoaPage', { idPessoa: 46 }, 'equipe');
  const nomes = await entradas();
  for (const nome of ['Familiares', 'Acompanhamentos', 'Gerenciar', 'Migrar Cadastro']) assert(nomes.includes(nome));
  assert(!nomes.includes('Configurações'));
  await it.page.getByText('Visitante: Em integração').waitFor();
  for (const nome of ['Alterar Foto', 'Editar Dados Gerais', 'Editar Endereço']) await botao(nome).waitFor();
});

test('a leader reads a member, and changes nothing', async () => {
  await it.open('ModalPessoaPage', { idPessoa: 1, permissao: 1 }, 'lider');
  const nomes = await entradas();
  // Comparing the filtered names with an empty list makes a failure show which forbidden entries
  // appeared.
  assert.deepEqual(
    nomes.filter((nome) => /Gerenciar|Acompanhamentos|Configurações|Discipulado|Anotações/.test(nome)),
    [],
  );
  for (const nome of ['Alterar Foto', 'Editar Dados Gerais', 'Editar Endereço', 'Sair'])
    assert.equal(await botao(nome).count(), 0);
});

test('a fellow member sees only what the institution shows', async () => {
  const [instituicao] = it.platform.dados.instituicoes;
  // Switched off before the record opens. The exact comparison below then allows no other card or
  // label beside "Dados Gerais", and no link.
  for (const chave of [103, 104, 105]) instituicao!.configPortalAplicativo![chave] = 0;
  await it.open('ModalPessoaPage', { idPessoa: 5, membro: true });
  assert.deepEqual(await entradas(), ['Dados Gerais']);
  assert.equal(await it.page.getByRole('link').count(), 0);
});

test('somebody of another institution is not shown', async () => {
  await it.open('ModalPessoaPage', { idPessoa: 61 }, 'equipe');
  await it.page.getByText('Esta pessoa faz parte de outra instituição: Iglesia Camino de Luz').waitFor();
});

for (const [login, params] of [
  ['membro', meu],
  ['lider', { idPessoa: 1 }],
  ['equipe', { idPessoa: 46 }],
] as const) {
  test(`without a network, and with a refusing platform, ${login} knows it and can go on`, async () => {
    const { platform } = it;
    const caminho = '/pessoa/get-by-id';
    // Set before opening, so the first load fails; cleared before the retry, so the same page can
    // fill itself.
    platform.api.modos = [{ modo: 'falhar', caminho }];
    await it.open('ModalPessoaPage', params, login);
    await texto('Não foi possível carregar os dados.').waitFor();
    platform.api.modos = [];
    await botao('Tentar novamente').click();
    await entradas();

    await botao('Voltar').click();
    platform.api.modos = [{ modo: 'recusar', caminho }];
    // The record is opened a second time from the button that bears the page's name, so that a new
    // request meets the refusal. A lost connection offers a retry, a refusal says that the record
    // is not available.
    await botao('ModalPessoaPage').click();
    await texto('Este cadastro não está disponível para você.').waitFor();
    await uncovered(it.page);
    // "Sair" has to remain for the member, whose own record this is, even when it cannot be shown.
    // The other two opened somebody else's.
    assert.equal(await botao('Sair').count(), login === 'membro' ? 1 : 0);
  });
}

test('what a member saves on the pages that it opens shows at once', async () => {
  const { page } = it;
  await it.open('ModalPessoaPage', meu);
  await botao('Editar Endereço').click();
  await page.getByLabel('Número', { exact: true }).fill('999');
  await botao('Salvar').click();
  // Nothing is reloaded between saving and this check, so the open record must take over the new
  // address by itself. The same goes for the nickname below.
  await page.getByText(/^\s*Rua das Acácias, 999/).waitFor();

  await botao('Editar Dados Gerais').click();
  await page.getByLabel('Como gosta de ser chamado').fill('Bia');
  await botao('Cadastrar').click();
  await texto('Apelido Bia').waitFor();
});

test('a visitor whom the staff make a member is shown as one', async () => {
  const { page } = it;
  await it.open('ModalPessoaPage', { idPessoa: 44 }, 'equipe');
  await page.getByText('Visitante / Primeira visita').waitFor();
  await botao('Migrar Cadastro').click();
  await choose(page, 'Novo Tipo', 'Frequentador');
  await botao('Migrar').click();
  // The visitor's status "Primeira visita" does not carry over to the new type.
  await page.getByText('Frequentador / Não Informado').waitFor();
});

test('relatives lead on to their own records, for those who may see people', async () => {
  const { page } = it;
  await it.open('ModalPessoaPage', { idPessoa: 1 }, 'equipe');
  await botao('Familiares').click();
  await page.getByRole('button', { name: /Rafael Ferreira Lima/ }).click();
  await page.getByRole('heading', { name: 'Rafael Ferreira Lima' }).first().waitFor();
  // The second match is awaited, because a single one could belong to the record of person 1, from
  // which the relative was opened.
  await page.getByText('Membro / Comungante').nth(1).waitFor();
});

test('a phone number shows as it is kept while nothing is there to write it', async () => {
  // The names of the chunks do not tell what is in them, so the one to withhold is recognised by a
  // text inside it; the others are passed on as fetched. The record must then show the raw
  // +5511981001117 and not +55 (11) 98100-1117.
  await it.page.route('**/chunk-*.js', async (route) => {
    const response = await route.fetch();
    if ((await response.text()).includes('NOT_A_NUMBER')) await route.abort();
    else await route.fulfill({ response });
  });
  await it.open('ModalPessoaPage', { idPessoa: 1, meuCadastro: true });
  await it.page.getByText('+5511981001117').waitFor();
});

test('a birth date of zeros is none, and gives no age', async () => {
  // own fetches the platform's usual answer, of which just the birth date is replaced.
  it.reply('/pessoa/get-by-id', async (_, own) => ({ ...(await own()), nascimento: '0000-00-00' }));
  await it.open('ModalPessoaPage', meu);
  const linha = it.page.locator('li', { has: it.page.getByLabel('Data de Nascimento') });
  // The whole text of the line is compared, so an age or a date beside "Não Informado" would fail.
  assert.equal((await linha.innerText()).trim(), 'Não Informado');
});
