import { signal } from '@angular/core';

/** An audio recording. The web view plays it on every device. */
export class Recording {
  /** In seconds. */
  readonly position = signal(0);
  /** In seconds; 0 while it is not known. */
  readonly duration = signal(0);
  readonly playing = signal(false);
  private readonly audio = new Audio();

  constructor(address: string) {
    const { audio } = this;
    audio.ontimeupdate = () => this.position.set(audio.currentTime);
    audio.ondurationchange = () => this.duration.set(Number.isFinite(audio.duration) ? audio.duration : 0);
    audio.onplay = () => this.playing.set(true);
    audio.onpause = () => this.playing.set(false);
    audio.onerror = () => console.error('Error!', audio.error);
    audio.preload = 'metadata';
    audio.src = address;
  }

  play() {
    return this.audio.play().catch((error: unknown) => {
      console.error('Error!', error);
      this.playing.set(false);
    });
  }

  pause() {
    this.audio.pause();
  }

  seek(seconds: number) {
    this.audio.currentTime = seconds;
    this.position.set(seconds);
  }

  /** Stops it, and the loading too. */
  release() {
    this.audio.pause();
    this.audio.removeAttribute('src');
    this.audio.load();
  }
}
