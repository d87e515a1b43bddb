import { computed, Directive, inject, input } from '@angular/core';
import { Screen } from '../../screen/screen';
import type { GrupoDetalhes } from '../../services/grupo';
import type { GrupoAberto } from './grupo-aberto';

/** A tab of the group's page, or a part of one. It shows once the group has come. */
@Directive()
export abstract class Aba {
  readonly aberto = input.required<GrupoAberto>();
  readonly grupo = input.required<GrupoDetalhes>();
  protected readonly mostra = computed(() => this.aberto().mostra());
  protected readonly screen = inject(Screen);
}
