import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Route } from 'playwright-core';
import { barriers, flaws } from '../audit.ts';
import { becomes, choose, phone, uncovered } from '../harness.ts';
import { naTela, noTopo } from '../passos.ts';

// The summary waits for the meeting's day, which phone and platform have to agree on.
const it = phone({ timezoneId: Intl.DateTimeFormat().resolvedOptions().timeZone });

const { fechada, modo, responder, texto } = naTela(it);
const { botao, campo, topo } = noTopo(it);
const chave = (nome: string | RegExp) => topo().getByRole('switch', { name: nome });
const titulo = (nome: string) => topo().getByRole('heading', { name: nome, exact: true }).waitFor();
const reuniao = (id: number) => it.platform.dados.reunioes.find((uma) => uma.id === id)!;

async function verRecusa() {
  await it.page.locator('ion-alert', { hasText: 'Operação recusada' }).waitFor();
  it.platform.api.modos = [];
  await responder('OK');
}

async function gerenciar() {
  await it.start('lider');
  await it.page.getByRole('button', { name: /Meus grupos/ }).click();
  await botao(/Casais da Consolação/).click();
  await it.page.locator('ion-segment-button', { hasText: 'Gerenciar' }).click();
}

test('a leader takes the whole attendance and writes the summary', async () => {
  await gerenciar();
  await botao('Presença Participantes').click();
  await chave('Beatriz').click();
  // The whole row is the switch.
  await topo()
    .locator('pessoa-switch', { hasText: 'Camila' })
    .click({ position: { x: 110, y: 34 } });
  await texto('Presença salva com sucesso!').waitFor();
  const { body } = await it.request('/grupo/presenca');
  assert.deepEqual(
    [Number(body.idProjeto), body.tipo, { ...body.pessoa, id: Number(body.pessoa.id) }],
    [7, '1', { id: 1, nome: 'Beatriz Ferreira Lima', foto: 'retrato-1.svg', presenca: '1' }],
  );
  await botao('Próximo').click();

  await chave('Henrique').click();
  await botao('Próximo').click();

  await botao('Adicionar Esporádico').click();
  await botao('Selecionar Esporádico').click();
  await botao(/Alexandre/).click();
  modo('recusar', '/grupo/salvar-esporadico');
  await botao('Salvar').click();
  await verRecusa();
  await botao('Salvar').click();
  await botao(/Opções: Alexandre/).waitFor();
  await botao('Adicionar Esporádico').click();
  await botao('Criar Esporádico').click();
  await topo().getByLabel(/^Nome/).fill('Zélia Prado');
  await topo().locator('dynamic-form ion-button').last().click();
  await titulo('Zélia Prado');
  await botao('Salvar').click();
  await botao(/Opções: Zélia/).waitFor();
  for (const recusa of [true, false]) {
    if (recusa) modo('recusar', '/grupo/remover-esporadico');
    await botao(/Opções: Alexandre/).click();
    await it.page.locator('ion-action-sheet').getByText('Remover').click();
    await it.page.locator('ion-alert').getByText('Sim').click();
    if (recusa) await verRecusa();
  }
  await botao(/Opções: Alexandre/).waitFor({ state: 'detached' });
  await botao('Próximo').click();

  await texto('Total de Participantes: 4').waitFor();
  await uncovered(it.page);
  await botao('Salvar').click();
  await texto(/salva-la como 'agendada'/).waitFor();
  await responder('Não');
  await choose(it.page, 'Status', 'Cancelado');
  await botao('Salvar').click();
  await responder('Entendi');
  await choose(it.page, 'Status', 'Realizado');
  await campo('Resumo').fill('Noite boa');
  await campo('Alimentos Doados (Kg)').fill('2.5');
  await chave('Houve Oferta?').click();
  await campo('Valor da Oferta').pressSequentially('123450');
  modo('recusar', '/reuniao/7/resumo');
  await botao('Salvar').click();
  await verRecusa();
  await botao('Salvar').click();
  await texto('Observação da reunião atualizado com sucesso!').waitFor();
  const { status, numCriancas, quilos_doados, idPossuiCusto, oferta, valorOferta, tema } = (
    await it.request('/reuniao/7/resumo', 2)
  ).body;
  assert.deepEqual(
    [status, numCriancas, quilos_doados, idPossuiCusto, oferta, valorOferta, tema],
    [1, '', '2.5', true, true, '1.234,50', reuniao(7).tema],
  );
  assert.deepEqual(reuniao(7).presentes, { membros: [1, 13], visitantes: [46] });
  assert.equal(reuniao(7).custo, 123450);
  // The group has moved on to its next meeting.
  await topo().getByText(reuniao(8).tema).waitFor();
});

test('tonight’s attendance opens though a colleague has closed the meeting; a day later the next one is named first', async () => {
  const { clock } = it.page;
  await clock.install({ time: new Date(`${reuniao(7).data}T21:00`) });
  await gerenciar();
  await botao('Presença Participantes').waitFor();
  reuniao(7).status = 1;
  await clock.fastForward('10:00');
  await botao('Presença Participantes').click();
  await chave('Beatriz').click();
  assert.equal(Number((await it.request('/grupo/presenca')).body.idProjeto), 7);
  await botao('Voltar').click();
  await fechada('folha-presenca');
  await clock.fastForward('22:00:00');
  await botao('Presença Participantes').click();
  await texto(/^Próxima Reunião: /).waitFor();
  assert.equal(it.sent('/reuniao/8/membros').length, 0);
});

test('a summary keeps what others have entered meanwhile, and what was typed if that cannot be read', async () => {
  await it.open('GrupoResumoPage', { idReuniao: 7 }, 'lider');
  await campo('Resumo').fill('Noite boa');
  Object.assign(reuniao(7), { idPossuiCusto: 1, custo: 15_000 });
  modo('recusar', '/reuniao/7');
  await botao('Salvar').click();
  await responder('OK');
  modo();
  await botao('Salvar').click();
  await texto('Observação da reunião atualizado com sucesso!').waitFor();
  assert.deepEqual([reuniao(7).resumo, reuniao(7).custo], ['Noite boa', 15_000]);
});

test('an offering in pesos has the two decimals with which the platform takes it', async () => {
  it.platform.dados.instituicoes[0]!.config.currencySymbol = 'CLP';
  Object.assign(reuniao(7), { idPossuiCusto: 1, custo: 1_500_000 });
  await it.open('GrupoResumoPage', { idReuniao: 7 }, 'lider');
  const valor = campo('Valor da Oferta');
  await becomes(() => valor.inputValue(), '15.000,00');
  await valor.fill('2000000');
  assert.equal(await valor.inputValue(), '20.000,00');
  await botao('Salvar').click();
  assert.equal((await it.request('/reuniao/7/resumo')).body.valorOferta, '20.000,00');
});

test('thirty quick flips on a slow network end on the platform as they stand on the screen', async () => {
  await it.open('GrupoParticipantesPresencaPage', { idReuniao: 7 }, 'lider');
  const presas: (() => void)[] = [];
  let presa = true;
  it.reply('/grupo/presenca', async (_pedido, propria) => {
    if (presa) await new Promise<void>((soltar) => presas.push(soltar));
    return propria();
  });
  await chave('Beatriz').waitFor();
  for (let i = 0; i < 30; i++)
    await topo()
      .getByRole('switch')
      .nth((i * i) % 7)
      .click();
  const ligadas = await topo().locator('pessoa-switch:has([aria-checked=true]) h2').allInnerTexts();
  await botao('Próximo').click();
  await texto('Salvando').waitFor();
  presa = false;
  for (const soltar of presas.reverse()) soltar();
  await it.page.locator('ion-modal').waitFor({ state: 'detached' });
  const presentes = it.platform.dados.pessoas.filter(({ id }) => reuniao(7).presentes.membros.includes(id));
  assert.ok(ligadas.length);
  assert.deepEqual(presentes.map(({ nome }) => nome).sort(), ligadas.map((nome) => nome.trim()).sort());
});

test('a switch that was not saved goes back, is marked, and holds the next step up', async () => {
  await it.open('GrupoParticipantesPresencaPage', { idReuniao: 7 }, 'lider');
  const marca = (nome: string) => topo().locator('pessoa-switch', { hasText: nome }).locator('.erro');
  modo('falhar', '/grupo/presenca');
  await chave('Beatriz').click();
  await marca('Beatriz').waitFor();
  it.platform.api.modos = [];
  let resolve!: (reply: object) => void;
  const promise = new Promise((done) => (resolve = done));
  it.reply('/grupo/presenca', () => promise);
  await chave('Camila').click();
  await botao('Próximo').click();
  await texto('Salvando').waitFor();
  resolve({ error: true, message: 'Reunião encerrada' });
  await marca('Camila').waitFor();
  await responder('Cancelar');
  await uncovered(it.page);
  assert.equal(await topo().locator('ion-toggle[aria-checked=true]').count(), 0);
  assert.equal(await texto('Presença salva com sucesso!').count(), 0);
  assert.deepEqual([...(await flaws(it.page)), ...(await barriers(it.page))], []);
});

test('with no network every switch goes back, however soon its save fails', async () => {
  await it.open('GrupoParticipantesPresencaPage', { idReuniao: 7 }, 'lider');
  await chave('Beatriz').waitFor();
  await it.page.evaluate(() => {
    // Failed before the next drawing.
    XMLHttpRequest.prototype.send = function () {
      this.dispatchEvent(new ProgressEvent('error'));
    };
    window.fetch = () => Promise.reject(new TypeError('Failed to fetch'));
  });
  await chave('Beatriz').click();
  await texto('Não foi salvo').waitFor();
  await topo().getByRole('switch', { name: 'Beatriz', checked: false }).waitFor();
});

test('a sheet that is left and opened again shows the saves that were still on their way', async () => {
  await gerenciar();
  const soltar = it.hold('/grupo/presenca');
  await botao('Presença Participantes').click();
  await chave('Beatriz').click();
  await botao('Voltar').click();
  await it.page.locator('folha-presenca').waitFor({ state: 'detached' });
  await botao('Presença Participantes').click();
  await botao('Próximo').click({ trial: true });
  soltar();
  await topo().getByRole('switch', { name: 'Beatriz', checked: true }).waitFor();
});

test('the next step is held up with the failed row in sight, however long the sheet', async () => {
  const pessoas = Array.from({ length: 30 }, (_, i) => ({ id: i + 1, nome: `Pessoa ${i + 1}` }));
  it.reply('/reuniao/7/membros', { pessoas });
  let resolve!: (reply: object) => void;
  const promise = new Promise((done) => (resolve = done));
  it.reply('/grupo/presenca', () => promise);
  await it.open('GrupoParticipantesPresencaPage', { idReuniao: 7 }, 'lider');
  await chave('Pessoa 30').click();
  await chave(/^Pessoa 1$/).scrollIntoViewIfNeeded();
  await botao('Próximo').click();
  await texto('Salvando').waitFor();
  resolve({ error: true });
  await uncovered(it.page);
  await texto('Não foi salvo').waitFor();
  assert.ok((await texto('Não foi salvo').boundingBox())!.y < 740);
});

test('a mark that failed among accepted ones leaves one toast, and is named before the leader may go on', async () => {
  const pessoas = Array.from({ length: 30 }, (_, i) => ({ id: i + 1, nome: `Pessoa ${i + 1}` }));
  it.reply('/reuniao/7/membros', { pessoas });
  const pedidos: Route[] = [];
  await it.page.route('**/grupo/presenca', (route) => void pedidos.push(route));
  await it.open('GrupoParticipantesPresencaPage', { idReuniao: 7 }, 'lider');
  for (const n of [2, 3, 4, 30]) await chave(new RegExp(`^Pessoa ${n}$`)).click();
  await becomes(async () => pedidos.length, 4);
  await pedidos[0]!.abort();
  await texto('Conexão perdida, tente mais tarde.').waitFor();
  for (const pedido of pedidos.slice(1)) await pedido.fulfill({ json: { success: true } });
  await texto('Presença salva com sucesso!').waitFor();

  await botao('Próximo').click();
  await texto('Não foi salvo: Pessoa 2').waitFor();
  assert.equal(await it.page.locator('ion-toast').count(), 1);
  assert.equal(await texto('Conexão perdida, tente mais tarde.').count(), 0);
  await responder('Cancelar');
  assert.ok((await texto('Não foi salvo').boundingBox())!.y > 0);
  await botao('Próximo').click();
  await responder('Continuar');
  await it.page.locator('folha-presenca').waitFor({ state: 'detached' });
});

test('a meeting is created and edited, but never saved without having been loaded', async () => {
  await gerenciar();
  await botao('Gerenciar Reuniões').click();
  await botao('Adicionar Nova Reunião').click();
  await campo('Responsável').fill('Patrícia');
  await campo('Lição').fill('Esperança');
  for (const nome of ['Data', 'Hora Início', 'Hora Fim']) {
    await becomes(() => botao('Salvar').isDisabled());
    await topo().locator('app-field', { hasText: nome }).locator('[field]').click();
    await botao('Confirmar').click();
    await it.page.locator('wheels-dialog').waitFor({ state: 'detached' });
  }
  modo('recusar', '/grupo/salvar-reuniao');
  await botao('Salvar').click();
  await verRecusa();
  await botao('Salvar').click();
  const { data, horaInicio, horaFim, idGrupo, ...resto } = (await it.request('/grupo/salvar-reuniao', 2)).body;
  assert.match(`${data} ${horaInicio} ${horaFim} ${idGrupo}`, /^\d{4}-\d\d-\d\d \d\d:\d\d \d\d:\d\d 1$/);
  assert.deepEqual(resto, { responsavel: 'Patrícia', tema: 'Esperança', idProjetoTipo: 7, observacao: '' });

  await botao(/Esperança/).click();
  const { id } = it.platform.dados.reunioes.at(-1)!;
  modo('recusar', `/reuniao/${id}`);
  await botao('Editar Reunião').click();
  await botao('Tentar novamente').waitFor();
  assert.equal(await botao('Salvar').count(), 0);
  it.platform.api.modos = [];
  await botao('Tentar novamente').click();
  await campo('Responsável').fill('Lucas');
  await uncovered(it.page);
  await botao('Salvar').click();
  await titulo('Lucas');
  await topo().getByRole('img', { name: 'Agendado' }).waitFor();
  assert.deepEqual([reuniao(id).responsavel, reuniao(id).data], ['Lucas', data]);
});

test('a meeting held long ago is only shown', async () => {
  reuniao(1).resumo = '<b>Amém</b>';
  await it.open('GrupoGerenciarReunioesPage', { idGrupo: 1, tipo: 'grupo' }, 'lider');
  await botao(/Visualizar/)
    .last()
    .click();
  await botao('Participantes').click();
  await chave('Beatriz').waitFor();
  await becomes(() => chave('Beatriz').isDisabled());
  await botao('Próximo').click();
  await botao('Reunião').click();
  await topo().locator('ion-input input:disabled').first().waitFor();
  assert.equal(await botao(/Salvar|Calendário/).count(), 0);
  await botao('Voltar').click();
  await botao('Observação da Reunião').click();
  await campo('Resumo').click();
  await topo().locator('.conteudo').getByText('<b>Amém</b>').waitFor();
});

for (const [como, limitado, esperado] of [
  ['at its full size', false, [4800, 3600]],
  ['as large as the browser can draw it', true, [4096, 3072]],
] as const) {
  test(`a camera’s photo goes ${como}`, async () => {
    await it.open('GrupoAdmImagemAddPage', { idGrupo: 7 }, 'lider');
    const tirada = await it.page.evaluate((limitado) => {
      const canvas = Object.assign(document.createElement('canvas'), { width: 4800, height: 3600 });
      const foto = canvas.toDataURL('image/jpeg');
      const { getContext } = HTMLCanvasElement.prototype;
      if (limitado)
        HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, tipo: string) {
          return this.width * this.height > 4096 ** 2 ? null : getContext.call(this, tipo);
        } as typeof getContext;
      return foto.split(',')[1]!;
    }, limitado);
    const escolha = it.page.waitForEvent('filechooser');
    await botao('Camera').click();
    await (await escolha).setFiles({ name: 'foto.jpg', mimeType: 'image/jpeg', buffer: Buffer.from(tirada, 'base64') });
    const { foto } = (await it.request('/grupo/upload-foto')).body;
    const medidas = await it.page.evaluate(async (src) => {
      const image = Object.assign(new Image(), { src });
      await image.decode();
      return [image.width, image.height];
    }, foto);
    assert.deepEqual(medidas, esperado);
  });
}

test('a photo survives a lost upload, and can be removed', async () => {
  await it.open('GrupoAdmImagemPage', { idGrupo: 7 }, 'lider');
  await botao('Nova Foto').click();
  modo('falhar', '/grupo/upload-foto');
  const buffer = await it.page.screenshot();
  const escolha = it.page.waitForEvent('filechooser');
  await botao('Galeria').click();
  await (await escolha).setFiles({ name: 'foto.png', mimeType: 'image/png', buffer });
  await botao('Tentar novamente').waitFor();
  it.platform.api.modos = [];
  await botao('Tentar novamente').click();
  const { foto, ...resto } = (await it.request('/grupo/upload-foto', 2)).body;
  assert.match(foto, /^data:image\/png;base64,\/9j\//);
  assert.deepEqual(resto, { idReuniao: 7 });
  await it.page.waitForFunction(
    () => document.querySelector<HTMLImageElement>('page-grupo-adm-imagem img')?.naturalHeight === 300,
  );
  await botao('Remover').click();
  await responder('Sim');
  await botao('Remover').waitFor({ state: 'detached' });
  assert.ok(!it.platform.dados.reunioesFotos.some(({ idReuniao }) => idReuniao === 7));
});
