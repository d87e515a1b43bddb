// The rules of the home screen, apart from the screen.
import { rowsOf } from '../../base/service-client';
import type { Target } from '../../device/links';
import type { ItemLayout, Layout, Tab } from '../../services/aplicativo';
import { classeIcone } from '../../widgets/home/botao-icone';
import { arquivosDoIcone } from '../../widgets/icone';

/** Where a tap on an item leads. */
export type Destino =
  | { para: 'contribua' | 'acompanhamento' }
  | { para: 'fora'; url: string; target: Target }
  /** A page by the name that the institution gave it. */
  | { para: 'nome'; nome: string; params: object | null }
  | { para: 'pagina'; nome: string; params: object };

export function destino(item: ItemLayout): Destino | undefined {
  const { target, target_url: url, label: titulo } = item;
  if (url === 'ContribuaPage') return { para: 'contribua' };
  if (url === 'AcompanhamentoPage') return { para: 'acompanhamento' };
  switch (target) {
    case '_system':
    case '_blank':
      // A title or a banner without an address is no broken link.
      return url ? { para: 'fora', url, target } : undefined;
    case 'internal': {
      if (url === 'NoticiaPage') return { para: 'pagina', nome: url, params: { titulo } };
      const params = json(item.target_url_params);
      return url && params !== undefined ? { para: 'nome', nome: url, params } : undefined;
    }
    case 'internal_noticia':
      return { para: 'pagina', nome: 'NoticiaDetalhesPage', params: { id: item.noticia?.id } };
    case 'internal_categoria':
      return { para: 'pagina', nome: 'NoticiaPage', params: { categorias: item.categorias_selecionadas, titulo } };
    case '_zanthe':
      return { para: 'pagina', nome: 'HtmlEmbedPage', params: { link: { nome: titulo, url } } };
    default:
      return undefined;
  }
}

/** The pages that a tab's items lead to, from the top. */
export function paginasDaTab(tab: Tab | undefined) {
  return rowsOf(tab?.linhas)
    .flatMap(rowsOf)
    .flatMap((item) => {
      const lugar = destino(item);
      if (lugar?.para === 'contribua') return 'ContribuicoesPage';
      if (lugar?.para === 'acompanhamento') return 'AcompanhamentoPage';
      return lugar && 'nome' in lugar ? lugar.nome : [];
    });
}

/** The files of a tab's icon tiles. */
export function iconesDaTab(tab: Tab) {
  const tiles = rowsOf(tab.linhas).flatMap(rowsOf);
  return tiles.flatMap((item) => (Number(item.tipo_botao) === 2 ? arquivosDoIcone(classeIcone(item)) : []));
}

/** Undefined for a text that is no JSON. */
function json(texto: string | null | undefined): object | null | undefined {
  try {
    return JSON.parse(texto || 'null');
  } catch {
    return undefined;
  }
}

/** The header that the institution chose: the tabs alone, each with the actions around it, or all in one row. */
export function cabecalho({ tabs, tipo_barra_acao }: Layout): 'abas' | 'acoes-por-aba' | 'acoes' | undefined {
  switch (Number(tipo_barra_acao)) {
    case 0:
      return tabs?.length === 1 ? undefined : 'abas';
    case 1:
      return 'acoes-por-aba';
    case 2:
      return 'acoes';
    default:
      return 'abas';
  }
}

/** The gradient of a tab: alone, or over its picture or video. */
export function getBackgroundVideo({ degrade_inicio, degrade_fim }: Tab) {
  return `linear-gradient(${degrade_inicio}, ${degrade_fim})`;
}

/** The background of a tab. The video of kind 4 is an element of its own, which comes later than the rest. */
export function getBackground(tab: Tab) {
  const degrade = getBackgroundVideo(tab);
  switch (Number(tab.background)) {
    case 1:
      return degrade;
    case 2:
      return `${degrade}, ${cssUrl(`${ApiConfig.DOWNLOAD_URL}/${tab.image}`)} center / cover no-repeat`;
    case 3:
      return `${degrade}, url("assets/imgs/gif.gif") center / cover no-repeat`;
    default:
      return '';
  }
}

/** Only what would end the quotes is encoded: the address may be encoded already. */
function cssUrl(address: string) {
  return `url("${address.replace(/["\\\n\r\f]/g, encodeURIComponent)}")`;
}

export function getActionColors({ barra_acao_cor: cor }: Tab) {
  return cor && cor !== '0' ? cor : 'rgb(255,255,255)';
}

/** The store's key for having asked for an update of the record on a day. */
export function chaveDoDia(dia: Date) {
  return `atualizar${dia.getFullYear()}-${dia.getMonth() + 1}-${dia.getDate()}`;
}

/** An address without one of its query's parameters. */
export function removeParam(name: string, url: string) {
  const [base = '', query] = url.split('?');
  if (!query) return base;
  return `${base}?${query
    .split('&')
    .filter((param) => param.split('=')[0] !== name)
    .join('&')}`;
}

/** The address to go on at when a sign-up link led here; undefined when none did. */
export function semConvite(url: string) {
  const convite = url.split('t=').at(-1)!.split('&')[0]!.split('#')[0];
  if (!url.includes('t=') || !convite) return undefined;
  const limpo = removeParam('c', removeParam('t', url)).replace(/\?$/, '');
  return limpo === url ? undefined : limpo;
}
