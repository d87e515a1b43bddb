import { afterNextRender, computed, inject, signal } from '@angular/core';
import { pagedReading, reading } from '../../screen/reading';
import { type Encontro, EventoProvider } from '../../services/evento';
import { chamada } from '../../widgets/evento/chamada';
import { anyLost } from '../../widgets/lists/sem-resposta';

/** What the tabs of an encounter show. It outlives them: each list keeps its search. */
export function encontroAberto(encontro: () => Encontro, isEnsino: () => unknown, isAvulso: () => unknown) {
  const eventoProvider = inject(EventoProvider);
  const id = () => encontro().id;
  const idEvento = () => encontro().idEvento;
  const later = true;

  const atividades = reading(null, () => eventoProvider.getNotasEncontro(id()), { later });
  const aula = reading(null, () => eventoProvider.getLayoutAula(encontro().idEnsinoAula, idEvento()), { later });
  const estado = reading(null, () => eventoProvider.verificaCheckIn(idEvento(), id()), { later });
  const admin = reading('Carregando', () => eventoProvider.verificaAdmin(id()), { later });
  const contagem = reading(null, () => eventoProvider.quantidadeCheckin(idEvento(), id()), { later });
  const loaded = signal(false);
  /** Without them the page would pass for one with no lesson, no check-in or no administration. */
  const perdidas = anyLost(() => [atividades, aula, estado, admin, ...(admin() ? [contagem] : [])]);

  afterNextRender(async () => {
    for (const uma of isEnsino() ? [atividades, aula, estado] : [estado]) uma.start();
    await admin.again();
    contagem.start();
    loaded.set(true);
  });

  return {
    encontro,
    isEnsino,
    isAvulso,
    atividades,
    aula,
    estado,
    admin,
    contagem,
    loaded,
    perdidas,
    participa: computed(() => Boolean(estado()?.isInscrito || admin())),
    encarregadoList: pagedReading(null, (paginacao, q) => eventoProvider.getEncarregados({ q }, paginacao, id()), {
      later,
    }),
    inscritosList: chamada(
      (paginacao, q) => eventoProvider.getPresencas({ q }, paginacao, idEvento(), id()),
      isAvulso,
      { later, firstPage: 0 },
    ),
  };
}

export type EncontroAberto = ReturnType<typeof encontroAberto>;
