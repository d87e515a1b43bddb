import { computed, signal } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import type { AlternativaEnquete, PerguntaEnquete } from '../../services/enquete';

const tipos = { 1: 'unica', 2: 'multipla', 3: 'texto' } as const;

/** A question, and what the person has answered to it so far. */
export class Rascunho {
  readonly pergunta: PerguntaEnquete;
  /** None for a kind that we don't know: that is answered with nothing. */
  readonly tipo: (typeof tipos)[keyof typeof tipos] | undefined;
  readonly alternativas: AlternativaEnquete[];
  readonly limite: number;
  readonly opcional: boolean;

  readonly alternativaRadio = signal<Id | undefined>(undefined);
  /** In the order of the options, not of the ticks. */
  readonly alternativasCheck = signal<Id[]>([]);
  readonly alternativaTexto = signal('');

  readonly resposta = computed((): Id[] => {
    if (this.tipo === 'unica') return rowsOf([this.alternativaRadio()]);
    if (this.tipo === 'multipla') return this.alternativasCheck();
    return this.alternativaTexto() ? [this.alternativaTexto()] : [];
  });
  readonly pronto = computed(() => !this.tipo || this.resposta().length > 0);
  readonly noLimite = computed(() => this.limite > 0 && this.alternativasCheck().length >= this.limite);

  constructor(pergunta: PerguntaEnquete) {
    this.pergunta = pergunta;
    this.tipo = tipos[Number(pergunta.tipo) as keyof typeof tipos];
    this.alternativas = rowsOf(pergunta.alternativas);
    this.limite = Number(pergunta.limite) || 0;
    this.opcional = mesmoId(pergunta.obrigatorio, 0);
  }

  checked({ id }: AlternativaEnquete) {
    return this.alternativasCheck().includes(id);
  }

  changeCheck(opcao: AlternativaEnquete) {
    const marcadas = this.alternativas.filter((outra) => this.checked(outra) !== (outra === opcao));
    this.alternativasCheck.set(marcadas.map(({ id }) => id));
  }

  disabledOptions(opcao: AlternativaEnquete) {
    return this.noLimite() && !this.checked(opcao);
  }
}
