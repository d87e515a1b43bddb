/** Every browser draws a square of this side; older iPhones nothing larger. */
const SAFE_SIDE = 4096;

/** The picture at an address, the way up it was taken: at its full size, or with a longer side of at most `side`. */
export async function readPicture(address: string, side = Infinity) {
  const image = new Image();
  image.src = address;
  await image.decode();
  const { naturalWidth: width, naturalHeight: height } = image;
  const limit = side > SAFE_SIDE && !drawable(width, height) ? SAFE_SIDE : side;
  const scale = Math.min(1, limit / Math.max(width, height));
  return draw(image, Math.round(width * scale), Math.round(height * scale));
}

/** A canvas that is too large for the browser stays blank without a word. */
function drawable(width: number, height: number) {
  if (width * height <= SAFE_SIDE ** 2) return true;
  const context = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d');
  try {
    context!.fillRect(0, 0, 1, 1);
    return context!.getImageData(0, 0, 1, 1).data[3] === 255;
  } catch {
    return false;
  }
}

export function draw(source: CanvasImageSource, width: number, height: number) {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  canvas.getContext('2d')!.drawImage(source, 0, 0, width, height);
  return canvas;
}

/** The picture as a data URL. */
export function jpeg(picture: HTMLCanvasElement) {
  return picture.toDataURL('image/jpeg', 1);
}
