// What no screen may show, whatever it is about. Each function gives its findings as lines of text.
import axe from 'axe-core';
import type { Page } from 'playwright-core';

/** The page in front, and what lies over it. */
const front = 'ion-app > :is(ion-nav, ion-modal):not(:has(~ ion-modal)), ion-app > :not(ion-nav, ion-modal)';

/** Values that leaked into the text, and whatever is wider than the phone. */
export function flaws(page: Page) {
  return page.evaluate((selector) => {
    const found = new Set<string>();
    const read = (text: string | null) => {
      if (/\b(null|undefined|NaN|Invalid Date)\b|\[object Object\]/.test(text ?? ''))
        found.add(`shows "${text!.trim().slice(0, 80)}"`);
    };
    const measure = ({ scrollWidth, clientWidth }: Element, name: string) => {
      if (scrollWidth > clientWidth + 1) found.add(`${name} scrolls sideways: ${scrollWidth} px in ${clientWidth}`);
    };
    const walk = (node: Node) => {
      if (node instanceof Text) read(node.data);
      if (!(node instanceof Element) || getComputedStyle(node).display === 'none') return;
      if (node instanceof HTMLInputElement || node instanceof HTMLTextAreaElement) read(node.value);
      for (const name of ['aria-label', 'alt', 'placeholder']) read(node.getAttribute(name));
      if (node.matches('.inner-scroll')) measure(node, 'ion-content');
      [...node.childNodes, ...(node.shadowRoot?.childNodes ?? [])].forEach(walk);
    };
    document.querySelectorAll(selector).forEach(walk);
    measure(document.documentElement, 'the document');
    return [...found];
  }, front);
}

/** The serious and critical breaches of WCAG 2.2 AA. */
export async function barriers(page: Page) {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  const violations = await page.evaluate(async (selector) => {
    const { violations } = await (window as unknown as { axe: typeof axe }).axe.run(selector, {
      runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
      resultTypes: ['violations'],
      // What a frame shows is somebody else's.
      iframes: false,
    });
    return violations;
  }, front);
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes.map(
        ({ html, failureSummary }) => `${id} at ${html.slice(0, 160)}: ${failureSummary?.split('\n')[1]?.trim()}`,
      ),
    );
}
