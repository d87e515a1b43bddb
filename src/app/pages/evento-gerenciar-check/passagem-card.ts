import { Component, input } from '@angular/core';
import call from 'ionicons/call.svg';
import informationCircle from 'ionicons/information-circle.svg';
import logoWhatsapp from 'ionicons/logo-whatsapp.svg';
import time from 'ionicons/time.svg';
import { conversa } from '../../device/links';
import { PipesModule } from '../../pipes/pipes';
import type { Acompanhante } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';

export interface Passagem {
  titulo: string;
  rotulo: string;
  momento?: string | null;
  observacao?: string | null;
  familiar?: Acompanhante;
}

/** A recorded check-in or check-out, with the relative who was there. */
@Component({
  selector: 'passagem-card',
  imports: [ComponentsModule, PipesModule],
  template: `
    @let familiar = passagem().familiar;
    <ion-card>
      <card-head [texto]="passagem().titulo | translate" />
      <h3>{{ passagem().rotulo | translate }}</h3>
      <ul class="dados">
        <li><ion-icon [icon]="icones.time" aria-hidden="true" />{{ passagem().momento | data: 'DD/MM • HH:mm' }}</li>
        @if (passagem().observacao; as observacao) {
          <li><ion-icon [icon]="icones.informationCircle" aria-hidden="true" />{{ observacao }}</li>
        }
      </ul>
      @if (familiar?.nome; as nome) {
        @let celular = familiar?.contato?.telCelular;
        <app-pessoa [pessoa]="{ nome, foto: familiar?.foto }" [button]="false">
          {{ celular | telefone }}
          @if (celular) {
            <div slot="end">
              <a
                [href]="conversa('55' + celular)"
                target="_blank"
                rel="noopener"
                [attr.aria-label]="'Enviar mensagem' | translate"
              >
                <ion-icon [icon]="icones.logoWhatsapp" aria-hidden="true" />
              </a>
              <a [href]="'tel:' + celular" [attr.aria-label]="'Telefone Celular' | translate">
                <ion-icon [icon]="icones.call" aria-hidden="true" />
              </a>
            </div>
          }
        </app-pessoa>
      }
    </ion-card>
  `,
  styles: `
    h3 {
      margin: 0 16px;
      font-size: 1rem;
    }
    div {
      display: flex;
      margin-inline: 0 -12px;
    }
    a {
      display: flex;
      padding: 12px 8px;
      font-size: 22px;
    }
  `,
})
export class PassagemCard {
  readonly passagem = input.required<Passagem>();
  protected readonly conversa = conversa;
  protected readonly icones = { call, informationCircle, logoWhatsapp, time };
}
