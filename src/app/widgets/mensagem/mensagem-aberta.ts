import { Component, computed, input } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import type { Mensagem } from '../../services/mensagem';
import { ComponentsModule } from '../components';
import { LinkList } from '../lists/link-list';

/** A message as it is read, in the inbox or in its group: its own card, and one for its links. */
@Component({
  selector: 'mensagem-aberta',
  imports: [ComponentsModule, LinkList, PipesModule],
  template: `
    @let aberta = mensagem();
    <ion-card>
      <header>
        <preload-image class="avatar-image" [src]="foto() | imagem" />
        <div>
          <h2>{{ aberta.titulo }}</h2>
          <p>{{ aberta.created_at | data: 'L HH:mm' }}</p>
        </div>
      </header>
      <div
        class="conteudo"
        [class.simples]="semMarcas()"
        [innerHTML]="aberta.conteudo | conteudo: modo() : 'players'"
      ></div>
    </ion-card>
    @if (aberta.links?.length) {
      <ion-card>
        <ion-card-header>
          <ion-card-title role="heading" aria-level="2">{{ 'Links' | translate }}</ion-card-title>
        </ion-card-header>
        <link-list [links]="aberta.links" />
      </ion-card>
    }
  `,
  styles: `
    header {
      display: flex;
      gap: 12px;
      padding: 16px;
      border-bottom: 1px solid var(--ion-item-border-color);
    }
    header preload-image {
      flex: none;
      align-self: flex-start;
      width: 56px;
    }
    header h2 {
      margin: 2px 0 4px;
      font-size: 1.125rem;
      font-weight: 700;
      overflow-wrap: anywhere;
    }
    header p {
      margin: 0;
      color: var(--texto-suave);
    }
    .conteudo {
      padding: 16px;
      font-size: 1rem;
      line-height: 1.6;
    }
    /* What a leader types on the phone comes without markup. */
    .simples {
      white-space: pre-line;
    }
  `,
})
export class MensagemAberta {
  readonly mensagem = input.required<Pick<Mensagem, 'titulo' | 'conteudo' | 'created_at' | 'links'>>();
  /** The author's. */
  readonly foto = input<string | null>();
  /** What becomes of the links within the text. */
  readonly modo = input<'html' | 'htmlSemTratarLink'>('html');
  protected readonly semMarcas = computed(() => !/<[a-z]/i.test(this.mensagem().conteudo ?? ''));
}
