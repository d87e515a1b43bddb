import { Component, computed, inject, input } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Translator } from '../../base/translator';
import { reasonOf } from '../../base/service-client';
import type { Id } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type ResumoReuniao, type Reuniao } from '../../services/grupo';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';
import { statusDeReuniao } from '../../widgets/grupo/status-reuniao';
import { faltaMotivo, paragrafo, pergunta, resumoDe, valoresDe } from './resumo';

/** How a meeting went: the last step of the attendance. Closes with the record as it was saved. */
@Component({ selector: 'page-grupo-resumo', imports: [ComponentsModule], templateUrl: 'grupo-resumo.html' })
export class GrupoResumoPage {
  readonly idReuniao = input<Id>('');
  readonly readOnly = input(false);

  private readonly screen = inject(Screen);
  private readonly translator = inject(Translator);
  private readonly usuario = inject(UserProvider);
  private readonly grupoProvider = inject(GrupoProvider);
  private readonly save = saver();
  readonly reuniao = reading('Carregando', () => this.carregar(), { ready: (reuniao) => this.preencher(reuniao) });
  readonly presentes = computed(() => Number(this.reuniao()?.numero_presentes));
  readonly form = new FormGroup({
    status: campo<Id>(),
    resumo: campo(),
    numCriancas: campo<Id>(),
    numVisitantes: campo<Id>(),
    quilos_doados: campo<Id>(),
    supervisao: campo<boolean>(),
    supervisaoNome: campo(),
    idPossuiCusto: campo<boolean>(),
    valorOferta: campo<number>(),
  });
  readonly mostra = {
    criancas: !this.usuario.hasConfig(194),
    visitantes: !this.usuario.hasConfig(195),
    alimentos: !this.usuario.hasConfig(196),
    supervisao: !this.usuario.hasConfig(197),
    oferta: !this.usuario.hasConfig(198),
    supervisor: !this.usuario.hasConfig(199),
    valor: !this.usuario.hasConfig(200),
    total: !this.usuario.hasConfig(201),
  };
  readonly status = statusDeReuniao;
  readonly close = pageCloser<ResumoReuniao>();

  /** The platform settles the meeting first; a refusal of that hinders nothing. */
  private async carregar() {
    const semRede = (await this.grupoProvider.salvarStatus(this.idReuniao())) === undefined;
    return semRede ? undefined : this.grupoProvider.getReuniao(this.idReuniao());
  }

  /** What the leader has changed stays, over what others have saved meanwhile. */
  private preencher(reuniao: Reuniao) {
    const mudados = Object.entries(this.form.controls).flatMap(([nome, { dirty, value }]) =>
      dirty ? [[nome, value]] : [],
    );
    this.form.setValue({ ...valoresDe(reuniao), ...Object.fromEntries(mudados) });
    if (!this.readOnly()) return;
    this.form.disable();
    // It still takes the tap that opens the viewer.
    this.form.controls.resumo.enable();
  }

  async onSubmit(reuniao: Reuniao) {
    if (this.readOnly()) return;
    const preenchido = (de: Reuniao) => resumoDe(de, this.form.getRawValue(), this.form.controls.idPossuiCusto.dirty);
    let resumo = preenchido(reuniao);
    const duvida = pergunta(resumo);
    if (duvida && !(await this.screen.confirm('Atenção', duvida))) return;
    if (faltaMotivo(resumo))
      return this.screen.alert('Atenção', 'Necessário preencher o motivo do cancelamento da reunião', 'Entendi');
    const salvar = async () => {
      // Part of the save, which outlasts the page and keeps what was typed: others may have saved since it opened.
      const atual = await this.grupoProvider.getReuniao(this.idReuniao());
      if (!atual) return atual === undefined ? atual : { error: true, message: reasonOf(atual) };
      this.preencher(atual);
      this.reuniao.set(atual);
      resumo = preenchido(atual);
      return this.grupoProvider.salvarReuniao(resumo, this.idReuniao());
    };
    if (!(await this.save('Salvando', salvar))) return;
    void this.screen.toast('Observação da reunião atualizado com sucesso!');
    this.close(resumo);
  }

  async detalhes({ resumo }: Reuniao) {
    if (!this.readOnly()) return;
    const titulo = this.translator.instant('Detalhes do Resumo');
    await this.screen.open('EditorHtmlPage', { html: paragrafo(resumo), titulo, readOnly: true, justText: true });
    await this.reuniao.again();
  }
}
