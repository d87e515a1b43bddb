// The translation tables: the texts that a platform knows, in English, Spanish and Italian, in one file for each domain.
import type { Textos } from '../src/textos.ts';
import type { Api } from './api.ts';
import * as dominios from './dominios.ts';

export type { Textos };

export const todos: Textos = Object.assign(
  {},
  ...Object.values(dominios).map((dominio) => 'textos' in dominio && dominio.textos),
);

export function traducoes(api: Api) {
  api.aberta.get('/translate', ({ query }) => {
    const coluna = ['en', 'es', 'it'].indexOf(query['lang'] ?? '');
    return Object.fromEntries(coluna < 0 ? [] : Object.entries(todos).map(([texto, linha]) => [texto, linha[coluna]]));
  });
}
