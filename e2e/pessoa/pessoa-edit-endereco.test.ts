/*
 * Drives the address page through postcode, position, state, country and place search, and then
 * looks at what the platform received or holds. Most tests open the page with the stored address,
 * change some fields, save, wait until the page is gone, and read the address again. That wait
 * matters, since the click on the save button returns before the platform has the new data. One
 * test reaches the page through a generated form, where saving gives the address back to the form.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Modo } from '../../demo/api.ts';
import { choose, phone, uncovered } from '../harness.ts';

/**
 * The position has to be granted and fixed beforehand. The location test expects these same two
 * numbers back as text.
 */
const it = phone({ geolocation: { latitude: -23.5, longitude: -46.625 }, permissions: ['geolocation'] });

/** The address of the person who is signed in, as the platform holds it. */
const guardado = () => it.platform.dados.pessoas.find(({ conta }) => conta?.login === 'membro')!.endereco;

/**
 * What is given in mais is spread last, so an address in it takes the place of the stored one.
 */
async function abrir(mais: object = {}) {
  await it.open('PessoaEditEnderecoPage', { endereco: guardado(), ...mais });
  await it.page.getByText('Atualizar Endereço').waitFor();
  await uncovered(it.page);
}

const escolher = (campo: string, opcao: string) => choose(it.page, campo, opcao);

async function procurar(texto: string, lugar: string) {
  await it.page.getByLabel('Endereço', { exact: true }).fill(texto);
  await it.page.getByRole('button', { name: lugar }).click();
  await uncovered(it.page);
}

/** Some field holds the text. */
const preenchido = (texto: string) =>
  it.page.waitForFunction(
    (valor) => [...document.querySelectorAll('input')].some(({ value }) => value === valor),
    texto,
  );

/**
 * Looked up within the page's own element, so that a 'Salvar' of another page still in the
 * document can't match.
 */
const salvar = () => it.page.locator('page-pessoa-edit-endereco').getByRole('button', { name: 'Salvar' }).click();
/**
 * salvar returns after its click. Reading guardado before the page is detached could still give
 * the old address.
 */
const fechada = () => it.page.locator('page-pessoa-edit-endereco').waitFor({ state: 'detached' });

test('a postcode fills in the address, and the platform holds what was saved', async () => {
  const { page } = it;
  await abrir();
  await page.getByLabel('CEP').fill('13010-041');
  // The street shows that the postcode's answer has come, so the answer can't arrive in the middle
  // of typing the number.
  await preenchido('Rua Barão de Jaguara');
  await page.getByLabel('Número').fill('99');
  await salvar();
  await fechada();
  const { id, logradouro, numero, complemento, cep, cidadeNome, estadoSigla } = guardado();
  // The complement wasn't touched and must outlive the lookup. The id stays 1, so the address was
  // changed and not replaced by another.
  assert.deepEqual(
    [id, logradouro, numero, complemento, cep, cidadeNome, estadoSigla],
    [1, 'Rua Barão de Jaguara', '99', 'Apto 42', '13010-041', 'Campinas', 'SP'],
  );
});

test('the address takes the place where the person is', async () => {
  await abrir();
  await it.page.getByRole('button', { name: 'Usar minha localização' }).click();
  await it.page.getByText('Sim', { exact: true }).click();
  // The latitude appears as the value of an input, which tells that the position has reached the
  // form.
  await preenchido('-23.5');
  await salvar();
  await fechada();
  assert.deepEqual([guardado().latitude, guardado().longitude], ['-23.5', '-46.625']);
});

test('another state leaves no city of the one before', async () => {
  await abrir();
  await escolher('Estado', 'Ceará');
  await escolher('Cidade', 'Sobral');
  // Sobral was picked under Ceará. After the change to Bahia both its id and its name must go, and
  // the save must work with no city at all.
  await escolher('Estado', 'Bahia');
  await salvar();
  await fechada();
  assert.deepEqual([guardado().estadoSigla, guardado().idCidade, guardado().cidadeNome], ['BA', null, '']);
});

test('a national address goes as it stands, also after a look at another country', async () => {
  const nomes = { cep: 'NW1 6XE', logradouro: 'Rua A', cidadeNome: 'São Paulo', estadoSigla: 'SP' };
  it.reply('/endereco-externo/paises', [
    { id: 27, nome: 'Brasil' },
    { id: 2, nome: 'Terra' },
  ]);
  // The names come without ids for state and city, so the form has to carry them through as they
  // are.
  await abrir({ endereco: { id: 1, idPais: 27, ...nomes } });
  await it.page.getByLabel('Número').fill('99');
  await escolher('Pais', 'Terra');
  // The foreign form is filled with a value that the national address has nowhere. A 77 that
  // leaked across would show in the comparison at the end.
  for (const campo of ['Caixa Postal', 'Logradouro', 'Número', 'Cidade']) await it.page.getByLabel(campo).fill('77');
  await escolher('Pais', 'Brasil');
  // Opening the list of states and cancelling must leave the state as it was. The pattern is
  // anchored at the start, so a field that merely mentions the word further on doesn't match.
  await it.page
    .locator('app-field', { hasText: /^\s*Estado/ })
    .locator('ion-select')
    .click();
  await it.page.getByRole('heading', { name: 'Estado' }).waitFor();
  await it.page.getByText('Cancelar').click();
  await salvar();
  // The request itself is examined here, not the stored address. Everything but the number must
  // equal what the page was opened with.
  const { cep, logradouro, numero, cidadeNome, estadoSigla } = (await it.request('/pessoa/endereco')).body;
  assert.deepEqual({ cep, logradouro, numero, cidadeNome, estadoSigla }, { ...nomes, numero: '99' });
});

test('an address abroad is saved once its place was picked', async () => {
  const { page } = it;
  await abrir();
  await escolher('Pais', 'REINO UNIDO');
  await page.getByLabel('Endereço', { exact: true }).fill('abbey road 3');
  await page.getByRole('button', { name: 'Abbey Road, 3' }).waitFor();
  // The suggestion is on the screen but hasn't been picked. Text alone doesn't make an address, so
  // the form can't be submitted yet.
  assert.ok(await page.locator('ion-button[type=submit]').evaluate((button: HTMLButtonElement) => button.disabled));
  await procurar('abbey', 'Abbey Road, 3');
  await salvar();
  await fechada();
  const { id, idPais, logradouro, cidadeNome, latitude, idEstado, formatado } = guardado();
  assert.deepEqual(
    [id, idPais, logradouro, cidadeNome, latitude, idEstado],
    [1, 71, 'Abbey Road', 'London', 51.532, null],
  );
  // The middle is left open. Only the street with its number at the start and the country at the
  // end are fixed.
  assert.match(formatado!, /^Abbey Road, 3, .*Reino Unido$/);
});

test('countries without a code: no place is saved under another country than its own', async () => {
  const { page } = it;
  const json = [
    { id: 27, nome: 'BRASIL' },
    { id: 170, nome: 'PORTUGAL' },
    { id: 230, nome: 'EUA' },
    { id: 71, nome: 'REINO UNIDO' },
  ];
  // These countries have an id and a name and nothing else, so a region code can come from the
  // name alone. The route must stand before the page opens and asks for them.
  await page.route('**/endereco-externo/paises*', (route) => route.fulfill({ json }));
  await abrir();
  await escolher('Pais', 'PORTUGAL');
  // The wait begins before the typing, or the request could be gone before anyone listens.
  // PORTUGAL must narrow the search to 'pt'.
  const busca = page.waitForRequest(/places:autocomplete/);
  await page.getByLabel('Endereço', { exact: true }).fill('abbey road');
  assert.deepEqual((await busca).postDataJSON().includedRegionCodes, ['pt']);
  // This name tells no code, so the whole world is searched.
  await escolher('Pais', 'EUA');
  await procurar('abbey', 'Abbey Road, 3');
  await salvar();
  await fechada();
  // EUA, id 230, was chosen, but the picked place lies in the United Kingdom. The place wins, and
  // 71 is saved.
  assert.deepEqual([guardado().idPais, guardado().logradouro], [71, 'Abbey Road']);
});

test('a form keeps the address among its answers, until it is saved itself', async () => {
  const { page } = it;
  // A locator is resolved at each use, so it can be made before the page is open. If the label
  // matches more than once, the first in document order is taken.
  const campo = page.getByLabel('Endereço', { exact: true }).first();
  await it.open('FormGeradorPage', { form: 'APP_CAD_MEU', idInstituicao: 1, idPessoa: 1, idPessoaTipo: 1 });
  await campo.click();
  await page.getByLabel('Complemento').fill('Casa 2');
  await salvar();
  await fechada();
  assert.match(await campo.inputValue(), /^Rua das Acácias 128 .* Casa 2$/);
  // Saving here changed the form's answer to 'Casa 2', while the platform still holds the old
  // complement.
  assert.equal(guardado().complemento, 'Apto 42');
});

// The cast keeps modo within the platform's own modes. Without it the first element would widen to
// string, which modos wouldn't take.
for (const [modo, aviso] of [
  ['recusar', 'Operação recusada pela demonstração'],
  ['falhar', 'Conexão perdida, tente mais tarde.'],
] as [Modo['modo'], string][]) {
  test(`a save that the platform answers with "${modo}" loses nothing that was typed`, async () => {
    const { page } = it;
    await abrir();
    await page.getByLabel('Complemento').fill('Casa dos fundos');
    // Set once the page is open, so that its opening isn't disturbed and the save is what meets
    // the trouble.
    it.platform.api.modos = [{ modo, caminho: '/pessoa/endereco' }];
    await salvar();
    await page.getByText(aviso).waitFor();
    it.platform.api.modos = [];
    // A refusal comes with a dialog that has to be closed, while the lost connection is merely
    // announced.
    if (modo === 'recusar') await page.getByText('OK', { exact: true }).click();
    await uncovered(page);
    // Nothing is typed again before the second save, so the text that arrives is the text the form
    // kept.
    await salvar();
    await fechada();
    assert.equal(guardado().complemento, 'Casa dos fundos');
  });
}
