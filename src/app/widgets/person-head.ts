import { Component, computed, input } from '@angular/core';
import { ImagemPipe } from '../pipes/imagem';

/** Whom a page is about: the photo, the name, and what the page adds beneath. */
@Component({
  selector: 'person-head',
  imports: [ImagemPipe],
  template: `
    <img [src]="quem()?.foto | imagem" alt="" width="112" height="112" />
    <h2>{{ quem()?.nome }}</h2>
    <ng-content />
  `,
  styles: `
    :host {
      display: block;
      padding: 20px 16px 8px;
      text-align: center;
    }
    img {
      border-radius: 50%;
      background: var(--superficie);
      object-fit: cover;
    }
    h2 {
      margin: 12px 0 4px;
      font-size: 1.25rem;
      font-weight: 600;
      text-transform: capitalize;
    }
  `,
})
export class PersonHead {
  readonly pessoa = input.required<{ nome?: string; foto?: string | null } | '' | null | undefined>();
  protected readonly quem = computed(() => this.pessoa() || undefined);
}
