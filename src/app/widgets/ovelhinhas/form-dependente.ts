import { inject } from '@angular/core';
import { Translator } from '../../base/translator';
import type { Id } from '../../base/values';
import { Screen } from '../../screen/screen';
import { UserProvider } from '../../services/user';

/** Opens the platform's form for a dependant, a new one without an id. `podeAdicionar` says whether that is offered. */
export function formDependente() {
  const screen = inject(Screen);
  const translator = inject(Translator);
  const usuario = inject(UserProvider);
  const abrir = (idPessoa?: Id) =>
    screen.open('FormGeradorPage', {
      form: 'APP_FAMILIAR',
      idPessoaTipo: 5,
      titulo: translator.instant('Adicionar Familiar'),
      idInstituicao: usuario.loggedUser?.instituicao?.id ?? null,
      idPessoa,
    });
  return { abrir, podeAdicionar: !usuario.hasConfig(132) };
}
