import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { pageCloser, saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import {
  type Acompanhamento,
  type AcompanhamentoForm,
  AcompanhamentoProvider,
  type PessoaAcompanhamento,
} from '../../services/acompanhamento';
import { PassoPessoas, type TextosDoPasso } from '../../widgets/lists/passo-pessoas';
import { ehRegistro, porId } from '../../widgets/acompanhamento/regras';

/** The form's second step, which gives true once the third has saved; or a record's participants, which it gives. */
@Component({
  selector: 'page-acompanhamento-add-part',
  imports: [PassoPessoas],
  template: `
    <passo-pessoas
      pergunta="Deseja remover essa pessoa desse acompanhamento?"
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
export class AcompanhamentoAddPartPage {
  readonly acompanhamento = input<Acompanhamento | AcompanhamentoForm>();
  readonly participantes = input<PessoaAcompanhamento[] | null>();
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
  readonly close = pageCloser<PessoaAcompanhamento[] | true>();
  private readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly acompanhamentoProvider = inject(AcompanhamentoProvider);

  async add() {
    const pessoa = await this.screen.open('BuscarPessoaPage', { buscarGeral: true });
    if (pessoa && !porId(this.participanteList(), pessoa.id))
      this.participanteList.update((lista) => [...lista, pessoa]);
  }

  continuar() {
    const acompanhamento = this.acompanhamento();
    void (ehRegistro(acompanhamento) ? this.salvar(acompanhamento) : this.proximo(acompanhamento));
  }

  private async proximo(acompanhamento?: AcompanhamentoForm) {
    const participantes = this.participanteList();
    if (await this.screen.open('AcompanhamentoAddRespPage', { acompanhamento, participantes })) this.close(true);
  }

  private async salvar({ id }: Acompanhamento) {
    const ids = this.participanteList().map((pessoa) => pessoa.id);
    const salvo = await this.save('Carregando', () => this.acompanhamentoProvider.salvarPessoa(id, ids, false));
    if (salvo) this.close(salvo.reply);
  }
}
