import { afterRenderEffect, Component, ElementRef, inject, signal, viewChild } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import arrowBack from 'ionicons/arrow-back.svg';
import arrowForward from 'ionicons/arrow-forward.svg';
import type { Reply } from '../../base/service-client';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { ContribuaProvider, type RecusaPagamento } from '../../services/contribua';
import { ComponentsModule } from '../../widgets/components';
import { ContribuaPagamentoPasso1Component } from './passo-1';
import { ContribuaPagamentoPasso2Component } from './passo-2';
import { ContribuaPagamentoPasso3Component } from './passo-3';
import { ContribuaPagamentoPasso4Component } from './passo-4';
import { ContribuaPagamentoPasso5Component } from './passo-5';
import { ContribuaPagamentoPasso6Component } from './passo-6';

/** A tap that follows another within so many milliseconds is its second half. */
const TOQUE_DUPLO = 500;

/** The checkout: payer, cart, note, method, card, thanks. What it brings about stays in the giving client. */
@Component({
  selector: 'page-contribua-pagamento',
  imports: [
    ComponentsModule,
    ContribuaPagamentoPasso1Component,
    ContribuaPagamentoPasso2Component,
    ContribuaPagamentoPasso3Component,
    ContribuaPagamentoPasso4Component,
    ContribuaPagamentoPasso5Component,
    ContribuaPagamentoPasso6Component,
  ],
  templateUrl: 'contribua-pagamento.html',
  styles: `
    ion-toolbar {
      --padding-start: 10px;
      --padding-end: 10px;
      --padding-top: 4px;
      --padding-bottom: 4px;
    }
    /* However large the text, both fit. */
    ion-toolbar ion-button {
      font-size: min(1rem, 5.5vw);
    }
    ion-content.add-background-agradecimento {
      --background: linear-gradient(#fff, #ffe9ec);
    }
  `,
})
export class ContribuaPagamentoPage {
  readonly close = pageCloser();
  readonly passo = signal(1);
  readonly mensagemAgradecimento = reading(null, () => this.contribuaProvider.getMensagemAgradecimento());
  protected readonly save = saver();
  protected readonly contribuaProvider = inject(ContribuaProvider);
  protected readonly icones = { arrowBack, arrowForward };
  private readonly screen = inject(Screen);
  private readonly pagador = viewChild.required(ContribuaPagamentoPasso1Component);
  private readonly nota = viewChild.required(ContribuaPagamentoPasso3Component);
  private readonly forma = viewChild.required(ContribuaPagamentoPasso4Component);
  private readonly cartao = viewChild.required(ContribuaPagamentoPasso5Component);
  /** Until then "Próximo" is deaf: the double tap that led to a step which is ready to pay must not pay. */
  private surdoAte = 0;
  /** While the page slides away, a key still reaches its buttons. */
  private saindo = false;

  constructor() {
    this.contribuaProvider.respostaPagamento.set(undefined);
    void this.contribuaProvider.lembrarPagamento();
    // The keyboard and a screen reader start over with each step.
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    let antes = 1;
    afterRenderEffect(() => {
      const passo = this.passo();
      if (passo !== antes)
        host.querySelector<HTMLElement>(`contribua-pagamento-passo-${passo}`)?.focus({ preventScroll: true });
      antes = passo;
    });
    // Who left before the answer would find the cart full, and pay it again.
    const modal = inject(IonModalToken, { optional: true });
    if (modal) modal.canDismiss = async () => (this.saindo = !this.save.busy());
  }

  async next({ timeStamp }: Event) {
    if (this.save.busy() || this.saindo || this.passo() === 6 || timeStamp < this.surdoAte) return;
    const forma = this.forma().escolhida()?.valor;
    switch (this.passo()) {
      case 1:
        if ((await this.pagador().concluir()) && this.passo() === 1) this.passo.set(2);
        return;
      case 2:
        if (this.contribuaProvider.planosAdicionadosTotal() > 0) return this.passo.set(3);
        return this.nextErro('Adicione uma contribuição para continuar');
      case 3:
        this.nota().onSubmit();
        if (forma) this.surdoAte = timeStamp + TOQUE_DUPLO;
        return this.passo.set(4);
      case 4:
        if (!forma) return this.nextErro('Selecione uma forma de pagamento para continuar');
        if (forma === 'boleto') return this.pagar(() => this.contribuaProvider.pagamento(false));
        if (forma === 'pagseguro') return this.pagar(() => this.contribuaProvider.pagamentoPagseguro());
        if (forma === 'paypal') return this.pagar(() => this.contribuaProvider.pagamentoPaypal());
        this.surdoAte = timeStamp + TOQUE_DUPLO;
        return this.passo.set(5);
      case 5:
        return this.pagar(() => this.cartao().onSubmit());
    }
  }

  prev() {
    this.surdoAte = 0;
    if (!this.save.busy()) this.passo.update((passo) => Math.max(1, passo - 1));
  }

  private async pagar(pagamento: () => Promise<Reply<true>>) {
    if (this.contribuaProvider.incerto()) {
      const pergunta = 'O pagamento anterior pode ter sido feito. Deseja pagar mais uma vez?';
      if (!(await this.screen.confirm('Atenção', pergunta))) return;
    }
    if (await this.save('Carregando', pagamento, (recusa) => this.recusado(recusa))) this.passo.set(6);
  }

  private recusado({ error, message, incerto }: RecusaPagamento) {
    if (!incerto) return this.nextErro(typeof error === 'string' ? error : message!);
    void this.screen.alert(
      'Pagamento sem resposta',
      'Não sabemos se o pagamento foi feito. Confira suas contribuições ou fale com a instituição antes de pagar de novo.',
    );
  }

  private nextErro(texto: string) {
    void this.screen.toast(texto);
  }
}
