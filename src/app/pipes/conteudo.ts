import { inject, Pipe, type PipeTransform } from '@angular/core';
import { DomSanitizer, type SafeHtml } from '@angular/platform-browser';
import purify from 'dompurify';
import { loadFrame } from '../device/frames';
import { outsideAddress, typedAddress, webAddress } from '../device/links';
import { isPlayer, PlayButton } from '../device/play-button';

/** Markup from outside, cleaned, for [innerHTML]. Its links show their plain text and open outside the application. */
@Pipe({ name: 'conteudo' })
export class ConteudoPipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);
  private readonly playButton = inject(PlayButton);

  transform(texto: string | null | undefined, modo: 'resourceUrl'): string;
  transform(
    texto: string | null | undefined,
    modo: 'html' | 'htmlSemTratarLink' | 'layout' | 'membro',
    quadros?: 'players',
  ): SafeHtml;
  transform(texto: string | null | undefined, modo: string, quadros?: string): SafeHtml {
    if (modo === 'resourceUrl') return typedAddress(texto);
    const markup = modo === 'layout' ? (texto ?? '').replaceAll('\n', '<br>') : (texto ?? '');
    return this.sanitizer.bypassSecurityTrustHtml(clean(markup, modo, this.playButton, quadros === 'players'));
  }
}

/** They could ask for a password in the application's name. */
const formControls = ['form', 'input', 'textarea', 'select', 'option', 'optgroup', 'datalist', 'button', 'label'];

/** Some stored links have their address only in a script, which the cleaning takes away: it moves to `href` first. */
function withAddresses(markup: string) {
  if (!/onclick/i.test(markup)) return markup;
  // Nothing within a template runs or loads.
  const inert = Object.assign(document.createElement('template'), { innerHTML: markup });
  for (const link of inert.content.querySelectorAll('a[onclick]')) {
    const address = /open\(\s*'([^']*)'\s*,\s*'_system'/.exec(link.getAttribute('onclick')!)?.[1];
    if (address) link.setAttribute('href', address);
  }
  return inert.innerHTML;
}

function clean(markup: string, modo: string, playButton: PlayButton, onlyPlayers: boolean) {
  const linksOutside = modo !== 'htmlSemTratarLink';
  const body = purify.sanitize(withAddresses(markup), {
    // A frame runs scripts: not in what any member can write.
    ADD_TAGS: modo === 'membro' ? [] : ['iframe'],
    ADD_ATTR: ['allowfullscreen', 'target'],
    // A style's rules would hold for the whole application.
    FORBID_TAGS: ['style', ...formControls],
    RETURN_DOM: true,
  }) as HTMLElement | null;
  // A <frameset> takes the body's place.
  if (!body) return '';
  for (const frame of body.querySelectorAll('iframe'))
    if (!loadFrame(frame, frame.getAttribute('src')) || (onlyPlayers && !isPlayer(frame.src))) frame.remove();
  // WebKit follows the link of a formula, and the application is gone.
  for (const formula of body.querySelectorAll('math[href], math [href]:not(a)')) formula.removeAttribute('href');
  // A native build would look for "//host" under its own scheme.
  for (const name of ['href', 'src'])
    for (const element of body.querySelectorAll(`[${name}^="//"]`))
      element.setAttribute(name, webAddress(element.getAttribute(name)));
  // The parts of a picture are links too, and must not take the application's place.
  for (const area of body.querySelectorAll('area')) Object.assign(area, { target: '_blank', rel: 'noopener' });
  for (const link of linksOutside ? body.querySelectorAll('a') : []) {
    const address = outsideAddress(link.getAttribute('href'));
    const outside = document.createElement('a');
    // A poster has no text, and may be the way to an event's registration.
    if (link.querySelector('img')) outside.append(...link.childNodes);
    else outside.textContent = link.textContent;
    if (address) Object.assign(outside, { href: address, target: '_blank', rel: 'noopener' });
    link.replaceWith(outside);
  }
  // A table that can't be made to fit scrolls in a box of its own, by keyboard too.
  for (const table of body.querySelectorAll('table:not(table table)')) {
    const box = Object.assign(body.ownerDocument.createElement('div'), { className: 'tabela', tabIndex: 0 });
    table.replaceWith(box);
    box.append(table);
  }
  for (const frame of body.querySelectorAll('iframe')) frame.replaceWith(playButton.insteadOf(frame) ?? frame);
  return body.innerHTML;
}
