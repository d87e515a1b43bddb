import { NgTemplateOutlet } from '@angular/common';
import {
  afterNextRender,
  Component,
  computed,
  type ElementRef,
  input,
  linkedSignal,
  signal,
  type Signal,
  type TemplateRef,
  viewChild,
} from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import checkmark from 'ionicons/checkmark.svg';
import { pageCloser } from '../../screen/page';
import { TranslatePipe } from '../../base/translator';
import { AppHeader } from '../app-header';
import { ListSearch } from '../lists/list-search';
import type { Line, Search } from './search';
import { SemRegistroComponent } from '../lists/sem-registro';

/** A long list over the whole screen, to choose from. Only the lines in sight exist. */
@Component({
  selector: 'search-list',
  imports: [
    AppHeader,
    IonButton,
    IonFooter,
    IonIcon,
    IonSearchbar,
    IonToolbar,
    ListSearch,
    NgTemplateOutlet,
    SemRegistroComponent,
    TranslatePipe,
  ],
  templateUrl: 'search-list.html',
  styleUrl: 'search-list.css',
})
export class SearchList<T> {
  readonly titulo = input('');
  readonly search = input.required<Search<T>>();
  readonly chosen = input<Line<T>[]>([]);
  readonly multiple = input(false);
  /** The text of the button that leaves nothing chosen. */
  readonly limpar = input<string>();
  /** Stands in place of the lines while it is asked for. */
  readonly panel = input<TemplateRef<unknown>>();
  readonly adding = input<Signal<boolean>>(signal(false));
  readonly close = pageCloser<T[]>();

  protected readonly marked = linkedSignal(() => this.chosen());
  protected readonly lines = computed(() => this.search().found());
  /** Two lines of text fit, however large the person has them. */
  protected readonly height = 3.5 * parseFloat(getComputedStyle(document.documentElement).fontSize);
  protected readonly checkmark = checkmark;
  private readonly top = signal(0);
  protected readonly first = computed(() => Math.max(0, Math.floor(this.top() / this.height) - 4));
  protected readonly inSight = computed(() =>
    this.lines().slice(this.first(), this.first() + Math.ceil(window.innerHeight / this.height) + 8),
  );
  private readonly list = viewChild.required<ElementRef<HTMLElement>>('list');

  constructor() {
    afterNextRender(() => this.showChosen(this.list().nativeElement));
  }

  /** The list opens at what is chosen, as soon as it has a height. */
  private showChosen(list: HTMLElement) {
    const chosen = this.lines().findIndex((line) => this.isMarked(line));
    const observer = new ResizeObserver(() => {
      if (!list.clientHeight) return;
      list.scrollTop = (chosen - 2) * this.height;
      observer.disconnect();
    });
    observer.observe(list);
  }

  protected scroll() {
    this.top.set(this.list().nativeElement.scrollTop);
  }

  protected isMarked({ id }: Line<T>) {
    return this.marked().some((line) => line.id === id);
  }

  protected choose(line: Line<T>) {
    if (!this.multiple()) this.close([line.item]);
    else if (this.isMarked(line)) this.marked.update((lines) => lines.filter(({ id }) => id !== line.id));
    else this.marked.update((lines) => [...lines, line]);
  }

  protected confirm() {
    this.close(this.marked().map(({ item }) => item));
  }
}
