import { Component, computed, inject } from '@angular/core';
import barChart from 'ionicons/bar-chart.svg';
import cash from 'ionicons/cash.svg';
import chatbubble from 'ionicons/chatbubble.svg';
import checkbox from 'ionicons/checkbox.svg';
import list from 'ionicons/list.svg';
import people from 'ionicons/people.svg';
import { formatDate, now } from '../../base/dates';
import type { Id } from '../../base/values';
import type { PageName } from '../../screen/screen';
import type { ProximaReuniao } from '../../services/grupo';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { editorDePauta } from '../../widgets/grupo/editor-de-pauta';
import { type EntradaReuniao, entradasDaReuniao, parametrosDe } from '../../widgets/grupo/entradas-reuniao';
import { Aba } from './aba';
import { proximoPasso } from './visao';

/** In milliseconds: so long after its start a meeting is the one that its leader means, and no other has begun. */
const emCurso = 6 * 3_600_000;

@Component({
  selector: 'aba-gerenciar',
  imports: [ComponentsModule],
  templateUrl: 'aba-gerenciar.html',
  styleUrl: 'aba.css',
})
export class AbaGerenciar extends Aba {
  protected readonly icones = { barChart, cash, chatbubble, checkbox, list, people };
  private readonly usuario = inject(UserProvider);
  private readonly pauta = editorDePauta();
  protected readonly entradas = computed(() => entradasDaReuniao(this.usuario, this.aberto().resumoData()));

  async abrir(entrada: EntradaReuniao, { id: idReuniao, dataInicio }: ProximaReuniao) {
    // Tonight's opens though a colleague has closed it meanwhile, and the platform has gone on to the next.
    const desde = formatDate(new Date(Date.now() - emCurso), 'YYYY-MM-DD HH:mm:ss');
    const agora = dataInicio && dataInicio > desde && dataInicio <= now();
    if (!agora && !(await this.aberto().reuniaoAtual())) return;
    if (entrada.pagina === 'EditorHtmlPage') return this.editarPauta(idReuniao);
    return this.percorrer(entrada.pagina, parametrosDe(entrada, { idGrupo: this.aberto().idGrupo, idReuniao }));
  }

  private async editarPauta(idReuniao: Id) {
    if (await this.pauta(idReuniao)) void this.screen.toast('Pauta salva com sucesso!');
  }

  /** An attendance page that closes with true leads on to the next. */
  private async percorrer(pagina: PageName, parametros: object): Promise<unknown> {
    const aberto = this.aberto();
    const resultado = await this.screen.openNamed(pagina, parametros);
    if (pagina === 'GrupoAddReuniaoPage') return resultado && aberto.recarregar();
    // Also after its way back: the platform may settle the meeting as the summary opens.
    if (pagina === 'GrupoResumoPage') return resultado !== false && aberto.recarregar();
    const proximo = resultado === true && proximoPasso(pagina, this.usuario, aberto.resumoData());
    return proximo && this.percorrer(proximo, parametros);
  }

  async addReuniao() {
    if (!(await this.aberto().reuniaoAtual())) return;
    await this.percorrer('GrupoAddReuniaoPage', { idGrupo: this.aberto().idGrupo });
  }

  async gerenciarReunioes() {
    const aberto = this.aberto();
    await this.screen.open('GrupoGerenciarReunioesPage', { idGrupo: aberto.idGrupo, tipo: aberto.termo() });
    await aberto.recarregar();
  }
}
