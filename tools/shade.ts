// An institution chooses its primary colour for bars and buttons; as letters on a light page it may be too pale.

/** The darker of a page's grounds, `--superficie`. */
const ground = [0xf4, 0xf4, 0xf8];
/** What WCAG asks of small letters. */
const legible = 4.5;

function luminance(colour: number[]) {
  const [r, g, b] = colour.map((c) => (c <= 10 ? c / 255 / 12.92 : ((c / 255 + 0.055) / 1.055) ** 2.4));
  return 0.2126 * r! + 0.7152 * g! + 0.0722 * b!;
}

/** The primary colour of an institution's style sheet; none unless it is written as #rrggbb. */
export function primaryColour(theme: string) {
  const declared = [...theme.replace(/\/\*[^]*?\*\//g, '').matchAll(/--ion-color-primary\s*:([^;}]*)/g)];
  return /^#[\da-f]{6}$/i.exec(declared.at(-1)?.[1]!.trim() ?? '')?.[0];
}

/** The colour itself if it can be read, else its lightest shade that can. */
export function legibleShade(colour: string) {
  const channels = [...Buffer.from(colour.slice(1), 'hex')];
  for (let percent = 100; ; percent--) {
    const shade = channels.map((channel) => Math.round((channel * percent) / 100));
    if ((luminance(ground) + 0.05) / (luminance(shade) + 0.05) >= legible)
      return `#${Buffer.from(shade).toString('hex')}`;
  }
}
