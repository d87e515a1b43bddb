import { type DestroyRef, inject, Injectable } from '@angular/core';
import { Screen } from '../screen/screen';
import { noCameraToast } from './no-camera';
import { jpeg, readPicture } from './picture';

/** The plugin's errors for a refused camera, a refused library and a missing camera. */
const noAccess = ['OS-PLUG-CAMR-0003', 'OS-PLUG-CAMR-0005', 'OS-PLUG-CAMR-0007'];

/**
 * The device's camera and its photo library. A picture comes as a JPEG data URL, its longer side at most `side`; none
 * comes when the person gives up or it can't be had.
 */
@Injectable({ providedIn: 'root' })
export class Camera {
  private readonly screen = inject(Screen);
  private readonly tellNoCamera = noCameraToast();

  take(side?: number) {
    return this.read(instituicaoConstants.IS_PWA ? chooseFile(true) : taken(side), side);
  }

  choose(side?: number) {
    return this.read(instituicaoConstants.IS_PWA ? chooseFile(false) : chosen(side), side);
  }

  /** Shows a camera, by default the front one, in `video` until the page is left, or gives why it can't. */
  async live(
    video: HTMLVideoElement,
    page: DestroyRef,
    facingMode: 'user' | 'environment' = 'user',
  ): Promise<'refused' | 'missing' | undefined> {
    try {
      const stream = await navigator.mediaDevices.getUserMedia({
        video: { facingMode, width: { ideal: 1280 }, height: { ideal: 960 } },
        audio: false,
      });
      const stop = () => stream.getTracks().forEach((track) => track.stop());
      // The person may have left before the camera was allowed.
      if (page.destroyed) stop();
      else {
        page.onDestroy(stop);
        video.srcObject = stream;
      }
      return undefined;
    } catch (error) {
      console.error(error);
      return error instanceof DOMException && error.name === 'NotAllowedError' ? 'refused' : 'missing';
    }
  }

  private async read(source: Promise<string | undefined>, side?: number) {
    // The plugin also rejects when the person gives up.
    const address = await source.catch(({ code, message }) => {
      if (noAccess.includes(code)) this.tellNoCamera(message);
    });
    if (!address) return undefined;
    try {
      return jpeg(await readPicture(address, side));
    } catch {
      void this.screen.toast('A imagem não pôde ser aberta');
      return undefined;
    } finally {
      URL.revokeObjectURL(address);
    }
  }
}

async function taken(side?: number) {
  const { Camera } = await import('@capacitor/camera');
  return (await Camera.takePhoto({ targetWidth: side, targetHeight: side })).webPath;
}

async function chosen(side?: number) {
  const { Camera } = await import('@capacitor/camera');
  return (await Camera.chooseFromGallery({ targetWidth: side, targetHeight: side })).results[0]?.webPath;
}

function chooseFile(camera: boolean) {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  if (camera) input.capture = 'environment';
  input.hidden = true;
  // Some browsers forget an input that is not in the page.
  document.body.append(input);
  return new Promise<string | undefined>((done) => {
    input.onchange = () => done(input.files?.[0] && URL.createObjectURL(input.files[0]));
    input.oncancel = () => done(undefined);
    input.click();
  }).finally(() => input.remove());
}
