// What one institution's build fixes. The host page defines the three records before any application code runs;
// their values come from the institution's folder.

export interface InstituicaoConstants {
  /** The institution that the build serves; 0: not fixed to one. */
  INSTITUICAO: number;
  /** Sign-up: 0 the institution's own form, 2 choose among its daughter churches, else enter a church code. */
  BUSCAR_INTITUICOES: number;
  /** Sender id of the push service. */
  ZANTHE_FIREBASE: string;
  /** The installable web build. */
  IS_PWA: boolean;
  /** Session token of the anonymous visitor; empty: sign-in required. */
  TOKEN_ANONIMO: string;
  /** Dark style of the home screen. */
  DARK: boolean;
  LINGUAGEM?: 'pt' | 'en' | 'es' | 'it';
  IS_CONVENCAO?: boolean;
  IS_CATHOLIC?: boolean;
}

/** Addresses of the institution platform, without a trailing slash, and the build number. */
export interface EndpointConstants {
  API_URL: string;
  API_ANTIGA_URL: string;
  DOWNLOAD_URL: string;
  IMG_URL: string;
  BACKEND_IMG_URL: string;
  URL_CONTRIBUA: string;
  PORTAL_URL: string;
  INTEGRACAO_URL: string;
  APP_VERSION: string;
}

/** Hosts, identifiers and keys of the services that are not the platform's, and the version that people read. */
export interface ServicosExternos {
  VERSAO: string;
  /** The Bible text service; its key comes with the session's institution. */
  BIBLIA_URL: string;
  GEOCODING_URL: string;
  GEOCODING_KEY: string;
  /** The growth track's pages. */
  TRILHO_URL: string;
  /** The messaging service that opens a conversation with a phone number. */
  CHAT_URL: string;
  PLACES_URL: string;
  PLACES_KEY: string;
  /** Without it no build offers the social login. */
  FACEBOOK_APP_ID?: string;
  /** Only the native builds' social login needs it. */
  FACEBOOK_CLIENT_TOKEN?: string;
  /** Of the login and of the network's videos. */
  FACEBOOK_URL: string;
  /** Only the social login needs it. */
  FACEBOOK_GRAPH_URL?: string;
  VIMEO_URL: string;
  VIMEO_PLAYER_URL: string;
  YOUTUBE_URL: string;
  /** Host of the video service's short links. */
  YOUTUBE_CURTO_URL: string;
  /** The card service's script, which turns a card into a token. */
  IUGU_URL: string;
  /** The public map search. */
  MAPA_URL: string;
}

declare global {
  const instituicaoConstants: Readonly<InstituicaoConstants>;
  const ApiConfig: Readonly<EndpointConstants>;
  const servicosExternos: Readonly<ServicosExternos>;
  /** The browser's own window.open, kept before device plugins replace it. */
  const browserDefault: typeof window.open;
}

/** The build's language. */
export const linguagem = () => instituicaoConstants.LINGUAGEM ?? 'pt';
