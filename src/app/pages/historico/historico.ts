import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import type { Id } from '../../base/values';
import { closingSaver, pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { type MdaHistorico, MdaProvider } from '../../services/mda';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { avaliacoes } from '../../widgets/mda/encontro';

/** A record for a pair's history. With a meeting, it finishes that meeting. */
@Component({
  selector: 'page-historico',
  imports: [ComponentsModule],
  templateUrl: 'historico.html',
})
export class HistoricoPage implements OnInit {
  readonly idMda = input<Id>('');
  readonly idMdaEncontro = input<Id | false>(false);

  private readonly exigeResumo = inject(UserProvider).hasConfig(98);
  readonly form = inject(NonNullableFormBuilder).group({
    data: ['', Validators.required],
    resumo: ['', this.exigeResumo ? Validators.required : []],
    status: '' as MdaHistorico['status'],
    vincularOcorrencia: false,
    ocorrencia: ['' as MdaHistorico['ocorrencia']],
    qualidadeDiscipulador: '',
  });
  readonly tipoOcorrencias = reading('Carregando', () => this.mdaProvider.getTipoOcorrencia());
  readonly statusList = [
    { id: 1, nome: 'Realizado' },
    { id: 2, nome: 'Não Realizado' },
    { id: 3, nome: 'Desmarcado' },
  ];
  readonly realizado = signal(false);
  readonly avaliacoes = avaliacoes;
  readonly close = pageCloser();
  readonly save = closingSaver();
  private readonly mdaProvider = inject(MdaProvider);

  ngOnInit() {
    const { status } = this.form.controls;
    status.setValidators(this.idMdaEncontro() ? Validators.required : null);
    status.updateValueAndValidity();
  }

  mudarStatus(status: number) {
    const { qualidadeDiscipulador } = this.form.controls;
    this.realizado.set(status === 1);
    qualidadeDiscipulador.setValidators(this.realizado() ? Validators.required : null);
    qualidadeDiscipulador.updateValueAndValidity();
  }

  async onSubmit() {
    if (this.form.invalid) return;
    const historico = { ...this.form.getRawValue(), idMda: this.idMda(), idMdaEncontro: this.idMdaEncontro() };
    await this.save(() => this.mdaProvider.salvarHistorico(historico));
  }
}
