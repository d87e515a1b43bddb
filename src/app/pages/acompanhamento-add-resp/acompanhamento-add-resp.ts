import { Component, computed, input, linkedSignal } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { saver } from '../../screen/page';
import { type AcompanhamentoForm, horarios, type PessoaAcompanhamento } from '../../services/acompanhamento';
import { PassoDoAcompanhamento } from '../../widgets/acompanhamento/passo';
import { PassoPessoas, type TextosDoPasso } from '../../widgets/lists/passo-pessoas';
import { ehRegistro, porId } from '../../widgets/acompanhamento/regras';

/** The form's last step, which creates the follow-up and gives true; or a record's responsibles, which it gives. */
@Component({
  selector: 'page-acompanhamento-add-resp',
  imports: [PassoPessoas],
  template: `
    <passo-pessoas
      [pergunta]="pergunta"
      [textos]="textos"
      [botao]="botao()"
      [fixas]="!acompanhamento()"
      [(pessoas)]="responsavelList"
      (add)="add()"
      (done)="continuar()"
      (back)="close()"
    />
  `,
})
export class AcompanhamentoAddRespPage extends PassoDoAcompanhamento {
  readonly responsaveis = input<PessoaAcompanhamento[] | null>();
  readonly responsavelList = linkedSignal(() => rowsOf(this.responsaveis()));
  readonly botao = computed(() => (ehRegistro(this.acompanhamento()) ? 'Salvar' : 'Finalizar'));
  readonly textos: TextosDoPasso = {
    titulo: 'Responsáveis',
    rotulo: 'Responsável',
    vazia: 'Nenhum Responsável Cadastrado',
    adicionar: 'Adicionar Responsável',
    minimo: 'Erro! Necessário informar no mínimo um resposável',
  };
  /** Asks about a person's other times, and stores nothing. */
  private readonly conferir = saver({ reads: true });

  async add() {
    const dados = this.acompanhamento()!;
    const pessoa = await this.screen.open('BuscarPessoaPage', { idOperacao: dados.idAcompanhamentoOperacao });
    if (!pessoa || porId(this.responsavelList(), pessoa.id)) return;
    const { datahora: inicio, dataHoraFim: fim } = ehRegistro(dados) ? dados : horarios(dados);
    const validar = () => this.acompanhamentoProvider.validarHorarioResponsavel({ idPessoa: pessoa.id, inicio, fim });
    if (await this.conferir('Carregando', validar, () => this.confirmacao(pessoa))) this.incluir(pessoa);
  }

  continuar() {
    const dados = this.acompanhamento();
    if (dados && !this.conferir.busy())
      void (ehRegistro(dados) ? this.salvar(dados, this.responsavelList(), true) : this.finalizar(dados));
  }

  private async confirmacao(pessoa: PessoaAcompanhamento) {
    const message = 'Esse responsável já possui um acompanhamento nesse horário. Deseja realmente marcar?';
    if (await this.screen.confirm('Atenção', message)) this.incluir(pessoa);
  }

  private incluir(pessoa: PessoaAcompanhamento) {
    this.responsavelList.update((lista) => [...lista, pessoa]);
  }

  private async finalizar(form: AcompanhamentoForm) {
    const provider = this.acompanhamentoProvider;
    const corpo = provider.tratarConteudo(form, rowsOf(this.participantes()), this.responsavelList());
    const criar = () => provider.salvarAcompanhamento(corpo.acompanhamento, corpo.participantes, corpo.responsaveis);
    if (!(await this.save('Carregando', criar))) return;
    this.close(true);
    void this.screen.toast('Acompanhamento criado com sucesso');
  }
}
