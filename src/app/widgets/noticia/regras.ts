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

/** Some stored links have their address only in a script, which the cleaning takes away: it moves to `href` first. */
export function comEnderecos(conteudo: string | null | undefined) {
  // Nothing within a template runs or loads.
  const inerte = Object.assign(document.createElement('template'), { innerHTML: conteudo ?? '' });
  for (const link of inerte.content.querySelectorAll('a[onclick]')) {
    const endereco = /open\(\s*'([^']*)'\s*,\s*'_system'/.exec(link.getAttribute('onclick')!)?.[1];
    if (endereco) link.setAttribute('href', endereco);
  }
  return inerte.innerHTML;
}
