import { longestChange, PagedList, type PagedListOptions } from './paged-list';
import type { Pagina, Paginacao } from './service-client';

/** A list whose requests wait for the test to answer them. */
function lista(options?: PagedListOptions) {
  const requests: {
    page: unknown;
    text: string;
    answer: (rows?: string[], page?: string, pages?: string) => Promise<void>;
  }[] = [];
  const list = new PagedList<string, 'nomes'>(
    ({ currentPage }: Paginacao, text: string) =>
      new Promise<Pagina<'nomes', string> | undefined>((done) =>
        requests.push({
          page: currentPage,
          text,
          async answer(nomes, page, pages) {
            done(nomes && { nomes, pagination: { currentPage: page ?? null, pageCount: pages ?? null } });
            await Promise.resolve();
            await Promise.resolve();
          },
        }),
      ),
    options,
  );
  const asked = () => requests.map(({ page, text }) => `${page}${text && ` ${text}`}`);
  return { list, requests, asked };
}

describe('PagedList', () => {
  it('goes from page to page as the headers say, comparing their texts as numbers', async () => {
    const { list, requests, asked } = lista();
    void list.reload();
    expect(list.empty()).toBe(false);
    await requests[0]!.answer(['a'], '1', '12');
    void list.next();
    await requests[1]!.answer(['b'], '2', '12');
    expect([list.rows(), list.more()]).toEqual([['a', 'b'], true]);
    void list.next();
    await requests[2]!.answer(['c'], '12', '12');
    expect([list.rows(), list.more()]).toEqual([['a', 'b', 'c'], false]);
    await list.next();
    expect(asked()).toEqual(['1', '2', '3']);
  });

  it('asks for no further page while rows are being taken out', async () => {
    const { list, requests, asked } = lista();
    void list.reload();
    await requests[0]!.answer(['a', 'b'], '1', '3');
    await list.changing(async () => {
      await list.next();
      list.remove(() => true);
      expect([asked(), list.empty()]).toEqual([['1'], false]);
    });
    void list.next();
    expect(asked()).toEqual(['1', '1']);
  });

  it('is not held back for ever by a change that hangs', async () => {
    vi.useFakeTimers();
    const { list, requests, asked } = lista();
    void list.reload();
    await requests[0]!.answer(['a'], '1', '3');
    void list.changing(() => new Promise(() => {}));
    expect(list.more()).toBe(false);
    await vi.advanceTimersByTimeAsync(longestChange);
    void list.next();
    expect(asked()).toEqual(['1', '2']);
    vi.useRealTimers();
  });

  it('asks for page 0 where the back end counts so, and then for the page after the one it reports', async () => {
    const { list, requests, asked } = lista({ firstPage: 0 });
    void list.reload();
    await requests[0]!.answer(['a'], '1', '3');
    void list.next();
    expect(asked()).toEqual(['0', '2']);
  });

  it('ends where the headers are missing, and knows an empty list from one that is still to come', async () => {
    const { list, requests } = lista();
    expect(list.empty()).toBe(false);
    void list.reload();
    expect(list.empty()).toBe(false);
    await requests[0]!.answer([]);
    expect([list.empty(), list.more()]).toEqual([true, false]);
  });

  it('keeps its rows until the new ones come, and drops the replies of an older search', async () => {
    const { list, requests, asked } = lista();
    void list.reload();
    await requests[0]!.answer(['todos'], '1', '9');
    void list.next();
    void list.search('a');
    void list.search('ab');
    await list.next();
    expect(asked()).toEqual(['1', '2', '1 a', '1 ab']);
    await requests[3]!.answer(['ab'], '1', '9');
    await requests[1]!.answer(['página 2'], '2', '9');
    await requests[2]!.answer(['a'], '1', '9');
    expect(list.rows()).toEqual(['ab']);
    void list.next();
    expect(asked().at(-1)).toBe('2 ab');
  });

  it('asks again for a page that was lost, and for nothing twice at a time', async () => {
    const { list, requests, asked } = lista();
    void list.reload();
    await requests[0]!.answer(['a'], '1', '3');
    void list.next();
    void list.next();
    await requests[1]!.answer();
    expect([list.state(), list.rows()]).toEqual(['lost', ['a']]);
    void list.next();
    await requests[2]!.answer(['b'], '2', '3');
    expect(asked()).toEqual(['1', '2', '2']);
    expect([list.state(), list.rows()]).toEqual(['ready', ['a', 'b']]);
  });

  it('never adds a page to the rows of another search: a lost search is asked again from its start', async () => {
    const { list, requests, asked } = lista();
    void list.reload();
    await requests[0]!.answer(['todos'], '2', '3');
    void list.search('x');
    await requests[1]!.answer();
    expect(list.rows()).toEqual(['todos']);
    void list.next();
    await requests[2]!.answer(['x'], '1', '1');
    expect([asked(), list.rows()]).toEqual([['1', '1 x', '1 x'], ['x']]);
  });

  it('leaves the list alone while the text is too short, and shows it whole again without one', async () => {
    const { list, requests, asked } = lista({ minText: 3 });
    void list.search('abc');
    await requests[0]!.answer(['abc'], '1', '2');
    void list.search('ab');
    void list.next();
    void list.search('');
    expect(asked()).toEqual(['1 abc', '2 abc', '1']);
  });

  it('can be cleared by a short text, whatever is on its way', async () => {
    const { list, requests, asked } = lista({ minText: 1, shortText: 'clear' });
    void list.search('a');
    void list.search('');
    await requests[0]!.answer(['a'], '1', '2');
    expect([list.rows(), list.empty(), list.more(), asked()]).toEqual([[], true, false, ['1 a']]);
  });

  it.each([
    ['all', ['1 a', '1'], 'a'],
    ['nothing', ['1 a'], undefined],
  ] as const)('shows %s after a cancelled search', async (cancel, questions, row) => {
    const { list, requests, asked } = lista({ cancel });
    void list.search('a');
    await requests[0]!.answer(['a'], '1', '2');
    void list.cancel();
    expect([list.text(), asked(), list.rows()[0]]).toEqual(['', questions, row]);
  });

  it('tells whoever waits for a fresh start whether its rows have come', async () => {
    const { list, requests } = lista();
    const first = list.reload();
    const second = list.reload();
    await requests[0]!.answer(['a'], '1', '1');
    await requests[1]!.answer(['b'], '1', '1');
    expect([await first, await second]).toEqual([false, true]);
  });
});

it('a page that cannot be read is lost, and can be asked for again', async () => {
  const load = vi.fn().mockRejectedValueOnce(new TypeError('odd row'));
  const list = new PagedList<string, 'nomes'>(load.mockResolvedValue({ nomes: ['Ana'], pagination: {} }));
  await expect(list.reload()).rejects.toThrow('odd row');
  expect(list.state()).toBe('lost');
  await list.next();
  expect(list.rows()).toEqual(['Ana']);
});

describe('PagedList, when rows leave', () => {
  const numbers = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);

  /** Seventeen rows on a platform that gives five a page, with so many pages shown. */
  async function shown(pages: number, perPage: string | null = '5', options?: PagedListOptions) {
    const platform = { ids: numbers(1, 17) };
    const list = new PagedList<{ id: number }, 'rows'>(async ({ currentPage }) => {
      await Promise.resolve();
      const rows = platform.ids.slice((Number(currentPage) - 1) * 5, Number(currentPage) * 5).map((id) => ({ id }));
      return { rows, pagination: { currentPage, pageCount: Math.ceil(platform.ids.length / 5), perPage } };
    }, options);
    for (let i = 0; i < pages; i++) await list.next();
    return {
      list,
      platform,
      remove(ids: number[]) {
        platform.ids = platform.ids.filter((id) => !ids.includes(id));
        list.remove(({ id }) => ids.includes(id));
      },
      async toTheEnd() {
        await vi.waitUntil(() => list.state() === 'ready');
        while (list.more()) await list.next();
        return list.rows().map(({ id }) => id);
      },
    };
  }

  it.each([
    [1, [2], '5'],
    [1, numbers(1, 5), '5'],
    [2, numbers(2, 8), '5'],
    [3, numbers(1, 15), '5'],
    [2, numbers(2, 8), null],
  ])('skips and repeats nothing after %i pages without %j', async (pages, ids, perPage) => {
    const { list, platform, remove, toTheEnd } = await shown(pages, perPage);
    remove(ids);
    expect(list.empty()).toBe(false);
    expect(await toTheEnd()).toEqual(platform.ids);
  });

  it('asks again for a page that was on its way', async () => {
    const { list, platform, remove, toTheEnd } = await shown(1);
    void list.next();
    remove([1, 2]);
    expect(await toTheEnd()).toEqual(platform.ids);
  });

  it('keeps showing a row that has only left the platform’s list', async () => {
    const { list, platform, toTheEnd } = await shown(1);
    platform.ids.splice(0, 2);
    list.left(2);
    expect(await toTheEnd()).toEqual(numbers(1, 17));
  });

  it('asks for no page before the first', async () => {
    const { list, platform, remove, toTheEnd } = await shown(1);
    list.left(5);
    remove(numbers(1, 5));
    await list.next();
    expect(list.rows()).toHaveLength(5);
    expect(await toTheEnd()).toEqual(platform.ids);
  });

  it('shows no row twice that a new one has pushed down, if it knows their key', async () => {
    const { platform, toTheEnd } = await shown(1, '5', { key: 'id' });
    platform.ids.unshift(99);
    expect(await toTheEnd()).toEqual(numbers(1, 17));
  });
});
