import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { NoticiaProvider } from '../../services/noticia';
import { ComponentsModule } from '../../widgets/components';
import { NoticiaCard } from '../../widgets/noticia/noticia-card';

/** The news of one category, each with its star. */
@Component({
  selector: 'page-noticia-categoria',
  imports: [ComponentsModule, NoticiaCard],
  template: `
    <app-header [texto]="categoria()?.categoria ?? ''" (back)="close()" />
    <ion-content>
      @for (noticia of noticias.rows() | topFirst: 3; track $index) {
        <noticia-card [noticia]="noticia" exigeLogin />
      }
      <list-end [list]="noticias" />
    </ion-content>
  `,
})
export class NoticiaCategoriaPage {
  readonly idCategoria = input<Id>();
  readonly categoria = reading(null, () => this.noticiaProvider.getCategoria(this.idCategoria()), { later: true });
  readonly noticias = reading('Carregando', async () => {
    await this.categoria.again();
    return this.noticiaProvider.getNoticias(this.idCategoria());
  });
  readonly close = pageCloser();
  private readonly noticiaProvider = inject(NoticiaProvider);
}
