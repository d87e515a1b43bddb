import { Component, computed, inject, signal } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { reading } from '../../screen/reading';
import { BibliaProvider, type Capitulo, type Livro, type Versao, type Versiculo, versoes } from '../../services/biblia';

/** A version, a book and a chapter lead to the chapter's text; a verse narrows it to that one. */
@Component({
  selector: 'page-biblia',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'biblia.html',
  styleUrl: 'biblia.css',
})
export class BibliaPage {
  readonly versoes = versoes;
  readonly versao = signal(versoes[0]);
  readonly livro = signal<Livro | null>(null);
  readonly capitulo = signal<Capitulo | null>(null);
  readonly versiculo = signal<Versiculo | null>(null);
  readonly close = pageCloser();
  private readonly bibliaProvider = inject(BibliaProvider);

  readonly livros = reading(null, () => this.bibliaProvider.getLivros());
  readonly capitulos = reading(null, () => this.bibliaProvider.getCapitulos(this.livro()!.id), { later: true });
  readonly versiculos = reading(null, () => this.bibliaProvider.getVersiculos(this.capitulo()!.id), { later: true });
  readonly texto = reading(null, () => this.lerTexto(), { later: true });

  /** What the choices made so far still wait for. */
  private readonly pendentes = computed(() =>
    [
      this.livros,
      ...(this.livro() ? [this.capitulos] : []),
      ...(this.capitulo() ? [this.texto, this.versiculos] : []),
    ].filter((leitura) => leitura.state() !== 'ready'),
  );
  /** The four readings as one: a single line tells how they stand, and a single tap asks again. */
  readonly andamento = {
    state: () => this.pendentes()[0]?.state() ?? 'ready',
    message: () => this.pendentes()[0]?.message(),
    rows: () => [],
    empty: () => false,
    again: () => this.pendentes().forEach((leitura) => void leitura.again()),
  };

  constructor() {
    this.bibliaProvider.VERSAO = this.versao().id;
  }

  /** The books are the same in every version. The one on show, chosen again, keeps the reader's place. */
  escolherVersao(versao: Versao) {
    if (versao.id === this.versao().id) return;
    this.versao.set(versao);
    this.bibliaProvider.VERSAO = versao.id;
    for (const escolha of [this.livro, this.capitulo, this.versiculo]) escolha.set(null);
    // Overtakes a text of the other version that is still on its way.
    void this.texto.again();
    if (!this.livros.rows().length) void this.livros.again();
  }

  /** The text stays until a chapter is chosen. */
  escolherLivro(livro: Livro) {
    if (livro.id === this.livro()?.id) return;
    this.livro.set(livro);
    this.capitulo.set(null);
    this.versiculo.set(null);
    this.capitulos.set(undefined);
    void this.capitulos.again();
  }

  escolherCapitulo(capitulo: Capitulo) {
    this.capitulo.set(capitulo);
    this.escolherVersiculo(null);
    this.versiculos.set(undefined);
    void this.versiculos.again();
  }

  escolherVersiculo(versiculo: Versiculo | null) {
    this.versiculo.set(versiculo);
    void this.texto.again();
  }

  private async lerTexto() {
    const [capitulo, versiculo] = [this.capitulo(), this.versiculo()];
    if (versiculo) return this.bibliaProvider.getVersiculo(versiculo.id);
    return capitulo ? this.bibliaProvider.getCapitulo(capitulo.id) : { content: '' };
  }
}
