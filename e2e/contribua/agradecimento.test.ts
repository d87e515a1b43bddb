// While the checkout slides away it still tells what became of the gift.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone } from '../harness.ts';
import { abrirPagamento, adicionar, avancar, escolher, pagar, preencherCartao, voltar } from './passos.ts';

const it = phone({ animations: true });
const paga = 'Sua generosidade';

for (const [caso, forma, palavras] of [
  ['a card', 'Cartão', paga],
  ['a boleto', 'Boleto', paga],
  ['a boleto without its page', 'Boleto', 'ainda não foi paga'],
] as const)
  test(`${caso}: the last page keeps its word until it is gone`, async () => {
    const { page } = it;
    if (palavras !== paga)
      it.reply('/contribua/pagamento', async (_, propria) => ({ ...(await propria()), boleto: undefined }));
    await it.start('membro', '/#/contribua');
    await adicionar(page, 'Cesta');
    await abrirPagamento(page);
    await avancar(page, 2, 3, 4);
    await escolher(page, forma);
    if (forma === 'Cartão') {
      await avancar(page, 5);
      await preencherCartao(page, '4111111111111111');
    }
    await pagar(page);
    await page.getByText(palavras).waitFor();
    const ditas = await page.evaluateHandle(() => {
      const ditas = new Set<string>();
      const ouvir = () => {
        const dita = document.querySelector('contribua-pagamento-passo-6 :is([role=status], [role=alert])');
        if (dita) ditas.add(dita.textContent);
      };
      new MutationObserver(ouvir).observe(document.body, { childList: true, subtree: true, characterData: true });
      return ditas;
    });
    await voltar(page, 'contribua-pagamento');
    const [dita = '', ...outras] = await ditas.evaluate((ditas) => [...ditas]);
    assert.ok(dita.includes(palavras), dita);
    assert.deepEqual(outras, []);
  });
