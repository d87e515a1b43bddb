import { Directive, inject, input } from '@angular/core';
import { UserProvider } from '../../services/user';
import type { Answer } from '../../base/service-client';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';

/** What the pages of an institution's legal documents share. */
@Directive()
export abstract class DocumentoLegal {
  /** Without one: the institution chosen while signing up, or the session's. */
  readonly idInstituicao = input<Id | null>();
  readonly documento = reading(null, () => {
    const { idInstituicao, loggedUser } = this.userProvider;
    return this.buscar(this.idInstituicao() || idInstituicao || loggedUser?.instituicao?.id || null);
  });
  readonly close = pageCloser();
  protected readonly userProvider = inject(UserProvider);

  protected abstract buscar(idInstituicao: Id | null): Promise<Answer<string | null>>;
}
