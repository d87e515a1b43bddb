import { Component, inject, input, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { Id } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import type { PessoaGrupo } from '../../services/grupo';
import { MensagemProvider, type NovaMensagem } from '../../services/mensagem';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';

/** Writes to a whole group, or to one of its people. Closes with true once the message is sent. */
@Component({ selector: 'page-grupo-mensagem-add', imports: [ComponentsModule], templateUrl: 'grupo-mensagem-add.html' })
export class GrupoMensagemAddPage {
  readonly idGrupo = input<Id>(0);

  readonly form = new FormGroup({
    titulo: campo(Validators.required),
    mensagem: campo(Validators.required),
    idPessoa: new FormControl(false),
  });
  readonly pessoa = signal<PessoaGrupo | undefined>(undefined);
  readonly close = pageCloser<true>();
  readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly mensagemProvider = inject(MensagemProvider);

  async changeVincular(vincular: boolean) {
    this.pessoa.set(undefined);
    if (vincular) await this.selecionarPessoa();
  }

  private async selecionarPessoa() {
    const pessoa = await this.screen.open('BuscarPessoaPage', { idGrupo: this.idGrupo() });
    this.pessoa.set(pessoa);
    this.form.controls.idPessoa.setValue(Boolean(pessoa));
  }

  async onSubmit() {
    const { titulo, mensagem, idPessoa: paraUma } = this.form.getRawValue();
    const pessoa = this.pessoa();
    // While the picker is on its way, what is meant for one must not go to all.
    if (paraUma && !pessoa) return;
    const nova: NovaMensagem = {
      aplicativo: '1',
      conteudo: mensagem ?? '',
      idMensagemTipo: 0,
      portal: '1',
      titulo: titulo ?? '',
      entidade: pessoa ? 'pessoa' : 'grupo',
      idEntidade: pessoa?.id ?? this.idGrupo(),
    };
    if (!(await this.save(null, () => this.mensagemProvider.criarMensagem(nova)))) return;
    void this.screen.toast('Mensagem criada com sucesso!');
    this.close(true);
  }
}
