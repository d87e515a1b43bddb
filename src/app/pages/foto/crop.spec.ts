import { type Crop, firstCrop, move, side, zoom } from './crop';

/** The square lies within the picture and within what is in view. */
function expectSound(crop: Crop) {
  const size = side(crop);
  for (const { length, square, view } of [crop.x, crop.y]) {
    expect(square).toBeGreaterThanOrEqual(-1e-9);
    expect(square + size).toBeLessThanOrEqual(length + 1e-9);
    expect(square).toBeGreaterThanOrEqual(view - 1e-9);
    expect(square + size).toBeLessThanOrEqual(view + length / crop.zoom + 1e-9);
  }
}

describe('crop', () => {
  const first = firstCrop(640, 480);

  it('begins with a square of 80 % in the middle', () => {
    expect(side(first)).toBe(384);
    expect([first.x.square, first.y.square]).toEqual([128, 48]);
  });

  it('zooms around the middle of the square, and back', () => {
    const moved = move(first, -50, 0);
    const near = zoom(moved, 2);
    expect(side(near)).toBe(192);
    expect(near.x.square + 96).toBeCloseTo(moved.x.square + 192);
    expect(zoom(near, 0.5)).toEqual(moved);
  });

  it.each([
    [
      'far to each side',
      [
        [-9999, 0],
        [9999, 9999],
        [0, -9999],
      ],
      [],
    ],
    ['far out', [], [0.01]],
    [
      'far in, then around',
      [
        [300, -300],
        [-9999, 9999],
        [20, -20],
      ],
      [99],
    ],
    ['out from a corner', [[9999, 9999]], [3, 0.2]],
  ] as [string, [number, number][], number[]][])('never shows or takes what is not there: %s', (_, moves, zooms) => {
    let crop = first;
    const steps = [
      ...zooms.map((factor) => () => zoom(crop, factor)),
      ...moves.map(
        ([x, y]) =>
          () =>
            move(crop, x, y),
      ),
    ];
    for (const step of [...steps, ...steps.reverse()]) expectSound((crop = step()));
  });
});
