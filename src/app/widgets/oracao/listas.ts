import { inject } from '@angular/core';
import type { LoadPage, PagedList } from '../../base/paged-list';
import type { Answer, Pagina, Paginacao } from '../../base/service-client';
import { Translator } from '../../base/translator';
import { mesmoId } from '../../base/values';
import { pagedReading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { ConfigProvider } from '../../services/config';
import type { FiltroPedidos, Pedido, PedidosClient } from '../../services/pedidos';
import { rowActions } from '../lists/row-actions';
import type { Filtrado } from './filtro';

/** A paged list of prayers or requests. `text` covers its first page. */
export function listaDePedidos<T extends Pedido>(
  load: LoadPage<T, 'oracoes'>,
  { text = null as string | null, later = false } = {},
) {
  const list = pagedReading(text, load, { key: 'id', later });
  return Object.assign(list, {
    /** Starts over without the old rows, which no longer tell the truth. */
    recomecar() {
      list.rows.set([]);
      return list.again();
    },
    mudar({ id }: T, mudanca: Partial<T>) {
      list.rows.update((rows) => rows.map((row) => (mesmoId(row.id, id) ? { ...row, ...mudanca } : row)));
    },
  });
}

export type ListaDePedidos<T extends Pedido> = ReturnType<typeof listaDePedidos<T>>;

/** Asks, by default as members are asked, and deletes. The row leaves its lists once the platform has agreed. */
export function exclusao<T extends Pedido>(client: PedidosClient<T, unknown>, pergunta?: string) {
  const actions = rowActions();
  const translator = inject(Translator);
  const config = inject(ConfigProvider);

  return ({ id }: T, lista: PagedList<T, 'oracoes'>, outra?: PagedList<T, 'oracoes'>) =>
    lista.changing(async () => {
      const message =
        pergunta ??
        translator.instant('Deseja excluir a ') +
          config.getNomenclatura('oracao') +
          translator.instant(' selecionada?');
      const palavras = { title: 'Atenção', message, yes: 'Excluir', no: 'Cancelar' };
      if (!(await actions.remove(palavras, () => client.excluir(id)))) return;
      for (const uma of [lista, outra]) uma?.remove((row) => mesmoId(row.id, id));
    });
}

/** The team's list, with the filter that it starts with. */
export function moderacao<T extends Pedido>(
  inicio: Filtrado,
  load: (paginacao: Paginacao, filtro: FiltroPedidos) => Promise<Answer<Pagina<'oracoes', T>>>,
) {
  const screen = inject(Screen);
  const atual = { ...inicio };
  const lista = listaDePedidos((paginacao) => load(paginacao, atual.filtro));

  return Object.assign(lista, {
    atual,
    /** Takes what a filter page closed with. */
    filtrar(filtrado: Filtrado | undefined) {
      if (!filtrado) return;
      Object.assign(atual, filtrado);
      void lista.recomecar();
    },
    openModalPessoa: ({ idPessoa }: T) => screen.open('ModalPessoaPage', { idPessoa: idPessoa ?? undefined }),
  });
}
