import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { type Answer, countSave, type Pagina, type Paginacao, type Reply, ServiceClient } from '../base/service-client';
import { pagedReading, reading } from './reading';
import { Screen } from './screen';

const connectionLost = vi.fn();

/** Opens a page whose requests wait for the test to answer them. */
async function open<P>(make: (ask: <R>() => Promise<R>) => P) {
  const requests: ((reply: never) => void)[] = [];
  @Component({ template: '' })
  class Page {
    readonly made = make(() => new Promise((answer) => requests.push(answer)));
  }
  const during = (_text: null, work: unknown) => work;
  TestBed.configureTestingModule({ providers: [{ provide: Screen, useValue: { during, connectionLost } }] });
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
    [undefined, {}, ['a'], 'lost', undefined],
    [false, {}, undefined, 'refused', undefined],
    [null, {}, undefined, 'refused', undefined],
    [{ error: 1, mensagem: 'Não' }, {}, undefined, 'refused', 'Não'],
    [{ error: 1, message: 'Não' }, { keep: true }, ['a'], 'refused', 'Não'],
  ])('asked again and answered %j, with the options %j, shows %j', async (reply, options, shown, state, message) => {
    const { made: nomes, answer, covers } = await open((ask) => reading('Carregando', ask<Nomes>, options));
    expect([nomes(), nomes.rows(), nomes.state(), nomes.empty()]).toEqual([undefined, [], 'loading', false]);
    await answer(0, ['a']);
    const again = nomes.again('Buscando');
    expect([nomes(), covers()]).toEqual([['a'], ['Buscando']]);
    await answer(1, reply);
    expect([await again, nomes(), nomes.state(), nomes.message()]).toEqual([undefined, shown, state, message]);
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

  it('gives what is current as it is, and asks anew after a lost question', async () => {
    const { made: nomes, requests, answer } = await open((ask) => reading(null, ask<Nomes>));
    await answer(0, ['a']);
    expect([await nomes.current(), requests.length]).toEqual([['a'], 1]);
    const lost = nomes.again();
    await answer(1, undefined);
    await lost;
    const [stillLost, fresh] = [nomes.current(), answer(2, undefined).then(() => nomes.current())];
    expect([await stillLost, nomes()]).toEqual([undefined, ['a']]);
    await new Promise((done) => setTimeout(done));
    await answer(3, ['b']);
    expect(await fresh).toEqual(['b']);
  });

  it('asks anew for what is current once others have had time to change it', async () => {
    const { made: nomes, answer } = await open((ask) => reading(null, ask<Nomes>));
    await answer(0, ['a']);
    const later = Date.now() + 60_000;
    const clock = vi.spyOn(Date, 'now').mockReturnValue(later);
    const fresh = nomes.current();
    await answer(1, ['b']);
    expect([await fresh, await nomes.current()]).toEqual([['b'], ['b']]);
    clock.mockRestore();
  });

  it('shows an old copy that the web build has kept, but hands none on', async () => {
    class Client extends ServiceClient {
      readonly rows = () => this.getList<string>('/list');
    }
    TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
    const { made: nomes } = await open(() => reading(null, new Client().rows));
    const answer = async (headers: Record<string, string>, ...rows: string[]) => {
      const request = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith('/list'));
      request.flush(rows, { headers });
      await new Promise((done) => setTimeout(done));
    };
    const [copy, told] = [{ 'X-Guardada': '1' }, connectionLost.mock.calls];
    await answer(copy, 'a');
    expect([nomes(), told]).toEqual([['a'], []]);
    const offline = nomes.current();
    await answer(copy, 'a');
    expect([await offline, nomes(), told]).toEqual([undefined, ['a'], [[true]]]);
    const online = nomes.current();
    await answer({}, 'b');
    expect([await online, await nomes.current()]).toEqual([['b'], ['b']]);
  });

  it('takes an old copy for lost once something was saved, until a fresh answer has come', async () => {
    class Client extends ServiceClient {
      readonly rows = () => this.getList<string>('/list');
      readonly pages = (paging: Paginacao, q: string) => this.page<'nomes', string>('/pages', 'nomes', paging, { q });
    }
    TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
    const { made } = await open(() => {
      const client = new Client();
      return { list: reading(null, client.rows), paged: pagedReading(null, client.pages) };
    });
    const answer = async (copied: boolean, row: string, pagesCopied = copied) => {
      for (const [path, old] of [['/list', copied] as const, ['/pages', pagesCopied] as const]) {
        const request = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith(path));
        request.flush([row], { headers: old ? { 'X-Guardada': '1' } : {} });
        await new Promise((done) => setTimeout(done));
      }
      return [made.list.rows(), made.list.state(), made.paged.rows(), made.paged.state()];
    };
    const again = (...answers: Parameters<typeof answer>) => {
      void made.list.again();
      void made.paged.again();
      return answer(...answers);
    };
    expect(await answer(true, 'velho')).toEqual([['velho'], 'ready', ['velho'], 'ready']);
    countSave();
    expect(await again(true, 'cópia')).toEqual([['velho'], 'lost', ['velho'], 'lost']);
    expect(await again(false, 'novo')).toEqual([['novo'], 'ready', ['novo'], 'ready']);
    expect(await again(true, 'novo')).toEqual([['novo'], 'ready', ['novo'], 'ready']);
    countSave();
    // A fresh answer counts, though a copy has come for another question meanwhile.
    expect(await again(true, 'mais novo', false)).toEqual([['novo'], 'lost', ['mais novo'], 'ready']);
    // It doesn't speak for a search that was kept before the save.
    void made.list.again();
    void made.paged.search('velho');
    expect(await answer(true, 'velho')).toEqual([['novo'], 'lost', ['mais novo'], 'lost']);
  });

  it('of pages is uncovered by a search that overtakes it', async () => {
    const { made, answer, covers } = await open((ask) =>
      pagedReading('Carregando', () => ask<Answer<Pagina<'nomes', string>>>()),
    );
    expect(covers()).toEqual(['Carregando']);
    void made.search('a');
    await answer(1, { nomes: ['a'], pagination: { currentPage: 1 } });
    expect(covers()).toEqual([]);
    expect(made.rows()[0]?.toUpperCase()).toBe('A');
  });

  it('of pages keeps its rows when a further page is refused, and nothing when a first one is', async () => {
    const { made, answer } = await open((ask) => pagedReading(null, () => ask<Answer<Pagina<'nomes', string>>>()));
    const shown = () => [made.rows(), made.pagination().totalCount, made.more(), made.state(), made.empty()];
    await answer(0, { nomes: ['a'], pagination: { currentPage: 1, pageCount: 3, totalCount: '3' } });
    void made.next();
    await answer(1, false);
    expect(shown()).toEqual([['a'], '3', true, 'refused', false]);
    void made.search('b');
    await answer(2, false);
    expect(shown()).toEqual([[], undefined, false, 'refused', false]);
    void made.next();
    await answer(3, { nomes: ['b'], pagination: { currentPage: 1, pageCount: 1, totalCount: '1' } });
    expect(shown()).toEqual([['b'], '1', false, 'ready', false]);
  });

  it('tells the platform’s reason also where the client gives false, and never that of another request', async () => {
    class Client extends ServiceClient {
      readonly rows = () => this.getList('/list');
      readonly body = () => this.get('/body');
      readonly paged = () => this.page('/paged', 'rows', { currentPage: 1 });
      readonly bare = () => this.get('/bare');
    }
    TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
    const { made, answer } = await open((ask) => {
      const { rows, body, paged, bare } = new Client();
      const own = reading(null, ask<Nomes>);
      return [reading(null, rows), reading(null, body), reading(null, bare), pagedReading(null, paged), own];
    });
    for (const [path, reply] of [
      ['/list', { error: true, message: 'Lista' }],
      ['/body', { error: true, mensagem: 'Corpo' }],
      ['/bare', false],
      ['/paged', { error: true, message: 'Página' }],
    ] as const) {
      TestBed.inject(HttpTestingController)
        .expectOne(({ url }) => url.endsWith(path))
        .flush(reply);
      await new Promise((done) => setTimeout(done));
    }
    await new Promise((done) => setTimeout(done));
    await answer(0, false);
    expect(made.map(({ state }) => state())).toEqual(Array(5).fill('refused'));
    expect(made.map(({ message }) => message())).toEqual(['Lista', 'Corpo', undefined, 'Página', undefined]);
  });
});
