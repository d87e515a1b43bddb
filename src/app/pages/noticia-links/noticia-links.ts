import { Component, input } from '@angular/core';
import { pageCloser } from '../../screen/page';
import type { Link } from '../../services/link';
import { ComponentsModule } from '../../widgets/components';
import { LinkList } from '../../widgets/lists/link-list';

/** All the links of an article. */
@Component({
  selector: 'page-noticia-links',
  imports: [ComponentsModule, LinkList],
  template: `
    <app-header titulo="Links" (back)="close()" />
    <ion-content>
      @if (links().length) {
        <ion-card><link-list kind="news" [links]="links()" /></ion-card>
      } @else {
        <sem-registro />
      }
    </ion-content>
  `,
})
export class NoticiaLinksPage {
  readonly links = input<Link[]>([]);
  readonly close = pageCloser();
}
