import { Component, computed, effect, inject, input, type OnInit } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { calendarDay, writtenTime } from '../../base/dates';
import { rowsOf } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Acompanhamento, AcompanhamentoProvider, horarios } from '../../services/acompanhamento';
import { UserProvider } from '../../services/user';
import { AcompanhamentoEscolha } from '../../widgets/acompanhamento/acompanhamento-escolha';
import { AcompanhamentoPeriodo } from '../../widgets/acompanhamento/acompanhamento-periodo';
import { camposDoPeriodo, obrigatorio, validateAllFormFields } from '../../widgets/acompanhamento/formulario';
import { acoesDe, ehRestrito, getIdAcompanhamento, porId } from '../../widgets/acompanhamento/regras';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';

const detalhes = ['idAcompanhamentoStatus', 'restrito', 'descricao', ...Object.keys(camposDoPeriodo())];

/**
 * The details of a follow-up or an appointment: new, edited or forwarded. A new follow-up goes on to its participants
 * and responsibles, and gives true once they have saved it; everything else is saved here, and gives what has changed.
 */
@Component({
  selector: 'page-acompanhamento-add',
  imports: [AcompanhamentoEscolha, AcompanhamentoPeriodo, ComponentsModule],
  templateUrl: 'acompanhamento-add.html',
})
export class AcompanhamentoAddPage implements OnInit {
  readonly acompanhamento = input<Acompanhamento>();
  /** The record is forwarded, not edited. */
  readonly isAcompanhamento = input(false);
  readonly form = new FormGroup({
    tipo: new FormControl<string | null>('0', Validators.required),
    titulo: campo(),
    idCategoria: campo<Id>(Validators.required),
    idAcompanhamentoOperacao: campo<Id>(Validators.required),
    idAcompanhamentoStatus: campo<Id>(Validators.required),
    restrito: new FormControl<Id | null>('0', Validators.required),
    ...camposDoPeriodo(),
    descricao: campo(),
  });
  readonly dadosBasicos = reading('Carregando', () => this.acompanhamentoProvider.getDadosBasicos());
  readonly categoriaList = computed(() => rowsOf(this.dadosBasicos()?.categorias));
  /** The status that an edit keeps is shown, though the form doesn't offer it to other records. */
  readonly statusList = computed(() => {
    const oferecidos = rowsOf(this.dadosBasicos()?.status);
    const { idAcompanhamentoStatus: id, status: nome } = this.acompanhamento() ?? {};
    return this.emAberto() && id && nome && !porId(oferecidos, id) ? [...oferecidos, { id, nome }] : oferecidos;
  });
  readonly acaoList = computed(() => acoesDe(this.categoriaList(), this.idCategoria()));
  readonly duracao = computed(() => porId(this.acaoList(), this.idAcao())?.duracaoPrevista);
  readonly compromisso = computed(() => this.tipo() === '1');
  readonly salvaAqui = computed(() => this.compromisso() || this.edicao());
  /** The edit of an open record keeps what the form doesn't offer, such as the status of a rescheduling. */
  readonly emAberto = computed(() => this.edicao() && mesmoId(this.acompanhamento()?.tipo, 1));
  readonly obrigatorio = obrigatorio;
  readonly close = pageCloser<Partial<Acompanhamento> | true>();

  private readonly tipo = toSignal(this.form.controls.tipo.valueChanges);
  private readonly idCategoria = toSignal(this.form.controls.idCategoria.valueChanges);
  private readonly idAcao = toSignal(this.form.controls.idAcompanhamentoOperacao.valueChanges);
  private readonly edicao = computed(() => Boolean(this.acompanhamento()) && !this.isAcompanhamento());
  /** Locks category and action; the next one all else but the title. */
  private readonly disabled = computed(() => this.edicao() && !this.usuario.hasConfig(214));
  private readonly disabledCompromisso = computed(() => this.edicao() && !this.usuario.hasConfig(213));
  private readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly usuario = inject(UserProvider);
  private readonly acompanhamentoProvider = inject(AcompanhamentoProvider);

  constructor() {
    const { tipo, idCategoria } = this.form.controls;
    tipo.valueChanges.subscribe(() => this.changeTipo());
    idCategoria.valueChanges.subscribe(() => idCategoria.dirty && this.changeAcao());
    effect(() => {
      const travada = this.disabled() || !this.acaoList().length;
      this.form.controls.idAcompanhamentoOperacao[travada ? 'disable' : 'enable']({ emitEvent: false });
    });
  }

  ngOnInit() {
    const registro = this.acompanhamento();
    if (registro?.id) this.carregarForm(registro);
    if (this.disabled()) this.form.controls.idCategoria.disable();
    if (this.disabledCompromisso()) for (const nome of detalhes) this.form.get(nome)?.disable();
  }

  onSubmit() {
    if (validateAllFormFields(this.form)) void (this.salvaAqui() ? this.salvar() : this.proximo());
  }

  /** An appointment needs none of a follow-up's four choices. */
  private changeTipo() {
    const { idCategoria, idAcompanhamentoOperacao, idAcompanhamentoStatus, restrito } = this.form.controls;
    for (const control of [idCategoria, idAcompanhamentoOperacao, idAcompanhamentoStatus, restrito]) {
      control.setValidators(this.compromisso() ? null : Validators.required);
      control.updateValueAndValidity();
    }
  }

  /** Only the action is sent: one that stayed would take the record back to its former category. */
  private changeAcao() {
    if (!porId(this.acaoList(), this.idAcao())) this.form.controls.idAcompanhamentoOperacao.reset();
  }

  private carregarForm(registro: Acompanhamento) {
    const { idCategoria, idAcompanhamentoOperacao, idAcompanhamentoStatus, titulo, descricao } = registro;
    this.form.patchValue({ tipo: idCategoria ? '0' : '1', titulo, descricao });
    if (idCategoria) this.form.patchValue({ idCategoria, idAcompanhamentoOperacao, idAcompanhamentoStatus });
    // An appointment has no such field to show, yet it is sent: an edit must not make its details public.
    if (ehRestrito(registro)) this.form.patchValue({ restrito: '1' });
    if (!this.edicao()) return;
    this.form.patchValue({
      dataHora_data: calendarDay(registro.datahora),
      dataHora_hora: writtenTime(registro.datahora),
      dataHoraFim_data: calendarDay(registro.dataHoraFim),
      dataHoraFim_hora: writtenTime(registro.dataHoraFim),
    });
  }

  private async proximo() {
    const anterior = this.acompanhamento();
    const criado = await this.screen.open('AcompanhamentoAddPartPage', {
      acompanhamento: { ...this.form.getRawValue(), idAcompanhamentoPai: anterior && getIdAcompanhamento(anterior) },
      participantes: anterior?.participantes,
      isAcompanhamento: this.isAcompanhamento(),
    });
    if (criado) this.close(true);
  }

  /** The form's value in the fields of a record, with the names of what was chosen. */
  private comoRegistro(): Partial<Acompanhamento> {
    const form = this.form.getRawValue();
    const { titulo, descricao, restrito, idCategoria, idAcompanhamentoOperacao, idAcompanhamentoStatus } = form;
    return {
      ...{ titulo, descricao, restrito, idCategoria, idAcompanhamentoOperacao, idAcompanhamentoStatus },
      ...horarios(form),
      categoria: porId(this.categoriaList(), idCategoria)?.titulo,
      acao: porId(this.acaoList(), idAcompanhamentoOperacao)?.nome,
      status: porId(this.statusList(), idAcompanhamentoStatus)?.nome,
    };
  }

  private async salvar() {
    const provider = this.acompanhamentoProvider;
    const enviado = this.comoRegistro();
    const { acompanhamento } = provider.tratarConteudo(this.form.getRawValue(), [], []);
    const dados = { ...acompanhamento, id: this.acompanhamento()?.id ?? '' };
    const salvo = await this.save('Carregando', () =>
      this.compromisso() ? provider.salvarCompromissoDetalhes(dados) : provider.salvarAcompanhamentoDetalhes(dados),
    );
    if (!salvo) return;
    // The reply may name only some of it: what it leaves out is as it was sent.
    const campos = [enviado, salvo.reply?.acompanhamento ?? {}].flatMap((parte) => Object.entries(parte));
    this.close(Object.fromEntries(campos.filter(([, valor]) => valor != null)));
    void this.screen.toast(this.compromisso() ? 'Compromisso salvo com sucesso' : 'Acompanhamento salvo com sucesso');
  }
}
