import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { GrupoProvider } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { LinksOutside } from '../../widgets/links-outside';
import { MensagemAberta } from '../../widgets/mensagem/mensagem-aberta';

/** One message of a group. Being served is what makes it read: the page closes with that moment. */
@Component({
  selector: 'page-grupo-mensagem',
  imports: [ComponentsModule, LinksOutside, MensagemAberta],
  templateUrl: 'grupo-mensagem.html',
})
export class GrupoMensagemPage {
  readonly idMensagem = input<Id>(0);
  readonly idGrupo = input<Id>(0);

  readonly mensagem = reading(null, () => this.grupoProvider.getMensagem(this.idMensagem(), this.idGrupo()));
  readonly close = pageCloser<string>(() => this.mensagem()?.dataLido || undefined);
  private readonly grupoProvider = inject(GrupoProvider);
}
