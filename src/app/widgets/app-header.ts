import { booleanAttribute, Component, computed, ElementRef, inject, input, output, viewChild } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { dialogName } from '../screen/page';
import { TranslatePipe, Translator } from '../base/translator';
import { comMaiuscula } from '../base/values';

/**
 * A page's header: the way back, the title, and whatever the page puts at its end (slot "end"). Plain elements: the
 * framework's would be seven components for every opening to wait for. A new tab, search or filter in it starts at the
 * page's top.
 */
@Component({
  selector: 'app-header',
  imports: [TranslatePipe],
  template: `
    <div class="barra ion-color ion-color-primary">
      @if (!semVoltar()) {
        <button #arrow type="button" (click)="back.emit()" [attr.aria-label]="'Voltar' | translate">
          <svg viewBox="0 0 24 24" aria-hidden="true"><path d="M11.5 5 4.5 12l7 7M5 12h14.5" /></svg>
        </button>
      }
      <h1>{{ comMaiuscula() }}</h1>
      <ng-content select="[slot=end]" />
    </div>
    <ng-content />
  `,
  // A segment's `ionSelect`, unlike its `ionChange`, also tells of a tab that the page itself has chosen.
  host: { role: 'banner', '(ionSelect)': 'toTop()', '(ionInput)': 'toTop()', '(ionChange)': 'changed($event)' },
  styles: `
    :host {
      position: relative;
      z-index: 10;
      order: -1;
      box-shadow:
        0 2px 4px -1px rgb(0 0 0 / 0.2),
        0 2px 8px rgb(0 0 0 / 0.2);
    }
    .barra {
      display: flex;
      align-items: center;
      box-sizing: content-box;
      min-height: 56px;
      padding: var(--ion-safe-area-top, 0) calc(4px + var(--ion-safe-area-right, 0px)) 0
        calc(4px + var(--ion-safe-area-left, 0px));
      background: var(--ion-color-base);
      color: var(--ion-color-contrast);
    }
    button {
      flex: none;
      width: 48px;
      height: 48px;
      padding: 12px;
      border-radius: 50%;
      outline-offset: -3px;
      background: none;
      color: inherit;
    }
    button:active {
      background: rgba(var(--ion-color-contrast-rgb), 0.24);
    }
    svg {
      display: block;
      fill: none;
      stroke: currentColor;
      stroke-linecap: round;
      stroke-linejoin: round;
      stroke-width: 2.25;
    }
    /* Large text takes a second line, and a long word still fits beside the buttons. */
    h1 {
      display: -webkit-box;
      flex: 1;
      overflow: hidden;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 2;
      margin: 4px 4px 4px 20px;
      font-size: min(1.125rem, 6vw);
      font-weight: 600;
      line-height: 1.2;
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
  private readonly arrow = viewChild<ElementRef<HTMLElement>>('arrow');
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly translator = inject(Translator);
  protected readonly nome = computed(() => this.texto() ?? this.translator.instant(this.titulo() ?? ''));
  protected readonly comMaiuscula = computed(() => comMaiuscula(this.nome()));

  constructor() {
    dialogName(this.nome);
    // The keyboard starts at the way back, unless the page has given the focus to something else.
    const modal = inject(IonModalToken, { optional: true });
    modal?.addEventListener('ionModalDidPresent', () => {
      if (!modal.contains(document.activeElement)) this.arrow()?.nativeElement.focus();
    });
  }

  toTop() {
    void this.host.parentElement?.querySelector('ion-content')?.scrollToTop();
  }

  /** A search bar tells of a change only as it loses the focus, to a tap on a row, say. */
  protected changed({ target }: Event) {
    if ((target as Element).matches('ion-radio-group')) this.toTop();
  }
}
