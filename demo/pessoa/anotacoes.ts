// Personal notes: each belongs to who wrote it.
import type { Anotacao } from '../../src/app/services/pessoa.ts';
import { type Api, type Pedido, Recusa } from '../api.ts';
import { agora, momento } from '../datas.ts';
import type { Dados } from '../platform.ts';

/**
 * The stored note adds its owner and the record it was written on. The listing below picks its
 * fields one by one, so idPessoa and idEntidade stay on this side.
 */
export interface AnotacaoDemo extends Anotacao {
  id: number;
  idPessoa: number;
  entidade: string;
  idEntidade: number;
}

/** The list names a kind of record in words. */
const entidades: Record<string, string> = { cultoagenda: 'Culto' };

/**
 * Ids run from 1 without gaps, and criar-anotacao counts on that when it takes the length plus 1
 * as the next id. If notes were ever removed, ids could repeat.
 */
export function criarAnotacoes(): AnotacaoDemo[] {
  const notas: [idPessoa: number, haDias: number, anotacao: string][] = [
    [1, 14, 'Salmo 23: o descanso vem antes do caminho. Reler com as crianças durante a semana.'],
    [1, 7, "Três pontos da mensagem:\n1. Ouvir\n2. Agradecer\n3. Repartir\n\nOrar pela família D'Ávila."],
    [9, 21, 'Conferir o som do berçário antes do próximo domingo <urgente>.'],
    [9, 7, 'Convidar os visitantes de hoje para o café de boas-vindas.'],
  ];
  return notas.map(([idPessoa, haDias, anotacao], i) => ({
    id: i + 1,
    idPessoa,
    anotacao,
    entidade: 'cultoagenda',
    idEntidade: i + 1,
    // The oldest one's service is no longer in the calendar.
    data: haDias > 14 ? null : momento(-haDias, '19:00'),
    created_at: momento(-haDias, '19:42'),
  }));
}

export function anotacoes(api: Api, dados: Dados) {
  // The filter gives a new array, so reversing it leaves the stored order alone, but the notes in
  // it are the stored objects themselves.
  const proprias = ({ pessoa }: Pedido) => dados.anotacoes.filter(({ idPessoa }) => idPessoa === pessoa.id);
  function texto({ pessoa, body }: Pedido): string {
    if (pessoa.isAnonimo) throw new Recusa('Necessário Login');
    if (!body.anotacao || typeof body.anotacao !== 'string') throw new Recusa('Campo Obrigatório');
    return body.anotacao;
  }

  // New notes are pushed at the end, so the reversed list starts with the latest one created.
  api.get('/pessoa/get-anotacoes', (pedido) =>
    proprias(pedido)
      .reverse()
      .map(({ id, anotacao, entidade, data, created_at }): Anotacao => {
        // A kind without an entry in the table is shown by its raw key.
        return { id, anotacao, entidade: entidades[entidade] ?? entidade, data, created_at };
      }),
  );
  api.post('/pessoa/criar-anotacao', (pedido) => {
    const anotacao = texto(pedido);
    const { entidade, idEntidade } = pedido.body;
    if (!entidade || !idEntidade) throw new Recusa('Nenhum Registro Localizado');
    const id = dados.anotacoes.length + 1;
    const created_at = agora();
    // When no service in the calendar has this id, the note is still kept, with a null date.
    const data = dados.cultosAgenda.find((agenda) => agenda.id === idEntidade)?.dataInicio ?? null;
    dados.anotacoes.push({ id, idPessoa: pedido.pessoa.id, anotacao, entidade, idEntidade, data, created_at });
    return { id };
  });
  api.post('/pessoa/edit-anotacao', (pedido) => {
    // The search covers only the caller's own notes, so somebody else's note gets the same refusal
    // as one that does not exist.
    const nota = proprias(pedido).find(({ id }) => id === pedido.body.id);
    if (!nota) throw new Recusa('Nenhum Registro Localizado');
    // This writes into the stored note; its date, record and time of creation stay as they were.
    nota.anotacao = texto(pedido);
    return { id: nota.id };
  });
}
