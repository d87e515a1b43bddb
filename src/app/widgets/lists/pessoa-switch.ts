import { Component, input, ViewEncapsulation } from '@angular/core';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { TranslatePipe } from '../../base/translator';
import type { Switch } from '../../screen/page';
import { AppPessoa } from './app-pessoa';

/** A person with a switch, which a tap anywhere on the row flips. A second line goes inside. */
@Component({
  selector: 'pessoa-switch',
  imports: [AppPessoa, IonToggle, TranslatePipe],
  template: `
    <app-pessoa [pessoa]="pessoa()" [button]="false">
      <ng-content />
      @if (on().failed()) {
        <span class="erro">{{ 'Não foi salvo' | translate }}</span>
      }
      <ion-toggle
        slot="end"
        [attr.aria-label]="pessoa().nome"
        [checked]="on()()"
        [disabled]="disabled()"
        (ionChange)="on().flip($event.target)"
      />
    </app-pessoa>
  `,
  encapsulation: ViewEncapsulation.None,
  styles: `
    pessoa-switch,
    pessoa-switch .erro {
      display: block;
    }
    pessoa-switch h2 {
      padding-inline-end: 8px;
    }
    /* The row hands its taps on to the switch, but only those that fall on the row itself. */
    pessoa-switch :is(ion-label, preload-image) {
      pointer-events: none;
    }
  `,
})
export class PessoaSwitch {
  readonly pessoa = input.required<{ nome: string; foto?: string | null }>();
  readonly on = input.required<(() => boolean) & Pick<Switch, 'flip' | 'failed'>>();
  readonly disabled = input(false);
}
