import { Component, inject, signal } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { UserProvider } from '../../services/user';
import { pageCloser, saver } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { textoObrigatorio } from '../../widgets/fields/field-control';

@Component({ selector: 'page-recuperar-senha', imports: [ComponentsModule], templateUrl: 'recuperar-senha.html' })
export class RecuperarSenhaPage {
  readonly form = new FormGroup({
    email: textoObrigatorio(),
  });
  /** What the back end answered: a refusal with its text, or that the e-mail is on its way. */
  readonly resposta = signal<{ recusa: boolean; texto?: string } | undefined>(undefined);
  readonly close = pageCloser();
  private readonly save = saver();
  private readonly userProvider = inject(UserProvider);

  async onSubmit() {
    const { email } = this.form.getRawValue();
    const enviado = await this.save(
      'Enviando',
      () => this.userProvider.recuperarSenha(email),
      ({ message }) => this.resposta.set({ recusa: true, texto: message }),
    );
    if (enviado) this.resposta.set({ recusa: false });
  }
}
