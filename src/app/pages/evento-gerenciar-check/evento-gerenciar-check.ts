import { Component, computed, inject, input, signal } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import refresh from 'ionicons/refresh.svg';
import type { Id } from '../../base/values';
import { closingSaver, pageCloser } from '../../screen/page';
import { type EncontroDaInscricao, EventoProvider, type FamiliarAutorizado } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { PassagemCard } from './passagem-card';

/** Records a check-in or a check-out, or shows what was recorded. Closes with the reply once the platform has it. */
@Component({
  selector: 'page-evento-gerenciar-check',
  imports: [ComponentsModule, PassagemCard],
  templateUrl: 'evento-gerenciar-check.html',
})
export class EventoGerenciarCheckPage {
  readonly encontro = input<EncontroDaInscricao>();
  readonly idInscricao = input<Id>('');
  readonly idPessoa = input<Id>('');
  readonly familiaresAutorizados = input<FamiliarAutorizado[] | null>();
  readonly isCheckin = input(false);
  readonly isCheckout = input(false);
  readonly isCrianca = input(false);
  readonly isStatus = input(false);

  /** The same in every language. */
  readonly titulo = computed(() => {
    if (this.isStatus() || !(this.isCheckin() || this.isCheckout())) return 'Status';
    return (this.isCheckin() ? 'Check-in' : 'Check-out') + (this.isCrianca() ? ' de Criança' : '');
  });
  /** A check-out starts with a look at the check-in. */
  readonly revisado = signal(false);
  readonly showConfirmarCheckOut = computed(() => this.isCheckout() && !this.revisado());
  readonly showForm = computed(() => this.isCheckin() || this.revisado());
  readonly passagens = computed(() => {
    const presenca = this.encontro()?.presenca;
    return [
      {
        titulo: 'Check-in',
        rotulo: 'Check-in realizado',
        momento: presenca?.dataCheckIn,
        observacao: presenca?.presencaDetalhe?.obsCheckIn,
        familiar: presenca?.familiarCheckIn,
      },
      {
        titulo: 'Check-Out',
        rotulo: 'Check-out realizado',
        momento: presenca?.dataCheckOut,
        observacao: presenca?.presencaDetalhe?.obsCheckOut,
        familiar: presenca?.familiarCheckOut,
      },
    ].filter(({ momento }) => momento);
  });
  readonly selecionado = signal<FamiliarAutorizado | undefined>(undefined);
  /** A child comes and goes only with a relative. */
  readonly showConfirmar = computed(() => this.showForm() && (!this.isCrianca() || this.selecionado()));
  readonly observacao = new FormControl('', { nonNullable: true, validators: Validators.maxLength(150) });
  readonly refresh = refresh;
  readonly close = pageCloser<unknown>();
  readonly save = closingSaver();
  private readonly eventoProvider = inject(EventoProvider);

  onSubmit() {
    const { id = '', presenca } = this.encontro() ?? {};
    const quem = [id, this.idInscricao(), this.idPessoa(), this.selecionado()?.familiarBasic.id] as const;
    const obs = this.observacao.value;
    return this.isCheckin()
      ? this.save(() => this.eventoProvider.checkin(...quem, '', obs), 'Check-in realizado com sucesso!')
      : this.save(
          () => this.eventoProvider.checkout(...quem, presenca?.id ?? '', obs),
          'Check-out realizado com sucesso!',
        );
  }
}
