// Who may bring and collect a child.
import { dia } from '../datas.ts';
import type { PessoaDemo } from './dados.ts';

export const menor = ({ nascimento }: PessoaDemo) => Boolean(nascimento && nascimento > dia(0, -18));

/** Whole years; null without a date of birth. */
export function anosDe({ nascimento }: PessoaDemo) {
  if (!nascimento) return null;
  return Number(dia().slice(0, 4)) - Number(nascimento.slice(0, 4)) - Number(dia().slice(5) < nascimento.slice(5, 10));
}

/** Their parents have yet to sign the authorisation. */
const semAutorizacao = ['Oliver Smith'];

/** The parents and grandparents of a minor, unless they have stepped back, and whoever else was authorised. */
export function responsaveisPor({ pessoas }: { pessoas: PessoaDemo[] }, crianca: PessoaDemo) {
  const comFamilia = menor(crianca) && !semAutorizacao.includes(crianca.nome);
  return pessoas.filter(
    (uma) =>
      crianca.autorizados?.[uma.id] ??
      (comFamilia && uma.familia === crianca.familia && !menor(uma) && !/^fil/.test(uma.papel)),
  );
}

export const dependentesDe = (dados: { pessoas: PessoaDemo[] }, quem: PessoaDemo) =>
  dados.pessoas.filter((uma) => responsaveisPor(dados, uma).includes(quem));
