import { Injectable } from '@angular/core';

/** The device's key-value store. A record that cannot be read counts as absent. */
@Injectable({ providedIn: 'root' })
export class Store {
  /** The plugin's module: the plugin itself must not be awaited, since it takes every name for an operation. */
  private readonly native = instituicaoConstants.IS_PWA ? undefined : import('@capacitor/preferences');

  async get<T>(key: string): Promise<T | null> {
    try {
      const text = this.native ? (await (await this.native).Preferences.get({ key })).value : localStorage.getItem(key);
      return text === null ? null : JSON.parse(text);
    } catch {
      return null;
    }
  }

  async set(key: string, value: unknown) {
    const text = JSON.stringify(value ?? null);
    if (this.native) await (await this.native).Preferences.set({ key, value: text });
    else localStorage.setItem(key, text);
  }

  async remove(key: string) {
    if (this.native) await (await this.native).Preferences.remove({ key });
    else localStorage.removeItem(key);
  }
}
