// Who may see and change whose record. Everybody looks after their own and their family's, leaders and staff as they are allowed.
import { mesmoId } from '../../src/app/base/values.ts';
import type { PessoaDemo } from './dados.ts';
import { type Pedido, Recusa } from '../api.ts';
import type { Dados } from '../platform.ts';

export function podeEditar(quem: PessoaDemo | undefined, pessoa: PessoaDemo) {
  if (!quem?.conta || quem.idInstituicao !== pessoa.idInstituicao) return false;
  if (quem.familia === pessoa.familia || pessoa.autorizados?.[quem.id]) return quem === pessoa || !pessoa.conta;
  return pode(quem, mesmoId(pessoa.idPessoaTipo, 5) ? 'VISITANTE_EDITAR' : 'PESSOA_EDITAR');
}

/** Everybody may add a relative; the form of relatives is the one that asks how they are related. */
export function podeCadastrar(quem: PessoaDemo | undefined, valores: { papel?: unknown; idPessoaTipo?: unknown }) {
  if (!quem?.conta) return false;
  if (valores.papel || quem.conta.lider) return true;
  return pode(quem, Number(valores.idPessoaTipo) === 5 ? 'VISITANTE_CADASTRAR' : 'PESSOA_CADASTRAR');
}

export const visitante = ({ idPessoaTipo }: PessoaDemo) => Number(idPessoaTipo) === 5;
export const pode = ({ conta }: PessoaDemo, permissao: string) => Boolean(conta?.perm[permissao]);

/** The whole record is for the person, the family, and whoever may look at people. */
export function ve(quem: PessoaDemo, outra: PessoaDemo) {
  return quem.familia === outra.familia || pode(quem, visitante(outra) ? 'VISITANTE_VISUALIZAR' : 'PESSOA_VISUALIZAR');
}

/** A person whose whole record the caller may see. */
export function acharPessoa(dados: Dados, { pessoa: quem }: Pedido, id: unknown) {
  const achada = daInstituicao(dados, quem, id);
  if (!ve(quem, achada)) throw new Recusa('Você não tem permissão para ver esta pessoa');
  return achada;
}

/** A person of the caller's institution, whatever the caller may see of them. */
export function daInstituicao({ pessoas }: Dados, quem: PessoaDemo, id: unknown) {
  const achada = pessoas.find((uma) => uma.id === Number(id) && uma.idInstituicao === quem.idInstituicao);
  if (!achada) throw new Recusa('Pessoa não encontrada');
  return achada;
}
