import { Component, computed, effect, inject, linkedSignal, model, untracked } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonInput } from '@ionic/angular/ion-input';
import caretDown from 'ionicons/caret-down.svg';
import globeOutline from 'ionicons/globe-outline.svg';
import { objDddi, objectMask, paises } from '../../services/telefones';
import { soDigitos } from '../../base/values';
import { Screen } from '../../screen/screen';
import { TranslatePipe, Translator } from '../../base/translator';
import { FieldControl } from './field-control';
import { isKey, mascara, misfit, rewrite, tooManyDigits } from './mask';
import { searchIn } from './search';

const list = () => import('./search-list').then((m) => m.SearchList<string>);

/** At the head of the list, in this order. */
const preferidos = ['us', 'gb', 'br', 'es', 'sa', 'ca'];

/** No number anywhere is longer. Many are longer than their country's pattern. */
const mostDigits = 15;

/** A phone number as its country writes it; the dialling code is kept apart: [(ddi)]="ddiTelCelular". */
@Component({
  selector: 'phone-field',
  imports: [IonIcon, IonInput, TranslatePipe],
  template: `
    <ion-input
      type="tel"
      [placeholder]="'Digite o número de telefone' | translate"
      [disabled]="disabled()"
      [value]="value()"
      (beforeinput)="filter($event)"
      (ionInput)="type($event.target, $event.detail?.event)"
      (ionBlur)="touch()"
    >
      <button
        slot="start"
        type="button"
        [disabled]="disabled()"
        [attr.aria-label]="('País' | translate) + ' ' + (ddi() ?? '')"
        (click)="choosePais()"
      >
        @if (flag(); as pais) {
          <img [src]="'assets/bandeiras/' + pais + '.svg'" alt="" width="24" height="18" />
        } @else {
          <ion-icon [icon]="icones.globeOutline" aria-hidden="true" />
        }
        {{ ddi() }}
        <ion-icon class="abrir" [icon]="icones.caretDown" aria-hidden="true" />
      </button>
    </ion-input>
  `,
  styles: `
    button {
      display: flex;
      align-items: center;
      gap: 6px;
      min-height: 44px;
      margin-inline-end: 4px;
      padding: 0;
      background: none;
      color: inherit;
      font: inherit;
    }
    .abrir {
      font-size: 0.625rem;
    }
  `,
})
export class PhoneField extends FieldControl<string> {
  readonly ddi = model<string | null>();
  protected readonly icones = { caretDown, globeOutline };
  private readonly screen = inject(Screen);
  private readonly translator = inject(Translator);

  /** The country whose pattern the number follows: the one chosen, else the one that the table has for the code. */
  private readonly pais = linkedSignal<string | null | undefined, string>({
    source: this.ddi,
    computation: (ddi, previous) =>
      previous && paises[previous.value] === ddi ? previous.value : (objDddi[ddi ?? ''] ?? ''),
  });
  protected readonly flag = computed(
    () => this.pais() || Object.keys(paises).find((pais) => paises[pais] === this.ddi()),
  );
  /** The digits of the pattern: a country without a pattern keeps the last one's. */
  private readonly limit = linkedSignal<string | undefined, number>({
    source: () => objectMask[this.pais()],
    computation: (mask, previous) => (mask ? mask.split('9').length - 1 : (previous?.value ?? 11)),
  });

  constructor() {
    super();
    effect(() => {
      this.pais();
      untracked(() => this.writeValue(this.value()));
    });
  }

  /** A stored number changes in its punctuation at most, and a short one keeps its own: "3333-4444" has no area code. */
  protected read(value: unknown) {
    const text = String(value ?? '');
    const number = this.withoutDdi(text);
    const mask = this.mask(number);
    const short = /\D/.test(number) && soDigitos(number).length < mask.split('9').length - 1;
    return !mask || short || misfit(number, mask) ? text : mascara(number, mask);
  }

  /** Refuses a key that would type no digit, or one too many; keys that type nothing, and whole texts, are free. */
  protected filter(event: InputEvent) {
    if (!isKey(event)) return;
    const { selectionStart, selectionEnd, value } = event.target as HTMLInputElement;
    const digit = /\d/.test(event.data!);
    if (digit && (selectionStart !== selectionEnd || soDigitos(value).length < mostDigits)) return;
    event.preventDefault();
    // Without its "+", another country's code would pass for an area code.
    const warning = digit ? tooManyDigits : this.warning(event.data!);
    if (warning) void this.screen.toast(warning);
  }

  protected type(field: HTMLIonInputElement, event?: Event) {
    const text = String(field.value ?? '');
    // A number that outgrows its pattern sheds it.
    const outgrown = isKey(event) && this.warning(text) === tooManyDigits && this.mask(text);
    this.take(outgrown ? soDigitos(text) : text);
    rewrite(field, this.value()!);
  }

  protected async choosePais() {
    const names = new Intl.DisplayNames([this.translator.language()], { type: 'region' });
    const line = (id: string) => ({
      id,
      item: id,
      text: names.of(id.toUpperCase()) ?? id,
      detail: paises[id],
      image: `assets/bandeiras/${id}.svg`,
    });
    const others = Object.keys(paises).filter((pais) => !preferidos.includes(pais));
    const lines = [...preferidos.map(line), ...others.map(line).sort((a, b) => a.text.localeCompare(b.text))];
    const [pais] =
      (await this.screen.show(list, {
        titulo: this.translator.instant('País'),
        search: searchIn(() => lines),
        chosen: lines.filter(({ id }) => id === this.flag()),
      })) ?? [];
    if (!pais) return;
    this.pais.set(pais);
    this.ddi.set(paises[pais]);
    const number = this.value();
    // A field without one is not yet to be told that it is empty.
    if (number) this.take(number);
  }

  /** What doesn't fit the country's pattern stays whole, and the person is told. */
  private take(text: string) {
    const number = this.withoutDdi(text);
    const warning = this.warning(number);
    this.change(warning ? number : mascara(number, this.mask(number)));
    if (warning) void this.screen.toast(warning);
  }

  private warning(number: string) {
    const tooLong = soDigitos(number).length > this.limit();
    return misfit(number, this.mask(number)) ?? (tooLong ? tooManyDigits : undefined);
  }

  /** A number copied from elsewhere may begin with its country's code. */
  private withoutDdi(text: string) {
    const ddi = soDigitos(this.ddi());
    return ddi ? text.replace(new RegExp(`^[^\\p{L}\\d]*\\+${ddi}[) ]*`, 'u'), '') : text;
  }

  /** A Brazilian landline has a digit less than a mobile. */
  private mask(number: string) {
    const landline = this.pais() === 'br' && /^\d\d[2-5]\d{0,7}$/.test(soDigitos(number));
    return landline ? '(99)9999-9999' : (objectMask[this.pais()] ?? '');
  }
}
