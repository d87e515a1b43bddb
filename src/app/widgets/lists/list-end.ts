import { afterRenderEffect, Component, type ElementRef, input, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import type { PagedList } from '../../base/paged-list';
import { TranslatePipe } from '../../base/translator';
import { SemRegistroComponent } from './sem-registro';

/**
 * The foot of a paged list: brings the next page when the person comes near it, and tells that rows are on their way,
 * that they were lost, or that there are none. A page's own words for "none" go inside.
 */
@Component({
  selector: 'list-end',
  imports: [IonButton, IonSpinner, SemRegistroComponent, TranslatePipe],
  template: `
    <div #near></div>
    @switch (list().state()) {
      @case ('loading') {
        <p role="status"><ion-spinner aria-hidden="true" />{{ 'Carregando' | translate }}...</p>
      }
      @case ('lost') {
        <ion-button fill="clear" (click)="list().next()">{{ 'Tentar novamente' | translate }}</ion-button>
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
      padding: 8px 16px;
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
      color: var(--texto-suave);
    }
  `,
})
export class ListEnd {
  readonly list = input.required<Pick<PagedList<unknown>, 'state' | 'more' | 'empty' | 'next'>>();
  private readonly near = viewChild.required<ElementRef<HTMLElement>>('near');

  constructor() {
    // A new observer reports at once: pages follow each other until they fill the screen, however tall it is.
    afterRenderEffect((onCleanup) => {
      const list = this.list();
      const lost = list.state() === 'lost';
      if (!lost && !(list.state() === 'ready' && list.more())) return;
      // What was lost is not asked for over and over: the person comes back to the foot, or presses the button.
      let wait = lost;
      const observer = new IntersectionObserver(([entry]) => {
        if (entry!.isIntersecting && !wait) void list.next();
        wait = false;
      });
      observer.observe(this.near().nativeElement);
      onCleanup(() => observer.disconnect());
    });
  }
}
