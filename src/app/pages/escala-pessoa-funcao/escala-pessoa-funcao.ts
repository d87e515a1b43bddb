import { Component, computed, input } from '@angular/core';
import trash from 'ionicons/trash-outline.svg';
import { mesmoId } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { reading, unanswered } from '../../screen/reading';
import type { EscalaFuncaoPessoa, FuncaoEscala, PessoaEscala } from '../../services/escala';
import { ComponentsModule } from '../../widgets/components';
import { FuncoesLivres } from '../../widgets/escala/funcoes-livres';
import { listaDaEscala, PassoDaEscala } from '../../widgets/escala/passo';
import { rowActions } from '../../widgets/lists/row-actions';

/** Gives the chosen people a role, and closes with true. One person's roles can also be taken away. */
@Component({
  selector: 'page-escala-pessoa-funcao',
  imports: [ComponentsModule, FuncoesLivres],
  templateUrl: 'escala-pessoa-funcao.html',
})
export class EscalaPessoaFuncaoPage extends PassoDaEscala {
  readonly pessoa = input<PessoaEscala[]>([]);
  readonly funcoesPessoa = reading(null, async () => {
    const [unica, outra] = this.pessoa();
    return unica && !outra ? this.escalaProvider.getFuncoesPessoa(this.entidade(), this.idEntidade(), unica.id) : [];
  });
  readonly semFuncoes = unanswered(this.funcoesPessoa);
  readonly funcoesList = listaDaEscala((paginacao, filtro) =>
    this.escalaProvider.getFuncoesSemPessoa(this.entidade(), this.idEntidade(), paginacao, filtro, this.tipo()),
  );
  readonly close = pageCloser<true>();
  protected readonly trash = trash;
  private readonly save = saver();
  private readonly actions = rowActions();
  private readonly tipo = computed(() => {
    if (this.entidade() === 'eventoencontro') return this.isEnsino() ? 'ensino' : 'projeto';
    return this.entidade() === 'cultoagenda' ? 'culto' : '';
  });

  async selecionarFuncao({ id, qtdDisponivel }: FuncaoEscala) {
    const { entidade, idEntidade, idEscala } = this.escala();
    const cabem = !idEscala || Number(qtdDisponivel) >= this.pessoa().length;
    if (!cabem) return this.screen.alert('Atenção', 'Quantidade de vagas insuficiente.', 'Entendi');
    const escalar = () => this.escalaProvider.addPessoaFuncoes(entidade, idEntidade, this.pessoa(), id, idEscala);
    if (await this.save(null, escalar, 'toast')) this.close(true);
  }

  async removerFuncao({ idEscalaFuncaoPessoa }: EscalaFuncaoPessoa) {
    const pergunta = {
      title: 'Atenção',
      message: 'Confirmar exclusão?',
      no: 'Cancelar',
      refused: () => this.iniciar(),
    };
    if (!(await this.actions.remove(pergunta, () => this.escalaProvider.removerPessoaFuncao(idEscalaFuncaoPessoa))))
      return;
    this.funcoesPessoa.update((funcoes) =>
      funcoes.filter((outra) => !mesmoId(outra.idEscalaFuncaoPessoa, idEscalaFuncaoPessoa)),
    );
    await this.iniciar();
  }

  private iniciar() {
    return Promise.all([this.funcoesPessoa.again(), this.funcoesList.again()]);
  }
}
