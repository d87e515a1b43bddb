import { Component, input } from '@angular/core';
import type { Artigo } from '../../services/noticia';
import { ComponentsModule } from '../components';
import { ConteudoAdicional } from '../media/conteudo-adicional';
import { NoticiaCapa } from './noticia-capa';

/** An article as it is read. Its page brings the text, and what goes into the slots "compartilhar" and "links". */
@Component({
  selector: 'noticia-artigo',
  imports: [ComponentsModule, ConteudoAdicional, NoticiaCapa],
  template: `
    <article>
      <noticia-capa #capa [noticia]="noticia()" />
      <div class="folha">
        <div class="compartilhar"><ng-content select="[slot=compartilhar]" /></div>
        <h2 [attr.aria-level]="nivel()">{{ noticia().titulo }}</h2>
        @if (noticia().subtitulo; as subtitulo) {
          <p class="subtitulo">{{ subtitulo }}</p>
        }
        @if (noticia().audioPrincipal?.id) {
          <audio-player [audioUrl]="noticia().audioPrincipal?.url ?? ''" />
        }
        <ng-content />
      </div>
    </article>
    <ng-content select="[slot=links]" />
    <conteudo-adicional
      *belowFold
      [videos]="noticia().videos"
      [links]="noticia().links"
      [audios]="noticia().audios"
      (midia)="capa.playVideo.set(false)"
    />
  `,
  styleUrl: 'noticia-artigo.css',
  host: { class: 'surge' },
})
export class NoticiaArtigo {
  readonly noticia = input.required<Artigo>();
  /** The title's rank: 1 on a page without a header. */
  readonly nivel = input(2);
}
