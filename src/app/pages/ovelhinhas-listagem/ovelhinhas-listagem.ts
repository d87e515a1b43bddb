import { Component, inject, input } from '@angular/core';
import { refused } from '../../base/service-client';
import { Translator } from '../../base/translator';
import { pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { ConfigProvider } from '../../services/config';
import { type Anos, type OvelhinhaGerenciada, OvelhinhasProvider } from '../../services/ovelhinhas';
import { ComponentsModule } from '../../widgets/components';
import { BotaoOpcoes, rowActions } from '../../widgets/lists/row-actions';
import { abertura } from '../../widgets/ovelhinhas/esperas';

/** The classes that the person manages. */
@Component({
  selector: 'page-ovelhinhas-listagem',
  imports: [BotaoOpcoes, ComponentsModule],
  templateUrl: 'ovelhinhas-listagem.html',
})
export class OvelhinhasListagemPage {
  readonly ovelhinhas = input<OvelhinhaGerenciada[]>([]);
  readonly idade = input<Anos>();

  readonly nomenclaturaDesc = inject(ConfigProvider).getNomenclatura('ovelhinhas');
  readonly loaded = abertura();
  readonly close = pageCloser();
  private readonly actions = rowActions();
  private readonly translator = inject(Translator);
  private readonly screen = inject(Screen);
  private readonly ovelhinhasProvider = inject(OvelhinhasProvider);

  opcoesAdm(ovelhinha: OvelhinhaGerenciada) {
    void this.actions.options([
      {
        text: this.translator.instant('Gerenciar ') + this.nomenclaturaDesc,
        run: () => this.screen.open('OvelhinhasGerenciarPage', { ovelhinha }),
      },
      { text: 'Reuniões', run: () => this.abrirReunioes(ovelhinha) },
    ]);
  }

  private async abrirReunioes(ovelhinha: OvelhinhaGerenciada) {
    const resposta = await this.ovelhinhasProvider.buscarReunioesOvelhinha(ovelhinha.id_ovelhinhas);
    if (refused(resposta)) return;
    const reunioes = resposta || [];
    const idade = this.idade();
    if (reunioes.length === 1) await this.screen.open('OvelhinhasReuniaoPage', { reuniao: reunioes[0], idade });
    else await this.screen.open('OvelhinhasListagemReunioesPage', { ovelhinha, reunioes, idade });
  }
}
