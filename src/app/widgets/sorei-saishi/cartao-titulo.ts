import { booleanAttribute, Component, computed, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import people from 'ionicons/people.svg';
import { TranslatePipe } from '../../base/translator';
import type { Id } from '../../base/values';

const tipos: Record<string, string> = { 0: 'Frequentador', 1: 'Membro' };

/** The head of a card of the rites: a name, and beneath it a spirit's kind or whatever is put inside. */
@Component({
  selector: 'cartao-titulo',
  imports: [IonIcon, TranslatePipe],
  template: `
    @if (icone()) {
      <ion-icon [icon]="people" color="primary" aria-hidden="true" />
    }
    <div>
      <h3>{{ nome() }}</h3>
      <p>{{ palavra() | translate }}<ng-content /></p>
    </div>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 14px;
      padding: 16px 16px 12px;
      overflow-wrap: anywhere;
    }
    ion-icon {
      flex: none;
      font-size: 28px;
    }
    h3 {
      margin: 0;
      font-size: 1.0625rem;
      font-weight: 700;
    }
    p {
      margin: 2px 0 0;
      color: var(--texto-suave);
    }
  `,
})
export class CartaoTitulo {
  readonly nome = input.required<string>();
  readonly tipo = input<Id | null>();
  readonly icone = input(false, { transform: booleanAttribute });
  protected readonly palavra = computed(() => tipos[String(this.tipo())] ?? '');
  protected readonly people = people;
}
