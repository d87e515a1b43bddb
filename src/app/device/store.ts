import { Injectable } from '@angular/core';

/**
 * The device's key-value store. A record that cannot be read counts as absent. A browser's windows share it, so each
 * keeps to the person that it found there or put there: it never gets another's token, nor writes among their records.
 */
@Injectable({ providedIn: 'root' })
export class Store {
  /** The plugin's module: the plugin itself must not be awaited, since it takes every name for an operation. */
  private readonly native = instituicaoConstants.IS_PWA ? undefined : import('@capacitor/preferences');
  private person = storedPerson();
  private token = stored<string>('token');
  private lost = false;

  async get<T>(key: string): Promise<T | null> {
    if (!this.native) return key === 'token' ? (this.ownToken() as T) : stored<T>(key);
    try {
      return JSON.parse((await (await this.native).Preferences.get({ key })).value ?? 'null');
    } catch {
      return null;
    }
  }

  async set(key: string, value: unknown) {
    const text = JSON.stringify(value ?? null);
    if (this.native) await (await this.native).Preferences.set({ key, value: text });
    else this.change(key, () => localStorage.setItem(key, text));
  }

  async remove(key: string) {
    if (this.native) await (await this.native).Preferences.remove({ key });
    else this.change(key, () => localStorage.removeItem(key));
  }

  /** Another window has signed this one's person out, or somebody else in. That lasts until this one starts again. */
  overtaken() {
    return (this.lost ||= !this.native && storedPerson() !== this.person);
  }

  holdsVisitor() {
    return Boolean(storedUser()?.isAnonimo);
  }

  private change(key: string, write: () => void) {
    if (this.overtaken()) return;
    write();
    if (key === 'usuario') this.person = storedPerson();
    if (key === 'token') this.token = stored(key);
  }

  /** A token is stored before its person is: another window's is taken only once it is known to be the same person's. */
  private ownToken() {
    const token = stored<string>('token');
    if (this.person && !this.overtaken() && token === storedUser()?.apiKey) this.token = token;
    return this.token;
  }
}

function stored<T>(key: string): T | null {
  try {
    return JSON.parse(localStorage.getItem(key) ?? 'null');
  } catch {
    return null;
  }
}

const storedUser = () => stored<{ id?: number | string; apiKey?: string; isAnonimo?: unknown }>('usuario');

/** A visitor is nobody: windows that each begin a visitor's session would restart each other for ever. */
function storedPerson() {
  const user = storedUser();
  return user?.isAnonimo ? undefined : user?.id?.toString();
}
