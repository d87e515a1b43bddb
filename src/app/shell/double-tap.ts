/** A finger that comes down again so soon after it was lifted, and so near, may be making a double tap. */
const SOON_MS = 500;
const NEAR_PX = 32;
/** A browser gives a control the taps that just miss it. */
const SLACK_PX = 8;

const buttons = 'button, a, ion-button, ion-fab-button, ion-segment-button, ion-item-option, ion-picker-column';
/** What is tapped again and again on purpose. A row hands its taps on to its switch or field. */
const switchesAndFields = 'ion-toggle, ion-checkbox, ion-input, ion-textarea, input, textarea';
const repeating = `${switchesAndFields}, [role=checkbox], [aria-multiselectable=true], ion-picker-column, [data-repeats]`;

interface Tap {
  x: number;
  y: number;
  /** The neighbours around the finger as it came down. */
  around: Map<Element, { box: DOMRect; text: string | null }>;
}

/**
 * The second half of a double tap does nothing: neither on the control just tapped, unless that is one for repeating,
 * nor on what has come under the finger since. A neighbour that was there all along takes its tap.
 * Times are the events' own, since a slow phone handles the second tap late.
 */
export function guardDoubleTaps() {
  let last: (Tap & { control: Element; time: number }) | undefined;
  /** The tap under way, until its click; `first` if it is a second one. */
  let tap: (Tap & { first: typeof last }) | undefined;

  function judge({ target }: Event) {
    if (!tap?.first || !(target instanceof Element)) return 'free';
    const control = controlOf(target);
    if (control === tap.first.control) return repeats(target, control) ? 'free' : 'again';
    const was = tap.first.around.get(control);
    return was && was.text === control.textContent && distance(was.box, tap.x, tap.y) <= SLACK_PX ? 'free' : 'new';
  }

  on('pointerdown', ({ clientX: x, clientY: y, timeStamp }) => {
    const near = last && Math.max(Math.abs(x - last.x), Math.abs(y - last.y)) <= NEAR_PX;
    tap = { x, y, around: controlsAround(x, y), first: near && timeStamp - last!.time < SOON_MS ? last : undefined };
  });
  // Tabs and sliders don't wait for a click, and a field takes the focus as the mouse's event goes down.
  for (const type of ['pointerdown', 'touchstart', 'mousedown', 'pointerup'] as const) {
    on(type, (event) => {
      if (judge(event) !== 'new') return;
      event.stopImmediatePropagation();
      if (type === 'mousedown') event.preventDefault();
    });
  }
  on('click', (event) => {
    // No finger made the click of a key or a screen reader, nor the one that a label or a row hands on.
    if (!tap || !event.detail) return;
    if (judge(event) === 'free') {
      const { x, y, around } = tap;
      last = { x, y, around, control: controlOf(event.target as Element), time: event.timeStamp };
    } else {
      event.stopImmediatePropagation();
      event.preventDefault();
    }
    tap = undefined;
  });
}

function on<K extends keyof WindowEventMap>(type: K, listener: (event: WindowEventMap[K]) => void) {
  addEventListener(type, (event) => event.isTrusted && listener(event), { capture: true });
}

const controlOf = (target: Element) =>
  target.closest(buttons) ?? target.closest('ion-item, ion-radio, ion-input, ion-textarea, ion-card[button]') ?? target;

const repeats = (target: Element, control: Element) =>
  target.closest(repeating) ?? (control.matches('ion-item') && control.querySelector(switchesAndFields));

/** Less than none for a point inside. */
const distance = ({ left, right, top, bottom }: DOMRect, x: number, y: number) =>
  Math.max(left - x, x - right, top - y, y - bottom);

function controlsAround(x: number, y: number) {
  const around: Tap['around'] = new Map();
  for (const dx of [-NEAR_PX, 0, NEAR_PX]) {
    for (const dy of [-NEAR_PX, 0, NEAR_PX]) {
      const found = document.elementFromPoint(x + dx, y + dy);
      if (!found) continue;
      const control = controlOf(found);
      const box = control.getBoundingClientRect();
      // What lay beneath the tapped control is no neighbour.
      if (distance(box, x, y) >= 0) around.set(control, { box, text: control.textContent });
    }
  }
  return around;
}
