import { Component, computed, inject, input, signal } from '@angular/core';
import { ImagemPipe } from '../../pipes/imagem';
import type { ItemLayout } from '../../services/aplicativo';
import { type Noticia, NoticiaProvider } from '../../services/noticia';
import { mesmoId } from '../../base/values';
import { Screen } from '../../screen/screen';
import { TranslatePipe } from '../../base/translator';
import { BackgroundImageComponent } from '../media/background-image';
import { Slides } from '../media/slides';
import { estilo } from './botao';

/** The institution's highlighted news, which it asks for itself. Its place is kept until they come. */
@Component({
  selector: 'noticia-destaque',
  imports: [BackgroundImageComponent, ImagemPipe, Slides, TranslatePipe],
  template: `
    @if (!noticias()) {
      <div class="altura"></div>
    }
    @if (noticias()?.length) {
      <app-slides [label]="'Notícias' | translate" [autoplay]="3000" pager>
        @for (noticia of noticias(); track noticia.id) {
          <button
            #slide
            type="button"
            class="altura"
            [attr.aria-label]="soImagem(noticia) ? noticia.titulo : null"
            (click)="abrirNoticia(noticia)"
          >
            <background-image [src]="noticia.imagemApp | imagem">
              @if (!soImagem(noticia)) {
                <span class="veu">
                  <strong>{{ noticia.titulo }}</strong>
                  <small>{{ noticia.subtitulo }}</small>
                </span>
              }
            </background-image>
          </button>
        }
      </app-slides>
    }
  `,
  host: { '[style]': 'estilo()' },
  styleUrl: 'noticia-destaque.css',
})
export class NoticiaDestaque {
  readonly config = input.required<ItemLayout>();
  readonly noticias = signal<Noticia[] | undefined>(undefined);
  protected readonly estilo = computed(() => estilo(this.config()));
  protected readonly soImagem = ({ plaintext }: Noticia) => mesmoId(plaintext, 0);
  private readonly screen = inject(Screen);

  constructor() {
    const noticias = inject(NoticiaProvider).getNoticiasDetaques();
    void noticias.then((noticias) => this.noticias.set(noticias || []));
  }

  abrirNoticia({ id }: Noticia) {
    return this.screen.open('NoticiaDetalhesPage', { id });
  }
}
