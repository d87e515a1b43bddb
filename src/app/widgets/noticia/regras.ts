import { rowsOf } from '../../base/service-client';
import { mesmoId } from '../../base/values';
import { configLink } from '../../services/link';
import type { Artigo } from '../../services/noticia';

/** The links that the article itself lists. */
export function linksPrincipais({ links }: Pick<Artigo, 'links'>) {
  return rowsOf(links).filter((link) => mesmoId(link.principal, 1) || mesmoId(configLink(link)?.principal, 1));
}

/** What the share sheet gets; the link opens the article for anybody. Its token is read back undecoded. */
export function convite({ titulo, subtitulo, pwa, token }: Artigo) {
  return { texto: titulo, assunto: subtitulo ?? undefined, link: `${pwa ?? ''}?n=${token ?? ''}` };
}
