import { TitleCasePipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { TranslatePipe } from '../../base/translator';
import { MoedaPipe } from '../../pipes/moeda';
import type { ResumoInscricao } from '../../services/evento';

/** What a registration costs and how far it is paid; nothing where no payment is configured. */
@Component({
  selector: 'inscricao-pagamento',
  imports: [MoedaPipe, TitleCasePipe, TranslatePipe],
  templateUrl: 'inscricao-pagamento.html',
  styleUrl: '../../widgets/evento/evento.css',
  styles:
    'div.linhas { padding-top: 12px; } .quitado { color: #1b6e3c; } .vencido { color: var(--ion-color-danger-shade); }',
})
export class InscricaoPagamento {
  readonly resumo = input.required<ResumoInscricao>();
}
