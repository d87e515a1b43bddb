import { Component, computed, inject, input } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { mesmoId } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Anos, type Familiar, type LayoutOvelhinhas, OvelhinhasProvider } from '../../services/ovelhinhas';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { BotaoOpcoes, rowActions } from '../../widgets/lists/row-actions';
import { comEspera } from '../../widgets/ovelhinhas/esperas';

/** The person's dependants, and who else may collect them. */
@Component({
  selector: 'page-ovelhinhas-familiares',
  imports: [BotaoOpcoes, ComponentsModule],
  templateUrl: 'ovelhinhas-familiares.html',
})
export class OvelhinhasFamiliaresPage {
  readonly idade = input<Anos>();
  readonly showConfigNovoResponsavel = input<LayoutOvelhinhas['showConfigNovoResponsavel']>();

  readonly familia = reading('Carregando...', () =>
    comEspera('resposta', this.ovelhinhasProvider.getFamiliares(false, this.idade())),
  );
  readonly familiares = computed(() => rowsOf(this.familia()?.familiares));
  readonly close = pageCloser();
  private readonly actions = rowActions();
  private readonly screen = inject(Screen);
  private readonly usuario = inject(UserProvider);
  private readonly ovelhinhasProvider = inject(OvelhinhasProvider);

  opcoesAdm(familiar: Familiar) {
    const podeRemover = Number(this.familia()?.showRemoverAutorizado) === 1;
    const novoResponsavel = { text: 'Novo responsável', run: () => this.adicionarNovoResponsavel(familiar) };
    void this.actions.options([
      { text: 'Editar', run: () => this.editar(familiar) },
      ...(this.showConfigNovoResponsavel() ? [novoResponsavel] : []),
      ...(podeRemover ? [{ text: 'Remover', destructive: true, run: () => this.remover(familiar) }] : []),
    ]);
  }

  async admDependente() {
    const familia = this.familia() ?? (await this.familia.again());
    if (!familia && this.familia.state() !== 'refused') return;
    // The guardian is the person themselves, whom a platform that lists no family may not name.
    const responsavel = familia?.idPessoa ?? this.usuario.loggedUser?.id;
    const params = { pessoa: {}, responsavel, addFamiliar: true };
    if (await this.screen.open('OvelhinhasEditarFamiliarPage', params))
      this.concluir('Familiar adicionado com sucesso');
  }

  private async editar(familiar: Familiar) {
    const pessoa = await this.familia.currentRow(familiar, ({ familiares }) => familiares);
    if (!pessoa) return;
    const editada = await this.screen.open('OvelhinhasEditarFamiliarPage', { pessoa });
    if (!editada) return;
    if (!editada.soFoto) return this.concluir('Familiar editado com sucesso');
    const familiares = this.familiares().map((um) => (um.id === pessoa.id ? { ...um, foto: editada.foto } : um));
    this.familia.update((familia) => ({ ...familia, familiares }));
  }

  private async adicionarNovoResponsavel({ id }: Familiar) {
    const params = { idOvelhinha: id, selecionandoResponsavelByOvelhinha: true };
    if (await this.screen.open('OvelhinhasAddResponsavelPage', params))
      this.concluir('Responsável adicionado com sucesso');
  }

  private async remover({ id, nome }: Familiar) {
    const recarregar = () => this.familia.again();
    const pergunta = {
      title: 'Atenção',
      message: `Deixar de ser responsável autorizado de ${nome}?`,
      refused: recarregar,
    };
    if (!(await this.actions.remove(pergunta, () => this.ovelhinhasProvider.removerFamiliar(id)))) return;
    const familiares = this.familiares().filter((outro) => !mesmoId(outro.id, id));
    this.familia.update((familia) => ({ ...familia, familiares }));
    await recarregar();
  }

  private concluir(aviso: string) {
    void this.screen.toast(aviso);
    void this.familia.again();
  }
}
