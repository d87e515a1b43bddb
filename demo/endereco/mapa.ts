// The maps service, which is none of the platform's: its search for places, and the address at a position.
import type { Geocodificacao } from '../../src/app/services/mapa.ts';
import { type Api, simples } from '../api.ts';
import { lugares } from './dados.ts';

export function nomeDoPais(codigo: string, idioma: string) {
  return new Intl.DisplayNames([idioma], { type: 'region' }).of(codigo)!;
}

export function mapa(api: Api) {
  const mundo = lugares.map(([codigo, rua, numero, bairro, cidade, estado, sigla, cep, latitude, longitude], i) => {
    // The language comes with each request, so this text cannot be prepared in advance. `trim`
    // removes the space left by a missing postcode: Luanda gives "Luanda", not " Luanda".
    const onde = (idioma: string) => [bairro, [cep, cidade].join(' ').trim(), nomeDoPais(codigo, idioma)].join(', ');
    return { id: `lugar-${i}`, codigo, rua, numero, bairro, cidade, estado, sigla, cep, latitude, longitude, onde };
  });
  type Lugar = (typeof mundo)[0];

  api.fora('POST', '/fora/lugares/v1/places:autocomplete', ({ body }) => {
    const palavras = simples(body.input).split(/[\s,]+/);
    const paises: string[] | undefined = body.includedRegionCodes;
    // Each word must occur somewhere in the street, number or surroundings, in any order, so
    // "Baker London" finds both places in Baker Street. Region codes are expected in lower case,
    // and without a list all countries count.
    const achados = mundo.filter(
      ({ codigo, rua, numero, onde }) =>
        (!paises || paises.includes(codigo.toLowerCase())) &&
        palavras.every((palavra) => simples(`${rua} ${numero} ${onde(body.languageCode)}`).includes(palavra)),
    );
    if (!achados.length) return {};
    return {
      suggestions: achados.slice(0, 5).map(({ id, rua, numero, onde }) => ({
        placePrediction: {
          placeId: id,
          structuredFormat: {
            mainText: { text: `${rua}, ${numero}` },
            secondaryText: { text: onde(body.languageCode) },
          },
        },
      })),
    };
  });

  const partes = (lugar: Lugar, idioma: string) => {
    // Returns a list so that an empty column adds no component at all: the place in Luanda has no
    // `postal_code`. The short text equals the long one unless given, as it is for the state and
    // the country.
    const parte = (tipo: string, longText: string, shortText = longText) =>
      longText ? [{ types: [tipo, 'political'], longText, shortText }] : [];
    return [
      ...parte('street_number', lugar.numero),
      ...parte('route', lugar.rua),
      ...parte('sublocality_level_1', lugar.bairro),
      ...parte('administrative_area_level_2', lugar.cidade),
      ...parte('administrative_area_level_1', lugar.estado, lugar.sigla),
      ...parte('country', nomeDoPais(lugar.codigo, idioma), lugar.codigo),
      ...parte('postal_code', lugar.cep),
    ];
  };
  const endereco = ({ rua, numero, onde }: Lugar, idioma: string) => `${rua}, ${numero}, ${onde(idioma)}`;

  api.fora('GET', '/fora/lugares/v1/places/:id', ({ params, query }) => {
    const lugar = mundo.find(({ id }) => id === params['id'])!;
    const idioma = query['languageCode'] ?? 'pt';
    return {
      formattedAddress: endereco(lugar, idioma),
      location: { latitude: Number(lugar.latitude), longitude: Number(lugar.longitude) },
      addressComponents: partes(lugar, idioma),
    };
  });

  // The address at a position: a street has to be near, anything else in the same region.
  api.fora('GET', '/fora/geocoding/maps/api/geocode/json', ({ query }): Geocodificacao => {
    const [latitude = NaN, longitude = NaN] = (query['latlng'] ?? '').split(',').map(Number);
    // Measured in degrees, as is the distance below. A point 0.2 degrees from the nearest place
    // finds nothing as a street address, but finds that place for another type of result.
    const alcance = query['result_type'] === 'street_address' ? 0.01 : 0.5;
    const longe = (lugar: Lugar) => Math.hypot(Number(lugar.latitude) - latitude, Number(lugar.longitude) - longitude);
    // `toSorted` works on a copy, so the order in which the search lists its places does not
    // change.
    const lugar = mundo.toSorted((a, b) => longe(a) - longe(b))[0]!;
    // The comparison is negated on purpose of NaN: a missing or unreadable position makes the
    // distance NaN, which is not below the limit and so ends here. Written as `>=`, it would pass
    // and return some place.
    if (!(longe(lugar) < alcance)) return { status: 'ZERO_RESULTS', results: [] };
    const address_components = partes(lugar, 'pt').map(({ types, longText, shortText }) => ({
      types,
      long_name: longText,
      short_name: shortText,
    }));
    return { status: 'OK', results: [{ formatted_address: endereco(lugar, 'pt'), address_components }] };
  });
}
