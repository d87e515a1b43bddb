// Groups, ministries and classes. Each family of operations has a file of its own.
import type { Api } from '../api.ts';
import type { Dados } from '../platform.ts';
import { busca } from './busca.ts';
import { check, type CheckDemo } from './check.ts';
import { criarGrupos } from './dados.ts';
import { detalhes } from './detalhes.ts';
import { criarFotos, fotos } from './fotos.ts';
import { pagina } from './pagina.ts';
import { rede } from './rede.ts';
import { criarEsporadicos, reunioes } from './reunioes.ts';

export { textos } from './textos.ts';

export function criarDados() {
  const grupos = criarGrupos();
  return {
    ...grupos,
    reunioesEsporadicos: criarEsporadicos(),
    reunioesFotos: criarFotos(grupos.reunioes),
    reunioesChecks: [] as CheckDemo[],
  };
}

export function operacoes(api: Api, dados: Dados) {
  busca(api, dados);
  check(api, dados);
  detalhes(api, dados);
  fotos(api, dados);
  pagina(api, dados);
  rede(api, dados);
  reunioes(api, dados);
}
