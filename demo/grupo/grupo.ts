// Groups, ministries and classes. Each family of operations has a file of its own.
import type { Api } from '../api.ts';
import type { Dados } from '../platform.ts';
import { administracao } from './administracao.ts';
import { busca } from './busca.ts';
import { caixa, criarCaixas } from './caixa.ts';
import { criarGrupos } from './dados.ts';
import { detalhes } from './detalhes.ts';
import { pagina } from './pagina.ts';
import { rede } from './rede.ts';

export { textos } from './textos.ts';

export function criarDados() {
  const grupos = criarGrupos();
  return { ...grupos, ...criarCaixas(grupos) };
}

export function operacoes(api: Api, dados: Dados) {
  administracao(api, dados);
  busca(api, dados);
  caixa(api, dados);
  detalhes(api, dados);
  pagina(api, dados);
  rede(api, dados);
}
