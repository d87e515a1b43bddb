import { Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import globeOutline from 'ionicons/globe-outline.svg';
import openOutline from 'ionicons/open-outline.svg';
import { rowsOf } from '../../base/service-client';
import { TranslatePipe } from '../../base/translator';
import { ImagemPipe } from '../../pipes/imagem';
import { type Link, LinkOpener } from '../../services/link';
import { PreloadImageComponent } from '../media/preload-image';

/** The rows of a record's links, for a card; the heading is the page's. A tap opens the link. */
@Component({
  selector: 'link-list',
  imports: [ImagemPipe, IonIcon, IonItem, IonLabel, PreloadImageComponent, TranslatePipe],
  template: `
    @for (link of rows(); track $index) {
      <ion-item button [detail]="kind() !== 'open'" [lines]="$last ? 'none' : 'inset'" (click)="openLink(link)">
        @if (kind() === 'news') {
          <ion-icon slot="start" [icon]="icones.globeOutline" color="primary" aria-hidden="true" />
        } @else if (kind() === 'picture') {
          <preload-image slot="start" class="avatar-image" [src]="link.imagem | imagem" />
        }
        <ion-label [class.ion-text-nowrap]="kind() === 'news'">
          {{ link.nome || link.url }}
          @if (kind() === 'subtitle' || kind() === 'picture') {
            <p>{{ link.subtitulo || ('Clique para ver mais' | translate) }}</p>
          }
        </ion-label>
        @if (kind() === 'open') {
          <ion-icon slot="end" [icon]="icones.openOutline" color="primary" aria-hidden="true" />
        }
      </ion-item>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    [slot='start'] {
      margin-inline-end: 16px;
    }
    preload-image[slot] {
      width: 56px;
      margin-block: 8px;
    }
    ion-label {
      overflow-wrap: anywhere;
    }
    ion-label p {
      color: var(--texto-suave);
    }
  `,
})
export class LinkList {
  readonly links = input<readonly Link[] | null>();
  /**
   * - `open`: the name, and an "open" icon. `arrow`: the name, and an arrow.
   * - `subtitle`: like `arrow`, with the subtitle. `picture`: with the picture too.
   * - `news`: a globe before the name. Only these links may lead to pages of the application.
   */
  readonly kind = input<'open' | 'arrow' | 'subtitle' | 'picture' | 'news'>('open');
  protected readonly rows = computed(() => rowsOf(this.links()));
  protected readonly icones = { globeOutline, openOutline };
  private readonly opener = inject(LinkOpener);

  openLink(link: Link) {
    return this.kind() === 'news' ? this.opener.openLink(link) : this.opener.openAddress(link);
  }
}
