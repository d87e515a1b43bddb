import { Directive, inject, input, type OnInit, signal } from '@angular/core';
import { UserProvider } from '../../services/user';
import type { Answer } from '../../services/service-client';
import type { Id } from '../../services/values';
import { pageCloser } from '../../shell/page';

/** What the pages of an institution's legal documents share. */
@Directive()
export abstract class DocumentoLegal implements OnInit {
  /** Without one: the institution chosen while signing up, or the session's. */
  readonly idInstituicao = input<Id | null>();
  /** Null while it is on its way. */
  readonly documento = signal<Answer<string> | null>(null);
  readonly close = pageCloser();
  protected readonly userProvider = inject(UserProvider);

  protected abstract buscar(idInstituicao: Id | null): Promise<Answer<string>>;

  ngOnInit() {
    return this.carregar();
  }

  async carregar() {
    this.documento.set(null);
    const { idInstituicao, loggedUser } = this.userProvider;
    const id = this.idInstituicao() || idInstituicao || loggedUser?.instituicao?.id || null;
    this.documento.set(await this.buscar(id));
  }
}
