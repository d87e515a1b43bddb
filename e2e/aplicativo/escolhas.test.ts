// What every select, date and form keeps to, each on a page that once lacked it.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { becomes, choose, phone, uncovered } from '../harness.ts';
import { naTela, noTopo } from '../passos.ts';

const it = phone();
const { responder, ver, fechada, modo } = naTela(it);
const { botao, topo } = noTopo(it);
const field = (label: string) => topo().locator('app-field', { hasText: new RegExp(`^\\s*${label}`) });

async function confirmarSemEscolher(select: ReturnType<typeof field>) {
  await select.click();
  await it.page.getByRole('radio').first().waitFor();
  assert.equal(await it.page.getByRole('radio', { checked: true }).count(), 0);
  await responder('Confirmar');
}

/** Wholly between the header and the footer. */
async function emVista(mensagem: ReturnType<typeof field>) {
  await becomes(() =>
    mensagem.evaluate((um) => {
      const [dela, conteudo] = [um, um.closest('ion-content')!].map((caixa) => caixa.getBoundingClientRect());
      return dela!.top >= conteudo!.top && dela!.bottom <= conteudo!.bottom;
    }),
  );
}

test('"Confirmar" with nothing marked keeps a grade that is none of the options', async () => {
  it.reply('/evento-api/get-notas-participante', [{ id: 130, nome: 'Questionário', valor: '10', nota: 750 }]);
  it.reply('/evento-api/salvar-notas-participante', true);
  await it.open('EncontroNotaPessoaPage', { idEncontro: 12, participante: { idPessoa: 1, nome: 'Beatriz' } }, 'equipe');
  const nota = topo().locator('ion-select');
  await confirmarSemEscolher(nota);
  await nota.getByText('7.5').waitFor();
  await botao('Salvar').click();
  assert.equal((await it.request('/evento-api/salvar-notas-participante')).body.atividades[0].nota, 7.5);
});

test('"Confirmar" with nothing marked leaves a form its empty text', async () => {
  await it.open('HistoricoPage', { idMda: 2 }, 'lider');
  await field('Data').locator('[field]').click();
  await it.page.locator('wheels-dialog').getByRole('button', { name: 'Confirmar' }).click();
  await fechada('wheels-dialog');
  await topo().getByRole('textbox', { name: 'Resumo' }).fill('Conversamos');
  await topo().getByText('Vincular Ocorrência').click();
  await confirmarSemEscolher(field('Ocorrência').locator('ion-select'));
  await botao('Salvar').click();
  assert.equal((await it.request('/mda/salvar-historico')).body.ocorrencia, '');
});

for (const [nome, page, params, rotulo, operacao, enviados] of [
  [
    'a child’s kinship',
    'OvelhinhasEditarFamiliarPage',
    { pessoa: { id: 4, nome: 'Júlia', idParentesco: 2, nascimento: '2018-03-01' } },
    'Parentesco',
    '/ovelhinhas/update-pessoa',
    { idParentesco: 2 },
  ],
  [
    'a group’s type and status',
    'GrupoAdmDadosPage',
    { id: 1, tipo: '1' },
    'Tipo',
    '/grupo/salvar-grupo',
    { tipo: 99, idStatus: 98 },
  ],
  [
    'a link’s day and frequency',
    'MdaPessoaAddPage',
    {
      pessoa: { id: 5 },
      mda: {
        ...{ id: 1, idMdaTipo: 1, created_at: '2024-05-10', discipuloBasic: { id: 1, nome: 'Beatriz' } },
        ...{ horarioInicio: '1930', diaSemana: 8, frequenciaDias: 15 },
      },
      mdaVinculo: 'DISCIPULO',
    },
    'Acontece a Cada',
    '/mda/salvar-vinculo',
    { diaSemana: 8, frequenciaDias: 15 },
  ],
] as const)
  test(`${nome}: what is none of the options goes back as it came`, async () => {
    const grupo = { id: 1, idGrupoTipo: 99, nome: 'Célula', idStatus: 98, dataCriacao: '2024-05-01' };
    it.reply('/grupo/buscar-grupo', grupo);
    it.reply(operacao, {});
    await it.open(page, params, 'equipe');
    await field(rotulo).locator('ion-select-option').first().waitFor({ state: 'attached' });
    await botao('Salvar').click();
    const { body } = await it.request(operacao);
    const enviado = body.pessoa ?? body;
    assert.deepEqual(Object.fromEntries(Object.keys(enviados).map((chave) => [chave, enviado[chave]])), enviados);
  });

const acompanhamento = {
  ...{ id: 3, tipo: 1, idCategoria: 1, idAcompanhamentoOperacao: 1, idAcompanhamentoStatus: 99, restrito: '0' },
  ...{ datahora: '2024-05-10 14:00:00', dataHoraFim: '2024-05-10 15:00:00' },
};

test('a status that the form does not offer is asked for anew when a follow-up is forwarded', async () => {
  modo('falhar', '/acompanhamento/get-dados-basicos');
  await it.open('AcompanhamentoAddPage', { acompanhamento, isAcompanhamento: true }, 'equipe');
  await botao('Tentar novamente').waitFor();
  await botao('Próximo').click();
  await emVista(field('Hora Inicio').getByText('Campo Obrigatório'));
  // It stands while there are no options.
  assert.equal(await field('Status').getByText('Campo Obrigatório').count(), 0);
  modo();
  await botao('Tentar novamente').click();
  await uncovered(it.page);
  await botao('Próximo').click();
  await emVista(field('Status').getByText('Campo Obrigatório'));
  await choose(it.page, 'Status', 'Agendado');
  await field('Status').getByText('Campo Obrigatório').waitFor({ state: 'detached' });
  // Only the times are missing now, beneath the fold; and again at the next try.
  for (let vez = 0; vez < 2; vez++) {
    await field('Categoria').evaluate((um) => um.scrollIntoView());
    await botao('Próximo').click();
    await emVista(field('Hora Inicio').getByText('Campo Obrigatório'));
  }
});

for (const [nome, tipo, editaDetalhes] of [
  ['the edit of an open follow-up', 1, 1],
  ['a locked select', 2, 0],
] as const)
  test(`${nome} keeps a status that is not offered`, async () => {
    it.platform.dados.instituicoes[0]!.configPortalAplicativo![213] = editaDetalhes;
    it.reply('/acompanhamento/salvar-acompanhamento-detalhes', {});
    await it.open('AcompanhamentoAddPage', { acompanhamento: { ...acompanhamento, tipo } }, 'equipe');
    await uncovered(it.page);
    await botao('Salvar').click();
    const { body } = await it.request('/acompanhamento/salvar-acompanhamento-detalhes');
    assert.equal(Number(body.acompanhamento.idAcompanhamentoStatus), 99);
  });

test('the message of a form’s last field comes out from under the footer', async () => {
  const pessoa = { id: 4, nome: 'Júlia', idParentesco: 3, nascimento: '2018-03-01', cpf: '52998224725' };
  await it.open('OvelhinhasEditarFamiliarPage', { pessoa }, 'membro');
  await topo().getByRole('checkbox', { name: 'Necessidades Alimenticia' }).click();
  await topo()
    .locator('.foto')
    .evaluate((um) => um.scrollIntoView());
  await botao('Salvar').click();
  await ver('As necessidades alimentícias devem ser informadas');
  await emVista(topo().getByText('As necessidades alimentícias devem ser informadas'));
});

for (const [page, limpar] of [
  ['HistoricoEventosFiltroPage', 0],
  ['AcompanhamentoFiltroPage', 0],
  ['AcompanhamentoFiltroHistoricoPage', 1],
] as const)
  test(`the dates of ${page} ${limpar ? 'can' : 'cannot'} be cleared`, async () => {
    await it.open(page, { filtro: { dataInicio: '2024-05-01', dataFim: '2024-05-31' } }, 'equipe');
    await field('Data Fim').locator('[field]').click();
    const rodas = it.page.locator('wheels-dialog');
    await rodas.getByRole('button', { name: 'Confirmar' }).waitFor();
    assert.equal(await rodas.getByRole('button', { name: 'Limpar' }).count(), limpar);
  });
