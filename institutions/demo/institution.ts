import type { Institution } from '../../tools/institution.ts';

// The demonstration platform stands in for every host, on the address that serves the web build.
// docs/institution.md tells what each setting is, and what a copy of this folder must change.
export default {
  nome: 'Comunidade Vida Nova',
  cores: { fundo: '#26237c', tema: '#111111' },
  constants: {
    INSTITUICAO: 0,
    BUSCAR_INTITUICOES: 1,
    ZANTHE_FIREBASE: '000000000000',
    IS_PWA: true,
    TOKEN_ANONIMO: '',
    DARK: true,
  },
  hosts: { portal: '/portal', legado: '/legado', inscricoes: '/inscricoes' },
  build: '1681',
  servicos: {
    VERSAO: '7.3.6',
    BIBLIA_URL: '/fora/biblia',
    GEOCODING_URL: '/fora/geocoding',
    GEOCODING_KEY: 'demonstracao',
    TRILHO_URL: '/fora/trilho',
    CHAT_URL: '/fora/conversa',
    PLACES_URL: '/fora/lugares',
    PLACES_KEY: 'demonstracao',
    FACEBOOK_APP_ID: '000000000000000',
    FACEBOOK_CLIENT_TOKEN: 'demonstracao',
    FACEBOOK_URL: '/fora/facebook',
    FACEBOOK_GRAPH_URL: '/fora/graph',
    VIMEO_URL: '/fora/vimeo',
    VIMEO_PLAYER_URL: '/fora/vimeo-player',
    YOUTUBE_URL: '/fora/video',
    YOUTUBE_CURTO_URL: '/fora/video-curto',
    IUGU_URL: '/fora/cartoes/iugu.js',
    MAPA_URL: '/fora/mapa',
  },
  // Stand-ins, like the push configuration: no server answers at this address.
  nativo: { id: 'org.example.vidanova', site: 'https://vidanova.example.org' },
} satisfies Institution;
