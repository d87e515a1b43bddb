import { Component, computed, inject, input, output } from '@angular/core';
import chatbubbles from 'ionicons/chatbubbles.svg';
import heart from 'ionicons/heart.svg';
import lock from 'ionicons/lock-closed.svg';
import people from 'ionicons/people.svg';
import { existe, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { type Oracao, OracaoProvider } from '../../services/oracao';
import { ComponentsModule } from '../../widgets/components';
import { BotaoOpcoes, rowActions } from '../../widgets/lists/row-actions';
import { exclusao, type ListaDePedidos } from '../../widgets/oracao/listas';
import { PedidoCard } from '../../widgets/oracao/pedido-card';
import { termosDeOracao } from '../../widgets/oracao/termos';

/** An item as its author sees it. */
@Component({
  selector: 'oracao-minha',
  imports: [BotaoOpcoes, ComponentsModule, PedidoCard, PipesModule],
  templateUrl: 'oracao-minha.html',
})
export class OracaoMinha {
  readonly oracao = input.required<Oracao>();
  readonly isTestemunho = input.required<boolean>();
  readonly lista = input.required<ListaDePedidos<Oracao>>();
  /** The public list, which loses what is withdrawn or made private. */
  readonly mural = input.required<ListaDePedidos<Oracao>>();
  readonly testemunhar = output();

  protected readonly termos = termosDeOracao();
  protected readonly icones = { chatbubbles, heart, lock, people };
  protected readonly publico = computed(() => this.oracao().privacidade === 'PUBLICO');
  protected readonly total = computed(() => Number(this.oracao().total));
  protected readonly respondida = computed(() => existe(this.oracao().hasResposta));
  protected readonly testemunhada = computed(() => existe(this.oracao().idTestemunho));
  protected readonly save = saver();
  private readonly actions = rowActions();
  private readonly screen = inject(Screen);
  private readonly oracaoProvider = inject(OracaoProvider);
  private readonly excluir = exclusao(this.oracaoProvider);

  protected opcoesMinhas() {
    const text = 'Cancelar ' + this.termos[this.isTestemunho() ? 'testemunho' : 'oracao'];
    const run = () => this.excluir(this.oracao(), this.lista(), this.mural());
    return this.actions.options([{ text, destructive: true, run }]);
  }

  protected async privacidade() {
    const oracao = this.oracao();
    const privacidade = this.publico() ? 'PRIVADO' : 'PUBLICO';
    const pergunta = `Deseja alterar a ${this.termos.oracao} para ${this.publico() ? 'privado' : 'público'}?`;
    if (!(await this.screen.confirm('Privacidade', pergunta, { yes: 'Alterar', no: 'Cancelar' }))) return;
    if (!(await this.save(null, () => this.oracaoProvider.setPrivacidade(oracao.id, privacidade)))) return;
    void this.screen.toast('Privacidade alterada com sucesso!');
    this.lista().mudar(oracao, { privacidade });
    if (privacidade === 'PRIVADO') this.mural().remove(({ id }) => mesmoId(id, oracao.id));
  }

  protected respostas() {
    return this.screen.open('OracaoRespostaPage', { oracao: this.oracao() });
  }

  protected pessoasOracao() {
    return this.screen.open('OracaoPessoasPage', { idOracao: this.oracao().id, isTestemunho: this.isTestemunho() });
  }
}
