import { Component, computed, input } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import type { NivelHierarquia } from '../../services/grupo';
import { AppPessoa } from '../lists/app-pessoa';

/** Who holds the roles of a group's structure, level by level. A vacant role has no row. */
@Component({
  selector: 'grupo-estrutura',
  imports: [AppPessoa],
  template: `
    @for (funcao of ocupadas(); track $index) {
      <app-pessoa [pessoa]="funcao.hierarquiaGrupoFuncao?.pessoa ?? { nome: '' }" [button]="false">
        <strong>{{ funcao.nome }}</strong>
      </app-pessoa>
    }
  `,
})
export class GrupoEstrutura {
  readonly niveis = input.required<NivelHierarquia[]>();
  protected readonly ocupadas = computed(() =>
    this.niveis()
      .flatMap(({ funcoes }) => rowsOf(funcoes))
      .filter((funcao) => funcao.hierarquiaGrupoFuncao),
  );
}
