import { computed, inject, Injectable, linkedSignal, signal, type WritableSignal } from '@angular/core';
import type { Facebook } from '../device/social-login';
import { Store } from '../device/store';
import { linguagem } from '../base/constants';
import { setDateLocale } from '../base/date-locale';
import { Events } from '../base/events';
import { forgetReplies } from '../device/offline';
import { Translator } from '../base/translator';
import { live, type Refusal, refused, type Reply, ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';

/** The institution of the session, as the back end sends it at sign-in. */
export interface Instituicao {
  id: Id;
  nome?: string;
  apiToken?: string;
  /** Feature switches by number. */
  configPortalAplicativo?: Record<string, unknown>;
  /** The institution's own word for a lower-case term. */
  nomenclatura?: Record<string, string>;
  biblia?: { apiKey?: string };
}

/** Regional settings of the session. */
export interface Config {
  ddi?: string;
  masks?: { DATA?: { mask?: string } };
  maskTelApp?: string;
  currencySymbol?: string;
  currencyDecimal?: string;
  currencyThousands?: string;
}

export interface Usuario {
  id: Id;
  nome: string;
  foto?: string | null;
  login?: string;
  /** The session's token. */
  apiKey: string;
  perm?: Record<string, unknown>;
  menu?: Record<string, unknown>;
  lider?: unknown;
  admOracao?: unknown;
  admEscala?: unknown;
  isAnonimo?: unknown;
  instituicao?: Instituicao;
  config?: Config;
}

declare module '../base/events' {
  interface Topics {
    'user:login': Usuario;
    'user:facebook': Facebook;
  }
}

export type Credenciais = { instituicao: Id } & ({ usuario: string; senha: string } | { facebook: Facebook });

/** The reply that opens or refreshes a session. */
export interface Sessao {
  user: Usuario;
  instituicao: Instituicao;
  config: Config;
  /** 1: the application is switched off for the institution. */
  status?: Id;
}

/** A refused sign-in; `redirectCadastro`: no account is linked to the social profile. */
export type RecusaLogin = Refusal & { redirectCadastro?: unknown };

export interface Dependente {
  foto?: string | null;
  nome: string;
  parentesco: string;
}

/** An account of the institution's books under which the person has given. */
export interface RegistroContribuicao {
  idPlanoConta: Id;
  planoContas?: { nome?: string | null } | null;
}

export interface MesContribuicao {
  nome?: string | null;
  data?: string | null;
  /** Whole cents. */
  saldo: number | string | null;
}

/** The institution that a build without one of its own signs in at. */
export const instituicaoLogin = () => instituicaoConstants.INSTITUICAO || 1;

/** The form of a new account; who opens it adds the institution. */
export const novoCadastro = { form: 'APP_CAD_INICIO', idPessoaTipo: 5, titulo: 'Novo Cadastro' };

/** Owns the signed-in session, and answers for its switches, permissions and roles. */
@Injectable({ providedIn: 'root' })
export class UserProvider extends ServiceClient {
  private readonly store = inject(Store);
  private readonly events = inject(Events);
  private readonly translator = inject(Translator);
  private readonly user = signal<Usuario | null>(null);
  /** Who is signed in, to compare with `===`: the same person is 1 in one reply and "1" in the next. */
  readonly idUsuario = computed(() => this.user()?.id?.toString());

  /** The institution chosen while signing up, or the stored session's: for pages that were given none. */
  idInstituicao: Id | null = null;
  readonly linguagem = linguagem();

  /** Changes with every session and every refresh: a reply to an earlier one comes too late. */
  private session = 0;

  /** Done when the platform has answered for the stored session, which may be days old. */
  refreshed?: Promise<unknown>;

  /** Done when the stored session has been read. */
  readonly ready = this.restore();

  get loggedUser() {
    return this.user();
  }

  /** A value that belongs to one person: it starts over when somebody else signs in, or nobody is. */
  perPerson<T>(start: T): WritableSignal<T> {
    return linkedSignal({ source: this.idUsuario, computation: () => start });
  }

  private async restore() {
    const usuario = await this.getDados();
    if (!usuario || this.session) return;
    this.user.set(usuario);
    this.refreshed = this.atualizarDadosPessoa();
  }

  // Session

  async login(credenciais: Credenciais): Promise<Sessao | RecusaLogin | undefined> {
    const reply = await this.postRecord<Sessao>('/login/user', credenciais).then(refuseNobody);
    if (!refused(reply)) await this.open(reply, { inativa: reply.status });
    return reply;
  }

  async loginByToken(token: string): Promise<Reply<Sessao>> {
    const reply = await this.postRecord<Sessao>('/login/user-by-token', { token }).then(refuseNobody);
    if (!refused(reply)) await this.open(reply);
    return reply;
  }

  /** Reads the session again from the back end. */
  async atualizarDadosPessoa() {
    const session = ++this.session;
    const reply = await this.get<Sessao>('/pessoa', { version: ApiConfig.APP_VERSION });
    if (!reply || !reply.user || session !== this.session) return reply;
    await this.hold(reply, { inativa: reply.status });
    return reply;
  }

  /** Goes on as the build's anonymous visitor, whose token stays whatever becomes of the refresh. */
  async continueAs(token: string) {
    await this.logout();
    await this.store.set('token', token);
    return this.atualizarDadosPessoa();
  }

  /** Goes on as the person of a link. Until the platform has said who that is, the stored session is not given up. */
  async switchTo(token: string) {
    const before = await this.store.get<string>('token');
    this.session++;
    // Or a lost request would be answered with the kept reply about the person before.
    await forgetReplies();
    await this.store.set('token', token);
    const reply = await this.get<Sessao>('/pessoa', { version: ApiConfig.APP_VERSION });
    if (!reply || !reply.user) {
      await (before ? this.store.set('token', before) : this.store.remove('token'));
      return false;
    }
    await this.forget('tokenpush', 'user');
    await this.hold(reply, { inativa: reply.status });
    return true;
  }

  async validaSenha(credenciais: Credenciais): Promise<Reply<{ user: Usuario; message?: string }>> {
    const reply = await this.postRecord<{ user: Usuario; message?: string }>('/pessoa/valida-senha', credenciais);
    if (refused(reply)) return reply;
    await this.write({ user: reply.user, usuario: reply.user });
    this.events.publish('user:login', reply.user);
    return reply;
  }

  /** Done when nothing of the person is left on the device or in memory. */
  async logout() {
    // A visitor's session may end while the application starts, and registers the phone for whoever comes.
    const pessoa = this.isPessoa();
    const native = !instituicaoConstants.IS_PWA && pessoa ? import('../device/native') : undefined;
    this.session++;
    this.user.set(null);
    await this.forget('token', 'tokenpush', 'user', 'instituicao', 'config', 'usuario');
    // A visitor's session also ends on the way home, and their link leads back to the payment without an answer.
    if (pessoa) await this.store.remove('contribua_pagando');
    // Not awaited: a phone that doesn't answer keeps nobody signed in.
    void native?.then(({ stopNotifications }) => stopNotifications());
    return true;
  }

  /** What was kept for one person goes at every change of session. */
  private async forget(...session: string[]) {
    this.idInstituicao = null;
    await Promise.all([...session, 'lastNotification', 'layout'].map((key) => this.store.remove(key)));
    await forgetReplies();
  }

  private async open(reply: Sessao, more?: object) {
    await this.forget();
    this.session++;
    await this.hold(reply, { token: reply.user.apiKey, user: completo(reply), ...more });
    void this.keepVersion();
  }

  /** Everything is under way before anybody else can act: a sign-out that follows removes it all. */
  private async hold(reply: Sessao, more: object) {
    const usuario = completo(reply);
    const written = this.write({ ...more, instituicao: reply.instituicao, config: reply.config, usuario });
    this.user.set(usuario);
    this.events.publish('user:login', usuario);
    await written;
  }

  private write(records: object) {
    return Promise.all(Object.entries(records).map(([key, value]) => this.store.set(key, value)));
  }

  private async keepVersion() {
    const version = await this.getBuildVersion();
    if (version && !(await this.getVersion())) await this.setVersion(version);
  }

  /** The version that is published now; undefined when it cannot be read. The time keeps every cache out of it. */
  async getBuildVersion() {
    const info = await this.getRecord<{ version: string }>('assets/info/info.json', { t: Date.now() });
    return info && 'version' in info ? info.version : undefined;
  }

  getDados() {
    return this.store.get<Usuario>('usuario');
  }

  getDadosInstituicao() {
    return this.store.get<Instituicao>('instituicao');
  }

  async isLoggedin() {
    return Boolean(await this.getDados());
  }

  /** Need a current user. */
  getToken() {
    return this.loggedUser!.apiKey;
  }

  getTokenInstituicao() {
    return this.loggedUser!.instituicao!.apiToken;
  }

  // Switches, permissions and roles: all off while nobody is signed in. The text "0" is on.

  hasConfig(numero: Id) {
    return Boolean(this.loggedUser?.instituicao?.configPortalAplicativo?.[numero]);
  }

  hasPermissao(chave: string) {
    return Boolean(this.loggedUser?.perm?.[chave]);
  }

  isLider() {
    return Boolean(this.loggedUser?.lider);
  }

  isAdmOracao() {
    return Boolean(this.loggedUser?.admOracao);
  }

  isAdmEscala() {
    return Boolean(this.loggedUser?.admEscala);
  }

  isAnonimo() {
    return Boolean(this.loggedUser?.isAnonimo);
  }

  /** Somebody is signed in, and not as the anonymous visitor. */
  isPessoa() {
    return Boolean(this.loggedUser) && !this.isAnonimo();
  }

  hasBiblia() {
    return this.loggedUser?.instituicao?.biblia?.apiKey || false;
  }

  // Language

  /** The texts follow when the language's table has arrived. */
  setIdioma(codigo: string) {
    void this.speak(codigo);
    return true;
  }

  /** Done when the texts are there. */
  async getIdioma() {
    await this.speak((await this.store.get<string>('idioma')) || this.linguagem);
  }

  private async speak(codigo: string) {
    setDateLocale(codigo);
    // Nobody waits for the Portuguese table: its texts are the keys.
    void this.translator.setDefault('pt');
    await Promise.all([this.store.set('idioma', codigo), this.translator.use(codigo)]);
  }

  // Device

  async setTokenPush(pushToken: string, pushTokenType: string, appVersion: string, idInstituicao: Id | undefined) {
    const reply = await this.post<unknown>('/pessoa/push-notification', {
      pushToken,
      pushTokenType,
      pushPlatformVersion: '10.3',
      appVersion,
      idInstituicao,
    });
    if (reply !== false && reply !== undefined) await this.store.set('tokenpush', pushToken);
    return reply;
  }

  getTokenPush() {
    return this.store.get<string>('tokenpush');
  }

  getVersion() {
    return this.store.get<string>('version');
  }

  async setVersion(version: string) {
    await this.store.set('version', version);
    return true;
  }

  getPrimeiroAcesso() {
    return this.store.get<unknown>('acesso');
  }

  async setPrimeiroAcesso(acesso: unknown) {
    await this.store.set('acesso', acesso);
    return true;
  }

  // Sign-up

  cadastrarPessoa(pessoa: object) {
    return this.postReply<unknown>('/cadastro/cadastrar', pessoa);
  }

  getInstituicaoByToken(t: string) {
    return this.get<Id>('/cadastro/instituicao-by-token', { t });
  }

  getUserByToken(token: string) {
    return this.post<Usuario>('/login/get-user-by-token', { token });
  }

  validarCodigoIgreja(codigo: string) {
    return this.post<{ id: Id }>('/cadastro/valida-codigo', { codigo });
  }

  getIgrejasFilhas(idInstituicao: Id, filtro: string) {
    return this.post<{ instituicoes: { id: Id; nome: string }[] }>('/cadastro/lista-instituicoes', {
      idInstituicao,
      filtro,
    });
  }

  tipoSugerido(idInstituicao: Id) {
    return this.postList<{ id: Id; nome: string }>('/cadastro/lista-tipo-sugerido', { idInstituicao });
  }

  /** Truthy: self sign-up is hidden for the institution. */
  esconderCadastro(idInstituicao: Id) {
    return this.postRaw<unknown>('/login/esconder-cadastro', { idInstituicao });
  }

  /** Truthy: the social sign-in is hidden. */
  esconderFB(idInstituicao: Id) {
    return this.postRaw<unknown>('/login/esconder-cadastrofb', { idInstituicao });
  }

  esconderFBZanthe() {
    return this.postRaw<unknown>('/login/fb-zanthe');
  }

  // Account

  /** Asks for an e-mail with the way to a new password. */
  recuperarSenha(email: string) {
    const body = { ambiente: 'app', email, idInstituicao: instituicaoConstants.INSTITUICAO };
    return this.postReply<unknown>('/recuperar-senha', body);
  }

  alterarSenha(senhaatual: string, senha: string) {
    return this.postReply<unknown>('/cadastro/alterar-senha', { senhaatual, senha, login: this.loggedUser?.login });
  }

  hasFacebook() {
    return this.get<unknown>('/pessoa/has-facebook');
  }

  vincularFacebook(facebook: Facebook) {
    return this.postReply<unknown>('/pessoa/vincular-facebook', facebook);
  }

  desvincularFacebook() {
    return this.getReply<unknown>('/pessoa/desvincular-facebook', live());
  }

  /** Truthy: the social account belongs to another user. */
  hasFacebookByKey(key: string) {
    return this.post<unknown>('/cadastro/has-facebook-by-id', { key });
  }

  // Giving: the page's reading brings the cover

  contribuicoes() {
    return this.getList<RegistroContribuicao>('/pessoa/contribuicoes');
  }

  contribuicoesDetalhes(idPessoa: Id | undefined, idPlanoContas: Id | undefined) {
    return this.postList<MesContribuicao>('/pessoa/contribuicoes-detalhes', { idPessoa, idPlanoContas });
  }

  // Privacy

  getPrivacidade(idInstituicao: Id | null) {
    return this.get<string>('/privacidade', { idInstituicao });
  }

  getTermoUso(idInstituicao: Id | null) {
    return this.get<string>('/privacidade/termo-uso', { idInstituicao });
  }

  /** False: the current privacy terms are still to be accepted. */
  hasAceite(token: string | null) {
    return this.postRaw<unknown>('/pessoa/has-aceite', { token });
  }

  getAceiteDescricao() {
    return this.getRecord<{ documento: string; dependentes?: Dependente[] | null }>(
      '/pessoa/get-aceite-descricao-novo',
    );
  }

  /** The reply means nothing, false too: `hasAceite` tells whether the terms are accepted. */
  realizarAceite(tokenpush: string) {
    return this.postRaw<unknown>('/pessoa/realizar-aceite', { tokenpush });
  }
}

/** A reply without its user opens no session. */
const refuseNobody = (reply: Reply<Sessao>): Reply<Sessao> => (refused(reply) || reply.user ? reply : { error: true });

/** The user with the institution and the settings of the same reply. */
function completo({ user, instituicao, config }: Sessao): Usuario {
  return { ...user, instituicao, config };
}
