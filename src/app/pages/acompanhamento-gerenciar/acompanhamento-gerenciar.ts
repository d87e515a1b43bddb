import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { pageCloser, saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { type Acompanhamento, AcompanhamentoProvider, type PessoaAcompanhamento } from '../../services/acompanhamento';
import { UserProvider } from '../../services/user';
import { AcompanhamentoFatos } from '../../widgets/acompanhamento/acompanhamento-fatos';
import { CompromissoTextos } from '../../widgets/acompanhamento/compromisso-textos';
import { ComponentsModule } from '../../widgets/components';
import { visao } from './visao';

/** One follow-up or appointment, and all that is done with it. Gives true once it has been forwarded. */
@Component({
  selector: 'page-acompanhamento-gerenciar',
  imports: [AcompanhamentoFatos, ComponentsModule, CompromissoTextos],
  templateUrl: 'acompanhamento-gerenciar.html',
  styleUrls: ['../../widgets/acompanhamento/acompanhamento.css', 'acompanhamento-gerenciar.css'],
})
export class AcompanhamentoGerenciarPage {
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
  private readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly usuario = inject(UserProvider);
  private readonly acompanhamentoProvider = inject(AcompanhamentoProvider);

  async editAcompanhamento(acompanhamento: Acompanhamento) {
    const salvo = await this.screen.open('AcompanhamentoAddPage', { acompanhamento });
    if (salvo !== true) this.mudar(salvo);
  }

  async editParticipantes(acompanhamento: Acompanhamento) {
    const { participantes } = acompanhamento;
    const salvos = await this.screen.open('AcompanhamentoAddPartPage', { acompanhamento, participantes });
    if (Array.isArray(salvos)) this.mudar({ participantes: salvos });
  }

  async editResponsavel(acompanhamento: Acompanhamento) {
    const { responsaveis } = acompanhamento;
    const salvos = await this.screen.open('AcompanhamentoAddRespPage', { acompanhamento, responsaveis });
    if (Array.isArray(salvos)) this.mudar({ responsaveis: salvos });
  }

  async finalizar(acompanhamento: Acompanhamento) {
    this.mudar(await this.screen.open('AcompanhamentoFinalizarPage', { acompanhamento }));
  }

  async reagendar(acompanhamento: Acompanhamento) {
    this.mudar(await this.screen.open('AcompanhamentoReagendarPage', { acompanhamento }));
  }

  async encaminhar(acompanhamento: Acompanhamento) {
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
    void this.screen.toast('Acompanhamento assumido com sucesso!');
  }

  /** All that was saved is kept: the next edit sends it back. */
  private mudar(mudancas: Partial<Acompanhamento> | undefined) {
    this.registro.set({ ...Object.assign(this.acompanhamento()!, mudancas) });
  }
}
