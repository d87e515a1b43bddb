import { afterNextRender, Component, inject, Injector, viewChild } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { IonNav } from '@ionic/angular/ion-nav';
import { Phone } from '../device/phone';
import { Door } from '../services/door';
import { UserProvider, type Usuario } from '../services/user';
import { frontOverlay, onBackButton, onBackGesture, onOverlays } from './back-button';
import { linguagem } from '../base/constants';
import { setDateLocale } from '../base/date-locale';
import { guardDoubleTaps } from './double-tap';
import { Events } from '../base/events';
import { firstScreen, routedPage } from './first-screen';
import { watchOtherWindows } from './other-windows';
import { pages } from './pages';
import { startAgain, workOffline } from '../device/offline';
import { loadOverlays } from '../screen/overlays';
import { Screen } from '../screen/screen';

/** The root component: one navigation stack, which starts with the page that suits the address and the session. */
@Component({
  selector: 'app-root',
  imports: [IonApp, IonNav],
  template: '<ion-app><ion-nav [swipeGesture]="false" (ionNavDidChange)="rootChanged()" /></ion-app>',
})
export class AppRootComponent {
  private readonly screen = inject(Screen);
  private readonly userProvider = inject(UserProvider);
  private readonly door = inject(Door);
  private readonly phone = inject(Phone);
  private readonly injector = inject(Injector);
  private readonly stack = viewChild.required(IonNav);
  private started!: Promise<void>;

  constructor() {
    this.screen.pages = pages;
    guardDoubleTaps();
    watchOtherWindows();
    setDateLocale(linguagem());
    inject(Events).subscribe('changeTokenPush', () => this.initPushNotification());
    afterNextRender(() => {
      this.screen.stack = this.stack();
      onOverlays(showFrontOnly);
      this.started = this.initializeApp();
      if (instituicaoConstants.IS_PWA) void this.versionamentoBrowser();
      else void this.initPushNotification();
    });
  }

  async initializeApp() {
    if (instituicaoConstants.IS_PWA) {
      window.open = browserDefault;
      onBackGesture(() => frontOverlay()?.dismiss());
    } else {
      onBackButton(() => this.back());
    }
    // No page comes before the stored session: pages read its words and switches at once.
    await this.userProvider.ready;
    const usuario = await this.userProvider.getDados();
    void this.phone.ready();
    await this.showFirst(location.href, usuario);
    const routed = routedPage(location.href);
    if (routed) void this.door.open(routed);
    // What the first screen doesn't need stays out of its way.
    setTimeout(() => this.loadRest().catch(console.error), 1000);
  }

  private async loadRest() {
    await loadOverlays();
    if (instituicaoConstants.IS_PWA) await workOffline();
  }

  /** While a person looks at the home screen, what most pages need gets ready. Not for who has asked to save data. */
  protected rootChanged() {
    if (this.screen.rootPage !== 'HomeCustomPage') return;
    if ((navigator as { connection?: { saveData?: boolean } }).connection?.saveData) return;
    const prepare = async () => this.injector.get((await import('./ahead')).Ahead);
    // Whatever is lost now comes with the page that needs it.
    setTimeout(() => prepare().catch(() => {}), 1000);
  }

  private async showFirst(address: string, usuario: Usuario | null): Promise<void> {
    const first = firstScreen(address, usuario);
    if ('giver' in first) {
      const link = await import('./giving-link').catch(() => undefined);
      if (link && (await this.injector.get(link.GivingLink).follow(first.giver, first.plan, usuario))) return;
      return this.showFirst(location.origin, await this.userProvider.getDados());
    }
    this.userProvider.idInstituicao = usuario?.instituicao?.id ?? null;
    await this.userProvider.getIdioma();
    if ('visitor' in first) await this.userProvider.continueAs(first.visitor);
    if ('page' in first) await this.screen.root(first.page, first.params as never);
    // Nobody is left without a page, whatever was lost on the way.
    if (await this.empty()) await this.screen.root(usuario || 'visitor' in first ? 'HomeCustomPage' : 'LoginPage');
    if (await this.empty()) setTimeout(() => location.reload(), 3000);
  }

  private async empty() {
    return !(await this.stack().getActive());
  }

  /** A new version of the web build empties the caches and starts the application again. */
  async versionamentoBrowser() {
    const published = await this.userProvider.getBuildVersion();
    const stored = await this.userProvider.getVersion();
    if (!published || published === stored) return;
    await this.userProvider.setVersion(published);
    if (stored) await this.screen.during('Atualizando', startAgain());
  }

  async initPushNotification() {
    try {
      const { Push } = await import('./push');
      await this.injector.get(Push).initPushNotification(this.started);
    } catch (error) {
      console.error(error);
    }
  }

  /** The phone's back button. */
  private async back() {
    try {
      const overlay = frontOverlay();
      if (overlay) return void overlay.dismiss();
      if (await this.stack().canGoBack()) return void this.stack().pop();
    } catch (error) {
      console.error(error);
    }
    // Not awaited: the framework takes no further press until this one is done.
    void this.showAlertSair();
  }

  async showAlertSair() {
    if (await this.screen.confirm('Atenção', 'Deseja sair do aplicativo?')) await this.phone.exit();
  }
}

/** Screen readers find only what lies in front. */
function showFrontOnly() {
  const layers = [...document.querySelectorAll('ion-app > :not(ion-toast)')];
  for (const layer of layers) layer.ariaHidden = layer === layers.at(-1) ? null : 'true';
}
