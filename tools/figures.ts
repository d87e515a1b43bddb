// What the benchmark measures, each figure beside a bare page of the same framework.
import type { Browser, BrowserContextOptions, Locator, Page } from 'playwright-core';
import { homeButton, homeWith, newPhone, saveData, watch } from '../e2e/harness.ts';
import { list } from '../e2e/page-list.ts';
import { serve } from './server.ts';

const slowPhone = { processor: 4, latency: 150, bytesPerSecond: 1.6e6 / 8 };
const badLine = { ...slowPhone, latency: 400, bytesPerSecond: 400e3 / 8 };
/** How long a person looks at the home screen before the first tap. */
const glance = 3000;

type Line = (typeof list)[number];
/** `bare` is the address of the bare page. */
type Figure = (browser: Browser, bare: string) => Promise<void>;

const median = (values: number[]) => values.toSorted((a, b) => a - b)[values.length >> 1]!;
const beside = (time: number, other: number) => `${time.toFixed(0)} ms, ${(time / other).toFixed(2)} times`;

/** A slowed phone with an empty cache; `kilobytes` tells what has come so far. */
async function firstVisit(browser: Browser, address: string, options: BrowserContextOptions, phone = slowPhone) {
  const context = await browser.newContext({ viewport: { width: 360, height: 740 }, isMobile: true, ...options });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  let bytes = 0;
  devtools.on('Network.loadingFinished', ({ encodedDataLength }) => (bytes += encodedDataLength));
  await devtools.send('Network.enable');
  await devtools.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: phone.latency,
    downloadThroughput: phone.bytesPerSecond,
    uploadThroughput: phone.bytesPerSecond,
  });
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: phone.processor });
  await page.goto(address, { waitUntil: 'commit' });
  return { context, page, kilobytes: () => bytes / 1024 };
}

/** Milliseconds until the first page shows words, and the kilobytes that came by then and in the seconds after it. */
async function firstWords(browser: Browser, address: string, options: BrowserContextOptions = {}) {
  const { context, page, kilobytes } = await firstVisit(browser, address, options);
  const shown = await page.waitForFunction(() => {
    const first = document.querySelector<HTMLElement>('ion-nav > .ion-page:not(.ion-page-invisible)');
    return first?.innerText.trim() ? performance.now() : false;
  });
  const time = Number(await shown.jsonValue());
  const byThen = kilobytes();
  await page.waitForTimeout(5000);
  await context.close();
  return { time, byThen, kilobytes: kilobytes() };
}
type First = Awaited<ReturnType<typeof firstWords>>;

async function signedIn(browser: Browser, address: string) {
  const context = await browser.newContext();
  const page = await context.newPage();
  await page.goto(address);
  await page.getByLabel('Usuário').fill('membro');
  await page.getByLabel('Senha', { exact: true }).fill('demonstracao');
  await page.getByText('ENTRAR', { exact: true }).click();
  await page.waitForFunction(() => localStorage.getItem('usuario'));
  const storageState = await context.storageState();
  await context.close();
  return { storageState };
}

function firstScreen(session: boolean, aim: string): Figure {
  return async (browser, bare) => {
    const rounds = 4;
    const { address, close } = await serve();
    const options = session ? await signedIn(browser, address) : {};
    const [bares, ours] = [[], []] as [First[], First[]];
    for (let round = 0; round < rounds; round++) {
      bares.push(await firstWords(browser, bare));
      ours.push(await firstWords(browser, address, options));
    }
    await close();
    // Whatever else the machine does only ever adds to the time.
    const [least, our] = [bares, ours].map((all) => all.toSorted((a, b) => a.time - b.time)[0]) as [First, First];
    const size = ({ byThen, kilobytes }: First) => `${byThen.toFixed(0)} KiB by then, ${kilobytes.toFixed(0)} in all`;
    console.log(`Until the first words show, with an empty cache; the quickest of ${rounds} (aim: ${aim})`);
    console.log(`  bare page: ${least.time.toFixed(0)} ms, ${size(least)}`);
    console.log(`  ours: ${beside(our.time, least.time)} the bare page, ${size(our)}`);
  };
}

/** The page's files share the line with all that the home screen still waits for. */
const firstTap: Figure = async (browser) => {
  const rounds = 3;
  const { address, close } = await serve();
  // The worker's own requests would not be slowed.
  const options = { ...(await signedIn(browser, address)), hasTouch: true, serviceWorkers: 'block' } as const;
  const taps: { time: number; size: number }[] = [];
  for (let round = 0; round < rounds; round++) {
    const { context, page, kilobytes } = await firstVisit(browser, address, options, badLine);
    await button(page, 'Meus grupos').tap({ timeout: 60_000 });
    const [tapped, before] = [performance.now(), kilobytes()];
    await page.waitForFunction(() => document.querySelector('page-grupo ion-item'));
    taps.push({ time: performance.now() - tapped, size: kilobytes() - before });
    await context.close();
  }
  await close();
  const { time, size } = taps.toSorted((a, b) => a.time - b.time)[0]!;
  console.log(`A first visit at 400 kbit/s and 400 ms, a tap at once; the quickest of ${rounds} (aim: 5000 ms)`);
  console.log(`  until "Meus grupos" shows its rows: ${time.toFixed(0)} ms, ${size.toFixed(0)} KiB meanwhile`);
};

/** A phone at a home screen that has a button for each of these pages. */
export async function atHome(browser: Browser, lines: Line[], { animations = true, ahead = true } = {}) {
  const it = await newPhone(browser, { animations });
  if (!ahead) await saveData(it.page);
  it.platform.dados.layout = homeWith(lines);
  // Today's reminder to look over one's record has been given.
  await it.page.addInitScript(() => {
    const day = new Date();
    localStorage[`atualizar${day.getFullYear()}-${day.getMonth() + 1}-${day.getDate()}`] = true;
  });
  await it.start(lines[0]![2] ?? 'equipe');
  await homeButton(it.page, lines[0]![0]).waitFor();
  return it;
}

async function atBare(browser: Browser, address: string, animations = true) {
  const it = await newPhone(browser, { animations, baseURL: address });
  if (!animations) await it.page.addInitScript(() => (sessionStorage['ionic-persist-config'] = '{"animated":false}'));
  await it.page.goto('/');
  await button(it.page, 'Page').waitFor();
  return it;
}

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Taps on a slowed phone, and gives what the page then leaves in `measured`. */
async function slowTap(target: Locator) {
  const page = target.page();
  const { x, y, width, height } = (await target.boundingBox())!;
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowPhone.processor });
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  const time = await page.evaluate<number>('measured');
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  return time;
}

/** Until a frame is drawn in which the opened page has words below its header, and nothing says that it is loading. */
export async function tapToWords(target: Locator) {
  // The waits that pages make on purpose all last a second or more, or hold back a fading in.
  await target.page().addStyleTag({ content: '.surge { animation-delay: 0s !important }' });
  await target.page().evaluate(() => {
    const later = setTimeout;
    const sooner = (work: () => void, wait = 0) => later(work, wait < 1000 ? wait : 0);
    const measured = new Promise<number>((done) => {
      let tapped: number;
      let title: number | undefined;
      const drawn = (tell: (time: number) => void) =>
        scheduler.postTask(() => tell(performance.now() - tapped), { priority: 'user-blocking' });
      // An observer of sizes is called when the frame's scripts have run, and it is about to be painted.
      const observer = new ResizeObserver(look);
      const nextFrame = () => requestAnimationFrame(() => observer.observe(document.body));
      function look() {
        observer.disconnect();
        const page = document.querySelector('ion-modal.show-modal:not(.overlay-hidden) .ion-page');
        const loading = document.querySelector('ion-loading, page-cover, ion-modal :is(ion-spinner, .girando)');
        const body = page?.querySelector<HTMLElement>('ion-content') ?? (page as HTMLElement | null);
        if (!loading && body?.innerText.trim()) return void drawn(done);
        if (page && !loading && !title) void drawn((time) => (title ??= time));
        // A picture or a frame has no words but its title.
        if (performance.now() - tapped > (title && !loading ? title + 2000 : 20_000))
          return done((!loading && title) || Infinity);
        nextFrame();
      }
      function start({ timeStamp }: Event) {
        tapped = timeStamp;
        nextFrame();
      }
      addEventListener('pointerup', start, { capture: true, once: true });
    });
    Object.assign(window, { measured, setTimeout: sooner });
  });
  return slowTap(target);
}

/** Every page on a phone of its own, which has opened nothing before. PAGES chooses among them, as in the tests. */
const openings: Figure = async (browser, bare) => {
  const wanted = new RegExp((process.env['PAGES'] ?? '').replaceAll(',', '|'), 'i');
  const lines = list.filter(([name]) => wanted.test(name));
  const bares: number[] = [];
  const unprepared: number[] = [];
  const times = new Map<Line, number[]>();

  async function measure(part: Line[], ahead = true) {
    // They share the wait at the home screen, and are tapped one after the other.
    const [least, ...phones] = await Promise.all([
      atBare(browser, bare),
      ...part.map((line) => atHome(browser, [line], { ahead })),
    ]);
    await least.page.waitForTimeout(glance);
    bares.push(await tapToWords(button(least.page, 'Page')));
    await least.close();
    for (const [i, line] of part.entries()) {
      const time = await tapToWords(homeButton(phones[i]!.page, line[0]));
      if (ahead) times.set(line, [...(times.get(line) ?? []), time]);
      else unprepared.push(time);
      await phones[i]!.close();
    }
  }
  const share = 8;
  const typical = () => [...times].map(([line, all]) => [line, median(all)] as const);
  const slowest = () =>
    typical()
      .sort(([, a], [, b]) => b - a)
      .slice(0, share);
  for (let first = 0; first < lines.length; first += share) await measure(lines.slice(first, first + share));
  // A page is not the slowest because the machine was busy once.
  for (let again = 0; again < 4; again++) await measure(slowest().map(([line]) => line));
  // What a link, a very quick tap or a phone that saves data gets.
  const sample = lines.filter((_, i) => i % 7 === 0);
  for (let first = 0; first < sample.length; first += share) await measure(sample.slice(first, first + share), false);

  const least = median(bares);
  console.log(`From the tap to the words, first opening of ${times.size} pages (aim: median 1.5 times, slowest 4)`);
  console.log(`  bare page: ${least.toFixed(0)} ms`);
  console.log(`  median: ${beside(median(typical().map(([, time]) => time)), least)} the bare page`);
  for (const [[name], time] of slowest()) console.log(`  ${name}: ${beside(time, least)}`);
  for (const [[name], time] of typical())
    if (/^(FormGerador|ModalPessoa)Page$/.test(name)) console.log(`  (${name}: ${beside(time, least)})`);
  console.log(`  with nothing prepared, median of ${sample.length} pages: ${beside(median(unprepared), least)}`);
};

/** Until the frame after the tap is drawn: the median over the first rows. */
export async function tapOnRows(page: Page, length: number) {
  const rows = page.locator('ion-modal ion-toggle');
  await rows.nth(length - 1).waitFor();
  await page.waitForTimeout(glance);
  const times: number[] = [];
  for (let tap = 0; tap < 15; tap++) {
    await page.evaluate(() => {
      const measured = new Promise((done) => {
        let tapped: number;
        const drawn = () => requestAnimationFrame(() => setTimeout(() => done(performance.now() - tapped)));
        addEventListener('pointerup', ({ timeStamp }) => (tapped = timeStamp), { capture: true, once: true });
        addEventListener('ionChange', drawn, { capture: true, once: true });
      });
      Object.assign(window, { measured });
    });
    times.push(await slowTap(rows.nth(2 + (tap % 5))));
    await page.waitForTimeout(400);
  }
  return median(times);
}

export async function attendanceSheet(browser: Browser, length: number) {
  const it = await atHome(browser, [['GrupoParticipantesPresencaPage', { idReuniao: 7 }, 'lider']]);
  const pessoas = Array.from({ length }, (_, i) => ({ id: i + 1, nome: `Pessoa ${i + 1}`, foto: null, presenca: 0 }));
  it.reply('/reuniao/7/membros', { pessoas });
  it.reply('/grupo/presenca', true);
  await homeButton(it.page, 'GrupoParticipantesPresencaPage').click();
  return it;
}

const rows: Figure = async (browser, bare) => {
  async function bareList(length: number) {
    const it = await atBare(browser, bare);
    await button(it.page, String(length)).click();
    return it;
  }
  console.log('A tap on a row of an attendance sheet (aim: among 300 within 1.5 times that among 10)');
  const lists = { 'bare page': bareList, ours: (length: number) => attendanceSheet(browser, length) };
  for (const [name, open] of Object.entries(lists)) {
    const times: number[] = [];
    for (const length of [10, 300]) {
      const it = await open(length);
      times.push(await tapOnRows(it.page, length));
      await it.close();
    }
    console.log(`  ${name}: among 10 ${times[0]!.toFixed(0)} ms, among 300 ${beside(times[1]!, times[0]!)}`);
  }
};

/** What 200 openings leave behind, once each page has been opened: its styles come then, and stay. */
async function leftBehind(page: Page, buttons: Locator[]) {
  const devtools = await page.context().newCDPSession(page);
  const settled = watch(page);
  async function countAfter(openings: number) {
    for (let i = 0; i < openings; i++) {
      await buttons[i % buttons.length]!.dispatchEvent('click');
      await page.locator('ion-modal.show-modal').waitFor();
      await settled();
      await page.locator('ion-modal').evaluate((modal: HTMLIonModalElement) => modal.dismiss());
      await page.locator('ion-modal').waitFor({ state: 'detached' });
    }
    await page.waitForTimeout(5000);
    for (let i = 0; i < 3; i++) await devtools.send('HeapProfiler.collectGarbage');
    return devtools.send('Memory.getDOMCounters');
  }
  const before = await countAfter(buttons.length);
  const after = await countAfter(200);
  return `${after.nodes - before.nodes} nodes, ${after.jsEventListeners - before.jsEventListeners} listeners`;
}

const leaks: Figure = async (browser, bare) => {
  const names =
    /^(AlterarSenha|Aniversariantes|BuscarPessoa|EventoDetalhes|EventoGerenciarPresenca|FormGerador|GrupoFiltro|ModalPessoa|Noticia|Oracao)Page$/;
  const lines = list.filter(([name]) => names.test(name));
  const [least, it] = [await atBare(browser, bare, false), await atHome(browser, lines, { animations: false })];
  const buttons = lines.map(([name]) => homeButton(it.page, name));
  const left = await Promise.all([leftBehind(least.page, [button(least.page, 'Page')]), leftBehind(it.page, buttons)]);
  console.log(`Left behind by 200 openings of ${lines.length} pages (aim: nothing)`);
  console.log(`  bare page: ${left[0]}\n  ours: ${left[1]}`);
  await Promise.all([least.close(), it.close()]);
};

export const figures: Record<string, Figure> = {
  'sign-in': firstScreen(false, '1.25 times, 185 KiB'),
  home: firstScreen(true, '1.5 times'),
  'first-tap': firstTap,
  openings,
  rows,
  leaks,
};
