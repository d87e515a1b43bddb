import { HttpClient } from '@angular/common/http';
import { inject, Injectable, Pipe, type PipeTransform, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';

type Table = Record<string, string>;

/** Texts are keyed by their Portuguese wording; one that no table has shows as its key. */
@Injectable({ providedIn: 'root' })
export class Translator {
  private readonly http = inject(HttpClient);
  private readonly tables = signal<Record<string, Table | undefined>>({});
  private readonly fallback = signal('pt');
  private readonly current = signal('pt');

  readonly language = this.current.asReadonly();

  instant(key: string): string {
    for (const language of [this.current(), this.fallback()]) {
      const table = this.tables()[language];
      if (table && Object.hasOwn(table, key)) return table[key]!;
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
    await this.load(language);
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

  private async read(language: string) {
    try {
      const table = await firstValueFrom(this.http.get<Table>(`${ApiConfig.API_URL}/translate?lang=${language}`));
      this.tables.update((tables) => ({ ...tables, [language]: table }));
    } catch (error) {
      console.error(error);
      delete this.loads[language];
    }
  }
}

/** Not pure: it follows the language. */
@Pipe({ name: 'translate', pure: false })
export class TranslatePipe implements PipeTransform {
  private readonly translator = inject(Translator);

  transform(key: string | null | undefined) {
    return key ? this.translator.instant(key) : '';
  }
}
