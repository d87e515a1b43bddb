import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AplicativoProvider } from './aplicativo';
import { UserProvider } from './user';

describe('AplicativoProvider', () => {
  const usuario = signal({ id: 1 });
  const url = 'https://portal.test/api/v4/aplicativo/informacoes-aplicativo';

  beforeEach(() => {
    localStorage.clear();
    usuario.set({ id: 1 });
    const user = { idUsuario: () => String(usuario().id) };
    TestBed.configureTestingModule({
      providers: [provideHttpClient(), provideHttpClientTesting(), { provide: UserProvider, useValue: user }],
    });
  });
  const ask = () => TestBed.inject(AplicativoProvider).informacoesAplicativo();
  const request = () => TestBed.inject(HttpTestingController).expectOne(url);

  it('gives the last layout when the request is lost, and only then', async () => {
    const first = ask();
    request().flush({ tabs: [] });
    expect(await first).toEqual({ tabs: [] });
    const refused = ask();
    request().flush({ error: true });
    expect(await refused).toBe(false);
    const lost = ask();
    request().error(new ProgressEvent('error'));
    expect(await lost).toEqual({ tabs: [] });
  });

  it('keeps nothing that arrives for somebody who has left', async () => {
    const first = ask();
    usuario.set({ id: 2 });
    request().flush({ tabs: [] });
    await first;
    const lost = ask();
    request().error(new ProgressEvent('error'));
    expect(await lost).toBeUndefined();
  });
});
