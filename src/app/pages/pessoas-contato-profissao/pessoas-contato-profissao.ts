import { Component, inject, signal } from '@angular/core';
import { pageCloser } from '../../screen/page';
import { pagedReading, reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Opcao, type PessoaContato, PessoaProvider } from '../../services/pessoa';
import { ComponentsModule } from '../../widgets/components';

/** The members' directory: people, and the professions among them. */
@Component({
  selector: 'page-pessoas-contato-profissao',
  imports: [ComponentsModule],
  templateUrl: 'pessoas-contato-profissao.html',
})
export class PessoasContatoProfissaoPage {
  readonly pessoaTab = signal<'pessoas' | 'profissionais'>('pessoas');
  readonly contatoList = pagedReading(null, (paginacao, texto) => this.pessoaProvider.getContatos(texto, paginacao), {
    firstPage: 0,
  });
  readonly profissionalList = pagedReading(
    null,
    (paginacao, texto) => this.pessoaProvider.getProfissoes(texto, paginacao),
    { firstPage: 0, later: true },
  );
  readonly close = pageCloser();
  private readonly avisos = reading(null, () => this.pessoaProvider.getAviso(), {
    later: true,
    ready: (avisos) => avisos.forEach(({ texto }) => texto && void this.screen.alert('Atenção!', texto, 'Okay')),
  });
  private readonly screen = inject(Screen);
  private readonly pessoaProvider = inject(PessoaProvider);

  async onSegmentChanged(tab: 'pessoas' | 'profissionais') {
    this.pessoaTab.set(tab);
    if (tab === 'profissionais') await Promise.all([this.profissionalList.again(), this.avisos.again()]);
  }

  selecionarContato(pessoa: PessoaContato) {
    return this.screen.open('PessoasContatoPage', { pessoa });
  }

  selecionarProfissional(profissao: Opcao) {
    return this.screen.open('PessoasProfissaoPage', { profissao });
  }
}
