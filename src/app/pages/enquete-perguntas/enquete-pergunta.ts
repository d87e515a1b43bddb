import { afterRenderEffect, Component, ElementRef, inject, input, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Translator } from '../../base/translator';
import { PipesModule } from '../../pipes/pipes';
import type { AlternativaEnquete } from '../../services/enquete';
import { ComponentsModule } from '../../widgets/components';
import type { Rascunho } from './rascunho';

const SCROLL_MS = 500;

/** One question with the input of its kind. */
@Component({
  selector: 'enquete-pergunta',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'enquete-pergunta.html',
  styles: `
    h2 {
      margin: 0;
      font-size: 1.25rem;
      font-weight: 700;
      outline: 0;
    }
    small {
      display: block;
      margin-bottom: 4px;
      color: var(--primaria-legivel);
      font-size: 0.875rem;
    }
    h3,
    p {
      margin: 0;
      padding: 8px 16px;
      color: var(--texto-suave);
      font-size: 0.875rem;
    }
    h3 {
      font-weight: 600;
    }
    p {
      padding-block: 12px 16px;
    }
    preload-image {
      width: 56px;
      margin-block: 8px;
    }
  `,
})
export class EnquetePergunta {
  readonly rascunho = input.required<Rascunho>();
  /** What the button that goes on is called. */
  readonly botao = input.required<string>();
  private readonly titulo = viewChild.required<ElementRef<HTMLElement>>('titulo');
  private readonly content = inject(IonContent);
  private readonly translator = inject(Translator);

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // The keyboard and a screen reader start over with each question, once the framework has drawn its card. Who is
    // quicker keeps the field.
    afterRenderEffect(() => {
      const titulo = this.rascunho() && this.titulo().nativeElement;
      setTimeout(() => host.contains(document.activeElement) || titulo?.focus(), 100);
    });
  }

  protected marcar(opcao: AlternativaEnquete) {
    const rascunho = this.rascunho();
    rascunho.changeCheck(opcao);
    if (rascunho.alternativas.some((outra) => rascunho.disabledOptions(outra)))
      void this.content.scrollToBottom(SCROLL_MS);
  }

  /** The platform's table knows a hint together with the button's name; failing that, the phrase alone will do. */
  protected dica(frase: string) {
    const inteira = frase + this.botao();
    const traduzida = this.translator.instant(inteira);
    return traduzida === inteira ? this.translator.instant(frase) + this.botao() : traduzida;
  }
}
