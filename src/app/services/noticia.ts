import { Injectable } from '@angular/core';
import { Contagem } from './contagem';
import { ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';
import type { Link } from './link';

/** A recording or a video. */
export interface Midia {
  id?: Id | null;
  nome?: string | null;
  url?: string | null;
}

export interface Video extends Midia {
  /** `plataforma`: "youtube", "facebook" or "vimeo". */
  config?: { plataforma?: string | null } | null;
}

/** An article in a list. */
export interface Noticia {
  id: Id;
  titulo: string;
  subtitulo?: string | null;
  imagemApp?: string | null;
  /** 0: the picture speaks for itself; 1: the title and subtitle lie over it. */
  plaintext?: Id | null;
  divulgarDe?: string | null;
  isFavorito?: Id | boolean | null;
}

/** A row of a category also tells the same under the keys that the category's layout reads. */
export interface CartaoNoticia extends Noticia {
  title?: string | null;
  resume?: string | null;
  image?: string | null;
  date?: string | null;
  mostrar_data?: Id | null;
  /** 0: the picture goes from edge to edge. */
  margem?: Id | null;
  texto_botao?: string | null;
}

/** An article to be read. */
export interface Artigo extends Pick<Noticia, 'id' | 'titulo' | 'subtitulo' | 'imagemApp'> {
  conteudo?: string | null;
  categoria_nome?: string | null;
  /** Without an `id` there is none. */
  videoPrincipal?: Midia | null;
  audioPrincipal?: Midia | null;
  links?: Link[] | null;
  videos?: Video[] | null;
  audios?: Midia[] | null;
  /** The web build's address, where `token` opens the article for anybody. */
  pwa?: string | null;
  token?: string | null;
}

export interface NoticiaCategoria {
  id: Id;
  categoria: string;
  /** "LISTA_IMAGEM_G_RESUMO", "LISTA_IMAGEM", "LISTA_IMAGEM_P_RESUMO" or "LISTA_TITULO_RESUMO". */
  tipo_lista?: string | null;
  /** Only within the home screen's layout. */
  noticias?: Noticia[] | null;
}

@Injectable({ providedIn: 'root' })
export class NoticiaProvider extends ServiceClient {
  private readonly naoLidas = new Contagem();

  getInicioNoticias() {
    return this.naoLidas.keep(this.get<Id>('/noticia/get-nao-lidas'));
  }

  getTotalNaoLidas() {
    return this.naoLidas.total();
  }

  /** `filtro`: one category's id, or several as the home screen's layout writes them. */
  getCategorias(filtro?: unknown) {
    return this.postList<NoticiaCategoria>('/noticia/get-categorias-v2', { filtro });
  }

  getCategoria(idCategoria: Id | undefined) {
    return this.post<NoticiaCategoria>('/noticia/get-categoria', { idCategoria });
  }

  getNoticias(categoria: Id | undefined) {
    return this.postList<CartaoNoticia>('/noticia/get-noticias-v2', { categoria });
  }

  getNoticiaById(id: Id | undefined) {
    return this.postRecord<Artigo>('/noticia/get-noticia', { id });
  }

  /** By its share token; needs no session. */
  getNoticiaByIdExterno(id: string) {
    return this.getRecord<Artigo>('/noticia-externo/get-noticia', { id });
  }

  getNoticiasFavoritas() {
    return this.postList<Noticia>('/noticia/get-noticias-favoritas');
  }

  getNoticiasDetaques() {
    return this.postList<Noticia>('/noticia/get-noticias', { filtro: { destaque: '1' } });
  }

  /** Marks or unmarks; the reply is the new state. */
  setFavoritos(idNoticia: Id) {
    return this.postRaw<Id | boolean>('/noticia/set-favorito', { idNoticia });
  }
}
