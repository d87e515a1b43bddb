import { HttpClient } from '@angular/common/http';
import { inject, Injectable, Pipe, type PipeTransform, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { refused } from './service-client';

type Table = Record<string, string>;

/** The host page asks for the start language's table before the application is there. */
const host = globalThis as { earlyTables?: Record<string, Promise<Table | undefined> | undefined> };

/**
 * Texts are keyed by their Portuguese wording. The platform's table comes before the application's own; a text that
 * no table has a wording for shows as its key.
 */
@Injectable({ providedIn: 'root' })
export class Translator {
  private readonly http = inject(HttpClient);
  private readonly tables = signal<Record<string, Table | undefined>>({});
  private readonly ownTables = signal<Record<string, Table | undefined>>({});
  private readonly fallback = signal('pt');
  private readonly current = signal('pt');

  readonly language = this.current.asReadonly();

  instant(key: string): string {
    const [tables, language] = [this.tables(), this.current()];
    for (const table of [tables[language], this.ownTables()[language], tables[this.fallback()]]) {
      if (table?.[key] && Object.hasOwn(table, key)) return table[key];
    }
    return key;
  }

  setDefault(language: string) {
    this.fallback.set(language);
    return this.load(language);
  }

  /** The texts change once the language's table is there. */
  async use(language: string) {
    this.wanted = language;
    await Promise.all([this.load(language), this.readOwn(language)]);
    if (this.wanted !== language) return;
    this.current.set(language);
    // Screen readers take their voice from it.
    document.documentElement.lang = language === 'pt' ? 'pt-BR' : language;
  }

  private wanted = '';

  /** One request a language; a lost table is asked for again the next time. */
  private load(language: string) {
    return (this.loads[language] ??= this.read(language));
  }

  private readonly loads: Record<string, Promise<void> | undefined> = {};

  /** A kept table serves at once, and the platform's takes its place when it comes. */
  private async read(language: string) {
    const kept = keptTable(language);
    if (kept) this.tables.update((tables) => ({ ...tables, [language]: kept }));
    const asked = this.ask(language);
    if (!kept) await asked;
  }

  private async ask(language: string) {
    try {
      const table =
        (await host.earlyTables?.[language]) ??
        (await firstValueFrom(this.http.get<Table>(`${ApiConfig.API_URL}/translate?lang=${language}`)));
      if (!table || refused<unknown>(table)) throw new Error(`No table for ${language}`);
      this.tables.update((tables) => ({ ...tables, [language]: table }));
      keepTable(language, table);
    } catch (error) {
      console.error(error);
      delete this.loads[language];
    }
  }

  /** The build makes these files of src/textos.ts. */
  private async readOwn(language: string) {
    if (language === 'pt' || this.ownTables()[language]) return;
    try {
      const table: Table = await (await fetch(`assets/textos/${language}.json`)).json();
      this.ownTables.update((tables) => ({ ...tables, [language]: table }));
    } catch (error) {
      console.error(error);
    }
  }
}

/** The web build's worker keeps its tables. A native build has no worker, and keeps them in its web view. */
function keptTable(language: string): Table | null {
  try {
    return JSON.parse(localStorage.getItem(`textos-${language}`) ?? 'null');
  } catch {
    return null;
  }
}

function keepTable(language: string, table: Table) {
  if (!instituicaoConstants.IS_PWA) localStorage.setItem(`textos-${language}`, JSON.stringify(table));
}

/** Not pure: it follows the language. */
@Pipe({ name: 'translate', pure: false })
export class TranslatePipe implements PipeTransform {
  private readonly translator = inject(Translator);

  transform(key: string | null | undefined) {
    return key ? this.translator.instant(key) : '';
  }
}
