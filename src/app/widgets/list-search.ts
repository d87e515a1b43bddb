import { Directive, effect, inject, input } from '@angular/core';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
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
      const name = translator.instant(this.placeholder());
      searchbar.value = this.list().text();
      searchbar.placeholder = name;
      searchbar.cancelButtonText = translator.instant('Cancelar');
      // The component names its field in English.
      void searchbar.getInputElement().then((field) => field.setAttribute('aria-label', name));
    });
  }
}
