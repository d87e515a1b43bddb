import { Component, type ElementRef, inject, input, viewChild } from '@angular/core';
import addCircle from 'ionicons/add-circle.svg';
import download from 'ionicons/download.svg';
import removeCircle from 'ionicons/remove-circle.svg';
import type { Id } from '../../base/values';
import { Links } from '../../device/links';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser, saver } from '../../screen/page';
import { GrupoProvider } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';

/** A meeting's agenda, to read in any size or to take along. */
@Component({
  selector: 'page-grupo-pauta',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'grupo-pauta.html',
})
export class GrupoPautaPage {
  readonly pauta = input<string | null>();
  readonly idReuniao = input<Id>();
  readonly close = pageCloser();

  protected readonly icones = { addCircle, download, removeCircle };
  private readonly texto = viewChild.required<ElementRef<HTMLElement>>('texto');
  private readonly grupoProvider = inject(GrupoProvider);
  private readonly links = inject(Links);
  private readonly save = saver({ reads: true });

  zoomin() {
    this.zoom(1.2);
  }

  zoomout() {
    this.zoom(0.8);
  }

  private zoom(fator: number) {
    const elementos = [...this.texto().nativeElement.querySelectorAll<HTMLElement>('p, h1, h2')];
    const tamanhos = elementos.map((elemento) => parseFloat(getComputedStyle(elemento).fontSize));
    elementos.forEach((elemento, i) => (elemento.style.fontSize = `${tamanhos[i]! * fator}px`));
  }

  async download() {
    const pedido = await this.save(null, () => this.grupoProvider.downloadPauta(this.idReuniao()!));
    if (pedido) this.links.openFromReply(`${ApiConfig.PORTAL_URL}/frontend/grupo-externo?r=${pedido.reply}`);
  }
}
