import { Component, ElementRef, inject, input, type OnInit, output } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { EnderecoPipe } from '../pipes/endereco';
import type { Endereco } from '../services/endereco';
import { calendarDay } from '../base/dates';
import { Events } from '../base/events';
import { Screen } from '../screen/screen';
import { TopFirstPipe } from '../screen/top-first';
import type { Campo } from '../services/campo';
import { checkForm } from '../widgets/fields/app-field';
import { DynamicFieldDirective } from './dynamic-field';

const semControle = ['button', 'divider', 'termo'];

/** A form whose fields the back end defines. They are read once: give them before the form is created. */
@Component({
  selector: 'dynamic-form',
  imports: [DynamicFieldDirective, ReactiveFormsModule, TopFirstPipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="onSubmit($event)">
      @for (field of fields() | topFirst: 8; track field) {
        <ng-container dynamicField [field]="field" [group]="form" />
      }
    </form>
  `,
})
export class DynamicFormComponent implements OnInit {
  readonly fields = input<Campo[]>([]);
  // eslint-disable-next-line @angular-eslint/no-output-native -- the form's own event is stopped
  readonly submit = output<Record<string, unknown>>();
  readonly form = new FormGroup<Record<string, FormControl>>({});
  private readonly screen = inject(Screen);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    const events = inject(Events);
    events.subscribe('contribua:submitPasso1', () => this.onSubmitExterno());
    events.subscribe('user:facebook', ({ email, nome }) => {
      this.form.get('email')?.setValue(email);
      this.form.get('nome')?.setValue(nome);
    });
  }

  /** A date that was never given has no key; one that was cleared is null, so that the platform clears it too. */
  get value() {
    const values = { ...this.form.value };
    for (const { type, name, value } of this.fields())
      if (type === 'date' && !values[name] && !calendarDay(value as string | null)) delete values[name];
    return values;
  }

  ngOnInit() {
    for (const field of this.fields()) {
      if (semControle.includes(field.type)) continue;
      const rules = (field.validations ?? []).map(({ validator }) => validator);
      // The first field of a name keeps it.
      this.form.registerControl(field.name, new FormControl(inicio(field), rules));
    }
  }

  async onSubmit(event: Event) {
    event.stopPropagation();
    const nome = this.form.get('nome');
    if (nome && !temSobrenome(nome.value))
      return this.corrigir('Nome incorreto, necessário ter pelo menos um sobrenome.', 'input[name=nome]');
    if (checkForm(this.form)) return this.submit.emit(this.value);
    return this.corrigir('Verifique se todos os campos foram preenchidos corretamente.');
  }

  /** Says what is wrong, and then leads there: a closing alert takes the page back to the button. */
  private async corrigir(message: string, where?: string) {
    await this.screen.alert('Atenção', message, 'Ok');
    this.mostrar(where);
  }

  private mostrar(where = '.ng-invalid:not(form)') {
    this.host.querySelector(where)?.scrollIntoView({ block: 'center' });
  }

  /** The checkout submits the form from outside: it says whether the form was valid, and tells the person itself. */
  private async onSubmitExterno() {
    if (this.form.valid) this.submit.emit(this.value);
    else this.mostrar();
    return this.form.valid;
  }
}

/** What a field's control starts with. */
function inicio({ type, value }: Campo) {
  if (typeof value === 'number' && (type === 'input' || type === 'inputmask')) return String(value);
  if (type !== 'endereco') return value;
  const endereco = value as Endereco | null | undefined;
  return endereco?.logradouro ? new EnderecoPipe().transform(endereco) : '';
}

/** One blank lies between the first name and the next. */
function temSobrenome(nome: unknown) {
  return Boolean(String(nome ?? '').split(' ')[1]);
}

export const DynamicFormModule = [DynamicFormComponent, DynamicFieldDirective] as const;
