import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '../../base/translator';
import { firstCrop, move, side, zoom } from './crop';

const arrows: Record<string, [number, number]> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

/** Cuts a square out of a picture: one finger moves the square, two zoom. */
@Component({
  selector: 'photo-cropper',
  imports: [TranslatePipe],
  template: `
    <div #frame class="picture" [style.transform]="placed()"></div>
    <div
      class="square"
      role="application"
      tabindex="0"
      [attr.aria-label]="'Parte escolhida da foto: mova com as setas' | translate"
      [style]="square()"
      (keydown)="key($event)"
    ></div>
  `,
  styleUrl: 'photo-cropper.css',
  host: {
    '[style.aspect-ratio]': 'picture().width / picture().height',
    '[style.width]': 'width()',
    '[style.scale]': 'mirrorX() + " " + mirrorY()',
    '(pointerdown)': 'touch($event)',
    '(pointermove)': 'drag($event)',
    '(pointerup)': 'fingers.delete($event.pointerId)',
    '(pointercancel)': 'fingers.delete($event.pointerId)',
  },
})
export class PhotoCropper {
  readonly picture = input.required<HTMLCanvasElement>();
  /** -1: mirrored left to right, or top to bottom. */
  readonly mirrorX = input(1);
  readonly mirrorY = input(1);

  private readonly crop = linkedSignal(() => firstCrop(this.picture().width, this.picture().height));
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly frame = viewChild.required<ElementRef<HTMLElement>>('frame');
  protected readonly fingers = new Map<number, PointerEvent>();

  /** All of the picture is on the screen, with the buttons beneath it. */
  protected readonly width = computed(() => `min(100%, ${(52 * this.picture().width) / this.picture().height}dvh)`);
  protected readonly placed = computed(() => {
    const { x, y, zoom } = this.crop();
    return `scale(${zoom}) translate(${(-100 * x.view) / x.length}%, ${(-100 * y.view) / y.length}%)`;
  });
  protected readonly square = computed(() => {
    const { x, y, zoom } = this.crop();
    const share = (length: number, of: number) => `${(100 * zoom * length) / of}%`;
    return {
      left: share(x.square - x.view, x.length),
      top: share(y.square - y.view, y.length),
      width: share(side(this.crop()), x.length),
    };
  });

  constructor() {
    afterRenderEffect(() => this.frame().nativeElement.replaceChildren(this.picture()));
  }

  zoom(factor: number) {
    this.crop.update((crop) => zoom(crop, factor));
  }

  reset() {
    this.crop.set(firstCrop(this.picture().width, this.picture().height));
  }

  /** What the square shows. */
  cut() {
    const { x, y } = this.crop();
    const size = side(this.crop());
    const canvas = document.createElement('canvas');
    canvas.width = canvas.height = Math.round(size);
    const half = canvas.width / 2;
    const context = canvas.getContext('2d')!;
    context.translate(half, half);
    context.scale(this.mirrorX(), this.mirrorY());
    context.drawImage(this.picture(), x.square, y.square, size, size, -half, -half, 2 * half, 2 * half);
    return canvas;
  }

  protected touch(event: PointerEvent) {
    this.host.setPointerCapture(event.pointerId);
    this.fingers.set(event.pointerId, event);
  }

  protected drag(event: PointerEvent) {
    const before = this.fingers.get(event.pointerId);
    if (!before) return;
    const other = [...this.fingers.values()].find(({ pointerId }) => pointerId !== event.pointerId);
    this.fingers.set(event.pointerId, event);
    if (other) this.zoom(distance(event, other) / Math.max(1, distance(before, other)));
    else this.move(event.clientX - before.clientX, event.clientY - before.clientY);
  }

  protected key(event: KeyboardEvent) {
    const by = arrows[event.key];
    if (!by) return;
    event.preventDefault();
    this.move(by[0] * 8, by[1] * 8);
  }

  /** By so much on the screen. */
  private move(dx: number, dy: number) {
    const { x, zoom } = this.crop();
    const scale = x.length / zoom / this.host.clientWidth;
    this.crop.update((crop) => move(crop, dx * scale * this.mirrorX(), dy * scale * this.mirrorY()));
  }
}

function distance(a: PointerEvent, b: PointerEvent) {
  return Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY);
}
