import { Component, input, linkedSignal } from '@angular/core';
import tocando from 'ionicons/volume-high.svg';
import parado from 'ionicons/volume-low-outline.svg';
import { pageCloser } from '../../screen/page';
import type { Midia } from '../../services/noticia';
import { ComponentsModule } from '../../widgets/components';
import { ListaMidia } from '../../widgets/noticia/lista-midia';

/** The recordings of an article or a message. */
@Component({
  selector: 'page-noticia-audios',
  imports: [ComponentsModule, ListaMidia],
  template: `
    <app-header titulo="Áudios" (back)="close()" />
    <ion-content>
      @if (audio()?.id) {
        <ion-card><audio-player [audioUrl]="audio()?.url ?? ''" /></ion-card>
      }
      <lista-midia
        carregando="Carregando Áudio"
        [midias]="audios()"
        [(escolhida)]="audio"
        [icone]="icones.parado"
        [iconeTocando]="icones.tocando"
      />
    </ion-content>
  `,
})
export class NoticiaAudiosPage {
  readonly audios = input<Midia[]>([]);
  readonly audio = linkedSignal(() => this.audios().at(0));
  readonly close = pageCloser();
  protected readonly icones = { parado, tocando };
}
