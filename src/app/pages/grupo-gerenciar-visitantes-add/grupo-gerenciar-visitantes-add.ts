import { Component, inject, input, signal } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type PessoaGrupo } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { saverComRegra } from '../../widgets/grupo/regra';
import { EscolhaPessoa, type ModosDeEscolha, type PessoaEscolhida } from '../../widgets/pessoa/escolha-pessoa';

/** Whoever is picked or registered becomes a visitor of the group at once. Closes with the group's visitors. */
@Component({
  selector: 'page-grupo-gerenciar-visitantes-add',
  imports: [ComponentsModule, EscolhaPessoa],
  templateUrl: 'grupo-gerenciar-visitantes-add.html',
})
export class GrupoGerenciarVisitantesAddPage {
  readonly idGrupo = input<Id>(0);

  readonly modos: ModosDeEscolha = {
    ninguem: 'Nenhum Visitante Selecionado',
    selecionar: { rotulo: 'Selecionar Visitante', config: 120, busca: { isVisitante: true }, filiais: true },
    criar: {
      rotulo: 'Criar Visitante',
      config: 119,
      form: 'APP_GRU_VISIT',
      idPessoaTipo: 5,
      titulo: 'Adicionar Visitante',
    },
  };
  readonly pessoa = signal<PessoaEscolhida | undefined>(undefined);
  /** Asked for once the person has been added. */
  readonly visitantes = reading(null, () => this.grupoProvider.getVisitantesGrupo(this.idGrupo()), {
    later: true,
    ready: (visitantes) => this.concluir(visitantes),
    refused: () => this.concluir(),
  });
  readonly close = pageCloser<PessoaGrupo[]>();
  readonly save = saverComRegra();
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);

  async criar({ id: idPessoa }: PessoaEscolhida) {
    if (await this.save(() => this.grupoProvider.criarVisitante(this.idGrupo(), { idPessoa }))) this.visitantes.start();
  }

  private concluir(visitantes?: PessoaGrupo[]) {
    void this.screen.toast('Visitante adicionado com sucesso!');
    this.close(visitantes);
  }
}
