// Groups, ministries and classes. Each family of operations has a file of its own.
import type { Api } from '../api.ts';
import type { Dados } from '../platform.ts';
import { detalhes } from './detalhes.ts';

export { criarGrupos as criarDados } from './dados.ts';

export function operacoes(api: Api, dados: Dados) {
  detalhes(api, dados);
}
