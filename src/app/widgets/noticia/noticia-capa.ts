import { Component, effect, inject, input, linkedSignal, signal } from '@angular/core';
import play from 'ionicons/play.svg';
import { PlayButton } from '../../device/play-button';
import { PipesModule } from '../../pipes/pipes';
import type { Artigo } from '../../services/noticia';
import { ComponentsModule } from '../components';
import { enderecoPlayer } from '../media/video-player';

/** The player loads unseen for so long. */
const ESPERA_DO_VIDEO = 4000;

/** An article's picture, which gives way to its main video when that is asked for. */
@Component({
  selector: 'noticia-capa',
  imports: [ComponentsModule, PipesModule],
  template: `
    @if (!playingVideo()) {
      <img [src]="noticia().imagemApp | imagem" alt="" />
      @if (noticia().videoPrincipal?.id) {
        <button
          type="button"
          [attr.aria-label]="(playVideo() ? 'Carregando Vídeo' : 'Assistir ao vídeo') | translate"
          (click)="assistir()"
        >
          @if (playVideo()) {
            <ion-spinner name="dots" aria-hidden="true" />
          } @else {
            <ion-icon [icon]="play" aria-hidden="true" />
          }
        </button>
      }
    }
    @if (playVideo()) {
      <video-player [hidden]="!playingVideo()" [video]="noticia().videoPrincipal?.url ?? ''" [autoPlay]="true" />
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
    }
    img {
      display: block;
      width: 100%;
      aspect-ratio: auto 16 / 9;
    }
    button {
      position: absolute;
      inset: 0;
      display: grid;
      place-content: center;
      width: 72px;
      height: 72px;
      margin: auto;
      border: 2px solid #fff;
      border-radius: 50%;
      background: rgb(20 20 30 / 65%);
      color: #fff;
      font-size: 34px;
      cursor: pointer;
    }
    ion-spinner {
      --color: #fff;
    }
    ion-icon {
      margin-left: 4px;
    }
  `,
})
export class NoticiaCapa {
  readonly noticia = input.required<Artigo>();
  /** The video has been asked for. */
  readonly playVideo = signal(false);
  /** It is on the screen. */
  readonly playingVideo = linkedSignal({ source: this.playVideo, computation: () => false });
  protected readonly play = play;
  private readonly playButton = inject(PlayButton);

  constructor() {
    effect((onCleanup) => {
      if (!this.playVideo()) return;
      const timer = setTimeout(() => this.playingVideo.set(true), ESPERA_DO_VIDEO);
      onCleanup(() => clearTimeout(timer));
    });
  }

  assistir() {
    if (!this.playButton.open(enderecoPlayer(this.noticia().videoPrincipal?.url ?? ''))) this.playVideo.set(true);
  }
}
