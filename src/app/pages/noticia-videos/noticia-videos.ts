import { Component, input, linkedSignal } from '@angular/core';
import parado from 'ionicons/videocam-outline.svg';
import tocando from 'ionicons/videocam.svg';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import type { Video } from '../../services/noticia';
import { ComponentsModule } from '../../widgets/components';
import { ListaMidia } from '../../widgets/noticia/lista-midia';

/** The videos of an article, each in the player of its service. */
@Component({
  selector: 'page-noticia-videos',
  imports: [ComponentsModule, ListaMidia, PipesModule],
  templateUrl: 'noticia-videos.html',
  styles: 'iframe { display: block; width: 100%; height: 200px; border: 0; background: #000; }',
})
export class NoticiaVideosPage {
  readonly videos = input<Video[]>([]);
  readonly video = linkedSignal(() => this.videos().at(0));
  readonly close = pageCloser();
  protected readonly icones = { parado, tocando };
}
