import { Component, computed, input } from '@angular/core';
import { renderSVG } from 'uqr';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';

/** What the scanners of the check-in desks read: a parameter that was not given is left out. */
export function qrcodePessoa(idPessoa?: Id, nome?: string, idInstituicao?: Id | null) {
  return JSON.stringify({ C: idPessoa, N: nome, I: idInstituicao });
}

@Component({
  selector: 'page-qrcode',
  imports: [ComponentsModule],
  templateUrl: 'qrcode.html',
  styleUrl: 'qrcode.css',
})
export class QrcodePage {
  readonly idPessoa = input<Id>();
  readonly nome = input<string>();
  readonly idInstituicao = input<Id | null>();
  readonly imagem = computed(() => {
    const texto = qrcodePessoa(this.idPessoa(), this.nome(), this.idInstituicao());
    return `data:image/svg+xml,${encodeURIComponent(renderSVG(texto, { ecc: 'M', border: 2 }))}`;
  });
  readonly close = pageCloser();
}
