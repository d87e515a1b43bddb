import { booleanAttribute, Component, computed, ElementRef, inject, input, output, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { addIcons } from 'ionicons';
import arrowBack from 'ionicons/arrow-back.svg';
import { dialogName } from '../screen/page';
import { TranslatePipe, Translator } from '../base/translator';

/** A page's header: the way back, the title, and whatever the page puts at its end (slot "end"). */
@Component({
  selector: 'app-header',
  imports: [IonButton, IonButtons, IonHeader, IonIcon, IonTitle, IonToolbar, TranslatePipe],
  template: `
    <ion-header>
      <ion-toolbar color="primary">
        @if (!semVoltar()) {
          <ion-buttons slot="start">
            <ion-button #arrow (click)="back.emit()" [attr.aria-label]="'Voltar' | translate">
              <ion-icon slot="icon-only" name="arrow-back" aria-hidden="true" />
            </ion-button>
          </ion-buttons>
        }
        <ion-title>
          <h1>{{ nome() }}</h1>
        </ion-title>
        <ng-content select="[slot=end]" />
      </ion-toolbar>
      <ng-content />
    </ion-header>
  `,
  styles: `
    :host {
      display: contents;
    }
    /* Large text takes a second line. */
    h1 {
      display: -webkit-box;
      overflow: hidden;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 2;
      margin: 0;
      font: inherit;
      line-height: 1.2;
      white-space: normal;
    }
    /* An institution's words come as they are written inside a sentence. */
    h1::first-letter {
      text-transform: uppercase;
    }
  `,
})
export class AppHeader {
  /** The title as a key of the translation tables. */
  readonly titulo = input<string>();
  /** The title as it is: a name, a word of the institution. */
  readonly texto = input<string>();
  readonly semVoltar = input(false, { transform: booleanAttribute });
  readonly back = output();
  private readonly arrow = viewChild<unknown, ElementRef<HTMLElement>>('arrow', { read: ElementRef });
  private readonly translator = inject(Translator);
  protected readonly nome = computed(() => this.texto() ?? this.translator.instant(this.titulo() ?? ''));

  constructor() {
    addIcons({ arrowBack });
    dialogName(this.nome);
    // The keyboard starts at the way back, unless the page has given the focus to something else.
    const modal = inject(IonModalToken, { optional: true });
    modal?.addEventListener('ionModalDidPresent', () => {
      if (!modal.contains(document.activeElement))
        this.arrow()?.nativeElement.shadowRoot?.querySelector('button')?.focus();
    });
  }
}
