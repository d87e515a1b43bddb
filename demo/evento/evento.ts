// Events and teachings.
import type { Api } from '../api.ts';
import type { Dados } from '../platform.ts';
import { agenda } from './agenda.ts';
import { balcao } from './balcao.ts';
import { encontro } from './encontro.ts';
import { folhas } from './folhas.ts';
import { historico } from './historico.ts';
import { reposicao } from './reposicao.ts';
import { servicos } from './servicos.ts';

export { criarEventos as criarDados } from './dados.ts';
export { textos } from './textos.ts';

/**
 * Hands the same api and dados objects to seven route groups in turn. They share one store, so a
 * record that reposicao adds is what folhas and historico read on the next request.
 */
export function operacoes(api: Api, dados: Dados) {
  agenda(api, dados);
  balcao(api, dados);
  encontro(api, dados);
  folhas(api, dados);
  historico(api, dados);
  reposicao(api, dados);
  servicos(api, dados);
}
