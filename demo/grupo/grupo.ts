// Groups, ministries and classes. Each family of operations has a file of its own.
import type { Api } from '../api.ts';
import type { Dados } from '../platform.ts';
import { busca } from './busca.ts';
import { detalhes } from './detalhes.ts';
import { membros } from './membros.ts';
import { pagina } from './pagina.ts';
import { rede } from './rede.ts';
import { visitantes } from './visitantes.ts';

export { criarGrupos as criarDados } from './dados.ts';
export { textos } from './textos.ts';

export function operacoes(api: Api, dados: Dados) {
  busca(api, dados);
  detalhes(api, dados);
  membros(api, dados);
  pagina(api, dados);
  rede(api, dados);
  visitantes(api, dados);
}
