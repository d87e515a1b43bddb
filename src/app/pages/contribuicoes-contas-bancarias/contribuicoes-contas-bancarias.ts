import { Component, computed, inject, input } from '@angular/core';
import copy from 'ionicons/copy.svg';
import { Clipboard } from '../../device/clipboard';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { ContribuicoesProvider } from '../../services/contribuicoes';
import { ComponentsModule } from '../../widgets/components';
import { type CamposConta, ContaBancariaComponent } from '../../widgets/contribua/conta-bancaria';
import { DadosModule } from '../../widgets/contribua/dados';

interface Tela {
  nomenclaturas?: { nomenclatura_modo_transferencia?: string | null } | null;
  camposContasBancarias?: CamposConta | null;
}

/** The accounts that take a transfer. */
@Component({
  selector: 'page-contribuicoes-contas-bancarias',
  imports: [ComponentsModule, ContaBancariaComponent, DadosModule],
  templateUrl: 'contribuicoes-contas-bancarias.html',
  styles: `
    .link {
      display: flex;
      align-items: center;
      gap: 12px;
      width: 100%;
      min-height: 44px;
      outline-offset: -3px;
      text-decoration: none;
      text-transform: inherit;
    }
    span {
      flex: 1;
      display: -webkit-box;
      overflow: hidden;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 2;
    }
    ion-icon {
      font-size: 22px;
    }
  `,
})
export class ContribuicoesContasBancariasPage {
  /** JSON: which rows show, and what the transfer key is called. */
  readonly config = input<string | null>();
  readonly close = pageCloser();
  readonly contas = reading(null, () => this.contribuicoesProvider.getContasBancarias());
  protected readonly copy = copy;
  private readonly tela = computed(() => lerTela(this.config()));
  readonly campos = computed(() => this.tela().camposContasBancarias);
  readonly exibeChave = computed(() => !this.campos() || this.campos()!.exibirModoTransferencia);
  readonly modoTransferencia = computed(() => this.tela().nomenclaturas?.nomenclatura_modo_transferencia || 'Pix');
  private readonly screen = inject(Screen);
  private readonly clipboard = inject(Clipboard);
  private readonly contribuicoesProvider = inject(ContribuicoesProvider);

  /** As it came, not in the capitals that it is shown in: banks tell them apart. */
  async copiar(chave: string) {
    const copiada = await this.clipboard.copy(chave);
    void this.screen.toast(
      copiada ? 'Chave Pix copiada com sucesso' : 'Não foi possível concluir. Tente novamente.',
      4000,
    );
  }
}

function lerTela(config: string | null | undefined): Tela {
  try {
    return JSON.parse(config ?? '') ?? {};
  } catch {
    return {};
  }
}
