import { inject, Injectable } from '@angular/core';
import { Screen } from '../../screen/screen';

const dialog = () => import('./calendar-dialog').then((m) => m.CalendarDialog);

@Injectable({ providedIn: 'root' })
export class Calendar {
  private readonly screen = inject(Screen);

  /** A day chosen from a month's page, "YYYY-MM-DD", starting at the given one or today; undefined when none was. */
  pick(start?: string | null) {
    return this.screen.show(dialog, { start }, 'dialogo');
  }
}
