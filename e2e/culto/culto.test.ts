import assert from 'node:assert/strict';
import { test } from 'node:test';
import { cameraOff, noCamera, showCode } from '../camera.ts';
import { becomes, choose, phone } from '../harness.ts';
import { passos } from './passos.ts';

const it = phone();
const { topo, botao, corpo, abrirCultos, abrirCulto, responder, voltar } = passos(it);
const recusada = 'Operação recusada pela demonstração';
const perdida = 'Conexão perdida, tente mais tarde.';
const visto = (texto: string) => it.page.getByText(texto).first().waitFor();
const hoje = () => it.platform.dados.cultosAgenda[0]!;
const cracha = (C: number, I = 1) => JSON.stringify({ C, N: "João D'Ávila", I });

async function ler(texto: string) {
  await showCode(it.page, texto);
  await botao('Leitura QR Code').click();
}

async function recusado(mensagem: string) {
  await visto(mensagem);
  await responder('Fechar');
  await cameraOff(it.page);
}

test('a member confirms a duty, which changes only once the platform agrees', async () => {
  await abrirCultos('membro');
  await topo().locator('ion-segment-button', { hasText: 'Notificações' }).click();
  const aviso = topo().locator('ion-card', { hasText: 'Culto de Gratidão' });
  const confirmar = aviso.getByRole('button', { name: 'Confirmar Presença' });
  for (const [modo, texto] of [
    ['recusar', recusada],
    ['falhar', perdida],
  ] as const) {
    it.platform.api.modos = [{ modo, caminho: '/culto/confirmar-presenca' }];
    await confirmar.click();
    await visto(texto);
    assert.equal(await aviso.getByRole('button').count(), 2);
  }
  it.platform.api.modos = [];
  await confirmar.click();
  await confirmar.waitFor({ state: 'detached' });
  const { id, presenca } = await corpo('/culto/confirmar-presenca', 3);
  assert.deepEqual([Number(id), presenca], [2, '1']);
  assert.equal(it.sent('/culto/notificacoes').length, 1);
  await topo().locator('ion-segment-button', { hasText: 'Notificações' }).click();
  await it.request('/culto/notificacoes', 2);

  await topo().locator('ion-segment-button', { hasText: 'Cultos' }).click();
  await abrirCulto();
  assert.equal(await botao('Confirmar Presença').count(), 0);
  await botao('Cancelar Presença').click();
  await botao('Confirmar Presença').waitFor();
  await topo().getByText('Boas-vindas').click();
  await topo().getByText('Responsáveis').waitFor();
  await topo().getByText("João D'Ávila").waitFor();
});

test('a duty that is confirmed slowly shows so, also after a look at the other tab', async () => {
  const confirmar = it.hold('/culto/confirmar-presenca');
  const aba = (hasText: string) => topo().locator('ion-segment-button', { hasText }).click();
  await abrirCultos('membro');
  await aba('Notificações');
  const aviso = topo().locator('ion-card', { hasText: 'Culto de Gratidão' });
  await aviso.getByRole('button', { name: 'Confirmar Presença' }).click();
  await aba('Cultos');
  await aba('Notificações');
  await aviso.getByRole('button', { name: 'Confirmar Presença' }).waitFor();
  confirmar();
  await aviso.getByRole('button', { name: 'Confirmar Presença' }).waitFor({ state: 'detached' });
});

test('a member checks in by the service’s code only', async () => {
  await abrirCultos('membro');
  await abrirCulto();
  await noCamera(it.page);
  await botao('Leitura QR Code').click();
  await recusado('Não foi possível abrir a câmera do celular');
  await ler(cracha(1));
  await recusado('Código inválido');
  await showCode(it.page, null);
  await botao('Leitura QR Code').click();
  await botao('Cancelar').click();
  await recusado('Código inválido');
  assert.equal(it.sent('/culto/save-presenca').length, 0);

  for (const [modo, texto] of [
    ['recusar', recusada],
    ['falhar', perdida],
  ] as const) {
    it.platform.api.modos = [{ modo, caminho: '/culto/save-presenca' }];
    await ler('4');
    await visto(texto);
  }
  it.platform.api.modos = [];
  await ler('Culto-1');
  await visto('Presença salva com sucesso!');
  await it.page.locator('culto-check-in').waitFor({ state: 'detached' });
  const { idCulto, id, ...resto } = await corpo('/culto/save-presenca', 3);
  assert.deepEqual([Number(idCulto), Number(id)], [4, 1]);
  assert.deepEqual(resto, { dataInicio: hoje().dataInicio, pessoa: null, canUpdate: false });
});

test('a steward checks in members of the institution, and nobody on a refused comparison', async () => {
  hoje().presentes.push(5);
  await abrirCultos('lider');
  await abrirCulto();
  await ler(cracha(13, 2));
  await recusado('Instituição inválida');
  await ler('9999');
  await recusado('Código inválido');
  it.platform.api.modos = [{ modo: 'recusar', caminho: '/instituicao/compare-instituicoes' }];
  await ler(cracha(13));
  await recusado('Instituição inválida');
  it.platform.api.modos = [];
  assert.equal(it.sent('/culto/save-presenca').length, 0);
  await ler(cracha(13));
  await visto('Presença salva com sucesso!');
  assert.deepEqual((await corpo('/culto/save-presenca')).pessoa, { idPessoa: 13 });
  assert.ok(hoje().presentes.includes(13));
});

test('a leader filters, and records who came to an occurrence that has no record yet', async () => {
  await abrirCultos('lider');
  await botao('Filtrar').click();
  await choose(it.page, 'Tipo', 'Oração');
  await it.page.locator('page-culto-filtro').getByRole('button', { name: 'Filtrar' }).click();
  await it.page.locator('page-culto-filtro').waitFor({ state: 'detached' });
  const [antes, depois] = [await corpo('/culto/buscar-filtro'), await corpo('/culto/buscar-filtro', 2)];
  assert.equal((Date.parse(antes.dataFim) - Date.parse(antes.dataInicio)) / 86_400_000, 30);
  assert.deepEqual({ ...depois, tipo: Number(depois.tipo) }, { ...antes, tipo: 2 });

  await abrirCulto('Quarta de Oração');
  assert.equal(await botao('Nova Anotação').count(), 0);
  await botao('Presentes Culto').click();
  assert.deepEqual(await corpo('/culto/presenca-liderados'), { idCulto: 0 });
  const beatriz = topo().getByRole('switch', { name: 'Beatriz Ferreira Lima' });
  it.platform.api.modos = [{ modo: 'recusar', caminho: '/culto/save-presenca' }];
  await beatriz.click();
  await visto('Não foi salvo');
  await becomes(() => beatriz.isChecked(), false);
  assert.equal(await it.page.getByText('Presença salva com sucesso!').count(), 0);
  it.platform.api.modos = [];
  await beatriz.click();
  await visto('Presença salva com sucesso!');
  await topo().getByRole('switch', { name: 'Lucas Souza' }).click();
  const [primeira, segunda] = [await corpo('/culto/save-presenca', 2), await corpo('/culto/save-presenca', 3)];
  assert.deepEqual([primeira.id, primeira.pessoa.presenca, primeira.canUpdate, Number(segunda.id)], [0, null, true, 4]);
  await voltar('page-culto-lista-presenca');
  await botao('Nova Anotação').waitFor();
  assert.deepEqual(it.platform.dados.cultosAgenda[3]?.presentes, [1, 7]);
});

test('a refused filter leaves its reason and the retry in place of the rows; a lost one leaves the rows', async () => {
  const culto = topo().getByText('Um coração agradecido').first();
  async function filtrar(modo: 'falhar' | 'recusar') {
    it.platform.api.modos = [{ modo, caminho: '/culto/buscar-filtro' }];
    await botao('Filtrar').click();
    await it.page.locator('page-culto-filtro').getByRole('button', { name: 'Filtrar' }).click();
    await it.page.locator('page-culto-filtro').waitFor({ state: 'detached' });
    await botao('Tentar novamente').waitFor();
  }
  await abrirCultos('lider');
  await culto.waitFor();
  await filtrar('falhar');
  assert.ok(await culto.isVisible());
  await filtrar('recusar');
  await topo().locator('list-end').getByText(recusada).waitFor();
  assert.equal(await culto.count(), 0);
  it.platform.api.modos = [];
  await botao('Tentar novamente').click();
  await culto.waitFor();
});

test('a leader who comes without the record’s id sees who is already present', async () => {
  hoje().presentes.push(1);
  await it.open('CultoDetalhesPage', { idCulto: 4, dataInicio: hoje().dataInicio, idCultoAgenda: 0 }, 'lider');
  await botao('Presentes Culto').click();
  await topo().getByRole('switch', { name: 'Beatriz Ferreira Lima', checked: true }).waitFor();
  await voltar('page-culto-lista-presenca');
  await topo().locator('culto-encarregados app-pessoa', { hasText: 'Beatriz' }).waitFor();
});

test('a presence that another leader has marked meanwhile is not undone', async () => {
  await it.open('CultoListaPresencaPage', { idCulto: 4, id: 1, dataInicio: hoje().dataInicio }, 'lider');
  const beatriz = topo().getByRole('switch', { name: 'Beatriz Ferreira Lima' });
  await beatriz.waitFor();
  hoje().presentes.push(1);
  await beatriz.click();
  await it.request('/culto/presenca-liderados', 2);
  await topo().getByRole('switch', { name: 'Lucas Souza' }).click();
  await visto('Presença salva com sucesso!');
  assert.ok(hoje().presentes.includes(1));
});

test('a second try doesn’t undo a presence whose answer was lost', async () => {
  await abrirCultos('lider');
  await abrirCulto('Quarta de Oração');
  await botao('Presentes Culto').click();
  await it.page.route('**/culto/save-presenca', async (route) => {
    await route.fetch();
    await route.abort();
  });
  const beatriz = topo().getByRole('switch', { name: 'Beatriz Ferreira Lima' });
  await beatriz.click();
  await visto('Não foi salvo');
  await it.page.unroute('**/culto/save-presenca');
  await beatriz.click();
  await it.request('/culto/presenca-liderados', 2);
  await topo().getByRole('switch', { name: 'Lucas Souza' }).click();
  await visto('Presença salva com sucesso!');
  await becomes(() => beatriz.isChecked());
  assert.deepEqual(it.platform.dados.cultosAgenda[3]?.presentes, [1, 7]);
});

for (const [sheet, culto, entrada, operacao] of [
  ['the leader’s list', undefined, 'Presentes Culto', '/culto/save-presenca'],
  ['the list whose first save creates the record', 'Quarta de Oração', 'Presentes Culto', '/culto/save-presenca'],
  ['the stewards’ list', undefined, 'Lista de Presença', '/culto/confirmar-presenca'],
] as const)
  test(`${sheet}, opened again during a slow save, shows that mark`, async () => {
    await abrirCultos('lider');
    await abrirCulto(culto);
    const soltar = it.hold(operacao);
    const lista = it.page.locator('page-culto-lista-presenca, page-culto-lista-presenca-encarregados');
    await botao(entrada).click();
    await topo().getByRole('switch', { name: 'Beatriz Ferreira Lima', checked: false }).click();
    await it.request(operacao);
    await it.page.keyboard.press('Escape');
    await lista.waitFor({ state: 'detached' });
    await botao(entrada).click();
    await lista.locator('page-cover').waitFor();
    soltar();
    await topo().getByRole('switch', { name: 'Beatriz Ferreira Lima', checked: true }).waitFor();
  });

test('a bare false confirms no duty', async () => {
  it.reply('/culto/confirmar-presenca', false);
  await abrirCultos('membro');
  await topo().locator('ion-segment-button', { hasText: 'Notificações' }).click();
  const aviso = topo().locator('ion-card', { hasText: 'Culto de Gratidão' });
  await aviso.getByRole('button', { name: 'Confirmar Presença' }).click();
  await visto('Não foi possível concluir');
  assert.equal(await aviso.getByRole('button').count(), 2);
});

test('the coordinator takes the stewards’ attendance by switch and by badge', async () => {
  await abrirCultos('lider');
  await abrirCulto();
  await botao('Lista de Presença').click();
  await topo().getByRole('switch', { name: 'Beatriz Ferreira Lima' }).click();
  await visto('Presença salva com sucesso!');
  assert.equal((await corpo('/culto/confirmar-presenca')).presenca, '1');
  await ler(cracha(3));
  await visto('Esta pessoa não está na escala');
  await cameraOff(it.page);
  await ler(cracha(13));
  await topo().getByRole('switch', { name: "Camila D'Ávila", checked: true }).waitFor();
  assert.equal((await corpo('/culto/presenca-encarregado-barcode', 2)).idPessoa, 13);
});

test('a search that was on its way while a mark was saved doesn’t take it back', async () => {
  const pronta = (ms: number) => new Promise((done) => setTimeout(done, ms));
  await it.open('CultoListaPresencaEncarregadosPage', { id: 1 }, 'lider');
  const antonio = topo().getByRole('switch', { name: 'Antônio Barbosa' });
  await antonio.waitFor();
  it.reply('/culto/buscar-encarregados', async (_, own) => {
    const antes = structuredClone(await own());
    await pronta(500);
    return antes;
  });
  await topo().getByRole('searchbox').fill('Ant');
  await it.request('/culto/buscar-encarregados', 3);
  await antonio.click();
  await visto('Presença salva com sucesso!');
  await topo().getByText('Beatriz').waitFor({ state: 'detached' });
  assert.ok(await antonio.isChecked());
});

test('staff grant the right to scan and remove a steward; a refusal changes nothing', async () => {
  await abrirCultos('equipe');
  await abrirCulto();
  const linha = topo().locator('culto-encarregados app-pessoa', { hasText: 'Beatriz' });
  const escolher = async (...nomes: string[]) => {
    await linha.click();
    for (const nome of nomes) await responder(nome);
  };
  it.platform.api.modos = ['salvar-permissao-leitura-qr-code', 'remover-pessoa'].map((nome) => ({
    modo: 'recusar',
    caminho: `/culto/${nome}`,
  }));
  await escolher('Leitura QR Code', 'Não');
  await visto('Erro ao salvar configuração');
  await escolher('Remover', 'Sim', 'OK');
  it.platform.api.modos = [];
  await escolher('Leitura QR Code');
  await it.page.getByRole('alertdialog').waitFor();
  await it.page.keyboard.press('Escape');
  await it.page.locator('ion-alert').waitFor({ state: 'detached' });
  await escolher('Leitura QR Code', 'Sim');
  await linha.getByRole('img', { name: 'Leitura QR Code' }).waitFor();
  const enviadas = it.sent('/culto/salvar-permissao-leitura-qr-code');
  assert.deepEqual(
    enviadas.map(({ body }) => body.permissaoLeituraQrcode),
    [false, true],
  );
  await escolher('Remover', 'Sim');
  await linha.waitFor({ state: 'detached' });
  assert.equal((await corpo('/culto/remover-pessoa', 2)).pessoa.pessoaFuncoesEspec.funcao, 'Recepção');
});

test('an article’s link opens its service', async () => {
  await it.open('NoticiaDetalhesPage', { id: 504 });
  await topo().locator('conteudo-adicional').getByText('Links').click();
  await topo().getByText('Próxima celebração').click();
  await it.page.locator('page-culto-detalhes').getByText('Casa aberta').waitFor();
  assert.equal((await it.request('/culto/get-culto-agenda')).query['idCultoAgenda'], '0');
  assert.equal(it.sent('/culto/buscar-encarregados').length, 0);
});
