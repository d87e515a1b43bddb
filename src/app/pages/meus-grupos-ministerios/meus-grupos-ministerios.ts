import { Component, computed, inject, input } from '@angular/core';
import calendar from 'ionicons/calendar.svg';
import people from 'ionicons/people.svg';
import person from 'ionicons/person.svg';
import { type Id, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Grupo, GrupoProvider } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';

/** The groups, or the ministries, that a person takes part in. */
@Component({
  selector: 'page-meus-grupos-ministerios',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'meus-grupos-ministerios.html',
})
export class MeusGruposMinisteriosPage {
  readonly idPessoa = input<Id>();
  readonly tipo = input<Id>(1);
  readonly termos = computed(() => (mesmoId(this.tipo(), 1) ? 'grupos' : 'ministerios'));
  readonly grupos = reading('Carregando', () => this.grupoProvider.getGruposPessoa(this.idPessoa()!, this.tipo()));
  readonly icones = { calendar, people, person };
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);

  selecionarGrupo({ id }: Grupo) {
    return this.screen.open('MeusGruposMinisteriosDetalhesPage', { idGrupo: id, tipo: this.tipo() });
  }
}
