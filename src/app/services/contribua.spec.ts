import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Screen } from '../screen/screen';
import { ContribuaProvider } from './contribua';
import { UserProvider } from './user';

it('the cart, the payer and the note are gone after sign-out', async () => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), { provide: Screen, useValue: {} }] });
  const userProvider = TestBed.inject(UserProvider);
  const contribua = TestBed.inject(ContribuaProvider);
  userProvider['user'].set({ id: 1, nome: 'Beatriz', apiKey: 'chave' });
  const linha = { idPlano: 1, nome: 'Dízimo', valor: 500, numeroParcelas: 0, recorrentePagamento: false };
  contribua.planosAdicionados.set([{ ...linha, valorContribuicaoCentavos: 500 }]);
  contribua.pessoa.set({ id: 1 });
  contribua.observacao.set('Com alegria');
  expect(contribua.planosAdicionadosTotal()).toBe(500);

  await userProvider.logout();
  expect([contribua.planosAdicionadosTotal(), contribua.pessoa(), contribua.observacao()]).toEqual([0, undefined, '']);
});
