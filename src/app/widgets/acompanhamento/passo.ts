import { Directive, inject, input } from '@angular/core';
import { pageCloser, saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import {
  type Acompanhamento,
  type AcompanhamentoForm,
  AcompanhamentoProvider,
  type PessoaAcompanhamento,
} from '../../services/acompanhamento';

/** What the pages of the participants and of the responsibles share: each is a step of the form, or edits a record. */
@Directive()
export abstract class PassoDoAcompanhamento {
  readonly acompanhamento = input<Acompanhamento | AcompanhamentoForm>();
  readonly participantes = input<PessoaAcompanhamento[] | null>();
  readonly close = pageCloser<PessoaAcompanhamento[] | true>();
  protected readonly pergunta = 'Deseja remover essa pessoa desse acompanhamento?';
  protected readonly save = saver();
  protected readonly screen = inject(Screen);
  protected readonly acompanhamentoProvider = inject(AcompanhamentoProvider);

  protected async salvar({ id }: Acompanhamento, pessoas: PessoaAcompanhamento[], isResponsavel: boolean) {
    const ids = pessoas.map((pessoa) => pessoa.id);
    const salvo = await this.save('Carregando', () => this.acompanhamentoProvider.salvarPessoa(id, ids, isResponsavel));
    if (salvo) this.close(salvo.reply);
  }
}
