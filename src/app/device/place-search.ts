import { Injectable } from '@angular/core';
import { ServiceClient } from '../base/service-client';
import { linguagem } from '../base/constants';

/** A place that a text may mean. */
export interface Suggestion {
  id: string;
  name: string;
  /** What tells it from others of its name: street, town, country. */
  where: string;
}

export interface Place {
  address: string;
  latitude: number;
  longitude: number;
  parts: PlacePart[];
}

/** A part of an address. The first of its types says which: "route", "postal_code", "country" ... */
export interface PlacePart {
  types: string[];
  long: string;
  short: string;
}

/** The maps service's search for places. Nothing rejects: undefined means that the service wasn't reached. */
@Injectable({ providedIn: 'root' })
export class PlaceSearch extends ServiceClient {
  /** With a two-letter country code, places of that country only. */
  async suggest(input: string, country?: string): Promise<Suggestion[] | undefined> {
    const reply = await this.post<Suggestions>(this.address('places:autocomplete'), {
      input,
      languageCode: linguagem(),
      includedRegionCodes: country ? [country.toLowerCase()] : undefined,
    });
    // Without a match the reply is an empty record.
    return reply
      ? (reply.suggestions ?? []).flatMap(({ placePrediction: place }) =>
          place
            ? {
                id: place.placeId,
                name: place.structuredFormat.mainText.text,
                where: place.structuredFormat.secondaryText?.text ?? '',
              }
            : [],
        )
      : undefined;
  }

  async find({ id }: Suggestion): Promise<Place | undefined> {
    const reply = await this.get<Details>(this.address(`places/${encodeURIComponent(id)}`), {
      languageCode: linguagem(),
      fields: 'formattedAddress,location,addressComponents',
    });
    return reply
      ? {
          address: reply.formattedAddress,
          ...reply.location,
          parts: reply.addressComponents.map(({ types, longText: long, shortText: short }) => ({ types, long, short })),
        }
      : undefined;
  }

  private address(path: string) {
    return `${servicosExternos.PLACES_URL}/v1/${path}?key=${servicosExternos.PLACES_KEY}`;
  }
}

interface Suggestions {
  suggestions?: {
    placePrediction?: {
      placeId: string;
      structuredFormat: { mainText: { text: string }; secondaryText?: { text: string } };
    };
  }[];
}

interface Details {
  formattedAddress: string;
  location: { latitude: number; longitude: number };
  addressComponents: { types: string[]; longText: string; shortText: string }[];
}
