import { Injectable } from '@angular/core';
import { ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';

export interface Posicao {
  lat: Id;
  long: Id;
}

/** What the geocoding service makes of a position. */
export interface Geocodificacao {
  /** "ZERO_RESULTS" when it knows nothing there. */
  status: string;
  results: {
    formatted_address: string;
    address_components: { long_name: string; short_name: string; types: string[] }[];
  }[];
}

/** The outside service that names the address at a position. Its replies come as they are. */
@Injectable({ providedIn: 'root' })
export class MapaService extends ServiceClient {
  /** Knows streets only. */
  getStreetAddress(posicao: Posicao) {
    return this.buscar(posicao, 'street_address');
  }

  getAddress(posicao: Posicao) {
    return this.buscar(posicao);
  }

  private buscar({ lat, long }: Posicao, result_type?: string) {
    const { GEOCODING_URL, GEOCODING_KEY: key } = servicosExternos;
    const query = { key, latlng: `${lat},${long}`, result_type };
    return this.getRecord<Geocodificacao>(`${GEOCODING_URL}/maps/api/geocode/json`, query);
  }
}
