/*
 * Drives the person search in a browser and checks both what the page lists and which queries
 * reached /pessoa/buscar. Each test enters through start or opens a page by name with parameters
 * and a login, then acts on the page and reads the recorded requests with request or sent. The
 * helpers look up it.page at each call, so they follow the page of the running test. Answers set
 * with reply or modos have to be in place before the action that triggers the request.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { barriers } from '../audit.ts';
import { cameraOff, noCamera, showCode } from '../camera.ts';
import { buildWith, phone } from '../harness.ts';

const it = phone();
const buscar = '/pessoa/buscar';
const nomes = () => it.page.locator('page-buscar-pessoa app-pessoa h2');
const leitor = () => it.page.locator('page-buscar-pessoa').getByRole('button', { name: 'QR Code' }).click();

/**
 * Waiting for the element at index esperados.length to be gone means that no more names than
 * expected are left: with three names, nth(3) must be detached. Without that step, entries of an
 * earlier search could stay unnoticed. Each name is then awaited by substring, so "Beatriz" is
 * enough for a longer name, but one that fits two headings fails, because waitFor accepts a single
 * match. The order of the list is not checked.
 */
async function lista(...esperados: string[]) {
  await nomes().nth(esperados.length).waitFor({ state: 'detached' });
  for (const nome of esperados) await nomes().getByText(nome).waitFor();
}

test('staff find a person by name and by number, and go on to the record', async () => {
  const { page } = it;
  await it.start('equipe');
  await page.getByText('Equipe', { exact: true }).click();
  await page.getByRole('button', { name: 'Pessoas' }).click();
  await page.getByRole('button', { name: 'Buscar membro' }).click();
  // The whole query is compared, so a parameter too many or too few fails as well. Filters that
  // are not set still travel, as empty strings.
  assert.deepEqual((await it.request(buscar)).query, {
    ...{ expand: 'contato', page: '0', 'per-page': '10', q: '', t: '0', id: '', idGrupo: '', idOperacao: '' },
    ...{ idade: '', idDependente: '', filtroInstituicaoMultiIgreja: 'false', idInstituicaoFiltroOvelhinha: '' },
  });
  // With ten per page, index 9 is the last entry of the first load, and scrolling to it calls for
  // more. The second request carries page 2, although the first one carried 0.
  await nomes().nth(9).scrollIntoViewIfNeeded();
  assert.equal((await it.request(buscar, 2)).query['page'], '2');

  await page.getByRole('searchbox').fill("d'avila");
  await lista("Camila D'Ávila", "João D'Ávila", "Noah D'Ávila");
  await page.getByText('Membro / Não comungante').waitFor();

  // Counted before the switch, so that pedidos + 1 below means the first request after it. If four
  // had gone out, the fifth is read, and it must already hold 1012: a search sent by the switch
  // itself would take that place and fail the test.
  const pedidos = it.sent(buscar).length;
  await page.getByRole('radio', { name: 'Identificação' }).click();
  await page.getByText('Nenhuma Pessoa Localizada.').waitFor();
  assert.equal(await page.getByRole('searchbox').inputValue(), '');
  await page.getByRole('searchbox').fill('1012');
  const { q, t } = (await it.request(buscar, pedidos + 1)).query;
  assert.deepEqual({ q, t }, { q: '1012', t: '1' });
  await nomes().getByText("João D'Ávila").click();
  await page.locator('page-modal-pessoa').getByText("João D'Ávila").waitFor();
});

test('a new visitor’s record opens after the form', async () => {
  const { page } = it;
  await it.open('PessoaPage', null, 'lider');
  await page.getByRole('button', { name: 'Buscar visitante' }).click();
  await nomes().getByText('Vanessa Ribeiro').waitFor();
  await page.locator('page-buscar-pessoa').getByRole('button', { name: 'Voltar' }).click();
  // A leader is offered the visitor's form, used below, but not the member's.
  assert.equal(await page.getByText('Cadastrar membro').count(), 0);

  // The form is built from the fields in this reply, so it has to be set before the form opens.
  // The id 44 from the save reply must come back in the get-by-id request at the end.
  it.reply('/cadastro/buscar-campos', [{ name: 'nome', type: 'input', label: 'Nome' }]);
  it.reply('/cadastro-form/salvar-cadastro', { id: 44 });
  await page.getByRole('button', { name: 'Cadastrar visitante' }).click();
  await page.getByRole('textbox', { name: 'Nome' }).fill('Vanessa Ribeiro');
  await page.locator('page-form-gerador').getByRole('button', { name: 'Cadastrar' }).click();
  await page.locator('page-modal-pessoa').waitFor();
  const { idPessoaTipo, idInstituicao } = it.sent('/cadastro-form/salvar-cadastro')[0]!.body.pessoa;
  // idPessoaTipo must be the number 5, while idInstituicao may be a number or numeric text, as it
  // is converted first.
  assert.deepEqual([idPessoaTipo, Number(idInstituicao)], [5, 1]);
  assert.equal((await it.request('/pessoa/get-by-id')).query['id'], '44');
});

test('a group’s people are listed without a search', async () => {
  await it.open('BuscarPessoaPage', { idGrupo: 7 }, 'equipe');
  await lista('Cláudio Almeida', 'Lucas Souza', 'Renata Almeida', 'Thiago Almeida');
  assert.equal(await it.page.locator('ion-searchbar, ion-radio').count(), 0);
});

test('every parameter goes along, and a child’s id brings its guardians', async () => {
  const params = { buscarGeral: true, dependenteOvelhinha: 3, idInstituicaoFiltroOvelhinha: 1 };
  await it.open('BuscarPessoaPage', params, 'equipe');
  await lista('Beatriz', 'Rafael');
  const { query } = await it.request(buscar);
  // Spreading the received query into the expected one makes the other parameters equal to
  // themselves, so just these three are really compared. The child's id 3 travels as idDependente,
  // together with t 2.
  assert.deepEqual(query, { ...query, t: '2', idDependente: '3', idInstituicaoFiltroOvelhinha: '1' });
});

test('the filter reaches the branches', async () => {
  const { page } = it;
  await buildWith(page, { BUSCAR_INTITUICOES: 2 });
  await it.open('BuscarPessoaPage', { buscarGeral: true, exibirFiltroMembrosTodasFiliais: true }, 'equipe');
  await page.getByRole('searchbox').fill('Marlene');
  await page.getByText('Nenhuma Pessoa Localizada.').waitFor();
  // No radio is checked on the search page itself, so the checked one awaited next can only come
  // from the filter that was opened.
  assert.equal(await page.getByRole('radio', { checked: true }).count(), 0);
  await page.getByRole('button', { name: 'Filtrar' }).click();
  await page.getByRole('radio', { name: 'Instituição atual', checked: true }).waitFor();
  await page.getByRole('radio', { name: 'Todas instituições do multi-igreja' }).click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await page.locator('app-pessoa', { hasText: 'Vida Nova Santos' }).waitFor();
  // The very first search already went out with "current", which matches the choice found checked
  // in the filter. Without the filter parameter, the first test above sees "false".
  assert.equal(it.sent(buscar)[0]!.query['filtroInstituicaoMultiIgreja'], 'current');
});

test('scanning finds a person, also with an apostrophe or an old card, and asks no other server', async () => {
  const { page } = it;
  const hosts = new Set<string>();
  // Registered before the page opens, so that its loading counts too. Addresses such as data: and
  // blob: are left out, as they reach no server.
  page.on('request', (request) => request.url().startsWith('http') && hosts.add(new URL(request.url()).origin));
  await it.open('BuscarPessoaPage', { showQrCode: true }, 'equipe');
  // The first code is valid JSON with an apostrophe inside a name. The second is quoted with
  // apostrophes throughout, which JSON.parse refuses, and its C is text. Turning each apostrophe
  // into a double quote would read the second and break the first.
  for (const [code, nome] of [
    [JSON.stringify({ C: 12, N: "João D'Ávila", I: 1 }), "João D'Ávila"],
    [`{'C':'15','N':'Irene'}`, 'Irene Nascimento'],
  ] as const) {
    await showCode(page, code);
    await leitor();
    await lista(nome);
    // The search bar has to show the name of the person found and not the text of the code: the
    // second code says "Irene", the bar "Irene Nascimento". The name is passed as an argument
    // because the callback runs in the browser and cannot see the loop variable.
    await page.waitForFunction((nome) => document.querySelector('ion-searchbar')?.value === nome, nome);
    await cameraOff(page);
  }
  await page.getByRole('searchbox').fill('Otávio');
  await lista('Otávio Dias');
  assert.deepEqual([...hosts], [it.platform.address]);
});

test('no camera, a cancel and an unreadable code each end in their own way, without a search', async () => {
  const { page } = it;
  await it.open('BuscarPessoaPage', { showQrCode: true, idGrupo: 7 }, 'equipe');
  await showCode(page, null);
  await leitor();
  await page.getByText('Aponte a câmera para o código').waitFor();
  assert.deepEqual(await barriers(page), []);
  await page.locator('scanner-view').getByRole('button', { name: 'Cancelar' }).click();
  await cameraOff(page);
  // Cancelling is silent, unlike the two cases below, which each end in a message.
  assert.equal(await page.locator('ion-toast').count(), 0);

  await showCode(page, 'https://exemplo.org');
  await leitor();
  await page.getByText('Código inválido').waitFor();
  await cameraOff(page);

  await noCamera(page);
  await leitor();
  await page.getByText('Valide as permissões do aplicativo Erro: Permissão negada').waitFor();
  await cameraOff(page);
  // The one search is that of the group on opening; the three scans added none.
  assert.equal(it.sent(buscar).length, 1);
});

test('a decoder or a search that was lost is asked for again', async () => {
  const { page } = it;
  await it.open('BuscarPessoaPage', { showQrCode: true, idGrupo: 7 }, 'equipe');
  await showCode(page, '{"C":9}');
  // Just one request for the decoder is cut off, so the next press of the button can load it.
  await page.route('**/*.wasm', (route) => route.abort(), { times: 1 });
  await leitor();
  await page.getByText('Conexão perdida').waitFor();
  await cameraOff(page);

  it.platform.api.modos = [{ modo: 'falhar', caminho: buscar }];
  await leitor();
  await page.getByText('Tentar novamente').waitFor();
  // The path has to work again before the retry is pressed. The retry must repeat the scanned
  // search and not the group's: lista accepts one name, while group 7 alone has four.
  it.platform.api.modos = [];
  await page.getByText('Tentar novamente').click();
  await lista('Renata Almeida');
});
