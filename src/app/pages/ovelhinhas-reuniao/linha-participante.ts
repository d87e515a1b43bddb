import { Component, computed, input, output } from '@angular/core';
import logIn from 'ionicons/log-in.svg';
import logOut from 'ionicons/log-out.svg';
import { PipesModule } from '../../pipes/pipes';
import type { ParticipanteOvelhinha } from '../../services/ovelhinhas';
import { ComponentsModule } from '../../widgets/components';
import { SlidingRow } from '../../widgets/lists/sliding-row';
import { MarcaCrianca } from '../../widgets/ovelhinhas/marca-crianca';
import { naSala, primeiraVez, temIdade } from '../../widgets/ovelhinhas/regras';

/** A child of the meeting, with its options on both sides. */
@Component({
  selector: 'linha-participante',
  imports: [ComponentsModule, MarcaCrianca, PipesModule, SlidingRow],
  templateUrl: 'linha-participante.html',
  styles: `
    :host {
      --acao-start: 93.5px;
      --acao-end: 86px;
      display: block;
    }
    preload-image {
      width: 52px;
    }
    marca-crianca {
      margin-inline-start: 8px;
      color: var(--laranja);
    }
  `,
})
export class LinhaParticipante {
  readonly participante = input.required<ParticipanteOvelhinha>();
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
  protected readonly inicio = [
    { text: 'Remover', destructive: true, run: () => this.remover.emit() },
    { text: 'Imprimir', run: () => this.imprimir.emit() },
  ];
  protected readonly fim = computed(() => [
    { text: 'Detalhes', run: () => this.detalhes.emit() },
    ...(this.naSala() ? [{ text: 'Saída', destructive: true, run: () => this.saida.emit() }] : []),
  ]);
}
