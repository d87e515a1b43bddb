import { Component, inject, input, type OnInit } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { calendarDay, writtenTime } from '../../base/dates';
import type { Id } from '../../base/values';
import { closingSaver, pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { OvelhinhasProvider, type ReuniaoOvelhinha } from '../../services/ovelhinhas';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';
import { periodo } from '../../widgets/ovelhinhas/regras';

/** Creates or edits a meeting of a class. */
@Component({
  selector: 'page-ovelhinhas-add-reuniao',
  imports: [ComponentsModule],
  templateUrl: 'ovelhinhas-add-reuniao.html',
})
export class OvelhinhasAddReuniaoPage implements OnInit {
  readonly idOvelhinha = input<Id>();
  readonly reuniao = input<ReuniaoOvelhinha>();

  readonly statusList = ['Agendado', 'Cancelado', 'Finalizado'];
  readonly form = new FormGroup({
    tema: campo(Validators.required),
    resumo: campo(),
    status: campo(Validators.required),
    limite: campo<string | number>(Validators.required),
    data_inicio: campo(Validators.required),
    horaInicio: campo(),
    horaFim: campo(Validators.required),
  });
  readonly save = closingSaver('toast');
  readonly close = pageCloser<object | true>();
  private readonly screen = inject(Screen);
  private readonly ovelhinhasProvider = inject(OvelhinhasProvider);

  ngOnInit() {
    const reuniao = this.reuniao();
    if (!reuniao) return;
    this.form.patchValue({
      ...reuniao,
      data_inicio: calendarDay(reuniao.data_inicio),
      horaInicio: writtenTime(reuniao.data_inicio),
      horaFim: writtenTime(reuniao.data_fim),
    });
  }

  async onSubmit() {
    if (this.form.invalid) return;
    const { horaInicio, horaFim, ...valores } = this.form.getRawValue();
    const datas = periodo(valores.data_inicio!, horaInicio, horaFim);
    if (!datas) return void this.screen.toast('Informe uma data valida');
    const reuniao = { ...valores, ...datas, id: this.reuniao()?.id };
    await this.save(() => this.ovelhinhasProvider.salvarReuniao(this.idOvelhinha(), reuniao));
  }
}
