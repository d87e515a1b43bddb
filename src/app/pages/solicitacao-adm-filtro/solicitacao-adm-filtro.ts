import { Component, input } from '@angular/core';
import { pageCloser } from '../../screen/page';
import { type Filtrado, telaDeSolicitacoes } from '../../widgets/oracao/filtro';
import { FiltroPedidosForm, respondidos } from '../../widgets/oracao/filtro-pedidos';

@Component({
  selector: 'page-solicitacao-adm-filtro',
  imports: [FiltroPedidosForm],
  template: `<filtro-pedidos
    [tela]="filtro()"
    [interruptores]="respondidos"
    [clearable]="true"
    (done)="close($event)"
  />`,
})
export class SolicitacaoAdmFiltroPage {
  readonly filtro = input(telaDeSolicitacoes());
  readonly close = pageCloser<Filtrado>();
  readonly respondidos = respondidos;
}
