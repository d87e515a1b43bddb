// Nothing is paid twice, by the wrong person, or in another amount than the screen showed.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { tokenAnonimo } from '../../demo/pessoa/dados.ts';
import { barriers, flaws } from '../audit.ts';
import { becomes, phone, uncovered } from '../harness.ts';
import {
  abrirPagamento,
  adicionar,
  avancar,
  botao,
  cartaoDe,
  escolher,
  pagar,
  pagarFora,
  passo,
  preencherCartao,
  voltar,
} from './passos.ts';

const it = phone({ reducedMotion: 'reduce' });
const pagamento = '/contribua/pagamento';
const pessoa = (login: string) => it.platform.dados.pessoas.find(({ conta }) => conta?.login === login)!;
/** The gifts that the platform has booked during the test. */
const novas = () => it.platform.dados.adesoes.filter((adesao) => 'observacao' in adesao);
const resumo = () =>
  novas().map((uma) => [uma.idPessoa, uma.plano.token, uma.valor, uma.numeroParcelas, uma.formaPagamento]);

/** What the card form holds. */
const digitado = (page: Page) =>
  page
    .locator('contribua-pagamento-passo-5')
    .locator('input, ion-select')
    .evaluateAll((campos: HTMLInputElement[]) => campos.map(({ value }) => value).filter(Boolean));

async function ateForma(page: Page, forma: string) {
  await abrirPagamento(page);
  await avancar(page, 2, 3, 4);
  await escolher(page, forma);
}

test('from the home screen to two plans by card, declined first, and into the records', async () => {
  await it.start('membro');
  await botao(it.page, 'Contribua').click();
  const [page] = await Promise.all([it.page.context().waitForEvent('page'), botao(it.page, 'CONTRIBUA').click()]);

  await cartaoDe(page, 'Reforma').getByText('Quero Contribuir').click();
  await page.locator('money-field input').fill('2499');
  await botao(page, 'Adicionar Contribuição').click();
  await page.getByText('Valor mínimo de contribuição para este plano é de R$ 25,00').waitFor();
  await botao(page, 'Ok').click();
  await page.locator('ion-alert').waitFor({ state: 'detached' });
  await adicionar(page, null, { valor: '123456', parcelas: '3' });
  await adicionar(page, 'Cesta');
  await cartaoDe(page, 'Cesta').getByText('Quero Contribuir').click();
  await page.getByText('Plano já adicionado para contribuição.').waitFor();
  await botao(page, 'Ok').click();

  await abrirPagamento(page);
  await avancar(page, 2);
  assert.match(await passo(page, 2).innerText(), /3x de R\$ 1\.234,56/);
  await avancar(page, 3);
  await page.getByLabel('Observação', { exact: true }).fill('Com alegria');
  await avancar(page, 4);
  assert.equal(await page.evaluate(() => 'Iugu' in window), false);
  await botao(page, 'Próximo').click();
  await page.getByText('Selecione uma forma de pagamento para continuar').waitFor();
  await escolher(page, 'Cartão');
  await avancar(page, 5);
  await page.getByLabel('Titular').fill('Beatriz');
  await pagar(page);
  await page.getByText(/^Preenchimento inválido: número cartão,.*,Titular - Está sem sobrenomes$/).waitFor();
  assert.deepEqual(await digitado(page), ['Beatriz']);
  await preencherCartao(page, '4000000000000002');
  await pagar(page);
  await page.getByText('Cartão recusado pela operadora').waitFor();
  assert.deepEqual(novas(), []);
  assert.deepEqual(await digitado(page), []);
  await preencherCartao(page, '4111111111111111');
  await botao(page, 'Próximo').dblclick();
  await page.getByText('Sua generosidade').waitFor();

  const [recusado, aceito, ...outros] = it.sent(pagamento).map(({ body }) => body);
  assert.deepEqual(outros, []);
  assert.notEqual(aceito.tokenIuguPagamento, recusado.tokenIuguPagamento);
  assert.deepEqual(aceito.dadosCartao, {
    numeroCartao: '4111 1111 1111 1111',
    mesVencimento: '12',
    anoVencimento: String(new Date().getFullYear() + 2),
    titular: 'Beatriz  F Lima',
    cvv: '987',
  });
  assert.equal(aceito.observacao, 'Com alegria');
  assert.deepEqual(resumo(), [
    [1, 'reforma-telhado', 123456, 3, 'cartao'],
    [1, 'cesta%3D1', 8990, 0, 'cartao'],
  ]);
  assert.doesNotMatch(await page.evaluate(() => JSON.stringify([localStorage, sessionStorage])), /4111/);
  await voltar(page, 'contribua-pagamento');
  await cartaoDe(page, 'Reforma').getByText('Ver Contribuições').waitFor();
  await cartaoDe(page, 'Cesta').getByText('Quero Contribuir').waitFor();
  assert.equal(await botao(page, /^Pagar/).count(), 0);

  await it.open('MinhasContribuicoesPage', { idPessoa: 1 });
  await botao(it.page, 'Obras e manutenção').click();
  await it.page.getByText('R$ 1.234,56').waitFor();
});

test('the keyboard goes on where the next step begins, and reaches the ways to pay', async () => {
  const { page } = it;
  await it.start('membro', '/#/contribua');
  await adicionar(page, 'Cesta');
  await abrirPagamento(page);
  await avancar(page, 2, 3, 4);
  const primeira = passo(page, 4).getByRole('radio').first();
  await primeira.waitFor();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Space');
  await becomes(() => primeira.isChecked());
});

for (const [forma, caminho, abrir, chaves] of [
  ['Cartão', pagamento, '', 'dadosCartao,planosAdicionados,tokenIuguPagamento,pessoa,formaPagamento,observacao'],
  [
    'Boleto',
    pagamento,
    'Visualizar Boleto',
    'dadosCartao,planosAdicionados,tokenIuguPagamento,pessoa,formaPagamento,observacao',
  ],
  ['Pagseguro', `${pagamento}-pagseguro`, 'Abrir Pagseguro', 'planosAdicionados,pessoa'],
  ['Paypal', `${pagamento}-paypal`, 'Abrir Paypal', 'planosAdicionados,pessoa'],
] as const) {
  test(`${forma}: refused, lost, then slow under a double tap, it is paid once`, async () => {
    const { page, platform } = it;
    await it.start('membro', '/#/contribua');
    await adicionar(page, 'Cesta');
    await ateForma(page, forma);
    if (!abrir) await avancar(page, 5);
    const tentar = async () => {
      if (!abrir) await preencherCartao(page, '4111111111111111');
      await pagar(page);
    };
    assert.deepEqual([...(await flaws(page)), ...(await barriers(page))], []);

    platform.api.modos = [{ modo: 'recusar', caminho }];
    await tentar();
    await page.getByText('Operação recusada pela demonstração').waitFor();
    platform.api.modos = [{ modo: 'falhar', caminho }];
    await tentar();
    await page.getByText('Não sabemos se o pagamento foi feito.').waitFor();
    await botao(page, 'OK').click();
    assert.deepEqual(await digitado(page), []);
    await tentar();
    await botao(page, 'Não').click();
    assert.equal(it.sent(caminho).length, 2);

    platform.api.modos = [];
    const responder = it.hold(caminho);
    await pagar(page);
    await botao(page, 'Sim').click();
    const { body } = await it.request(caminho, 3);
    // The phone's way back takes the cover away, but neither leaves the checkout nor lets it pay again.
    await page.locator('ion-loading').evaluate((cover: HTMLIonLoadingElement) => cover.dismiss());
    assert.equal(await page.locator('ion-modal').evaluate((modal: HTMLIonModalElement) => modal.dismiss()), false);
    await page.locator('ion-footer ion-spinner').waitFor();
    await botao(page, 'Próximo').dblclick();
    responder();
    await page.getByText('Sua generosidade').waitFor();

    assert.equal(Object.keys(body).join(), chaves);
    assert.equal(it.sent(caminho).length, 3);
    if (abrir) assert.equal(await pagarFora(page, () => botao(page, abrir).click()), 'Total: R$ 89,90');
    assert.deepEqual(
      novas().map(({ valor, parcelas }) => [valor, Boolean(parcelas[0]!.pagoEm)]),
      [[8990, true]],
    );
  });
}

test('a payment that a restart cut short is made again only after a question', async () => {
  const { page } = it;
  await it.start('membro', '/#/contribua');
  const tentar = async () => {
    await adicionar(page, 'Cesta');
    await ateForma(page, 'Boleto');
    await pagar(page);
  };
  it.hold(pagamento);
  await tentar();
  await it.request(pagamento);
  await page.reload();
  await tentar();
  await page.getByText('O pagamento anterior pode ter sido feito.').waitFor();
  assert.equal(it.sent(pagamento).length, 1);
});

test('neither an abandoned card nor an earlier boleto goes with a later payment', async () => {
  const { page } = it;
  await it.start('membro', '/#/contribua');
  await adicionar(page, 'Cesta');
  await ateForma(page, 'Cartão');
  await avancar(page, 5);
  await preencherCartao(page, '4000000000000002');
  await pagar(page);
  await page.getByText('Cartão recusado pela operadora').waitFor();
  await botao(page, 'Anterior').click();
  await escolher(page, 'Boleto');
  await voltar(page, 'contribua-pagamento');

  // The boleto is still chosen: a double tap on the note's "Próximo" must not pay it.
  await abrirPagamento(page);
  await avancar(page, 2, 3);
  await page.locator('ion-footer .btn-zanthe').evaluate((proximo: HTMLElement) => [proximo.click(), proximo.click()]);
  await passo(page, 4).waitFor();
  await pagar(page);
  await botao(page, 'Visualizar Boleto').waitFor();
  const [, { dadosCartao, tokenIuguPagamento, observacao }, ...outros] = it.sent(pagamento).map(({ body }) => body);
  assert.deepEqual([dadosCartao, tokenIuguPagamento, observacao, outros], [{}, false, null, []]);
  assert.equal(it.sent('/contribua/get-token-iugu').length, 1);
  await voltar(page, 'contribua-pagamento');

  it.reply(pagamento, async (_, propria) => ({ ...(await propria()), boleto: undefined }));
  await adicionar(page, 'Cesta');
  await ateForma(page, 'Boleto');
  await pagar(page);
  await page.getByText('ainda não foi paga').waitFor();
  assert.equal(await botao(page, 'Visualizar Boleto').count(), 0);
});

test('a tap on a logo chooses its method, and a reply without a page is told as unpaid', async () => {
  const { page } = it;
  it.reply(`${pagamento}-pagseguro`, async (_, propria) => ({ ...(await propria()), pagseguro: null }));
  await it.start('membro', '/#/contribua');
  await adicionar(page, 'Cesta');
  await ateForma(page, 'Boleto');
  const logo = (await page.locator('img[src$="pagseguro.png"]').boundingBox())!;
  await page.touchscreen.tap(logo.x + logo.width / 2, logo.y + logo.height / 2);
  await page.getByRole('radio', { name: 'Pagseguro', checked: true }).waitFor();
  await pagar(page);
  await page.getByText('ainda não foi paga').waitFor();
  assert.deepEqual([it.sent(pagamento).length, it.sent(`${pagamento}-pagseguro`).length], [0, 1]);
  assert.doesNotMatch(await page.locator('contribua-pagamento-passo-6').innerText(), /OK|Sua generosidade/);
});

test('without the payer’s record the lists go by the session; a messenger’s own address is shared', async () => {
  const { page, platform } = it;
  const [planos, whatsappShareUrl] = ['/contribua/planos-contribuicao', 'whatsapp://send?text=Doe'];
  it.reply(planos, [
    { idPlano: 1, nome: 'Um', valor: 100, linkCompartilhar: '1', whatsappShareUrl },
    { idPlano: 2, nome: 'Dois', valor: 100, linkCompartilhar: '1', whatsappShareUrl: 'javascript:alert(1)' },
  ]);
  platform.api.modos = [{ modo: 'falhar', caminho: '/pessoa/get-by-id' }];
  await it.start('membro', '/#/contribua');
  assert.equal(await page.getByRole('link', { name: 'Mensagem' }).getAttribute('href'), whatsappShareUrl);
  await page.locator('ion-segment-button', { hasText: 'Contribuições' }).click();
  for (const caminho of [planos, '/contribua/lista-contribuicoes'])
    assert.equal(Number((await it.request(caminho)).body.idPessoa), pessoa('membro').id);
  await page.locator('ion-segment-button', { hasText: 'Contas' }).click();
  assert.match(await page.locator('conta-bancaria').first().innerText(), /Agência\s[^]*Conta:[^]*Titular:/);
});

test('a checkout that is sliding away pays nothing', async () => {
  const { page } = it;
  await it.start('membro', '/#/contribua');
  await adicionar(page, 'Cesta');
  await ateForma(page, 'Boleto');
  await page.locator('ion-modal').evaluate((modal: HTMLIonModalElement) => {
    const proximo = modal.querySelector<HTMLElement>('ion-footer .btn-zanthe')!;
    modal.addEventListener('ionModalWillDismiss', () => proximo.click());
    return modal.dismiss();
  });
  await abrirPagamento(page);
  assert.deepEqual(it.sent(pagamento), []);
});

test('cart and payer are gone when the person signs out in another window', async () => {
  const { page } = it;
  await it.start('membro', '/#/contribua');
  await adicionar(page, 'Cesta');
  await ateForma(page, 'Boleto');
  const outra = await page.context().newPage();
  await outra.goto('/assets/info/info.json');
  await outra.evaluate(() => ['token', 'usuario'].forEach((chave) => localStorage.removeItem(chave)));
  await page.getByLabel('Usuário').waitFor();
  assert.equal(await page.locator('page-contribua-pagamento').count(), 0);
});

test('an instalment: refused, lost, then slow under a double tap, which holds up no stop', async () => {
  const { page, platform } = it;
  const caminho = '/contribua/criar-boleto-parcela';
  await it.start('membro', '/#/contribua');
  await cartaoDe(page, 'Missões').getByText('Ver Contribuições').click();
  await botao(page, /Boleto Ativo/).click();
  const parcela = botao(page, 'Pagar').first();
  for (const [modo, dito] of [
    ['recusar', 'Operação recusada pela demonstração'],
    ['falhar', 'Conexão perdida'],
  ] as const) {
    platform.api.modos = [{ modo, caminho }];
    await parcela.click();
    await page.getByText(dito).waitFor();
  }
  platform.api.modos = [];
  const responder = it.hold(caminho);
  await parcela.dblclick();
  await it.request(caminho, 3);
  await becomes(() => botao(page, 'Pagar').last().isDisabled());
  await botao(page, 'Parar Contribuição').click();
  await botao(page, 'Confirmar').click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  responder();
  assert.deepEqual([it.sent(caminho).length, page.context().pages().length], [3, 1]);
});

async function visitante(cpf: string, email: string) {
  const { page } = it;
  await page.goto(`/?pc=reforma-telhado&u=${tokenAnonimo}`);
  await adicionar(page, null, { valor: '3000' });
  assert.equal(await page.getByRole('tab').count(), 2);
  await abrirPagamento(page);
  await botao(page, 'Próximo').click();
  await page.getByText('Preenchimento inválido, favor checar os campos.').waitFor();
  await page.getByLabel('Nome Completo').fill('Joana Prado');
  await page.getByLabel('E-mail').fill(email);
  await page.getByLabel('CPF').fill(cpf.slice(0, 5));
  await page.locator('app-field', { hasText: 'CPF' }).getByRole('alert').waitFor();
  await page.getByLabel('CPF').fill(cpf);
}

async function porBoleto() {
  await avancar(it.page, 2, 3, 4);
  await escolher(it.page, 'Boleto');
  await pagar(it.page);
  await botao(it.page, 'Visualizar Boleto').waitFor();
  return it.page.evaluate(() => JSON.parse(localStorage['token']));
}

test('a visitor with a link goes on only once signed up, and the gift is theirs', async () => {
  const { page, platform } = it;
  await visitante('52998224725', pessoa('membro').contato.email!);
  await botao(page, 'Próximo').click();
  await page.getByText('Já há um cadastro com este e-mail').waitFor();
  await uncovered(page);
  assert.equal(await passo(page, 2).isVisible(), false);
  await page.getByLabel('E-mail').fill('joana@exemplo.org');
  const token = await porBoleto();
  const nova = platform.dados.pessoas.at(-1)!;
  assert.deepEqual([nova.nome, nova.idPessoaTipo, nova.apiKey], ['Joana Prado', 5, token]);
  assert.deepEqual(resumo(), [[nova.id, 'reforma-telhado', 3000, 1, 'boleto']]);
  assert.equal(await page.evaluate(() => localStorage['contribua_idPlanoContribuicao']), '""');

  await voltar(page, 'contribua-pagamento');
  await adicionar(page, 'Cesta');
  await abrirPagamento(page);
  const { body } = it.sent().findLast((pedido) => pedido.body?.tipo === 'APP_CON_MEMBRO')!;
  assert.deepEqual([Number(body.idPessoa), Number(body.idPessoaTipo)], [nova.id, 5]);
});

test('a payer’s form without fields registers nobody, and can be asked for again', async () => {
  const { page } = it;
  it.reply('/cadastro/buscar-campos', []);
  await page.goto(`/?pc=reforma-telhado&u=${tokenAnonimo}`);
  await adicionar(page, null, { valor: '3000' });
  await botao(page, /^Pagar \d/).click();
  await botao(page, 'Tentar novamente').waitFor();
  await botao(page, 'Próximo').click();
  it.platform.api.trocas.clear();
  await botao(page, 'Tentar novamente').click();
  await page.getByLabel('CPF').waitFor();
  assert.deepEqual(it.sent('/cadastro/salvar-cadastro'), []);
});

test('a visitor whose CPF is known gives as that person, with nothing of the shared account', async () => {
  const { id, cpf } = pessoa('lider');
  it.reply('/pessoa/get-by-id', { id: 0, nome: 'Visitante', endereco: { cep: '1' }, contato: { telCelular: '1' } });
  await visitante(cpf!, 'marcos@exemplo.org');
  it.platform.api.modos = [{ modo: 'recusar', caminho: '/pessoa/cpf-cadastrado' }];
  await botao(it.page, 'Próximo').click();
  await it.page.getByText('Operação recusada pela demonstração').waitFor();
  it.platform.api.modos = [];
  assert.equal(await porBoleto(), tokenAnonimo);
  const { endereco, contato } = (await it.request(pagamento)).body.pessoa;
  assert.deepEqual([endereco, contato], [undefined, { email: 'marcos@exemplo.org' }]);
  assert.deepEqual(resumo(), [[id, 'reforma-telhado', 3000, 1, 'boleto']]);
  assert.deepEqual(it.sent('/cadastro/salvar-cadastro'), []);
});

test('a link’s plan doesn’t open over one that the person has opened', async () => {
  const { page } = it;
  await page.goto(`/?pc=reforma-telhado&u=${pessoa('membro').apiKey}`);
  await cartaoDe(page, 'Cesta').getByText('Quero Contribuir').dispatchEvent('click');
  await page.waitForFunction(() => localStorage['contribua_idPlanoContribuicao'] === '""');
  await adicionar(page, null);
  await botao(page, 'Pagar 1').waitFor();
  assert.equal(await page.locator('ion-modal').count(), 0);
});

test('a currency without decimals is typed, shown and charged in whole units', async () => {
  const { page } = it;
  await it.start('outra', '/#/contribua');
  await cartaoDe(page, 'Ofrenda').getByText('Quero Contribuir').click();
  await page.getByPlaceholder('a partir de CLP 1.000').fill('25000');
  assert.equal(await page.locator('money-field input').inputValue(), '25.000');
  await adicionar(page, null);
  await ateForma(page, 'Paypal');
  await pagar(page);
  assert.equal(await pagarFora(page, () => botao(page, 'Abrir Paypal').click()), 'Total: CLP 25.000');
});

test('a recurring plan is started, an instalment paid after giving a CPF, and the plan stopped', async () => {
  const { page } = it;
  await it.start('membro', '/#/contribua');
  await adicionar(page, 'Dízimo', { valor: '20000', recorrente: true });
  await ateForma(page, 'Boleto');
  await pagar(page);
  await botao(page, 'Visualizar Boleto').waitFor();
  pessoa('membro').cpf = '00000000000';
  await page.reload();

  await cartaoDe(page, 'Dízimo').getByText('Ver Contribuições').click();
  await botao(page, /Boleto Ativo/).click();
  assert.deepEqual([...(await flaws(page)), ...(await barriers(page))], []);
  const informar = async (cpf: string) => {
    await botao(page, 'Pagar').click();
    await page.getByPlaceholder('CPF').fill(cpf);
    await botao(page, 'Continuar').click();
  };
  await informar('123');
  await page.getByText('CPF inválido').waitFor();
  await botao(page, 'OK').click();
  assert.equal(await pagarFora(page, () => informar('529.982.247-25')), 'Total: R$ 200,00');
  assert.equal((await it.request('/contribua/criar-boleto-parcela')).body.pessoa.cpf, '529.982.247-25');

  await botao(page, 'Parar Contribuição').click();
  await botao(page, 'Confirmar').click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  await cartaoDe(page, 'Dízimo').getByText('Ver Contribuições').click();
  await botao(page, /Boleto Cancelado/).click();
  assert.match(await page.getByRole('table').innerText(), /R\$ 200,00.*Pago[^]*R\$ 200,00.*Cancelado/);
});

test('a line can be removed, an empty cart goes no further, and the way back leads home', async () => {
  const { page } = it;
  await it.start('membro', '/#/contribua');
  await adicionar(page, 'Cesta');
  await abrirPagamento(page);
  await avancar(page, 2);
  await botao(page, 'Remover Plano Cesta básica').click();
  await botao(page, 'Confirmar').click();
  await passo(page, 2).waitFor({ state: 'detached' });
  await botao(page, 'Próximo').click();
  await page.getByText('Adicione uma contribuição para continuar').waitFor();
  await voltar(page, 'contribua-pagamento');
  await voltar(page, 'contribua');
  await page.locator('page-home-custom main').waitFor();
  assert.equal(new URL(page.url()).hash, '');
});
