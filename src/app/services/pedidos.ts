import { live, type Paginacao, type Query, refused, ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';

export interface Autor {
  nome?: string | null;
  foto?: string | null;
}

export type Privacidade = 'PUBLICO' | 'PRIVADO';

/** What a prayer and a request to the institution have in common. */
export interface Pedido {
  id: Id;
  pedido?: string | null;
  data?: string | null;
  pessoa?: Autor | null;
  privacidade?: Privacidade | null;
  /** The moderation's lists only, like the two that follow. 1 open, 2 answered; for a request, 0 is open too. */
  status?: Id | null;
  liberado?: Id | null;
  idPessoa?: Id | null;
}

export interface Resposta {
  id?: Id | null;
  titulo?: string | null;
  conteudo?: string | null;
  created_at?: string | null;
  criador?: Autor | null;
}

/** What the moderation asks for; each key narrows the list. */
export interface FiltroPedidos {
  privacidade?: Privacidade;
  status?: '1' | '2';
  /** Each of these two leaves out the rows whose `liberado` has its value. */
  liberado?: '1';
  naoLiberado?: '0';
  dtI?: string;
  dtF?: string;
  ordenacao?: '1' | '2';
}

/** The operations that prayers and requests share, each under its own path. `R` is what they are answered with. */
export abstract class PedidosClient<T extends Pedido, R> extends ServiceClient {
  protected abstract readonly area: string;

  oreiPorVoce(marca: { id: Id; status: boolean }) {
    return this.postRecord<{ status: boolean | Id; total: Id }>(`${this.area}/orei-por-voce`, marca);
  }

  /** The whole reply: that there is no answer yet must not look like a refusal. */
  getResposta(id: Id) {
    return this.getSparse<{ resposta?: R | null }>(`${this.area}/resposta`, live({ id }));
  }

  async getPessoaOrando(id?: Id) {
    const reply = await this.get<{ pessoas?: { nome: string; foto?: string | null }[] }>(
      `${this.area}/pessoas-orando`,
      { id },
    );
    return reply && (reply.pessoas ?? []);
  }

  denunciar(denuncia: { id: Id; motivo: string }) {
    return this.enviar('/denunciar', denuncia);
  }

  excluir(id: Id) {
    return this.enviar('/excluir', { id });
  }

  /** False may just be the new status. */
  setPublico(id: Id, liberado: boolean) {
    return this.postRaw<unknown>(`${this.area}/set-liberado`, { id, liberado });
  }

  responder(id: Id, liberado: boolean | 0, resposta: string) {
    return this.enviar('/enviar-resposta', { id, liberado, resposta });
  }

  protected lista(paginacao: Paginacao, query: Query) {
    return this.page<'oracoes', T>(this.area, 'oracoes', paginacao, { expand: 'total, userOrei', ...query });
  }

  protected listaAdm(paginacao: Paginacao, body: FiltroPedidos, isTestemunho?: Id) {
    const query = { perPage: '5', expand: 'status,liberado,privacidade,idPessoa', isTestemunho, body };
    return this.page<'oracoes', T>(`${this.area}/adm-list`, 'oracoes', paginacao, query);
  }

  /** An empty body is a yes, and a form's opener looks for a truthy one. */
  protected async enviar(path: string, body: object) {
    const reply = await this.postReply(this.area + path, body);
    return refused(reply) ? reply : reply || true;
  }
}
