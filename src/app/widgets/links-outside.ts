import { Directive, inject } from '@angular/core';
import { Links } from '../device/links';

/** Around markup whose links were left as they came: the application itself never follows one. */
@Directive({ selector: '[linksOutside]', host: { '(click)': 'onLinkClick($event)' } })
export class LinksOutside {
  private readonly links = inject(Links);

  onLinkClick(event: Event) {
    const link = (event.target as Element).closest('a, area');
    if (!link) return;
    event.preventDefault();
    if (link.hasAttribute('href')) void this.links.open(link.getAttribute('href'), '_blank');
  }
}
