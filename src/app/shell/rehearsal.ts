// A first page pays for the files of the parts that all pages share, for compiling them and for reading their styles.
import { ApplicationRef, createComponent, type Injector, type Type } from '@angular/core';
import { loadOverlays } from '../screen/overlays';
import { modalSlideIn } from './modal-animation';

/** Draws those parts once, unseen, whenever the phone has nothing else to do. */
export async function rehearse(injector: Injector) {
  const [{ RehearsedList, RehearsedForm }] = await Promise.all([import('./rehearsal-pages'), loadOverlays()]);
  for (const page of [RehearsedList, RehearsedForm]) await draw(page, injector.get(ApplicationRef));
}

export const idle = () => new Promise((done) => (window.requestIdleCallback ?? setTimeout)(done));

async function draw(page: Type<unknown>, application: ApplicationRef) {
  await idle();
  const stage = document.createElement('div');
  stage.style.cssText = 'position: fixed; inset: 0; visibility: hidden; contain: strict';
  stage.inert = true;
  const modal = document.createElement('ion-modal');
  const view = createComponent(page, { environmentInjector: application.injector });
  // Closed, so that nobody who looks for a page or an overlay finds these.
  stage.attachShadow({ mode: 'closed' }).append(view.location.nativeElement, modal);
  document.body.append(stage);
  application.attachView(view.hostView);
  // The framework draws a part within another a frame later.
  for (let frames = 0; frames < 6; frames++) await new Promise(requestAnimationFrame);
  await modalSlideIn(modal).duration(1).play();
  view.destroy();
  stage.remove();
}
