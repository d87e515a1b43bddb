import { Component, computed, input, linkedSignal } from '@angular/core';

/** A picture in a box whose size is settled before it arrives. */
@Component({
  selector: 'preload-image',
  template: `<img
      [src]="src()"
      [alt]="alt()"
      [title]="title()"
      loading="lazy"
      (load)="loaded.set(true)"
    /><ng-content />`,
  host: { '[class.img-loaded]': 'loaded()', '[style.aspect-ratio]': 'aspect()' },
  styles: `
    :host {
      display: block;
      position: relative;
      isolation: isolate;
      width: 100%;
      overflow: hidden;
      background: var(--superficie);
    }
    :host(.img-loaded) {
      background: none;
    }
    :host(.avatar-image) {
      border-radius: var(--raio);
    }
    img {
      position: absolute;
      inset: 0;
      z-index: -1;
      width: 100%;
      height: 100%;
      object-fit: cover;
      opacity: 0;
      transition: opacity 0.2s;
    }
    :host(.img-loaded) img {
      opacity: 1;
    }
  `,
})
export class PreloadImageComponent {
  readonly src = input<string | null>('');
  /** Width and height units of the box. */
  readonly ratio = input({ w: 1, h: 1 });
  readonly alt = input('');
  readonly title = input('');
  protected readonly loaded = linkedSignal({ source: this.src, computation: () => false });
  protected readonly aspect = computed(() => `${this.ratio().w} / ${this.ratio().h}`);
}
