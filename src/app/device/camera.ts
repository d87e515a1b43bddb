import { type DestroyRef, Injectable } from '@angular/core';
import { jpeg, readPicture } from './picture';

/**
 * The device's camera and its photo library. A picture comes as a JPEG data URL, its longer side at most `side`; none
 * comes when the person gives up or it can't be had.
 */
@Injectable({ providedIn: 'root' })
export class Camera {
  take(side?: number) {
    return picture(instituicaoConstants.IS_PWA ? chooseFile(true) : taken(side), side);
  }

  choose(side?: number) {
    return picture(instituicaoConstants.IS_PWA ? chooseFile(false) : chosen(side), side);
  }

  /** Shows the front camera in `video` until the page is left, or gives why it can't. */
  async live(video: HTMLVideoElement, page: DestroyRef): Promise<'refused' | 'missing' | undefined> {
    try {
      const stream = await navigator.mediaDevices.getUserMedia({
        video: { facingMode: 'user', width: { ideal: 1280 }, height: { ideal: 960 } },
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
}

async function picture(address: Promise<string | undefined>, side?: number) {
  try {
    const source = await address;
    if (!source) return undefined;
    const canvas = await readPicture(source, side);
    URL.revokeObjectURL(source);
    return jpeg(canvas);
  } catch (error) {
    console.error(error);
    return undefined;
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
