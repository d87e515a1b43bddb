import { Directive, effect, ElementRef, inject, input } from '@angular/core';
import { loadFrame } from '../../device/frames';

/** A page or player from outside, in its sandbox: <iframe [address]="url" [title]="nome"></iframe>. */
@Directive({ selector: 'iframe[address]' })
export class FrameDirective {
  readonly address = input.required<string | null | undefined>();

  constructor() {
    const frame = inject<ElementRef<HTMLIFrameElement>>(ElementRef).nativeElement;
    effect(() => {
      if (!loadFrame(frame, this.address())) frame.removeAttribute('src');
    });
  }
}
