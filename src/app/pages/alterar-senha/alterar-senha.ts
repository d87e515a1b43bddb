import { Component, inject, signal } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { UserProvider } from '../../services/user';
import { pageCloser, saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../../widgets/components';
import { textoObrigatorio } from '../../widgets/fields/field-control';

@Component({ selector: 'page-alterar-senha', imports: [ComponentsModule], templateUrl: 'alterar-senha.html' })
export class AlterarSenhaPage {
  readonly form = new FormGroup({
    senhaatual: textoObrigatorio(),
    senha: textoObrigatorio(Validators.minLength(6)),
    confirmaSenha: textoObrigatorio(Validators.minLength(6)),
  });
  readonly campos = [
    { nome: 'senhaatual', label: 'Senha Atual', autocomplete: 'current-password' },
    { nome: 'senha', label: 'Nova Senha', autocomplete: 'new-password' },
    { nome: 'confirmaSenha', label: 'Confirmar Nova Senha', autocomplete: 'new-password' },
  ] as const;
  readonly mensagens = {
    required: 'A senha deve ser informada',
    minlength: 'A senha deve conter no mínimo 6 caracteres',
  };
  readonly erroSenha = signal(false);
  readonly close = pageCloser();
  readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly userProvider = inject(UserProvider);

  async onSubmit() {
    const { senhaatual, senha, confirmaSenha } = this.form.getRawValue();
    this.erroSenha.set(senha !== confirmaSenha);
    if (senha !== confirmaSenha) return;
    if (!(await this.save(null, () => this.userProvider.alterarSenha(senhaatual, senha)))) return;
    void this.screen.toast('Senha alterada com sucesso!');
    this.close();
  }
}
