/** The picture at an address, the way up it was taken. At its full size a phone's photo would freeze a cheap one. */
export async function readPicture(address: string, side = 1600) {
  const image = new Image();
  image.src = address;
  await image.decode();
  const { naturalWidth: width, naturalHeight: height } = image;
  const scale = Math.min(1, side / Math.max(width, height));
  return draw(image, Math.round(width * scale), Math.round(height * scale));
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
  return picture.toDataURL('image/jpeg', 0.9);
}
