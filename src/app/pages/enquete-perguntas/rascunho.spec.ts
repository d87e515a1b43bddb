import { Rascunho } from './rascunho';

const [a, b, c] = [{ id: 7 }, { id: '3' }, { id: 5 }];
const multipla = (limite: string | null) => new Rascunho({ id: 1, tipo: '2', limite, alternativas: [a, b, c] });

describe('the answer to a question', () => {
  it.each([null, '0', ''])('lists the ticks in the order of the options, all of them with the limit %j', (limite) => {
    const rascunho = multipla(limite);
    expect(rascunho.pronto()).toBe(false);
    for (const opcao of [c, a, b]) rascunho.changeCheck(opcao);
    expect([rascunho.resposta(), rascunho.noLimite()]).toEqual([[7, '3', 5], false]);
  });

  it('locks the other options at the limit, until one is unticked', () => {
    const rascunho = multipla('2');
    const travadas = () => [a, b, c].map((opcao) => rascunho.disabledOptions(opcao));
    for (const opcao of [c, a]) rascunho.changeCheck(opcao);
    expect(travadas()).toEqual([false, true, false]);
    rascunho.changeCheck(a);
    expect([travadas(), rascunho.resposta()]).toEqual([[false, false, false], [5]]);
  });

  it('takes blanks as a text, and nothing for an unknown kind', () => {
    const texto = new Rascunho({ id: 1, tipo: 3 });
    expect(texto.pronto()).toBe(false);
    texto.alternativaTexto.set('  ');
    expect([texto.pronto(), texto.resposta()]).toEqual([true, ['  ']]);
    const outra = new Rascunho({ id: 1, tipo: 4 });
    expect([outra.pronto(), outra.resposta()]).toEqual([true, []]);
  });

  it('may be skipped only where the question says 0', () => {
    const opcional = (obrigatorio?: string | number | null) => new Rascunho({ id: 1, tipo: 1, obrigatorio }).opcional;
    expect([0, '0', 1, null, '', undefined].map(opcional)).toEqual([true, true, false, false, false, false]);
  });
});
