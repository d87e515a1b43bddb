import { inject, signal, type WritableSignal } from '@angular/core';
import type { LoadPage } from '../../base/paged-list';
import type { Reply } from '../../base/service-client';
import type { Id } from '../../base/values';
import { earlierSaves, type Optimistic, optimistic } from '../../screen/page';
import { pagedReading } from '../../screen/reading';
import { EventoProvider, type PresencaEncontro } from '../../services/evento';

/** A sheet's row, by its registration. */
export type LinhaDaFolha = Optimistic<PresencaEncontro> & {
  id: Id;
  /** What was typed and could not be saved. It outlasts a search, which brings the row anew. */
  rascunho: WritableSignal<Partial<PresencaEncontro>>;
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

  function linhaDe(presenca: PresencaEncontro) {
    const id = presenca.idEventoInscricao;
    const salvar = (alterada: PresencaEncontro) => {
      alteradas.set(String(id), linha);
      return opcoes.salvar?.(alterada) ?? eventoProvider.salvarPresenca(alterada);
    };
    const rascunho = alteradas.get(String(id))?.rascunho ?? signal({});
    const linha: LinhaDaFolha = Object.assign(create(presenca, salvar), { id, rascunho });
    return linha;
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
