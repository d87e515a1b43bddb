import assert from 'node:assert/strict';
import { test } from 'node:test';
import { barriers } from '../audit.ts';
import { becomes, phone, uncovered } from '../harness.ts';
import { naTela } from '../passos.ts';

const it = phone();
const { botao, responder } = naTela(it);
const sair = (pagina: string) => it.page.locator(pagina).getByRole('button', { name: 'Voltar', exact: true }).click();
const caixa = (name: string) => it.page.getByRole('checkbox', { name });

async function pergunta(numero: number) {
  await it.page.getByText(`Pergunta Número ${numero}`).waitFor();
  await uncovered(it.page);
}

/** Whether ids are numbers or text is the platform's affair. */
const corpos = (operacao: string) =>
  it.sent(operacao).map(({ body }) => JSON.parse(JSON.stringify(body).replace(/"(\d+)"/g, '$1')));

test('a poll is started, left in the middle, and finished later', async () => {
  const { page } = it;
  await it.start('membro');
  await botao('Comunidade').click();
  await botao('Enquetes').click();
  await botao(/Retiro de famílias.*4 Perguntas.*Não Respondido/).click();
  await botao('INICIAR ENQUETE').click();
  await pergunta(1);
  for (const nome of ['VOLTAR', 'PRÓXIMA']) await becomes(() => botao(nome).isDisabled());
  assert.equal(await botao('Pular Pergunta').count(), 0);
  assert.deepEqual(await barriers(page), []);
  await page.getByRole('radio', { name: 'Em um sítio na serra' }).click();
  await botao('PRÓXIMA').click();
  await pergunta(2);
  await sair('page-enquete-perguntas');

  await botao(/Retiro de famílias.*Em Andamento/).click();
  await pergunta(2);
  await page.getByText('Selecione até 2 alternativas e clique em Próxima').waitFor();
  await caixa('Fogueira').click();
  await caixa('Trilha').click();
  await page.getByRole('checkbox', { name: 'Tempo livre', disabled: true }).waitFor();
  await botao('PRÓXIMA').click();
  await pergunta(3);
  await caixa('Carona').click();
  await botao('PRÓXIMA').click();
  await pergunta(4);
  await botao('VOLTAR').click();
  await botao('Sim').click();
  await pergunta(3);
  assert.equal(await page.getByRole('checkbox', { checked: true }).count(), 0);
  await botao('Pular Pergunta').click();
  await botao('Sim').click();
  await pergunta(4);
  assert.deepEqual(await barriers(page), []);
  await page.getByRole('textbox').fill(' Descanso ');
  await botao('PRÓXIMA').click();

  await page.getByText('Enquete Finalizada').waitFor();
  assert.match(
    await page.locator('page-enquete-resultado').innerText(),
    /Trilha\s+Fogueira\s+3 - Em que você pode ajudar\?\s+4 - .*\s+Descanso/,
  );
  assert.deepEqual(corpos('/enquete/responder-pergunta'), [
    { idEnquete: 1, tipo: 1, pergunta: 11, resposta: [111] },
    { idEnquete: 1, tipo: 2, pergunta: 12, resposta: [122, 125] },
    { idEnquete: 1, tipo: 2, pergunta: 13, resposta: [132] },
    { idEnquete: 1, tipo: 3, pergunta: 14, resposta: [' Descanso '] },
  ]);
  assert.deepEqual(corpos('/enquete/pular-pergunta'), [{ idEnquete: 1, tipo: 2, pergunta: 13 }]);
  await sair('page-enquete-resultado');
  await botao(/Retiro de famílias.*Perguntas Respondido/).click();
  await page.getByText('Enquete Finalizada').waitFor();
});

test('a refused or lost answer stays, and an accepted one is not offered again', async () => {
  const { page, platform } = it;
  platform.dados.participacoes.push({ idEnquete: 2, idPessoa: 1, cursor: 1, respostas: {} });
  await it.open('EnqueteListaPage');
  await botao(/Como você avalia/).click();
  await pergunta(2);
  await page.getByRole('textbox').fill('O estacionamento');

  platform.api.modos = [{ modo: 'recusar', caminho: '/enquete/responder-pergunta' }];
  await botao('CONTINUAR').click();
  await page.getByText('Operação recusada pela demonstração').waitFor();
  await it.request('/enquete/get-proxima-pergunta', 2);
  await botao('OK').click();
  platform.api.modos = [{ modo: 'falhar' }];
  await botao('CONTINUAR').click();
  await page.getByText('Conexão perdida').waitFor();
  assert.equal(await page.getByRole('textbox').inputValue(), 'O estacionamento');

  platform.api.modos = [];
  it.reply('/enquete/responder-pergunta', (_, own) => {
    platform.api.modos = [{ modo: 'falhar', caminho: '/enquete/get-proxima-pergunta' }];
    return own();
  });
  await botao('CONTINUAR').click();
  await botao('Tentar novamente').waitFor();
  assert.equal(await page.getByRole('textbox').count(), 0);
  platform.api.modos = [];
  await botao('Tentar novamente').click();
  await page.locator('page-enquete-resultado').getByText('O estacionamento').waitFor();
});

test('a step whose reply was lost is not taken twice', async () => {
  const { page, platform } = it;
  platform.dados.participacoes.push({ idEnquete: 1, idPessoa: 1, cursor: 2, respostas: {} });
  await page.route(/(responder|voltar)-pergunta/, async (route) => {
    await route.fetch();
    await route.abort();
  });
  await it.open('EnquetePerguntasPage', { idEnquete: 1 });
  await caixa('Carona').click();
  await botao('PRÓXIMA').click();
  await page.getByText('Conexão perdida').waitFor();
  // Nothing is sent while it is unknown where the poll stands.
  platform.api.modos = [{ modo: 'falhar', caminho: '/enquete/get-proxima-pergunta' }];
  await botao('PRÓXIMA').click();
  await botao('Tentar novamente').waitFor();
  platform.api.modos = [];
  await botao('PRÓXIMA').click();
  await pergunta(4);
  for (let vez = 0; vez < 2; vez++) {
    await botao('VOLTAR').click();
    await responder('Sim');
  }
  await pergunta(3);
  assert.deepEqual([corpos('/enquete/responder-pergunta').length, corpos('/enquete/voltar-pergunta').length], [1, 1]);
});

test('a reply with neither a question nor an end can be asked for again', async () => {
  it.reply('/enquete/get-proxima-pergunta', { acabou: false, pergunta: null });
  await it.open('EnquetePerguntasPage', { idEnquete: 1 });
  await botao('Tentar novamente').waitFor();
  it.reply('/enquete/get-proxima-pergunta', { pergunta: { id: '7', tipo: '3', ordem: '2' } });
  await botao('Tentar novamente').click();
  await pergunta(2);
});

test('a lost start can be tried again, and an institution can hide the answers', async () => {
  const { page, platform } = it;
  await it.open('EnqueteListaPage', null, 'outra');
  await botao(/Horario de la celebración/).click();
  platform.api.modos = [{ modo: 'falhar', caminho: '/enquete/iniciar-enquete' }];
  await botao('INICIAR ENQUETE').click();
  await page.getByText('Conexão perdida').waitFor();
  platform.api.modos = [];
  await botao('INICIAR ENQUETE').click();
  await page.getByRole('radio', { name: 'A las 18:00' }).click();
  await botao('SEGUIR').click();
  await page.getByText('Enquete Finalizada').waitFor();
  assert.equal(await page.getByText('A las 18:00').count(), 0);
  await sair('page-enquete-resultado');
  await page.locator('page-enquete-iniciar').waitFor({ state: 'detached' });
  await botao(/Perguntas Respondido/).waitFor();
});
