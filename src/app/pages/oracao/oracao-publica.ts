import { Component, computed, inject, input } from '@angular/core';
import heartOutline from 'ionicons/heart-outline.svg';
import heart from 'ionicons/heart.svg';
import { fromNow } from '../../base/dates';
import { existe } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { type Oracao, OracaoProvider } from '../../services/oracao';
import { ComponentsModule } from '../../widgets/components';
import type { ListaDePedidos } from '../../widgets/oracao/listas';
import { PedidoCard } from '../../widgets/oracao/pedido-card';

/** An item as everybody sees it. */
@Component({
  selector: 'oracao-publica',
  imports: [ComponentsModule, PedidoCard, PipesModule],
  template: `
    @let marcado = existe(oracao().userOrei);
    <pedido-card [autor]="oracao().pessoa" [texto]="oracao().pedido">
      <p slot="head">{{ getFromNow(oracao().data) }}</p>
      <footer>
        <button class="marca" type="button" [attr.aria-pressed]="marcado" (click)="oreiPorVoce()">
          <ion-icon [icon]="marcado ? icones.heart : icones.heartOutline" aria-hidden="true" />
          {{ isTestemunho() ? ('amem' | nomenclatura) : ('Orei por Você' | translate) }}
        </button>
        @if (existe(ligado())) {
          <ion-button fill="clear" (click)="testemunhoOracao()">
            {{ (isTestemunho() ? 'oracao' : 'testemunho') | nomenclatura }}
          </ion-button>
        }
      </footer>
    </pedido-card>
  `,
  styles: `
    .marca {
      display: flex;
      align-items: center;
      gap: 8px;
      min-height: 44px;
      padding: 0 12px;
      border-radius: 12px;
      background: none;
      color: var(--primaria-legivel);
      font: 600 0.9375rem var(--ion-font-family);
    }
    .marca[aria-pressed='true'] {
      color: var(--ion-color-danger-shade);
    }
    .marca ion-icon {
      font-size: 1.35em;
    }
  `,
})
export class OracaoPublica {
  readonly oracao = input.required<Oracao>();
  readonly isTestemunho = input.required<boolean>();
  readonly lista = input.required<ListaDePedidos<Oracao>>();

  protected readonly existe = existe;
  protected readonly getFromNow = fromNow;
  protected readonly icones = { heart, heartOutline };
  /** The id of a request's testimony, or of a testimony's request. */
  protected readonly ligado = computed(
    () => this.oracao()[this.isTestemunho() ? 'idOracaoTestemunho' : 'idTestemunho'],
  );
  private readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly oracaoProvider = inject(OracaoProvider);

  protected async oreiPorVoce() {
    const oracao = this.oracao();
    const marca = { id: oracao.id, status: !existe(oracao.userOrei) };
    const saved = await this.save(null, () => this.oracaoProvider.oreiPorVoce(marca), 'toast');
    if (!saved) return;
    this.lista().mudar(oracao, { userOrei: Boolean(Number(saved.reply.status)), total: saved.reply.total });
    // The home screen counts the requests that nobody has prayed for.
    if (!this.isTestemunho()) void this.oracaoProvider.getInicioOracaoAdmin();
  }

  protected testemunhoOracao() {
    return this.screen.open('OracaoTestemunhoPage', { isTestemunho: !this.isTestemunho(), id: this.ligado()! });
  }
}
