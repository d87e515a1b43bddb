import { Component, inject } from '@angular/core';
import checkmark from 'ionicons/checkmark.svg';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type CartaoPessoa, ContribuicoesProvider } from '../../services/contribuicoes';
import { ComponentsModule } from '../../widgets/components';
import { sim } from '../../widgets/contribua/regras';

const bandeiras = ['VISA', 'AMEX', 'ELO', 'MASTERCARD', 'DINERS'];

/** The member's saved cards, of which the main one pays every recurring gift. */
@Component({
  selector: 'page-pessoa-cartao',
  imports: [ComponentsModule],
  templateUrl: 'pessoa-cartao.html',
  styles: '.bandeira { width: 56px; height: 56px; margin: 4px 16px 4px 0; } ion-icon { color: #00ad55; }',
})
export class PessoaCartaoPage {
  readonly close = pageCloser();
  readonly cartoes = reading(null, () => this.contribuicoesProvider.getCartoesPessoa());
  protected readonly sim = sim;
  protected readonly checkmark = checkmark;
  private readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly contribuicoesProvider = inject(ContribuicoesProvider);

  imagem({ brand }: CartaoPessoa) {
    return brand && bandeiras.includes(brand) ? `assets/imgs/${brand.toLowerCase()}.png` : '';
  }

  async selecionar({ ativo, payment_id }: CartaoPessoa) {
    if (sim(ativo)) return;
    const trocar = await this.screen.confirm('Atenção', 'Deseja realmente deixar esse cartão como principal?', {
      subtitle: 'Todas as contribuição recorrentes ativas serão cobradas no cartão principal',
    });
    const troca =
      trocar &&
      (await this.save.inTurn(null, () => this.contribuicoesProvider.alterarCartaoPessoa(payment_id), 'toast'));
    if (!troca) return;
    if (Array.isArray(troca.reply)) this.cartoes.set(troca.reply);
    else await this.cartoes.again();
  }
}
