import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '../../base/translator';
import { typedAddress } from '../../device/links';
import { FrameDirective } from './frame';
import { settled } from './settled';

/** The address of a video's player, from the address of its page; none when it is no page of the video service. */
export function enderecoPlayer(pagina: string | undefined, autoPlay = false) {
  const { YOUTUBE_URL, YOUTUBE_CURTO_URL } = servicosExternos;
  const video = typedAddress(pagina);
  if (!URL.canParse(video)) return '';
  const prefixo = [`${YOUTUBE_CURTO_URL}/`, `${YOUTUBE_URL}/embed/`].find((inicio) => video.includes(inicio));
  const id = new URL(video).searchParams.get('v') ?? (prefixo && video.replace(prefixo, ''));
  if (!id) return '';
  const player = new URL(`${YOUTUBE_URL}/embed/${id}`);
  const opcoes = { modestbranding: 1, fs: 1, rel: 0, iv_load_policy: 3, cc_load_policy: 0, autoplay: Number(autoPlay) };
  for (const [nome, valor] of Object.entries(opcoes)) player.searchParams.set(nome, String(valor));
  return player.href;
}

/** A video of the video service, as wide as the screen allows. */
@Component({
  selector: 'video-player',
  imports: [FrameDirective, TranslatePipe],
  template: `
    <div [id]="'player' + id()" [class.caixa]="endereco()" [style.width.px]="innerWidth">
      @if (player(); as endereco) {
        <iframe [address]="endereco" [title]="'Vídeo' | translate" allow="autoplay; fullscreen"></iframe>
      }
    </div>
  `,
  styles: `
    div {
      max-width: 100%;
    }
    .caixa {
      aspect-ratio: 1.78;
      background: #000;
    }
    iframe {
      display: block;
      width: 100%;
      height: 100%;
      border: 0;
    }
  `,
})
export class VideoPlayerComponent {
  readonly video = input<string>();
  readonly autoPlay = input(false);
  /** Tells several players on one page apart. */
  readonly id = input<string | number>('1');
  readonly innerWidth = window.innerWidth;
  readonly endereco = computed(() => enderecoPlayer(this.video(), this.autoPlay()));
  readonly player = settled(this.endereco);
}
