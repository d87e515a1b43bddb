import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { type Id, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading, unanswered } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type FiltroGrupo, GrupoProvider } from '../../services/grupo';
import { diasDaSemana, tipoDeGrupo } from '../../services/grupo-tipo';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';

const duracaoDoAviso = 4000;

/** "TODOS" is no restriction. */
const escolhido = (valor: Id | null) => (Number(valor) === 0 ? null : valor);

/** Narrows a list of groups by weekday, type and region. Gives the new filter, or false. */
@Component({
  selector: 'page-grupo-filtro',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'grupo-filtro.html',
})
export class GrupoFiltroPage implements OnInit {
  readonly filtro = input<FiltroGrupo>();
  readonly tipo = input<Id>('1');
  readonly termos = computed(() => tipoDeGrupo(this.tipo()).termos);
  readonly diaSemanaList = ['TODOS', ...diasDaSemana].map((label, i) => ({ id: String(i), label }));
  readonly tipos = reading(null, () => this.grupoProvider.getGruposTipos(this.tipo()));
  readonly regioes = reading(null, () => this.grupoProvider.getGruposRegiao());
  readonly faltam = unanswered(this.tipos, this.regioes);
  readonly form = new FormGroup({ dia: campo<Id>(), tipo: campo<Id>(), regiao: campo<Id>() });
  readonly close = pageCloser<FiltroGrupo | false>();
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);

  ngOnInit() {
    this.form.reset(this.filtro() ?? {});
  }

  async onSubmit() {
    const { dia, tipo, regiao } = this.form.getRawValue();
    const filtro = { dia: escolhido(dia), tipo: escolhido(tipo), regiao: escolhido(regiao) };
    if (!filtro.tipo) return this.close(filtro);
    // The type may have been deactivated since it was chosen.
    const ativos = await this.tipos.again();
    if (!ativos) return;
    if (ativos.some(({ id }) => mesmoId(id, tipo))) return this.close(filtro);
    this.form.controls.tipo.setValue(null);
    await this.screen.toast(
      'Atenção! O tipo selecionado não está mais ativo. Por favor, escolha uma opção diferente.',
      duracaoDoAviso,
    );
  }
}
