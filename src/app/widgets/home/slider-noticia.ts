import { Component, computed } from '@angular/core';
import { ImagemPipe } from '../../pipes/imagem';
import { Slides } from '../media/slides';
import { BlocoNoticia } from './bloco-noticia';

/** One category's news as slides. */
@Component({
  selector: 'slider-noticia',
  imports: [ImagemPipe, Slides],
  template: `
    @if (noticiaList().length) {
      <section [style]="estilo()">
        @if (mostrarTitulo()) {
          <h2>{{ config().categoria?.categoria }}</h2>
        }
        <app-slides
          [label]="config().categoria?.categoria ?? ''"
          [perView]="porVez()"
          [gap]="10"
          [autoplay]="todas() ? 3000 : 0"
          [pager]="layout() === 3"
        >
          @for (noticia of noticiaList(); track noticia.id) {
            <button #slide type="button" class="noticia" (click)="abrirNoticia(noticia)">
              <img [src]="noticia.imagemApp | imagem" [alt]="layout() === 1 ? '' : noticia.titulo" loading="lazy" />
              @if (layout() === 1) {
                <strong>{{ noticia.titulo }}</strong>
                <small>{{ noticia.subtitulo }}</small>
              }
            </button>
          }
          @if (maximo()) {
            <button #slide type="button" class="noticia todos" (click)="abrirCategoria()">
              <svg viewBox="0 0 24 24" aria-hidden="true">
                <path d="M22 12a10 10 0 1 1-20 0 10 10 0 0 1 20 0ZM7 12h10m-4-4 4 4-4 4" />
              </svg>
              VER TODOS
            </button>
          }
        </app-slides>
      </section>
    }
  `,
  styleUrls: ['fonte.css', 'noticia.css', 'slider-noticia.css'],
})
export class SliderNoticia extends BlocoNoticia {
  protected override readonly todas = computed(() => Number(this.config().idNoticiaCategoria) === -1);
  protected readonly layout = computed(() => Number(this.config().tipo_layout));
  protected readonly porVez = computed(() => ({ 1: 1.38, 2: 1.2 })[this.layout()] ?? 1);
  protected readonly mostrarTitulo = computed(() => Number(this.config().mostrar_titulo) === 1);
}
