import { Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { refused } from '../../services/service-client';
import { UserProvider } from '../../services/user';
import { pageCloser } from '../../shell/page';
import { Screen } from '../../shell/screen';
import { ComponentsModule } from '../../widgets/components';

@Component({ selector: 'page-recuperar-senha', imports: [ComponentsModule], templateUrl: 'recuperar-senha.html' })
export class RecuperarSenhaPage {
  readonly form = new FormGroup({
    email: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });
  /** What the back end answered: a refusal with its text, or that the e-mail is on its way. */
  readonly resposta = signal<{ recusa: boolean; texto?: string } | undefined>(undefined);
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly userProvider = inject(UserProvider);

  async onSubmit() {
    const { email } = this.form.getRawValue();
    const reply = await this.screen.during('Enviando', this.userProvider.recuperarSenha(email));
    if (reply === undefined) return;
    this.resposta.set(refused(reply) ? { recusa: true, texto: reply.message } : { recusa: false });
  }
}
