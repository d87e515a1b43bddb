import { Component, computed, effect, inject, input, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonRange } from '@ionic/angular/ion-range';
import cloudDownload from 'ionicons/cloud-download.svg';
import pause from 'ionicons/pause.svg';
import play from 'ionicons/play.svg';
import playBack from 'ionicons/play-back.svg';
import playForward from 'ionicons/play-forward.svg';
import { Recording } from '../../device/audio';
import { Links } from '../../device/links';
import { TranslatePipe } from '../../base/translator';
import { settled } from './settled';

/** "HH:mm:ss" */
export function formatarSegundos(segundos: number) {
  return new Date(segundos * 1000).toISOString().slice(11, 19);
}

/** Plays a recording, once the person says so. */
@Component({
  selector: 'audio-player',
  imports: [IonButton, IonIcon, IonRange, TranslatePipe],
  templateUrl: 'audio-player.html',
  styleUrl: 'audio-player.css',
})
export class AudioPlayerComponent {
  readonly audioUrl = input<string>();
  readonly audio = signal<Recording | undefined>(undefined);
  /** Where the person holds the knob; undefined while nobody does. */
  readonly arrastado = signal<number | undefined>(undefined);
  readonly mediaSecAtual = computed(() => this.arrastado() ?? this.audio()?.position() ?? 0);
  readonly duracaoAudio = computed(() => this.audio()?.duration() ?? 0);
  readonly formatarSegundos = formatarSegundos;
  protected readonly icones = { cloudDownload, pause, play, playBack, playForward };
  private readonly links = inject(Links);
  private readonly settled = settled(this.audioUrl);

  constructor() {
    effect((onCleanup) => {
      const address = this.settled();
      const audio = address ? new Recording(address) : undefined;
      this.audio.set(audio);
      onCleanup(() => audio?.release());
    });
  }

  /** Not beyond either end. */
  pular(segundos: number) {
    const posicao = Math.floor(this.mediaSecAtual()) + segundos;
    this.audio()?.seek(Math.max(0, Math.min(posicao, this.duracaoAudio() || Infinity)));
  }

  arrastar({ detail }: Event & { detail: { value: unknown } }) {
    if (this.arrastado() !== undefined) this.arrastado.set(Number(detail.value));
  }

  baixar() {
    return this.links.open(this.audioUrl());
  }
}
