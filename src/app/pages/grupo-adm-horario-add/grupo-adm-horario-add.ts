import { Component, inject, input, type OnInit } from '@angular/core';
import { type AbstractControl, FormGroup, Validators } from '@angular/forms';
import { type Id, soDigitos } from '../../base/values';
import { closingSaver, pageCloser } from '../../screen/page';
import { type GrupoHorario, GrupoProvider } from '../../services/grupo';
import { diasDaSemana } from '../../services/grupo-tipo';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';
import { mascara } from '../../widgets/fields/mask';

/** A whole time lies within the day, whose end is 24:00. */
const hora = ({ value }: AbstractControl) =>
  value?.length >= 5 && !/^(([01]\d|2[0-3]):[0-5]\d|24:00)$/.test(value) ? { hora: true } : null;

/** A stored time, which may come as a number, as the field shows it: a shorter text would be no time yet. */
const createHour = (hora: Id | null | undefined) =>
  hora || hora === 0 ? mascara(soDigitos(String(hora)).padStart(4, '0'), '99:99') : null;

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
    horarioInicio: campo(Validators.required, Validators.minLength(5), hora),
    horarioFim: campo(Validators.required, Validators.minLength(5), hora),
    diaSemana: campo<Id>(Validators.required),
    frequenciaDias: campo<Id>(Validators.required),
  });
  readonly close = pageCloser<unknown>();
  readonly save = closingSaver();
  private readonly grupoProvider = inject(GrupoProvider);

  ngOnInit() {
    const horario = this.horario();
    if (!this.id() || !horario) return;
    this.form.reset({
      ...horario,
      horarioInicio: createHour(horario.horarioInicio),
      horarioFim: createHour(horario.horarioFim),
    });
  }

  async onSubmit() {
    const valores = this.form.getRawValue();
    const horario = {
      ...valores,
      horarioInicio: soDigitos(valores.horarioInicio),
      horarioFim: soDigitos(valores.horarioFim),
      diaSemana: valores.diaSemana!,
      id: this.id() || null,
      idGrupo: this.idGrupo(),
    };
    await this.save(
      () => this.grupoProvider.salvarHorario(horario),
      horario.id ? 'Dados atualizados com sucesso' : 'Cadastro realizado com sucesso',
    );
  }
}
