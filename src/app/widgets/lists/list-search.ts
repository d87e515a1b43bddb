import { Directive, effect, ElementRef, inject, input, type Signal } from '@angular/core';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
import { Translator } from '../../base/translator';

/** A list that can be searched. */
export interface Searchable {
  /** What the search field holds. */
  readonly text: Signal<string>;
  search(text: string | null | undefined): unknown;
  cancel(): unknown;
}

/** Searches a paged list: <ion-searchbar [list]="pessoas" placeholder="Buscar Pessoa" />. */
@Directive({
  selector: 'ion-searchbar[list]',
  host: { '(ionInput)': 'list().search($event.detail.value)', '(ionCancel)': 'list().cancel()' },
})
export class ListSearch {
  readonly list = input.required<Searchable>();
  /** A key of the translation tables. */
  readonly placeholder = input('Buscar');

  constructor() {
    const searchbar = inject(IonSearchbar);
    const translator = inject(Translator);
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    searchbar.showCancelButton = 'focus';
    effect(() => {
      const name = translator.instant(this.placeholder());
      searchbar.value = this.list().text();
      searchbar.placeholder = name;
      searchbar.cancelButtonText = translator.instant('Cancelar');
      // The component names its field and its buttons in English, and the Tab key would find the first button gone.
      void searchbar.getInputElement().then((field) => {
        field.setAttribute('aria-label', name);
        host.querySelector('.searchbar-cancel-button')?.setAttribute('tabindex', '-1');
        host.querySelector('.searchbar-clear-button')?.setAttribute('aria-label', translator.instant('Limpar'));
      });
    });
  }
}
