import { Component, computed, inject, input, linkedSignal, signal, type OnInit } from '@angular/core';
import { FormGroup, Validators, type AbstractControl } from '@angular/forms';
import camera from 'ionicons/camera.svg';
import { calendarDay } from '../../base/dates';
import { refused } from '../../base/service-client';
import { type Id, soDigitos } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { closingSaver, pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { type Familiar, OvelhinhasProvider } from '../../services/ovelhinhas';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { checkForm } from '../../widgets/fields/app-field';
import { campo } from '../../widgets/fields/field-control';
import { nascimentoValido } from '../../widgets/ovelhinhas/regras';

/** What the person is to the guardian. */
const parentescos = [
  { id: 3, label: 'Filho(a)' },
  { id: 7, label: 'Primo(a)' },
  { id: 8, label: 'Sobrinho(a)' },
  { id: 9, label: 'Enteado(a)' },
  { id: 10, label: 'Cunhado(a)' },
  { id: 13, label: 'Irmão(a)' },
  { id: 16, label: 'Neto(a)' },
  { id: 19, label: 'Bisneto(a)' },
  { id: 17, label: 'Não Informado' },
];

const necessidades = [
  {
    nome: 'especial',
    label: 'Necessidades Especiais',
    dica: 'Digite as necessidades especiais',
    message: 'As necessidades especiais devem ser informadas',
  },
  {
    nome: 'alimenticia',
    label: 'Necessidades Alimenticia',
    dica: 'Digite as necessidades alimentícias',
    message: 'As necessidades alimentícias devem ser informadas',
  },
] as const;

const validateMaxDate = ({ value }: AbstractControl) =>
  !value || nascimentoValido(value) ? null : { validateMaxDate: true };

/** Creates or edits a dependant, or creates a guardian. */
@Component({
  selector: 'page-ovelhinhas-editar-familiar',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'ovelhinhas-editar-familiar.html',
  styleUrl: 'ovelhinhas-editar-familiar.css',
})
export class OvelhinhasEditarFamiliarPage implements OnInit {
  readonly pessoa = input<Partial<Familiar> | '' | null>();
  /** With `addFamiliar`, whom the new person is linked to. */
  readonly responsavel = input<Id>();
  readonly addFamiliar = input(false);
  readonly addResponsavel = input(false);
  readonly selecionandoResponsavelByOvelhinha = input<boolean>();

  readonly registro = computed(() => this.pessoa() || {});
  readonly foto = linkedSignal(() => this.registro().foto);
  readonly pedeCpf = inject(UserProvider).hasConfig(229);
  readonly ddiTelCelular = signal<string | null | undefined>('+55');
  /** A disabled control is neither shown nor checked. */
  readonly form = new FormGroup({
    nome: campo(Validators.required),
    cpf: campo(Validators.required),
    idParentesco: campo<Id>(),
    nascimento: campo(Validators.required, validateMaxDate),
    especial: campo(Validators.required),
    alimenticia: campo(Validators.required),
    email: campo(),
    telefone: campo(),
  });
  readonly necessidades = necessidades;
  readonly parentescos = parentescos;
  readonly camera = camera;
  readonly save = closingSaver('toast');
  /** A stored person's new photo is stored at once: `soFoto` hands it back when the form wasn't saved. */
  readonly close = pageCloser<Familiar & { soFoto?: true }>(() => {
    const registro = this.registro() as Familiar;
    return registro.id && this.foto() !== registro.foto ? { ...registro, foto: this.foto(), soFoto: true } : undefined;
  });
  /** Who was saved by a try whose link then failed: the next try changes that person, and creates no second one. */
  private salva?: Familiar;
  private readonly screen = inject(Screen);
  private readonly ovelhinhasProvider = inject(OvelhinhasProvider);

  ngOnInit() {
    const { cpf, idParentesco, email, telefone } = this.form.controls;
    this.form.patchValue({ ...this.registro(), nascimento: calendarDay(this.registro().nascimento) });
    for (const { nome } of necessidades) this.checkNecessidades(nome, Boolean(this.registro()[nome]));
    if (!this.pedeCpf) cpf.disable();
    if (this.addResponsavel()) {
      email.setValidators([Validators.required, Validators.email]);
      telefone.setValidators(Validators.required);
    } else if (!this.selecionandoResponsavelByOvelhinha()) idParentesco.setValidators(Validators.required);
    for (const control of [idParentesco, email, telefone]) control.updateValueAndValidity();
  }

  checkNecessidades(nome: 'especial' | 'alimenticia', ligada: boolean) {
    this.form.controls[nome].reset({ value: (ligada && this.registro()[nome]) || null, disabled: !ligada });
  }

  async alterarFoto() {
    const pessoa = { id: this.salva?.id ?? this.registro().id, nome: this.registro().nome, foto: this.foto() };
    const foto = await this.screen.open('PessoaFotoPage', { pessoa });
    if (!foto) return;
    this.foto.set(foto);
    void this.screen.toast('Foto atualizada com sucesso!');
  }

  async onSubmit() {
    if (checkForm(this.form)) await this.save(() => this.salvar());
  }

  private async salvar() {
    const { nome, cpf, ...valores } = this.form.getRawValue();
    const { id, idCuidados } = { ...this.registro(), ...this.salva };
    const { idParentesco, telefone } = valores;
    const contato = { isResponsavel: true, telCelular: soDigitos(telefone), ddiTelCelular: this.ddiTelCelular() };
    const salva = await this.ovelhinhasProvider.updatePessoa({
      ...valores,
      ...(this.addResponsavel() && contato),
      id,
      idCuidados,
      nome: nome!,
      foto: this.foto() ?? null,
      // Also where it isn't asked for, or a stored one would be erased.
      cpf: soDigitos(cpf),
    });
    if (refused(salva)) return salva;
    this.salva = { ...salva, idParentesco };
    if (!this.addFamiliar()) return this.salva;
    const vinculo = await this.ovelhinhasProvider.salvarVinculoDependentes(this.responsavel(), [
      { id: salva.id, idParentesco },
    ]);
    return refused(vinculo) ? vinculo : this.salva;
  }
}
