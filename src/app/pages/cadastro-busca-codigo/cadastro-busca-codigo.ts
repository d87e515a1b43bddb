import { Component, inject, input, signal } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { Facebook } from '../../device/social-login';
import { novoCadastro, UserProvider } from '../../services/user';
import { pageCover } from '../../screen/cover';
import { pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../../widgets/components';
import { textoObrigatorio } from '../../widgets/fields/field-control';

/** Asks a newcomer for the church's code, and closes with the new session. */
@Component({
  selector: 'page-cadastro-busca-codigo',
  imports: [ComponentsModule],
  templateUrl: 'cadastro-busca-codigo.html',
})
export class CadastroBuscaCodigoPage {
  readonly facebook = input<Facebook | null>(null);
  readonly form = new FormGroup({
    codigo: textoObrigatorio(),
  });
  /** The code was refused; it may still be corrected. */
  readonly error = signal(false);
  readonly close = pageCloser<unknown>();
  private readonly cover = pageCover();
  private readonly screen = inject(Screen);
  private readonly userProvider = inject(UserProvider);

  async onSubmit() {
    const { codigo } = this.form.getRawValue();
    const igreja = await this.cover('Buscando', this.userProvider.validarCodigoIgreja(codigo));
    this.error.set(igreja === false || igreja === null);
    if (!igreja) return;
    const sessao = await this.screen.open('FormGeradorPage', {
      ...novoCadastro,
      idInstituicao: igreja.id,
      facebook: this.facebook(),
    });
    if (sessao) this.close(sessao);
  }
}
