import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { memberCode } from '../../device/member-code';
import { Scanner } from '../../device/scanner';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { pagedReading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { EventoProvider } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { ListaInscritos } from '../../widgets/evento/lista-inscritos';

/** An event's check-in desk: finds a registrant by name or by their code. */
@Component({
  selector: 'page-evento-gerenciar',
  imports: [ComponentsModule, ListaInscritos, PipesModule],
  templateUrl: 'evento-gerenciar.html',
})
export class EventoGerenciarPage {
  readonly idEvento = input<Id>('');

  readonly inscritosList = pagedReading(
    null,
    (paginacao, q) => this.eventoProvider.getInscritosFiltro({ q }, paginacao, this.idEvento()),
    { later: true, minText: 1, shortText: 'clear', cancel: 'nothing', searching: 'clear', key: 'id' },
  );
  readonly isPWA = instituicaoConstants.IS_PWA;
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly scanner = inject(Scanner);
  private readonly eventoProvider = inject(EventoProvider);

  constructor() {
    this.inscritosList.clear();
  }

  buscarInscritos() {
    return this.screen.open('EventoGerenciarInscritoListPage', { idEvento: this.idEvento() });
  }

  async leitor() {
    const scan = await this.scanner.scan();
    const code = memberCode(scan.text);
    if (code) await this.inscritosList.search(String(code.busca));
    else console.warn('Error', scan.state === 'read' ? 'unreadable code' : scan);
  }
}
