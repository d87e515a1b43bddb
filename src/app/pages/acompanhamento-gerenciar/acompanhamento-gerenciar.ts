import { Component, computed, inject, input, linkedSignal, type OnInit } from '@angular/core';
import { calendarDay } from '../../base/dates';
import { refused, rowsOf } from '../../base/service-client';
import type { Id } from '../../base/values';
import { pageCover } from '../../screen/cover';
import { pageCloser, saver } from '../../screen/page';
import { stillFresh } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Acompanhamento, AcompanhamentoProvider, type PessoaAcompanhamento } from '../../services/acompanhamento';
import { UserProvider } from '../../services/user';
import { AcompanhamentoFatos } from '../../widgets/acompanhamento/acompanhamento-fatos';
import { CompromissoTextos } from '../../widgets/acompanhamento/compromisso-textos';
import { ehRestrito, porId } from '../../widgets/acompanhamento/regras';
import { ComponentsModule } from '../../widgets/components';
import { visao } from './visao';

/** The openers' rows whose notes the platform has blanked, even if the person has become a responsible since. */
const semAnotacoes = new WeakSet<Acompanhamento>();

/** One follow-up or appointment, and all that is done with it. Gives true once it has been forwarded. */
@Component({
  selector: 'page-acompanhamento-gerenciar',
  imports: [AcompanhamentoFatos, ComponentsModule, CompromissoTextos],
  templateUrl: 'acompanhamento-gerenciar.html',
  styleUrls: ['../../widgets/acompanhamento/acompanhamento.css', 'acompanhamento-gerenciar.css'],
})
export class AcompanhamentoGerenciarPage implements OnInit {
  /** The opener's own row: what is saved here is written into it. */
  readonly acompanhamento = input<Acompanhamento>();
  readonly isResponsavel = input(false);
  readonly showDescricao = input(false);
  readonly registro = linkedSignal(() => this.acompanhamento());
  readonly responsavel = linkedSignal(() => this.isResponsavel());
  readonly visao = computed(() => {
    const registro = this.registro();
    const hasConfig = (numero: number) => this.usuario.hasConfig(numero);
    return (
      registro && visao(registro, { id: this.usuario.loggedUser?.id, isResponsavel: this.responsavel(), hasConfig })
    );
  });
  readonly close = pageCloser<true>();
  /** A forwarded follow-up starts from it, not from the status that has finished or moved this one. */
  private statusRecebido?: Id | null;
  /** When the platform was last asked for the record; the opener's list may be hours old. */
  private lido = 0;
  private readonly save = saver();
  private readonly cover = pageCover();
  private readonly screen = inject(Screen);
  private readonly usuario = inject(UserProvider);
  private readonly acompanhamentoProvider = inject(AcompanhamentoProvider);

  ngOnInit() {
    this.statusRecebido = this.acompanhamento()?.idAcompanhamentoStatus;
  }

  async editAcompanhamento() {
    const acompanhamento = await this.comAnotacoes();
    if (!acompanhamento) return;
    const salvo = await this.screen.open('AcompanhamentoAddPage', { acompanhamento });
    if (!salvo || salvo === true) return;
    // An edit changes no people, whatever its reply lists, and the opener's next reading tells the status's kind.
    const { id, tipo, participantes, responsaveis } = this.registro()!;
    this.mudar({ ...salvo, id, tipo, participantes, responsaveis });
  }

  async editParticipantes() {
    const acompanhamento = await this.atual();
    if (!acompanhamento) return;
    const { participantes } = acompanhamento;
    const salvos = await this.screen.open('AcompanhamentoAddPartPage', { acompanhamento, participantes });
    if (Array.isArray(salvos)) this.mudar({ participantes: salvos });
  }

  async editResponsavel() {
    const acompanhamento = await this.atual();
    if (!acompanhamento) return;
    const { responsaveis } = acompanhamento;
    const salvos = await this.screen.open('AcompanhamentoAddRespPage', { acompanhamento, responsaveis });
    if (Array.isArray(salvos)) this.mudar({ responsaveis: salvos });
  }

  async finalizar() {
    const acompanhamento = await this.comAnotacoes();
    if (acompanhamento) this.mudar(await this.screen.open('AcompanhamentoFinalizarPage', { acompanhamento }));
  }

  async reagendar(acompanhamento: Acompanhamento) {
    this.mudar(await this.screen.open('AcompanhamentoReagendarPage', { acompanhamento }));
  }

  async encaminhar() {
    // A finished one changes no more.
    const registro = this.visao()?.edita ? await this.atual() : this.registro();
    if (!registro) return;
    const acompanhamento = { ...registro, idAcompanhamentoStatus: this.statusRecebido };
    if (await this.screen.open('AcompanhamentoAddPage', { acompanhamento, isAcompanhamento: true })) this.close(true);
  }

  abrirDetalhes(pessoa: PessoaAcompanhamento) {
    if (this.responsavel()) void this.screen.open('AcompanhamentoPartDetPage', { pessoa });
  }

  async assumir({ id, responsaveis }: Acompanhamento) {
    if (this.save.busy()) return;
    if (!(await this.screen.confirm('Atenção', 'Deseja realmente assumir a responsabilidade desse acompanhamento?')))
      return;
    const salvo = await this.save(null, () => this.acompanhamentoProvider.assumir(id));
    if (!salvo) return;
    this.mudar({ responsaveis: [...rowsOf(responsaveis), salvo.reply] });
    this.responsavel.set(true);
    if (this.faltamAnotacoes()) await this.lerAnotacoes();
    void this.screen.toast('Acompanhamento assumido com sucesso!');
  }

  /** The platform blanks restricted notes for all but the responsibles. */
  private faltamAnotacoes() {
    const linha = this.acompanhamento()!;
    if (!ehRestrito(linha) || linha.descricao) return false;
    return semAnotacoes.has(linha) || !porId(linha.responsaveis, this.usuario.loggedUser?.id);
  }

  /** The record as it is now, for a page whose save replaces what it shows. Only one's own can be read again. */
  private async atual() {
    const meu = porId(this.registro()!.responsaveis, this.usuario.loggedUser?.id);
    if (meu && Date.now() - this.lido >= stillFresh) {
      const lido = await this.lerAnotacoes();
      // A colleague has moved it to another day, or handed it on: the list tells.
      if (lido === false) {
        void this.screen.toast('Nenhum Registro Localizado');
        this.close();
      }
      if (!lido) return undefined;
    }
    return this.visao()?.edita ? this.registro() : undefined;
  }

  /** The same where the save replaces the notes too; none while they are unknown. */
  private async comAnotacoes() {
    if (!this.faltamAnotacoes()) return this.atual();
    const lidas = await this.lerAnotacoes();
    if (lidas === false) await this.screen.alert('Atenção', 'Conteúdo disponível somente para responsáveis');
    return lidas ? this.registro() : undefined;
  }

  /** No operation gives one record, so it is looked for among the person's own of its day. False if it isn't theirs. */
  private async lerAnotacoes() {
    const linha = this.acompanhamento()!;
    const dia = calendarDay(linha.datahora);
    const filtro = { dataInicio: dia, dataFim: dia, tipo: null, idCategoria: null, idAcompanhamentoOperacao: null };
    const quadro = await this.cover(
      'Carregando',
      this.acompanhamentoProvider.getAcompanhamentos({ ...filtro, pessoa: {} }),
    );
    if (refused(quadro)) {
      if (quadro) void this.screen.toast(quadro.message || 'Não foi possível carregar os dados.');
      return undefined;
    }
    const lido = porId(quadro.meus, linha.id);
    if (!lido) return false;
    this.mudar(lido);
    this.lido = Date.now();
    semAnotacoes.delete(linha);
    return true;
  }

  /** All that was saved is kept: the next edit sends it back. */
  private mudar(mudancas: Partial<Acompanhamento> | undefined) {
    if (this.faltamAnotacoes()) semAnotacoes.add(this.acompanhamento()!);
    this.registro.set({ ...Object.assign(this.acompanhamento()!, mudancas) });
  }
}
