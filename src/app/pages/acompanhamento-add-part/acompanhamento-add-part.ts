import { Component, computed, input, linkedSignal } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import type { AcompanhamentoForm } from '../../services/acompanhamento';
import { PassoDoAcompanhamento } from '../../widgets/acompanhamento/passo';
import { PassoPessoas, type TextosDoPasso } from '../../widgets/lists/passo-pessoas';
import { ehRegistro, porId } from '../../widgets/acompanhamento/regras';

/** The form's second step, which gives true once the third has saved; or a record's participants, which it gives. */
@Component({
  selector: 'page-acompanhamento-add-part',
  imports: [PassoPessoas],
  template: `
    <passo-pessoas
      [pergunta]="pergunta"
      [textos]="textos"
      [botao]="botao()"
      [fixas]="isAcompanhamento()"
      [(pessoas)]="participanteList"
      (add)="add()"
      (done)="continuar()"
      (back)="close()"
    />
  `,
})
export class AcompanhamentoAddPartPage extends PassoDoAcompanhamento {
  /** A forwarded follow-up keeps its participants. */
  readonly isAcompanhamento = input(false);
  readonly participanteList = linkedSignal(() => rowsOf(this.participantes()));
  readonly botao = computed(() => (ehRegistro(this.acompanhamento()) ? 'Salvar' : 'Próximo'));
  readonly textos: TextosDoPasso = {
    titulo: 'Participantes',
    rotulo: 'Participante',
    vazia: 'Nenhum Participante Cadastrado',
    adicionar: 'Adicionar Participante',
    minimo: 'Erro! Necessário informar no mínimo um participante',
  };

  async add() {
    const pessoa = await this.screen.open('BuscarPessoaPage', { buscarGeral: true });
    if (pessoa && !porId(this.participanteList(), pessoa.id))
      this.participanteList.update((lista) => [...lista, pessoa]);
  }

  continuar() {
    const acompanhamento = this.acompanhamento();
    if (ehRegistro(acompanhamento)) void this.salvar(acompanhamento, this.participanteList(), false);
    else void this.proximo(acompanhamento);
  }

  private async proximo(acompanhamento?: AcompanhamentoForm) {
    const participantes = this.participanteList();
    if (await this.screen.open('AcompanhamentoAddRespPage', { acompanhamento, participantes })) this.close(true);
  }
}
