import { Directive, effect, ElementRef, inject, input } from '@angular/core';
import { loadFrame } from '../../device/frames';
import { PlayButton } from '../../device/play-button';

/** A page or player from outside, in its sandbox: <iframe [address]="url" [title]="nome"></iframe>. */
@Directive({ selector: 'iframe[address]' })
export class FrameDirective {
  readonly address = input.required<string | null | undefined>();

  constructor() {
    const frame = inject<ElementRef<HTMLIFrameElement>>(ElementRef).nativeElement;
    const playButton = inject(PlayButton);
    effect((onCleanup) => {
      const loaded = loadFrame(frame, this.address());
      const button = loaded && playButton.insteadOf(frame);
      if (!loaded || button) frame.removeAttribute('src');
      frame.style.display = button ? 'none' : '';
      if (!button) return;
      frame.after(button);
      onCleanup(() => button.remove());
    });
  }
}
