import { Component, computed, DestroyRef, ElementRef, inject, input, output } from '@angular/core';
import { refused } from '../../base/service-client';
import { Translator } from '../../base/translator';
import type { Id } from '../../base/values';
import { pageCover } from '../../screen/cover';
import { earlierSaves, optimisticRows } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type PresencaPessoa } from '../../services/grupo';
import { ComponentsModule } from '../components';
import { PessoaSwitch } from '../lists/pessoa-switch';
import { PassoSeguinte } from './passo-seguinte';

const folhas = {
  '1': { titulo: 'Participantes', ler: 'getParticipantes' },
  '2': { titulo: 'Visitantes', ler: 'getVisitantes' },
} as const;

const presente = ({ presenca }: PresencaPessoa) => Number(presenca) === 1;

/** A whole page: the attendance of a meeting's members ("1") or visitors ("2"). Each switch is saved at once. */
@Component({
  selector: 'folha-presenca',
  imports: [ComponentsModule, PassoSeguinte, PessoaSwitch],
  template: `
    <app-header
      [texto]="('Presença' | translate) + ' - ' + (folha().titulo | translate)"
      (back)="done.emit(undefined)"
    />
    <ion-content>
      <!-- With nothing to operate, the keyboard needs a place from which to scroll. -->
      <ion-card [attr.tabindex]="readOnly() ? 0 : null">
        @for (linha of linhas() | topFirst: 10; track linha.row) {
          <pessoa-switch [pessoa]="linha.row" [on]="linha.on" [disabled]="readOnly()" />
        }
      </ion-card>
      <list-end [list]="participantes"><sem-registro texto="Nenhum registro localizado" /></list-end>
    </ion-content>
    <passo-seguinte (proximo)="proximo()" />
  `,
  styles: ':host { display: contents; }',
})
export class FolhaPresenca {
  readonly tipo = input.required<keyof typeof folhas>();
  readonly idReuniao = input.required<Id>();
  readonly readOnly = input(false);
  /** True leads on to the next step. */
  readonly done = output<true | undefined>();

  protected readonly folha = computed(() => folhas[this.tipo()]);
  private readonly nome = () => `reuniao/${this.idReuniao()}/${this.tipo()}`;
  protected readonly participantes = reading(null, async () => {
    await earlierSaves(this.nome());
    return this.grupoProvider[this.folha().ler](this.idReuniao());
  });
  protected readonly linhas = optimisticRows(
    this.participantes.rows,
    presente,
    (pessoa, on) => this.salvarIndividual(pessoa, on),
    this.nome,
  );
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly cover = pageCover();
  private readonly page = inject(DestroyRef);
  private readonly screen = inject(Screen);
  private readonly translator = inject(Translator);
  private readonly grupoProvider = inject(GrupoProvider);

  /** The summary counts who is present, and a switch that goes back has to be seen: the last saves are waited for. */
  protected async proximo() {
    const salvando = this.linhas().some(({ on }) => on.saving());
    const salvas = await this.cover(salvando ? 'Salvando' : null, this.linhas.settled());
    if (this.page.destroyed) return;
    if (salvas || (await this.seguirSemSalvar())) this.done.emit(true);
  }

  /** Shows and names who was not saved. The leader may still go on: the platform may refuse a row for good. */
  private seguirSemSalvar() {
    const falhas = this.linhas().filter(({ on }) => on.failed() || on.saving());
    this.host.querySelectorAll('pessoa-switch')[this.linhas().indexOf(falhas[0]!)]?.scrollIntoView();
    const nomes = falhas.map(({ row }) => row.nome).join(', ');
    const aviso = `${this.translator.instant('Não foi salvo')}: ${nomes}`;
    return this.screen.confirm('Atenção', aviso, { yes: 'Continuar', no: 'Cancelar' });
  }

  private async salvarIndividual(linha: PresencaPessoa, on: boolean) {
    const pessoa = { ...linha, presenca: on ? '1' : '0' };
    const reply = await this.grupoProvider.salvarParticipante({
      idProjeto: this.idReuniao(),
      tipo: this.tipo(),
      pessoa,
    });
    if (!refused(reply)) void this.screen.toast('Presença salva com sucesso!');
    return reply;
  }
}
