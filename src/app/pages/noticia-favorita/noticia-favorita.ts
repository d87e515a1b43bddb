import { Component, inject } from '@angular/core';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { NoticiaProvider } from '../../services/noticia';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { NoticiaCard } from '../../widgets/noticia/noticia-card';

/** The articles that the person has marked. One that is unmarked stays until the page is opened again. */
@Component({
  selector: 'page-noticia-favorita',
  imports: [ComponentsModule, NoticiaCard],
  template: `
    <app-header titulo="Notícias Favoritas" (back)="close()" />
    <ion-content>
      @for (noticia of noticias.rows(); track $index) {
        <noticia-card [noticia]="noticia" />
      }
      @if (userProvider.isPessoa()) {
        <list-end [list]="noticias" />
      } @else {
        <login-anonimo />
      }
    </ion-content>
  `,
})
export class NoticiaFavoritaPage {
  readonly noticias = reading('Carregando', () => this.noticiaProvider.getNoticiasFavoritas());
  readonly close = pageCloser();
  protected readonly userProvider = inject(UserProvider);
  private readonly noticiaProvider = inject(NoticiaProvider);
}
