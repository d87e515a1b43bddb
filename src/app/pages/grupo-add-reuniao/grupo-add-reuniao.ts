import { afterNextRender, Component, inject, input } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { calendarDay } from '../../base/dates';
import type { Id } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type DadosReuniao, GrupoProvider } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';

/** The type of a meeting for which none was chosen. */
const semTipo = 7;

/** Creates a meeting or edits one. Closes with what was saved. */
@Component({ selector: 'page-grupo-add-reuniao', imports: [ComponentsModule], templateUrl: 'grupo-add-reuniao.html' })
export class GrupoAddReuniaoPage {
  readonly idGrupo = input<Id>('');
  readonly idReuniao = input<Id | null>();
  readonly readOnly = input(false);

  readonly tipos = reading(null, () => this.grupoProvider.getTiposReuniao());
  /** No form shows until it has come: a save would overwrite a meeting that nobody has seen. */
  readonly reuniao = reading('Carregando', () => this.grupoProvider.getReuniao(this.idReuniao()!), {
    later: true,
    ready: (reuniao) =>
      this.form.patchValue({
        ...reuniao,
        data: calendarDay(reuniao.data),
        idProjetoTipo: reuniao.idProjetoTipo ?? semTipo,
      }),
  });
  readonly form = new FormGroup({
    responsavel: campo(Validators.required),
    tema: campo(Validators.required),
    data: campo(Validators.required),
    horaInicio: campo(Validators.required),
    horaFim: campo(Validators.required),
    idProjetoTipo: new FormControl<Id>(semTipo),
    observacao: new FormControl(''),
  });
  readonly semTipo = semTipo;
  readonly close = pageCloser<DadosReuniao & { dataInicio: string }>();
  private readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);

  constructor() {
    afterNextRender(() => {
      if (this.readOnly()) this.form.disable();
      if (this.idReuniao()) this.reuniao.start();
    });
  }

  async onSubmit() {
    if (!this.form.valid) return;
    const id = this.idReuniao();
    const dados = { ...this.form.getRawValue(), idGrupo: this.idGrupo(), ...(id ? { id } : {}) };
    if (!(await this.save('Salvando', () => this.grupoProvider.criarReuniao(dados)))) return;
    void this.screen.toast('Reunião salva com sucesso!');
    this.close({ ...dados, dataInicio: `${dados.data} ${dados.horaInicio}:00` });
  }
}
