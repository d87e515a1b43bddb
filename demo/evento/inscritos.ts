// An event's registrants, as those who manage it find them.
import { type Pedido, Recusa, simples } from '../api.ts';
import type { Dados } from '../platform.ts';
import { acharEvento, administra, pessoaDe } from './registros.ts';
import type { EventoDemo, InscricaoDemo } from './tipos.ts';

/** An event that the caller manages. */
export function eventoGerido(dados: Dados, pedido: Pedido, id: unknown) {
  const evento = acharEvento(dados, pedido, id);
  if (!administra(pedido.pessoa, evento)) throw new Recusa('Você não administra este evento');
  return evento;
}

/** An encounter of an event that the caller manages. */
export function encontroGerido(dados: Dados, pedido: Pedido, id: unknown) {
  const encontro = dados.encontros.find((um) => um.id === Number(id));
  if (!encontro) throw new Recusa('Encontro não encontrado');
  return { encontro, evento: eventoGerido(dados, pedido, encontro.idEvento) };
}

/** The registration that a save names, if it is that person's in that event. */
export function inscricaoEm({ inscricoes }: Dados, evento: EventoDemo, idInscricao: unknown, idPessoa: unknown) {
  const inscricao = inscricoes.find(({ id }) => id === idInscricao);
  if (inscricao?.idEvento !== evento.id || inscricao.idPessoa !== idPessoa)
    throw new Recusa('Inscrição não encontrada');
  return inscricao;
}

/** By name. A number searches for the person with that id, any other text in the names. */
export function buscarInscritos(dados: Dados, inscricoes: InscricaoDemo[], busca = '') {
  const texto = simples(busca).trim();
  return inscricoes
    .flatMap((inscricao) => {
      const pessoa = pessoaDe(dados, inscricao.idPessoa);
      return pessoa && (String(pessoa.id) === texto || simples(pessoa.nome).includes(texto))
        ? { inscricao, pessoa }
        : [];
    })
    .sort((a, b) => a.pessoa.nome.localeCompare(b.pessoa.nome));
}

export function inscritosDe(dados: Dados, { id }: EventoDemo, busca?: string) {
  return buscarInscritos(
    dados,
    dados.inscricoes.filter(({ idEvento }) => idEvento === id),
    busca,
  );
}

export const presencaEm = ({ presencas }: Dados, encontro: { id: number }, inscricao: { id: number }) =>
  presencas.find(({ idEncontro, idInscricao }) => idEncontro === encontro.id && idInscricao === inscricao.id);
