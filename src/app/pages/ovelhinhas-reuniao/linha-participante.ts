import { Component, computed, input, output, viewChild } from '@angular/core';
import { IonItemOption } from '@ionic/angular/ion-item-option';
import { IonItemOptions } from '@ionic/angular/ion-item-options';
import { IonItemSliding } from '@ionic/angular/ion-item-sliding';
import logIn from 'ionicons/log-in.svg';
import logOut from 'ionicons/log-out.svg';
import { PipesModule } from '../../pipes/pipes';
import type { ParticipanteOvelhinha } from '../../services/ovelhinhas';
import { ComponentsModule } from '../../widgets/components';
import { MarcaCrianca } from '../../widgets/ovelhinhas/marca-crianca';
import { naSala, primeiraVez, temIdade } from '../../widgets/ovelhinhas/regras';

/** A child of the meeting, with its options on both sides: a swipe, a tap or an arrow key uncovers them. */
@Component({
  selector: 'linha-participante',
  imports: [ComponentsModule, IonItemOption, IonItemOptions, IonItemSliding, MarcaCrianca, PipesModule],
  templateUrl: 'linha-participante.html',
  styles: `
    :host {
      display: block;
    }
    preload-image {
      width: 52px;
    }
    marca-crianca {
      margin-inline-start: 8px;
      color: var(--laranja);
    }
    ion-item-option {
      font-size: 0.875rem;
      font-weight: 600;
      text-transform: none;
    }
    [side='start'] ion-item-option {
      min-width: 93.5px;
    }
    [side='end'] ion-item-option {
      min-width: 86px;
    }
  `,
})
export class LinhaParticipante {
  readonly participante = input.required<ParticipanteOvelhinha>();
  /** With a side when an arrow key asks for one. */
  readonly tocar = output<'start' | 'end' | undefined>();
  /** Before any of the four options. */
  readonly escolher = output();
  readonly remover = output();
  readonly imprimir = output();
  readonly detalhes = output();
  readonly saida = output();

  protected readonly naSala = computed(() => naSala(this.participante()));
  protected readonly primeiraVez = computed(() => primeiraVez(this.participante()));
  protected readonly temIdade = computed(() => temIdade(this.participante().idade));
  protected readonly passagens = computed(() => {
    const { pessoa_entrada, data_check_in, pessoa_saida, data_check_out } = this.participante();
    return [
      { label: 'Entrada', icone: logIn, cor: 'success', quem: pessoa_entrada, quando: data_check_in },
      { label: 'Saída', icone: logOut, cor: 'danger', quem: pessoa_saida, quando: data_check_out },
    ];
  });
  protected inicioDoToque = 0;
  private readonly sliding = viewChild.required(IonItemSliding);

  abrir(lado: 'start' | 'end' = this.naSala() ? 'end' : 'start') {
    void this.sliding().open(lado);
  }

  fechar() {
    void this.sliding().close();
  }

  /** A swipe with a mouse ends in a click too. */
  protected toque({ detail, clientX }: MouseEvent) {
    if (!detail || Math.abs(clientX - this.inicioDoToque) < 10) this.tocar.emit(undefined);
  }

  protected opcao(event: Event, qual: 'remover' | 'imprimir' | 'detalhes' | 'saida') {
    event.stopPropagation();
    this.fechar();
    this.escolher.emit();
    this[qual].emit();
  }
}
