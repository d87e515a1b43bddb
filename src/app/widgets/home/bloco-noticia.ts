import { computed, Directive, inject, input } from '@angular/core';
import type { ItemLayout } from '../../services/aplicativo';
import type { Noticia } from '../../services/noticia';
import { rowsOf } from '../../base/service-client';
import { Screen } from '../../screen/screen';
import { estilo } from './botao';

/** What the two blocks of a category's news share: the first six, and the way to the others. */
@Directive()
export abstract class BlocoNoticia {
  readonly config = input.required<ItemLayout>();
  readonly noticiaList = computed(() => (this.todas() ? this.noticias() : this.noticias().slice(0, 6)));
  readonly maximo = computed(() => this.noticias().length > this.noticiaList().length);
  protected readonly estilo = computed(() => estilo(this.config()));
  protected readonly todas = computed(() => false);
  private readonly noticias = computed(() => rowsOf(this.config().categoria?.noticias));
  private readonly screen = inject(Screen);

  abrirNoticia({ id }: Noticia) {
    return this.screen.open('NoticiaDetalhesPage', { id });
  }

  abrirCategoria() {
    const { id, categoria } = this.config().categoria!;
    return this.screen.open('NoticiaPage', { categorias: id, titulo: categoria });
  }
}
