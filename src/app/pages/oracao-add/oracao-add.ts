import { Component, inject, input, signal } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { OracaoProvider } from '../../services/oracao';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { termosDeOracao } from '../../widgets/oracao/termos';
import { TextForm } from '../../widgets/text-form';

/** A request or a testimony in the person's own name. */
@Component({
  selector: 'page-oracao-add',
  imports: [ComponentsModule, TextForm],
  templateUrl: 'oracao-add.html',
  styles:
    'p { max-width: 664px; margin: 0 auto; padding: 0 16px 16px; color: var(--texto-suave); font-size: 0.875rem; }',
})
export class OracaoAddPage {
  readonly isTestemunho = input(false);
  /** The request that a testimony is made from. */
  readonly idOracao = input<Id>();

  readonly close = pageCloser<unknown>();
  readonly termos = termosDeOracao();
  readonly pessoa = inject(UserProvider).loggedUser;
  readonly publico = signal(false);
  /** The keys are spelt so in the platform's table. */
  readonly poderaoVer = ' público, outras pessoas poderão\n            ver';
  readonly responsabilidade =
    'O usuário é o único responsável pelo conteúdo inserido no sistema, podendo ser responsabilizado\n      administrativamente, civilmente e/ou criminalmente por quaisquer violações legais contidas no texto.';
  private readonly oracaoProvider = inject(OracaoProvider);

  readonly onSubmit = (pedido: string) =>
    this.oracaoProvider.criarOracao(pedido, this.publico(), this.idOracao(), this.isTestemunho() ? '1' : '0');
}
