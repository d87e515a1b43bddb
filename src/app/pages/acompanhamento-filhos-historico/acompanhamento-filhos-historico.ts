import { Component, inject, input } from '@angular/core';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { type Acompanhamento, AcompanhamentoProvider } from '../../services/acompanhamento';
import { AcompanhamentoLista } from '../../widgets/acompanhamento/acompanhamento-lista';
import { AcompanhamentoTitulo } from '../../widgets/acompanhamento/acompanhamento-titulo';
import { getIdAcompanhamento } from '../../widgets/acompanhamento/regras';
import { ComponentsModule } from '../../widgets/components';

/** The chain of a follow-up: where it began, and all that was forwarded from there. */
@Component({
  selector: 'page-acompanhamento-filhos-historico',
  imports: [AcompanhamentoLista, AcompanhamentoTitulo, ComponentsModule],
  template: `
    <app-header titulo="Histórico Acompanhamento" (back)="close()" />
    <ion-content>
      @if (cadeia()?.acompanhamentoPai; as pai) {
        <div>
          <acompanhamento-titulo [de]="pai">
            <h2>{{ pai.acao }}</h2>
            <p>{{ pai.categoria }}</p>
          </acompanhamento-titulo>
        </div>
      }
      <acompanhamento-lista lista="cadeia" [leitura]="cadeia" [linhas]="cadeia()?.acompanhamentoFilho" />
    </ion-content>
  `,
  styleUrl: '../../widgets/acompanhamento/acompanhamento.css',
})
export class AcompanhamentoFilhosHistoricoPage {
  readonly acompanhamento = input<Acompanhamento>();
  readonly cadeia = reading('Carregando', () => {
    const dado = this.acompanhamento();
    return this.acompanhamentoProvider.acompanhamentosFilhos({ idAcompanhamento: dado && getIdAcompanhamento(dado) });
  });
  readonly close = pageCloser();
  private readonly acompanhamentoProvider = inject(AcompanhamentoProvider);
}
