// What the phone's camera sees. Call these once the application has started; the application decodes the picture itself.
import type { Page } from 'playwright-core';
import { encode } from 'uqr';

interface Stage {
  stage?: { squares: boolean[][]; streams: MediaStream[] };
}

/** Holds a QR code with this text before the camera, in place of the last one; null takes it away. */
export function showCode(page: Page, text: string | null) {
  const squares = text === null ? [] : encode(text, { ecc: 'M' }).data;
  return page.evaluate((squares) => {
    const stage = ((window as Stage).stage ??= { squares, streams: [] });
    stage.squares = squares;
    navigator.mediaDevices.getUserMedia = async () => {
      const canvas = Object.assign(document.createElement('canvas'), { width: 480, height: 640 });
      const pen = canvas.getContext('2d')!;
      const stream = canvas.captureStream();
      const timer = setInterval(() => {
        if (!stream.active) return clearInterval(timer);
        pen.fillStyle = '#fff';
        pen.fillRect(0, 0, 480, 640);
        pen.fillStyle = '#000';
        const side = Math.floor(220 / stage.squares.length);
        stage.squares.forEach((row, y) =>
          row.forEach((dark, x) => dark && pen.fillRect(130 + x * side, 160 + y * side, side, side)),
        );
      }, 50);
      stage.streams.push(stream);
      return stream;
    };
  }, squares);
}

/** The person refuses the camera, or the phone has none; until the next `showCode`. */
export function noCamera(page: Page, why: 'NotAllowedError' | 'NotFoundError' = 'NotAllowedError') {
  return page.evaluate((name) => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('No camera', name));
  }, why);
}

/** Waits until the scanner has gone and the camera is off. */
export async function cameraOff(page: Page) {
  await page.locator('scanner-view').waitFor({ state: 'detached' });
  await page.waitForFunction(() => !(window as Stage).stage?.streams.some(({ active }) => active));
}
