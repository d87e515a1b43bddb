import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { Reply } from '../base/service-client';
import { longestWait } from '../base/wait';
import { earlierSaves, optimisticRows, saver, switches } from './page';
import { Screen } from './screen';

it('a save tells accepted from refused and lost, whatever the accepted reply is', async () => {
  const screen = { during: (_text: unknown, work: unknown) => work, alert: vi.fn() };
  TestBed.configureTestingModule({ providers: [{ provide: Screen, useValue: screen }] });
  const save = TestBed.runInInjectionContext(saver);
  for (const reply of [null, false, 0, '']) expect(await save(null, async () => reply)).toEqual({ reply });
  for (const reply of [undefined, { error: 1, mensagem: 'Não' }])
    expect(await save(null, async () => reply)).toBeFalsy();
  expect(screen.alert.mock.calls).toEqual([['Erro', 'Não']]);
});

describe('a switch', () => {
  const toast = vi.fn();
  const during = (_text: string | null, work: Promise<unknown>) => work;
  beforeEach(() => {
    toast.mockReset();
    TestBed.configureTestingModule({ providers: [{ provide: Screen, useValue: { during, toast } }] });
  });

  /** Each save waits for the test's answer. */
  function make(start: boolean) {
    const sent: boolean[] = [];
    const answers: ((reply: Reply<unknown>) => void)[] = [];
    const chave = TestBed.runInInjectionContext(switches)(start, (on) => {
      sent.push(on);
      return new Promise((answer) => answers.push(answer));
    });
    const answer = async (reply: Reply<unknown>) => {
      answers.shift()!(reply);
      await new Promise((done) => setTimeout(done));
    };
    return { chave, sent, answer };
  }
  const refusal = { error: true, message: 'Agora não' };

  it('changes at once, and goes back with a message when its save is refused', async () => {
    const { chave, answer } = make(true);
    void chave.flip();
    expect(chave()).toBe(false);
    await answer(refusal);
    expect(chave()).toBe(true);
    expect(toast).toHaveBeenCalledWith('Agora não');
  });

  it('goes back when its save is lost, and can be flipped again', async () => {
    const { chave, sent, answer } = make(false);
    void chave.flip();
    await answer(undefined);
    expect(chave()).toBe(false);
    void chave.flip();
    await answer({});
    expect([chave(), sent]).toEqual([true, [true, true]]);
  });

  it('ends as the person left it, however quickly it is flipped', async () => {
    const { chave, sent, answer } = make(true);
    void chave.flip();
    void chave.flip();
    expect([chave(), sent]).toEqual([true, [false]]);
    await answer({});
    await answer({});
    expect([chave(), sent]).toEqual([true, [false, true]]);
  });

  it('goes back to what was saved last', async () => {
    const { chave, answer } = make(true);
    void chave.flip();
    void chave.flip();
    await answer({});
    await answer(refusal);
    expect(chave()).toBe(false);
  });
});

describe('the rows of a sheet', () => {
  const [a, b] = [{ id: 1 }, { id: '2' }];

  it('that is opened again wait for its earlier saves, but not for ever', async () => {
    vi.useFakeTimers();
    const during = (_text: string | null, work: Promise<unknown>) => work;
    TestBed.configureTestingModule({ providers: [{ provide: Screen, useValue: { during } }] });
    const answers: ((reply: Reply<unknown>) => void)[] = [];
    const save = () => new Promise<Reply<unknown>>((answer) => answers.push(answer));
    const rows = signal([a, b]);
    const linhas = TestBed.runInInjectionContext(() =>
      optimisticRows(
        rows,
        () => false,
        save,
        () => 'folha',
      ),
    );
    expect(await earlierSaves('folha')).toBe('none');
    void linhas()[0]!.on.flip();
    void linhas()[1]!.on.flip();
    const [before, settled] = [earlierSaves('folha'), linhas.settled()];
    answers[1]!({});
    await vi.advanceTimersByTimeAsync(longestWait);
    expect([await before, await settled]).toEqual(['hanging', false]);
    // A search brings both as they were, ids now as text: the one whose save still runs shows what the person chose.
    rows.set([{ id: 2 }, { id: '1' }]);
    expect(linhas().map(({ on }) => on())).toEqual([false, true]);
    answers[0]!({});
    expect([await earlierSaves('folha'), await linhas.settled()]).toEqual(['ended', true]);
    vi.useRealTimers();
  });
});
