import { Component, inject } from '@angular/core';
import { ContribuaProvider } from '../../services/contribua';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';

/** A note that goes with the payment. */
@Component({
  selector: 'contribua-pagamento-passo-3',
  imports: [ComponentsModule],
  template: `
    <ion-card>
      <ion-card-header>
        <ion-card-title>{{ 'Gostaria de nos dizer algo sobre sua contribuição?' | translate }}</ion-card-title>
      </ion-card-header>
      <app-field label="Observação">
        <ion-textarea autocapitalize="sentences" [rows]="5" [formControl]="observacao" />
      </app-field>
    </ion-card>
  `,
})
export class ContribuaPagamentoPasso3Component {
  readonly observacao = campo();
  private readonly contribuaProvider = inject(ContribuaProvider);

  onSubmit() {
    this.contribuaProvider.observacao.set(this.observacao.value);
  }
}
