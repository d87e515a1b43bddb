// A first page pays for the files of the parts that all pages share, for compiling them and for reading their styles.
import { ApplicationRef, createComponent, type Injector, type Type } from '@angular/core';
import { loadOverlays } from '../screen/overlays';
import { Screen } from '../screen/screen';
import { modalSlideIn } from './modal-animation';

/** A list is what most people open first: what only a form needs comes after it. */
const pages = [
  () => import('./rehearsal-list').then((file) => file.RehearsedList),
  () => import('./rehearsal-form').then((file) => file.RehearsedForm),
];

/** Draws those parts once, unseen, while the phone has nothing else to do. A real page ends the rehearsal. */
export async function rehearse(injector: Injector) {
  const screen = injector.get(Screen);
  const over = () => screen.opened().length > 0 || screen.rootPage !== 'HomeCustomPage';
  for (const load of pages) {
    if (over()) return;
    const [page] = await Promise.all([load(), loadOverlays()]);
    await idle();
    if (!over()) await draw(page, injector.get(ApplicationRef), over);
  }
}

export const idle = () => new Promise((done) => (window.requestIdleCallback ?? setTimeout)(done));

async function draw(page: Type<unknown>, application: ApplicationRef, over: () => boolean) {
  const view = createComponent(page, { environmentInjector: application.injector });
  // In the document itself, behind the application: the framework adds a part's styles to the tree that it is drawn in.
  const stage: HTMLElement = view.location.nativeElement;
  stage.className = 'ion-page';
  stage.style.zIndex = '-1';
  stage.inert = true;
  stage.ariaHidden = 'true';
  // Closed, so that nobody who looks for an overlay finds this one.
  const modal = document.createElement('ion-modal');
  stage.appendChild(document.createElement('div')).attachShadow({ mode: 'closed' }).append(modal);
  document.body.append(stage);
  application.attachView(view.hostView);
  // The framework draws a part within another a frame later.
  for (let frames = 0; frames < 6 && !over(); frames++) await new Promise(requestAnimationFrame);
  if (!over()) await modalSlideIn(modal).duration(1).play();
  view.destroy();
  stage.remove();
}
