import { Component, effect, inject, input } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { Events } from '../../base/events';
import { countSave, refused, type Reply } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { closingSaver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { type FormLancamento, GrupoProvider } from '../../services/grupo';
import { ComponentsModule } from '../components';
import { campo } from '../fields/field-control';

export type Movimento = Pick<FormLancamento, 'valor' | 'data' | 'idGrupoCaixa'>;

/** The form of a movement of a cash book: amount and date, then the page's own fields. It books once, and closes its page. */
@Component({
  selector: 'caixa-form',
  imports: [ComponentsModule],
  template: `
    <ion-card>
      <form [formGroup]="form" (ngSubmit)="onSubmit()">
        <app-field label="Valor" [control]="form.controls.valor" [messages]="{ required: 'Campo Obrigatório' }">
          <money-field formControlName="valor" [aceitaZero]="true" />
        </app-field>
        <app-field
          label="Data do Lançamento"
          [control]="form.controls.data"
          [messages]="{ required: 'Campo Obrigatório' }"
        >
          <date-field formControlName="data" />
        </app-field>
        <ng-content />
        <submit-button [disabled]="!pronto() || save.busy()" />
      </form>
    </ion-card>
  `,
})
export class CaixaForm {
  readonly idGrupoCaixa = input.required<Id>();
  readonly salvar = input.required<(movimento: Movimento) => Promise<Reply<unknown>>>();
  /** The toast, as a key of the translation tables. */
  readonly sucesso = input.required<string>();
  /** The page's own fields are in order. */
  readonly completo = input(true);

  protected readonly form = new FormGroup({
    valor: campo<number>(Validators.required),
    data: campo(Validators.required),
  });
  protected readonly save = closingSaver();
  private readonly screen = inject(Screen);
  private readonly events = inject(Events);
  private readonly grupoProvider = inject(GrupoProvider);
  /** A booking got no answer, so it may have been made: here, or in a form that was left before the movements came. */
  private incerto = false;

  constructor() {
    effect(() => {
      const { caixasIncertas } = this.grupoProvider;
      if (caixasIncertas().some((id) => mesmoId(id, this.idGrupoCaixa()))) this.incerto = true;
    });
  }

  protected pronto() {
    return this.form.valid && this.completo();
  }

  protected async onSubmit() {
    if (!this.pronto() || this.save.busy()) return;
    const pergunta = 'O lançamento anterior pode ter sido feito. Deseja lançar mais uma vez?';
    if (this.incerto && !(await this.screen.confirm('Atenção', pergunta))) return;
    await this.save(() => this.lancar(), this.sucesso());
  }

  /** By the time of the answer the person may have gone back, or opened the cash book anew. */
  private async lancar() {
    const reply = await this.salvar()({ ...this.form.getRawValue(), idGrupoCaixa: this.idGrupoCaixa() });
    if (reply === undefined) {
      this.grupoProvider.caixasIncertas.update((ids) => [...ids, this.idGrupoCaixa()]);
      // An old copy of the cash book would seem to say that nothing was booked.
      countSave();
    }
    if (reply === undefined || !refused(reply)) this.events.publish('caixa:movimentado');
    return reply;
  }
}
