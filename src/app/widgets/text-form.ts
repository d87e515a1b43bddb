import { Component, effect, inject, input } from '@angular/core';
import { FormGroup, type ValidatorFn } from '@angular/forms';
import type { Reply } from '../base/service-client';
import { pageCloser, saver } from '../screen/page';
import { Screen } from '../screen/screen';
import { ComponentsModule } from './components';
import { textoObrigatorio } from './fields/field-control';

/**
 * A whole page that saves one required text, exactly as typed, and closes with the reply. Its texts are keys of the
 * translation tables. What goes inside stands above the field; slot "fields" lies beneath it, "head" and "foot" around
 * the form.
 *
 *     <text-form titulo="Feedback" label="Feedback" botao="Enviar" sucesso="Enviado!" [save]="enviar" />
 */
@Component({
  selector: 'text-form',
  imports: [ComponentsModule],
  template: `
    <app-header [titulo]="titulo()" [texto]="literal() ? titulo() : undefined" (back)="close()" />
    <ion-content>
      <div><ng-content select="[slot=head]" /></div>
      @if (editing()) {
        <ion-card>
          <form [formGroup]="form" (ngSubmit)="onSubmit()">
            <ng-content />
            <app-field [label]="label()" [literal]="literal()" [control]="form.controls.texto" [messages]="messages()">
              <ion-textarea formControlName="texto" autocapitalize="sentences" [rows]="rows()" />
            </app-field>
            <div><ng-content select="[slot=fields]" /></div>
            <submit-button
              [texto]="botao()"
              [literal]="botaoLiteral()"
              [disabled]="form.invalid || disabled() || saving.busy()"
            />
          </form>
        </ion-card>
      }
      <div><ng-content select="[slot=foot]" /></div>
    </ion-content>
  `,
  styles: ':host { display: contents; } div { max-width: none; }',
})
export class TextForm<T> {
  readonly titulo = input.required<string>();
  readonly label = input.required<string>();
  /** Title and label stay as they are: they hold a word of the institution. */
  readonly literal = input(false);
  readonly botao = input.required<string>();
  readonly botaoLiteral = input(false);
  /** False: no form, only what the page puts around it. */
  readonly editing = input(true);
  /** The toast after saving. */
  readonly sucesso = input<string>();
  /** What covers the screen while saving; by default nothing does. */
  readonly cover = input<string | null>(null);
  /** What the field holds at first. */
  readonly value = input<string | null>();
  readonly rows = input(8);
  /** What the text has to keep to, besides being there; and a message for each rule, by the name of its error. */
  readonly rules = input<ValidatorFn[]>([]);
  readonly messages = input<Record<string, string>>({ required: 'Campo Obrigatório' });
  readonly disabled = input(false);
  readonly save = input.required<(texto: string) => Promise<Reply<T>>>();

  protected readonly form = new FormGroup({
    texto: textoObrigatorio(),
  });
  protected readonly saving = saver();
  protected readonly close = pageCloser<T>();
  private readonly screen = inject(Screen);

  constructor() {
    effect(() => {
      this.form.controls.texto.addValidators(this.rules());
      this.form.setValue({ texto: this.value() ?? '' });
    });
  }

  protected async onSubmit() {
    const saved = await this.saving(this.cover(), () => this.save()(this.form.getRawValue().texto));
    if (!saved) return;
    const sucesso = this.sucesso();
    if (sucesso) void this.screen.toast(sucesso);
    this.close(saved.reply);
  }
}
