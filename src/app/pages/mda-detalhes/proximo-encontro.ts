import { Component, computed, inject, input, output } from '@angular/core';
import informationCircle from 'ionicons/information-circle.svg';
import person from 'ionicons/person.svg';
import time from 'ionicons/time.svg';
import { DataPipe } from '../../pipes/data';
import { ConfigProvider } from '../../services/config';
import type { MdaDetalhes } from '../../services/mda';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { type Botao, botoes, rotulos } from './botoes';

@Component({
  selector: 'proximo-encontro',
  imports: [ComponentsModule, DataPipe],
  template: `
    <ion-card>
      <card-head [texto]="'Próximo Encontro' | translate" />
      <ul class="dados" aria-live="polite">
        @if (encontro(); as encontro) {
          <li>
            <ion-icon [icon]="icones.time" aria-hidden="true" />
            {{ 'Agendado para' | translate }} {{ encontro.data | data: 'L • HH:mm' }}
          </li>
          @for (lado of confirmacoes(); track $index) {
            <li [class.confirmado]="lado.data">
              <ion-icon [icon]="icones.person" aria-hidden="true" />
              {{ lado.frase | translate }}{{ lado.data | data: 'L' }}
            </li>
          }
          @if (encontro.descricao) {
            <li>
              <ion-icon [icon]="icones.informationCircle" aria-hidden="true" /><span>{{ encontro.descricao }}</span>
            </li>
          }
        } @else {
          <li>{{ 'Nenhum encontro agendado' | translate }}</li>
        }
      </ul>
      @for (botao of botoes(); track botao) {
        <ion-button
          expand="block"
          [fill]="botao === 'desmarcar' || botao === 'remarcar' ? 'outline' : 'solid'"
          [disabled]="ocupado()"
          (click)="fazer.emit(botao)"
        >
          {{ rotulos[botao] | translate }}
        </ion-button>
      }
    </ion-card>
  `,
  styles: `
    .confirmado {
      color: var(--verde);
    }
    span {
      padding-block: 8px;
      white-space: pre-line;
    }
    ion-card > ion-button[expand] {
      margin: 0 16px 12px;
    }
  `,
})
export class ProximoEncontro {
  readonly mda = input.required<MdaDetalhes>();
  readonly ocupado = input(false);
  readonly fazer = output<Botao>();

  protected readonly encontro = computed(() => this.mda().dadosMDA?.proximoEncontro);
  protected readonly botoes = computed(() => botoes(this.mda(), (numero) => this.userProvider.hasConfig(numero)));
  protected readonly confirmacoes = computed(() => [
    this.confirmacao('discipulo', this.encontro()?.dataConfirmaDiscipulo),
    this.confirmacao('discipulador', this.encontro()?.dataConfirmaDiscipulador),
  ]);
  protected readonly rotulos = rotulos;
  protected readonly icones = { informationCircle, person, time };
  private readonly userProvider = inject(UserProvider);
  private readonly configProvider = inject(ConfigProvider);

  /** The translation tables know these sentences whole, with the institution's word in them. */
  private confirmacao(termo: string, data: string | null | undefined) {
    const quem = this.configProvider.getNomenclatura(termo);
    return { data, frase: data ? `Confirmado pelo ${quem} ` : `Aguardando confirmação do ${quem}` };
  }
}
