import { AsyncPipe } from '@angular/common';
import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import { PessoaProvider } from '../../services/pessoa';
import type { Answer } from '../../services/service-client';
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
  /** Null while they are on their way. */
  readonly grupos = signal<Answer<{ idGrupo: Id; nome: string; selecionado?: boolean }[]> | null>(null);
  readonly close = pageCloser<{ idGrupo: Id }[]>();
  private readonly pessoaProvider = inject(PessoaProvider);

  ngOnInit() {
    return this.carregar();
  }

  async carregar() {
    this.grupos.set(await this.pessoaProvider.migrarGrupos(this.idPessoa(), this.idTipoPessoa()));
  }

  selecionarGrupos() {
    const selecionados = (this.grupos() || []).filter(({ selecionado }) => selecionado);
    this.close(selecionados.map(({ idGrupo }) => ({ idGrupo })));
  }
}
