import { inject, Injectable, type InputSignal, reflectComponentType, signal, type Type } from '@angular/core';
import type { IonNav } from '@ionic/angular/ion-nav';
import type { AlertButton, AlertInput } from '@ionic/core/components';
import { OpenPage } from './open-page';
import {
  actionSheetController,
  alertController,
  loadingController,
  loadOverlays,
  modalPages,
  toastController,
} from './overlays';
import type { PageCloser } from './page';
import type { PageName, pages } from '../shell/pages';
import { Translator } from '../base/translator';
import { wait } from '../base/wait';

export type { PageName };

type Page<N extends PageName> = (typeof pages)[N] extends () => Promise<Type<infer P>> ? P : never;
type Param<N extends PageName, K> = K extends keyof Page<N>
  ? Page<N>[K] extends InputSignal<infer T>
    ? T
    : never
  : never;
/** What the given parameters must be. */
type Params<N extends PageName, P> = { [K in keyof P]: Param<N, K> };
type Result<N extends PageName> = Closing<Page<N>>;
type Closing<P> = P extends { close: PageCloser<infer R> } ? R : never;
type Load<P> = () => Promise<Type<P>>;
type Inputs<P> = { [K in keyof P]?: P[K] extends InputSignal<infer T> ? T : never };

/** A page with its parameters, for a table that names pages: the compiler holds each line against its page. */
export type Opening = { [N in PageName]: [name: N, params?: Inputs<Page<N>>] }[PageName];

export interface Choice<T> {
  text: string;
  value: T;
  icon?: string;
  destructive?: boolean;
}

const lost = 'Conexão perdida, tente mais tarde.';
/** Within so long the same words are one piece of news: several requests that were lost together, say. */
const sameNews = 1000;
/** So long the word about a save stands before that of a loss takes its place: the save would seem lost. */
const wordStands = 1500;

/**
 * The screen services of every page: opening pages, covering the screen while something runs, telling and asking.
 * Texts are keys of the translation tables.
 */
@Injectable({ providedIn: 'root' })
export class Screen {
  private readonly modals = modalPages();
  private readonly translator = inject(Translator);

  /** The application's one navigation stack and its table of pages; the root component puts them here. */
  stack!: IonNav;
  pages: Partial<typeof pages> = {};
  /** The page at the bottom of the stack. */
  rootPage?: PageName;
  /** The pages that lie open over the root, the one in front last. */
  readonly opened = signal<string[]>([]);
  /** The pages that the home screen's buttons lead to, then the icon files of its other tabs. */
  readonly offered = signal<string[]>([]);
  /** Kept, since `import()` costs a moment even for a file that is already loaded. */
  private readonly loaded = new WeakMap<Load<unknown>, Type<unknown>>();
  /** The page that injected this `Screen`; none for a root page or a service. */
  private readonly caller?: OpenPage;
  private opening?: unknown;
  private toasted?: { message: string; since: number; element?: HTMLIonToastElement };
  /** The requests lost while nobody was signed in, and how many of them have been told. */
  private losses = 0;
  private toldLosses = 0;

  constructor() {
    // After the framework, which scrolls only to a value of its option's own type.
    document.addEventListener('ionAlertWillPresent', ({ target }) =>
      requestAnimationFrame(() => showChecked(target as HTMLElement)),
    );
  }

  /** Makes a page the only one of the stack. Pages that lie open over it close. */
  async root<N extends PageName, P extends object>(name: N, params?: P & Params<N, P>) {
    const page = await this.load(this.loader(name));
    if (!page) return;
    this.rootPage = name;
    const open = [...document.querySelectorAll('ion-modal')];
    await this.stack.setRoot(page, known(page, params));
    for (const modal of open.reverse()) await modal.dismiss();
  }

  /**
   * Opens a page over the others and gives its result, once the saves that it started have ended: undefined when it
   * closed without one. A page that has been left opens none.
   */
  open<N extends PageName, P extends object>(name: N, params?: P & Params<N, P>): Promise<Result<N> | undefined> {
    return this.openNamed(name, params) as Promise<Result<N> | undefined>;
  }

  /** Like `open`, but done as soon as the page is off the screen: for a queue of pages, which no slow save may hold up. */
  visit<N extends PageName, P extends object>(name: N, params?: P & Params<N, P>) {
    return new Promise<void>((gone) => void this.openNamed(name, params, gone).finally(gone));
  }

  /** An unknown page opens nothing, parameters that a page lacks are dropped. Names from outside go through `Door`. */
  async openNamed(name: string, params?: object | null, gone?: () => void): Promise<unknown> {
    const load = this.loader(name);
    if (!load) return undefined;
    this.opened.update((names) => [...names, name]);
    try {
      return await this.show(load, params, undefined, gone);
    } finally {
      this.opened.update((names) => names.filter((_, i) => i !== names.lastIndexOf(name)));
    }
  }

  /** Fetches a page's files before anybody opens it. False, without a word, when they were lost. */
  async prepare(name: string) {
    const load = this.loader(name);
    return !load || Boolean(await this.bring(load).catch(() => undefined));
  }

  /** What is no page of its own: a dialog, a long list. Its file is loaded when it is first shown. */
  async show<P extends object>(
    load: Load<P>,
    params?: Inputs<P> | null,
    cssClass?: string,
    gone?: () => void,
  ): Promise<Closing<P> | undefined> {
    if (this.caller?.away) return undefined;
    const opener = focused();
    const over = this.rootPage;
    let result: Promise<unknown> | undefined;
    const shown = await this.once(load, async () => {
      const loading = this.load(load, loadOverlays());
      // A cover only if the page's file is slow to come.
      const late = setTimeout(() => void this.during('Carregando', loading), 300);
      const page = await loading;
      clearTimeout(late);
      if (!page || this.rootPage !== over) return undefined;
      const open = new OpenPage();
      const modal = await this.modals.create({ component: page, componentProps: known(page, params), cssClass }, [
        { provide: OpenPage, useValue: open },
        { provide: Screen, useValue: this.calledBy(open) },
      ]);
      // Before `present()`: a quick person may close it while it is still sliding in.
      result = open.shownIn(modal, this.caller, this.translator.instant('Salvando'));
      void modal
        .onDidDismiss()
        .then(() => focused() === document.body && opener?.focus())
        .then(gone);
      return modal;
    });
    // The root changed (a sign-out, say) while this page was opening: it closes like the others.
    if (this.rootPage !== over) await shown?.dismiss();
    return result as Promise<Closing<P> | undefined> | undefined;
  }

  /** This very `Screen`, which then knows who is asking. */
  private calledBy(page: OpenPage): Screen {
    return new Proxy(this, { get: (screen, key) => (key === 'caller' ? page : Reflect.get(screen, key)) });
  }

  /**
   * Covers the screen until the work has ended, however it ends; without a text it only waits. Nobody is left without
   * a word about a lost request.
   */
  async during<T>(text: string | null, work: Promise<T>): Promise<T> {
    const before = this.losses;
    const cover = text === null ? undefined : this.cover(text);
    try {
      return await work;
    } finally {
      await (await cover)?.dismiss();
      if (this.losses > Math.max(before, this.toldLosses)) {
        this.toldLosses = this.losses;
        void this.toast(lost);
      }
    }
  }

  /** The request filter reports every failed request here. A signed-in person is told at once, others by `during`. */
  connectionLost(tell: boolean) {
    if (tell) void this.toast(lost);
    else this.losses++;
  }

  /** One at a time: it takes the place of the one before, even if that is still on its way. Only a loss waits a while. */
  async toast(text: string, duration = 3000) {
    const message = this.translator.instant(text);
    if (text === lost) await this.wordHasStood(message);
    const last = this.toasted;
    const since = performance.now();
    if (last?.message === message && since - last.since < sameNews && last.element?.isConnected !== false) return;
    // Dismissed, it would first finish coming, and then fade beneath the new one.
    last?.element?.remove();
    const own: typeof last = (this.toasted = { message, since });
    own.element = await toastController.create({ message, duration, position: 'top' });
    if (this.toasted !== own) return own.element.remove();
    own.since = performance.now();
    await own.element.present();
  }

  private async wordHasStood(loss: string) {
    const last = this.toasted;
    if (!last || last.message === loss || last.element?.isConnected === false) return;
    const rest = last.since + wordStands - performance.now();
    if (rest <= 0) return;
    await wait(rest);
    await this.wordHasStood(loss);
  }

  /** Done when the alert is closed, in whatever way. */
  async alert(title: string, message: string | undefined, button = 'OK', subtitle?: string) {
    await this.ask(title, message, [{ text: this.translator.instant(button) }], [], subtitle);
  }

  /** True only when the person chose `yes`. */
  async confirm(title: string, message: string, { yes = 'Sim', no = 'Não', danger = false, subtitle = '' } = {}) {
    const { role } = await this.ask(title, message, this.yesOrNo(yes, no, danger), [], subtitle);
    return role === 'yes';
  }

  /** Where "Não" is an answer too: undefined when the person gave neither. */
  async decide(title: string, message: string) {
    const [no, yes] = this.yesOrNo('Sim', 'Não');
    const { role } = await this.ask(title, message, [{ ...no!, role: 'no' }, yes!], []);
    return role === 'yes' || role === 'no' ? role : undefined;
  }

  /** What the person typed; no text when they gave up. */
  async prompt(
    title: string,
    message: string,
    {
      placeholder,
      type = 'text',
      yes = 'Confirmar',
    }: { placeholder?: string; yes?: string; type?: 'text' | 'password' } = {},
  ): Promise<string> {
    const input = { name: 'texto', type, placeholder: this.translator.instant(placeholder ?? title) };
    const { role, data } = await this.ask(title, message, this.yesOrNo(yes, 'Cancelar'), [input]);
    return role === 'yes' ? data.values.texto : '';
  }

  /** One of several settings, the current one marked; undefined when the person gave up. */
  async select<T>(title: string, current: T, choices: Choice<T>[]): Promise<T | undefined> {
    const inputs = choices.map(({ text, value }): AlertInput => {
      return { type: 'radio', label: this.translator.instant(text), value, checked: value === current };
    });
    const { role, data } = await this.ask(title, undefined, this.yesOrNo('Confirmar', 'Cancelar'), inputs);
    return role === 'yes' ? data.values : undefined;
  }

  /** One of several actions, from a sheet at the foot of the screen; undefined when none was chosen. `cancel` may be ''. */
  async choose<T>(title: string, choices: Choice<T>[], cancel = 'Cancelar'): Promise<T | undefined> {
    if (this.caller?.away) return undefined;
    const buttons = [
      ...choices.map(({ text, value, icon, destructive }) => ({
        text: this.translator.instant(text),
        icon,
        role: destructive ? 'destructive' : undefined,
        data: { value },
      })),
      ...(cancel ? [{ text: this.translator.instant(cancel), role: 'cancel' }] : []),
    ];
    const sheet = await this.once(title, () =>
      actionSheetController.create({ header: this.translator.instant(title), buttons }),
    );
    return (await sheet?.onDidDismiss<{ value: T }>())?.data?.value;
  }

  async requireLogin() {
    const title = 'Necessário Login';
    const message = 'Para utilizar essa funcionalidade é necessário fazer login';
    if (this.rootPage === 'LoginPage' || this.rootPage === 'LoginCatholicPage') return this.alert(title, message);
    const login = await this.confirm(title, message, { yes: 'Fazer Login', no: 'Cancelar' });
    if (login) await this.open('LoginPage', { mostrarHeader: true });
  }

  /** A slow phone takes a moment to draw the cover: until then, the second tap of a double tap meets a shield. */
  private async cover(text: string) {
    const shield = Object.assign(document.createElement('div'), { className: 'escudo' });
    const message = (shield.dataset['texto'] = this.translator.instant(text));
    document.body.append(shield);
    try {
      const loading = await loadingController.create({ message, animated: false });
      await loading.present();
      return loading;
    } finally {
      shield.remove();
    }
  }

  private yesOrNo(yes: string, no: string, danger = false): AlertButton[] {
    return [
      { text: this.translator.instant(no), role: 'cancel' },
      { text: this.translator.instant(yes), role: 'yes', cssClass: danger ? 'perigo' : undefined },
    ];
  }

  private async ask(
    title: string,
    message: string | undefined,
    buttons: AlertButton[],
    inputs: AlertInput[] = [],
    subtitle?: string,
  ) {
    // A page that has been left still tells how its save went, but asks nothing.
    if (buttons.length > 1 && this.caller?.away) return { role: undefined, data: undefined };
    const options = {
      header: this.translator.instant(title),
      subHeader: subtitle ? this.translator.instant(subtitle) : undefined,
      message: message && this.translator.instant(message),
      buttons,
      inputs,
    };
    const alert = await this.once(`${title} ${message}`, () => alertController.create(options));
    return alert ? alert.onDidDismiss() : { role: undefined, data: undefined };
  }

  /** Presents an overlay, unless the same one is just being presented. */
  private async once<T extends { present(): Promise<void> }>(what: unknown, create: () => Promise<T | undefined>) {
    if (this.opening === what) return undefined;
    this.opening = what;
    try {
      const overlay = await create();
      await overlay?.present();
      return overlay;
    } finally {
      if (this.opening === what) this.opening = undefined;
    }
  }

  private loader(name: string) {
    return Object.hasOwn(this.pages, name) ? (this.pages[name as PageName] as Load<object> | undefined) : undefined;
  }

  private async bring<P>(load: Load<P>) {
    if (!this.loaded.has(load)) this.loaded.set(load, await load());
    return this.loaded.get(load) as Type<P>;
  }

  private async load<P>(load: Load<P> | undefined, besides?: Promise<unknown>) {
    try {
      const [page] = await Promise.all([load && this.bring(load), besides]);
      return page;
    } catch (error) {
      console.error(error);
      void this.toast(lost);
      return undefined;
    }
  }
}

/** A long list of choices opens at the one that stands, one row down: the half row at its foot says that it goes on. */
function showChecked(alert: HTMLElement) {
  const checked = alert.querySelector<HTMLElement>('[aria-checked="true"]');
  const list = checked?.parentElement;
  if (!list || checked.offsetTop + checked.offsetHeight <= list.clientHeight) return;
  list.scrollTop = checked.offsetTop - 48;
}

/** What has the focus, also within a component. */
export function focused() {
  let element = document.activeElement as HTMLElement | null;
  while (element?.shadowRoot?.activeElement) element = element.shadowRoot.activeElement as HTMLElement;
  return element;
}

/** The parameters that the page has an input for. */
function known(page: Type<unknown>, params: object | null | undefined) {
  const inputs = new Set(reflectComponentType(page)?.inputs.map((input) => input.templateName));
  return Object.fromEntries(
    Object.entries(params ?? {}).filter(([key, value]) => inputs.has(key) && value !== undefined),
  );
}
