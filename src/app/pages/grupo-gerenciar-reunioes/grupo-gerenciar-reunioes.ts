import { Component, inject, input } from '@angular/core';
import eye from 'ionicons/eye.svg';
import pencil from 'ionicons/pencil.svg';
import { rowsOf } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type ReuniaoLinha } from '../../services/grupo';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { StatusReuniao } from '../../widgets/grupo/status-reuniao';
import { AddEntry } from '../../widgets/lists/add-entry';
import { validaQtdHorasDisponivelEdicao } from './prazo';

@Component({
  selector: 'page-grupo-gerenciar-reunioes',
  imports: [AddEntry, ComponentsModule, PipesModule, StatusReuniao],
  templateUrl: 'grupo-gerenciar-reunioes.html',
  styles: `
    status-reuniao {
      margin-inline-end: 16px;
      font-size: 1.5rem;
    }
    h2 {
      font-weight: 600;
      text-transform: capitalize;
    }
  `,
})
export class GrupoGerenciarReunioesPage {
  readonly idGrupo = input<Id>('');
  /** "grupo", "ministerio" or "ebd". */
  readonly tipo = input('grupo');

  private readonly screen = inject(Screen);
  private readonly usuario = inject(UserProvider);
  private readonly grupoProvider = inject(GrupoProvider);
  readonly reunioes = reading('Carregando', async () => {
    const reply = await this.grupoProvider.getReunioes(this.idGrupo());
    return reply && rowsOf(reply.dados);
  });
  readonly escondeAdicionar = this.usuario.hasConfig(55);
  private readonly limitaEdicao = this.usuario.hasConfig(12);
  readonly icones = { eye, pencil };
  readonly close = pageCloser();

  readOnly(reuniao: ReuniaoLinha) {
    return this.limitaEdicao && mesmoId(reuniao.status, 1) && !validaQtdHorasDisponivelEdicao(reuniao, this.tipo());
  }

  async addReuniao() {
    if (await this.screen.open('GrupoAddReuniaoPage', { idGrupo: this.idGrupo() })) await this.reunioes.again(null);
  }

  async selecionarReuniao(reuniao: ReuniaoLinha) {
    await this.screen.open('GrupoGerenciarPage', {
      idGrupo: this.idGrupo(),
      reuniao,
      readOnly: this.readOnly(reuniao),
    });
    await this.reunioes.again(null);
  }
}
