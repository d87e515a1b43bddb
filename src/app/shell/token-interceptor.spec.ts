import { HTTP_INTERCEPTORS, HttpClient, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '../device/store';
import { Screen } from '../screen/screen';
import { TokenInterceptor } from './token-interceptor';

describe('the request filter', () => {
  const screen = { connectionLost: vi.fn() };
  let http: HttpTestingController;

  beforeEach(() => {
    localStorage.clear();
    screen.connectionLost.mockClear();
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptorsFromDi()),
        provideHttpClientTesting(),
        { provide: HTTP_INTERCEPTORS, useClass: TokenInterceptor, multi: true },
        { provide: Screen, useValue: screen },
      ],
    });
    http = TestBed.inject(HttpTestingController);
  });

  async function request(url: string) {
    TestBed.inject(HttpClient)
      .get(url)
      .subscribe({ error: () => {} });
    await new Promise((done) => setTimeout(done));
    return http.expectOne(url);
  }

  it.each([
    [`${ApiConfig.API_URL}/pessoa`, 'Bearer chave'],
    [`${ApiConfig.API_ANTIGA_URL}/grupo/1/reunioes`, 'Bearer chave'],
    [`${ApiConfig.API_URL}.elsewhere.test/pessoa`, null],
    [servicosExternos.GEOCODING_URL, null],
    ['assets/info/info.json', null],
  ])('signs %s with %s', async (url, authorization) => {
    localStorage['token'] = '"chave"';
    expect((await request(url)).request.headers.get('Authorization')).toBe(authorization);
  });

  it('reports every failure, and whether somebody is there to be told', async () => {
    (await request(`${ApiConfig.API_URL}/a`)).flush('', { status: 500, statusText: 'Error' });
    await TestBed.inject(Store).set('token', 'chave');
    (await request(servicosExternos.GEOCODING_URL)).error(new ProgressEvent('error'));
    expect(screen.connectionLost.mock.calls).toEqual([[false], [true]]);
  });
});
