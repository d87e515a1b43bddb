import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '../../base/translator';
import type { InscritoReuniao } from '../../services/grupo';
import { PersonHead } from '../person-head';

const vinculos: Record<string, string | undefined> = {
  grupoxpessoa: 'Participante',
  grupoxvisitante: 'Visitante',
  projetoxvisitanteesporadico: 'Esporádico',
};

/** What a person is to a meeting, as a key of the translation tables. */
export const vinculoDe = (pessoa: InscritoReuniao | undefined) => vinculos[pessoa?.entidade ?? ''];

/** Whom a page of the check-in desk is about. */
@Component({
  selector: 'inscrito-head',
  imports: [PersonHead, TranslatePipe],
  template: `
    <person-head [pessoa]="pessoa()?.id ? pessoa() : { nome: 'Nenhuma Pessoa Selecionada' | translate }">
      {{ vinculo() | translate }}
    </person-head>
  `,
  styles: ':host { display: block; }',
})
export class InscritoHead {
  readonly pessoa = input.required<InscritoReuniao | undefined>();
  protected readonly vinculo = computed(() => vinculoDe(this.pessoa()) ?? '');
}
