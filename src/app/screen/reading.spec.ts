import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { Answer, Pagina, Reply } from '../base/service-client';
import { pagedReading, reading } from './reading';
import { Screen } from './screen';

/** Opens a page whose requests wait for the test to answer them. */
async function open<P>(make: (ask: <R>() => Promise<R>) => P) {
  const requests: ((reply: never) => void)[] = [];
  @Component({ template: '' })
  class Page {
    readonly made = make(() => new Promise((answer) => requests.push(answer)));
  }
  const during = (_text: null, work: unknown) => work;
  TestBed.configureTestingModule({ providers: [{ provide: Screen, useValue: { during } }] });
  const fixture = TestBed.createComponent(Page);
  await fixture.whenStable();
  const answer = async (request: number, reply: unknown) => {
    requests[request]!(reply as never);
    await new Promise((done) => setTimeout(done));
    await fixture.whenStable();
  };
  const covers = () => [...fixture.nativeElement.querySelectorAll('page-cover')].map((cover) => cover.textContent);
  return { made: fixture.componentInstance.made, requests, answer, covers, close: () => fixture.destroy() };
}

type Nomes = Reply<string[]> | false | null;

describe('a reading', () => {
  it.each([
    [undefined, 'lost', undefined],
    [false, 'refused', undefined],
    [null, 'refused', undefined],
    [{ error: 1, mensagem: 'Não' }, 'refused', 'Não'],
  ])('keeps what is shown when asking again gives %j', async (reply, state, message) => {
    const { made: nomes, answer, covers } = await open((ask) => reading('Carregando', ask<Nomes>));
    expect([nomes(), nomes.rows(), nomes.state(), nomes.empty()]).toEqual([undefined, [], 'loading', false]);
    await answer(0, ['a']);
    const again = nomes.again('Buscando');
    expect([nomes(), covers()]).toEqual([['a'], ['Buscando']]);
    await answer(1, reply);
    expect([await again, nomes(), nomes.state(), nomes.message()]).toEqual([undefined, ['a'], state, message]);
    expect(covers()).toEqual([]);
  });

  it('drops an overtaken answer, and does not wait for it under the cover', async () => {
    const ready = vi.fn();
    const { made: nomes, answer, covers } = await open((ask) => reading('Carregando', ask<Nomes>, { ready }));
    const again = nomes.again(null);
    await answer(1, []);
    expect([await again, nomes.empty(), covers()]).toEqual([[], true, []]);
    await answer(0, ['velho']);
    expect([nomes(), ready.mock.calls]).toEqual([[], [[[]]]]);
  });

  it('does not bring back a row that was taken out while it asked', async () => {
    const { made: nomes, answer } = await open((ask) => reading(null, ask<Nomes>));
    await answer(0, ['a', 'b']);
    const again = nomes.again();
    nomes.update((shown) => shown.slice(1));
    await answer(1, ['a', 'b']);
    expect(nomes()).toEqual(['b']);
    await answer(2, ['b', 'c']);
    expect(await again).toEqual(['b', 'c']);
  });

  it('starts later and once, shares the page’s cover, and ends with the page', async () => {
    const ready = vi.fn();
    const { made, requests, answer, covers, close } = await open((ask) => ({
      first: reading('Carregando', ask<Nomes>),
      tab: reading('Carregando', ask<Nomes>, { later: true, ready }),
    }));
    expect([requests.length, made.tab.state()]).toEqual([1, 'new']);
    made.tab.start();
    made.tab.start();
    expect([requests.length, covers()]).toEqual([2, ['Carregando']]);
    await answer(0, []);
    expect(covers()).toEqual(['Carregando']);
    close();
    expect(covers()).toEqual([]);
    await answer(1, ['a']);
    expect([made.tab(), ready.mock.calls]).toEqual([undefined, []]);
  });

  it('of pages is uncovered by a search that overtakes it, and keeps its rows when refused', async () => {
    const { made, answer, covers } = await open((ask) =>
      pagedReading('Carregando', () => ask<Answer<Pagina<'nomes', string>>>()),
    );
    expect(covers()).toEqual(['Carregando']);
    void made.search('a');
    await answer(1, { nomes: ['a'], pagination: { currentPage: 1 } });
    expect(covers()).toEqual([]);
    void made.again();
    await answer(2, false);
    expect([made.rows()[0]?.toUpperCase(), made.state(), made.empty()]).toEqual(['A', 'refused', false]);
  });
});
