import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { GrupoProvider } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { EncontroInfantil } from '../../widgets/ovelhinhas/encontro-infantil';

/** The meetings that a dependant has been to. */
@Component({
  selector: 'page-ovelinhas-pessoas-historico',
  imports: [ComponentsModule, EncontroInfantil],
  templateUrl: 'ovelinhas-pessoas-historico.html',
})
export class OvelinhasPessoasHistoricoPage {
  readonly idPessoa = input<Id>('');

  readonly reunioes = reading(null, () => this.grupoProvider.getOvelinhasHistorico(this.idPessoa()));
  readonly close = pageCloser();
  private readonly grupoProvider = inject(GrupoProvider);
}
