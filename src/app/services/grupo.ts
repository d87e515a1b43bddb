import { inject, Injectable } from '@angular/core';
import { refuseEmpty } from '../base/replies';
import {
  type Answer,
  justCame,
  live,
  type Paginacao,
  refused,
  type Reply,
  rowsOf,
  ServiceClient,
} from '../base/service-client';
import { type Id, mesmoId, soDigitos } from '../base/values';
import type { Endereco } from './endereco';
import type { Link } from './instituicao';
import type { Opcao } from './pessoa';
import { UserProvider } from './user';

/** A yes or no as the back end writes it: 1 and 0, or "1" and "0", which is truthy. */
type Marca = number | string;

/** Null or 0 means any. `dia` is "1" (Sunday) to "7"; `tipo` is the id of a type, not the kind. */
export interface FiltroGrupo {
  dia?: Id | null;
  tipo?: Id | null;
  regiao?: Id | null;
}

/** A group that somebody takes part in. */
export interface Grupo extends Opcao {
  grupoTipo?: string | null;
  cargo?: string | null;
  mensagemNaoLida?: number | string | null;
  data_entrada?: string | null;
}

/** A group as those see it who look for one. */
export interface GrupoPublico extends Endereco {
  id: Id;
  nome: string;
  /** The name of its type. */
  tipo?: string | null;
  participantes?: number | string | null;
  horarios?: GrupoHorario[] | null;
  /** In kilometres. Only nearby groups have this and `grupoLotado`. */
  distancia?: number | string | null;
  grupoLotado?: unknown;
}

interface ContatoGrupo {
  telCelular?: string | null;
  ddiTelCelular?: string | null;
  telResidencial?: string | null;
  ddiTelResidencial?: string | null;
  email?: string | null;
}

export interface GrupoDetalhes extends Opcao, ContatoGrupo {
  grupoTipo?: string | null;
  ciclo?: string | null;
  ciclo_cor?: string | null;
  horarios?: GrupoHorario[] | null;
  participantes?: ParticipanteGrupo[] | null;
  visitantes?: PessoaGrupo[] | null;
  mensagens?: MensagemGrupoLinha[] | null;
  proximaReuniao?: ProximaReuniao | null;
  permissaoEditar?: unknown;
  permissaoFeedback?: unknown;
  /** 1 confirmed, 0 not confirmed, -1 not asked. */
  presencaConfirmada?: Marca | null;
}

/** A person in a group's lists; `id` is the person's. */
export interface PessoaGrupo extends Opcao {
  foto?: string | null;
}

export interface ParticipanteGrupo extends PessoaGrupo {
  cargo?: string | null;
  idGrupoCargo?: Id | null;
  /** "1": may manage the group. */
  permissaoPortal?: Marca | null;
  hasDiscipulador?: unknown;
  hasDiscipulo?: unknown;
}

export interface MensagemGrupoLinha {
  id: Id;
  titulo: string;
  /** The author's name. */
  pessoa?: string | null;
  created_at?: string | null;
  dataLido?: string | null;
}

export interface MensagemGrupo {
  titulo: string;
  conteudo?: string | null;
  created_at?: string | null;
  pessoaFoto?: string | null;
  links?: Link[] | null;
  dataLido?: string | null;
}

/** Within a group the weekday is its name; in administration it is 1 (Sunday) to 7, and the times are "HHMM". */
export interface GrupoHorario {
  id?: Id | null;
  diaSemana: number | string;
  horarioInicio?: string | null;
  horarioFim?: string | null;
  frequenciaDias?: number | string | null;
}

export interface ProximaReuniao {
  id: Id;
  tema?: string | null;
  responsavel?: string | null;
  data?: string | null;
  dataInicio?: string | null;
  dataFim?: string | null;
  /** Date and time, ready to show. */
  dataHora?: string | null;
  tipoProjeto?: string | null;
  observacao?: string | null;
  pauta?: string | null;
  links?: Link[] | null;
  /** How many have confirmed. */
  numPresentes?: number | string | null;
}

export interface ReuniaoLinha {
  id: Id;
  tema?: string | null;
  responsavel?: string | null;
  dataInicio?: string | null;
  dataFim?: string | null;
  /** 0 scheduled, 1 held, 2 cancelled. */
  status: number | string;
  /** For how long after its end it can be edited, "HH:MM"; null for ever. */
  qtdHorasDisponivelEdicaoGrupo?: string | null;
  qtdHorasDisponivelEdicaoMinisterio?: string | null;
  qtdHorasDisponivelEdicaoEbd?: string | null;
}

export interface Reuniao {
  id: Id;
  tema?: string | null;
  responsavel?: string | null;
  data?: string | null;
  horaInicio?: string | null;
  horaFim?: string | null;
  idProjetoTipo?: Id | null;
  observacao?: string | null;
  status: number | string;
  /** Of a cancelled meeting, the reason. */
  resumo?: string | null;
  numero_presentes?: number | string | null;
  numCriancas?: number | string | null;
  numVisitantes?: number | string | null;
  quilos_doados?: number | string | null;
  supervisao?: Marca | null;
  supervisaoNome?: string | null;
  /** 1: there was an offering, of `custo`. */
  idPossuiCusto?: Id | null;
  custo?: number | string | null;
}

export type DadosReuniao = Pick<
  Reuniao,
  'responsavel' | 'tema' | 'data' | 'horaInicio' | 'horaFim' | 'observacao' | 'idProjetoTipo'
> & { idGrupo: Id; id?: Id };

/** A meeting as its summary is saved. `valorOferta` is written out: "1.234,50". */
export interface ResumoReuniao extends Omit<Reuniao, 'idPossuiCusto'> {
  idPossuiCusto?: Id | boolean | null;
  oferta: boolean;
  valorOferta: string | 0;
}

export interface PresencaPessoa extends PessoaGrupo {
  presenca?: Marca | boolean | null;
}

/** Whose attendance at which meeting: "1" members, "2" visitors. */
interface ListaDePresenca {
  idProjeto: Id;
  tipo: '1' | '2';
}

export interface Esporadico {
  idEsporadico: Id;
  nome: string;
  foto?: string | null;
}

/** A person at the check-in desk. `idEntidade` is the id of their link with the meeting. */
export interface InscritoReuniao extends PessoaGrupo {
  entidade: 'grupoxpessoa' | 'grupoxvisitante' | 'projetoxvisitanteesporadico';
  idEntidade: Id;
  checkin?: string | null;
  checkout?: string | null;
  /** The guardians' ids as persons. */
  checkinResponsavel?: Id | null;
  checkoutResponsavel?: Id | null;
  nomeCheckinResponsavel?: string | null;
  nomeCheckoutResponsavel?: string | null;
  checkinObs?: string | null;
  checkoutObs?: string | null;
}

export interface ReuniaoFoto {
  id: Id;
  url: string;
  updated_at?: string | null;
}

/** A rule says no with a `status` of false, not with an error. */
export interface RespostaRegra {
  status?: unknown;
  message?: string | null;
}

export type GrupoCargo = Opcao;

/** Why a member leaves. It is sent by its name. */
export interface TipoOcorrencia {
  nome: string;
}

/** Without a role and a right, the person only joins. */
export interface DadosParticipante {
  idPessoa: Id;
  idGrupoCargo?: Id | null;
  permissaoPortal?: '0' | '1';
}

export interface NovoVisitante {
  nome: string;
  sexo?: unknown;
  idSexo?: Id | null;
  nascimento?: string | null;
  idTipoSugerido?: Id | null;
  idPessoaTipo: 5;
  contato: { email?: string | null; telCelular: string };
}

export interface NivelHierarquia {
  funcoes?: HierarquiaFuncao[] | null;
}

export interface HierarquiaFuncao extends Opcao {
  /** Null while nobody holds the role. */
  hierarquiaGrupoFuncao?: HierarquiaGrupoFuncao | null;
}

export interface HierarquiaGrupoFuncao {
  id: Id;
  pessoa?: PessoaGrupo | null;
  mostrarReuniao?: Marca | null;
  exibirAppPortal?: Marca | null;
}

/** A node of the network. The icons are style classes. */
export interface NoRede {
  /** Parts joined by "-"; a group's is its id, "grupo", two more, and its kind. */
  id: string;
  text: string;
  icon?: string | null;
  icons?: string | null;
  iconP?: string | null;
  iconG?: string | null;
  participantes?: number | string | null;
  totais?: { totalPessoas?: number | string | null; totalGrupos?: number | string | null } | null;
}

export interface Frequencias {
  /** By the person's id. */
  frequencia?: Record<string, { percentual: number | string } | null | undefined> | null;
}

export interface GrupoCadastro extends Opcao, ContatoGrupo {
  idGrupoTipo?: Id | null;
  /** 1 active, 2 inactive, 3 cancelled. */
  idStatus?: Id | null;
  dataCriacao?: string | null;
  limitePessoas?: number | string | null;
  idGrupoHierarquia?: Id | null;
  idGrupoCiclo?: Id | null;
}

/** The same record as it is saved: three of its keys go by other names. */
export interface DadosGrupo extends Omit<GrupoCadastro, 'id' | 'idGrupoTipo' | 'ddiTelCelular' | 'ddiTelResidencial'> {
  id: Id | null;
  tipo: Id | null;
  ddiCelular: string;
  ddiResidencial: string;
}

export interface GrupoGrafico {
  /** One element for each meeting, the latest first. */
  frequencia?: ({ data: string[] } & Record<'presentes' | 'visitantes' | 'ausentes' | 'esporadicos', Id[]>) | null;
  /** People aged up to 12, 18, 35, 65, and older. */
  etaria?: (number | string)[] | null;
}

/** Amounts are whole cents. */
export interface GrupoCaixa {
  id: Id;
  saldoAtual?: number | string | null;
}

export interface GrupoCaixaItem extends Opcao {
  tipo: 'E' | 'S';
}

export interface GrupoCaixaLancamento {
  id: Id;
  valor: number | string;
  dataLancamento?: string | null;
  descricao?: string | null;
  /** A transfer to the institution has none. */
  grupoCaixaItem?: GrupoCaixaItem | null;
  pessoaVinculo?: PessoaGrupo | null;
  lancamentoOfertas?: { idLancamento?: Id | null } | null;
}

/** What the cash forms hold. The digits of `valor` are the cents. */
export interface FormLancamento {
  valor: number | string | null;
  item?: Id | null;
  idGrupoCaixa: Id;
  idPessoa?: Id | null;
  data: string | null;
  descricao?: string | null;
}

export interface ReuniaoOvelhinhas {
  id?: Id;
  tema?: string | null;
  grupoNome?: string | null;
  dataInicio?: string | null;
  dataFim?: string | null;
  pauta?: string | null;
}

const doGrupo = (idGrupo: Id, ...resto: Id[]) => `/grupo/${[idGrupo, ...resto].map(encodeURIComponent).join('/')}`;
const daReuniao = (idReuniao: Id, resto = '') => `/reuniao/${encodeURIComponent(idReuniao)}${resto}`;

/** Groups, ministries and classes. A parameter `tipo` is the kind (`tipoDeGrupo`) and goes out as it came. */
@Injectable({ providedIn: 'root' })
export class GrupoProvider extends ServiceClient {
  // Browsing

  getGrupos(filtro: FiltroGrupo, tipo: Id) {
    return this.postList<Grupo>('/grupo/get-grupos', { filtro, tipo });
  }

  /** The nodes under one. The root is asked with the kind in `grupoMinisterio`, any other with the kind's letter. */
  async getGruposRede(nodeId = '#', tipo = '', grupoMinisterio: Id = ''): Promise<Answer<NoRede[]>> {
    const body = { nodeId, tipo, grupoMinisterio };
    if (nodeId !== '#') return this.postList<NoRede>('/hierarquia/node-funcao', body);
    return this.rows(this.post<{ children?: NoRede[] }>('/hierarquia/node-funcao', body), 'children');
  }

  getGruposTipos(tipo: Id) {
    return this.postList<Opcao>('/grupo/grupo-tipos', { tipo });
  }

  getGruposRegiao() {
    return this.postList<Opcao>('/grupo/grupo-regiao');
  }

  getGruposGeral(filtro: string, tipoGrupo: Id, regiao: Id, dia: Id, tipo: Id, paginacao: Paginacao) {
    const query = { filtro, tipoGrupo, regiao, dia, tipo };
    return this.page<'grupos', GrupoPublico>('/grupo/get-grupos-geral', 'grupos', paginacao, query);
  }

  GrupoGeo(latitude: number, longitude: number, filtro: FiltroGrupo) {
    return this.postReply<GrupoPublico[]>('/grupo/grupo-geo', { latitude, longitude, filtro });
  }

  enviarSolicitacao(idUsuario: Id, idGrupo: Id) {
    return this.postReply('/grupo/enviar-solicitacao', { idUsuario, idGrupo });
  }

  getGruposPessoa(idPessoa: Id, tipo: Id) {
    return this.getList<Grupo>('/grupo/get-grupos-pessoa', { idPessoa, tipo });
  }

  // A group's page

  getGrupoDetalhes(idGrupo: Id) {
    return this.getRecord<GrupoDetalhes>(this.antiga(doGrupo(idGrupo)));
  }

  buscarGrupoEndereco(id: Id) {
    return this.post<Endereco>('/grupo/buscar-grupo-endereco', { id });
  }

  alterarEnderecoGrupoPessoa(idGrupo: Id, idPessoa: Id) {
    return this.postRecord<Endereco>('/grupo/salvar-endereco-grupo-pessoa', { idGrupo, idPessoa });
  }

  frequenciaParticipante(idGrupo: Id) {
    return this.post<Frequencias>('/grupo/frequencia-participante', { idGrupo });
  }

  getHierarquia(idGrupo: Id, tipoRaiz: Id | undefined) {
    return this.postList<NivelHierarquia>('/grupo/get-estrutura', { idGrupo, tipoRaiz });
  }

  /** The back end spells the new answer `pesenca`. */
  confirmarPresenca(presenca: 0 | 1, idGrupo: Id, idProjeto: Id) {
    const body = { presenca, idGrupo, idProjeto };
    return this.postRecord<{ numPresentes: number | string; pesenca: Marca }>('/grupo/confirmar-presenca', body);
  }

  /** An empty agenda is an answer: '' or null. */
  getPauta(id: Id) {
    return this.postRaw<string>('/grupo-reuniao/pauta', { id });
  }

  savePauta(id: Id, pauta: string | null) {
    return this.postReply('/grupo-reuniao/pauta', { id, pauta });
  }

  downloadPauta(idReuniao: Id) {
    return this.getReply<string>('/grupo/download-pauta', { idReuniao }).then(refuseEmpty);
  }

  criarFeedback(dados: { feedback: string; idGrupo: Id }) {
    return this.postReply('/grupo/criar-feedback', dados);
  }

  // Meetings and attendance

  getReunioes(idGrupo: Id) {
    const path = this.antiga(doGrupo(idGrupo, 'reunioes'));
    return this.get<{ dados?: ReuniaoLinha[] | null; permissaoEditar?: unknown }>(path);
  }

  async getReuniao(idReuniao: Id) {
    const reply = await this.get<{ reuniao?: Reuniao | null }>(this.antiga(daReuniao(idReuniao)), live());
    return reply && (reply.reuniao ?? null);
  }

  criarReuniao(dados: DadosReuniao) {
    return this.postReply('/grupo/salvar-reuniao', dados);
  }

  getTiposReuniao() {
    return this.getList<Opcao>('/grupo/get-tipos-reuniao');
  }

  salvarStatus(idReuniao: Id) {
    return this.postReply('/grupo/salvar-status', { idReuniao });
  }

  salvarReuniao(dados: ResumoReuniao, idReuniao: Id) {
    return this.postReply(this.antiga(daReuniao(idReuniao, '/resumo')), dados);
  }

  getParticipantes(idReuniao: Id) {
    return this.presencas(daReuniao(idReuniao, '/membros'));
  }

  getVisitantes(idReuniao: Id) {
    return this.presencas(daReuniao(idReuniao, '/visitantes'));
  }

  salvarParticipantes(dados: ListaDePresenca & { pessoas: PresencaPessoa[] }) {
    return this.postReply('/grupo/presencas', dados);
  }

  salvarParticipante(dados: ListaDePresenca & { pessoa: PresencaPessoa }) {
    return this.postReply('/grupo/presenca', dados);
  }

  getEsporadicos(idReuniao: Id) {
    return this.postList<Esporadico>('/grupo/get-esporadicos', { idReuniao });
  }

  /** Here `idEsporadico` is the person's id; to remove, it is the row's. */
  criarEsporadico(idReuniao: Id, idEsporadico: Id) {
    return this.postReply('/grupo/salvar-esporadico', { idReuniao, idEsporadico });
  }

  removerEsporadico(idEsporadico: Id) {
    return this.postReply('/grupo/remover-esporadico', { idEsporadico });
  }

  /** `entidade` is "Ovelhinhas" for a children's meeting, and nothing for a group's. */
  getFotoReuniao(entidade: string | undefined, idReuniao: Id) {
    return this.postList<ReuniaoFoto>('/grupo/get-fotos', { entidade, idReuniao });
  }

  updateFoto(foto: string, idReuniao: Id, entidade?: string) {
    return this.postReply('/grupo/upload-foto', { foto, idReuniao, entidade });
  }

  removerImagem(id: Id) {
    return this.postReply('/grupo/remover-foto', { id });
  }

  /** With `isResponsavel` "1", the dependants of `pessoa`: a reply that is no list then says no. */
  getParticipantesGeral(
    { q = '', pessoa = '', isResponsavel = '0' }: { q?: string; pessoa?: Id; isResponsavel?: '0' | '1' },
    paginacao: Paginacao,
    idReuniao: Id,
  ) {
    const query = { filtro: q, pessoa, isResponsavel, idReuniao, onlyList: isResponsavel === '1' };
    return this.page<'pessoas', InscritoReuniao>('/grupo/get-participantes-geral', 'pessoas', paginacao, live(query));
  }

  /** False is an answer here, so a refusal comes whole, and is truthy: ask `refused()` first. */
  checkIsMenorIdade(idPessoa: Id) {
    return this.getRaw('/grupo/check-is-menor-idade', live({ idPessoa }));
  }

  check(
    idPessoa: Id,
    entidade: InscritoReuniao['entidade'],
    idEntidade: Id,
    observacao: string | null | undefined,
    idResponsavel: Id | null,
    isCheckin: boolean,
    idReuniao: Id,
  ) {
    const body = { idPessoa, entidade, idEntidade, observacao, idResponsavel, isCheckin, idReuniao };
    return this.postReply('/grupo/realizar-check', body);
  }

  // Membership and messages

  getParticipantesGrupo(idGrupo: Id) {
    const path = this.antiga(doGrupo(idGrupo, 'participantes'));
    return this.rows(this.get<{ participantes?: ParticipanteGrupo[] }>(path, live()), 'participantes');
  }

  criarParticipante(idGrupo: Id, dados: DadosParticipante) {
    return this.postReply<RespostaRegra>(doGrupo(idGrupo, 'participante-regra'), dados).then(comoRecusa);
  }

  /** Whether the person already belongs to another group. A refusal is truthy too: ask `refused()` first. */
  checkGrupo(idPessoa: Id, idGrupo: Id) {
    return this.postRaw('/grupo/check-pessoa', { idPessoa, idGrupo });
  }

  getGrupoCargoNovo(tipo: Id) {
    return this.postList<GrupoCargo>('/grupo-cargo/get-by-tipo', { tipo });
  }

  getGrupoCargo() {
    return this.getList<GrupoCargo>('/grupo-cargo');
  }

  /** Undefined when the platform doesn't tell: an empty list, or none, may be for who isn't shown the members. */
  async participa(idGrupo: Id, idPessoa: Id) {
    const participantes = (await this.getParticipantesGrupo(idGrupo)) || [];
    return participantes.length ? participantes.some(({ id }) => mesmoId(id, idPessoa)) : undefined;
  }

  /** It may be refused just because one without an answer was carried out: whoever is gone counts as removed. */
  async removerParticipante(idGrupo: Id, idParticipante: Id) {
    const reply = await this.deleteReply(doGrupo(idGrupo, 'participante', idParticipante));
    const recusada = reply !== undefined && refused(reply);
    return recusada && (await this.participa(idGrupo, idParticipante)) === false ? true : reply;
  }

  /** Here `tipo` is the reason, and `tipoGrupo` the kind. */
  solicitacaoDesligamento(
    idGrupo: Id,
    idParticipante: Id,
    tipo: { anotacao: string | null; ocorrencias: string | null },
    tipoGrupo: Id,
  ) {
    return this.postReply('/grupo/solicitacao-desligamento', { idGrupo, idParticipante, tipo, tipoGrupo });
  }

  getTipoOcorrencia() {
    return this.getList<TipoOcorrencia>('/grupo/get-tipo-ocorrencias');
  }

  buscarTodosGrupos(filtro: string, paginacao: Paginacao, idGrupo: Id, tipo: Id) {
    return this.page<'nome', Opcao>('/grupo/buscar-todos-grupos', 'nome', paginacao, { filtro, idGrupo, tipo });
  }

  /** Here only a `status` that says so allows. */
  async getValidaRegra(idGrupo: Id, idParticipante: Id) {
    const regra = await this.getRecord<RespostaRegra>('/grupo/get-valida-regra', live({ idGrupo, idParticipante }));
    return refused(regra) ? regra : comoRecusa({ ...regra, status: regra.status || false });
  }

  /** A transfer takes the person out of group `id`, and then `getMigraParticipante` into `idNovo`. */
  removerParticipanteGrupo(id: Id, idPessoa: Id, idNovo: Id, tipo: Id) {
    return this.getReply('/grupo/remover-participante-grupo', live({ id, idPessoa, idNovo, tipo }));
  }

  getMigraParticipante(idGrupo: Id, idParticipante: Id) {
    return this.getReply('/grupo/get-migra-participante', live({ idGrupo, idParticipante }));
  }

  getVisitantesGrupo(idGrupo: Id) {
    return this.getList<PessoaGrupo>(doGrupo(idGrupo, 'visitante'), live());
  }

  criarVisitante(idGrupo: Id, dados: { idPessoa: Id }) {
    return this.postReply<RespostaRegra>(doGrupo(idGrupo, 'visitante-regra'), dados).then(comoRecusa);
  }

  removerVisitante(idGrupo: Id, idVisitante: Id) {
    return this.deleteReply(doGrupo(idGrupo, 'visitante', idVisitante));
  }

  saveVisitanteGrupo(idGrupo: Id, dados: NovoVisitante) {
    return this.postReply(doGrupo(idGrupo, 'pessoa'), dados);
  }

  getMensagem(idMensagem: Id, idGrupo: Id) {
    return this.get<MensagemGrupo>(this.antiga(doGrupo(idGrupo, 'mensagem', idMensagem)));
  }

  // Administration

  buscarGrupo(id: Id) {
    return this.post<GrupoCadastro>('/grupo/buscar-grupo', { id });
  }

  salvarGrupo(dados: DadosGrupo) {
    return this.postReply('/grupo/salvar-grupo', dados);
  }

  getGrupoHierarquia() {
    return this.getList<Opcao>('/grupo/get-grupo-hierarquia');
  }

  getGrupoCiclos() {
    return this.getList<Opcao>('/grupo/get-grupo-ciclo');
  }

  salvarEndereco(dados: Endereco & { idEndereco: Id | null | undefined }) {
    return this.postReply('/grupo/endereco', dados);
  }

  salvarEnderecoGoogle(idEndereco: Id | null | undefined, formatado: string, idPais: Id, objEndereco: unknown) {
    return this.postReply('/grupo/endereco-google', { idEndereco, formatado, idPais, objEndereco });
  }

  getGrupoHorario(id: Id) {
    return this.postList<GrupoHorario>('/grupo/buscar-grupo-horario', { id });
  }

  salvarHorario(dados: Required<GrupoHorario> & { idGrupo: Id }) {
    return this.postReply('/grupo/salvar-horario', dados);
  }

  removerHorario(id: Id) {
    return this.postReply('/grupo/remover-horario', { id }).then(refuseEmpty);
  }

  salvarHierarquia(
    arrHierarquiaGrupoFuncao: { idPessoa: Id; pessoa: unknown; mostrarReuniao: Marca; exibirAppPortal: Marca },
    idGrupo: Id,
    idHierarquiaFuncao: Id,
  ) {
    return this.postReply('/grupo/salvar-estrutura', { arrHierarquiaGrupoFuncao, idGrupo, idHierarquiaFuncao });
  }

  removerHierarquia(idHierarquiaGrupoFuncao: Id) {
    return this.postReply('/grupo/remover-estrutura', { idHierarquiaGrupoFuncao }).then(refuseEmpty);
  }

  grupoGrafico(idGrupo: Id) {
    return this.post<GrupoGrafico>('/grupo/grupo-grafico', { idGrupo });
  }

  // Cash book

  getGrupoCaixa(idGrupo: Id) {
    return this.post<GrupoCaixa>('/grupo-caixa/get-grupo-caixa', { idGrupo });
  }

  /** The cash books with a booking that got no answer, until their movements come afresh. */
  readonly caixasIncertas = inject(UserProvider).perPerson<Id[]>([]);

  /** `id` is the cash book's. */
  async getLancamentos(id: Id, paginacao: Paginacao) {
    const path = '/grupo-caixa/get-grupo-caixa-lancamento';
    const expand = 'grupoCaixaItem,pessoaVinculo,lancamentoOfertas';
    const incertas = this.caixasIncertas();
    const pagina = await this.page<'lancamentos', GrupoCaixaLancamento>(path, 'lancamentos', paginacao, { expand, id });
    // What was asked for before the booking doesn't tell of it.
    if (pagina && !justCame?.copied && incertas === this.caixasIncertas())
      this.caixasIncertas.set(incertas.filter((incerta) => !mesmoId(incerta, id)));
    return pagina;
  }

  getItensCaixa(tipo: 'E' | 'S' | '', idGrupo: Id) {
    return this.postList<Opcao>('/grupo-caixa/get-itens-caixa', { tipo, idGrupo });
  }

  salvarCaixaLancamento(tipo: 'E' | 'S', lancamento: FormLancamento) {
    const body = { ...movimento(lancamento, tipo === 'S'), descricao: lancamento.descricao };
    return this.postReply('/grupo-caixa/salvar-lancamento', body);
  }

  salvarCaixaTransferencia(lancamento: FormLancamento) {
    const body = { isTransferencia: '1', ...movimento(lancamento, true) };
    return this.postReply('/grupo-caixa/salvar-transferencia', body);
  }

  removerLancamento(idLancamento: Id) {
    return this.postReply('/grupo-caixa/remover-lancamento', { idLancamento });
  }

  // Children's ministry

  getOvelinhas() {
    return this.postList<ReuniaoOvelhinhas>('/grupo/reuniao-ovelinhas');
  }

  getOvelinhasHistorico(idPessoa: Id) {
    return this.postList<ReuniaoOvelhinhas>('/grupo/reuniao-ovelinhas-historico', { idPessoa });
  }

  getFamiliaresPresencaReuniao(idReuniao: Id) {
    return this.post<unknown>('/grupo/get-familiares-presenca-reuniao', { idReuniao });
  }

  salvarPresencaOvelinhas(familiares: unknown, idReuniao: Id) {
    return this.postReply('/grupo/salvar-presenca-ovelinhas', { familiares, idReuniao });
  }

  checkBarcode(idPessoa: Id, idReuniao: Id) {
    return this.postReply('/grupo/check-barcode', { idPessoa, idReuniao });
  }

  private presencas(path: string) {
    return this.rows(this.get<{ pessoas?: PresencaPessoa[] }>(this.antiga(path), live()), 'pessoas');
  }

  /** The list that a reply holds under a key. */
  private async rows<K extends string, T>(asked: Promise<Answer<{ [key in K]?: T[] } | null>>, key: K) {
    const reply = await asked;
    return reply === undefined || reply === false ? reply : rowsOf<T>(reply?.[key]);
  }
}

/** A rule's "no" carries no `error`: here it becomes a refusal like any other. */
function comoRecusa(reply: Reply<RespostaRegra | null>): Reply<RespostaRegra | null> {
  const { status, message } = (reply || {}) as RespostaRegra;
  return ([false, 0, '0'] as unknown[]).includes(status) ? { error: true, message: message ?? undefined } : reply;
}

/** Money that comes in goes as its digits, money that goes out as a negative number. */
function movimento({ valor, item, idGrupoCaixa, idPessoa, data }: FormLancamento, saida: boolean) {
  const centavos = soDigitos(String(valor ?? ''));
  return {
    valor: saida ? 0 - Number(centavos) : centavos,
    idGrupoCaixaItem: item,
    idGrupoCaixa,
    idPessoaVinculo: idPessoa,
    dataLancamento: data,
  };
}
