import { Component, computed, inject, input } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { reading } from '../../screen/reading';
import type { Pedido, PedidosClient, Resposta } from '../../services/pedidos';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../components';
import { TextForm } from '../text-form';
import { PedidoCard } from './pedido-card';

/** The whole page of an item's answers. The team gets the form, once it is known that there is none. */
@Component({
  selector: 'respostas-pedido',
  imports: [ComponentsModule, PedidoCard, PipesModule, TextForm],
  template: `
    <text-form
      titulo="Resposta"
      label="Resposta"
      botao="Salvar"
      [messages]="{ required: 'A resposta deve ser informada' }"
      [rows]="5"
      [sucesso]="sucesso()"
      [editing]="responde()"
      [save]="onSubmit"
    >
      <ng-container ngProjectAs="[slot=head]">
        @for (resposta of respostas(); track $index) {
          <pedido-card
            [autor]="resposta.criador"
            [titulo]="resposta.titulo ?? ''"
            [texto]="html() ? '' : resposta.conteudo"
          >
            <p slot="head">
              <b>{{ resposta.criador?.nome }}</b>
            </p>
            <p slot="head">{{ resposta.created_at | data: 'L HH:mm' }}</p>
            @if (html()) {
              <div class="texto conteudo" [innerHTML]="resposta.conteudo | conteudo: 'html' : 'players'"></div>
            }
          </pedido-card>
        } @empty {
          @if (lida() && !responde()) {
            <sem-registro texto="Não Respondido" />
          }
        }
        @if (!responde()) {
          <list-end [list]="lida" />
        }
      </ng-container>
      <ng-content />
    </text-form>
  `,
  styles: ':host { display: contents; }',
})
export class RespostasPedido {
  readonly client = input.required<PedidosClient<Pedido, Resposta | Resposta[]>>();
  readonly pedido = input.required<Pedido | undefined>();
  /** What goes with the answer. */
  readonly liberado = input.required<boolean | 0>();
  readonly sucesso = input.required<string>();
  /** The answers are markup. */
  readonly html = input(false);
  private readonly usuario = inject(UserProvider);

  protected readonly lida = reading('Carregando', async () => {
    const id = this.pedido()?.id;
    return id ? this.client().getResposta(id) : false;
  });
  protected readonly respostas = computed(() => rowsOf([this.lida()?.resposta].flat()).filter(({ id }) => id));
  protected readonly responde = computed(() => {
    const status = this.pedido()?.status;
    // Only the team's list has one. Who came there by a notification may be newer to the team than their session.
    if (status == null && !this.usuario.isAdmOracao()) return false;
    const lida = this.lida();
    // A refusal may only mean that there is no answer yet: the row tells.
    if (!lida) return this.lida.state() === 'refused' && [0, 1].some((um) => mesmoId(um, status));
    // A prayer has a list of answers, and even an empty one says that it was dealt with.
    return !this.respostas().length && (this.html() || !Array.isArray(lida.resposta));
  });

  protected readonly onSubmit = (texto: string) => this.client().responder(this.pedido()!.id, this.liberado(), texto);
}
