import { Component } from '@angular/core';
import { ImagemPipe } from '../../pipes/imagem';
import { TranslatePipe } from '../../base/translator';
import { BlocoNoticia } from './bloco-noticia';

/** One category's news as a list. */
@Component({
  selector: 'lista-noticia',
  imports: [ImagemPipe, TranslatePipe],
  template: `
    @if (noticiaList().length) {
      <section [style]="estilo()">
        <h2>{{ config().categoria?.categoria }}</h2>
        @for (noticia of noticiaList(); track noticia.id) {
          <button type="button" class="noticia" (click)="abrirNoticia(noticia)">
            <img [src]="noticia.imagemApp | imagem" alt="" loading="lazy" />
            <span>
              <strong>{{ noticia.titulo }}</strong>
              <small>{{ noticia.subtitulo }}</small>
            </span>
          </button>
        }
        @if (maximo()) {
          <button type="button" class="todos" (click)="abrirCategoria()">{{ 'VER TODOS' | translate }}</button>
        }
      </section>
    }
  `,
  styleUrls: ['fonte.css', 'noticia.css', 'lista-noticia.css'],
})
export class ListaNoticia extends BlocoNoticia {}
