import { AsyncPipe } from '@angular/common';
import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import { PessoaProvider } from '../../services/pessoa';
import type { Id } from '../../services/values';
import { pageCloser } from '../../shell/page';
import { ComponentsModule } from '../../widgets/components';

/** The groups that go along with a change of type. Closes with the chosen ones, none of them too. */
@Component({
  selector: 'page-pessoa-migrar-grupos',
  imports: [AsyncPipe, ComponentsModule, PipesModule],
  templateUrl: 'pessoa-migrar-grupos.html',
})
export class PessoaMigrarGruposPage implements OnInit {
  readonly idPessoa = input<Id>('');
  /** The type that the person still has. */
  readonly idTipoPessoa = input<Id>('');
  readonly grupos = signal<{ idGrupo: Id; nome: string; selecionado?: boolean }[] | undefined>(undefined);
  readonly close = pageCloser<{ idGrupo: Id }[]>();
  private readonly pessoaProvider = inject(PessoaProvider);

  async ngOnInit() {
    const grupos = await this.pessoaProvider.migrarGrupos(this.idPessoa(), this.idTipoPessoa());
    this.grupos.set(Array.isArray(grupos) ? grupos : []);
  }

  selecionarGrupos() {
    const selecionados = this.grupos()!.filter(({ selecionado }) => selecionado);
    this.close(selecionados.map(({ idGrupo }) => ({ idGrupo })));
  }
}
