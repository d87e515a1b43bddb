import { Component, inject, input, signal } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { GrupoProvider } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { EscolhaPessoa, type ModosDeEscolha, type PessoaEscolhida } from '../../widgets/pessoa/escolha-pessoa';

/** Links a person to a meeting as an occasional visitor. Closes with true once that is saved. */
@Component({
  selector: 'page-grupo-gerenciar-esporadico-add',
  imports: [ComponentsModule, EscolhaPessoa],
  template: `
    <app-header titulo="Adicionar Esporádico" (back)="close()" />
    <ion-content>
      <escolha-pessoa [modos]="modos" [(pessoa)]="pessoa" />
      @if (pessoa(); as pessoa) {
        <ion-card class="ion-padding">
          <ion-button class="btn-zanthe" expand="block" [disabled]="save.busy()" (click)="salvar(pessoa.id)">
            {{ 'Salvar' | translate }}
          </ion-button>
        </ion-card>
      }
    </ion-content>
  `,
})
export class GrupoGerenciarEsporadicoAddPage {
  readonly idReuniao = input<Id>('');

  readonly modos: ModosDeEscolha = {
    ninguem: 'Nenhuma Esporádico Selecionada',
    selecionar: { rotulo: 'Selecionar Esporádico', config: 120, busca: { buscarGeral: true } },
    criar: {
      rotulo: 'Criar Esporádico',
      config: 119,
      form: 'APP_GRU_ESPOR',
      idPessoaTipo: 5,
      titulo: 'Adicionar Esporádico',
    },
  };
  readonly pessoa = signal<PessoaEscolhida | undefined>(undefined);
  readonly close = pageCloser<true>();
  readonly save = saver();
  private readonly grupoProvider = inject(GrupoProvider);

  async salvar(id: Id) {
    if (await this.save(null, () => this.grupoProvider.criarEsporadico(this.idReuniao(), id))) this.close(true);
  }
}
