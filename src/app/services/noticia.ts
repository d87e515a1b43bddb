import { Injectable } from '@angular/core';
import { Contagem } from './contagem';
import { ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';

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

export interface Noticia {
  id: Id;
  titulo: string;
  subtitulo?: string | null;
  imagemApp?: string | null;
  /** 0: the picture speaks for itself; else the title and subtitle lie over it. */
  plaintext?: Id | null;
}

export interface CategoriaNoticia {
  id: Id;
  categoria: string;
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

  getNoticiasDetaques() {
    return this.postList<Noticia>('/noticia/get-noticias', { filtro: { destaque: '1' } });
  }
}
