// The translation tables: every text of the application in English, Spanish and Italian, in one file for each area.
import type { Api } from './api.ts';
import { cadastro } from './textos/cadastro.ts';
import { campos } from './textos/campos.ts';
import { endereco } from './textos/endereco.ts';
import { aparelho } from './textos/aparelho.ts';
import { entrada } from './textos/entrada.ts';
import { fotoTipo } from './textos/foto-tipo.ts';
import { home } from './textos/home.ts';
import { paginas } from './textos/paginas.ts';
import { pessoa } from './textos/pessoa.ts';

/** Portuguese text to its English, Spanish and Italian wording. */
export type Textos = Record<string, [en: string, es: string, it: string]>;

export const todos: Textos = {
  ...aparelho,
  ...cadastro,
  ...campos,
  ...endereco,
  ...entrada,
  ...fotoTipo,
  ...home,
  ...paginas,
  ...pessoa,
};

export function textos(api: Api) {
  api.aberta.get('/translate', ({ query }) => {
    const coluna = ['en', 'es', 'it'].indexOf(query['lang'] ?? '');
    return Object.fromEntries(coluna < 0 ? [] : Object.entries(todos).map(([texto, linha]) => [texto, linha[coluna]]));
  });
}
