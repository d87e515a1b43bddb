import { Component, inject, input, type OnInit } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import type { Id } from '../../base/values';
import { closingSaver, pageCloser } from '../../screen/page';
import { type GrupoHorario, GrupoProvider } from '../../services/grupo';
import { diasDaSemana } from '../../services/grupo-tipo';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';

/** One meeting time of a group. It may end before it starts: after midnight. */
@Component({
  selector: 'page-grupo-adm-horario-add',
  imports: [ComponentsModule],
  templateUrl: 'grupo-adm-horario-add.html',
})
export class GrupoAdmHorarioAddPage implements OnInit {
  readonly idGrupo = input<Id>('');
  /** The meeting time's; none for a new one. */
  readonly id = input<Id | null>();
  readonly horario = input<GrupoHorario>();
  readonly dias = diasDaSemana.map((rotulo, i) => ({ id: i + 1, rotulo }));
  readonly frequencias = [
    { id: 7, vezes: 1, rotulo: 'Semana' },
    { id: 14, vezes: 2, rotulo: 'Semana' },
    { id: 30, vezes: 1, rotulo: 'Mês' },
  ];
  readonly form = new FormGroup({
    horarioInicio: campo(Validators.required),
    horarioFim: campo(Validators.required),
    diaSemana: campo<Id>(Validators.required),
    frequenciaDias: campo<Id>(Validators.required),
  });
  readonly close = pageCloser<unknown>();
  readonly save = closingSaver();
  private readonly grupoProvider = inject(GrupoProvider);

  ngOnInit() {
    if (this.id()) this.form.reset(this.horario());
  }

  async onSubmit() {
    const valores = this.form.getRawValue();
    const horario = { ...valores, diaSemana: valores.diaSemana!, id: this.id() || null, idGrupo: this.idGrupo() };
    await this.save(
      () => this.grupoProvider.salvarHorario(horario),
      horario.id ? 'Dados atualizados com sucesso' : 'Cadastro realizado com sucesso',
    );
  }
}
