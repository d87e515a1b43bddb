import { Component, computed, inject, input } from '@angular/core';
import type { ItemLayout } from '../../services/aplicativo';
import { MensagemProvider } from '../../services/mensagem';
import { NoticiaProvider } from '../../services/noticia';
import { OracaoProvider } from '../../services/oracao';
import { UserProvider } from '../../services/user';
import { TranslatePipe } from '../../base/translator';

/** A tile's caption, and the count of what waits behind it. */
@Component({
  selector: 'botao-legenda',
  imports: [TranslatePipe],
  template: `
    <span class="texto">{{ config().label | translate }}</span>
    @if (contagem()) {
      <span class="contagem">{{ contagem() }}</span>
    }
  `,
  styleUrls: ['fonte.css', 'botao-legenda.css'],
})
export class BotaoLegenda {
  readonly config = input.required<ItemLayout>();
  private readonly userProvider = inject(UserProvider);
  private readonly mensagemProvider = inject(MensagemProvider);
  private readonly oracaoProvider = inject(OracaoProvider);
  private readonly noticiaProvider = inject(NoticiaProvider);

  protected readonly contagem = computed(() => {
    if (this.userProvider.isAnonimo()) return 0;
    switch (this.config().target_url) {
      case 'MensagemPage':
        return Number(this.mensagemProvider.getTotalMensagensNaoLidas());
      case 'OracaoPage':
        return Number(this.oracaoProvider.getAdminTotal());
      case 'NoticiaPage':
        return Number(this.noticiaProvider.getTotalNaoLidas());
      default:
        return 0;
    }
  });
}
