import { Component, inject, input } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import { PessoaProvider } from '../../services/pessoa';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { ComponentsModule } from '../../widgets/components';

/** The groups that go along with a change of type. Closes with the chosen ones, none of them too. */
@Component({
  selector: 'page-pessoa-migrar-grupos',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'pessoa-migrar-grupos.html',
})
export class PessoaMigrarGruposPage {
  readonly idPessoa = input<Id>('');
  /** The type that the person still has. */
  readonly idTipoPessoa = input<Id>('');
  readonly grupos = reading(null, () => this.pessoaProvider.migrarGrupos(this.idPessoa(), this.idTipoPessoa()));
  readonly close = pageCloser<{ idGrupo: Id }[]>();
  private readonly selecionados = new Set<Id>();
  private readonly pessoaProvider = inject(PessoaProvider);

  marcar(idGrupo: Id, selecionado: boolean) {
    if (selecionado) this.selecionados.add(idGrupo);
    else this.selecionados.delete(idGrupo);
  }

  selecionarGrupos() {
    const selecionados = this.grupos.rows().filter(({ idGrupo }) => this.selecionados.has(idGrupo));
    this.close(selecionados.map(({ idGrupo }) => ({ idGrupo })));
  }
}
