import { Component, inject, input, signal } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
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
  /** The platform has them: another try only asks for the list. */
  readonly adicionada = signal(false);
  readonly close = pageCloser<PessoaGrupo[]>();
  readonly save = saverComRegra();
  readonly reler = saver();
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);

  async criar({ id: idPessoa }: PessoaEscolhida) {
    const criar = () => this.grupoProvider.criarVisitante(this.idGrupo(), { idPessoa });
    if (!this.adicionada() && !(await this.save(criar))) return;
    this.adicionada.set(true);
    const lidos = await this.reler(null, async () => {
      const visitantes = await this.grupoProvider.getVisitantesGrupo(this.idGrupo());
      // A refused list takes nothing from the addition.
      return visitantes === false ? null : visitantes;
    });
    if (!lidos) return;
    void this.screen.toast('Visitante adicionado com sucesso!');
    this.close(lidos.reply ?? undefined);
  }
}
