import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { now } from '../../base/dates';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import type { ReuniaoLinha } from '../../services/grupo';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { editorDePauta } from '../../widgets/grupo/editor-de-pauta';
import { type EntradaReuniao, entradasDaReuniao, parametrosDe } from '../../widgets/grupo/entradas-reuniao';
import { StatusReuniao } from '../../widgets/grupo/status-reuniao';

/** Everything that a leader does with one meeting. Each page opens alone: nothing leads on to the next. */
@Component({
  selector: 'page-grupo-gerenciar',
  imports: [ComponentsModule, PipesModule, StatusReuniao],
  templateUrl: 'grupo-gerenciar.html',
  styles: `
    h2 {
      margin: 0;
      padding: 16px 16px 0;
      font-size: 1.25rem;
      font-weight: 700;
      text-transform: capitalize;
    }
    p {
      display: flex;
      align-items: center;
      gap: 8px;
      margin: 0;
      padding: 8px 16px 12px;
      color: var(--texto-suave);
      font-size: 1rem;
    }
  `,
})
export class GrupoGerenciarPage {
  readonly reuniao = input<ReuniaoLinha>();
  readonly idGrupo = input<Id>('');
  readonly readOnly = input(false);

  private readonly screen = inject(Screen);
  private readonly usuario = inject(UserProvider);
  private readonly editarPauta = editorDePauta();
  private readonly dataAtual = now();
  private readonly resumoAposInicio = this.usuario.hasConfig(181);
  private readonly resumoData = computed(() => {
    const inicio = this.reuniao()?.dataInicio;
    return !this.resumoAposInicio || Boolean(inicio && inicio <= this.dataAtual);
  });
  /** The row, with what has been saved since. */
  readonly atual = linkedSignal(this.reuniao);
  readonly entradas = computed(() => entradasDaReuniao(this.usuario, this.resumoData(), this.readOnly()));
  readonly close = pageCloser();

  async abrir(entrada: EntradaReuniao, reuniao: ReuniaoLinha) {
    const readOnly = this.readOnly();
    if (entrada.pagina === 'EditorHtmlPage') return void (await this.editarPauta(reuniao.id, readOnly));
    const parametros = parametrosDe(entrada, { idGrupo: this.idGrupo(), idReuniao: reuniao.id });
    const salva = await this.screen.openNamed(entrada.pagina, { ...parametros, readOnly });
    // Over the row, not in its place: the form's record has no status, and the summary's no start.
    if (salva instanceof Object) this.atual.set({ ...reuniao, ...salva });
  }
}
