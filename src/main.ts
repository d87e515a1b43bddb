import { bootstrapApplication } from '@angular/platform-browser';
import { AppRootComponent } from './app/shell/app';
import { appConfig } from './app/shell/app.config';

/** Somewhere within a window of our own. A page that we show in a frame could go there to swap the session. */
function insideOurselves() {
  for (let page: Window = window; page !== page.parent;) {
    page = page.parent;
    try {
      if (page.location.origin === location.origin) return true;
    } catch {
      // Another site's page, which may embed the application.
    }
  }
  return false;
}

if (!insideOurselves()) void bootstrapApplication(AppRootComponent, appConfig);
