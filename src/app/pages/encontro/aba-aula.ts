import { Component, computed, input } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { PipesModule } from '../../pipes/pipes';
import { ComponentsModule } from '../../widgets/components';
import { EventoBloco } from '../../widgets/evento/evento-bloco';
import { LinkList } from '../../widgets/lists/link-list';
import type { EncontroAberto } from './encontro-aberto';

/** Who leads the encounter; for those who take part, its lesson and links. */
@Component({
  selector: 'aba-aula',
  imports: [ComponentsModule, EventoBloco, LinkList, PipesModule],
  template: `
    @let encontro = aberto().encontro();
    <ion-card>
      <ion-item lines="none">
        <preload-image slot="start" class="avatar-image" [src]="encontro.foto | imagem" />
        <ion-label>
          <p>{{ 'Responsável' | translate }}</p>
          <h2>{{ encontro.responsavel || ('Nenhum Responsável' | translate) }}</h2>
        </ion-label>
      </ion-item>
    </ion-card>
    @if (layoutAula().length) {
      <ion-card class="aula">
        @for (bloco of layoutAula(); track $index) {
          <evento-bloco [bloco]="bloco" modo="html" />
        }
      </ion-card>
    }
    @if (links().length) {
      <ion-card>
        <card-head [texto]="'Links Uteis'" />
        <link-list [links]="links()" kind="subtitle" />
      </ion-card>
    }
  `,
  styleUrl: '../../widgets/evento/evento.css',
  styles: `
    ion-card:first-child {
      margin-top: 0;
    }
    preload-image {
      width: 52px;
      margin-block: 8px;
    }
    .aula {
      font-size: 1rem;
      line-height: 1.5;
    }
  `,
})
export class AbaAula {
  readonly aberto = input.required<EncontroAberto>();

  private readonly aula = computed(() => (this.aberto().participa() ? this.aberto().aula() : undefined));
  protected readonly layoutAula = computed(() =>
    rowsOf(this.aula()?.layout).map((bloco, i) => ({ ...bloco, ordem: i + 1 })),
  );
  protected readonly links = computed(() => rowsOf(this.aula()?.linksUteis));
}
