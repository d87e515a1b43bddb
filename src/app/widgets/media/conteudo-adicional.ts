import { Component, computed, inject, input, output } from '@angular/core';
import { IonCard } from '@ionic/angular/ion-card';
import { IonCardHeader } from '@ionic/angular/ion-card-header';
import { IonCardTitle } from '@ionic/angular/ion-card-title';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonNote } from '@ionic/angular/ion-note';
import globe from 'ionicons/globe-outline.svg';
import videocam from 'ionicons/videocam-outline.svg';
import volume from 'ionicons/volume-high-outline.svg';
import { rowsOf } from '../../base/service-client';
import { TranslatePipe } from '../../base/translator';
import { Screen } from '../../screen/screen';
import type { Link } from '../../services/link';
import type { Midia, Video } from '../../services/noticia';

/** The card that leads to the videos, links and recordings of an article or a message; nothing when there are none. */
@Component({
  selector: 'conteudo-adicional',
  imports: [IonCard, IonCardHeader, IonCardTitle, IonIcon, IonItem, IonLabel, IonNote, TranslatePipe],
  template: `
    @if (listas().length) {
      <ion-card>
        <ion-card-header>
          <ion-card-title role="heading" aria-level="2">{{ 'Conteúdo Adicional' | translate }}</ion-card-title>
        </ion-card-header>
        @for (lista of listas(); track lista.rotulo) {
          <ion-item button detail [lines]="$last ? 'none' : 'inset'" (click)="lista.abrir()">
            <ion-icon slot="start" [icon]="lista.icone" color="primary" aria-hidden="true" />
            <ion-label>{{ lista.rotulo | translate }}</ion-label>
            <ion-note slot="end">{{ lista.total }}</ion-note>
          </ion-item>
        }
      </ion-card>
    }
  `,
  styles: `
    ion-icon {
      margin-inline-end: 16px;
    }
    ion-note {
      color: var(--texto-suave);
    }
  `,
})
export class ConteudoAdicional {
  readonly videos = input<Video[] | null>();
  readonly links = input<Link[] | null>();
  readonly audios = input<Midia[] | null>();
  /** A page with a player of its own is about to open. */
  readonly midia = output();
  private readonly screen = inject(Screen);

  protected readonly listas = computed(() =>
    [
      { rotulo: 'Vídeos', icone: videocam, total: rowsOf(this.videos()).length, abrir: () => this.abrirVideos() },
      { rotulo: 'Links', icone: globe, total: rowsOf(this.links()).length, abrir: () => this.abrirLinks() },
      { rotulo: 'Áudios', icone: volume, total: rowsOf(this.audios()).length, abrir: () => this.openAudios() },
    ].filter(({ total }) => total),
  );

  abrirVideos() {
    this.midia.emit();
    void this.screen.open('NoticiaVideosPage', { videos: rowsOf(this.videos()) });
  }

  abrirLinks() {
    void this.screen.open('NoticiaLinksPage', { links: rowsOf(this.links()) });
  }

  openAudios() {
    this.midia.emit();
    void this.screen.open('NoticiaAudiosPage', { audios: rowsOf(this.audios()) });
  }
}
