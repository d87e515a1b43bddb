/*
 * Carries the children's ministry between the pages and the platform: families, classes, meetings,
 * and the children who enter and leave them. A family is loaded with `getFamiliares`, its rows can
 * go to `inscreverReuniao`, and later calls check a child in again, out, or off the meeting. The
 * one piece of state is the institution being worked on, kept per person;
 * `getOvelhinhasResponsavel` reads it by itself, while other methods take an institution as an
 * argument. Some saves go through `confirmed`, which also refuses an empty reply.
 */
import { inject, Injectable } from '@angular/core';
import { refuseEmpty } from '../base/replies';
import { live, type Paginacao, ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';
import { UserProvider } from './user';

/** Whole years, as a number or as text. */
export type Anos = number | string | null;
/**
 * Comes in several forms, so mind plain truth tests: the number 0 is falsy, but the text "0" is
 * truthy.
 */
type Flag = boolean | number | string | null;

/** A class of the children's ministry. */
export interface Ovelhinha {
  nome: string;
  imagem?: string | null;
  /**
   * Both ends of the age range may be text, and text compares character by character: "10" sorts
   * before "9". Convert before comparing.
   */
  faixa_etaria_inicial: Anos;
  faixa_etaria_final: Anos;
}

export interface OvelhinhaDaInstituicao extends Ovelhinha {
  /**
   * The class's id is under `id` here but under `id_ovelhinhas` in `OvelhinhaGerenciada`; the
   * methods below take either value as `idOvelhinha`.
   */
  id: Id;
  /** Its current meeting. */
  id_reuniao?: Id | null;
}

export interface OvelhinhaGerenciada extends Ovelhinha {
  id_ovelhinhas: Id;
  tipo?: string | null;
}

export interface DadosReuniao {
  /**
   * Optional, so that a meeting not yet saved fits the type; `ReuniaoOvelhinha` makes it required.
   */
  id?: Id;
  tema: string | null;
  limite?: string | number | null;
  /** "agendado", "cancelado" or "finalizado". */
  status?: string | null;
  resumo?: string | null;
  data_inicio?: string | null;
  data_fim?: string | null;
}

export interface ReuniaoOvelhinha extends DadosReuniao {
  id: Id;
  id_ovelhinhas: Id;
}

export interface ParticipanteOvelhinha {
  /**
   * A row is a child within one meeting, hence the two ids. The `pessoa_entrada` fields describe
   * who brought the child, and the `pessoa_saida` fields who took the child away.
   */
  id_participante: Id;
  id_reuniao: Id;
  nome: string;
  foto?: string | null;
  idade?: Anos;
  nascimento?: string | null;
  /** The needs themselves, as texts. */
  hasCuidadosEspecial?: string | null;
  hasCuidadosAlimenticia?: string | null;
  primeiraParticipacao?: Flag;
  showPrimeiraParticipacao?: Flag;
  /** The style class of the first visit's mark. */
  icone?: string | null;
  data_check_in?: string | null;
  id_pessoa_entrada?: Id | null;
  pessoa_entrada?: string | null;
  pessoa_entrada_foto?: string | null;
  pessoa_entrada_contato?: string | null;
  pessoa_entrada_telCelular?: string | null;
  pessoa_entrada_ddiTelCelular?: string | null;
  pessoa_entrada_email?: string | null;
  pessoa_entrada_sexo?: string | null;
  pessoa_entrada_nascimento?: string | null;
  data_check_out?: string | null;
  id_pessoa_saida?: Id | null;
  pessoa_saida?: string | null;
}

/** A dependant or a guardian. */
export interface Familiar {
  id: Id;
  nome: string;
  foto?: string | null;
  idade?: Anos;
  nascimento?: string | null;
  idParentesco?: Id | null;
  email?: string | null;
  /** As typed; `telCelular` holds its digits. */
  telefone?: string | null;
  telCelular?: string | null;
  ddiTelCelular?: string | null;
  cpf?: string | null;
  especial?: string | null;
  alimenticia?: string | null;
  idCuidados?: Id | null;
  isResponsavel?: boolean;
}

/**
 * A family member as `getFamiliares` returns it and `inscreverReuniao` takes it back, with the
 * class and meeting on the same row.
 */
export interface FamiliarImpressao extends Familiar {
  /** Already registered; null when not. */
  hasCadastro?: Flag;
  /** Fits no meeting. */
  error?: Flag;
  checked?: boolean;
  id_ovelhinhas?: Id | null;
  id_reuniao?: Id | null;
}

export interface FamiliaresOvelhinhas {
  idPessoa: Id;
  familiares?: FamiliarImpressao[] | null;
  showRemoverAutorizado?: Flag;
  reuniao?: ReuniaoOvelhinha[] | null;
}

export interface LayoutOvelhinhas {
  imagem?: string | null;
  texto?: string | null;
  /** Only ever handed back to the platform. */
  idade_ovelhinhas?: Anos;
  showConfigNovoResponsavel?: Flag;
}

export interface FrequenciaOvelhinha {
  labels?: string[] | null;
  /**
   * Points may be numbers, text or null, so convert them before doing sums.
   */
  data?: (number | string | null)[] | null;
}

export interface Recado {
  title?: string;
  message?: string;
}

export interface DadosEtiqueta {
  idCrianca: Id;
  idOvelhinhas: Id;
  idResponsavelCrianca?: Id | null;
  idReuniao: Id;
}

@Injectable({ providedIn: 'root' })
export class OvelhinhasProvider extends ServiceClient {
  /**
   * A signal-like value: called to read, `set` to write. It starts as null, meaning that no
   * institution has been chosen.
   */
  private readonly instituicaoFiltragem = inject(UserProvider).perPerson<Id | null>(null);

  /** The institution whose classes the ministry's pages work on. */
  setInstituicaoFiltragem(id: Id | null) {
    this.instituicaoFiltragem.set(id);
  }

  getInstituicaoFiltragem() {
    return this.instituicaoFiltragem();
  }

  getLayoutListagem() {
    return this.get<LayoutOvelhinhas>('/ovelhinhas/get-layout-listagem');
  }

  // Families

  getFamiliares(isImprimir: boolean, idade: Anos | undefined, idInstituicaoFiltro: Id | null = null) {
    // Null is sent when the caller names no institution; the one kept by `setInstituicaoFiltragem`
    // is not filled in.
    return this.postSparse<FamiliaresOvelhinhas>('/ovelhinhas/get-familiares', {
      isImprimir,
      idade,
      idInstituicaoFiltro,
    });
  }

  updatePessoa(pessoa: Partial<Familiar>) {
    return this.postRecord<Familiar>('/ovelhinhas/update-pessoa', { pessoa });
  }

  removerFamiliar(idPessoa: Id) {
    return this.postReply('/ovelhinhas/remover-familiar', { idPessoa });
  }

  /** Also the other way round: a child as `responsavel`, and its new guardian in the list. */
  salvarVinculoDependentes(responsavel: Id | undefined, dependentes: Pick<Familiar, 'id' | 'idParentesco'>[]) {
    // `dependentes` needs just an id and a kinship, so whole `Familiar` records need not be sent.
    return this.confirmed('/ovelhinhas/salvar-vinculo-dependentes', { responsavel, dependentes });
  }

  // Classes

  getOvelhinhas(idInstituicaoFiltro: Id | null = null) {
    // As with `getFamiliares`, leaving the argument out sends null and not the institution kept
    // here.
    return this.getList<OvelhinhaDaInstituicao>('/ovelhinhas/get-ovelhinhas', { idInstituicaoFiltro });
  }

  getOvelhinhasResponsavel() {
    // Read at the moment of the call, so set the institution first; a list loaded earlier does not
    // follow a later change.
    const idInstituicaoFiltro = this.getInstituicaoFiltragem();
    return this.getList<OvelhinhaGerenciada>('/ovelhinhas/get-ovelhinhas-responsavel', { idInstituicaoFiltro });
  }

  getResponsaveis(idOvelhinha: Id) {
    return this.postList<Pick<Familiar, 'nome' | 'foto'>>('/ovelhinhas/get-responsaveis', { idOvelhinha });
  }

  getParticipantesPorReuniao(idOvelhinha: Id) {
    return this.postSparse<FrequenciaOvelhinha>('/ovelhinhas/get-participantes-por-reuniao', { idOvelhinha });
  }

  // Meetings

  buscarReunioesOvelhinha(idOvelhinha: Id) {
    // Takes the same argument and gives the same row type as `getRunioes`, but from another
    // endpoint, so do not swap one for the other.
    return this.postList<ReuniaoOvelhinha>('/ovelhinhas/buscar-reunioes-ovelhinha', { idOvelhinha });
  }

  getRunioes(idOvelhinha: Id) {
    return this.postList<ReuniaoOvelhinha>('/ovelhinhas/get-reunioes', { idOvelhinha });
  }

  salvarReuniao(idOvelhinha: Id | undefined, reuniao: DadosReuniao) {
    // The class's id travels beside the meeting and not inside it, since `DadosReuniao` has no
    // field for it.
    return this.confirmed('/ovelhinhas/salvar-reuniao', { idOvelhinha, reuniao });
  }

  // The children of a meeting

  getParticipantesReuniao(
    { q, id, t, idReuniao }: { q: string; id?: Id; t: number; idReuniao?: Id },
    paginacao: Paginacao,
  ) {
    // A missing id, null or the number 0 becomes empty text before `live` sees it, while the text
    // "0" stays as it is. `t` is passed on untouched, so its 0 is still 0 when it gets there.
    const query = { q, id: id || '', t, idReuniao: idReuniao || '' };
    return this.page<'pessoas', ParticipanteOvelhinha>(
      '/ovelhinhas/get-participantes-reuniao',
      'pessoas',
      paginacao,
      live(query),
    );
  }

  /** `apiToken` is the whole code of a print station. */
  inscreverReuniao(
    idPessoa: Id,
    familiares: FamiliarImpressao[],
    apiToken: string,
    idInstituicaoFiltro: Id | null = null,
  ) {
    // The reply is a `Recado` whose title and message may both be absent, so a caller needs
    // wording of its own to fall back on.
    return this.postSparse<Recado>('/ovelhinhas/inscrever-reuniao', {
      idPessoa,
      familiares,
      apiToken,
      idInstituicaoFiltro,
    });
  }

  addParticipantesReuniao(inscricao: { responsavel?: Id; idOvelhinha?: Id; idReuniao?: Id; pessoas: Familiar[] }) {
    // Everything sits under the single key `inscricao`, unlike the flat body of
    // `inscreverReuniao`.
    return this.confirmed('/ovelhinhas/add-participantes-reuniao', { inscricao });
  }

  reCheckIn(idDependente: Id, idReuniao: Id | undefined) {
    return this.postSparse<Recado>('/ovelhinhas/re-check-in', { idDependente, idReuniao });
  }

  saidaParticipante(idReuniao: Id | undefined, participante: Partial<ParticipanteOvelhinha>) {
    // `participante` is partial, so a caller can send just the fields that concern the departure.
    return this.confirmed('/ovelhinhas/saida-participante', { idReuniao, participante });
  }

  removerParticipante(idReuniao: Id, idPessoa: Id) {
    return this.postReply('/ovelhinhas/remover-participante', { idReuniao, idPessoa });
  }

  imprimirEtiquetaParticipante(dados: DadosEtiqueta, apiToken: string) {
    // Goes through plain `postReply`, without the check for an empty reply that `confirmed` adds.
    return this.postReply('/ovelhinhas/imprimir-etiqueta-participante', { dados, apiToken });
  }

  /** For the saves that count as done only when the platform says yes. */
  private confirmed(path: string, body: object) {
    // `refuseEmpty` runs on the settled reply, so callers get one promise with the check already
    // made. Use this for a new save whose empty reply must not pass for success.
    return this.postReply<object | true>(path, body).then(refuseEmpty);
  }
}
