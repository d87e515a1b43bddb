import { Component, computed, effect, input, output } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { PresencaEncontro } from '../../services/evento';
import { ComponentsModule } from '../components';
import { escolhasDeNota, semNota } from './escolhas-de-nota';

type Valor = string | number | null | undefined;

const campos = {
  observacao: {
    titulo: 'Observação',
    label: 'Observação',
    messages: {
      required: 'Necessário informar a observação',
      maxlength: 'A observação deve conter no máximo 150 caracteres.',
    },
    ler: (texto: Valor) => texto,
    escrever: (texto: Valor) => texto,
  },
  aproveitamento: {
    titulo: 'Nota',
    label: 'Nota',
    messages: { required: 'Necessário informar a nota' },
    ler: (nota: Valor) => nota,
    escrever: (nota: Valor) => (Number(nota) === semNota ? null : nota),
  },
  valor: {
    titulo: 'Doação',
    label: 'Valor da Doação',
    messages: { required: 'Necessário informar o valor' },
    ler: (centavos: Valor) => (centavos ? Number(centavos) : null),
    // The digits as the field shows them: 0,50 is "050".
    escrever: (centavos: Valor) => String(centavos).padStart(3, '0'),
  },
};

/** A whole page that changes one field of an attendance row. Saving the row, and saying so, is left to the sheet. */
@Component({
  selector: 'editor-presenca',
  imports: [ComponentsModule],
  template: `
    <app-header [titulo]="editor().titulo" (back)="done.emit(undefined)" />
    <ion-content>
      <person-head [pessoa]="presenca()" />
      <ion-card>
        <form [formGroup]="form" (ngSubmit)="onSubmit()">
          <app-field [label]="editor().label" [control]="valor" [messages]="editor().messages">
            @switch (campo()) {
              @case ('observacao') {
                <ion-textarea formControlName="valor" autocapitalize="sentences" [rows]="10" />
              }
              @case ('aproveitamento') {
                <!-- A stored grade that is none of the options stays until another is chosen. -->
                <ion-select formControlName="valor" keepsUnlisted>
                  @for (nota of notas; track nota.value) {
                    <ion-select-option [value]="nota.value">{{ nota.text | translate }}</ion-select-option>
                  }
                </ion-select>
              }
              @case ('valor') {
                <money-field formControlName="valor" [aceitaZero]="true" />
              }
            }
          </app-field>
          @if (naoSalvo()) {
            <p class="erro ion-padding-horizontal ion-no-margin">{{ 'Não foi salvo' | translate }}</p>
          }
          <submit-button [disabled]="form.invalid" />
        </form>
      </ion-card>
    </ion-content>
  `,
  styles: ':host { display: contents; }',
})
export class EditorPresenca {
  readonly campo = input.required<keyof typeof campos>();
  readonly presenca = input.required<PresencaEncontro | undefined>();
  /** The value is not the stored one, but that of a save that failed. */
  readonly naoSalvo = input(false);
  /** A copy of the row, with its new value; undefined from the way back. */
  readonly done = output<PresencaEncontro | undefined>();

  protected readonly editor = computed(() => campos[this.campo()]);
  protected readonly valor = new FormControl<Valor>(null, [Validators.required, Validators.maxLength(150)]);
  protected readonly form = new FormGroup({ valor: this.valor });
  protected readonly notas = escolhasDeNota(100);

  constructor() {
    effect(() => this.valor.setValue(this.editor().ler(this.presenca()?.[this.campo()]) ?? null));
  }

  protected onSubmit() {
    if (this.form.invalid) return;
    const presenca = this.presenca();
    this.done.emit(presenca && { ...presenca, [this.campo()]: this.editor().escrever(this.valor.value) });
  }
}
