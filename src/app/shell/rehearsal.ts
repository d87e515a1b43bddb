// A first page pays for the files of the parts that all pages share, for compiling them and for reading their styles.
import { Component, createComponent, EnvironmentInjector, type Injector, type Type } from '@angular/core';
import { loadOverlays } from '../screen/overlays';
import { ComponentsModule } from '../widgets/components';

@Component({
  selector: 'rehearsed-page',
  imports: [ComponentsModule],
  template: `
    <app-header />
    <ion-content>
      <ion-card>
        <ion-card-header><ion-card-title>A</ion-card-title></ion-card-header>
        <ion-item button><ion-label>A</ion-label><ion-spinner /></ion-item>
      </ion-card>
    </ion-content>
  `,
})
class RehearsedPage {}

/** Pages with fields or tabs find theirs. */
const fields = () => import('./rehearsal-fields').then((m) => m.RehearsedFields);

let rehearsed = false;

/** Draws those parts once, unseen, whenever the phone has nothing else to do. */
export async function rehearse(injector: Injector) {
  if (rehearsed) return;
  rehearsed = true;
  await loadOverlays();
  await draw(RehearsedPage, injector, document.createElement('ion-modal'));
  await draw(await fields(), injector);
}

const idle = () => new Promise((done) => (window.requestIdleCallback ?? setTimeout)(done));

async function draw(parts: Type<unknown>, injector: Injector, ...others: Element[]) {
  await idle();
  const stage = document.createElement('div');
  stage.style.cssText = 'position: fixed; inset: 0; visibility: hidden; contain: strict';
  stage.inert = true;
  const view = createComponent(parts, { environmentInjector: injector.get(EnvironmentInjector) });
  // Closed, so that nobody who looks for a page or an overlay finds these.
  stage.attachShadow({ mode: 'closed' }).append(view.location.nativeElement, ...others);
  document.body.append(stage);
  view.changeDetectorRef.detectChanges();
  // The framework draws a part within another a frame later.
  for (let frames = 0; frames < 6; frames++) await new Promise(requestAnimationFrame);
  view.destroy();
  stage.remove();
}
