import { Component, input } from '@angular/core';
import { conversa } from '../../device/links';
import { pageCloser } from '../../screen/page';
import type { PessoaContato } from '../../services/pessoa';
import { ComponentsModule } from '../../widgets/components';
import { ContatoCard } from '../../widgets/pessoa/contato-card';

@Component({
  selector: 'page-pessoas-contato',
  imports: [ComponentsModule, ContatoCard],
  template: `
    <app-header titulo="Dados de Contato" (back)="close()" />
    <ion-content>
      @if (pessoa(); as pessoa) {
        <contato-card [pessoa]="pessoa" [conversa]="conversa(pessoa)" />
      } @else {
        <sem-registro />
      }
    </ion-content>
  `,
})
export class PessoasContatoPage {
  readonly pessoa = input<PessoaContato>();
  readonly close = pageCloser();

  conversa({ ddiTelCelular, telCelular }: PessoaContato) {
    return conversa(`${ddiTelCelular || '+55'}${telCelular}`);
  }
}
