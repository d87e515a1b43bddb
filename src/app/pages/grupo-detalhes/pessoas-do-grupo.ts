import { Component, computed, inject } from '@angular/core';
import clipboard from 'ionicons/clipboard.svg';
import ellipse from 'ionicons/ellipse.svg';
import ellipsisVertical from 'ionicons/ellipsis-vertical.svg';
import { rowsOf } from '../../base/service-client';
import { Translator } from '../../base/translator';
import type { Id } from '../../base/values';
import { saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { GrupoProvider, type ParticipanteGrupo, type PessoaGrupo } from '../../services/grupo';
import { PessoaProvider } from '../../services/pessoa';
import { ComponentsModule } from '../../widgets/components';
import { type RowAction, rowActions } from '../../widgets/lists/row-actions';
import { Aba } from './aba';

/** A group's participants and visitors, and what can be done with one of them. */
@Component({
  selector: 'pessoas-do-grupo',
  imports: [ComponentsModule],
  templateUrl: 'pessoas-do-grupo.html',
  styles: `
    ion-icon {
      vertical-align: -0.125em;
    }
    ion-icon[slot='end'] {
      color: var(--primaria-legivel);
      font-size: 20px;
    }
  `,
})
export class PessoasDoGrupo extends Aba {
  protected readonly participantes = computed(() => rowsOf(this.grupo().participantes));
  protected readonly visitantes = computed(() => rowsOf(this.grupo().visitantes));

  protected readonly icones = { clipboard, ellipse, ellipsisVertical };
  private readonly grupoProvider = inject(GrupoProvider);
  private readonly pessoaProvider = inject(PessoaProvider);
  private readonly translator = inject(Translator);
  private readonly actions = rowActions();
  private readonly save = saver();
  private idPessoa?: Id;
  private readonly contato = reading(null, () => this.pessoaProvider.getbyId(this.idPessoa), {
    later: true,
    ready: ({ id }) => void (id ? this.abrirPessoa(id) : this.alertPessoaInstituicao()),
    refused: () => void this.alertPessoaInstituicao(),
  });

  protected marcaDoDiscipulado({ hasDiscipulador, hasDiscipulo }: ParticipanteGrupo) {
    if (hasDiscipulador && hasDiscipulo) return { cor: 'green', rotulo: 'Tem discipulador e discípulo' };
    if (hasDiscipulador) return { cor: 'orange', rotulo: 'Tem discipulador' };
    if (hasDiscipulo) return { cor: 'orange', rotulo: 'Tem discípulo' };
    return { cor: 'red', rotulo: 'Sem discipulador nem discípulo' };
  }

  async opcoesParticipantes(pessoa: PessoaGrupo) {
    const { opcoes, gerenciar, discipulado } = this.mostra();
    if (!opcoes) return;
    const acoes: RowAction[] = [{ text: 'Dados de Contato', run: () => this.dadosDeContato(pessoa.id) }];
    if (discipulado) acoes.push({ text: 'Discipulado', run: () => this.screen.open('MdaPessoaPage', { pessoa }) });
    if (gerenciar) {
      const text = this.translator.instant('Utilizar Endereço para ') + this.aberto().nomenclaturaDesc();
      acoes.push({ text, run: () => this.utilizarEndereco(pessoa.id) });
    }
    await this.actions.options(acoes, gerenciar ? '' : 'Cancelar');
  }

  private dadosDeContato(idPessoa: Id) {
    this.idPessoa = idPessoa;
    return this.contato.again();
  }

  private abrirPessoa(idPessoa: Id) {
    const como = this.mostra().gerenciar ? { permissao: this.grupo().permissaoEditar } : { membro: true };
    return this.screen.open('ModalPessoaPage', { idPessoa, ...como });
  }

  private alertPessoaInstituicao() {
    return this.screen.alert(
      'Atenção',
      'Este registro pertence a outra instituição. Para visualizar seus dados, é necessário estar diretamente de um acesso da instituição correspondente.',
      'Ok',
    );
  }

  private async utilizarEndereco(idPessoa: Id) {
    const { idGrupo, endereco, nomenclaturaDesc } = this.aberto();
    const pergunta = this.translator.instant('Deseja realmente fazer o endereço dessa pessoa como endereço do(a) ');
    if (!(await this.screen.confirm('Atenção', `${pergunta}${nomenclaturaDesc()}?`))) return;
    const salvo = await this.save('Salvando', () => this.grupoProvider.alterarEnderecoGrupoPessoa(idGrupo, idPessoa));
    if (salvo) endereco.set(salvo.reply);
  }
}
