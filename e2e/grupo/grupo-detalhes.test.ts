import assert from 'node:assert/strict';
import { test } from 'node:test';
import { barriers, flaws } from '../audit.ts';
import { buildWith, phone, uncovered } from '../harness.ts';
import { naTela } from '../passos.ts';

const it = phone();
const casais = { id: 1, tipo: '1' };

const { aba, botao, texto } = naTela(it);
const pessoa = (nome: string) => it.page.locator('pessoas-do-grupo app-pessoa', { hasText: nome });
const textos = async (seletor: string) =>
  (await it.page.locator(seletor).allInnerTexts()).map((linha) => linha.replace(/\s+/g, ' ').trim());
const vigiarJanelas = () =>
  it.page.evaluate(() => (window.open = (url) => ((document.body.dataset['aberto'] = String(url)), null)));
const janelaAberta = async () => (await it.page.locator('body[data-aberto]').getAttribute('data-aberto'))!;
const proxima = () => it.platform.dados.reunioes.find(({ idGrupo, status }) => idGrupo === 1 && status === 0)!;

async function doInicio(login: string) {
  await it.start(login);
  await botao(/Meus grupos/).click();
  await botao(/Casais da Consolação/).click();
}

function recusar(caminho: string) {
  it.platform.api.modos = [{ modo: 'recusar', caminho }];
}

async function verRecusa() {
  await texto('Operação recusada pela demonstração').waitFor();
  it.platform.api.modos = [];
  await botao('OK').click();
  await it.page.locator('ion-alert').waitFor({ state: 'detached' });
}

test('a member confirms their presence, reads the agenda and downloads it', async () => {
  const { page } = it;
  await doInicio('membro');
  await texto('Horários de Encontro').waitFor();
  assert.deepEqual(await textos('page-grupo-detalhes ion-segment-button'), ['Info', 'Mensagens', 'Reunião']);
  assert.equal(await botao(/^Editar/).count(), 0);

  await aba('Reunião');
  const { id, confirmados } = proxima();
  recusar('/grupo/confirmar-presenca');
  await botao('Confirmar Presença').click();
  await verRecusa();
  await texto(`${confirmados.length} confirmou presença!`).waitFor();
  await botao('Confirmar Presença').click();
  await texto(`${confirmados.length + 1} confirmou presença!`).waitFor();
  await botao('Cancelar Presença').click();
  await botao('Confirmar Presença').waitFor();
  assert.deepEqual(
    it.sent('/grupo/confirmar-presenca').map(({ body }) => Object.values(body).map(Number)),
    [1, 1, 0].map((presenca) => [presenca, 1, id]),
  );
  assert.equal(await botao('Lembrar-me').count(), 0);

  await botao('Visualizar Pauta').click();
  const tamanho = (seletor: string) =>
    page
      .locator(`.conteudo ${seletor}`)
      .first()
      .evaluate((elemento) => parseFloat(getComputedStyle(elemento).fontSize));
  const [paragrafo, item] = [await tamanho('p'), await tamanho('li')];
  await botao('Aumentar texto').click();
  await botao('Diminuir texto').click();
  assert.equal(((await tamanho('p')) / paragrafo).toFixed(2), '0.96');
  assert.equal(await tamanho('li'), item);

  await vigiarJanelas();
  recusar('/grupo/download-pauta');
  await botao('Baixar').click();
  await verRecusa();
  assert.equal(await page.locator('body[data-aberto]').count(), 0);
  await botao('Baixar').click();
  const endereco = await janelaAberta();
  assert.match(endereco, /\/portal\/frontend\/grupo-externo\?r=/);
  assert.match(await (await fetch(endereco)).text(), /^%PDF.*Avisos e lanche/s);
  assert.deepEqual(it.sent('/grupo/download-pauta')[1]!.query, { idReuniao: String(id) });
});

test('a phone hands the meeting to its calendar, and keeps quiet when that fails', async () => {
  await buildWith(it.page, { IS_PWA: false });
  // The phone's side of the bridge: its failure tells what it was given.
  await it.page.addInitScript(() =>
    Object.assign(window, {
      Capacitor: {
        PluginHeaders: [{ name: 'CapacitorCalendar', methods: [{ name: 'createEventWithPrompt', rtype: 'promise' }] }],
        nativePromise: (_plugin: string, _method: string, entry: object) => Promise.reject(JSON.stringify(entry)),
      },
    }),
  );
  it.reply('/grupo/1', {
    id: 1,
    proximaReuniao: {
      id: 7,
      tema: 'Gratidão',
      tipoProjeto: 'Estudo',
      dataInicio: '2026-03-05 20:00:00',
      dataFim: '2026-03-05 21:30:00',
    },
  });
  await it.open('GrupoDetalhesPage', { ...casais, aba: 'reuniao' });
  const falha = it.page.waitForEvent('console', (message) => message.text().includes('startDate'));
  await botao('Lembrar-me').click();
  assert.deepEqual(JSON.parse((await falha).text()), {
    title: 'Gratidão',
    location: '',
    description: 'Estudo',
    startDate: Date.parse('2026-03-05T20:00-03:00'),
    endDate: Date.parse('2026-03-05T21:30-03:00'),
  });
});

test('the discipleship marker has words for those who don’t see its colour', async () => {
  const participantes = [
    { id: 1, nome: 'Ana', hasDiscipulador: true, hasDiscipulo: 1 },
    { id: 2, nome: 'Bia', hasDiscipulador: true, hasDiscipulo: false },
    { id: 3, nome: 'Caio', hasDiscipulo: true },
    { id: 4, nome: 'Davi', hasDiscipulador: 0, hasDiscipulo: null },
  ];
  it.reply('/grupo/1', { id: 1, participantes });
  await it.open('GrupoDetalhesPage', casais);
  for (const [nome, name, cor] of [
    ['Ana', 'Tem discipulador e discípulo', 'green'],
    ['Bia', 'Tem discipulador', 'orange'],
    ['Caio', 'Tem discípulo', 'orange'],
    ['Davi', 'Sem discipulador nem discípulo', 'red'],
  ] as const) {
    const marca = pessoa(nome).getByRole('img', { name, exact: true });
    assert.equal(await marca.evaluate(({ style }) => style.color), cor);
  }
});

test('whoever is led to a group that is not theirs learns why it doesn’t open', async () => {
  await it.open('GrupoDetalhesPage', { id: 8, tipo: '1', aba: 'mensagem' });
  await texto('Você não participa deste grupo').waitFor();
});

test('a leader’s agenda survives a refused and a lost save, and can be emptied', async () => {
  const { page, platform } = it;
  const caminho = '/grupo-reuniao/pauta';
  const editor = page.locator('.ql-editor');
  await doInicio('lider');
  await aba('Gerenciar');
  recusar(caminho);
  await botao('Editar Pauta').click();
  await verRecusa();
  assert.equal(await editor.count(), 0);

  await botao('Editar Pauta').click();
  await editor.getByText('Quebra-gelo').waitFor();
  await editor.fill('Salmo 103');
  recusar(caminho);
  await botao('Salvar').click();
  await verRecusa();
  await editor.getByText('Salmo 103').waitFor();
  platform.api.modos = [{ modo: 'falhar', caminho }];
  await botao('Salvar').click();
  await texto('Conexão perdida, tente mais tarde.').waitFor();
  await uncovered(page);
  await editor.getByText('Salmo 103').waitFor();
  assert.equal(await texto('Pauta salva com sucesso!').count(), 0);
  platform.api.modos = [];
  await botao('Salvar').click();
  await texto('Pauta salva com sucesso!').waitFor();
  assert.match(proxima().pauta!, /Salmo 103/);

  await botao('Editar Pauta').click();
  await editor.getByText('Salmo 103').waitFor();
  await page.locator('page-editor-html').getByRole('button', { name: 'Voltar' }).click();
  await editor.waitFor({ state: 'detached' });
  await botao('Editar Pauta').click();
  await editor.getByText('Salmo 103').click();
  await page.keyboard.press('Control+a');
  await page.keyboard.press('Delete');
  await botao('Salvar').click();
  const { body } = await it.request(caminho, 8);
  assert.deepEqual([Number(body.id), body.pauta], [proxima().id, '']);
});

test('a leader gives the group a member’s address; a refusal leaves the old one', async () => {
  const caminho = '/grupo/salvar-endereco-grupo-pessoa';
  const camila = it.platform.dados.pessoas.find(({ apelido }) => apelido === 'Camila')!;
  camila.endereco = { idPais: 27, logradouro: 'Rua Nova', numero: '12', complemento: 'Casa 2' };
  await it.open('GrupoDetalhesPage', casais, 'lider');
  await pessoa('Camila').getByText(/\d+%/).waitFor();
  async function utilizar() {
    await pessoa('Camila').click();
    await botao('Discipulado').waitFor();
    await botao('Utilizar Endereço para Grupo').click();
    await botao('Sim').click();
  }
  recusar(caminho);
  await utilizar();
  await verRecusa();
  await texto(/Rua Augusta 1508.* - Apto 71, São Paulo/).waitFor();
  await utilizar();
  await texto('Rua Nova 12 - Casa 2').waitFor();
  const { body } = await it.request(caminho, 2);
  assert.deepEqual({ ...body, idPessoa: Number(body.idPessoa) }, { idGrupo: 1, idPessoa: camila.id });
  await vigiarJanelas();
  await botao('Como Chegar?').click();
  assert.match(await janelaAberta(), /\/\?q=Rua%20Nova%2012$/);
});

test('a member opens a fellow’s contact data, unless another institution holds them', async () => {
  // A notification may name a tab that is not theirs.
  await it.open('GrupoDetalhesPage', { ...casais, aba: 'gerenciar' });
  it.reply('/pessoa/get-by-id', { instituicao: { id: 3 } });
  await pessoa('Camila').click();
  await botao('Cancelar').waitFor();
  assert.deepEqual(await textos('ion-action-sheet button'), ['Dados de Contato', 'Cancelar']);
  await botao('Dados de Contato').click();
  await texto(/Este registro pertence a outra instituição/).waitFor();
  await botao('Ok').click();
  it.platform.api.trocas.clear();
  await pessoa('Camila').click();
  await botao('Dados de Contato').click();
  await it.page.locator('person-head', { hasText: 'Camila' }).waitFor();
});

test('refused feedback stays in its field', async () => {
  await it.open('GrupoDetalhesPage', { ...casais, aba: 'gerenciar' }, 'lider');
  await botao('Feedback').click();
  await it.page.getByRole('textbox').fill(' Crescemos ');
  recusar('/grupo/criar-feedback');
  await botao('Enviar Feedback').click();
  await verRecusa();
  await botao('Enviar Feedback').click();
  await texto('Feedback criado com sucesso!').waitFor();
  await it.page.locator('page-grupo-feedback').waitFor({ state: 'detached' });
  assert.deepEqual(it.sent('/grupo/criar-feedback')[1]!.body, { feedback: ' Crescemos ', idGrupo: 1 });
});

test('the other institution has its own words and switches', async () => {
  await it.open('GrupoDetalhesPage', { id: 31, tipo: '1' }, 'outra');
  await texto('Dados Célula').waitFor();
  await aba('Reunião');
  await texto('Próxima Reunião').waitFor();
  assert.equal(await botao('Confirmar Presença').count(), 0);
});

test('what was lost comes with one more try, and every tab is sound', async () => {
  const { page, platform } = it;
  const caminhos = ['/grupo/1', '/grupo/buscar-grupo-endereco', '/grupo/get-estrutura'];
  platform.api.modos = caminhos.map((caminho) => ({ modo: 'falhar', caminho }));
  await it.open('GrupoDetalhesPage', casais, 'lider');
  await Promise.all(caminhos.map((caminho) => it.request(caminho)));
  await botao('Tentar novamente').waitFor();
  platform.api.modos = [];
  await botao('Tentar novamente').click();
  await texto('Como Chegar?').waitFor();
  await page.locator('grupo-estrutura', { hasText: 'Pastor de rede' }).waitFor();
  for (const [nome, marca] of [
    ['Mensagens', 'Nova Mensagem'],
    ['Reunião', 'Visualizar Pauta'],
    ['Gerenciar', 'Gerenciar Caixa'],
  ] as const) {
    await aba(nome);
    await botao(marca).waitFor();
    assert.deepEqual([await flaws(page), await barriers(page)], [[], []]);
  }
});
