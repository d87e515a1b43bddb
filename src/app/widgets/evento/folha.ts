import { inject, signal, type WritableSignal } from '@angular/core';
import { calendarDay } from '../../base/dates';
import type { LoadPage } from '../../base/paged-list';
import { refused, type Reply } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { endsInTime } from '../../base/wait';
import { OpenPage } from '../../screen/open-page';
import { earlierSaves, type Optimistic, optimistic } from '../../screen/page';
import { pagedReading } from '../../screen/reading';
import { EventoProvider, type PresencaEncontro } from '../../services/evento';

type Campo = keyof PresencaEncontro;

/** A sheet's row, by its registration. */
export type LinhaDaFolha = Optimistic<PresencaEncontro> & {
  id: Id;
  /** What was typed and could not be saved. It outlasts a search, which brings the row anew. */
  rascunho: WritableSignal<Partial<PresencaEncontro>>;
  /** Before an edit of what it shows: reads the row anew. False when that is lost. */
  renovar(): Promise<boolean>;
};

export interface OpcoesDaFolha {
  later?: boolean;
  firstPage?: 0 | 1;
  /** Names a sheet that may be left and opened again during a save: it then waits for that save before it reads. */
  nome?: () => string;
  /** In place of the sheets' own operation. */
  salvar?: (presenca: PresencaEncontro) => Promise<Reply<unknown>>;
}

/** The paged rows of an encounter's sheet. Each changes at once, and is saved whole. */
export function folha(ler: LoadPage<PresencaEncontro, 'inscritos'>, opcoes: OpcoesDaFolha = {}) {
  const eventoProvider = inject(EventoProvider);
  const create = optimistic(opcoes.nome);
  const alteradas = new Map<string, LinhaDaFolha>();
  let anteriores: ReturnType<typeof earlierSaves> | undefined;
  const page = inject(OpenPage, { optional: true });
  if (page) page.holdsText = () => [...alteradas.values()].some(({ rascunho }) => Object.keys(rascunho()).length > 0);

  function linhaDe(presenca: PresencaEncontro) {
    const id = presenca.idEventoInscricao;
    /** What saves without an answer have sent: it may have arrived, or not. */
    const incertos = new Set<string>();
    const valorDe = (row: PresencaEncontro, campo: Campo) => `${campo} ${Number(row[campo]) || row[campo]}`;
    const salvar = async (alterada: PresencaEncontro) => {
      alteradas.set(String(id), linha);
      if (opcoes.salvar) return opcoes.salvar(alterada);
      // A row is saved whole: what others have changed since it was read (a check-in, a donation) must stay.
      const atual = await lerDeNovo(alterada);
      if (!atual) return undefined;
      const mudados = (Object.keys(alterada) as Campo[]).filter(
        (campo) => alterada[campo] !== presenca[campo] || incertos.has(valorDe(atual, campo)),
      );
      const mudancas = Object.fromEntries(mudados.map((campo) => [campo, alterada[campo]]));
      // A first grade brings today along as its day: one that another teacher has entered meanwhile stays.
      if ('nota_avaliacao' in mudancas && !calendarDay(presenca.data_avaliacao) && calendarDay(atual.data_avaliacao))
        delete mudancas['data_avaliacao'];
      const reply = await eventoProvider.salvarPresenca({ ...atual, ...mudancas });
      if (reply === undefined) mudados.forEach((campo) => incertos.add(valorDe(alterada, campo)));
      if (refused(reply)) return reply;
      incertos.clear();
      presenca = alterada;
      return reply;
    };
    const renovar = async () => {
      // Or the row might be read as it was before, and come after the save.
      await endsInTime(Promise.resolve(linha.saving()));
      const atual = await lerDeNovo(linha());
      if (atual && !linha.saving()) {
        incertos.clear();
        presenca = atual;
        linha.renew(atual);
      }
      return Boolean(atual);
    };
    const rascunho = alteradas.get(String(id))?.rascunho ?? signal({});
    const linha: LinhaDaFolha = Object.assign(create(presenca, salvar), { id, rascunho, renovar });
    return linha;
  }

  /** The row as the platform has it now; nothing if that is lost. Many people may have such a name. */
  async function lerDeNovo(presenca: PresencaEncontro) {
    for (let currentPage = 1, ultima = 1; currentPage <= ultima; currentPage++) {
      const pagina = await ler({ currentPage }, presenca.nome);
      if (pagina === undefined) return undefined;
      const atual =
        pagina && pagina.inscritos.find((uma) => mesmoId(uma.idEventoInscricao, presenca.idEventoInscricao));
      if (atual) return atual;
      ultima = Number(pagina && pagina.pagination.pageCount);
    }
    return presenca;
  }

  return pagedReading<LinhaDaFolha, 'inscritos'>(
    'Carregando',
    async (paginacao, q) => {
      // A row is saved whole: one from before a save that hangs would undo it.
      if (opcoes.nome && (await (anteriores ??= earlierSaves(opcoes.nome()))) === 'hanging') {
        anteriores = undefined;
        return undefined;
      }
      // A search may overtake a save, and bring the row as it was before.
      const salvando = new Map([...alteradas].filter(([, linha]) => linha.saving()));
      const pagina = await ler(paginacao, q);
      if (!pagina) return pagina;
      const inscritos = pagina.inscritos.map((row) => salvando.get(String(row.idEventoInscricao)) ?? linhaDe(row));
      return { ...pagina, inscritos };
    },
    { ...opcoes, searching: 'clear', key: 'id' },
  );
}
