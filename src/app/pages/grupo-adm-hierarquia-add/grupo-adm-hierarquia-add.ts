import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { type Id, mesmoId } from '../../base/values';
import { closingSaver, pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type HierarquiaFuncao, type PessoaGrupo } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';

/** Links a person to a role of a group's structure, or changes the link. */
@Component({
  selector: 'page-grupo-adm-hierarquia-add',
  imports: [ComponentsModule],
  templateUrl: 'grupo-adm-hierarquia-add.html',
  styles: '.funcao { text-transform: capitalize; } person-head ion-button { margin-bottom: 12px; }',
})
export class GrupoAdmHierarquiaAddPage {
  readonly funcao = input<HierarquiaFuncao>();
  readonly idGrupo = input<Id>('');
  private readonly vinculo = computed(() => this.funcao()?.hierarquiaGrupoFuncao);
  readonly pessoa = linkedSignal<PessoaGrupo | undefined>(() => {
    const pessoa = this.vinculo()?.pessoa;
    return pessoa?.id ? pessoa : undefined;
  });
  readonly mostrarReuniao = linkedSignal(() => mesmoId(this.vinculo()?.mostrarReuniao, 1));
  readonly exibirAppPortal = linkedSignal(() => mesmoId(this.vinculo()?.exibirAppPortal, 1));
  readonly close = pageCloser();
  readonly save = closingSaver();
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);

  async selecionarPessoa() {
    const pessoa = await this.screen.open('BuscarPessoaPage', { isVisitante: false });
    if (pessoa) this.pessoa.set(pessoa);
  }

  async onSubmit() {
    const [pessoa, funcao] = [this.pessoa(), this.funcao()];
    if (!pessoa || !funcao) return;
    const vinculo = {
      mostrarReuniao: this.mostrarReuniao() ? '1' : '0',
      exibirAppPortal: this.exibirAppPortal() ? '1' : '0',
      idPessoa: pessoa.id,
      pessoa,
    };
    await this.save(() => this.grupoProvider.salvarHierarquia(vinculo, this.idGrupo(), funcao.id));
  }
}
