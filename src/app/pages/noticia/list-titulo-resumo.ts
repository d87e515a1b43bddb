import { Component, computed, input, output } from '@angular/core';
import { mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import type { CartaoNoticia } from '../../services/noticia';
import { ComponentsModule } from '../../widgets/components';

/** An article as a row: its title, summary and date, perhaps after a small picture. */
@Component({
  selector: 'app-list-titulo-resumo',
  imports: [ComponentsModule, PipesModule],
  template: `
    <ion-item button [detail]="false" lines="full" (click)="abrir.emit()">
      @if (comImagem()) {
        <preload-image slot="start" class="avatar-image" [src]="config().image | imagem" />
      }
      <span class="textos">
        <strong class="titulo">{{ config().title }}</strong>
        <span class="resumo">{{ config().resume }}</span>
        @if (mostrarData()) {
          <time [attr.datetime]="config().date">{{ config().date | data: 'DD/MM/YYYY' }}</time>
        }
      </span>
    </ion-item>
  `,
  styleUrl: 'textos.css',
  styles: `
    :host(:last-child) ion-item {
      --border-width: 0;
    }
    preload-image[slot] {
      width: 84px;
      margin: 14px 14px 14px 0;
    }
    .textos {
      padding-block: 14px;
    }
    time {
      color: var(--primaria-legivel);
      font-size: 0.8125rem;
      font-weight: 600;
    }
  `,
})
export class ListTituloResumo {
  readonly config = input.required<CartaoNoticia>();
  readonly comImagem = input(false);
  readonly abrir = output();
  protected readonly mostrarData = computed(() => mesmoId(this.config().mostrar_data, 1));
}
