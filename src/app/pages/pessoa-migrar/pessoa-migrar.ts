import { Component, computed, inject, input, signal } from '@angular/core';
import { type AbstractControl, FormGroup, Validators } from '@angular/forms';
import { type Pessoa, PessoaProvider } from '../../services/pessoa';
import { type Id, mesmoId } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';
import { anyLost } from '../../widgets/lists/sem-resposta';
import { levaGrupos, migracao, temFuncao } from './migracao';

/** A disabled field is neither checked nor sent: so is each one that the screen doesn't show. */
function usar(campo: AbstractControl, sim: boolean) {
  if (sim) campo.enable();
  else campo.disable();
}

/** Changes a person's type: a visitor becomes a member. Closes with true once it is done. */
@Component({ selector: 'page-pessoa-migrar', imports: [ComponentsModule], templateUrl: 'pessoa-migrar.html' })
export class PessoaMigrarPage {
  readonly pessoa = input<Partial<Pessoa>>({});

  readonly tipoList = reading(null, () => this.pessoaProvider.getTipoPessoa());
  readonly subTipoList = reading(null, () => this.pessoaProvider.getSubtipoPessoa(this.idTipo()!), {
    later: true,
    ready: (lista) => usar(this.form.controls.subtipo, lista.length > 0),
  });
  /** Until the platform has answered, nobody knows whether the type needs a subtype. */
  readonly subtiposConhecidos = computed(() => ['ready', 'refused'].includes(this.subTipoList.state()));
  readonly cargoList = reading(null, () => this.pessoaProvider.getPessoaFuncao());
  readonly historicoList = reading(null, () => this.pessoaProvider.getTipoOcorrencia());
  readonly perdidas = anyLost(() => [this.tipoList, this.subTipoList, this.cargoList, this.historicoList]);
  readonly grupos = signal<{ idGrupo: Id }[]>([]);
  readonly form = new FormGroup({
    tipo: campo<Id>(Validators.required),
    subtipo: campo<Id>(Validators.required),
    funcao: new FormGroup({ cargo: campo<Id>(), dataCargo: campo() }),
    historico: new FormGroup({
      historico: campo<Id>(Validators.required),
      dataHistorico: campo(Validators.required),
      observacaoHistorico: campo(),
    }),
  });
  readonly criarHistorico = signal(false);
  private readonly idTipo = signal<Id | null>(null);
  readonly tipoSelecionado = computed(() => this.tipoList.rows().find(({ id }) => mesmoId(id, this.idTipo())));
  readonly mostrarGrupo = computed(() => levaGrupos(this.pessoa().idPessoaTipo, this.idTipo()));
  readonly mostrarFuncao = computed(() => temFuncao(this.idTipo()));
  readonly close = pageCloser<true>();
  readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly pessoaProvider = inject(PessoaProvider);

  constructor() {
    const { subtipo, funcao, historico } = this.form.controls;
    for (const campo of [subtipo, funcao, historico]) usar(campo, false);
  }

  mudarTipo(id: Id) {
    const { subtipo, funcao } = this.form.controls;
    this.idTipo.set(id);
    usar(funcao, this.mostrarFuncao());
    subtipo.reset();
    usar(subtipo, false);
    this.subTipoList.set(undefined);
    void this.subTipoList.again();
  }

  historico(criar: boolean) {
    usar(this.form.controls.historico, criar);
    this.criarHistorico.set(criar);
  }

  async selecionarGrupo() {
    const { id: idPessoa = '', idPessoaTipo: idTipoPessoa = '' } = this.pessoa();
    const grupos = await this.screen.open('PessoaMigrarGruposPage', { idPessoa, idTipoPessoa });
    if (grupos) this.grupos.set(grupos);
  }

  async onSubmit() {
    const grupos = this.mostrarGrupo() ? this.grupos() : [];
    const dados = migracao(this.pessoa().id, this.form.value, grupos);
    if (!(await this.save('Salvando', () => this.pessoaProvider.migrarCadastro(dados)))) return;
    void this.screen.toast('Migração realizada com sucesso!');
    this.close(true);
  }
}
