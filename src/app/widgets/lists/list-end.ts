import { afterRenderEffect, Component, type ElementRef, input, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import type { ListState } from '../../base/paged-list';
import { TranslatePipe } from '../../base/translator';
import { heldBack } from '../../screen/top-first';
import { SemRegistroComponent } from './sem-registro';
import { SemResposta } from './sem-resposta';

/** A reading, or a paged list. */
type Source = { state(): ListState; rows(): unknown[]; empty(): boolean; message?(): string | undefined } & (
  { more(): boolean; next(): unknown } | { again(): unknown }
);

/**
 * The foot of a reading or a paged list: tells that it is on its way, lost, refused or without rows, and brings the
 * next page when the person comes near. A page's own words for "none" go inside; those for a refusal, in slot "refused".
 */
@Component({
  selector: 'list-end',
  imports: [IonButton, SemRegistroComponent, SemResposta, TranslatePipe],
  template: `
    <div #near></div>
    @switch (list().state()) {
      @case ('loading') {
        <p role="status" class="girando">{{ 'Carregando' | translate }}...</p>
      }
      @case ('lost') {
        @if (list().rows().length) {
          <ion-button fill="clear" (click)="retry()">{{ 'Tentar novamente' | translate }}</ion-button>
        } @else {
          <sem-resposta (tentar)="retry()" />
        }
      }
      @case ('refused') {
        <ng-content select="[slot=refused]"
          ><sem-resposta [motivo]="list().message?.()" (tentar)="retry()"
        /></ng-content>
      }
    }
    @if (list().empty()) {
      <ng-content><sem-registro /></ng-content>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      padding: 0 16px;
      text-align: center;
    }
    /* Reaches up into the rows, so that the next page is on its way before their end shows. */
    div {
      position: absolute;
      bottom: 0;
      width: 1px;
      height: 400px;
      visibility: hidden;
    }
    p {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 8px;
      margin: 0;
      padding: 16px 0;
      color: var(--texto-suave);
    }
  `,
})
export class ListEnd {
  readonly list = input.required<Source>();
  private readonly near = viewChild.required<ElementRef<HTMLElement>>('near');

  constructor() {
    // A new observer reports at once: pages follow each other until they fill the screen, however tall it is.
    afterRenderEffect((onCleanup) => {
      const list = this.list();
      if (!('next' in list) || heldBack()) return;
      const lost = list.state() === 'lost';
      if (!lost && !(list.state() === 'ready' && list.more())) return;
      // What was lost is not asked for over and over: the person comes back to the foot, or presses the button.
      let wait = lost;
      const observer = new IntersectionObserver((entries) => {
        // A busy phone hears of several changes at once.
        if (entries.at(-1)!.isIntersecting && !wait) void list.next();
        wait = false;
      });
      observer.observe(this.near().nativeElement);
      onCleanup(() => observer.disconnect());
    });
  }

  protected retry() {
    const list = this.list();
    void ('next' in list ? list.next() : list.again());
  }
}
