import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import alert from 'ionicons/alert-circle.svg';
import { mesmoId } from '../../base/values';
import { closingSaver, pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { type MdaEncontro, MdaProvider } from '../../services/mda';
import { ComponentsModule } from '../../widgets/components';
import { alterar, avaliacoes, situacao } from '../../widgets/mda/encontro';

/** The disciple rates a meeting that was held. */
@Component({
  selector: 'page-mda-encontro-avaliacao',
  imports: [ComponentsModule],
  templateUrl: 'mda-encontro-avaliacao.html',
  styleUrl: 'mda-encontro-avaliacao.css',
})
export class MdaEncontroAvaliacaoPage {
  readonly mda = input<MdaEncontro>();
  readonly situacao = computed(() => situacao(this.mda()));
  readonly qualidadeDiscipulo = linkedSignal(
    () => avaliacoes.find(({ valor }) => mesmoId(valor, this.mda()?.qualidadeDiscipulo))?.valor,
  );
  readonly avaliacoes = avaliacoes;
  readonly bocas = { 0: 'M8 16.5q4-4 8 0', 1: 'M8 15.5h8', 2: 'M8 14.5q4 4 8 0' };
  readonly alert = alert;
  readonly close = pageCloser<MdaEncontro>();
  readonly save = closingSaver();
  private readonly screen = inject(Screen);
  private readonly mdaProvider = inject(MdaProvider);

  reportar() {
    void this.screen.open('MdaEncontroReportePage', { mda: this.mda() });
  }

  async onSubmit() {
    const nota = { qualidadeDiscipulo: this.qualidadeDiscipulo() };
    await this.save(
      () => alterar(this.mda()!, nota, (copia) => this.mdaProvider.salvarQualidadeDiscipulado(copia)),
      'Encontro avaliado com sucesso!',
    );
  }
}
