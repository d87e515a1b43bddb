import { Component, inject, input, output } from '@angular/core';
import qrCode from 'ionicons/qr-code.svg';
import { Scanner } from '../../device/scanner';
import { ComponentsModule } from '../components';
import type { Searchable } from '../lists/list-search';

/** Searches registrants by a text, or by their member's code. */
@Component({
  selector: 'busca-inscrito',
  imports: [ComponentsModule],
  template: `
    <ion-searchbar [list]="list()" placeholder="Buscar Inscrito" />
    <ion-button fill="clear" (click)="leitor()" [attr.aria-label]="'QR Code' | translate">
      <ion-icon slot="icon-only" [icon]="qrCode" aria-hidden="true" />
    </ion-button>
  `,
  styles: ':host { display: flex; align-items: center; } ion-button { --padding-start: 4px; --padding-end: 8px; }',
})
export class BuscaInscrito {
  readonly list = input.required<Searchable>();
  readonly scanCancelled = output();
  protected readonly qrCode = qrCode;
  private readonly scanner = inject(Scanner);

  async leitor() {
    const code = await this.scanner.member(() => this.scanCancelled.emit());
    if (code) this.list().search(String(code.busca));
  }
}
