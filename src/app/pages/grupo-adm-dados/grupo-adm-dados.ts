import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { today } from '../../base/dates';
import { type Id, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { closingSaver, pageCloser } from '../../screen/page';
import { reading, unanswered } from '../../screen/reading';
import { type GrupoCadastro, GrupoProvider } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { campo, textoObrigatorio } from '../../widgets/fields/field-control';
import { phoneDigits } from '../../widgets/fields/mask';

const ddiPadrao = '+55';

/** The master data of a group, ministry or class. Without an id it registers a new one. */
@Component({
  selector: 'page-grupo-adm-dados',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'grupo-adm-dados.html',
})
export class GrupoAdmDadosPage implements OnInit {
  readonly id = input<Id | null>();
  readonly tipo = input<Id>('1');
  readonly termos = computed(() => (mesmoId(this.tipo(), 1) ? 'grupos' : 'ministerios'));

  readonly tipoList = reading(null, () => this.grupoProvider.getGruposTipos(this.tipo()));
  readonly hierarquiaList = reading(null, () => this.grupoProvider.getGrupoHierarquia());
  readonly grupoCicloList = reading(null, () => this.grupoProvider.getGrupoCiclos());
  readonly faltam = unanswered(this.tipoList, this.hierarquiaList, this.grupoCicloList);
  readonly statusList = [
    { id: 1, rotulo: 'Ativo' },
    { id: 2, rotulo: 'Inativo' },
    { id: 3, rotulo: 'Cancelado' },
  ];
  readonly grupo = reading('Carregando', () => this.grupoProvider.buscarGrupo(this.id()!), {
    later: true,
    ready: (grupo) => this.preencher(grupo),
  });

  readonly form = new FormGroup({
    tipo: campo<Id>(Validators.required),
    nome: textoObrigatorio(),
    idStatus: campo<Id>(Validators.required),
    dataCriacao: campo(Validators.required),
    limitePessoas: campo<number | string>(),
    idGrupoHierarquia: campo<Id>(),
    telCelular: campo(),
    telResidencial: campo(),
    email: campo(Validators.email),
    idGrupoCiclo: campo<Id>(),
  });
  readonly ddiCelular = signal(ddiPadrao);
  readonly ddiResidencial = signal(ddiPadrao);

  readonly close = pageCloser<unknown>();
  readonly save = closingSaver();
  private readonly grupoProvider = inject(GrupoProvider);

  ngOnInit() {
    if (this.id()) return this.grupo.start();
    this.form.patchValue({ idStatus: 1, dataCriacao: today() });
    this.form.controls.idStatus.disable();
  }

  async onSubmit() {
    const valores = this.form.getRawValue();
    await this.save(
      () =>
        this.grupoProvider.salvarGrupo({
          ...valores,
          telCelular: phoneDigits(this.form.controls.telCelular),
          telResidencial: phoneDigits(this.form.controls.telResidencial),
          email: valores.email ?? '',
          id: this.id() || null,
          ddiCelular: this.ddiCelular(),
          ddiResidencial: this.ddiResidencial(),
        }),
      this.id() ? 'Dados atualizados com sucesso!' : 'Cadastro realizado com sucesso!',
    );
  }

  private preencher(grupo: GrupoCadastro) {
    this.ddiCelular.set(grupo.ddiTelCelular || ddiPadrao);
    this.ddiResidencial.set(grupo.ddiTelResidencial || ddiPadrao);
    this.form.reset({ ...grupo, tipo: grupo.idGrupoTipo });
  }
}
