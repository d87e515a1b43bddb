/*
 * Serves the hymnal in two steps: a paged search that leaves the lyrics out, then one hymn with
 * them. Both start from the hymns of the asker's headquarters, so another hymnal's id is refused
 * as not found.
 */
import { type Api, paginar, type Pedido, Recusa, simples } from '../api.ts';
import type { Dados } from '../platform.ts';
import { criarHinos } from './dados.ts';

export { textos } from './textos.ts';

export const criarDados = () => ({ hinos: criarHinos() });

export function operacoes(api: Api, dados: Dados) {
  /** A branch sings from its headquarters' hymnal. */
  const hinario = ({ pessoa }: Pedido) => {
    const instituicao = dados.instituicoes.find(({ id }) => id === pessoa.idInstituicao);
    // If the institution is not found, no hymn matches and the hymnal is empty.
    return dados.hinos.filter(({ idSede }) => idSede === instituicao?.idSede);
  };

  api.get('/hinario/get-hinos', (pedido) =>
    paginar(
      pedido,
      hinario(pedido)
        .filter(({ titulo, autor }) => simples(`${titulo} ${autor ?? ''}`).includes(simples(pedido.query['f'])))
        .map(({ id, titulo, autor }) => ({ id, titulo, autor })),
    ),
  );
  api.post('/hinario/get-hino', (pedido) => {
    const hino = hinario(pedido).find(({ id }) => id === pedido.body.id);
    if (!hino) throw new Recusa('Nenhum Hino Localizado');
    return { titulo: hino.titulo, autor: hino.autor, letra: hino.letra };
  });
}
