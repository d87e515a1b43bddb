// Who is paired with whom, and who may know.
import { Recusa } from '../api.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import { pode } from '../pessoa/direitos.ts';
import type { Dados } from '../platform.ts';
import type { MdaDemo } from './dados.ts';

export const daEquipe = (quem: PessoaDemo) => pode(quem, 'PESSOA_EDITAR');

export const ligada = ({ instituicoes }: Dados, quem: PessoaDemo, numero: number) =>
  Boolean(instituicoes.find(({ id }) => id === quem.idInstituicao)?.configPortalAplicativo?.[numero]);

/** The links with their two people. One ends when either has removed their profile. */
function pares({ mdas, pessoas }: Dados) {
  return mdas.flatMap((mda) => {
    const discipulador = pessoas.find(({ id }) => id === mda.idDiscipulador);
    const discipulo = pessoas.find(({ id }) => id === mda.idDiscipulo);
    return discipulador && discipulo ? [{ mda, discipulador, discipulo }] : [];
  });
}

export type Par = ReturnType<typeof pares>[number];

export const discipuladoresDe = (dados: Dados, pessoa: PessoaDemo) =>
  pares(dados).filter(({ discipulo }) => discipulo === pessoa);

export const discipulosDe = (dados: Dados, pessoa: PessoaDemo) =>
  pares(dados).filter(({ discipulador }) => discipulador === pessoa);

/** A pair that the caller belongs to. The staff see any pair of their institution, from the mentor's side. */
export function acharPar(dados: Dados, quem: PessoaDemo, id: unknown, lado?: 'discipulador' | 'discipulo') {
  const par = pares(dados).find(({ mda }) => mda.id === Number(id));
  if (par?.discipulo.idInstituicao !== quem.idInstituicao) throw new Recusa('Vínculo não encontrado');
  const meuLado =
    par.discipulo === quem ? 'discipulo' : (par.discipulador === quem || daEquipe(quem)) && 'discipulador';
  if (!meuLado || (lado && lado !== meuLado)) throw new Recusa('Você não possui acesso a essa funcionalidade');
  return { ...par, conduz: meuLado === 'discipulador' };
}

const encontros = ({ mdaEncontros }: Dados, { id }: MdaDemo) =>
  mdaEncontros.filter(({ idMda }) => idMda === id).sort((a, b) => b.data.localeCompare(a.data) || b.id - a.id);

export const proximoEncontro = (dados: Dados, mda: MdaDemo) =>
  encontros(dados, mda).find(({ status }) => status === 0) ?? null;

/** The latest first. */
export const ultimosEncontros = (dados: Dados, mda: MdaDemo) => encontros(dados, mda).filter(({ status }) => status);
