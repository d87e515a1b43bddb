import { Component, computed, inject, input, signal } from '@angular/core';
import { comMaiuscula, type Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { closingSaver, pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { EventoProvider } from '../../services/evento';
import type { PessoaLinha } from '../../services/pessoa';
import { ComponentsModule } from '../../widgets/components';

/** Adds somebody who makes a lesson up: one of a course's registrants, or a person found by the search. */
@Component({
  selector: 'page-reposicao-add',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'reposicao-add.html',
})
export class ReposicaoAddPage {
  readonly idEncontro = input<Id>('');
  readonly idEvento = input<Id>('');
  readonly idModulo = input<Id | null>();
  readonly idAula = input<Id | null>();
  readonly isAvulso = input<unknown>();

  readonly ensinos = reading(null, () =>
    this.eventoProvider.getEnsinosReposicao(this.idAula(), this.idModulo(), this.idEvento()),
  );

  readonly ensino = signal<Id | undefined>(undefined);
  readonly inscritos = reading(null, () => this.eventoProvider.getInscritosEnsino(this.idEvento(), this.ensino()!), {
    later: true,
  });
  readonly inscrito = signal<Id | undefined>(undefined);

  /** While there is one, the platform names the course. */
  readonly buscada = signal<PessoaLinha | undefined>(undefined);
  readonly validacao = reading(
    null,
    () => this.eventoProvider.validaPessoaReposicao(this.idAula(), this.buscada()!.id, this.idEvento()),
    { later: true },
  );

  readonly ensinoReposicao = computed(() => (this.buscada() ? this.validacao()?.idEvento : this.ensino()));
  readonly idPessoa = computed(() => this.buscada()?.id ?? this.inscrito());
  readonly comMaiuscula = comMaiuscula;
  readonly close = pageCloser<unknown>();
  readonly save = closingSaver();
  private readonly screen = inject(Screen);
  private readonly eventoProvider = inject(EventoProvider);

  changeEnsino(id: Id | undefined) {
    if (!id) return;
    this.ensino.set(id);
    this.buscada.set(undefined);
    this.inscrito.set(undefined);
    this.inscritos.set(undefined);
    void this.inscritos.again();
  }

  async selecionarPessoa() {
    const pessoa = await this.screen.open('BuscarPessoaPage', { buscarGeral: true });
    if (pessoa) await this.changePessoa(pessoa);
  }

  private async changePessoa(pessoa: PessoaLinha) {
    this.buscada.set(pessoa);
    this.validacao.set(undefined);
    await this.validacao.again();
  }

  salvar() {
    return this.save(() =>
      this.eventoProvider.salvarReposicao(this.ensinoReposicao()!, this.idPessoa()!, this.idEncontro(), this.idAula()),
    );
  }
}
