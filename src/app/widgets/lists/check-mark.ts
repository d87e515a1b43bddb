import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import checkmarkCircle from 'ionicons/checkmark-circle.svg';
import ellipseOutline from 'ionicons/ellipse-outline.svg';

/** The mark at a row's end: an empty circle, or a green check. It only asks for the change; its tap is not the row's. */
@Component({
  selector: 'check-mark',
  imports: [IonIcon],
  template: `
    <button
      type="button"
      role="checkbox"
      [attr.aria-label]="nome()"
      [attr.aria-checked]="on()"
      [attr.aria-disabled]="on() && final()"
      (click)="tap($event)"
    >
      <ion-icon [icon]="on() ? icons.checkmarkCircle : icons.ellipseOutline" aria-hidden="true" />
    </button>
  `,
  styles: `
    :host {
      margin-inline: 0 -8px;
    }
    button {
      display: flex;
      padding: 14px 10px;
      border-radius: 12px;
      background: none;
      color: var(--texto-suave);
      font-size: 32px;
    }
    [aria-checked='true'] {
      color: var(--verde);
    }
  `,
})
export class CheckMark {
  /** What is marked, for a screen reader. */
  readonly nome = input.required<string>();
  readonly on = input.required<boolean>();
  /** Once on, it can't be taken back. */
  readonly final = input(false);
  readonly flip = output();
  protected readonly icons = { checkmarkCircle, ellipseOutline };

  protected tap(event: Event) {
    event.stopPropagation();
    if (!(this.on() && this.final())) this.flip.emit();
  }
}
