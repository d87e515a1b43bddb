import { Component, inject, input, output } from '@angular/core';
import checkmarkCircle from 'ionicons/checkmark-circle.svg';
import more from 'ionicons/ellipsis-vertical.svg';
import scan from 'ionicons/scan.svg';
import type { PagedList } from '../../base/paged-list';
import { mesmoId } from '../../base/values';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { type CultoAgenda, CultpProvider, type Encarregado, presente } from '../../services/culto';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { rowActions } from '../../widgets/lists/row-actions';

/** The card of the people on duty. Who manages rosters sets their right to scan, or takes them off. */
@Component({
  selector: 'culto-encarregados',
  imports: [ComponentsModule],
  templateUrl: 'encarregados.html',
  styleUrl: '../../widgets/culto/culto.css',
  styles: `
    [slot='marca'] {
      vertical-align: -0.125em;
      color: var(--verde);
    }
    [slot='end'] {
      margin-inline-start: 8px;
      font-size: 1.25rem;
    }
  `,
})
export class Encarregados {
  readonly lista = input.required<PagedList<Encarregado, 'encarregados'>>();
  readonly minhaFuncao = input<CultoAgenda['minhaFuncaoCulto']>();
  readonly chamada = output();
  protected readonly admEscala = inject(UserProvider).isAdmEscala();
  protected readonly icones = { checkmarkCircle, more, scan };
  protected readonly mesmoId = mesmoId;
  protected readonly presente = presente;
  private readonly screen = inject(Screen);
  private readonly cultoProvider = inject(CultpProvider);
  private readonly actions = rowActions();
  private readonly save = saver();

  async detalhes(encarregado: Encarregado) {
    if (!this.admEscala) return;
    await this.actions.options([
      { text: 'Leitura QR Code', run: () => this.configuracao(encarregado) },
      { text: 'Remover', destructive: true, run: () => this.remover(encarregado) },
    ]);
  }

  private async configuracao({ id }: Encarregado) {
    const pode = await this.screen.decide(
      'Habilitar configuração?',
      'Pode ler QR Code de participantes para dar presença?',
    );
    if (!pode) return;
    const salvar = () => this.cultoProvider.salvarPermissaoLeituraQrCode(id, pode === 'yes');
    const errorToast = () => void this.screen.toast('Erro ao salvar configuração');
    if (!(await this.save.inTurn(null, salvar, errorToast))) return;
    void this.screen.toast('Configuração salva com sucesso');
    await this.lista().reload();
  }

  private async remover(encarregado: Encarregado) {
    const remover = () => this.cultoProvider.removerPessoa(encarregado);
    await this.lista().changing(async () => {
      if (await this.actions.remove(encarregado.pessoa?.nome ?? '', remover))
        this.lista().remove(({ id }) => mesmoId(id, encarregado.id));
    });
  }
}
