import { Component, inject, input, output } from '@angular/core';
import funnel from 'ionicons/funnel.svg';
import { AppHeader } from '../app-header';
import { ComponentsModule } from '../components';

/** The funnel at the end of a list's header. A filter that is applied starts at the list's top. */
@Component({
  selector: 'botao-filtro',
  imports: [ComponentsModule],
  template: '<header-button label="Filtrar" [icon]="funnel" [disabled]="disabled()" (click)="tap()" />',
})
export class BotaoFiltro<T> {
  readonly disabled = input(false);
  /** Asks the person for a filter; gives none when they left without applying one. */
  readonly filtrar = input.required<() => Promise<T | false | null | undefined>>();
  readonly aplicado = output<T>();
  protected readonly funnel = funnel;
  private readonly header = inject(AppHeader);

  protected async tap() {
    const filtro = await this.filtrar()();
    if (!filtro) return;
    this.header.toTop();
    this.aplicado.emit(filtro);
  }
}
