/*
 * Builds the animations that bring a modal in and take it out: both move its wrapper and fade its
 * backdrop together, and differ in direction and time.
 */
import { createAnimation } from '@ionic/core/components';

/** A page that opens over another slides in from below, and leaves the same way. */
const slide = (modal: HTMLElement, from: string, to: string, dim: [number | string, number | string]) => {
  // Both parts lie in the modal's shadow root, where a query on the modal itself finds nothing.
  const part = (selector: string) => createAnimation().addElement(modal.shadowRoot!.querySelector(selector)!);
  return createAnimation()
    .easing('cubic-bezier(0.32, 0.72, 0, 1)')
    .addAnimation([
      part('ion-backdrop').fromTo('opacity', ...dim),
      part('.modal-wrapper').beforeStyles({ opacity: 1 }).fromTo('transform', from, to),
    ]);
};

export const modalSlideIn = (modal: HTMLElement) =>
  slide(modal, 'translateY(100vh)', 'translateY(0)', [0.01, 'var(--backdrop-opacity)']).duration(260);

export const modalSlideOut = (modal: HTMLElement) =>
  slide(modal, 'translateY(0)', 'translateY(100vh)', ['var(--backdrop-opacity)', 0]).duration(200);
