import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import {
  type ApplicationConfig,
  inject,
  provideAppInitializer,
  provideBrowserGlobalErrorListeners,
} from '@angular/core';
import { iosTransitionAnimation, provideIonicAngular } from '@ionic/angular';
import { linguagem } from './constants';
import { TokenInterceptor } from './token-interceptor';
import { Translator } from './translator';

export const appConfig: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    provideIonicAngular({ mode: 'md', navAnimation: iosTransitionAnimation, useSetInputAPI: true }),
    provideHttpClient(withInterceptorsFromDi()),
    { provide: HTTP_INTERCEPTORS, useClass: TokenInterceptor, multi: true },
    provideAppInitializer(() => startLanguage(inject(Translator))),
  ],
};

/** The start waits for the build's language; without its table, texts show as they are written. */
async function startLanguage(translator: Translator) {
  await translator.setDefault(linguagem());
  await translator.use(linguagem());
  console.log(`Successfully initialized ${linguagem()} language.`);
}
