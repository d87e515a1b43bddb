import { Component, inject, input } from '@angular/core';
import call from 'ionicons/call.svg';
import location from 'ionicons/location.svg';
import logoWhatsapp from 'ionicons/logo-whatsapp.svg';
import mail from 'ionicons/mail.svg';
import { soDigitos } from '../../base/values';
import { conversa, mapa } from '../../device/links';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import type { PessoaAcompanhamento } from '../../services/acompanhamento';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';

/** How to reach a participant. */
@Component({
  selector: 'page-acompanhamento-part-det',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'acompanhamento-part-det.html',
  styles: 'ul { padding-top: 8px; }',
})
export class AcompanhamentoPartDetPage {
  readonly pessoa = input<PessoaAcompanhamento>();
  readonly mapa = mapa;
  readonly close = pageCloser();
  protected readonly icones = { call, location, logoWhatsapp, mail };
  private readonly ddi = inject(UserProvider).loggedUser?.config?.ddi || '55';

  conversa({ ddiTelCelular, telCelular }: PessoaAcompanhamento) {
    return conversa(soDigitos(`${ddiTelCelular || this.ddi}${telCelular}`));
  }
}
