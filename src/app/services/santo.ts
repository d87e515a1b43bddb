import { Injectable } from '@angular/core';
import { ServiceClient } from '../base/service-client';

export interface Santo {
  img?: string | null;
  nome?: string | null;
  /** Plain text, as the prayer is. */
  texto?: string | null;
  /** The text's source. */
  link?: string | null;
  oracao?: string | null;
}

/** One reading of a day's liturgy. */
export interface Liturgia {
  titulo?: string | null;
  referencia?: string | null;
  /** Markup. */
  texto?: string | null;
  link?: string | null;
  cor?: string | null;
  anoLiturgia?: string | null;
  semana?: string | null;
}

export interface SantosDoDia {
  santos?: Santo[] | null;
  liturgias?: Liturgia[] | null;
}

@Injectable({ providedIn: 'root' })
export class SantoProvider extends ServiceClient {
  /** The day is "YYYY-MM-DD". */
  buscaSantoDia(data: string) {
    return this.post<SantosDoDia>('/santo/get-santo-dia', { data });
  }
}
