import { afterNextRender, Component, DestroyRef, type ElementRef, inject, signal, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { BarcodeDetector, prepareZXingModule } from 'barcode-detector/ponyfill';
import wasm from 'zxing-wasm/reader/zxing_reader.wasm' with { loader: 'file' };
import { TranslatePipe, Translator } from '../base/translator';
import { wait } from '../base/wait';
import { dialogName, pageCloser } from '../screen/page';
import { Screen } from '../screen/screen';
import { Camera } from './camera';
import type { Scan } from './scanner';

/** Between two looks at the picture, in milliseconds: a cheap phone has to draw it too. */
const pause = 100;
let decoder: Promise<unknown> | undefined;

/** Our own copy, or the library would fetch one from somebody else's server. A lost one is asked for again. */
function loadDecoder() {
  decoder ??= fetch(wasm as unknown as string)
    .then((reply) => (reply.ok ? reply.arrayBuffer() : Promise.reject(new Error(`${reply.url} ${reply.status}`))))
    .then((wasmBinary) => prepareZXingModule({ overrides: { wasmBinary }, fireImmediately: true }));
  return decoder.then(
    () => true,
    () => (decoder = undefined),
  );
}

/** A browser's scanner: the back camera, until it sees a code. */
@Component({
  selector: 'scanner-view',
  imports: [IonButton, TranslatePipe],
  template: `
    <video #video autoplay playsinline [muted]="true"></video>
    <div class="mira"></div>
    <p role="status">{{ (looking() ? 'Aponte a câmera para o código' : 'Abrindo a câmera') | translate }}</p>
    <ion-button color="light" (click)="close()">{{ 'Cancelar' | translate }}</ion-button>
  `,
  styles: `
    :host {
      align-items: center;
      justify-content: center;
      gap: 24px;
      overflow: hidden;
      padding: 24px;
      background: #111;
      color: #fff;
    }
    video {
      position: absolute;
      inset: 0;
      z-index: -1;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }
    .mira {
      z-index: -1;
      width: min(70vw, 45vh, 320px);
      aspect-ratio: 1;
      border: 3px solid #fff;
      border-radius: 24px;
      box-shadow: 0 0 0 100vmax rgb(0 0 0 / 60%);
    }
    p {
      margin: 0;
      font-weight: 600;
      text-align: center;
    }
    ion-button {
      min-width: 160px;
    }
  `,
})
export class ScannerView {
  readonly close = pageCloser<Scan>();
  protected readonly looking = signal(false);
  private readonly video = viewChild.required<ElementRef<HTMLVideoElement>>('video');
  private readonly life = inject(DestroyRef);
  private readonly camera = inject(Camera);
  private readonly screen = inject(Screen);
  private readonly translator = inject(Translator);
  private readonly modal = inject(IonModalToken);
  /** It closes only once it has wholly come. */
  private readonly shown = new Promise((done) => this.modal.addEventListener('ionModalDidPresent', done));

  constructor() {
    dialogName(() => this.translator.instant('QR Code'));
    afterNextRender(async () => {
      const scan = await this.scan(this.video().nativeElement);
      await this.shown;
      if (!this.life.destroyed) this.close(scan);
    });
  }

  private async scan(video: HTMLVideoElement): Promise<Scan | undefined> {
    const decoding = loadDecoder();
    const why = await this.camera.live(video, this.life, 'environment');
    if (why) {
      const error = why === 'refused' ? 'Permissão negada' : 'Nenhuma câmera foi encontrada neste aparelho.';
      return { state: 'no camera', text: '', error: this.translator.instant(error) };
    }
    if (!(await decoding)) {
      this.screen.connectionLost(true);
      return { state: 'cancelled', text: '', unseen: true };
    }
    this.looking.set(true);
    const detector = new BarcodeDetector();
    while (!this.life.destroyed) {
      // The camera's first pictures may be none yet.
      const codes = await detector.detect(video).catch(() => []);
      const text = codes.find(({ rawValue }) => rawValue)?.rawValue;
      if (text) return { state: 'read', text };
      await wait(pause);
    }
    return undefined;
  }
}
