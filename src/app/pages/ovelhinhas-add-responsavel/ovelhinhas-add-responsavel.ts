import { Component, computed, inject, input, signal } from '@angular/core';
import { Validators } from '@angular/forms';
import { now } from '../../base/dates';
import { refused } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { Scanner } from '../../device/scanner';
import { closingSaver, pageCloser, saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import {
  type Anos,
  type Familiar,
  OvelhinhasProvider,
  type ParticipanteOvelhinha,
  type Recado,
} from '../../services/ovelhinhas';
import { ComponentsModule } from '../../widgets/components';
import { checkForm } from '../../widgets/fields/app-field';
import { campo } from '../../widgets/fields/field-control';

/** What the guardian is to the child. */
const parentescos = [
  { id: 2, label: 'Pai' },
  { id: 1, label: 'Mãe' },
  { id: 6, label: 'Tio(a)' },
  { id: 13, label: 'Irmão(ã)' },
  { id: 5, label: 'Avô(ó)' },
  { id: 18, label: 'Bisavô(ó)' },
  { id: 7, label: 'Primo(a)' },
  { id: 15, label: 'Padrasto / Madrasta' },
  { id: 10, label: 'Cunhado(a)' },
  { id: 17, label: 'Não Informado' },
];

/** Chooses a guardian: who takes a child out, who brings children in, or a further one for a dependant. */
@Component({
  selector: 'page-ovelhinhas-add-responsavel',
  imports: [ComponentsModule],
  templateUrl: 'ovelhinhas-add-responsavel.html',
})
export class OvelhinhasAddResponsavelPage {
  readonly isSaida = input(false);
  readonly participante = input<ParticipanteOvelhinha>();
  readonly idReuniao = input<Id>();
  /** The class; for a further guardian, the dependant. */
  readonly idOvelhinha = input<Id>();
  readonly idade = input<Anos>();
  readonly reCheck = input(false);
  readonly idInstituicaoFiltro = input<Id | null>();
  readonly selecionandoResponsavelByOvelhinha = input<boolean>();

  readonly novoResponsavel = computed(() => this.selecionandoResponsavelByOvelhinha() !== undefined);
  readonly pessoa = signal<Familiar | undefined>(undefined);
  readonly idParentescoSelecionado = campo<Id>(Validators.required);
  readonly parentescos = parentescos;
  readonly concluir = closingSaver();
  readonly close = pageCloser<object | true>();
  private readonly save = saver();
  /** Those of a try that failed: this guardian's next one starts with them, so that nobody is registered twice. */
  private dependentes: Familiar[] = [];
  private readonly scanner = inject(Scanner);
  private readonly screen = inject(Screen);
  private readonly ovelhinhasProvider = inject(OvelhinhasProvider);

  async selecionarPessoa() {
    const pessoa = await this.screen.open('BuscarPessoaPage', {
      buscarGeral: true,
      dependenteOvelhinha: this.participante()?.id_participante ?? '',
      idInstituicaoFiltroOvelhinha: this.idInstituicaoFiltro(),
    });
    this.escolher(pessoa);
  }

  async criarParticipante() {
    const pessoa = await this.screen.open('OvelhinhasEditarFamiliarPage', {
      pessoa: {},
      addResponsavel: true,
      selecionandoResponsavelByOvelhinha: this.novoResponsavel(),
    });
    // A creation that hung for long doesn't take the place of whoever was picked since.
    if (!this.pessoa()?.id) this.escolher(pessoa);
  }

  async saida() {
    // A copy: the meeting's own row changes only with what the platform lists.
    const participante = {
      ...this.participante(),
      data_check_out: now(),
      id_pessoa_saida: this.pessoa()?.id,
    };
    await this.concluir(() => this.ovelhinhasProvider.saidaParticipante(this.idReuniao(), participante));
  }

  async addDependentes() {
    const responsavel = this.pessoa()?.id;
    const pessoas = await this.screen.open('OvelhinhasAddDependentesPage', {
      idade: this.idade(),
      idDependente: responsavel,
      dependentes: this.dependentes,
    });
    if (!pessoas) return;
    this.dependentes = pessoas;
    const inscricao = { responsavel, idOvelhinha: this.idOvelhinha(), idReuniao: this.idReuniao(), pessoas };
    const inscrever = async () => {
      const vinculo = await this.ovelhinhasProvider.salvarVinculoDependentes(responsavel, pessoas);
      return refused(vinculo) ? vinculo : this.ovelhinhasProvider.addParticipantesReuniao(inscricao);
    };
    if (await this.save('Salvando', inscrever, 'toast')) this.close(true);
  }

  async salvarNovoResponsavel() {
    const pessoa = this.pessoa();
    const idParentesco = this.idParentescoSelecionado.value;
    if (!checkForm(this.idParentescoSelecionado) || !pessoa || !idParentesco) return;
    await this.concluir(() =>
      this.ovelhinhasProvider.salvarVinculoDependentes(this.idOvelhinha(), [{ idParentesco, id: pessoa.id }]),
    );
  }

  async leitor() {
    const codigo = await this.scanner.member();
    if (!codigo) return;
    const avisar = ({ title = '', message }: Recado) => this.screen.alert(title, message, 'Ok');
    const salvo = await this.save(
      'Imprimindo',
      () => this.ovelhinhasProvider.reCheckIn(codigo.busca, this.idReuniao()),
      avisar,
    );
    if (!salvo) return;
    this.close(true);
    await avisar(salvo.reply);
  }

  private escolher(pessoa: Familiar | undefined) {
    if (!pessoa) return;
    // Whoever is linked to a child may collect it.
    const anterior = this.pessoa();
    if (anterior && !mesmoId(pessoa.id, anterior.id)) this.dependentes = [];
    this.pessoa.set(pessoa);
    this.idParentescoSelecionado.markAsUntouched();
  }
}
