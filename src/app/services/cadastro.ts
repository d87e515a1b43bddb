import { Injectable } from '@angular/core';
import type { Campo } from './campo';
import type { Pessoa } from './pessoa';
import { ServiceClient } from '../base/service-client';
import type { Facebook } from '../device/social-login';
import type { Id } from '../base/values';

/** What a form sends: the values of its fields, and whose they are. */
export type PessoaForm = Record<string, unknown>;

/** The forms that the back end defines, and what is saved with them. */
@Injectable({ providedIn: 'root' })
export class CadastroProvider extends ServiceClient {
  /** A list without fields is no form. */
  async buscarCampos(idInstituicao: Id, tipo: string, idPessoa?: Id, idPessoaTipo?: Id, idPessoaAtual?: Id | null) {
    const body = { tipo, idInstituicao, idPessoa, idPessoaTipo, idPessoaAtual };
    const campos = await this.postList<Campo>('/cadastro/buscar-campos', body);
    return campos && campos.length > 0 && campos;
  }

  /** A new account. The refusal's `item` says what is registered already: "email" or "CPF". */
  salvarCadastroInicial(pessoa: PessoaForm, facebook?: Facebook | null) {
    const body = { pessoa, facebook };
    return this.postRecord<{ login: string; apiKey: string; id: Id }>('/cadastro/salvar-cadastro', body);
  }

  salvarCadastro(pessoa: PessoaForm) {
    return this.postRecord<Pessoa>('/cadastro-form/salvar-cadastro', { pessoa });
  }

  addProfissao(profissao: string, idInstituicao: Id | null) {
    return this.postRecord<{ value: Id; label: string }>('/cadastro/add-profissao', { profissao, idInstituicao });
  }
}
