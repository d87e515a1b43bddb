/*
 * Opens a person's record as different readers and checks what each is shown and may do. The page
 * takes its reader from the login and its subject from the parameters, so the tests vary both: own
 * record, visitor, fellow member, another institution. `entradas` reduces the screen to the names
 * of its cards and entries, which are then compared with what that reader should have. Later tests
 * cover failed loading, deleting the profile, unlinking an account and moving on to relatives.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone, uncovered } from './harness.ts';

const it = phone();
const meu = { idPessoa: 1, meuCadastro: true };

const texto = (nome: string) => it.page.getByText(nome, { exact: true });
const botao = (nome: string) => it.page.getByRole('button', { name: nome, exact: true });

/** The names of the cards and entries on screen. */
async function entradas() {
  // Reading the names does not wait for anything, so the record must have loaded and be uncovered
  // first. Otherwise the list could come back empty or partial.
  await it.page.getByRole('heading', { name: 'Dados Gerais' }).waitFor();
  await uncovered(it.page);
  const nomes = await it.page.locator('page-modal-pessoa').locator('h2, ion-label').allInnerTexts();
  return nomes.map((nome) => nome.trim());
}

test('a member reads their record and signs out: nothing of them is left', async () => {
  const { page } = it;
  await it.open('ModalPessoaPage', meu);
  await page.getByRole('heading', { name: 'Beatriz Ferreira Lima' }).waitFor();
  await page.getByText('Rua das Acácias, 128 Apto 42 - Jardim Paulista - 01420-001 - São Paulo, SP').waitFor();
  await page.getByRole('link', { name: '+55 (11) 98100-1117' }).waitFor();
  await page.getByRole('button', { name: 'Exclusão de perfil' }).waitFor();

  await botao('Sair').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Sair' }).click();
  await texto('ENTRAR').waitFor();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  // Keys and values are joined into one string, so a leftover is found whether it sits in the name
  // of an entry or in its content.
  const left = await page.evaluate(() => Object.entries(localStorage).flat().join());
  assert.doesNotMatch(left, /Beatriz|sessao-|token|usuario|instituicao/);
});

test('the staff open a visitor, with what they may do for one', async () => {
  await it.open('ModalPessoaPage', { idPessoa: 46 }, 'equipe');
  const nomes = await entradas();
  // A check for single names, not for the whole list, so other entries may be added without
  // breaking it.
  for (const nome of ['Familiares', 'Acompanhamentos', 'Gerenciar', 'Migrar Cadastro']) assert(nomes.includes(nome));
  assert(!nomes.includes('Configurações'));
  await it.page.getByText('Visitante: Em integração').waitFor();
  for (const nome of ['Alterar Foto', 'Editar Dados Gerais', 'Editar Endereço']) await botao(nome).waitFor();
});

test('a leader reads a member, and changes nothing', async () => {
  await it.open('ModalPessoaPage', { idPessoa: 1, permissao: 1 }, 'lider');
  const nomes = await entradas();
  // Compared with an empty array instead of testing a boolean, so a failure names the entries that
  // should not be there.
  assert.deepEqual(
    nomes.filter((nome) => /Gerenciar|Acompanhamentos|Configurações|Discipulado|Anotações/.test(nome)),
    [],
  );
  for (const nome of ['Alterar Foto', 'Editar Dados Gerais', 'Editar Endereço', 'Sair'])
    assert.equal(await botao(nome).count(), 0);
});

test('a fellow member sees only what the institution shows', async () => {
  const [instituicao] = it.platform.dados.instituicoes;
  // Changed before the page opens, because the record is built from what the platform answers
  // then. With all three at 0, only the general data is left, without a single link.
  for (const chave of [103, 104, 105]) instituicao!.configPortalAplicativo![chave] = 0;
  await it.open('ModalPessoaPage', { idPessoa: 5, membro: true });
  assert.deepEqual(await entradas(), ['Dados Gerais']);
  assert.equal(await it.page.getByRole('link').count(), 0);
});

test('somebody of another institution is not shown', async () => {
  await it.open('ModalPessoaPage', { idPessoa: 61 }, 'equipe');
  await it.page.getByText('Esta pessoa faz parte de outra instituição: Iglesia Camino de Luz').waitFor();
});

// `as const` keeps the logins as literal types, which `it.open` can accept, instead of widening
// them to plain strings. The first entry is the reader's own record, and the other two are
// somebody else's.
for (const [login, params] of [
  ['membro', meu],
  ['lider', { idPessoa: 1 }],
  ['equipe', { idPessoa: 46 }],
] as const) {
  test(`without a network, and with a refusing platform, ${login} knows it and can go on`, async () => {
    const { platform } = it;
    const caminho = '/pessoa/get-by-id';
    // The failure is tied to the request for the record, so signing in and opening the page still
    // work.
    platform.api.modos = [{ modo: 'falhar', caminho }];
    await it.open('ModalPessoaPage', params, login);
    await texto('Não foi possível carregar os dados.').waitFor();
    platform.api.modos = [];
    await botao('Tentar novamente').click();
    await entradas();

    // Leaves the record and opens it again, so that the refusal meets a fresh load and not the
    // record already on screen.
    await botao('Voltar').click();
    platform.api.modos = [{ modo: 'recusar', caminho }];
    await botao('ModalPessoaPage').click();
    await texto('Este cadastro não está disponível para você.').waitFor();
    await uncovered(it.page);
    // Signing out must stay possible from one's own record even when it cannot be shown. On
    // another person's record the button has no place.
    assert.equal(await botao('Sair').count(), login === 'membro' ? 1 : 0);
  });
}

test('the profile goes only with the right password', async () => {
  const { page, platform } = it;
  await it.open('ModalPessoaPage', meu);
  for (const [senha, resposta, fechar] of [
    ['errada', 'Senha incorreta', 'Fechar'],
    ['demonstracao', 'Seu perfil foi excluído', 'OK'],
  ] as const) {
    // On the second round this shows that the wrong password deleted nothing. The deletion itself
    // is checked after the loop.
    assert(platform.dados.pessoas.some(({ id }) => id === 1));
    await botao('Exclusão de perfil').click();
    await page.getByRole('alertdialog').getByPlaceholder('Senha').fill(senha);
    await botao('Confirmar').click();
    await texto(resposta).waitFor();
    await botao(fechar).click();
  }
  await texto('ENTRAR').waitFor();
  assert(!platform.dados.pessoas.some(({ id }) => id === 1));
});

test('a Facebook that the platform does not unlink stays linked', async () => {
  const { page, platform } = it;
  platform.dados.pessoas[0]!.conta!.facebook = '1';
  await it.open('ModalPessoaPage', meu);
  // The first round is refused and the second goes through. The second can only tap 'Desvincular
  // Facebook' if the refusal left the account linked.
  for (const modos of [[{ modo: 'recusar' as const, caminho: '/pessoa/desvincular-facebook' }], []]) {
    platform.api.modos = modos;
    await botao('Desvincular Facebook').click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Sim' }).click();
    // Only the refused round brings up an alert, and it would cover the button needed next.
    if (modos.length) await botao('OK').click();
  }
  await botao('Vincular Facebook').waitFor();
});

test('relatives lead on to their own records, for those who may see people', async () => {
  const { page } = it;
  // Opened as staff, since following a relative needs permission to see other people's records.
  await it.open('ModalPessoaPage', { idPessoa: 1 }, 'equipe');
  await botao('Familiares').click();
  await page.getByRole('button', { name: /Rafael Ferreira Lima/ }).click();
  await page.getByRole('heading', { name: 'Rafael Ferreira Lima' }).first().waitFor();
  await page.getByText('Membro / Comungante').nth(1).waitFor();
});
