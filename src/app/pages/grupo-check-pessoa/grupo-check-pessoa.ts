import { Component, computed, DestroyRef, inject, input } from '@angular/core';
import informationCircle from 'ionicons/information-circle.svg';
import person from 'ionicons/person.svg';
import time from 'ionicons/time.svg';
import { refused } from '../../base/service-client';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCover } from '../../screen/cover';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type InscritoReuniao } from '../../services/grupo';
import { type Familiar, PessoaProvider } from '../../services/pessoa';
import { ComponentsModule } from '../../widgets/components';
import { InscritoHead } from '../../widgets/grupo/inscrito';

/** One person at the check-in desk: what was recorded, and the way to the next check. Closes with true after one. */
@Component({
  selector: 'page-grupo-check-pessoa',
  imports: [ComponentsModule, InscritoHead, PipesModule],
  templateUrl: 'grupo-check-pessoa.html',
  styles:
    'ion-badge { padding: 6px 12px; } h3 { margin: 0 16px; font-size: 1rem; } p { margin: 8px 0 16px; } li ion-button { margin-inline: auto -12px; }',
})
export class GrupoCheckPessoaPage {
  readonly pessoa = input<InscritoReuniao>();
  readonly idReuniao = input<Id>('');

  /** Nobody counts as an adult until the platform has said so. */
  readonly idade = reading(null, async () => {
    const reply = await this.grupoProvider.checkIsMenorIdade(this.pessoa()?.id ?? '');
    return refused(reply) ? reply : { isMenor: Boolean(reply) };
  });
  readonly registros = computed(() => {
    const pessoa = this.pessoa();
    return [
      {
        titulo: 'Dados do Check-in',
        feito: 'Check-in realizado',
        vazia: 'Check-in Não Realizado',
        momento: pessoa?.checkin,
        idResponsavel: pessoa?.checkinResponsavel,
        responsavel: pessoa?.nomeCheckinResponsavel,
        observacao: pessoa?.checkinObs,
      },
      {
        titulo: 'Dados do Check-out',
        feito: 'Check-out realizado',
        vazia: 'Check-out Não Realizado',
        momento: pessoa?.checkout,
        idResponsavel: pessoa?.checkoutResponsavel,
        responsavel: pessoa?.nomeCheckoutResponsavel,
        observacao: pessoa?.checkoutObs,
      },
    ];
  });
  readonly icones = { informationCircle, person, time };
  readonly close = pageCloser<true>();
  private readonly cover = pageCover();
  private readonly page = inject(DestroyRef);
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);
  private readonly pessoaProvider = inject(PessoaProvider);

  async check(pessoa: InscritoReuniao) {
    const idade = this.idade();
    if (!idade) return;
    const familiares = await this.cover('Carregando', this.pessoaProvider.getFamiliaresAutorizadosById(pessoa.id));
    if (familiares === undefined || this.page.destroyed) return;
    if (await this.confirmar(pessoa, idade.isMenor, familiares || [])) this.close(true);
  }

  detalhesResponsavel(idPessoa: Id) {
    return this.screen.open('ModalPessoaPage', { idPessoa });
  }

  private async confirmar(pessoa: InscritoReuniao, isMenor: boolean, responsaveis: Familiar[]) {
    const check = { pessoa, isMenor, idReuniao: this.idReuniao() };
    const [responsavel, outro] = responsaveis;
    if (!isMenor) return this.screen.open('GrupoCheckPessoaDetalhesPage', { ...check, responsavel: null });
    if (outro) return this.screen.open('GrupoCheckResponsavelPage', { ...check, responsaveis });
    if (responsavel) return this.screen.open('GrupoCheckPessoaDetalhesPage', { ...check, responsavel });
    await this.screen.alert(
      'Erro',
      'A pessoa selecionada é menor de idade e não possui nenhum responsável cadastrado.',
    );
    return false;
  }
}
