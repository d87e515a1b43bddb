// Who may bring and collect a child.
import { dia } from '../datas.ts';
import type { PessoaDemo } from './dados.ts';

export const menor = ({ nascimento }: PessoaDemo) => Boolean(nascimento && nascimento > dia(0, -18));

/** Their parents have yet to sign the authorisation. */
const semAutorizacao = ['Oliver Smith'];

/** The parents and grandparents of a minor. */
export function responsaveisPor({ pessoas }: { pessoas: PessoaDemo[] }, crianca: PessoaDemo) {
  if (!menor(crianca) || semAutorizacao.includes(crianca.nome)) return [];
  return pessoas.filter((uma) => uma.familia === crianca.familia && !menor(uma) && !/^fil/.test(uma.papel));
}
