import {
  booleanAttribute,
  Component,
  computed,
  contentChild,
  effect,
  inject,
  input,
  output,
  signal,
  TemplateRef,
  untracked,
} from '@angular/core';
import { Screen } from '../../screen/screen';
import { FieldButton } from './field-button';
import { FieldControl } from './field-control';
import { type Line, searchIn } from './search';

const list = () => import('./search-list').then((m) => m.SearchList<object>);

/**
 * One of many items, or several, from a list with a search: the value is the item itself, or the list of them. A
 * template inside the field can take the place of the list (`adding`) to add what a search missed.
 */
@Component({
  selector: 'search-select',
  imports: [FieldButton],
  template: '<button field [disabled]="disabled()" (click)="open()">{{ text() }}</button>',
  styles: `
    :host {
      display: flex;
    }
    /* The arrow of every field with a choice. */
    button::after {
      content: '';
      float: inline-end;
      margin: 0.6em 4px 0 8px;
      border: 5px solid transparent;
      border-top-color: #7d828f;
    }
  `,
})
export class SearchSelect extends FieldControl<object | object[]> {
  readonly items = input<object[] | undefined>([]);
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
  private readonly source = searchIn(this.lines);

  constructor() {
    super();
    effect(() => {
      const text = this.source.text();
      const report = this.source.found().length ? this.searchSuccess : this.searchFail;
      untracked(() => report.emit(text));
    });
  }

  search(text: string) {
    this.source.search(text);
  }

  protected read(value: unknown) {
    return (value || null) as object | null;
  }

  protected async open() {
    this.adding.set(false);
    this.search('');
    const chosen = await this.screen.show(list, {
      titulo: this.label(),
      search: this.source,
      chosen: this.chosen(),
      multiple: this.multiple(),
      limpar: this.limpar(),
      panel: this.panel(),
      adding: this.adding,
    });
    // Nothing before and nothing now is no change. The same item again is a choice: only a copy is told as one.
    if (chosen && (chosen.length || this.chosen().length))
      this.change(this.multiple() ? chosen : chosen[0] ? { ...chosen[0] } : null);
    this.touch();
  }

  private line(item: object): Line<object> {
    const { [this.itemValue()]: id, [this.itemText()]: text } = item as Record<string, unknown>;
    return { item, id: String(id), text: String(text ?? '') };
  }
}
