import {
  type AfterContentInit,
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  Injector,
  input,
  signal,
} from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { type AbstractControl, Validators } from '@angular/forms';
import { map, startWith, switchMap } from 'rxjs';
import { TranslatePipe, Translator } from '../../base/translator';

/** The fields that are on some page now. */
const fields = new Set<AppField>();

/** For a save's button: shows every broken rule, brings the topmost into sight, and is true when the form is valid. */
export function checkForm(form: AbstractControl) {
  // eslint-disable-next-line no-restricted-properties -- the one place
  form.markAllAsTouched();
  const broken = [...fields].filter((field) => field.control()?.root === form && field.control()?.errors);
  broken.sort((a, b) => (a.host.compareDocumentPosition(b.host) & Node.DOCUMENT_POSITION_FOLLOWING ? -1 : 1));
  broken[0]?.scrollIntoSight();
  return !form.invalid;
}

/**
 * A field of a form: its label, the control inside, and a message for each broken rule once the person has been there.
 * A required field has a red asterisk.
 */
@Component({
  selector: 'app-field',
  imports: [TranslatePipe],
  template: `
    <div class="rotulo">
      <span aria-hidden="true">{{ nome() }}&ngsp;</span>
      @if (required()) {
        <span
          class="erro"
          role="img"
          [attr.aria-label]="'Campo Obrigatório' | translate"
          [attr.aria-hidden]="!isSelect()"
          >*</span
        >
      }
    </div>
    <ng-content />
    @for (mensagem of mensagens(); track mensagem) {
      <p class="erro" role="alert">{{ mensagem | translate }}</p>
    }
  `,
  styles: `
    :host {
      display: block;
      padding: 8px 16px;
    }
    .rotulo {
      font-size: 0.875rem;
      font-weight: 600;
      color: var(--texto-suave);
    }
    p {
      margin: 4px 0 0;
    }
  `,
})
export class AppField implements AfterContentInit {
  /** Keys of the translation tables, the messages too. */
  readonly label = input.required<string>();
  /** The label stays as it is. */
  readonly literal = input(false);
  readonly control = input<AbstractControl | null>();
  /** The message of each rule, by the name of its error. */
  readonly messages = input<Record<string, string>>({});
  /** Says whether the label has its asterisk; by default the control's rules do. */
  readonly obrigatorio = input<boolean>();

  protected readonly nome = computed(() => (this.literal() ? this.label() : this.translator.instant(this.label())));
  protected readonly required = computed(() => this.obrigatorio() ?? this.control()?.hasValidator(Validators.required));
  private readonly state = toSignal(
    toObservable(this.control).pipe(
      switchMap((control) =>
        control
          ? control.events.pipe(
              startWith(null),
              map(() => ({ control })),
            )
          : [undefined],
      ),
    ),
  );
  protected readonly mensagens = computed(() => {
    const control = this.state()?.control;
    if (!control?.errors || !(control.dirty || control.touched)) return [];
    const broken = Object.entries(this.messages()).filter(([rule]) => control.hasError(rule));
    return [...new Set(broken.map(([, message]) => message))];
  });

  /** A select is a button, which cannot be marked as required: its asterisk is read out instead. */
  protected readonly isSelect = signal(false);

  readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly translator = inject(Translator);
  private readonly injector = inject(Injector);

  constructor() {
    fields.add(this);
    inject(DestroyRef).onDestroy(() => fields.delete(this));
  }

  /** Once its message is drawn: that may lengthen the page. */
  scrollIntoSight() {
    afterNextRender(() => this.host.scrollIntoView({ block: 'center' }), { injector: this.injector });
  }

  /** The control inside takes the label as its name before it is drawn, and the asterisk. */
  ngAfterContentInit() {
    const field = this.host.querySelector('ion-input, ion-textarea, ion-select, ion-toggle, [field]');
    if (!field) return;
    if (!field.hasAttribute('aria-label')) field.setAttribute('aria-label', this.nome());
    this.isSelect.set(field.localName === 'ion-select');
    if (this.required() && !this.isSelect()) field.setAttribute('aria-required', 'true');
  }
}
