import { Component, inject, input } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { type Pessoa, PessoaProvider } from '../../services/pessoa';
import { UserProvider } from '../../services/user';
import { type Id, soDigitos } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { ComponentsModule } from '../../widgets/components';
import { campo, textoObrigatorio } from '../../widgets/fields/field-control';
import { phoneDigits } from '../../widgets/fields/mask';

/** Personal data and contact. Opened without a person, it shows the signed-in one. */
@Component({ selector: 'page-pessoa-edit-dados', imports: [ComponentsModule], templateUrl: 'pessoa-edit-dados.html' })
export class PessoaEditDadosPage {
  readonly pessoa = input<Pessoa>();
  readonly form = new FormGroup({
    nome: textoObrigatorio(),
    nascimento: campo(Validators.required),
    idSexo: campo<Id>(Validators.required),
    cpf: campo(),
    telResidencial: campo(),
    telCelular: campo(),
    idOperadora: campo<Id>(),
    email: campo(Validators.email),
  });
  readonly sexos = [
    { id: '2', nome: 'Feminino' },
    { id: '1', nome: 'Masculino' },
  ];
  readonly operadoras = ['Claro', 'Oi', 'Tim', 'Vivo', 'Nextel', 'Outra'].map((nome, i) => ({ id: `${i + 1}`, nome }));
  readonly editada = reading(
    'Carregando',
    async () => this.pessoa() ?? this.pessoaProvider.getbyId(this.userProvider.loggedUser?.id, true),
    { ready: (pessoa) => this.form.patchValue({ ...pessoa, ...pessoa.contato }) },
  );
  readonly close = pageCloser<unknown>();
  readonly save = saver();
  private readonly pessoaProvider = inject(PessoaProvider);
  private readonly userProvider = inject(UserProvider);

  /** Brazilian numbers have ten or eleven digits; others are written as they come. */
  telefone(ddi: string | null | undefined) {
    return ddi && ddi !== '+55' ? '' : '(99)9999-9999|(99)99999-9999|999999999999999';
  }

  async onSubmit({ id }: Pessoa) {
    const { nome, nascimento, idSexo, cpf, idOperadora, email } = this.form.getRawValue();
    const { telResidencial, telCelular } = this.form.controls;
    const salva = await this.save('Salvando', () =>
      this.pessoaProvider.updatePessoaContato(
        id,
        { nome, nascimento, idSexo, cpf: soDigitos(cpf) },
        { telResidencial: phoneDigits(telResidencial), telCelular: phoneDigits(telCelular), idOperadora, email },
      ),
    );
    if (salva) this.close(salva.reply);
  }
}
