import { TestBed } from '@angular/core/testing';
import { Screen } from '../screen/screen';
import { Door } from './door';
import { UserProvider } from './user';

const people = {
  nobody: null,
  visitor: { isAnonimo: 1 },
  intercessor: { admOracao: 1 },
  member: { perm: {} },
  pastor: { perm: { ACOMPANHAMENTO: 1 } },
};

it.each([
  ['nobody', 'RecuperarSenhaPage', 'LoginPage', ['openNamed']],
  ['nobody', 'EventoPage', 'LoginPage', ['requireLogin']],
  ['visitor', 'EventoPage', 'HomeCustomPage', ['openNamed']],
  ['visitor', 'TestemunhoPage', 'HomeCustomPage', ['openNamed']],
  ['visitor', 'OracaoPage', 'HomeCustomPage', ['requireLogin']],
  ['visitor', 'SolicitacaoPage', 'HomeCustomPage', ['requireLogin']],
  ['visitor', 'GrupoDetalhesPage', 'HomeCustomPage', ['openNamed']],
  ['visitor', 'AcompanhamentoPage', 'HomeCustomPage', ['alert']],
  ['member', 'GrupoPage', 'HomeCustomPage', ['openNamed']],
  ['member', 'AcompanhamentoPage', 'HomeCustomPage', ['alert']],
  ['pastor', 'OracaoAdmPage', 'HomeCustomPage', ['alert']],
  ['member', 'SolicitacaoAdmPage', 'HomeCustomPage', ['alert']],
  ['intercessor', 'OracaoAdmPage', 'HomeCustomPage', ['openNamed']],
  ['pastor', 'AcompanhamentoPage', 'HomeCustomPage', ['openNamed']],
  ['member', 'AcompanhamentoPage', 'HomeCustomPage', ['openNamed'], true],
  ['visitor', 'AcompanhamentoPage', 'HomeCustomPage', ['requireLogin'], true],
  ['member', 'GrupoPage', 'AceitePrivacidadePage', []],
  ['member', 'RecuperarSenhaPage', 'AceitePrivacidadePage', []],
] as const)(
  'the door answers %s, who asks for %s over %s, with %o',
  async (who, name, rootPage, expected, invited?: boolean) => {
    const done: string[] = [];
    const calls = ['openNamed', 'requireLogin', 'alert'].map((call) => [call, () => done.push(call)]);
    const user = Object.create(UserProvider.prototype, {
      loggedUser: { value: people[who] },
      atualizarDadosPessoa: { value: async () => {} },
    });
    TestBed.configureTestingModule({
      providers: [
        { provide: Screen, useValue: { rootPage, ...Object.fromEntries(calls) } },
        { provide: UserProvider, useValue: user },
      ],
    });
    await TestBed.inject(Door).open(name, null, { invited });
    expect(done).toEqual(expected);
  },
);
