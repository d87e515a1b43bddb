// The records that the host page defines, for unit tests.
import type {} from './app/base/constants';

Object.assign(globalThis, {
  browserDefault: () => null,
  instituicaoConstants: {
    INSTITUICAO: 0,
    BUSCAR_INTITUICOES: 1,
    ZANTHE_FIREBASE: '123456789012',
    IS_PWA: true,
    TOKEN_ANONIMO: '',
    DARK: true,
  },
  ApiConfig: {
    API_URL: 'https://portal.test/api/v4',
    API_ANTIGA_URL: 'https://legado.test/api/v3',
    DOWNLOAD_URL: 'https://legado.test/public/download',
    IMG_URL: 'https://legado.test/public/img',
    BACKEND_IMG_URL: 'https://legado.test/backend/anexo/img?f=',
    URL_CONTRIBUA: 'https://portal.test/frontend/contribuicao/listar?t=',
    PORTAL_URL: 'https://portal.test',
    INTEGRACAO_URL: 'https://inscricoes.test',
    APP_VERSION: '1681',
  },
  servicosExternos: {
    VERSAO: '7.3.6',
    GEOCODING_URL: 'https://geocoding.test',
    GEOCODING_KEY: 'chave',
    TRILHO_URL: 'https://trilho.test',
    CHAT_URL: 'https://conversa.test',
    PLACES_URL: 'https://lugares.test',
    PLACES_KEY: 'chave',
    FACEBOOK_APP_ID: '1',
    FACEBOOK_URL: 'https://rede.test',
    FACEBOOK_GRAPH_URL: 'https://graph.test',
    VIMEO_URL: 'https://videos.test',
    VIMEO_PLAYER_URL: 'https://player.test',
    YOUTUBE_URL: 'https://youtube.test',
    YOUTUBE_CURTO_URL: 'https://curto.test',
    IUGU_URL: 'https://cartoes.test/iugu.js',
    MAPA_URL: 'https://mapa.test',
  },
});

export {};
