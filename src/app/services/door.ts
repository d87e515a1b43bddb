import { inject, Injectable } from '@angular/core';
import { type PageName, Screen } from '../screen/screen';
import { UserProvider } from './user';

/** Who gets in: anybody, even without a session; a person who signed in; or whoever has a permission or a role. */
type Gate = 'anybody' | 'login' | ((user: UserProvider) => boolean);

const acompanha: Gate = (user) => user.hasPermissao('ACOMPANHAMENTO');
const escala: Gate = (user) => user.isAdmEscala();
const equipeDeOracao: Gate = (user) => user.isAdmOracao();

/**
 * In alphabetical order. A page without a line needs a session, and the anonymous visitor's will do: the platform
 * decides what it gets. 'login' is for what is a person's own, and for the pages that lie only behind those.
 */
const gates: Partial<Record<PageName, Gate>> = {
  AcompanhamentoAddPage: acompanha,
  AcompanhamentoAddPartPage: acompanha,
  AcompanhamentoAddRespPage: acompanha,
  AcompanhamentoFilhosHistoricoPage: acompanha,
  AcompanhamentoFilhosPage: acompanha,
  AcompanhamentoFiltroHistoricoPage: acompanha,
  AcompanhamentoFiltroPage: acompanha,
  AcompanhamentoFinalizarPage: acompanha,
  AcompanhamentoGerenciarPage: acompanha,
  AcompanhamentoHistoricoPage: acompanha,
  AcompanhamentoPage: acompanha,
  AcompanhamentoPartDetPage: acompanha,
  AcompanhamentoPessoaPage: acompanha,
  AcompanhamentoReagendarPage: acompanha,
  CadastroBuscaCodigoPage: 'anybody',
  CadastroBuscaControlePage: 'anybody',
  ConfiguracaoPage: 'login',
  ContribuicoesMinhasPage: 'login',
  EnqueteIniciarPage: 'login',
  EnqueteListaPage: 'login',
  EnquetePerguntasPage: 'login',
  EnqueteResultadoPage: 'login',
  EscalaGrupoPage: escala,
  EscalaPage: escala,
  EscalaPessoaFuncaoPage: escala,
  EscalaPessoaPage: escala,
  EventoDetalhesInscricaoPage: 'login',
  FormGeradorPage: 'anybody',
  GrupoPage: 'login',
  MdaDetalhesPage: 'login',
  MdaPage: 'login',
  MdaPessoaPage: 'login',
  MensagemDetailPage: 'login',
  MensagemPage: 'login',
  NoticiaCompartilharPage: 'anybody',
  OracaoAdmAddPage: equipeDeOracao,
  OracaoAdmFiltroPage: equipeDeOracao,
  OracaoAdmPage: equipeDeOracao,
  OracaoPage: 'login',
  OracaoPessoasPage: 'login',
  OracaoRespostaPage: 'login',
  OvelhinhasAddDependentesPage: 'login',
  OvelhinhasAddResponsavelPage: 'login',
  OvelhinhasAddReuniaoPage: 'login',
  OvelhinhasDetalhesParticipantePage: 'login',
  OvelhinhasEditarFamiliarPage: 'login',
  OvelhinhasFamiliaresPage: 'login',
  OvelhinhasGerenciarPage: 'login',
  OvelhinhasImprimirCodigoPage: 'login',
  OvelhinhasListagemPage: 'login',
  OvelhinhasListagemReunioesPage: 'login',
  OvelhinhasPage: 'login',
  OvelhinhasReuniaoPage: 'login',
  PessoasContatoProfissaoPage: 'login',
  PrivacidadePage: 'anybody',
  RecuperarSenhaPage: 'anybody',
  SolicitacaoAdmFiltroPage: equipeDeOracao,
  SolicitacaoAdmPage: equipeDeOracao,
  SolicitacaoPage: 'login',
  SolicitacaoRespostaPage: 'login',
  TermoUsoPage: 'anybody',
};

/** The one way in for a page's name that comes from outside: a home button, an address, a notification, a link. */
@Injectable({ providedIn: 'root' })
export class Door {
  private readonly screen = inject(Screen);
  private readonly user = inject(UserProvider);

  /** Nothing opens over the consent page. */
  get shut() {
    return this.screen.rootPage === 'AceitePrivacidadePage';
  }

  /** Gives the page's result; undefined when it did not open. */
  async open(name: string, params?: object | null, { invited = false } = {}) {
    await this.user.ready;
    return this.admits(name, invited) ? this.screen.openNamed(name, params) : undefined;
  }

  /** Whoever is turned away at a gate is told why. Who was `invited` by the platform needs no right, only a login. */
  admits(name: string, invited = false) {
    if (this.shut) return false;
    const own = Object.hasOwn(gates, name) ? gates[name as PageName] : undefined;
    const gate = invited && typeof own === 'function' ? 'login' : own;
    if (gate === 'anybody') return true;
    // A visitor is one also while the platform withholds the visitor's record.
    const session = this.user.loggedUser || instituicaoConstants.TOKEN_ANONIMO;
    if (!session || (gate === 'login' && !this.user.isPessoa())) {
      void this.screen.requireLogin();
      return false;
    }
    if (typeof gate !== 'function' || gate(this.user)) return true;
    // The session may be days old: if the right has been given since, the next tap gets in.
    void this.user.atualizarDadosPessoa();
    void this.screen.alert('Sem Acesso', 'Você não possui acesso a essa funcionalidade', 'Ok');
    return false;
  }
}
