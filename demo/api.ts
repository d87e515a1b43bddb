// The platform's HTTP manners: paths, sessions, refusals, paging headers, and the error modes that tests choose.
import type { IncomingMessage, ServerResponse } from 'node:http';
import { comIds, type FormaId, formaDosIds, soCampos } from './fio.ts';
import type { PessoaDemo } from './pessoa/dados.ts';

export { simples } from '../src/app/base/values.ts';

export interface Pedido {
  /** The JSON body of a POST, its ids as numbers however they came; handlers check what they need of it. */
  body: any;
  query: Record<string, string | undefined>;
  /** The values of the path's ":names". */
  params: Record<string, string>;
  /** Whose token came with the request. */
  pessoa: PessoaDemo;
  /** The platform's own address, for links to its pages. */
  origem: string;
  /** The request's headers; `headers` are the reply's. */
  cabecalhos: IncomingMessage['headers'];
  headers: Record<string, string | number>;
}

type Resposta = (pedido: Pedido) => unknown;

/** A refused operation: the reply carries `error` and the message. */
export class Recusa extends Error {
  readonly mais: object;
  constructor(mensagem: string, mais: object = {}) {
    super(mensagem);
    this.mais = mais;
  }
}

/** A file or page; anything else that a handler gives goes out as JSON. */
export class Arquivo {
  readonly tipo: string;
  readonly conteudo: string | Uint8Array;
  constructor(tipo: string, conteudo: string | Uint8Array) {
    this.tipo = tipo;
    this.conteudo = conteudo;
  }
}

export interface Modo {
  modo: 'lento' | 'recusar' | 'falhar';
  /** The operation that behaves so ("/grupo/get-grupos"); every one without it. */
  caminho?: string;
  /** How long a slow reply takes, in milliseconds. */
  demora?: number;
  /** What a refusal answers in place of its `error` and words: a bare false, say. */
  resposta?: unknown;
}

/** What an operation's description fixes: `api.post(...).assim({ recusa: 'mensagem' })`. */
export interface Jeito {
  /** The form of the reply's ids; 'intactos' leaves them as the handler gives them. By default the path decides. */
  ids: FormaId | 'intactos';
  /** The one key that holds a refusal's words. */
  recusa: 'message' | 'mensagem';
}

/** A request as it came. */
export interface Recebido {
  metodo: string;
  /** The operation, without the interface's prefix. */
  caminho: string;
  query: Pedido['query'];
  body: any;
}

/** A test's reply in place of an operation's. `propria` runs the operation and gives what it would have sent. */
export type Troca = (pedido: Pedido, propria: () => Promise<any>) => unknown;

interface Rota extends Jeito {
  metodo: string;
  partes: string[];
  aberta: boolean;
  responder: Resposta;
}

export class Api {
  readonly atual = '/portal/api/v4';
  readonly legada = '/legado/api/v3';
  /** What tests choose: how operations behave. */
  modos: Modo[] = [];
  /** Replies of a test's own making, by operation. They go out as they are. */
  readonly trocas = new Map<string, Troca>();
  /** Hears of every request for an operation. */
  ouvinte?: (recebido: Recebido) => void;
  private readonly rotas: Rota[] = [];
  readonly pessoaDoToken: (token: string) => PessoaDemo | undefined;

  constructor(pessoaDoToken: (token: string) => PessoaDemo | undefined) {
    this.pessoaDoToken = pessoaDoToken;
  }

  get(caminho: string, responder: Resposta) {
    return this.rota('GET', this.atual + caminho, false, responder);
  }

  post(caminho: string, responder: Resposta) {
    return this.rota('POST', this.atual + caminho, false, responder);
  }

  delete(caminho: string, responder: Resposta) {
    return this.rota('DELETE', this.atual + caminho, false, responder);
  }

  /** Operations that need no session. */
  readonly aberta = {
    get: (caminho: string, responder: Resposta) => this.rota('GET', this.atual + caminho, true, responder),
    post: (caminho: string, responder: Resposta) => this.rota('POST', this.atual + caminho, true, responder),
  };

  /** The legacy interface. */
  readonly antiga = {
    get: (caminho: string, responder: Resposta) => this.rota('GET', this.legada + caminho, false, responder),
    post: (caminho: string, responder: Resposta) => this.rota('POST', this.legada + caminho, false, responder),
  };

  /** Files, portal pages and outside services, by their whole path; "*" takes the rest of it. */
  fora(metodo: 'GET' | 'POST', caminho: string, responder: Resposta) {
    this.rota(metodo, caminho, true, responder);
  }

  private rota(metodo: string, caminho: string, aberta: boolean, responder: Resposta) {
    // Outside services have manners of their own.
    const ids = caminho === this.operacao(caminho) ? 'intactos' : formaDosIds(caminho);
    const rota: Rota = { metodo, partes: caminho.split('/'), aberta, responder, ids, recusa: 'message' };
    this.rotas.push(rota);
    return { assim: (jeito: Partial<Jeito>) => void Object.assign(rota, jeito) };
  }

  private operacao(caminho: string) {
    return caminho.replace(this.atual, '').replace(this.legada, '');
  }

  /** False when the address is none of the platform's. Rejects when the address or the body cannot be read. */
  async handle(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
    const url = new URL(request.url!, 'http://demo');
    const metodo = request.method === 'HEAD' ? 'GET' : request.method!;
    const achada = this.procurar(metodo, url.pathname);
    const daPlataforma = /^\/(portal|legado|inscricoes|fora|demo)\//.test(url.pathname);
    if (!achada && !daPlataforma) return false;

    response.setHeader('Access-Control-Allow-Origin', '*');
    response.setHeader('Access-Control-Allow-Headers', '*, Authorization');
    response.setHeader('Access-Control-Expose-Headers', '*');
    response.setHeader('Cache-Control', 'no-store');
    if (metodo === 'OPTIONS') return enviar(response, 204, '');
    if (!achada) return enviar(response, 404, 'Not found');

    const chunks: Buffer[] = [];
    for await (const chunk of request) chunks.push(chunk as Buffer);

    const body = chunks.length ? JSON.parse(Buffer.concat(chunks).toString()) : {};
    const query = Object.fromEntries(url.searchParams);
    const caminho = this.operacao(url.pathname);
    const daApi = caminho !== url.pathname;
    if (daApi) this.ouvinte?.({ metodo, caminho, query, body });

    const modo = daApi ? this.modos.find((m) => !m.caminho || m.caminho === caminho) : undefined;
    if (modo?.modo === 'falhar') return enviar(response, 500, 'Internal error');
    if (modo?.modo === 'lento') await new Promise((done) => setTimeout(done, modo.demora ?? 3000));

    const { rota, params } = achada;
    const token = request.headers.authorization?.replace(/^Bearer /, '') ?? '';
    const pessoa = this.pessoaDoToken(token);
    if (!rota.aberta && !pessoa) return enviar(response, 401, 'Unauthorized');

    const pedido: Pedido = {
      body: daApi ? comIds('numero', body) : body,
      query,
      params,
      pessoa: pessoa!,
      origem: `http://${request.headers.host}`,
      cabecalhos: request.headers,
      headers: {},
    };
    const propria = async () => {
      const inteira = await rota.responder(pedido);
      if (inteira instanceof Arquivo) return inteira;
      const pedida = daApi ? soCampos(inteira, query) : inteira;
      return rota.ids === 'intactos' ? pedida : comIds(rota.ids, pedida);
    };
    const troca = this.trocas.get(caminho);
    let resposta: unknown;
    try {
      if (modo?.modo !== 'recusar') resposta = await (troca ? troca(pedido, propria) : propria());
      else if (modo.resposta !== undefined) resposta = modo.resposta;
      else throw new Recusa('Operação recusada pela demonstração');
    } catch (error) {
      if (!(error instanceof Recusa)) {
        console.error(error);
        return enviar(response, 500, 'Internal error');
      }
      resposta = { error: true, [rota.recusa]: error.message, ...error.mais };
    }
    for (const [name, value] of Object.entries(pedido.headers)) response.setHeader(name, value);
    if (!(resposta instanceof Arquivo)) resposta = new Arquivo('application/json', JSON.stringify(resposta ?? null));
    const { tipo, conteudo } = resposta as Arquivo;
    // Players fetch a recording part by part.
    const [, inicio, ultimo] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
    if (!inicio) return enviar(response, 200, conteudo, tipo);
    const fim = Math.min(Number(ultimo || Infinity) + 1, conteudo.length);
    response.setHeader('Content-Range', `bytes ${inicio}-${fim - 1}/${conteudo.length}`);
    return enviar(response, 206, conteudo.slice(Number(inicio), fim), tipo);
  }

  /** A path of its own goes before one that "*" takes in, and a longer one before a shorter. */
  private procurar(metodo: string, caminho: string) {
    const partes = caminho.split('/');
    let geral: { rota: Rota; params: Record<string, string> } | undefined;
    for (const rota of this.rotas) {
      const resto = rota.partes.at(-1) === '*';
      if (rota.metodo !== metodo || (resto ? partes.length < rota.partes.length : partes.length !== rota.partes.length))
        continue;
      const params: Record<string, string> = {};
      const serve = rota.partes.every((parte, i) => {
        if (parte === '*') params['*'] = decodeURIComponent(partes.slice(i).join('/'));
        else if (parte.startsWith(':')) params[parte.slice(1)] = decodeURIComponent(partes[i]!);
        else return parte === partes[i];
        return true;
      });
      if (serve && !resto) return { rota, params };
      if (serve && rota.partes.length > (geral?.rota.partes.length ?? 0)) geral = { rota, params };
    }
    return geral;
  }
}

function enviar(response: ServerResponse, status: number, conteudo: string | Uint8Array, tipo = 'text/plain') {
  response.writeHead(status, { 'Content-Type': `${tipo}${tipo.startsWith('image/') ? '' : '; charset=utf-8'}` });
  response.end(conteudo);
  return true;
}

/** Gives the page of the rows that the request asks for, with its headers. Page 0 is the first page. */
export function paginar<T>({ query, headers }: Pedido, linhas: T[]): T[] {
  const porPagina = Number(query['per-page'] ?? 10);
  const pagina = Math.max(1, Number(query['page'] ?? 1));
  headers['X-Pagination-Current-Page'] = pagina;
  headers['X-Pagination-Page-Count'] = Math.ceil(linhas.length / porPagina);
  headers['X-Pagination-Per-Page'] = porPagina;
  headers['X-Pagination-Total-Count'] = linhas.length;
  return linhas.slice((pagina - 1) * porPagina, pagina * porPagina);
}
