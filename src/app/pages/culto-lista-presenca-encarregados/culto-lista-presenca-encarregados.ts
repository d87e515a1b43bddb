import { Component, inject, input } from '@angular/core';
import qrCode from 'ionicons/qr-code.svg';
import { refused } from '../../base/service-client';
import type { Id } from '../../base/values';
import { Scanner } from '../../device/scanner';
import { earlierSaves, optimisticRows, pageCloser, saver } from '../../screen/page';
import { pagedReading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { CultpProvider, type Encarregado, presente } from '../../services/culto';
import { ComponentsModule } from '../../widgets/components';
import { parseBarCode } from '../../widgets/culto/codigo';
import { PessoaSwitch } from '../../widgets/lists/pessoa-switch';

/** The attendance of the people on duty, by switch or by badge. */
@Component({
  selector: 'page-culto-lista-presenca-encarregados',
  imports: [ComponentsModule, PessoaSwitch],
  template: `
    <app-header titulo="Encarregado" (back)="close()">
      <header-button slot="end" label="Leitura QR Code" [icon]="qrCode" (click)="leitor()" />
      <ion-toolbar><ion-searchbar [list]="encarregadoList" placeholder="Buscar Encarregado" /></ion-toolbar>
    </app-header>
    <ion-content>
      <div>
        @for (linha of presencas(); track linha.row) {
          <pessoa-switch [pessoa]="linha.row.pessoa ?? { nome: '' }" [on]="linha.on">
            {{ linha.row.pessoaFuncoesEspec?.funcao }}
          </pessoa-switch>
        }
      </div>
      <list-end [list]="encarregadoList" />
    </ion-content>
  `,
})
export class CultoListaPresencaEncarregadosPage {
  /** The occurrence's record. */
  readonly id = input<Id>(0);
  readonly idCulto = input<Id>('');
  readonly dataInicio = input('');
  private readonly nome = () => `encarregados/${this.id()}`;
  private anteriores?: Promise<unknown>;
  /** How many marks the platform has taken. */
  private salvas = 0;
  readonly encarregadoList = pagedReading('Carregando', async (paginacao, q) => {
    await (this.anteriores ??= earlierSaves(this.nome()));
    const antes = this.salvas;
    const ler = () => this.cultoProvider.getEncarregados({ q }, paginacao, this.id(), true);
    const pagina = await ler();
    // It may tell of the time before a mark that was saved meanwhile.
    return antes === this.salvas ? pagina : ler();
  });
  readonly presencas = optimisticRows(
    this.encarregadoList.rows,
    presente,
    (row, on) => this.changePresenca(row, on),
    this.nome,
  );
  readonly close = pageCloser();
  protected readonly qrCode = qrCode;
  private readonly screen = inject(Screen);
  private readonly scanner = inject(Scanner);
  private readonly cultoProvider = inject(CultpProvider);
  private readonly save = saver();

  async leitor() {
    const cracha = parseBarCode((await this.scanner.scan()).text) as { C?: unknown } | null | undefined;
    if (!cracha) return;
    if (!(await this.save.inTurn(null, () => this.cultoProvider.setPresencaBarcode(cracha.C, this.id()), 'toast')))
      return;
    void this.screen.toast('Presença salva com sucesso!');
    await this.encarregadoList.again(null);
  }

  private async changePresenca({ id }: Encarregado, on: boolean) {
    const reply = await this.cultoProvider.confirmarPresenca({ id, presenca: on ? '1' : '0' });
    if (refused(reply)) return reply;
    this.salvas++;
    void this.screen.toast('Presença salva com sucesso!');
    return reply;
  }
}
