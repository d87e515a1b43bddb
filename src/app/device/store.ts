import { Injectable } from '@angular/core';

/** The device's key-value store. A record that cannot be read counts as absent. */
@Injectable({ providedIn: 'root' })
export class Store {
  private readonly native = instituicaoConstants.IS_PWA
    ? undefined
    : // Not the plugin itself: a promise would take it for another promise.
      import('@capacitor/preferences').then(({ Preferences: { get, set, remove } }) => ({ get, set, remove }));

  async get<T>(key: string): Promise<T | null> {
    const text = this.native ? (await (await this.native).get({ key })).value : localStorage.getItem(key);
    try {
      return text === null ? null : JSON.parse(text);
    } catch {
      return null;
    }
  }

  async set(key: string, value: unknown) {
    const text = JSON.stringify(value ?? null);
    if (this.native) await (await this.native).set({ key, value: text });
    else localStorage.setItem(key, text);
  }

  async remove(key: string) {
    if (this.native) await (await this.native).remove({ key });
    else localStorage.removeItem(key);
  }
}
