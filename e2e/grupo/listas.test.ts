import assert from 'node:assert/strict';
import { test } from 'node:test';
import { tokenAnonimo } from '../../demo/pessoa/dados.ts';
import { buildWith, choose, homeButton, homeWith, phone, uncovered } from '../harness.ts';
import { naTela } from '../passos.ts';

const it = phone({ geolocation: { latitude: -23.5655, longitude: -46.6815 }, permissions: ['geolocation'] });

const em = (pagina: string) => it.page.locator(`page-${pagina}`).last();
const tocar = (pagina: string, name: string | RegExp) => em(pagina).getByRole('button', { name }).click();
const nomes = async (pagina: string) =>
  (await em(pagina).locator('ion-item h2').allInnerTexts()).map((nome) => nome.trim());
const { fechada } = naTela(it);
const filtrar = () => em('grupo-filtro').locator('ion-button[type=submit]').click();
const encaminhada = () => it.page.getByText('Sua solicitação já foi encaminhada');

test('a member finds the nearest group and asks to join; a refused or lost request keeps the button', async () => {
  await it.start('membro');
  await it.page.getByRole('button', { name: 'Meus grupos' }).click();
  assert.equal(await em('grupo').locator('ion-badge').innerText(), '2');
  assert.deepEqual(it.sent('/grupo/get-grupos')[0]!.body, { filtro: {}, tipo: '1' });
  await tocar('grupo', 'Buscar Grupos');
  await tocar('grupo-proximo', /Casa dos D'Ávila\s*LOTADO/);
  await it.page.getByText('Grupo lotado').waitFor();
  assert.deepEqual(it.sent('/grupo/grupo-geo')[0]!.body, {
    latitude: -23.5655,
    longitude: -46.6815,
    filtro: { dia: null, tipo: null, regiao: null },
  });
  const lista = await nomes('grupo-proximo');
  assert.deepEqual([lista[0], lista.at(-1)], ['Jovens de Pinheiros', 'Brasileiros em Londres']);

  await tocar('grupo-proximo', /Jovens de Pinheiros.* 0 kms de distância/);
  await it.page.getByText('Sábado das 18:00 até 20:00 a cada 7 dias').waitFor();
  it.platform.api.modos = [{ modo: 'recusar' }];
  await tocar('grupo-proximo-detalhes', 'Quero Participar');
  await it.page.getByText('Operação recusada pela demonstração').waitFor();
  await it.page.getByRole('button', { name: 'OK' }).click();
  await it.page.locator('ion-alert').waitFor({ state: 'detached' });
  it.platform.api.modos = [{ modo: 'falhar' }];
  await tocar('grupo-proximo-detalhes', 'Quero Participar');
  await it.page.getByText('Conexão perdida').waitFor();
  assert.equal(await encaminhada().count(), 0);
  it.platform.api.modos = [];
  await tocar('grupo-proximo-detalhes', 'Quero Participar');
  await encaminhada().waitFor();
  assert.deepEqual(it.platform.dados.gruposSolicitacoes, [{ id: 1, idGrupo: 2, idPessoa: 1 }]);
  assert.deepEqual(it.sent('/pessoa/possui-solicitacao'), []);
});

test('the other institution has its own words, hides addresses, and takes one request at a time', async () => {
  await it.start('outra');
  await it.page.getByRole('button', { name: 'Cerca de mí' }).click();
  await em('grupo-proximo').getByRole('heading', { name: 'Células' }).waitFor();
  await tocar('grupo-proximo', /Célula Centro/);
  await tocar('grupo-proximo-detalhes', 'Quero Participar');
  await encaminhada().waitFor();
  assert.doesNotMatch(await em('grupo-proximo-detalhes').innerText(), /Calle Londres|Como Chegar/);
  await tocar('grupo-proximo-detalhes', 'Voltar');
  await fechada('page-grupo-proximo-detalhes');
  await tocar('grupo-proximo', /Célula Providencia/);
  await encaminhada().waitFor();
});

test('without a position nothing is asked; a refusal is told in the platform’s words', async () => {
  it.reply('/grupo/grupo-geo', { error: true, message: 'Nada por perto' });
  await it.open('GrupoProximoPage');
  await it.page.getByText('Nada por perto').waitFor();
  await it.page.context().clearPermissions();
  await it.open('GrupoProximoPage');
  await it.page.getByText('Precisamos de acesso a sua localização').waitFor();
  assert.equal(it.sent('/grupo/grupo-geo').length, 1);
});

test('an anonymous visitor finds the groups nearby, and has to sign in to ask to join', async () => {
  it.platform.dados.layout = homeWith([['GrupoProximoPage']]);
  await buildWith(it.page, { TOKEN_ANONIMO: tokenAnonimo });
  await it.page.goto('/');
  await homeButton(it.page, 'GrupoProximoPage').click();
  await tocar('grupo-proximo', /Jovens de Pinheiros/);
  await tocar('grupo-proximo-detalhes', 'Quero Participar');
  await it.page.getByText('Necessário Login').waitFor();
  assert.deepEqual([...it.sent('/grupo/enviar-solicitacao'), ...it.sent('/pessoa/possui-solicitacao')], []);
});

for (const [nome, pagina, operacao] of [
  ['GrupoProximoPage', 'grupo-proximo', '/grupo/grupo-geo'],
  ['GrupoPage', 'grupo', '/grupo/get-grupos'],
] as const) {
  test(`${nome} doesn't pass its old rows off as the answer to a refused filter`, async () => {
    await it.open(nome, { tipo: '1' });
    await em(pagina).getByText('Casais da Consolação').waitFor();
    it.reply(operacao, { error: true, message: 'Nada nesse dia' });
    await tocar(pagina, 'Filtrar');
    await choose(it.page, 'Dia da Semana', 'Domingo');
    await filtrar();
    await em(pagina).getByText('Tentar novamente').waitFor();
    assert.deepEqual(await nomes(pagina), []);
  });
}

test('who has no group is invited, until the filter has been opened', async () => {
  it.reply('/grupo/get-grupos', []);
  await it.open('GrupoPage', { tipo: 2 });
  await it.page.getByText('Nenhum Registro Localizado.').waitFor();
  await tocar('grupo', 'Quer participar?');
  await tocar('grupo-solicitacao', 'Voltar');
  await fechada('page-grupo-solicitacao');
  await tocar('grupo', 'Filtrar');
  await tocar('grupo-filtro', 'Voltar');
  await it.page.getByText('Quer participar?').waitFor({ state: 'detached' });
  assert.deepEqual(
    it.sent('/grupo/get-grupos').map(({ body }) => body),
    [{ filtro: {}, tipo: 2 }],
  );
});

test('the filter takes a type however its id comes, and refuses one that is no longer active', async () => {
  await it.open('GrupoPage', { tipo: '1' }, 'lider');
  it.reply('/grupo/grupo-tipos', [{ id: 2, nome: 'Jovens' }]);
  await tocar('grupo', 'Filtrar');
  await em('grupo-filtro').locator('ion-select-option', { hasText: 'Jovens' }).waitFor({ state: 'attached' });
  await choose(it.page, 'Dia da Semana', 'Sábado');
  await choose(it.page, 'Tipo', 'Jovens');
  it.reply('/grupo/grupo-tipos', [{ id: '2', nome: 'Jovens' }]);
  await filtrar();
  assert.deepEqual((await it.request('/grupo/get-grupos', 2)).body.filtro, { dia: '7', tipo: 2, regiao: null });
  await em('grupo').getByText('Casais da Consolação').waitFor({ state: 'detached' });
  assert.deepEqual(await nomes('grupo'), ['Jovens de Pinheiros']);

  await fechada('page-grupo-filtro');
  it.reply('/grupo/grupo-tipos', []);
  await tocar('grupo', 'Filtrar');
  await filtrar();
  await it.page.getByText('O tipo selecionado não está mais ativo').waitFor();
  await filtrar();
  assert.deepEqual((await it.request('/grupo/get-grupos', 3)).body.filtro, { dia: '7', tipo: null, regiao: null });
});

test('ministries come page by page, once each, and are searched and filtered', async () => {
  await it.open('GrupoSolicitacaoPage', { tipo: '2' });
  await em('grupo-solicitacao').getByText('Som e Imagem').waitFor();
  await em('grupo-solicitacao').locator('list-end').scrollIntoViewIfNeeded();
  await em('grupo-solicitacao').getByText('Visitação').waitFor();
  assert.equal((await nomes('grupo-solicitacao')).length, 12);
  const vazia = { 'per-page': '10', filtro: '', tipoGrupo: '', regiao: '', dia: '', tipo: '2' };
  assert.deepEqual(
    it.sent('/grupo/get-grupos-geral').map(({ query }) => query),
    [
      { ...vazia, page: '0' },
      { ...vazia, page: '2' },
    ],
  );

  await it.page.getByRole('searchbox').fill('cao');
  await it.request('/grupo/get-grupos-geral', 3);
  await tocar('grupo-solicitacao', 'Filtrar');
  await choose(it.page, 'Dia da Semana', 'Domingo');
  await filtrar();
  assert.deepEqual((await it.request('/grupo/get-grupos-geral', 4)).query, {
    ...vazia,
    page: '0',
    filtro: 'cao',
    dia: '1',
  });
  await em('grupo-solicitacao').getByText('Visitação').waitFor({ state: 'detached' });
  assert.deepEqual(await nomes('grupo-solicitacao'), ['Recepção']);
});

test('a leader walks the network down to a group that he only supervises, and manages it', async () => {
  await it.open('GrupoPage', { tipo: '1' }, 'lider');
  await em('grupo').getByText('Casais da Consolação').waitFor();
  await uncovered(it.page);
  it.platform.api.modos = [{ modo: 'falhar' }];
  await em('grupo').locator('ion-segment-button', { hasText: 'Minha Estrutura' }).click();
  await em('grupo').getByText('Tentar novamente').waitFor();
  it.platform.api.modos = [];
  await em('grupo').locator('ion-segment-button', { hasText: 'Minha Estrutura' }).click();
  await tocar('grupo', /Área Central.*Grupos: 7/);
  await tocar('grupo-redes', /Setor Jardins/);
  await tocar('grupo-redes', /Sempre Verdes\s*Participantes: 5/);
  await em('grupo-detalhes').getByRole('tab', { name: 'Gerenciar' }).waitFor();
  assert.equal(it.sent('/grupo/8').length, 1);
  assert.deepEqual(
    it
      .sent('/hierarquia/node-funcao')
      .slice(1)
      .map(({ body }) => body),
    [
      { nodeId: '#', tipo: '', grupoMinisterio: '1' },
      { nodeId: '2-hierarquia-1', tipo: 'g', grupoMinisterio: '' },
      { nodeId: '4-hierarquia-2', tipo: 'g', grupoMinisterio: '' },
    ],
  );
});

test('the platform keeps a member out of the network and of other people’s groups', async () => {
  await it.open('GrupoRedesPage', { rede: { id: '2-hierarquia-1', text: 'Área Central' }, tipo: 'g' });
  await em('grupo-redes').getByText('Tentar novamente').waitFor();
  await it.open('GrupoDetalhesPage', { id: 8, tipo: '1', admin: true });
  await em('grupo-detalhes').getByText('Tentar novamente').waitFor();
});

test('a person’s record counts her ministries, lists them and shows who leads one', async () => {
  await it.open('ModalPessoaPage', { idPessoa: 1 }, 'equipe');
  await tocar('modal-pessoa', /Ministérios\s*1/);
  await tocar('meus-grupos-ministerios', /Recepção.*Voluntário.*Desde \d\d\/\d\d\/\d{4}/);
  const estrutura = em('meus-grupos-ministerios-detalhes');
  await estrutura.getByText('Patrícia Souza').waitFor();
  assert.doesNotMatch(await estrutura.innerText(), /Tesoureiro/);
  assert.equal(it.sent('/grupo/get-estrutura')[0]!.body.tipoRaiz, 2);
});
