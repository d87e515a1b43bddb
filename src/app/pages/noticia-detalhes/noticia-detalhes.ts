import { Component, computed, inject, input } from '@angular/core';
import shareSocialOutline from 'ionicons/share-social-outline.svg';
import type { Id } from '../../base/values';
import { Links } from '../../device/links';
import { Sharing } from '../../device/sharing';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { type Artigo, NoticiaProvider } from '../../services/noticia';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { LinksOutside } from '../../widgets/links-outside';
import { LinkList } from '../../widgets/lists/link-list';
import { NoticiaArtigo } from '../../widgets/noticia/noticia-artigo';
import { convite, linksPrincipais } from '../../widgets/noticia/regras';

@Component({
  selector: 'page-noticia-detalhes',
  imports: [ComponentsModule, LinkList, LinksOutside, NoticiaArtigo, PipesModule],
  templateUrl: 'noticia-detalhes.html',
})
export class NoticiaDetalhesPage {
  readonly id = input<Id>();
  readonly noticia = reading('Carregando', () => this.noticiaProvider.getNoticiaById(this.id()), {
    // It is read now: the home screen's badge follows.
    ready: () => void this.noticiaProvider.getInicioNoticias(),
    refused: (message) => console.log('Erro ao carregar a notícia', message),
    lost: () => console.log('Erro ao carregar a notícia'),
  });
  readonly linksUteis = computed(() => linksPrincipais(this.noticia() ?? {}));
  readonly semCompartilhar = inject(UserProvider).hasConfig(208);
  readonly close = pageCloser();
  protected readonly shareSocialOutline = shareSocialOutline;
  private readonly noticiaProvider = inject(NoticiaProvider);
  private readonly links = inject(Links);
  private readonly sharing = inject(Sharing);

  share(noticia: Artigo) {
    const mensagem = convite(noticia);
    return instituicaoConstants.IS_PWA ? this.links.open(mensagem.link) : this.sharing.share(mensagem);
  }
}
