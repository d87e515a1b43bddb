import { Component, inject, input, output } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import type { Reply } from '../../base/service-client';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import type { FormLancamento } from '../../services/grupo';
import { ComponentsModule } from '../components';
import { campo } from '../fields/field-control';

export type Movimento = Pick<FormLancamento, 'valor' | 'data'>;

/** The form of a movement of a cash book: amount and date, then the page's own fields. It books once. */
@Component({
  selector: 'caixa-form',
  imports: [ComponentsModule],
  template: `
    <ion-card>
      <form [formGroup]="form" (ngSubmit)="onSubmit()">
        <app-field label="Valor" [control]="form.controls.valor" [messages]="{ required: 'Campo Obrigatório' }">
          <money-field formControlName="valor" />
        </app-field>
        <app-field
          label="Data do Lançamento"
          [control]="form.controls.data"
          [messages]="{ required: 'Campo Obrigatório' }"
        >
          <date-field formControlName="data" />
        </app-field>
        <ng-content />
        <ion-button class="btn-zanthe ion-padding" type="submit" expand="block" [disabled]="!pronto() || save.busy()">
          {{ 'Salvar' | translate }}
        </ion-button>
      </form>
    </ion-card>
  `,
})
export class CaixaForm {
  readonly salvar = input.required<(movimento: Movimento) => Promise<Reply<unknown>>>();
  /** The toast, as a key of the translation tables. */
  readonly sucesso = input.required<string>();
  /** The page's own fields are in order. */
  readonly completo = input(true);
  readonly salvo = output<unknown>();

  protected readonly form = new FormGroup({
    valor: campo<number>(Validators.required),
    data: campo(Validators.required),
  });
  protected readonly save = saver();
  private readonly screen = inject(Screen);

  protected pronto() {
    return this.form.valid && this.completo();
  }

  protected async onSubmit() {
    const salvo = this.pronto() && (await this.save(null, () => this.salvar()(this.form.getRawValue())));
    if (!salvo) return;
    // The page takes a moment to leave.
    this.form.disable();
    void this.screen.toast(this.sucesso());
    this.salvo.emit(salvo.reply || true);
  }
}
