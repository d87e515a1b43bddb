// Who works with which class.
import { Recusa } from '../api.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';

/**
 * The `never` return type lets callers write `find(...) ?? recusar(...)` and go on with a value
 * that is known to exist.
 */
export function recusar(mensagem: string): never {
  throw new Recusa(mensagem);
}

/** The caller's institution, or one that is linked to it. */
export function instituicaoFiltrada({ instituicoes }: Dados, quem: PessoaDemo, filtro: unknown) {
  const por = (id: unknown) => instituicoes.find((uma) => uma.id === Number(id));
  // An empty filter falls back to the caller's own institution. Two institutions are linked when
  // they share the same `idSede`.
  const achada = por(filtro || quem.idInstituicao);
  return achada && achada.idSede === por(quem.idInstituicao)?.idSede ? achada : recusar('Instituição não encontrada');
}

/** A person of the caller's institution or of a linked one. */
export function pessoaDaRede(dados: Dados, quem: PessoaDemo, id: unknown) {
  const pessoa = dados.pessoas.find((uma) => uma.id === Number(id)) ?? recusar('Pessoa não encontrada');
  // Called for its refusal alone; the institution it returns is not needed.
  instituicaoFiltrada(dados, quem, pessoa.idInstituicao);
  return pessoa;
}

/**
 * Being responsible for one class is enough, whichever class it is.
 */
export const daEquipe = ({ turmas }: Dados, quem: PessoaDemo) =>
  turmas.some(({ responsaveis }) => responsaveis.includes(quem.id));

export function turmaGerenciada({ turmas }: Dados, quem: PessoaDemo, id: unknown) {
  const turma = turmas.find((uma) => uma.id === Number(id));
  // An unknown class and a class run by others get the same refusal.
  return turma?.responsaveis.includes(quem.id) ? turma : recusar('Você não é responsável por esta turma');
}

export function reuniaoGerenciada(dados: Dados, quem: PessoaDemo, id: unknown) {
  const reuniao = dados.turmasReunioes.find((uma) => uma.id === Number(id)) ?? recusar('Reunião não encontrada');
  // The right to a meeting comes from its class, so the meeting has to be found first.
  turmaGerenciada(dados, quem, reuniao.id_ovelhinhas);
  return reuniao;
}
