import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { rowsOf } from '../../base/service-client';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import {
  type AcompanhamentoOperacao,
  AcompanhamentoProvider,
  type FiltroAcompanhamento,
} from '../../services/acompanhamento';
import { AcompanhamentoDias } from '../../widgets/acompanhamento/acompanhamento-dias';
import { acoesDe, porId } from '../../widgets/acompanhamento/regras';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';

/** Narrows the board by days, kind, category and action. The filter's person passes through. */
@Component({
  selector: 'page-acompanhamento-filtro',
  imports: [AcompanhamentoDias, ComponentsModule],
  templateUrl: 'acompanhamento-filtro.html',
})
export class AcompanhamentoFiltroPage implements OnInit {
  readonly filtro = input<FiltroAcompanhamento>();
  readonly form = new FormGroup({
    dataInicio: campo(),
    dataFim: campo(),
    tipo: campo(),
    idCategoria: campo<Id>(),
    idAcompanhamentoOperacao: new FormControl<Id | null>({ value: null, disabled: true }),
  });
  readonly dadosBasicos = reading('Carregando', () => this.acompanhamentoProvider.getDadosBasicos(), {
    ready: (): void => {
      const { idCategoria } = this.form.value;
      if (idCategoria) this.changeAcao(idCategoria);
    },
  });
  readonly categoriaList = computed(() => rowsOf(this.dadosBasicos()?.categorias));
  readonly acaoList = signal<AcompanhamentoOperacao[]>([]);
  readonly close = pageCloser<FiltroAcompanhamento>();
  private readonly acompanhamentoProvider = inject(AcompanhamentoProvider);

  ngOnInit() {
    this.form.reset(this.filtro() ?? {});
  }

  /** An action of another category would find nothing. */
  changeAcao(idCategoria: Id) {
    const acao = this.form.controls.idAcompanhamentoOperacao;
    const acoes = acoesDe(this.categoriaList(), idCategoria);
    this.acaoList.set(acoes);
    if (!acoes.length || (acao.value && !porId(acoes, acao.value))) acao.setValue('0');
    if (acoes.length) acao.enable();
    else acao.disable();
  }

  onSubmit() {
    const pessoa = this.filtro()?.pessoa;
    this.close({ ...this.form.getRawValue(), pessoa, idPessoa: pessoa?.id });
  }
}
