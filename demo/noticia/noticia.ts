// The institutions' news.
import type { Api } from '../api.ts';
import type { Dados } from '../platform.ts';
import { criarNoticias } from './dados.ts';

export const criarDados = () => ({ noticias: criarNoticias() });

export function operacoes(api: Api, dados: Dados) {
  // A branch reads the news of its headquarters.
  const daInstituicao = (id: number) =>
    dados.noticias.filter(({ idInstituicao }) => idInstituicao === (id === 2 ? 2 : 1));
  api.post('/noticia/get-noticias', ({ body, pessoa }) =>
    daInstituicao(pessoa.idInstituicao).filter(({ destaque }) => destaque || !body.filtro?.destaque),
  );
  api.get(
    '/noticia/get-nao-lidas',
    ({ pessoa }) => daInstituicao(pessoa.idInstituicao).filter(({ lidaPor }) => !lidaPor.includes(pessoa.id)).length,
  );
}
