// Who may change whose record. Everybody looks after their own and their family's, leaders and staff as they are allowed.
import { mesmoId } from '../src/app/services/values.ts';
import type { PessoaDemo } from './pessoa-dados.ts';

export function podeEditar(quem: PessoaDemo | undefined, pessoa: PessoaDemo) {
  if (!quem?.conta || quem.idInstituicao !== pessoa.idInstituicao) return false;
  if (quem.familia === pessoa.familia) return quem === pessoa || !pessoa.conta;
  return tem(quem, mesmoId(pessoa.idPessoaTipo, 5) ? 'VISITANTE_EDITAR' : 'PESSOA_EDITAR');
}

/** Everybody may add a relative; the form of relatives is the one that asks how they are related. */
export function podeCadastrar(quem: PessoaDemo | undefined, valores: { papel?: unknown; idPessoaTipo?: unknown }) {
  if (!quem?.conta) return false;
  if (valores.papel || quem.conta.lider) return true;
  return tem(quem, Number(valores.idPessoaTipo) === 5 ? 'VISITANTE_CADASTRAR' : 'PESSOA_CADASTRAR');
}

const tem = ({ conta }: PessoaDemo, permissao: string) => Boolean(conta?.perm[permissao]);
