// What the framework lays over the pages. No first screen needs any of it, so its code comes in a file of its own.

import { EnvironmentInjector, inject, Injector, type Provider } from '@angular/core';
import { AngularDelegate } from '@ionic/angular/common';
import type { ModalOptions, ToastOptions } from '@ionic/core/components';
import type * as code from './overlays-code';

type Code = typeof code;

/** Stands in for an overlay whose file did not come: whoever waits for it goes on. */
const nothing = {
  present: async () => {},
  dismiss: async () => true,
  onWillDismiss: async () => ({}),
  onDidDismiss: async () => ({}),
};

/** A lost network takes the toast's file too, and must be told all the same. */
function plainToast({ message, duration = 0 }: ToastOptions) {
  const words = Object.assign(document.createElement('p'), {
    className: 'recado',
    role: 'alert',
    textContent: message,
  });
  async function present() {
    document.body.append(words);
    setTimeout(() => words.remove(), duration);
  }
  return Object.assign(words, { present });
}

/** Kept, since asking for a file takes a moment even when it is there, and a cover must come at once. */
let loaded: Promise<Code> | undefined;

export function loadOverlays() {
  loaded ??= import('./overlays-code').catch((error: unknown) => {
    loaded = undefined;
    throw error;
  });
  return loaded;
}

function controller<N extends keyof Code>(name: N, standIn: (options: object) => object = () => nothing) {
  async function create(options: object) {
    try {
      return await (await loadOverlays())[name].create(options as never);
    } catch (error) {
      console.error(error);
      return standIn(options);
    }
  }
  return { create: create as unknown as Code[N]['create'] };
}

export const actionSheetController = controller('actionSheetController');
export const alertController = controller('alertController');
export const loadingController = controller('loadingController');
export const toastController = controller('toastController', plainToast);

/** Modals whose content is an Angular component. */
export function modalPages() {
  const delegates = inject(AngularDelegate);
  const environment = inject(EnvironmentInjector);
  const parent = inject(Injector);
  const { create } = controller('modalController');
  return {
    create(options: ModalOptions, providers: Provider[]) {
      const delegate = delegates.create(environment, Injector.create({ providers, parent }), 'modal');
      // Or the framework lets two frames pass for contents that this delegate has mounted at once.
      const own = { delegate, keepContentsMounted: true };
      return create({ ...options, ...own });
    },
  };
}
