import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import {
  type ApplicationConfig,
  inject,
  provideAppInitializer,
  provideBrowserGlobalErrorListeners,
} from '@angular/core';
import { AngularDelegate, ConfigToken } from '@ionic/angular/common';
import { initialize, iosTransitionAnimation } from '@ionic/core/components';
import { linguagem } from '../base/constants';
import { modalSlideIn, modalSlideOut } from './modal-animation';
import { TokenInterceptor } from './token-interceptor';
import { Translator } from '../base/translator';

/** The same on every platform. */
const settings = {
  mode: 'md',
  navAnimation: iosTransitionAnimation,
  modalEnter: modalSlideIn,
  modalLeave: modalSlideOut,
  useSetInputAPI: true,
  ...(matchMedia('(prefers-reduced-motion: reduce)').matches && { animated: false }),
} as const;

export const appConfig: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    // What provideIonicAngular() provides, without the router that it brings and nobody here uses.
    { provide: ConfigToken, useValue: settings },
    AngularDelegate,
    provideAppInitializer(startFramework),
    provideHttpClient(withInterceptorsFromDi()),
    { provide: HTTP_INTERCEPTORS, useClass: TokenInterceptor, multi: true },
    provideAppInitializer(() => startLanguage(inject(Translator))),
  ],
};

function startFramework() {
  document.documentElement.classList.add('ion-ce');
  initialize(settings);
}

/** The start waits for the build's language; without its table, texts show as they are written. */
async function startLanguage(translator: Translator) {
  await Promise.all([translator.setDefault(linguagem()), translator.use(linguagem())]);
  console.log(`Successfully initialized ${linguagem()} language.`);
}
