import { Component, inject, input, type OnDestroy, type OnInit } from '@angular/core';
import { Meta, Title } from '@angular/platform-browser';
import logoFacebook from 'ionicons/logo-facebook.svg';
import logoWhatsapp from 'ionicons/logo-whatsapp.svg';
import { linguagem } from '../../base/constants';
import { Translator } from '../../base/translator';
import { Sharing } from '../../device/sharing';
import { PipesModule } from '../../pipes/pipes';
import { reading } from '../../screen/reading';
import { type Artigo, NoticiaProvider } from '../../services/noticia';
import { ComponentsModule } from '../../widgets/components';
import { NoticiaArtigo } from '../../widgets/noticia/noticia-artigo';
import { convite } from '../../widgets/noticia/regras';

/** Where a shared link leads: the article, for anybody. */
@Component({
  selector: 'page-noticia-compartilhar',
  imports: [ComponentsModule, NoticiaArtigo, PipesModule],
  templateUrl: 'noticia-compartilhar.html',
})
export class NoticiaCompartilharPage implements OnInit, OnDestroy {
  /** The article's share token. */
  readonly id = input('');
  readonly noticia = reading('Carregando', () => this.noticiaProvider.getNoticiaByIdExterno(this.id()), {
    later: true,
    ready: (noticia) => this.descrever(noticia),
  });
  readonly isPWA = instituicaoConstants.IS_PWA;
  protected readonly redes = [logoFacebook, logoWhatsapp];
  private readonly noticiaProvider = inject(NoticiaProvider);
  private readonly translator = inject(Translator);
  private readonly sharing = inject(Sharing);
  private readonly meta = inject(Meta);
  private readonly title = inject(Title);
  private readonly nomeDoAplicativo = this.title.getTitle();

  ngOnInit() {
    void this.translator.setDefault(linguagem());
    if (this.id()) this.noticia.start();
  }

  /** The reader has signed in: a reload is to lead to the home screen, no longer to the article. */
  ngOnDestroy() {
    history.replaceState(null, '', location.pathname);
    this.title.setTitle(this.nomeDoAplicativo);
  }

  share(noticia: Artigo) {
    return this.sharing.share(convite(noticia));
  }

  /** For the browser's tab and for previews of the link. */
  private descrever({ titulo, subtitulo, imagemApp }: Artigo) {
    const escrever = (name: string, content?: string | null) => this.meta.updateTag({ name, content: content ?? '' });
    escrever('description', subtitulo);
    this.title.setTitle(titulo);
    for (const rede of ['og', 'twitter']) {
      escrever(`${rede}:title`, titulo);
      escrever(`${rede}:description`, subtitulo);
      escrever(`${rede}:image`, imagemApp);
    }
  }
}
