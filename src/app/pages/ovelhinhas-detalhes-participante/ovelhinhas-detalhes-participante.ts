import { Component, computed, input } from '@angular/core';
import calendar from 'ionicons/calendar.svg';
import call from 'ionicons/call.svg';
import logoWhatsapp from 'ionicons/logo-whatsapp.svg';
import mail from 'ionicons/mail.svg';
import maleFemale from 'ionicons/male-female.svg';
import phonePortrait from 'ionicons/phone-portrait.svg';
import { conversa } from '../../device/links';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import type { ParticipanteOvelhinha } from '../../services/ovelhinhas';
import { ComponentsModule } from '../../widgets/components';
import { MarcaCrianca } from '../../widgets/ovelhinhas/marca-crianca';
import { primeiraVez } from '../../widgets/ovelhinhas/regras';

/** A child of a meeting, and the guardian who brought it. */
@Component({
  selector: 'page-ovelhinhas-detalhes-participante',
  imports: [ComponentsModule, MarcaCrianca, PipesModule],
  templateUrl: 'ovelhinhas-detalhes-participante.html',
  styles:
    'li, app-pessoa ::ng-deep h2 { text-transform: capitalize; } a { text-transform: none; } marca-crianca { color: var(--texto-suave); }',
})
export class OvelhinhasDetalhesParticipantePage {
  readonly participante = input<ParticipanteOvelhinha>();

  readonly chat = computed(() => {
    const { pessoa_entrada_ddiTelCelular: ddi, pessoa_entrada_telCelular: numero } = this.participante() ?? {};
    return numero && conversa((ddi || '+55').replace(/^\+/, '') + numero);
  });
  readonly primeiraVez = primeiraVez;
  readonly icones = { calendar, call, logoWhatsapp, mail, maleFemale, phonePortrait };
  readonly close = pageCloser();
}
