// Who is on duty, as the lists of services and encounters show it.
import type { Encarregado } from '../../src/app/services/culto.ts';
import { paginar, type Pedido, Recusa, simples } from '../api.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';
import { type EncarregadoDemo, funcoes } from './dados.ts';

/**
 * The assertion holds as long as each duty names a role from `funcoes`, which `escalar` checks
 * before adding one.
 */
export const funcaoDe = ({ idFuncao }: EncarregadoDemo) => funcoes.find(({ id }) => id === idFuncao)!;

/**
 * The owner's id may come from a query string, so it is converted; `entidade` must match exactly.
 */
export const encarregadosDe = (dados: Dados, entidade: unknown, idEntidade: unknown) =>
  dados.encarregados.filter((um) => um.entidade === entidade && um.idEntidade === Number(idEntidade));

export function linhaDoEncarregado(dados: Dados, encarregado: EncarregadoDemo): Encarregado {
  const { id, presenca, permissaoLeituraQrCode, idPessoa } = encarregado;
  const { nome, foto } = dados.pessoas.find((uma) => uma.id === idPessoa)!;
  const pessoaFuncoesEspec = { funcao: funcaoDe(encarregado).nome };
  return { id, presenca, permissaoLeituraQrCode, pessoa: { nome, foto }, pessoaFuncoesEspec };
}

/** The page that the request asks for, of those whose names hold its `q`. */
export function paginaDeEncarregados(dados: Dados, pedido: Pedido, entidade: string, idEntidade: number) {
  // Both name and search text go through `simples`, so they are compared in the same form.
  const linhas = encarregadosDe(dados, entidade, idEntidade)
    .map((encarregado) => linhaDoEncarregado(dados, encarregado))
    .filter(({ pessoa }) => simples(pessoa?.nome).includes(simples(pedido.query['q'])))
    .sort((a, b) => a.pessoa!.nome.localeCompare(b.pessoa!.nome));
  // Paging comes last, so pages are cut from the filtered and sorted list.
  return paginar(pedido, linhas);
}

export function exigirAdmEscala({ conta }: PessoaDemo) {
  // A person without an account is refused as well.
  if (!conta?.admEscala) throw new Recusa('Você não possui acesso a essa funcionalidade');
}

/** A duty in the caller's institution. */
export function acharEncarregado(dados: Dados, quem: PessoaDemo, id: unknown) {
  const encarregado = dados.encarregados.find((um) => um.id === id);
  const pessoa = dados.pessoas.find((uma) => uma.id === encarregado?.idPessoa);
  // The institution is that of the person on duty. A duty elsewhere gets the same refusal as an
  // unknown id.
  if (!encarregado || pessoa?.idInstituicao !== quem.idInstituicao) throw new Recusa('Nenhum Registro Localizado');
  return encarregado;
}

export function removerEncarregado(dados: Dados, quem: PessoaDemo, id: unknown) {
  exigirAdmEscala(quem);
  // The lookup throws before `splice` runs, and it returns an element of this same array, so
  // `indexOf` cannot give -1 and remove the wrong entry.
  dados.encarregados.splice(dados.encarregados.indexOf(acharEncarregado(dados, quem, id)), 1);
  return true;
}
