import { Directive, effect, inject, input } from '@angular/core';
import { IonSearchbar } from '@ionic/angular';
import type { PagedList } from '../services/paged-list';
import { Translator } from '../shell/translator';

/** Searches a paged list: <ion-searchbar [list]="pessoas" placeholder="Buscar Pessoa" />. */
@Directive({
  selector: 'ion-searchbar[list]',
  host: { '(ionInput)': 'list().search($event.detail.value)', '(ionCancel)': 'list().cancel()' },
})
export class ListSearch {
  readonly list = input.required<Pick<PagedList<unknown>, 'text' | 'search' | 'cancel'>>();
  /** A key of the translation tables. */
  readonly placeholder = input('Buscar');

  constructor() {
    const searchbar = inject(IonSearchbar);
    const translator = inject(Translator);
    searchbar.showCancelButton = 'focus';
    effect(() => {
      searchbar.value = this.list().text();
      searchbar.placeholder = translator.instant(this.placeholder());
      searchbar.cancelButtonText = translator.instant('Cancelar');
    });
  }
}
