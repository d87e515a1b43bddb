import { Component } from '@angular/core';
import { TranslatePipe } from '../../base/translator';

/** Stands in place of an empty list. */
@Component({
  selector: 'sem-registro',
  imports: [TranslatePipe],
  template: `<p class="centro">
    <strong>{{ 'Nenhum Registro Localizado' | translate }}</strong>
  </p>`,
  styles: 'p { padding: 24px 16px; color: var(--texto-suave); }',
})
export class SemRegistroComponent {}
