import { Component, input } from '@angular/core';
import checkmark from 'ionicons/checkmark.svg';
import checkmarkCircle from 'ionicons/checkmark-circle.svg';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { pagedReading } from '../../screen/reading';
import type { PessoaEscala } from '../../services/escala';
import { ComponentsModule } from '../../widgets/components';
import { PassoDaEscala } from '../../widgets/escala/passo';
import { LongPress, selection } from '../../widgets/lists/long-press';

/** Picks the people for a roster: one by a tap, several from a long press on. */
@Component({
  selector: 'page-escala-pessoa',
  imports: [ComponentsModule, LongPress],
  template: `
    <app-header titulo="Buscar Pessoa" (back)="close()">
      @if (arrayPessoa().length) {
        <header-button slot="end" label="Confirmar" [icon]="icones.checkmark" (click)="funcaoGeral()" />
      }
    </app-header>
    <ion-content>
      <ion-card>
        <ion-searchbar [list]="pessoaList" placeholder="Buscar Pessoa" />
        @for (pessoa of pessoaList.rows(); track $index) {
          @let escolhida = arrayPessoa.has(pessoa);
          <app-pessoa
            [pessoa]="pessoa"
            [class.selecionado]="escolhida"
            [detail]="!escolhida"
            (click)="selecionar(pessoa)"
            (longPress)="arrayPessoa.toggle(pessoa)"
          >
            {{ pessoa.funcoes }}
            @if (escolhida) {
              <ion-icon
                slot="end"
                color="primary"
                [icon]="icones.checkmarkCircle"
                [attr.aria-label]="'Selecionada' | translate"
              />
            }
          </app-pessoa>
        }
        <list-end [list]="pessoaList"><sem-registro texto="Nenhuma Pessoa Localizada" /></list-end>
      </ion-card>
    </ion-content>
  `,
})
export class EscalaPessoaPage extends PassoDaEscala {
  readonly grupo = input<Id>('');
  readonly idFuncao = input<Id>('');
  readonly pessoaList = pagedReading(
    null,
    (paginacao, filtro) =>
      this.escalaProvider.getPessoas(
        filtro,
        this.grupo(),
        this.entidade(),
        this.idEntidade(),
        this.idFuncao(),
        paginacao,
      ),
    { firstPage: 0 },
  );
  readonly arrayPessoa = selection(this.pessoaList.rows);
  readonly close = pageCloser();
  protected readonly icones = { checkmark, checkmarkCircle };

  async selecionar(pessoa: PessoaEscala) {
    if (this.arrayPessoa().length) this.arrayPessoa.toggle(pessoa);
    else await this.darFuncao([pessoa]);
  }

  funcaoGeral() {
    return this.darFuncao(this.arrayPessoa().map((pessoa) => ({ ...pessoa, selecionado: true })));
  }

  private async darFuncao(pessoa: PessoaEscala[]) {
    if (await this.screen.open('EscalaPessoaFuncaoPage', { ...this.escala(), pessoa })) await this.pessoaList.again();
  }
}
