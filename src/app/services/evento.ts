import { Injectable } from '@angular/core';
import { refuseEmpty } from '../base/replies';
import { live, type Paginacao, type Reply, ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';
import type { Endereco } from './endereco';
import type { Link } from './link';
import type { Contato } from './pessoa';

/** Set unless it is missing, false, 0 or empty: the text "0" is set. */
type Flag = boolean | number | string | null;
/** A code or an amount, as a number or as numeric text. */
type Numero = number | string | null;
type IdOpcional = Id | null | undefined;

interface Alguem {
  id: Id;
  nome: string;
  foto?: string | null;
}

export type Organizador = Alguem;

/** Its `tipo`: 1 rich text, 2 video, 3 picture; of an event also 4 the encounters, 5 picture and caption, 6 countdown. */
export interface Bloco {
  tipo: Id;
  conteudo?: string | null;
  imagem?: string | null;
  ordem?: Numero;
}

export interface EventoLinha {
  id: Id;
  tema: string;
  imagem?: string | null;
  dataInicio?: string | null;
  dataFim?: string | null;
}

/** An event, or a teaching course. */
export interface Evento extends EventoLinha {
  uuid: string;
  entidade?: 'evento' | 'ensino' | null;
  tipo?: { nome: string } | null;
  custo?: Flag;
  /** The cost, as markup. */
  span?: string | null;
  /** 1: it has no place. */
  formato?: Numero;
  observacao?: string | null;
  endereco?: Endereco | null;
  instituicao?: { nome: string } | null;
  configuracao?: {
    show_endereco?: Flag;
    bg_color?: string | null;
    text_color?: string | null;
    checkInAntecipado?: Flag;
  } | null;
  config?: { configInscreverApp?: Numero } | null;
  layout?: Bloco[] | null;
  responsaveis?: Organizador[] | null;
  encontros?: Encontro[] | null;
  linkInscricao?: string | null;
  inscricao_avulsa?: Flag;
  isAdmin?: Flag;
  isInscrito?: Flag;
  hasInscricao?: Numero;
  idInscricao?: Id | null;
}

export interface Encontro {
  id: Id;
  idEvento: Id;
  evento_nome?: string | null;
  materia?: string | null;
  dataInicio?: string | null;
  dataFim?: string | null;
  localFisico?: string | null;
  idEnsinoAula?: Id | null;
  idEnsinoModulo?: Id | null;
  idEscala?: Id | null;
  /** Who leads it, and their photo. */
  responsavel?: string | null;
  foto?: string | null;
}

/** A module's averages, in hundredths. Its `status`: 0 studying, 1 passed, 2 failed, 3 gave up. */
export interface Media {
  id: Id;
  nome: string;
  media_nota?: Numero;
  media_presenca?: Numero;
  status?: Numero;
}

interface Pagamento {
  /** 0 not configured, 1 settled, 2 in instalments, 3 overdue. */
  status?: Numero;
  valorTotal?: Numero;
  parcelaAtual?: Numero;
  totalParcelas?: Numero;
}

/** The signed-in person's registration in one event. Money is whole cents. */
export interface ResumoInscricao extends Pagamento {
  idInscricao?: Id | null;
  nome?: string | null;
  foto?: string | null;
  dataInscricao?: string | null;
  /** Who made it, if somebody else did. */
  inscricaoPessoa?: string | null;
  formaPagamento?: string | null;
  eventoReposicao?: string | null;
  valorDesconto?: Numero;
  regraLote?: string | null;
  regraServico?: string | null;
  /** 1: the course is closed. */
  finalizacao?: Numero;
  medias?: Media[] | null;
}

/** A registration's ticket; `valor` comes ready to be shown, "0" when free. */
export interface Lote {
  nome: string;
  quantidade?: Numero;
  mostrarQuantidade?: Numero;
  valor?: Numero;
  regra?: string | null;
}

export interface ServicoEscolhido {
  servico: string;
  categoria?: string | null;
  quantidade?: Numero;
}

export interface PerguntaRespondida {
  ordem: Numero;
  pergunta: string;
  respostas?: { alternativa?: string | null; resposta?: string | null }[] | null;
}

export interface FiltroHistorico {
  /** 0 takes part, 1 is in charge. */
  filtroResponsavel: Id | null;
  tipoProjeto: Id | null;
  dataInicio: string | null;
  dataFim: string | null;
}

/** A module of the report card; grades and attendance are in hundredths. */
export interface ModuloBoletim {
  id: Id;
  encontros?: (Pick<Encontro, 'materia' | 'dataInicio' | 'dataFim'> & { nota?: Numero; presenca?: Numero })[] | null;
}

export interface InscritoLinha {
  /** The registration's. */
  id: Id;
  pessoa?: Alguem | null;
}

export interface FamiliarAutorizado {
  familiarBasic: Alguem;
  parentesco?: string | null;
}

export type Acompanhante = { nome?: string | null; foto?: string | null; contato?: Contato | null } | null;

export interface EncontroDaInscricao extends Encontro {
  /** Past, today or future. */
  statusData?: 'P' | 'H' | 'F';
  presenca?: {
    id: Id;
    dataCheckIn?: string | null;
    dataCheckOut?: string | null;
    familiarCheckIn?: Acompanhante;
    familiarCheckOut?: Acompanhante;
    presencaDetalhe?: { obsCheckIn?: string | null; obsCheckOut?: string | null } | null;
  } | null;
}

/** A registration as the check-in desk sees it. */
export interface InscricaoEvento {
  pessoa: Alguem & {
    tipoPessoa?: string | null;
    showFamiliaresAutorizados?: Flag;
    familiaresAutorizados?: FamiliarAutorizado[] | null;
  };
  inscricao: {
    id: Id;
    /** 1 free, 2 or a list open, 3 paid. */
    situacaoPagamento?: Numero | unknown[];
    checkinLiberado?: Flag;
    eventoWorkshop?:
      { workshop?: { tema: string } | null; dataInicio?: string | null; dataFim?: string | null }[] | null;
    eventoServicos?:
      | {
          servico?: Partial<
            Record<'servicoCategoria' | 'servicoNome' | 'horaInicio' | 'horaFim', string | null>
          > | null;
        }[]
      | null;
  };
  permissoes?: Partial<Record<`CHECK_${'IN' | 'OUT'}${'' | '_PASSADO' | '_FUTURO'}`, Flag>> | null;
  encontros?: EncontroDaInscricao[] | null;
}

/** A registrant's attendance on one encounter, as the sheets have it. */
export interface PresencaEncontro extends Pagamento {
  idEventoEncontroPresenca?: Id | null;
  idPessoa: Id;
  idEventoEncontro?: Id | null;
  idEncontro: Id;
  idEventoInscricao: Id;
  idEvento?: Id | null;
  /** A donation, in whole cents. */
  valor?: Numero;
  aproveitamento?: Numero;
  presenca?: Numero;
  observacao?: string | null;
  /** Whole points; -1 for none. */
  nota_avaliacao?: Numero;
  data_avaliacao?: string | null;
  idEnsinoAvaliacaoEventoPresenca?: Id | null;
  nome: string;
  foto?: string | null;
  data_check_in?: string | null;
  data_check_out?: string | null;
  saida?: Numero;
  /** "3": gave up. */
  statusInscricao?: string | null;
  nomeLote?: string | null;
  hasServico?: Numero;
  hasAtividade?: Numero;
}

export interface Encarregado {
  presenca?: Numero;
  pessoa?: Alguem | null;
  pessoaFuncoesEspec?: { funcao?: string | null } | null;
}

export interface AtividadeEncontro {
  nome: string;
  descricao?: string | null;
  notaAtividade?: Numero;
  /** In hundredths. */
  notaPessoa?: Numero;
}

/** `nota` comes in hundredths and goes back in points, with whatever else the row holds; `valor` is its maximum. */
export interface AtividadeNota {
  nome: string;
  nota?: Numero;
  valor?: Numero;
  [outros: string]: unknown;
}

export interface EstadoCheckIn {
  isInscrito?: Flag;
  dataValida?: Flag;
  /** The event's payment rule for check-in: "0", "1" or none. */
  hasConfig?: Numero;
  hasCheckIn?: Flag;
  statusInscricao?: string | null;
}

export interface ServicoInscricao {
  id: Id;
  nome: string;
  quantidade?: Numero;
  data_retirada?: string | null;
}

export interface DetalhesPresenca {
  qntLotes?: Numero;
  qntLotesTotal?: Numero;
  checkInsRealizados?: Numero;
  lotes?: Lote[] | null;
  servicos?: ServicoInscricao[] | null;
}

interface Busca {
  q?: string | number | null;
}

/** What an attendance row's save sends of it. */
const camposDaPresenca = [
  'idEventoEncontroPresenca',
  'idPessoa',
  'idEventoEncontro',
  'idEncontro',
  'idEventoInscricao',
  'idEvento',
  'valor',
  'aproveitamento',
  'presenca',
  'observacao',
  'nota_avaliacao',
  'data_avaliacao',
  'idEnsinoAvaliacaoEventoPresenca',
] as const;

/** An event or teaching that a person took part in. */
export interface Participacao {
  id: Id;
  tema: string;
  dataInicio?: string | null;
  tipo?: string | null;
}

export interface Participacoes {
  projetos?: Participacao[];
  ensinos?: Participacao[];
}

/** A row goes back whole in the certificate's address. */
export interface Certificado {
  tema?: string | null;
  [outros: string]: unknown;
}

@Injectable({ providedIn: 'root' })
export class EventoProvider extends ServiceClient {
  // The agenda and one event

  getEventos(tipoEvento?: Id) {
    return this.postList<{ eventos?: EventoLinha[] | null }>('/evento-api/get-eventos', { tipoEvento });
  }

  getEventosInscrito(tipoEvento?: Id) {
    return this.postList<EventoLinha>('/evento-api/get-eventos-inscrito', { tipoEvento });
  }

  getById(id: Id) {
    return this.postRecord<Evento>('/evento-api/get-evento-by-id', { id });
  }

  quantidadeInscritos(idEvento: Id) {
    return this.postRaw<number | string>('/evento-api/quantidade-inscritos', { idEvento });
  }

  getEncontrosPassados(uuid: string | undefined) {
    return this.postList<Encontro>('/evento-api/get-encontros-passados', { uuid });
  }

  /** The text of the event's calendar file, which may come as it is or as a JSON string. */
  async icsCalendar(id: Id): Promise<Reply<string>> {
    const response = await this.response<string>('GET', `/evento/ics/${encodeURIComponent(id)}`, {
      headers: {
        'Content-Type': 'text/calendar; charset=utf-8',
        'Content-Disposition': 'attachment; filename=invite.ics',
      },
      asText: true,
    });
    if (!response) return undefined;
    let reply;
    try {
      reply = JSON.parse(response.body ?? '');
    } catch {
      reply = response.body;
    }
    return typeof reply === 'string' && reply.includes('BEGIN:VCALENDAR')
      ? reply
      : { error: true, message: reply?.message };
  }

  getProgamacao(idProgramacao: Id) {
    return this.post<unknown>(this.antiga(`/programacao/${encodeURIComponent(idProgramacao)}`));
  }

  // One's own registration

  verificaInscricaoPessoa(idEvento: Id) {
    return this.post<unknown>('/evento-api/verifica-inscricao-pessoa', { idEvento });
  }

  inscreverPessoaEvento(idEvento: Id) {
    return this.postReply('/evento-api/inscrever-pessoa-evento', { idEvento });
  }

  buscaDetalhesPessoa(idEvento: Id) {
    return this.postRecord<{ detalhes?: ResumoInscricao | null }>('/evento-api/buscar-detalhes-pessoa', { idEvento });
  }

  getLotesByIdInscricao(idInscricao: Id) {
    return this.postList<Lote>('/evento-api/get-lotes-by-id-inscricao', { idInscricao });
  }

  buscarServicosInscricao(idInscricao: Id) {
    return this.postList<ServicoEscolhido>('/evento-api/buscar-servicos-inscricao', { idInscricao });
  }

  resumoEnquete(idInscricao: Id) {
    return this.postList<PerguntaRespondida>('/evento-api/resumo-enquete', { idInscricao });
  }

  // The check-in desk

  getInscritos({ q }: Busca, paginacao: Paginacao, idEvento: Id) {
    const query = { q, idEvento };
    return this.page<'inscritos', InscritoLinha>('/evento/lista-inscritos', 'inscritos', paginacao, query);
  }

  getInscritosFiltro({ q }: Busca, paginacao: Paginacao, idEvento: Id) {
    const query = { expand: 'encontroBasic', q, s: 'true', idEvento };
    return this.page<'inscritos', InscritoLinha>('/evento/lista-inscritos-filtro', 'inscritos', paginacao, query);
  }

  getDadosInscricao(idInscricao: Id) {
    return this.getRecord<InscricaoEvento>('/evento/dados-inscricao', live({ idInscricao }));
  }

  checkin(
    idEncontro: Id,
    idInscricao: Id,
    idPessoa: Id,
    idPessoaFamiliarCheckIn: Id | undefined,
    idPresenca: Id,
    obsCheckIn: string,
  ) {
    return this.postReply('/evento/check-in', {
      idEncontro,
      idInscricao,
      idPessoa,
      idPessoaFamiliarCheckIn,
      idPresenca,
      obsCheckIn,
    });
  }

  checkout(
    idEncontro: Id,
    idInscricao: Id,
    idPessoa: Id,
    idPessoaFamiliarCheckOut: Id | undefined,
    idPresenca: Id,
    obsCheckOut: string,
  ) {
    return this.postReply('/evento/check-out', {
      idEncontro,
      idInscricao,
      idPessoa,
      idPessoaFamiliarCheckOut,
      idPresenca,
      obsCheckOut,
    });
  }

  // Attendance and grades

  getPresencas({ q }: Busca, paginacao: Paginacao, idEvento: Id, idEncontro: Id) {
    const query = { q, idEvento, idEncontro };
    return this.page<'inscritos', PresencaEncontro>('/evento-api/get-presencas', 'inscritos', paginacao, live(query));
  }

  getPresencasAvaliacao({ q }: Busca, paginacao: Paginacao, idEvento: Id, idEncontro: Id, idEnsinoAvaliacao: Id) {
    const query = { q, idEvento, idEncontro, idEnsinoAvaliacao };
    return this.page<'inscritos', PresencaEncontro>(
      '/evento/get-presencas-avaliacao',
      'inscritos',
      paginacao,
      live(query),
    );
  }

  salvarPresenca(dados: PresencaEncontro) {
    return this.postReply(
      '/evento/salvar-presenca',
      Object.fromEntries(camposDaPresenca.map((campo) => [campo, dados[campo]])),
    );
  }

  salvarPresencaParticipante(pessoa: PresencaEncontro) {
    return this.postRecord<{ id: Id }>('/evento-api/salvar-presenca-participante', { pessoa });
  }

  quantidadeCheckin(idEvento: Id, idEncontro: Id) {
    return this.postRecord<{ quantidadeInscritos?: Numero; qtdCheckInRealizado?: Numero }>(
      '/evento-api/quantidade-checkin',
      { idEvento, idEncontro },
    );
  }

  getNotasParticipante(idPessoa: Id, idEncontro: Id) {
    return this.postList<AtividadeNota>('/evento-api/get-notas-participante', { idPessoa, idEncontro });
  }

  salvarNotasParticipante(idEncontro: Id, idPessoa: Id, atividades: AtividadeNota[]) {
    return this.postReply('/evento-api/salvar-notas-participante', { idEncontro, idPessoa, atividades });
  }

  // One encounter

  verificaAdmin(idEncontro: Id) {
    return this.postRaw<Flag>('/evento-api/verifica-admin', { idEncontro });
  }

  getLayoutAula(idAula: IdOpcional, idEvento: Id) {
    return this.post<{ layout?: Bloco[] | null; linksUteis?: Link[] | null }>('/evento-api/get-layout-aula', {
      idAula,
      idEvento,
    });
  }

  getNotasEncontro(idEncontro: Id) {
    return this.postList<AtividadeEncontro>('/evento-api/get-notas-encontro', { idEncontro });
  }

  getEncarregados({ q }: Busca, paginacao: Paginacao, idEventoEncontro: Id) {
    const query = { expand: 'pessoa,pessoaFuncoesEspec', q, idEventoEncontro };
    return this.page<'encarregados', Encarregado>('/evento-api/buscar-encarregados', 'encarregados', paginacao, query);
  }

  verificaCheckIn(idEvento: Id, idEncontro: Id) {
    return this.postRecord<EstadoCheckIn>('/evento-api/verifica-checkin', { idEvento, idEncontro });
  }

  salvarPresencaCode(uuid: string, idEncontro: Id) {
    return this.postRecord<{ title?: string; message?: string }>('/evento-api/salvar-presenca-code', {
      uuid,
      idEncontro,
    });
  }

  // The services of a registration

  getServicosByIdInscricao(idInscricao: Id) {
    return this.getList<ServicoInscricao>('/evento-api/get-servicos-by-id-inscricao', live({ idInscricao }));
  }

  retirarServico(idInscricaoxservico: Id) {
    return this.postReply('/evento-api/retirar-servico', { idInscricaoxservico });
  }

  retirarTodosServicos(idInscricao: Id) {
    return this.getReply('/evento-api/retirar-todos-servicos', live({ idInscricao }));
  }

  getDetalhesPresenca(idInscricao: Id, idPresenca: Id) {
    return this.postRecord<DetalhesPresenca>('/evento-api/get-detalhes-presenca', { idInscricao, idPresenca });
  }

  checkInAvulso(idPresenca: Id, qntChecks: number | string) {
    return this.postReply('/evento-api/check-in-avulso', { idPresenca, qntChecks }).then(refuseEmpty);
  }

  // Make-up classes

  getReposicao({ q }: Busca, paginacao: Paginacao, idEncontro: Id) {
    const query = { busca: q, idEncontro };
    return this.page<'inscritos', PresencaEncontro>('/evento-api/get-reposicao', 'inscritos', paginacao, live(query));
  }

  getPessoasReposicao(idInscricao: Id) {
    return this.get<unknown>('/evento-api/get-pessoas-reposicao', { idInscricao });
  }

  getEnsinosReposicao(idAula: IdOpcional, idModulo: IdOpcional, idEvento: Id) {
    return this.postList<{ id: Id; nome: string }>('/evento-api/get-ensinos-reposicao', { idAula, idModulo, idEvento });
  }

  getInscritosEnsino(idEnsino: Id, ensinoReposicao: Id) {
    return this.postList<Alguem>('/evento-api/get-inscritos-ensino', { idEnsino, ensinoReposicao });
  }

  validaPessoaReposicao(idAula: IdOpcional, idPessoa: Id, idEvento: Id) {
    return this.postRecord<{ idEvento: Id }>('/evento-api/valida-pessoa-reposicao', { idAula, idPessoa, idEvento });
  }

  salvarReposicao(idEnsino: Id, idPessoa: Id, idEncontro: Id, idAula: IdOpcional) {
    return this.postReply('/evento-api/salvar-reposicao', { idEnsino, idPessoa, idEncontro, idAula });
  }

  // A person's history

  historico(filtro: FiltroHistorico, idPessoa: Id | undefined) {
    return this.postSparse<{ ensinos?: Participacao[] | null }>('/evento-api/historico', { filtro, idPessoa });
  }

  getTipos() {
    return this.getList<{ id: Id; tipo: string }>('/evento-api/get-tipos');
  }

  getBoletim(idEvento: Id) {
    return this.post<{ content?: { modulos?: ModuloBoletim[] | null } | null }>('/evento-api/get-boletim', {
      idEvento,
    });
  }

  projetosPessoa(idPessoa: Id) {
    return this.post<Participacoes>('/evento/projetos-pessoa', { idPessoa });
  }

  getEventosEnsinosCertificados(idPessoa: Id) {
    return this.getList<Certificado>('/evento-api/get-eventos-ensinos-certificados', { idPessoa });
  }

  /** A record as part of an address: its JSON in plain ASCII, in Base64. */
  encodeObjToUrl(registro: object) {
    const ascii = JSON.stringify(registro).replace(
      /[\u007f-\uffff]/g,
      (letra) => `\\u${letra.charCodeAt(0).toString(16).padStart(4, '0')}`,
    );
    return encodeURIComponent(btoa(ascii));
  }
}
