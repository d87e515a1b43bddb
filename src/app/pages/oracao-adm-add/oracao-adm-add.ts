import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { type Id, mesmoId } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { type Oracao, OracaoProvider } from '../../services/oracao';
import { ComponentsModule } from '../../widgets/components';
import { termosDeOracao } from '../../widgets/oracao/termos';
import { TextForm } from '../../widgets/text-form';

/** The team posts an item in somebody's name. */
@Component({
  selector: 'page-oracao-adm-add',
  imports: [ComponentsModule, TextForm],
  templateUrl: 'oracao-adm-add.html',
})
export class OracaoAdmAddPage {
  /** The item that the new one starts from. */
  readonly pedido = input<Oracao>();
  /** 1 requests only, 2 testimonies only. */
  readonly tipo = input<Id>();

  readonly close = pageCloser<unknown>();
  readonly termos = termosDeOracao();
  private readonly screen = inject(Screen);
  private readonly oracaoProvider = inject(OracaoProvider);

  readonly base = computed(() => (this.pedido()?.id ? this.pedido() : undefined));
  readonly tipos = computed(() => (mesmoId(this.tipo(), 2) ? [2] : mesmoId(this.tipo(), 1) ? [1] : [1, 2]));
  readonly pessoa = linkedSignal(() => {
    const { idPessoa, pessoa } = this.base() ?? {};
    return idPessoa ? { id: idPessoa, nome: pessoa?.nome ?? '', foto: pessoa?.foto } : undefined;
  });
  readonly publico = linkedSignal(() => this.base()?.privacidade === 'PUBLICO');
  readonly escolhido = linkedSignal<number>(() => {
    const base = this.base();
    return !base ? this.tipos()[0]! : mesmoId(base.isTestemunho, 0) ? 1 : 2;
  });

  async selecionarPessoa() {
    const pessoa = await this.screen.open('BuscarPessoaPage', { isVisitante: false });
    if (pessoa) this.pessoa.set({ id: pessoa.id, nome: pessoa.nome, foto: pessoa.foto });
  }

  readonly onSubmit = (pedido: string) =>
    this.oracaoProvider.criarOracao(pedido, this.publico(), 0, this.escolhido() === 2 ? '1' : '0', this.pessoa()!.id);
}
