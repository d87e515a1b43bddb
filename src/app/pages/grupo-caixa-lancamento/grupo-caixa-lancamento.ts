import { Component, inject, input, signal } from '@angular/core';
import { Validators } from '@angular/forms';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading, unanswered } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type PessoaGrupo } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';
import { CaixaForm, type Movimento } from '../../widgets/grupo/caixa-form';

/** Books money that comes into a group's cash ("E") or leaves it ("S"). */
@Component({
  selector: 'page-grupo-caixa-lancamento',
  imports: [CaixaForm, ComponentsModule],
  templateUrl: 'grupo-caixa-lancamento.html',
})
export class GrupoCaixaLancamentoPage {
  readonly tipo = input<'E' | 'S'>('S');
  readonly idGrupo = input<Id>('');
  readonly idGrupoCaixa = input<Id>('');
  readonly itens = reading(null, () => this.grupoProvider.getItensCaixa(this.tipo(), this.idGrupo()));
  readonly semItens = unanswered(this.itens);
  readonly item = campo<Id>(Validators.required);
  readonly descricao = campo();
  readonly vincularPessoa = signal(false);
  readonly pessoa = signal<PessoaGrupo | undefined>(undefined);
  readonly close = pageCloser<unknown>();
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);

  readonly salvar = (movimento: Movimento) =>
    this.grupoProvider.salvarCaixaLancamento(this.tipo(), {
      ...movimento,
      item: this.item.value,
      descricao: this.descricao.value ?? '',
      idPessoa: this.pessoa()?.id ?? null,
    });

  async changeVincular(ligado: boolean) {
    this.vincularPessoa.set(ligado);
    this.pessoa.set(ligado ? await this.screen.open('BuscarPessoaPage', { isVisitante: false }) : undefined);
    this.vincularPessoa.set(Boolean(this.pessoa()));
  }
}
