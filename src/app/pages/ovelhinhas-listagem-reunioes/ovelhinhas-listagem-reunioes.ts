import { Component, computed, inject, input, type OnInit } from '@angular/core';
import add from 'ionicons/add.svg';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import {
  type Anos,
  type OvelhinhaGerenciada,
  OvelhinhasProvider,
  type ReuniaoOvelhinha,
} from '../../services/ovelhinhas';
import { ComponentsModule } from '../../widgets/components';
import { AddEntry } from '../../widgets/lists/add-entry';
import { ReuniaoTurma } from '../../widgets/ovelhinhas/reuniao-turma';

/** The meetings of a class, to pick the one to run. */
@Component({
  selector: 'page-ovelhinhas-listagem-reunioes',
  imports: [AddEntry, ComponentsModule, ReuniaoTurma],
  templateUrl: 'ovelhinhas-listagem-reunioes.html',
})
export class OvelhinhasListagemReunioesPage implements OnInit {
  readonly ovelhinha = input<OvelhinhaGerenciada>();
  readonly reunioes = input<ReuniaoOvelhinha[] | false>(false);
  readonly idade = input<Anos>();

  /** The opener's meetings, until they are read again. */
  readonly lista = reading(null, () => this.ovelhinhasProvider.getRunioes(this.id()), { later: true });
  readonly add = add;
  readonly close = pageCloser();
  private readonly id = computed(() => this.ovelhinha()?.id_ovelhinhas ?? '');
  private readonly screen = inject(Screen);
  private readonly ovelhinhasProvider = inject(OvelhinhasProvider);

  ngOnInit() {
    this.lista.set(this.reunioes() || []);
  }

  abrir(reuniao: ReuniaoOvelhinha) {
    void this.screen.open('OvelhinhasReuniaoPage', { reuniao, idade: this.idade() });
  }

  async novaReuniao() {
    if (await this.screen.open('OvelhinhasAddReuniaoPage', { idOvelhinha: this.id() })) await this.lista.again();
  }
}
