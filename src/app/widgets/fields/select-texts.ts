import { type AfterViewInit, Directive, effect, ElementRef, inject } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { type Id, mesmoId } from '../../base/values';
import { Translator } from '../../base/translator';

/** Every select has the same two buttons under its choices and its label over them, and takes "5" for the option 5. */
@Directive({ selector: 'ion-select' })
export class SelectTexts implements AfterViewInit {
  private readonly select = inject(IonSelect);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    const translator = inject(Translator);
    this.select.compareWith = (a: Id, b: Id) => a === b || mesmoId(a, b);
    effect(() => {
      this.select.cancelText = translator.instant('Cancelar');
      this.select.okText = translator.instant('Confirmar');
    });
  }

  ngAfterViewInit() {
    this.select.interfaceOptions = { header: this.host.getAttribute('aria-label'), ...this.select.interfaceOptions };
  }
}
