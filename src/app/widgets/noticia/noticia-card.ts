import { booleanAttribute, Component, computed, inject, input, linkedSignal } from '@angular/core';
import starOutline from 'ionicons/star-outline.svg';
import star from 'ionicons/star.svg';
import { fromNow } from '../../base/dates';
import { existe, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { type Noticia, NoticiaProvider } from '../../services/noticia';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../components';

/** An article with its age, and the star that makes it a favourite. */
@Component({
  selector: 'noticia-card',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'noticia-card.html',
  styleUrl: 'noticia-card.css',
})
export class NoticiaCard {
  readonly noticia = input.required<Noticia>();
  /** The anonymous visitor's tap on the star asks for a sign-in. */
  readonly exigeLogin = input(false, { transform: booleanAttribute });
  readonly isFavorito = linkedSignal(() => existe(this.noticia().isFavorito));
  readonly fromNow = computed(() => fromNow(this.noticia().divulgarDe));
  /** The pictures to draw: whether each bears the title. */
  protected readonly comTitulo = computed(() =>
    [false, true].filter((titulo) => !mesmoId(this.noticia().plaintext, titulo ? 0 : 1)),
  );
  protected readonly icones = { star, starOutline };
  private readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly userProvider = inject(UserProvider);
  private readonly noticiaProvider = inject(NoticiaProvider);
  private toques = Promise.resolve();

  abrirDetalhes() {
    return this.screen.open('NoticiaDetalhesPage', { id: this.noticia().id });
  }

  setFavorito() {
    if (this.exigeLogin() && !this.userProvider.isPessoa()) return this.screen.requireLogin();
    // Each tap toggles, one after the other, so that the last reply is the true state.
    return (this.toques = this.toques.then(() => this.alternar()));
  }

  private async alternar() {
    const salvo = await this.save(null, () => this.noticiaProvider.setFavoritos(this.noticia().id), 'toast');
    if (!salvo) return;
    this.isFavorito.set(existe(salvo.reply));
    void this.screen.toast('Favorito salvo com sucesso!');
  }
}
