import { Component, computed, inject, input } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import type { PessoaGrupo } from '../../services/grupo';
import { PessoaProvider } from '../../services/pessoa';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';

/** Gives a visitor the type that the institution has set, and keeps them in the group. Closes with true when done. */
@Component({
  selector: 'page-grupo-migrar-visitante',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'grupo-migrar-visitante.html',
  styles: 'small { color: var(--texto-suave); }',
})
export class GrupoMigrarVisitantePage {
  readonly pessoa = input<PessoaGrupo>();
  readonly idGrupo = input<Id>(0);

  readonly configuracao = reading(null, () => this.pessoaProvider.buscarMigracaoConfiguracao());
  readonly definidos = computed(() => {
    const { tipoPessoa, tipoTipoPessoa, ocorrencia } = this.configuracao() ?? {};
    return [
      { label: 'Tipo Pessoa', id: tipoPessoa?.id, valor: tipoPessoa?.texto?.toUpperCase() },
      { label: 'Subtipo Pessoa', id: tipoTipoPessoa?.id, valor: tipoTipoPessoa?.nome },
      { label: 'Ocorrência', id: ocorrencia?.id, valor: ocorrencia?.nome },
    ];
  });
  readonly configurada = computed(() => this.definidos().every(({ id }) => id));
  readonly form = new FormGroup({ data: campo(Validators.required), observacaoOcorrencia: campo() });
  readonly close = pageCloser<true>();
  readonly save = saver();
  private readonly pessoaProvider = inject(PessoaProvider);

  async onSubmit() {
    if (!this.configurada()) return;
    const [idNovoTipo, novoTipoMembro, historico] = this.definidos().map(({ id }) => id);
    const { data, observacaoOcorrencia } = this.form.getRawValue();
    const migrar = () =>
      this.pessoaProvider.migrarCadastro({
        finalizado: '1',
        idNovoTipo,
        novoTipoMembro,
        tipoMigracao: 'tipo',
        funcao: {},
        pessoa: { id: this.pessoa()?.id },
        grupos: [{ idGrupo: this.idGrupo() }],
        dataHistorico: data,
        historico,
        anotacao: observacaoOcorrencia ?? '',
      });
    if (await this.save(null, migrar)) this.close(true);
  }
}
