import { Component, effect, inject } from '@angular/core';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { refused, type Reply } from '../../base/service-client';
import { Translator } from '../../base/translator';
import { type CardToken, CardTokeniser } from '../../device/card-tokeniser';
import { ContribuaProvider } from '../../services/contribua';
import { ComponentsModule } from '../../widgets/components';
import { camposInvalidos } from './regras';

/** The card. Its values live in this form alone, until they have been tried. */
@Component({ selector: 'contribua-pagamento-passo-5', imports: [ComponentsModule], templateUrl: 'passo-5.html' })
export class ContribuaPagamentoPasso5Component {
  private readonly contribuaProvider = inject(ContribuaProvider);
  private readonly tokeniser = inject(CardTokeniser);
  private readonly translator = inject(Translator);

  readonly formCartao = inject(NonNullableFormBuilder).group({
    numeroCartao: ['', Validators.required],
    mesVencimento: ['', Validators.required],
    anoVencimento: ['', Validators.required],
    titular: ['', Validators.required],
    cvv: ['', Validators.required],
  });
  readonly messages = { required: 'Campo Obrigatório.' };
  readonly meses = Array.from({ length: 12 }, (_, i) => String(i + 1).padStart(2, '0'));
  readonly anos = Array.from({ length: 10 }, (_, i) => String(new Date().getFullYear() + i));

  constructor() {
    effect(() => {
      if (this.contribuaProvider.formaPagamento() === 'cartao') void this.tokeniser.load();
    });
  }

  /** One attempt, with a token of its own. What is wrong with the card, the card service says. */
  async onSubmit(): Promise<Reply<true>> {
    const dadosCartao = this.formCartao.getRawValue();
    const conta = await this.contribuaProvider.getTokenIugu();
    const account = !refused(conta) && conta.account_id;
    const { id, errors }: CardToken = account ? await this.tokeniser.token(String(account), dadosCartao) : {};
    // A slip of the finger is no attempt yet: it stays, to be corrected.
    if (errors) return { error: this.translator.instant('Preenchimento inválido: ') + camposInvalidos(errors) };
    this.formCartao.reset();
    if (refused(conta)) return conta;
    return id ? this.contribuaProvider.pagamento(id, dadosCartao) : { error: true };
  }
}
