// Groups, ministries and classes. Each family of operations has a file of its own.
import type { Api } from '../api.ts';
import type { Dados } from '../platform.ts';
import { administracao } from './administracao.ts';
import { busca } from './busca.ts';
import { caixa, criarCaixas } from './caixa.ts';
import { check, type CheckDemo } from './check.ts';
import { criarGrupos } from './dados.ts';
import { detalhes } from './detalhes.ts';
import { criarFotos, fotos } from './fotos.ts';
import { pagina } from './pagina.ts';
import { rede } from './rede.ts';
import { criarEsporadicos, reunioes } from './reunioes.ts';
import { membros } from './membros.ts';
import { visitantes } from './visitantes.ts';

export { textos } from './textos.ts';

/**
 * Assembles the starting tables for groups and, through operacoes, registers their handlers.
 * criarGrupos must run first, because the boxes and the photos are built from its result. Checks
 * start empty and fill up as the desk is used.
 */
export function criarDados() {
  const grupos = criarGrupos();
  return {
    ...grupos,
    ...criarCaixas(grupos),
    reunioesEsporadicos: criarEsporadicos(),
    reunioesFotos: criarFotos(grupos.reunioes),
    reunioesChecks: [] as CheckDemo[],
  };
}

/**
 * The modules share one dados object, so a change made by one is seen by the others. Handlers
 * should read tables from dados on each request, since removing a photo replaces its array.
 */
export function operacoes(api: Api, dados: Dados) {
  administracao(api, dados);
  busca(api, dados);
  caixa(api, dados);
  check(api, dados);
  detalhes(api, dados);
  fotos(api, dados);
  pagina(api, dados);
  rede(api, dados);
  reunioes(api, dados);
  membros(api, dados);
  visitantes(api, dados);
}
