import { Injectable } from '@angular/core';
import { refused, type Reply, ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';

export interface PessoaMda {
  id: Id;
  nome: string;
  foto?: string | null;
}

/** What the other person is to the one whose links are shown. */
export type Vinculo = 'DISCIPULO' | 'DISCIPULADOR';

/** The link between a mentor and a disciple. */
export interface Mda {
  id: Id;
  discipuladorBasic?: PessoaMda | null;
  discipuloBasic?: PessoaMda | null;
  created_at?: string | null;
  observacao?: string | null;
  idMdaTipo?: Id | null;
  tipoMda?: { nome: string } | null;
  /** From 1, Sunday. */
  diaSemana?: Id | null;
  /** "HHmm". */
  horarioInicio?: string | null;
  frequenciaDias?: Id | null;
  proximoEncontro?: MdaEncontro | null;
  ultimoEncontroRealizado?: { data?: string | null } | null;
  diasSemRealizado?: Id | null;
}

export interface MdaVinculos {
  /** The links in which the person is the disciple. */
  discipuladores?: Mda[] | null;
  /** Those in which the person is the mentor. */
  discipulos?: Mda[] | null;
}

/** A link as the signed-in person sees it: `pessoa` and the contacts are the other one's. */
export interface MdaDetalhes {
  titulo?: string | null;
  /** The signed-in person is the mentor. */
  discipulador?: boolean;
  pessoa?: Omit<PessoaMda, 'id'> | null;
  email?: string | null;
  telefone?: string | null;
  endereco?: string | null;
  dadosMDA?: Pick<Mda, 'id' | 'created_at' | 'idMdaTipo' | 'frequenciaDias' | 'proximoEncontro'> | null;
  ultimosEncontros?: MdaEncontro[] | null;
}

export interface MdaEncontro {
  id: Id;
  idMda: Id;
  /** "YYYY-MM-DD HH:mm"; seconds may follow. */
  data?: string | null;
  /** The day from which the time for moving it counts. */
  dataBase?: string | null;
  descricao?: string | null;
  /** 0 open, 1 held, 2 not held, 3 cancelled. */
  status?: Id | null;
  dataConfirmaDiscipulador?: string | null;
  dataConfirmaDiscipulo?: string | null;
  qualidadeDiscipulo?: Id | null;
  dataQualidadeDiscipulo?: string | null;
  comentarioQualidadeDiscipulo?: string | null;
  comentarioDesmarcado?: string | null;
}

export interface MdaHistorico {
  data: string | null;
  resumo: string | null;
  /** What the meeting's own status becomes. */
  status: number | '';
  vincularOcorrencia: boolean;
  ocorrencia: MdaTipoOcorrencia | '';
  qualidadeDiscipulador: string;
  idMda: Id;
  /** False for a record that finishes no meeting. */
  idMdaEncontro: Id | false;
}

export interface MdaEncontroTipo {
  id: Id;
  nome: string;
  /** 1: its links keep a weekday, a time and a frequency. */
  hasHorario?: Id | null;
}

export interface MdaTipoOcorrencia {
  nome: string;
}

export interface NovoEncontro {
  data: string;
  /** "HH:mm". */
  hora: string;
  descricao: string;
  idMda: Id;
  idMdaEncontroTipo: Id | null;
}

export interface DadosVinculo extends Pick<Mda, 'observacao' | 'diaSemana' | 'frequenciaDias' | 'idMdaTipo'> {
  /** Only of a link that exists. */
  id?: Id;
  data: string;
  /** What `pessoaB` is to `pessoaA`. */
  vinculo: Vinculo | '';
  /** With or without its colon. */
  horarioInicio?: string | null;
  cadastroRealizado: false;
  pessoaA?: { id: Id };
  pessoaB?: { id: Id };
}

@Injectable({ providedIn: 'root' })
export class MdaProvider extends ServiceClient {
  getMda() {
    return this.getSparse<MdaVinculos>('/mda');
  }

  getPessoaMdaById(idPessoa: Id) {
    return this.getSparse<MdaVinculos>(`/mda/get-by-id-pessoa/${encodeURIComponent(idPessoa)}`);
  }

  /** A record without its link is no pair. */
  async getByMda(id: Id): Promise<Reply<MdaDetalhes>> {
    const reply = await this.getRecord<MdaDetalhes>(`/mda/${encodeURIComponent(id)}`);
    return refused(reply) || reply.dadosMDA ? reply : { error: true };
  }

  ultimosEncontros(id: Id) {
    return this.getList<MdaEncontro>(`/mda/${encodeURIComponent(id)}/encontros`);
  }

  getHistoricos(id: Id) {
    return this.getList<Pick<MdaHistorico, 'data' | 'resumo'>>(`/mda/${encodeURIComponent(id)}/historico`);
  }

  getEncontroTipo() {
    return this.getList<MdaEncontroTipo>('/mda/get-encontro-tipo');
  }

  getTipoOcorrencia() {
    return this.getList<MdaTipoOcorrencia>('/mda/tipo-ocorrencia');
  }

  solicitacao() {
    return this.postReply('/mda/solicitacao');
  }

  /** Gives the links of `pessoaA`. */
  salvarVinculo(dados: DadosVinculo) {
    const hora = dados.horarioInicio ?? '';
    // A loaded time that no field has shown may be a number.
    const horarioInicio = typeof hora === 'string' ? hora.replace(':', '') : hora;
    return this.postSparse<MdaVinculos>('/mda/salvar-vinculo', { ...dados, horarioInicio });
  }

  removerVinculo(id: Id, idPessoa: Id) {
    return this.postSparse<MdaVinculos>('/mda/excluir-vinculo', { id, idPessoa });
  }

  /** Schedules a link's next meeting. */
  salvarMda(encontro: NovoEncontro) {
    return this.postReply('/mda/salvar-encontro', encontro);
  }

  confirmarEncontro(idEncontro: Id) {
    return this.postReply('/mda/confirmar-encontro', { idEncontro });
  }

  remarcar(idEncontro: Id, data: string, hora: string) {
    return this.postReply('/mda/remarcar-encontro', { idEncontro, data, hora });
  }

  /** `desmarcadoPor`: 0 the mentor, 1 the disciple. */
  desmarcar(idEncontro: Id, idMda: Id, motivo: string, desmarcadoPor: number) {
    return this.postReply('/mda/desmarcar-encontro', { idEncontro, idMda, motivo, desmarcadoPor });
  }

  salvarHistorico(historico: MdaHistorico) {
    return this.postReply('/mda/salvar-historico', historico);
  }

  salvarQualidadeDiscipulado(encontro: MdaEncontro) {
    return this.postReply('/mda/salvar-avaliacao-discipulo', encontro);
  }

  salvarReporte(encontro: MdaEncontro) {
    return this.postReply('/mda/salvar-reporte-discipulo', encontro);
  }
}
