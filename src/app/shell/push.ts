import { inject, Injectable, InjectionToken } from '@angular/core';
import { Badge } from '@capawesome/capacitor-badge';
import { Capacitor } from '@capacitor/core';
import { PushNotifications, type PushNotificationSchema } from '@capacitor/push-notifications';
import { Store } from '../device/store';
import { Door } from '../services/door';
import { UserProvider } from '../services/user';
import type { Id } from '../base/values';
import { alertController } from '../screen/overlays';
import type { Opening } from '../screen/screen';
import { Translator } from '../base/translator';

interface Extras {
  dataInicio?: string;
  idCulto?: Id;
  aba?: string;
  equipe?: Id;
}

export interface Notificacao {
  title?: string;
  message?: string;
  additionalData: {
    /** The tap on the notification started the application. */
    coldstart: boolean;
    /** It came while the application was on screen. */
    foreground: boolean;
    dadosApp?: { entidade: string; idEntidade?: Id; extras?: Extras };
  };
}

/** The page of the record that a notification is about. */
const paginas: Record<string, (id: Id | undefined, extras?: Extras) => Opening | undefined> = {
  culto: (idCulto, extras) =>
    extras && ['CultoDetalhesPage', { idCulto, dataInicio: extras.dataInicio, idCultoAgenda: 0 }],
  cultoagenda: (idCultoAgenda, extras) =>
    extras && ['CultoDetalhesPage', { idCulto: extras.idCulto, dataInicio: extras.dataInicio, idCultoAgenda }],
  grupo: (id, extras) => extras && ['GrupoDetalhesPage', { id, tipo: '1', aba: extras.aba }],
  ministerio: (id, extras) => extras && ['GrupoDetalhesPage', { id, tipo: '2', aba: extras.aba }],
  mda: (id) => ['MdaDetalhesPage', { id }],
  mensagem: (id) => ['MensagemDetailPage', { id }],
  oracao: (_, extras) => extras && [Number(extras.equipe) === 1 ? 'OracaoAdmPage' : 'OracaoPage'],
  noticia: (id) => ['NoticiaDetalhesPage', { id }],
  evento: (id) => ['EventoDetalhesPage', { id }],
  ensino: (id) => ['EventoDetalhesPage', { id }],
  aniversariantes: () => ['AniversariantesPage'],
  enquete: () => ['EnqueteListaPage'],
  acompanhamento: () => ['AcompanhamentoPage'],
};

/** How long iOS may take to hand over a tap again, in ms. */
const SAME_TAP = 5000;

export const pushPlugin = new InjectionToken('push', { providedIn: 'root', factory: () => PushNotifications });

/** Push notifications of a native build: the application's second entrance. */
@Injectable({ providedIn: 'root' })
export class Push {
  private readonly plugin = inject(pushPlugin);
  private readonly store = inject(Store);
  private readonly door = inject(Door);
  private readonly translator = inject(Translator);
  private readonly userProvider = inject(UserProvider);
  private started = false;
  private lastTap: { id?: string; at: number } = { at: 0 };

  /**
   * Registers the phone, again after every sign-in: its token then reaches the back end with that session. Pages open
   * once the first screen stands.
   */
  async initPushNotification(firstScreen: Promise<unknown>) {
    void firstScreen.then(() => (this.started = true));
    await this.plugin.removeAllListeners();
    await this.plugin.addListener('registration', ({ value }) => this.register(value));
    await this.plugin.addListener('registrationError', ({ error }) => console.error(error));
    await this.plugin.addListener('pushNotificationReceived', (notification) =>
      this.received(notification, { coldstart: false, foreground: true }),
    );
    await this.plugin.addListener('pushNotificationActionPerformed', async ({ actionId, notification }) => {
      if (actionId !== 'tap' || this.isRepeated(notification.id)) return;
      const coldstart = !this.started;
      await firstScreen;
      await this.received(notification, { coldstart, foreground: false });
    });
    const { receive } = await this.plugin.requestPermissions();
    // Not before: iOS asks only once, and this would ask for badges alone. Not every phone's icons have one.
    Badge.clear().catch(() => {});
    // A visitor's session comes with the first screen.
    await firstScreen;
    // With nobody signed in, the notifications of the person before would come back.
    if (receive === 'granted' && (await this.userProvider.getDados())) await this.plugin.register();
  }

  /** iOS may hand over twice the tap that starts the application. Later, a newer notification can have the same id. */
  private isRepeated(id: string | undefined) {
    const before = this.lastTap;
    this.lastTap = { id, at: Date.now() };
    return Boolean(id) && id === before.id && this.lastTap.at - before.at < SAME_TAP;
  }

  /** Nobody signed in: the next sign-in registers. */
  private async register(token: string) {
    const usuario = await this.userProvider.getDados();
    const version = usuario && (await this.userProvider.getBuildVersion());
    if (!version) return;
    const kind = { android: 'ANDROID', ios: 'IOS' }[Capacitor.getPlatform()] ?? '';
    await this.userProvider.setTokenPush(token, kind, version, usuario.instituicao?.id);
  }

  private async received(raw: PushNotificationSchema, how: { coldstart: boolean; foreground: boolean }) {
    try {
      const notification = read(raw, how);
      await this.store.set('lastNotification', notification);
      if (how.foreground && !(await this.wanted(notification))) return;
      if (how.foreground || how.coldstart) await this.tratarPush(notification);
      else await this.checkForStoredNotification();
    } catch (error) {
      console.error('Erro ao receber notificação:', error);
    }
  }

  private async wanted({ title, message }: Notificacao) {
    const alert = await alertController.create({
      header: this.translator.instant('Nova Notificação'),
      subHeader: title,
      message,
      buttons: [
        { text: this.translator.instant('Ignorar'), role: 'cancel' },
        { text: this.translator.instant('Visualizar'), role: 'yes' },
      ],
    });
    await alert.present();
    return (await alert.onDidDismiss()).role === 'yes';
  }

  async checkForStoredNotification() {
    const notification = await this.store.get<Notificacao>('lastNotification');
    await this.store.remove('lastNotification');
    if (notification) await this.tratarPush(notification);
  }

  /** Opens the page that the notification is about; nothing when it names none. */
  async tratarPush({ additionalData: { dadosApp } }: Notificacao) {
    if (!dadosApp || !Object.hasOwn(paginas, dadosApp.entidade)) return;
    const page: [string, object?] | undefined = paginas[dadosApp.entidade]!(dadosApp.idEntidade, dadosApp.extras);
    if (page) await this.door.open(page[0], page[1], { invited: true });
  }
}

function read({ title, body, data }: PushNotificationSchema, how: { coldstart: boolean; foreground: boolean }) {
  // Android hands every value over as text.
  const dadosApp = typeof data?.dadosApp === 'string' ? JSON.parse(data.dadosApp) : data?.dadosApp;
  // A message may carry its texts as data only; iOS then gives empty ones.
  const texts = { title: title || data?.title, message: body || data?.message };
  return { ...texts, additionalData: { ...how, dadosApp } } satisfies Notificacao;
}
