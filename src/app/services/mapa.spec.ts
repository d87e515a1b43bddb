/*
 * Checks the addresses that `MapaService` requests and what it gives back, with Angular's HTTP
 * testing backend in place of the network.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MapaService } from './mapa';

it('asks for the address at a position, of streets only or of anything', async () => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  const http = TestBed.inject(HttpTestingController);
  const address = 'https://geocoding.test/maps/api/geocode/json?key=chave&latlng=-23.55,-46.63';
  const mapa = TestBed.inject(MapaService);
  const nothing = { status: 'ZERO_RESULTS', results: [] };

  // `expectOne` sees only requests already made, so the service has to send before this line's
  // promise is awaited.
  const rua = mapa.getStreetAddress({ lat: '-23.55', long: -46.63 });
  http.expectOne(`${address}&result_type=street_address`).flush(nothing);
  expect(await rua).toEqual(nothing);

  const qualquer = mapa.getAddress({ lat: '-23.55', long: -46.63 });
  // The whole address must match, which proves that `result_type` is left out here. The 500 reply
  // resolves to undefined and does not reject.
  http.expectOne(address).flush(null, { status: 500, statusText: '' });
  expect(await qualquer).toBeUndefined();
});
