// The square that is cut out of a picture, and the part of the picture that is in view, in the picture's own pixels.

interface Axis {
  length: number;
  /** Where the square begins. */
  square: number;
  /** Where the view begins. */
  view: number;
}

export interface Crop {
  x: Axis;
  y: Axis;
  zoom: number;
}

/** The square's share of the whole picture. */
const share = 0.8;
const mostZoom = 4;

const between = (low: number, value: number, high: number) => Math.max(low, Math.min(value, high));

export function side({ x, y, zoom }: Crop) {
  return (share * Math.min(x.length, y.length)) / zoom;
}

/** The whole picture is in view, the square in its middle. */
export function firstCrop(width: number, height: number): Crop {
  const square = share * Math.min(width, height);
  const axis = (length: number) => ({ length, square: (length - square) / 2, view: 0 });
  return { x: axis(width), y: axis(height), zoom: 1 };
}

/** The square stays within the picture; where it reaches the edge of the view, the view follows. */
export function move(crop: Crop, dx: number, dy: number): Crop {
  const size = side(crop);
  const axis = ({ length, square, view }: Axis, by: number) => {
    const shown = length / crop.zoom;
    const begin = between(0, square + by, length - size);
    const follow = between(begin + size - shown, view, begin);
    return {
      length,
      square: begin,
      view: shown > length ? (length - shown) / 2 : between(0, follow, length - shown),
    };
  };
  return { ...crop, x: axis(crop.x, dx), y: axis(crop.y, dy) };
}

/** The picture grows or shrinks around the square's middle; the square never reaches beyond the picture. */
export function zoom(crop: Crop, factor: number): Crop {
  const zoomed = { ...crop, zoom: between(share, crop.zoom * factor, mostZoom) };
  const half = side(crop) / 2;
  const ratio = crop.zoom / zoomed.zoom;
  const axis = ({ length, square, view }: Axis) => {
    const middle = square + half;
    return { length, square: middle - half * ratio, view: middle - (middle - view) * ratio };
  };
  return move({ ...zoomed, x: axis(crop.x), y: axis(crop.y) }, 0, 0);
}
