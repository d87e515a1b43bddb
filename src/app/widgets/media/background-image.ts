import { Component, input, linkedSignal, signal } from '@angular/core';

/** A box with a picture behind its content. An earlier picture stays until the next one has loaded. */
@Component({
  selector: 'background-image',
  template: `
    <img [src]="src()" alt="" loading="lazy" (load)="show()" />
    <div class="overlay"></div>
    @if (!loaded()) {
      <div class="bubbles"></div>
    }
    <ng-content />
  `,
  host: { '[class.img-loaded]': 'loaded()', '[style.background-image]': 'picture()' },
  styles: `
    :host {
      display: block;
      position: relative;
      isolation: isolate;
      height: 100%;
      background: center / contain no-repeat;
    }
    img,
    .overlay {
      position: absolute;
      inset: 0;
      z-index: -1;
      width: 100%;
      height: 100%;
    }
    img {
      visibility: hidden;
    }
    /* One element: the framework's spinner has twenty, in every row of a list. */
    .bubbles {
      position: absolute;
      inset: 0;
      width: 28px;
      height: 28px;
      margin: auto;
      border: 5px dotted;
      border-radius: 50%;
      mask: conic-gradient(transparent, black);
      animation: girar 1s steps(8) infinite;
    }
  `,
})
export class BackgroundImageComponent {
  readonly src = input<string | null>('');
  protected readonly loaded = linkedSignal({ source: this.src, computation: () => false });
  protected readonly picture = signal('');

  protected show() {
    this.picture.set(`url(${JSON.stringify(this.src())})`);
    this.loaded.set(true);
  }
}
