import { Component, computed, input, signal } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { NomenclaturaPipe } from '../../pipes/nomenclatura';
import type { Mda, MdaVinculos, PessoaMda, Vinculo } from '../../services/mda';
import { ComponentsModule } from '../components';

export const outraPessoa = (mda: Mda, vinculo: Vinculo | undefined): PessoaMda | undefined =>
  (vinculo === 'DISCIPULADOR' ? mda.discipuladorBasic : mda.discipuloBasic) ?? undefined;

/** The tabs of a person's mentors and disciples. The page draws the chosen one's `linhas`. */
@Component({
  selector: 'abas-mda',
  imports: [ComponentsModule, NomenclaturaPipe],
  template: `
    @if (mdas()) {
      <ion-segment [value]="mdaTipo()" (ionChange)="mdaTipo.set($any($event.detail.value))">
        <ion-segment-button value="discipulador">{{ 'discipulador' | nomenclatura }}</ion-segment-button>
        <ion-segment-button value="discipulo">{{ 'discipulo' | nomenclatura }}</ion-segment-button>
      </ion-segment>
    }
  `,
})
export class AbasMda {
  readonly mdas = input.required<MdaVinculos | undefined>();
  protected readonly mdaTipo = signal<'discipulador' | 'discipulo'>('discipulador');
  readonly vinculo = computed<Vinculo>(() => (this.mdaTipo() === 'discipulo' ? 'DISCIPULO' : 'DISCIPULADOR'));
  readonly linhas = computed(() =>
    rowsOf(this.mdas()?.[this.mdaTipo() === 'discipulo' ? 'discipulos' : 'discipuladores']).map((mda) => ({
      mda,
      pessoa: outraPessoa(mda, this.vinculo()) ?? { nome: '' },
    })),
  );
}
