import { Component, computed, inject } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { Events } from '../../base/events';
import { rowsOf } from '../../base/service-client';
import type { Id } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type PedidoPrece, VudurOrovazProvider } from '../../services/sorei-saishi';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';

/** Files petitions for grace, for one person after the other. */
@Component({
  selector: 'page-pedido-prece-cadastrar',
  imports: [ComponentsModule],
  templateUrl: 'pedido-prece-cadastrar.html',
})
export class PedidoPreceCadastrarPage {
  readonly form = new FormGroup({
    nome: campo(Validators.required),
    idade: campo<number>(),
    relacao: campo<Id>(Validators.required),
    purificacao: campo<Id>(Validators.required),
    descricao: campo(),
  });
  readonly campos = reading('Carregando', () => this.vudurOrovazProvider.getBuscaCampos());
  readonly relacaoList = computed(() => rowsOf(this.campos()?.preceR));
  readonly purificList = computed(() => rowsOf(this.campos()?.preceP));
  readonly close = pageCloser<unknown>();
  readonly save = saver();
  private readonly events = inject(Events);
  private readonly screen = inject(Screen);
  private readonly vudurOrovazProvider = inject(VudurOrovazProvider);

  async onSubmit() {
    if (this.form.invalid) return;
    const { idade, descricao, ...obrigatorios } = this.form.getRawValue();
    const dados = { ...obrigatorios, idade: idade ?? '', descricao: descricao ?? '' } as PedidoPrece;
    const salvo = await this.save(null, () => this.vudurOrovazProvider.savePedidoPrece(dados), 'toast');
    if (!salvo) return;
    this.events.publish('prece:salva');
    // At once: until the question shows, another tap would file the petition again.
    this.form.reset();
    const mais = await this.screen.confirm(salvo.reply?.message ?? '', 'Deseja adicionar mais pessoas?');
    if (!mais) this.close(salvo.reply);
  }
}
