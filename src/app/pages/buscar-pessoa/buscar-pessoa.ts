import { Component, inject, input, linkedSignal } from '@angular/core';
import home from 'ionicons/home.svg';
import people from 'ionicons/people.svg';
import qrCode from 'ionicons/qr-code.svg';
import type { Paginacao } from '../../base/service-client';
import type { Id } from '../../base/values';
import { Scanner } from '../../device/scanner';
import { pageCloser } from '../../screen/page';
import { pagedReading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type FiltroPessoa, type PessoaLinha, PessoaProvider } from '../../services/pessoa';
import { ComponentsModule } from '../../widgets/components';
import { BotaoFiltro } from '../../widgets/lists/botao-filtro';
import type { Searchable } from '../../widgets/lists/list-search';

/** The one picker of people and visitors. Closes with the chosen row, as the platform sent it. */
@Component({
  selector: 'page-buscar-pessoa',
  imports: [BotaoFiltro, ComponentsModule],
  templateUrl: 'buscar-pessoa.html',
  styleUrl: 'buscar-pessoa.css',
})
export class BuscarPessoaPage {
  readonly isVisitante = input(false);
  /** Among everybody, by whatever is typed. */
  readonly buscarGeral = input(false);
  readonly showTipo = input(false);
  readonly showQrCode = input(false);
  readonly exibirFiltroMembrosTodasFiliais = input(false);
  /** Lists a group's people, without a search. */
  readonly idGrupo = input<Id | null>();
  /** The operation of a follow-up. */
  readonly idOperacao = input<Id | null>();
  /** The age band of a children's class. */
  readonly idade = input<Id | null>();
  /** The child whose guardians or dependants are being chosen. */
  readonly dependenteOvelhinha = input<Id | null>();
  readonly idInstituicaoFiltroOvelhinha = input<Id | null>();

  readonly isControle = Number(instituicaoConstants.BUSCAR_INTITUICOES) === 2;
  readonly t = linkedSignal<Id>(() => (this.buscarGeral() ? '2' : '0'));
  readonly pessoaList = pagedReading(null, (paginacao) => this.loadPessoas(paginacao), {
    firstPage: 0,
    cancel: 'nothing',
  });
  readonly busca: Searchable = {
    text: this.pessoaList.text,
    search: (texto) => this.onInput(texto),
    cancel: () => this.onCancel(),
  };
  readonly close = pageCloser<PessoaLinha>();
  protected readonly icones = { home, people, qrCode };
  /** A scanned code, until its search is answered or another one starts. */
  private id: Id = '';
  private filiais: 'current' | 'all' = 'current';
  private readonly screen = inject(Screen);
  private readonly scanner = inject(Scanner);
  private readonly pessoaProvider = inject(PessoaProvider);

  radioChange(t: '0' | '1') {
    this.t.set(t);
    this.onCancel();
  }

  async leitor() {
    const code = await this.scanner.member();
    if (!code) return;
    this.id = code.busca;
    await this.pessoaList.again();
  }

  readonly toggleFilter = () =>
    this.screen.select('Filtrar por:', this.filiais, [
      { text: 'Todas instituições do multi-igreja', value: 'all' as const },
      { text: 'Instituição atual', value: 'current' as const },
    ]);

  async aplicar(filiais: 'current' | 'all') {
    this.filiais = filiais;
    await this.pessoaList.again();
  }

  private onInput(texto: string | null | undefined) {
    this.id = '';
    void this.pessoaList.search(texto);
  }

  private onCancel() {
    this.id = '';
    void this.pessoaList.cancel();
  }

  private async loadPessoas(paginacao: Paginacao) {
    const filtro = this.filtro();
    const pagina = await this.pessoaProvider[this.isVisitante() ? 'getVisitantes' : 'getPessoas'](filtro, paginacao);
    if (pagina && this.id && this.id === filtro.id) {
      this.id = '';
      this.pessoaList.text.update((texto) => pagina.pessoas[0]?.nome ?? texto);
    }
    return pagina;
  }

  private filtro(): FiltroPessoa {
    return {
      q: this.pessoaList.text(),
      t: this.t(),
      id: this.id,
      idGrupo: this.idGrupo(),
      idOperacao: this.idOperacao(),
      idade: this.idade(),
      idDependente: this.dependenteOvelhinha(),
      idInstituicaoFiltroOvelhinha: this.idInstituicaoFiltroOvelhinha(),
      filtroInstituicaoMultiIgreja: this.exibirFiltroMembrosTodasFiliais() ? this.filiais : undefined,
    };
  }
}
