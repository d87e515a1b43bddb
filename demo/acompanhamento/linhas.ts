// A follow-up as it goes out.
import type { Acompanhamento, PessoaAcompanhamento } from '../../src/app/services/acompanhamento.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';
import { acoes, type AcompanhamentoDemo, categorias, status } from './dados.ts';

/**
 * `Number` lets '2' find action 2. It turns null into 0, which no action has, so an appointment
 * gives undefined.
 */
export const acaoDe = (idAcao: unknown) => acoes.find(({ id }) => id === Number(idAcao));
/**
 * Unlike `acaoDe` this doesn't convert: the text '1' finds nothing.
 */
export const statusDe = (idStatus: unknown) => status.find(({ id }) => id === idStatus);
export const responde = (quem: PessoaDemo, { responsaveis }: AcompanhamentoDemo) => responsaveis.includes(quem.id);

/**
 * Copies just these three fields, so contacts and address don't go out with a responsible.
 */
export const responsavel = ({ id, nome, foto }: PessoaDemo): PessoaAcompanhamento => ({ id, nome, foto });

/**
 * Participants go out with their contacts, unlike responsibles. The formatted address is
 * preferred; otherwise the filled parts are joined, so a street and a number without the rest give
 * "street, number", and with no part at all the address is null.
 */
function participante(pessoa: PessoaDemo): PessoaAcompanhamento {
  const { telCelular = null, ddiTelCelular = null, email = null } = pessoa.contato;
  const { formatado, logradouro, numero, bairro, cidadeNome } = pessoa.endereco;
  const endereco = formatado || [logradouro, numero, bairro, cidadeNome].filter(Boolean).join(', ') || null;
  return { ...responsavel(pessoa), telCelular, ddiTelCelular, email, endereco };
}

/** What is restricted is read only by its responsibles. */
export function linha(dados: Dados, quem: PessoaDemo, registro: AcompanhamentoDemo): Acompanhamento {
  const { id, titulo, datahora, dataHoraFim, restrito } = registro;
  const acao = acaoDe(registro.idAcao);
  const categoria = categorias.find((uma) => uma.id === acao?.idCategoria);
  // The calendar icon and its colour are for records without a category, which are the
  // appointments.
  const { icone, cor } = categoria ?? { icone: 'calendar-check', cor: '#3f74ab' };
  // Sound only while each `idStatus` is in the table; the save operations take theirs from there.
  const { nome, tipo } = statusDe(registro.idStatus)!;
  // Keeps the order of the ids, and an id with no matching person drops out instead of leaving a
  // gap.
  const pessoas = (ids: number[]) => ids.flatMap((id) => dados.pessoas.filter((uma) => uma.id === id));
  return {
    ...{ id, titulo, datahora, dataHoraFim, icone, cor },
    isCompromisso: acao ? '0' : '1',
    descricao: restrito && !responde(quem, registro) ? null : registro.descricao,
    restrito: restrito ? '1' : '0',
    idCategoria: categoria?.id ?? null,
    categoria: categoria?.nome ?? null,
    idAcompanhamentoOperacao: registro.idAcao,
    acao: acao?.nome ?? 'Compromisso',
    duracaoPrevista: acao?.duracaoPrevista ?? null,
    idAcompanhamentoStatus: registro.idStatus,
    status: nome,
    tipo,
    idAcompanhamentoPai: registro.idPai,
    participantes: pessoas(registro.participantes).map(participante),
    responsaveis: pessoas(registro.responsaveis).map(responsavel),
  };
}
