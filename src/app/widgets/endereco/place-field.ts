import { Component, ElementRef, inject, input, linkedSignal, output, resource, signal } from '@angular/core';
import locationOutline from 'ionicons/location-outline.svg';
import { wait } from '../../base/wait';
import { type Place, PlaceSearch, type Suggestion } from '../../device/place-search';
import { pageCover } from '../../screen/cover';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../components';

/** Searches for a place while the person types. Only one that was picked from the suggestions counts. */
@Component({
  selector: 'place-field',
  imports: [ComponentsModule],
  templateUrl: 'place-field.html',
  styleUrl: 'place-field.css',
  host: { '(keydown.arrowdown)': 'move($event, 1)', '(keydown.arrowup)': 'move($event, -1)' },
})
export class PlaceField {
  readonly text = input<string | null>();
  /** The place that counts now. */
  readonly place = input<Place>();
  /** Two-letter code of the country to search in; the whole world without it. */
  readonly country = input<string>();
  /** The picked place; undefined as soon as the text changes again. */
  readonly picked = output<Place | undefined>();

  protected readonly shown = linkedSignal(() => this.text() ?? '');
  protected readonly locationOutline = locationOutline;
  private readonly typed = signal('');
  private readonly places = inject(PlaceSearch);
  private readonly screen = inject(Screen);
  private readonly cover = pageCover();
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** For the newest text, as soon as the person pauses: an answer to an older one is dropped. */
  protected readonly found = resource({
    params: () => (this.typed().trim().length > 2 ? { text: this.typed(), country: this.country() } : undefined),
    loader: async ({ params, abortSignal }) => {
      await wait(300);
      if (abortSignal.aborted) return undefined;
      return this.screen.during(null, this.places.suggest(params.text, params.country));
    },
  });

  protected search(typed: string) {
    this.shown.set(typed);
    this.typed.set(typed);
    this.picked.emit(undefined);
  }

  protected async pick(suggestion: Suggestion) {
    const place = await this.cover('Carregando', this.places.find(suggestion));
    if (!place) return;
    this.shown.set(place.address);
    this.typed.set('');
    this.picked.emit(place);
  }

  /** The arrow keys go from the text to the suggestions and back. */
  protected move(event: Event, step: number) {
    const stops = [...this.host.querySelectorAll<HTMLElement>('textarea, .sugestao')];
    stops[stops.indexOf(document.activeElement as HTMLElement) + step]?.focus();
    event.preventDefault();
  }
}
