import { Injectable } from '@angular/core';
import { Contagem } from './contagem';
import type { Link } from './link';
import type { Midia } from './noticia';
import { refuseEmpty } from '../base/replies';
import { type Paginacao, type Query, ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';

export type Destino = 'pessoa' | 'grupo';

/** A person's entry for a message: a row of the inbox. Every operation takes its `idMensagem`, never its `id`. */
export interface MensagemCaixa {
  id: Id;
  idMensagem: Id;
  /** Empty while unread; true on the inbox's own copy of a row that it has opened. */
  dataLido?: string | true | null;
  created_at?: string | null;
  subTitulo?: string | null;
  /** What the platform sent by itself has no author. */
  mensagemBasic?: { titulo?: string | null; criador?: { nome?: string | null } | null } | null;
  entidade?: { entidade: Destino; entidadeDesc?: string | null } | null;
}

export interface Mensagem {
  id: Id;
  titulo?: string | null;
  /** Markup. */
  conteudo?: string | null;
  created_at?: string | null;
  criador?: { foto?: string | null } | null;
  links?: Link[] | null;
  audios?: Midia[] | null;
}

export interface NovaMensagem {
  aplicativo: string;
  conteudo: string;
  idMensagemTipo: number;
  portal: string;
  titulo: string;
  entidade: Destino;
  idEntidade: Id;
}

@Injectable({ providedIn: 'root' })
export class MensagemProvider extends ServiceClient {
  private readonly naoLidas = new Contagem();

  getMensagens({ q }: { q: string }, paginacao: Paginacao) {
    const query = { expand: 'mensagemBasic, entidade', perPage: '20', q };
    return this.page<'mensagens', MensagemCaixa>('/mensagem', 'mensagens', paginacao, query);
  }

  /** Being served is what makes a message read. */
  getMensagem(id: Id) {
    const expand = 'links,criador,perguntas,respondida,exibirResultado';
    return this.getRecord<Mensagem>(`/mensagem/${encodeURIComponent(id)}`, { expand });
  }

  getInicioMensagens() {
    return this.naoLidas.keep(this.get<Id>('/mensagem/nao-lidas'));
  }

  getTotalMensagensNaoLidas() {
    return this.naoLidas.total();
  }

  excluir(ids: Id[]) {
    return this.postReply('/mensagem/excluir', { ids });
  }

  excluirCaixa() {
    return this.postReply('/mensagem/excluir-caixa');
  }

  criarMensagem(mensagem: NovaMensagem) {
    return this.postReply<Mensagem>('/mensagem', mensagem).then(refuseEmpty);
  }

  /** The replies about the inbox tell how many are unread, their refusals too; without the header the count stays. */
  protected override response<T>(method: 'GET' | 'POST' | 'DELETE', path: string, parts?: { query?: Query }) {
    const response = super.response<T>(method, path, parts);
    const total = response.then((reply) => parseInt(reply?.headers.get('X-Count-Msg-Nao-Lida') ?? '', 10));
    const criando = method === 'POST' && path === '/mensagem';
    if (!criando) void this.naoLidas.keep(total.then((count) => !Number.isNaN(count) && count));
    return response;
  }
}
