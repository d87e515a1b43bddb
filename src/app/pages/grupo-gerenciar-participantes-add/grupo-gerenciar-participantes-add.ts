import { Component, computed, effect, inject, input, linkedSignal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { refused } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type DadosParticipante, GrupoProvider, type ParticipanteGrupo } from '../../services/grupo';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { saverComRegra } from '../../widgets/grupo/regra';
import { EscolhaPessoa, type ModosDeEscolha, type PessoaEscolhida } from '../../widgets/pessoa/escolha-pessoa';

/**
 * Adds a member, or edits one. Whoever is picked or registered joins at once; "Salvar" sets the role and the right.
 * Closes with the group's members, if they have changed.
 */
@Component({
  selector: 'page-grupo-gerenciar-participantes-add',
  imports: [ComponentsModule, EscolhaPessoa],
  templateUrl: 'grupo-gerenciar-participantes-add.html',
})
export class GrupoGerenciarParticipantesAddPage {
  readonly idGrupo = input<Id>(0);
  readonly tipo = input<Id>('1');
  readonly participante = input<ParticipanteGrupo>();

  readonly modos: ModosDeEscolha = {
    ninguem: 'Nenhuma Pessoa Selecionada',
    selecionar: { rotulo: 'Selecionar Pessoa', config: 123, busca: { isVisitante: false }, filiais: true },
    criar: {
      rotulo: 'Criar Pessoa',
      config: 122,
      form: 'APP_GRU_MEMBRO',
      idPessoaTipo: 1,
      titulo: 'Adicionar Participante',
    },
  };
  readonly pessoa = linkedSignal<PessoaEscolhida | undefined>(() =>
    this.participante()?.id ? this.participante() : undefined,
  );
  readonly grupoCargos = reading('Carregando', () => this.grupoProvider.getGrupoCargoNovo(this.tipo()));
  readonly form = new FormGroup({
    idGrupoCargo: new FormControl<Id>('0', { nonNullable: true }),
    permissaoPortal: new FormControl(false, { nonNullable: true }),
  });
  readonly mostraPermissao = computed(() => this.usuario.hasConfig(106));
  readonly ocupada = computed(() => this.save.busy() || this.check.busy());
  readonly close = pageCloser<ParticipanteGrupo[]>(() => (this.participantes?.length ? this.participantes : undefined));
  private participantes?: ParticipanteGrupo[];
  /** A picked person's other groups are still to be asked about: "Salvar" is no way around a lost question. */
  private porConferir = false;
  private readonly save = saverComRegra();
  private readonly check = saver();
  private readonly screen = inject(Screen);
  private readonly usuario = inject(UserProvider);
  private readonly grupoProvider = inject(GrupoProvider);

  constructor() {
    effect(() => this.preencher(this.participante()));
  }

  async selecionada(pessoa: PessoaEscolhida) {
    this.porConferir = this.usuario.hasConfig(48) || this.usuario.hasConfig(191);
    if ((await this.conferir(pessoa)) && (await this.criar({ idPessoa: pessoa.id }))) this.manter(pessoa);
  }

  /** Whoever was a member already, perhaps added by another leader, keeps their role and right. */
  private manter(pessoa: PessoaEscolhida) {
    this.preencher(this.participantes?.find(({ id }) => mesmoId(id, pessoa.id)));
  }

  /** What the leader has chosen stays. */
  private preencher(participante: Partial<ParticipanteGrupo> = {}) {
    const { idGrupoCargo, permissaoPortal } = this.form.controls;
    if (idGrupoCargo.pristine) idGrupoCargo.setValue(participante.idGrupoCargo ?? '0');
    if (permissaoPortal.pristine) permissaoPortal.setValue(mesmoId(participante.permissaoPortal, 1));
  }

  async onSubmit() {
    const pessoa = this.pessoa();
    if (!pessoa || !(await this.conferir(pessoa))) return;
    if (!this.participante() && !this.participantes) {
      // Whether they were a member is still unknown: the answer to it was lost.
      const lidos = await this.check(null, () => this.grupoProvider.getParticipantesGrupo(this.idGrupo()));
      if (!lidos) return;
      this.participantes = lidos.reply || undefined;
      this.manter(pessoa);
    }
    const { idGrupoCargo, permissaoPortal } = this.form.getRawValue();
    if (!(await this.criar({ idGrupoCargo, permissaoPortal: permissaoPortal ? '1' : '0', idPessoa: pessoa.id })))
      return;
    void this.screen.toast('Participante adicionado com sucesso!');
    this.close();
  }

  criar(dados: DadosParticipante) {
    return this.save(async () => {
      const reply = await this.grupoProvider.criarParticipante(this.idGrupo(), dados);
      if (refused(reply)) return reply;
      const participantes = await this.grupoProvider.getParticipantesGrupo(this.idGrupo());
      if (participantes) this.participantes = participantes;
      // The opener keeps its row, and may hand it on to the next edit.
      else Object.assign(this.participante() ?? {}, dados);
      return reply;
    });
  }

  /** Whether the person may be added. Who may not closes the page. */
  private async conferir({ id, nome }: PessoaEscolhida) {
    if (!this.porConferir) return true;
    // A refused question stops nobody: the platform's own rule still runs.
    const emOutro = await this.check(null, async () => {
      const reply = await this.grupoProvider.checkGrupo(id, this.idGrupo());
      return reply && !refused(reply);
    });
    if (!emOutro) return false;
    this.porConferir = Boolean(emOutro.reply) && !(await this.mesmoAssim(nome));
    if (this.porConferir) this.close();
    return !this.porConferir;
  }

  private async mesmoAssim(nome: string) {
    if (!this.usuario.hasConfig(191))
      return this.screen.confirm(
        'Atenção',
        `${nome} participa de outro Grupo ou Célula. Deseja adicioná-lo mesmo assim?`,
      );
    await this.screen.alert('Atenção', `${nome} já participa de outro Grupo ou Célula.`, 'Fechar');
    return false;
  }
}
