import { Component, inject, input } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import { Screen } from '../../screen/screen';
import type { Aniversariante } from '../../services/pessoa';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';

@Component({
  selector: 'aniversariantes-lista',
  imports: [ComponentsModule, PipesModule],
  template: `
    <ion-card>
      @for (linha of linhas() | topFirst: 8; track $index) {
        <app-pessoa
          [pessoa]="comGrupo() ? { nome: linha.pessoa ?? '', foto: linha.foto } : linha"
          [button]="vePessoas"
          (click)="openModal(linha)"
        >
          @if (comData() && linha.nascimento; as nascimento) {
            <span class="data">{{ nascimento | data: 'DD' }} de {{ nascimento | data: 'MMMM' }}</span>
          }
          @if (comGrupo()) {
            <span class="grupo">{{ 'grupo' | nomenclatura }} - {{ linha.nome }}</span>
          }
          @if (vePessoas) {
            <span>{{ 'Tipo: ' | translate }}{{ linha.texto }}</span>
            <span>{{ linha.tipoM }}</span>
          }
        </app-pessoa>
      }
    </ion-card>
  `,
  styles: `
    span {
      display: block;
    }
    .data {
      color: var(--primaria-legivel);
      font-weight: 600;
    }
    .grupo::first-letter {
      text-transform: uppercase;
    }
  `,
})
export class AniversariantesLista {
  readonly linhas = input.required<Aniversariante[]>();
  readonly comData = input(false);
  readonly comGrupo = input(false);
  protected readonly vePessoas = inject(UserProvider).hasPermissao('PESSOA_VISUALIZAR');
  private readonly screen = inject(Screen);

  protected async openModal({ id }: Aniversariante) {
    if (this.vePessoas) await this.screen.open('ModalPessoaPage', { idPessoa: id });
  }
}
