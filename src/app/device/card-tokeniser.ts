import { Injectable, isDevMode } from '@angular/core';

export type DadosCartao = Record<'numeroCartao' | 'mesVencimento' | 'anoVencimento' | 'titular' | 'cvv', string>;

/** The card's one-time token, or what is wrong with the card, by the names of its fields. */
export interface CardToken {
  id?: string;
  errors?: Record<string, unknown>;
}

/** What is used of the service's script. */
interface Script {
  CreditCard(number: string, month: string, year: string, first: string, last: string, code: string): unknown;
  setAccountID(account: string): void;
  setTestMode(on: boolean): void;
  createPaymentToken(card: unknown, answer: (response: CardToken) => void): void;
}

/** The script tells of no failure of its own: after so long it counts as silent. */
const PATIENCE = 30_000;

/** Turns a card into a token, by the card service's own script. */
@Injectable({ providedIn: 'root' })
export class CardTokeniser {
  private script?: Promise<Script | undefined>;

  /** Only for who has chosen a card. A script that did not come is asked for again the next time. */
  load() {
    return (this.script ??= new Promise((done) => {
      const element = Object.assign(document.createElement('script'), { src: servicosExternos.IUGU_URL });
      element.onload = element.onerror = () => {
        const { Iugu } = window as { Iugu?: Script };
        if (!Iugu) this.script = undefined;
        element.remove();
        done(Iugu);
      };
      document.head.append(element);
    }));
  }

  /** Empty when the service gave no answer. */
  token(account: string, cartao: DadosCartao) {
    let timer: ReturnType<typeof setTimeout>;
    return new Promise<CardToken>((answer) => {
      timer = setTimeout(() => answer({}), PATIENCE);
      // What the script throws may hold the card, so it is not logged.
      this.ask(account, cartao, answer).catch(() => answer({}));
    }).finally(() => clearTimeout(timer));
  }

  private async ask(account: string, cartao: DadosCartao, answer: (response: CardToken) => void) {
    const script = await this.load();
    if (!script) return answer({});
    const { numeroCartao, mesVencimento, anoVencimento, titular, cvv } = cartao;
    const [nome = '', ...sobrenomes] = titular.trim().split(/\s+/);
    const card = script.CreditCard(numeroCartao, mesVencimento, anoVencimento, nome, sobrenomes.join(' '), cvv);
    script.setAccountID(account);
    if (isDevMode()) script.setTestMode(true);
    script.createPaymentToken(card, answer);
  }
}
