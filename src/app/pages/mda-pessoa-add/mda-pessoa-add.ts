import { Component, computed, inject, input, linkedSignal, type OnInit, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import search from 'ionicons/search.svg';
import { type Id, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { closingSaver, pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { diasDaSemana } from '../../services/grupo-tipo';
import { type DadosVinculo, type Mda, MdaProvider, type MdaVinculos, type Vinculo } from '../../services/mda';
import { ComponentsModule } from '../../widgets/components';
import { campo, textoObrigatorio } from '../../widgets/fields/field-control';
import { outraPessoa } from '../../widgets/mda/abas-mda';

/** Links a person with a mentor or a disciple, or changes such a link. */
@Component({
  selector: 'page-mda-pessoa-add',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'mda-pessoa-add.html',
  styles: `
    .escolhida {
      padding: 4px 16px 12px;
    }
    preload-image {
      width: 96px;
      margin-inline: auto;
    }
    h2 {
      margin: 8px 0 0;
      font-size: 1.125rem;
      font-weight: 600;
      text-transform: capitalize;
    }
  `,
})
export class MdaPessoaAddPage implements OnInit {
  /** Whose link it is. */
  readonly pessoa = input<{ id: Id }>();
  readonly mda = input<Mda>();
  readonly mdaVinculo = input<Vinculo>();

  readonly edit = computed(() => Boolean(this.mda()?.id));
  readonly outra = linkedSignal(() => (this.edit() ? outraPessoa(this.mda()!, this.mdaVinculo()) : undefined));
  readonly form = new FormGroup({
    data: textoObrigatorio(),
    vinculo: new FormControl<Vinculo | ''>('', { nonNullable: true, validators: Validators.required }),
    observacao: new FormControl<string | null>(''),
    horarioInicio: campo(),
    diaSemana: campo<Id>(),
    frequenciaDias: campo<Id>(),
    idMdaTipo: campo<Id>(),
  });
  readonly tipoList = reading(null, () => this.mdaProvider.getEncontroTipo(), { ready: () => this.mudarTipo() });
  readonly comHorario = signal(false);
  readonly diaSemanaList = diasDaSemana.map((rotulo, i) => ({ valor: `${i + 1}`, rotulo }));
  readonly frequenciaDiasList = [
    { valor: '7', rotulo: '1 Semana' },
    { valor: '14', rotulo: '2 Semanas' },
    { valor: '30', rotulo: '1 Mês' },
  ];
  readonly search = search;
  readonly close = pageCloser<MdaVinculos>();
  readonly save = closingSaver();
  private readonly screen = inject(Screen);
  private readonly mdaProvider = inject(MdaProvider);

  ngOnInit() {
    const mda = this.mda();
    if (!mda?.id) return;
    this.form.reset({ ...mda, data: mda.created_at?.slice(0, 10), vinculo: this.mdaVinculo() });
    this.form.controls.vinculo.disable();
  }

  async selecionarPessoa() {
    const pessoa = await this.screen.open('BuscarPessoaPage');
    if (pessoa) this.outra.set(pessoa);
  }

  mudarTipo(id = this.form.value.idMdaTipo) {
    const tipo = this.tipoList.rows().find((um) => mesmoId(um.id, id));
    if (tipo) this.mudarRequirido(Number(tipo.hasHorario) === 1);
  }

  private mudarRequirido(comHorario: boolean) {
    const { horarioInicio, diaSemana, frequenciaDias } = this.form.controls;
    for (const control of [horarioInicio, diaSemana, frequenciaDias]) {
      control.setValidators(comHorario ? Validators.required : null);
      if (comHorario) control.updateValueAndValidity();
      else control.reset();
    }
    this.comHorario.set(comHorario);
  }

  async onSubmit() {
    if (this.form.invalid) return;
    const dados: DadosVinculo = {
      ...this.form.getRawValue(),
      id: this.mda()?.id || undefined,
      cadastroRealizado: false,
      pessoaA: this.pessoa(),
      pessoaB: this.outra(),
    };
    await this.save(() => this.mdaProvider.salvarVinculo(dados), 'Vinculo criado com sucesso!');
  }
}
