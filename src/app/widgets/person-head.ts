import { Component, computed, input } from '@angular/core';
import { ImagemPipe } from '../pipes/imagem';

/**
 * Whom a page is about: the photo, the name, and what the page adds beneath; a button in slot "foto" lies on the photo.
 * The header's colour goes on behind it, and the page's first card reaches into it.
 */
@Component({
  selector: 'person-head',
  imports: [ImagemPipe],
  template: `
    <img [src]="quem()?.foto | imagem" alt="" width="128" height="128" />
    <ng-content select="[slot=foto]" />
    <h1>{{ quem()?.nome }}</h1>
    <ng-content />
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      align-items: center;
      gap: 8px;
      margin-bottom: -40px;
      padding: 12px 16px 40px;
      background: linear-gradient(var(--ion-color-primary), var(--ion-color-primary-tint));
      color: var(--ion-color-primary-contrast);
      text-align: center;
    }
    img {
      border: 4px solid var(--ion-color-primary-contrast);
      border-radius: 50%;
      background: var(--superficie);
      object-fit: cover;
    }
    h1 {
      margin: 0;
      font-size: 1.375rem;
      font-weight: 700;
      text-transform: capitalize;
    }
  `,
})
export class PersonHead {
  readonly pessoa = input.required<{ nome?: string; foto?: string | null } | '' | null | undefined>();
  protected readonly quem = computed(() => this.pessoa() || undefined);
}
