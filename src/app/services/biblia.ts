import { inject, Injectable } from '@angular/core';
import { type Answer, refused, rowsOf, ServiceClient } from '../base/service-client';
import { UserProvider } from './user';

export interface Versao {
  id: string;
  name: string;
}

export interface Livro {
  id: string;
  name: string;
}

export interface Capitulo {
  id: string;
  number: string;
}

export interface Versiculo {
  id: string;
  reference: string;
}

/** A chapter or a verse, as markup. */
export interface Passagem {
  content?: string | null;
}

export const versoes: [Versao, ...Versao[]] = [
  { name: 'Almeida Revista e Atualizada', id: 'afc24de218ef6e38-01' },
  { name: 'Nova Tradução na Linguagem de Hoje', id: 'acef2bc597c450a1-01' },
  { name: 'Nova Almeida Atualizada', id: '1368c5774fbd64c0-01' },
];

/** The Bible text service. It is not the platform's: it gets the institution's key, and never the session's token. */
@Injectable({ providedIn: 'root' })
export class BibliaProvider extends ServiceClient {
  readonly API_BIBLIA = `${servicosExternos.BIBLIA_URL}/v1/bibles/`;
  /** The version that the next requests read. */
  VERSAO = versoes[0].id;
  protected override readonly baseUrl = '';
  private readonly userProvider = inject(UserProvider);

  /** That of whoever is signed in now. */
  get API_KEY() {
    return this.userProvider.hasBiblia();
  }

  getLivros() {
    return this.lista<Livro>('books');
  }

  async getCapitulos(idLivro: string) {
    const capitulos = await this.lista<Capitulo>('books', idLivro, 'chapters');
    return capitulos && capitulos.filter(({ number }) => number !== 'intro');
  }

  getCapitulo(id: string) {
    return this.dados<Passagem>('passages', id);
  }

  getVersiculos(idCapitulo: string) {
    return this.lista<Versiculo>('chapters', idCapitulo, 'verses');
  }

  getVersiculo(id: string) {
    return this.dados<Passagem>('verses', id);
  }

  private async lista<T>(...caminho: string[]): Promise<Answer<T[]>> {
    const linhas = await this.dados<T[]>(...caminho);
    return linhas && rowsOf(linhas);
  }

  private async dados<T>(...caminho: string[]): Promise<Answer<T>> {
    const endereco = this.API_BIBLIA + [this.VERSAO, ...caminho].map(encodeURIComponent).join('/');
    const headers = { 'Content-Type': 'application/json', ...(this.API_KEY && { 'api-key': this.API_KEY }) };
    const response = await this.response<{ data?: T }>('GET', endereco, { headers });
    return response && !refused(response.body) && (response.body?.data || false);
  }
}
