import { Component, inject } from '@angular/core';
import location from 'ionicons/location.svg';
import { EnderecoPipe } from '../pipes/endereco';
import type { Endereco } from '../services/endereco';
import { UserProvider } from '../services/user';
import { Screen } from '../screen/screen';
import { ComponentsModule } from '../widgets/components';
import { DataField, FieldLabel } from './field-label';

/** The control holds the address on one line; the address itself stays in the field's record. */
@Component({
  selector: 'app-input',
  imports: [ComponentsModule, FieldLabel],
  template: `
    <field-label [field]="field()" [group]="group()">
      <ion-textarea readonly autoGrow [rows]="3" [formControl]="control()">
        <ion-button slot="end" fill="clear" [attr.aria-label]="'Alterar Endereço' | translate">
          <ion-icon slot="icon-only" [icon]="icones.location" aria-hidden="true" />
        </ion-button>
      </ion-textarea>
    </field-label>
  `,
  host: { '(click)': 'abrirEndereco()' },
})
export class AppEnderecoComponent extends DataField {
  protected readonly icones = { location };
  private readonly screen = inject(Screen);
  private readonly userProvider = inject(UserProvider);

  async abrirEndereco() {
    const field = this.field();
    const endereco = await this.screen.open('PessoaEditEnderecoPage', {
      endereco: (field.value as Endereco | null) ?? {},
      fromForm: true,
      semSalvar: !(await this.userProvider.isLoggedin()) || this.userProvider.isAnonimo(),
    });
    if (!endereco) return;
    field.value = endereco;
    this.control().setValue(new EnderecoPipe().transform(endereco));
  }
}
