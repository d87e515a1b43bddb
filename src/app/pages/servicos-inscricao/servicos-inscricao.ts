import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import cross from 'ionicons/close.svg';
import { now } from '../../base/dates';
import { type Reply, rowsOf } from '../../base/service-client';
import { Translator } from '../../base/translator';
import type { Id } from '../../base/values';
import { wait } from '../../base/wait';
import { PipesModule } from '../../pipes/pipes';
import { dialogName, type Optimistic, optimistic, pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type DetalhesPresenca, EventoProvider, type ServicoInscricao } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { CheckMark } from '../../widgets/lists/check-mark';

/** The content first shows so long after its reply. */
const contentDelay = 1000;

/** Hands out a registration's services; at a walk-in event, also checks in the others on its ticket. */
@Component({
  selector: 'page-servicos-inscricao',
  imports: [CheckMark, ComponentsModule, PipesModule],
  templateUrl: 'servicos-inscricao.html',
  styleUrl: '../../widgets/evento/evento.css',
})
export class ServicosInscricaoPage {
  readonly idInscricao = input<Id>('');
  readonly idPresenca = input<Id | null>();
  readonly isAvulso = input<unknown>();

  readonly detalhes = reading('Carregando', () => this.buscar());
  readonly servicos = computed(() =>
    rowsOf(this.detalhes()?.servicos).map((servico) =>
      this.optimistic(servico, ({ id }) => this.eventoProvider.retirarServico(id)),
    ),
  );
  readonly hideBtn = computed(() => this.servicos().every((servico) => servico().data_retirada));
  readonly lote = computed(() => rowsOf(this.detalhes()?.lotes)[0]?.nome ?? '');
  /** The platform does not count the registrant's own. */
  readonly checkInsRealizados = computed(() => (Number(this.detalhes()?.checkInsRealizados) || 0) + 1);
  readonly qntLotes = computed(() => Number(this.detalhes()?.qntLotes));
  readonly restantes = computed(() => Array.from({ length: this.qntLotes() - 1 }, (_, i) => i + 1));
  /** A choice holds only for the count that it was made from. */
  readonly qntChecks = linkedSignal({ source: this.qntLotes, computation: (): number | undefined => undefined });
  readonly save = saver();
  readonly close = pageCloser();
  protected readonly cross = cross;
  private readonly optimistic = optimistic();
  private readonly screen = inject(Screen);
  private readonly eventoProvider = inject(EventoProvider);

  constructor() {
    const translator = inject(Translator);
    dialogName(() => translator.instant('Serviços'));
  }

  async retirarServico(servico: Optimistic<ServicoInscricao>) {
    const retirado = await servico.change({ ...servico(), data_retirada: now() });
    // A reload that was on its way may tell of the time before.
    if (retirado && (this.detalhes.state() === 'loading' || !this.servicos().includes(servico)))
      await this.recarregar();
  }

  async retirarTodosServicos() {
    const retirar = () => this.eventoProvider.retirarTodosServicos(this.idInscricao());
    // Some may have been handed out before the refusal.
    const recusado = ({ message = '' }) => {
      void this.screen.toast(message);
      return this.recarregar();
    };
    if (await this.save(null, retirar, recusado)) await this.recarregar();
  }

  async confirmarCheck() {
    const qntChecks = this.qntChecks();
    if (!qntChecks) return;
    const erro = () => this.screen.alert('Erro', 'Houve um erro ao tentar salvar check-in', 'Ok');
    const confirmar = async () => {
      const reply = await this.eventoProvider.checkInAvulso(this.idPresenca()!, qntChecks);
      // If only the answer was lost, another tap would count them twice.
      if (reply === undefined) await this.recarregar();
      return reply;
    };
    if (!(await this.save(null, confirmar, erro))) return;
    this.qntChecks.set(undefined);
    await this.screen.alert('Sucesso!', `Foram feitos ${qntChecks} check-ins`, 'Ok');
    await this.recarregar();
  }

  private async recarregar() {
    // Or the reply would show what is being handed out as still there.
    await Promise.all(this.servicos().map((servico) => servico.saving()));
    await this.detalhes.again(null);
  }

  private async buscar(): Promise<Reply<DetalhesPresenca> | false> {
    const idPresenca = this.idPresenca();
    const detalhes = await (idPresenca
      ? this.eventoProvider.getDetalhesPresenca(this.idInscricao(), idPresenca)
      : this.eventoProvider.getServicosByIdInscricao(this.idInscricao()).then((servicos) => servicos && { servicos }));
    if (detalhes && !this.detalhes()) await wait(contentDelay);
    return detalhes;
  }
}
