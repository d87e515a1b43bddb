import { inject, Injectable } from '@angular/core';
import { Screen } from '../../screen/screen';

const dialog = () => import('./wheels-dialog').then((m) => m.WheelsDialog);

@Injectable({ providedIn: 'root' })
export class Wheels {
  private readonly screen = inject(Screen);

  /**
   * Turns what the pattern names of a moment, "YYYY-MM-DDTHH:mm"; undefined when nothing was confirmed. A value that
   * can be cleared then comes as an empty text.
   */
  turn(pattern: string, start: string, titulo: string, limpar: boolean) {
    return this.screen.show(dialog, { pattern, start, titulo, limpar }, 'dialogo');
  }
}
