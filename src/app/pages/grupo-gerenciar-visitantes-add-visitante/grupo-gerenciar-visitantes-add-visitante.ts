import { Component, inject, input } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { type Id, soDigitos } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { GrupoProvider, type NovoVisitante } from '../../services/grupo';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';

/** A short, fixed form that registers a person and makes them a visitor of the group in one request. */
@Component({
  selector: 'page-grupo-gerenciar-visitantes-add-visitante',
  imports: [ComponentsModule],
  templateUrl: 'grupo-gerenciar-visitantes-add-visitante.html',
})
export class GrupoGerenciarVisitantesAddVisitantePage {
  readonly idGrupo = input<Id>(0);

  readonly tiposSugeridos = reading('Carregando', () =>
    this.usuario.tipoSugerido(this.usuario.loggedUser?.instituicao?.id ?? 0),
  );
  readonly form = new FormGroup({
    nome: campo(Validators.required),
    tipoSugerido: campo<Id>(),
    idSexo: campo<Id>(Validators.required),
    telefone: campo(),
    data: campo(),
    email: campo(Validators.email),
  });
  readonly close = pageCloser<unknown>();
  readonly save = saver();
  private readonly usuario = inject(UserProvider);
  private readonly grupoProvider = inject(GrupoProvider);

  async onSubmit() {
    const { nome, tipoSugerido, idSexo, telefone, data, email } = this.form.getRawValue();
    const pessoa: NovoVisitante = {
      nome: nome ?? '',
      idSexo,
      idTipoSugerido: tipoSugerido,
      nascimento: data || null,
      idPessoaTipo: 5,
      contato: { email: email ?? '', telCelular: soDigitos(telefone) },
    };
    const salvo = await this.save(null, () => this.grupoProvider.saveVisitanteGrupo(this.idGrupo(), pessoa));
    if (salvo) this.close(salvo.reply);
  }
}
