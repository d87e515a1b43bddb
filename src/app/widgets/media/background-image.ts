import { Component, input, linkedSignal, signal } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';

/** A box with a picture behind its content. An earlier picture stays until the next one has loaded. */
@Component({
  selector: 'background-image',
  imports: [IonSpinner],
  template: `
    <img [src]="src()" alt="" loading="lazy" (load)="show()" />
    <div class="overlay"></div>
    @if (!loaded()) {
      <ion-spinner name="bubbles" aria-hidden="true" />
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
    ion-spinner {
      position: absolute;
      inset: 0;
      margin: auto;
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
