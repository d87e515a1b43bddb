import { Component, inject, input, model, output } from '@angular/core';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../components';
import { AddEntry } from './add-entry';
import { BotaoOpcoes, rowActions } from './row-actions';

/** Keys of the translation tables. */
export interface TextosDoPasso {
  titulo: string;
  rotulo: string;
  vazia: string;
  adicionar: string;
  /** The toast for going on with nobody. */
  minimo: string;
}

/** A whole page that gathers people, at least one. Further ways to add one go inside. */
@Component({
  selector: 'passo-pessoas',
  imports: [AddEntry, BotaoOpcoes, ComponentsModule],
  template: `
    <app-header [titulo]="textos().titulo" (back)="back.emit()" />
    <ion-content>
      <ion-card>
        @for (pessoa of pessoas(); track pessoa) {
          <app-pessoa [pessoa]="pessoa" [button]="false">
            {{ textos().rotulo | translate }}
            @if (!fixas()) {
              <botao-opcoes slot="end" [nome]="pessoa.nome" (click)="selecionarPessoa(pessoa)" />
            }
          </app-pessoa>
        } @empty {
          <p class="vazia">{{ textos().vazia | translate }}</p>
        }
      </ion-card>
      @if (!fixas()) {
        <add-entry [label]="textos().adicionar" (click)="add.emit()" />
      }
      <ng-content />
    </ion-content>
    <ion-footer class="ion-padding-horizontal">
      <ion-button class="btn-zanthe" expand="block" (click)="continuar()">{{ botao() | translate }}</ion-button>
    </ion-footer>
  `,
  styles: ':host { display: contents; }',
})
export class PassoPessoas<T extends { nome: string; foto?: string | null }> {
  readonly textos = input.required<TextosDoPasso>();
  readonly botao = input.required<string>();
  /** Asked before somebody is taken out. */
  readonly pergunta = input.required<string>();
  readonly pessoas = model.required<T[]>();
  /** Nobody is added or removed. */
  readonly fixas = input(false);
  readonly add = output();
  readonly done = output();
  readonly back = output();
  private readonly screen = inject(Screen);
  private readonly actions = rowActions();

  protected selecionarPessoa(pessoa: T) {
    void this.actions.options([{ text: 'Remover Pessoa', destructive: true, run: () => this.remover(pessoa) }]);
  }

  protected continuar() {
    if (this.pessoas().length) this.done.emit();
    else void this.screen.toast(this.textos().minimo);
  }

  private async remover(pessoa: T) {
    if (await this.screen.confirm('Atenção', this.pergunta()))
      this.pessoas.update((pessoas) => pessoas.filter((outra) => outra !== pessoa));
  }
}
