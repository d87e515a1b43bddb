import {
  booleanAttribute,
  Component,
  computed,
  contentChild,
  inject,
  input,
  output,
  signal,
  TemplateRef,
} from '@angular/core';
import { Screen } from '../shell/screen';
import { FieldButton } from './field-button';
import { FieldControl } from './field-control';
import { type Line, Search } from './search';

type Item = Record<string, unknown>;

const list = () => import('./search-list').then((m) => m.SearchList<Item>);

/**
 * One of many items, or several, from a list with a search: the value is the item itself, or the list of them. A
 * template inside the field can take the place of the list (`adding`) to add what a search missed.
 */
@Component({
  selector: 'search-select',
  imports: [FieldButton],
  template: '<button field [disabled]="disabled()" (click)="open()">{{ text() }}</button>',
  styles: ':host { display: flex; }',
})
export class SearchSelect extends FieldControl<Item | Item[]> {
  readonly items = input<Item[] | undefined>([]);
  /** The keys that tell items apart, and that show them. */
  readonly itemValue = input('value');
  readonly itemText = input('label');
  readonly multiple = input(false, { transform: booleanAttribute });
  /** The text of the button that leaves nothing chosen. */
  readonly limpar = input<string>();
  /** What was searched for: without a result, and with one. */
  readonly searchFail = output<string>();
  readonly searchSuccess = output<string>();
  readonly adding = signal(false);

  private readonly panel = contentChild(TemplateRef);
  private readonly screen = inject(Screen);
  private readonly lines = computed(() => (this.items() ?? []).map((item) => this.line(item)));
  private readonly chosen = computed(() => [this.value() ?? []].flat().map((item) => this.line(item)));
  protected readonly text = computed(() =>
    this.chosen()
      .map(({ text }) => text)
      .join(', '),
  );
  private readonly source = new Search(this.lines, (text, found) =>
    (found ? this.searchSuccess : this.searchFail).emit(text),
  );

  search(text: string) {
    this.source.run(text);
  }

  protected read(value: unknown) {
    return (value || null) as Item | null;
  }

  protected async open() {
    this.adding.set(false);
    this.source.text.set('');
    const chosen = await this.screen.show(list, {
      titulo: this.label(),
      search: this.source,
      chosen: this.chosen(),
      multiple: this.multiple(),
      limpar: this.limpar(),
      panel: this.panel(),
      adding: this.adding,
    });
    if (chosen) this.change(this.multiple() ? chosen : (chosen[0] ?? null));
    this.touch();
  }

  private line(item: Item): Line<Item> {
    return { item, id: String(item[this.itemValue()]), text: String(item[this.itemText()] ?? '') };
  }
}
