import { Component, inject, linkedSignal, signal, viewChild } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { CadastroProvider } from '../services/cadastro';
import { PessoaProvider } from '../services/pessoa';
import { UserProvider } from '../services/user';
import { saver } from '../screen/page';
import { ComponentsModule } from '../widgets/components';
import { textoObrigatorio } from '../widgets/fields/field-control';
import { SearchSelect } from '../widgets/fields/search-select';
import { DataField, FieldLabel } from './field-label';

/** A profession of the list; one that a search misses can be added to it. */
@Component({
  selector: 'app-profissao-select',
  imports: [ComponentsModule, FieldLabel],
  templateUrl: 'app-profissao-select.html',
  styles: '.botoes { display: flex; flex-wrap: wrap; gap: 12px; } .botoes ion-button { flex: 1; }',
})
export class AppProfissaoSelectComponent extends DataField {
  readonly profissaoForm = new FormGroup({
    profissao: textoObrigatorio(),
  });
  readonly profissaoComponent = viewChild.required(SearchSelect);
  readonly save = saver();
  /** Why the last one was not added. */
  protected readonly recusa = signal<string | undefined>(undefined);
  protected readonly options = linkedSignal(() => this.field().options ?? []);
  private readonly userProvider = inject(UserProvider);
  private readonly pessoaProvider = inject(PessoaProvider);
  private readonly cadastroProvider = inject(CadastroProvider);
  private readonly idInstituicao = this.userProvider.idInstituicao;

  protected onSearchFail(text: string) {
    if (!text) return;
    this.profissaoForm.setValue({ profissao: text });
    this.recusa.set(undefined);
    this.profissaoComponent().adding.set(true);
  }

  protected onSearchSuccess() {
    this.profissaoComponent().adding.set(false);
  }

  async addProfissao() {
    const { profissao } = this.profissaoForm.getRawValue();
    const nova = await this.save(
      null,
      () =>
        this.userProvider.loggedUser
          ? this.pessoaProvider.addProfissao(profissao)
          : this.cadastroProvider.addProfissao(profissao, this.idInstituicao),
      ({ message }) => this.recusa.set(message),
    );
    if (!nova) return;
    // The field's own list, which lives as long as the form.
    this.field().options = [...this.options(), nova.reply];
    this.options.set(this.field().options!);
    this.profissaoComponent().search(profissao);
    this.profissaoForm.reset();
  }

  cancelar() {
    this.profissaoComponent().search('');
    this.profissaoComponent().adding.set(false);
  }
}
