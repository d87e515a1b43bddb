import { Component, input } from '@angular/core';
import { TranslatePipe } from '../../base/translator';

/** Stands in place of an empty list. */
@Component({
  selector: 'sem-registro',
  imports: [TranslatePipe],
  template: `<p class="centro">
    <strong>{{ texto() || 'Nenhum Registro Localizado' | translate }}{{ texto() && '.' }}</strong>
  </p>`,
  styles: 'p { padding: 24px 16px; color: var(--texto-suave); }',
})
export class SemRegistroComponent {
  /** A page's own words, as a key of the translation tables; a full stop follows them. */
  readonly texto = input('');
}
