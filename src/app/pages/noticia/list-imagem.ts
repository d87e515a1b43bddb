import { Component, computed, input, output } from '@angular/core';
import { formatDate } from '../../base/dates';
import { mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import type { CartaoNoticia } from '../../services/noticia';
import { ComponentsModule } from '../../widgets/components';

/** An article as a large picture: alone, or over its title and summary. */
@Component({
  selector: 'app-list-imagem',
  imports: [ComponentsModule, PipesModule],
  template: `
    <ion-card button [class.sem-margem]="semMargem()" (click)="abrir.emit()">
      <img [src]="config().image | imagem" [alt]="resumo() ? '' : (config().title ?? '')" loading="lazy" />
      @if (mostrarData()) {
        <time [attr.datetime]="config().date"
          >{{ mes() }} <b>{{ config().date | data: 'DD' }}</b></time
        >
      }
      @if (resumo()) {
        <span class="textos">
          <strong class="titulo">{{ config().title }}</strong>
          <span class="resumo">{{ config().resume }}</span>
          @if (config().texto_botao; as texto) {
            <span class="botao">{{ texto }}</span>
          }
        </span>
      }
    </ion-card>
  `,
  styleUrls: ['textos.css', 'list-imagem.css'],
})
export class ListImagem {
  readonly config = input.required<CartaoNoticia>();
  readonly resumo = input(false);
  readonly abrir = output();
  protected readonly mes = computed(() => formatDate(this.config().date, 'MMM').toUpperCase());
  protected readonly mostrarData = computed(() => mesmoId(this.config().mostrar_data, 1) && this.mes());
  protected readonly semMargem = computed(() => !this.resumo() && mesmoId(this.config().margem, 0));
}
