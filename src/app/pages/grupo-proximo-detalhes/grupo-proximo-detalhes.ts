import { Component, computed, inject, input } from '@angular/core';
import informationCircle from 'ionicons/information-circle.svg';
import location from 'ionicons/location.svg';
import people from 'ionicons/people.svg';
import time from 'ionicons/time.svg';
import { rowsOf } from '../../base/service-client';
import type { Id } from '../../base/values';
import { Links, mapa } from '../../device/links';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type GrupoPublico } from '../../services/grupo';
import { tipoDeGrupo } from '../../services/grupo-tipo';
import { PessoaProvider } from '../../services/pessoa';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';

/** A group as an outsider sees it, and the request to join. */
@Component({
  selector: 'page-grupo-proximo-detalhes',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'grupo-proximo-detalhes.html',
})
export class GrupoProximoDetalhesPage {
  private readonly userProvider = inject(UserProvider);
  readonly grupo = input<GrupoPublico>();
  readonly tipo = input<Id>('1');
  readonly termos = computed(() => tipoDeGrupo(this.tipo()).termos);
  readonly horarios = computed(() => rowsOf(this.grupo()?.horarios).filter(({ horarioInicio }) => horarioInicio));
  readonly escondeEndereco = this.userProvider.hasConfig(126);
  private readonly aceitaVarias = this.userProvider.hasConfig(118);
  /** All anonymous visitors share one record: no request is made in its name. */
  private readonly visitante = !this.userProvider.isPessoa();
  /** A request for any group counts. A refused question counts as none. */
  readonly possuiSolicitacao = reading(
    null,
    async () => !this.aceitaVarias && !this.visitante && this.pessoaProvider.possuiSolicitacao(this.idPessoa, 'grupo'),
  );
  readonly icones = { informationCircle, location, people, time };
  readonly close = pageCloser();
  private readonly save = saver();
  private readonly idPessoa = this.userProvider.loggedUser?.id ?? '';
  private readonly screen = inject(Screen);
  private readonly links = inject(Links);
  private readonly grupoProvider = inject(GrupoProvider);
  private readonly pessoaProvider = inject(PessoaProvider);

  comoChegar(endereco: string) {
    return this.links.open(mapa(endereco));
  }

  async queroParticipar({ id }: GrupoPublico) {
    if (this.visitante) return this.screen.requireLogin();
    if (await this.save(null, () => this.grupoProvider.enviarSolicitacao(this.idPessoa, id)))
      this.possuiSolicitacao.set(true);
  }
}
