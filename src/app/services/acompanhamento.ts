import { Injectable } from '@angular/core';
import { refuseEmpty } from '../base/replies';
import { ServiceClient } from '../base/service-client';
import { type Id, mesmoId } from '../base/values';

/** A participant or a responsible. Only participants come with their contact. */
export interface PessoaAcompanhamento {
  id: Id;
  nome: string;
  foto?: string | null;
  telCelular?: string | null;
  ddiTelCelular?: string | null;
  email?: string | null;
  /** On one line. */
  endereco?: string | null;
}

/** A follow-up, or an appointment. */
export interface Acompanhamento {
  id: Id;
  isCompromisso?: Id | null;
  titulo?: string | null;
  descricao?: string | null;
  datahora?: string | null;
  dataHoraFim?: string | null;
  /** An appointment has none. */
  idCategoria?: Id | null;
  categoria?: string | null;
  idAcompanhamentoOperacao?: Id | null;
  acao?: string | null;
  /** In minutes. */
  duracaoPrevista?: Id | null;
  idAcompanhamentoStatus?: Id | null;
  status?: string | null;
  /** Of its status: 0 done, 1 open, 2 called off. */
  tipo?: Id | null;
  cor?: string | null;
  icone?: string | null;
  restrito?: Id | null;
  participantes?: PessoaAcompanhamento[] | null;
  responsaveis?: PessoaAcompanhamento[] | null;
  /** The first of the chain into which it was forwarded. */
  idAcompanhamentoPai?: Id | null;
}

export interface AcompanhamentoOperacao {
  id: Id;
  nome: string;
  duracaoPrevista?: Id | null;
}

export interface AcompanhamentoCategoria {
  id: Id;
  titulo: string;
  acoes?: AcompanhamentoOperacao[] | null;
}

export interface AcompanhamentoStatus {
  id: Id;
  nome: string;
  /** Only in the lists for finishing and rescheduling. */
  tipo?: Id | null;
}

export interface DadosBasicosAcompanhamento {
  categorias?: AcompanhamentoCategoria[] | null;
  status?: AcompanhamentoStatus[] | null;
}

/** Start and end as a form holds them: "YYYY-MM-DD" and "HH:mm". */
export type Periodo = Record<
  'dataHora_data' | 'dataHora_hora' | 'dataHoraFim_data' | 'dataHoraFim_hora',
  string | null
>;

export interface AcompanhamentoForm extends Periodo {
  /** "0" a follow-up, "1" an appointment. */
  tipo: string | null;
  titulo: string | null;
  idCategoria: Id | null;
  idAcompanhamentoOperacao: Id | null;
  idAcompanhamentoStatus: Id | null;
  restrito: Id | null;
  descricao: string | null;
  idAcompanhamentoPai?: Id | null;
}

export type AcompanhamentoEnviado = ReturnType<AcompanhamentoProvider['tratarConteudo']>['acompanhamento'];

/** "0" and null both mean all. */
export interface FiltroAcompanhamento {
  dataInicio: string | null;
  dataFim: string | null;
  /** "acompanhamento" or "compromisso". */
  tipo: string | null;
  idCategoria: Id | null;
  idAcompanhamentoOperacao: Id | null;
  pessoa?: Partial<PessoaAcompanhamento>;
  idPessoa?: Id;
}

export interface FiltroHistorico {
  /** 2 all, 0 the team's, 1 one's own. */
  filtroResponsavel: Id | null;
  dataInicio: string | null;
  dataFim: string | null;
}

export interface Quadro {
  meus?: Acompanhamento[] | null;
  equipe?: Acompanhamento[] | null;
}

export interface Cadeia {
  acompanhamentoPai?: Acompanhamento | null;
  acompanhamentoFilho?: Acompanhamento[] | null;
}

type Salvo = { acompanhamento?: Acompanhamento | null };

/** A form's start and end as time stamps. */
export const horarios = (periodo: Periodo) => ({
  datahora: `${periodo.dataHora_data} ${periodo.dataHora_hora}:00`,
  dataHoraFim: `${periodo.dataHoraFim_data} ${periodo.dataHoraFim_hora}:00`,
});

@Injectable({ providedIn: 'root' })
export class AcompanhamentoProvider extends ServiceClient {
  /** The caller's own filter holds null for "0" afterwards. */
  getAcompanhamentos(filtro: FiltroAcompanhamento) {
    for (const chave of ['idAcompanhamentoOperacao', 'idCategoria', 'tipo'] as const) {
      if (mesmoId(filtro[chave], 0)) filtro[chave] = null;
    }
    return this.postSparse<Quadro>('/acompanhamento/get-acompanhamentos', { filtro });
  }

  getHistorico({ dataInicio, dataFim, filtroResponsavel }: FiltroHistorico) {
    return this.getSparse<{ historico?: Acompanhamento[] | null }>('/acompanhamento/get-historico-pessoa', {
      dataInicio: dataInicio ?? '',
      dataFim: dataFim ?? '',
      filtro: filtroResponsavel ?? '',
    });
  }

  getHistoricoByIdPessoa(idPessoa: Id | undefined) {
    return this.postReply<Acompanhamento[]>('/acompanhamento/get-acompanhamentos-by-id-pessoa', { idPessoa });
  }

  getDadosBasicos() {
    return this.getRecord<DadosBasicosAcompanhamento>('/acompanhamento/get-dados-basicos');
  }

  getStatusFinalizar() {
    return this.getReply<AcompanhamentoStatus[]>('/acompanhamento/get-status-finalizar');
  }

  getStatusReagendar() {
    return this.getReply<AcompanhamentoStatus[]>('/acompanhamento/get-status-reagendar');
  }

  /** A refusal is a clash. */
  validarHorarioResponsavel(dados: { idPessoa: Id; inicio?: string | null; fim?: string | null }) {
    return this.postRaw('/acompanhamento/validar-horario-responsavel', dados);
  }

  salvarAcompanhamento(acompanhamento: AcompanhamentoEnviado, participantes: Id[], responsaveis: Id[]) {
    return this.postReply('/acompanhamento/salvar-acompanhamento', { acompanhamento, participantes, responsaveis });
  }

  salvarAcompanhamentoDetalhes(acompanhamento: AcompanhamentoEnviado & { id: Id }) {
    return this.postReply<Salvo>('/acompanhamento/salvar-acompanhamento-detalhes', { acompanhamento });
  }

  /** A new appointment's id is the empty text. */
  salvarCompromissoDetalhes(acompanhamento: AcompanhamentoEnviado & { id: Id }) {
    return this.postReply<Salvo>('/acompanhamento/salvar-compromisso-detalhes', { acompanhamento });
  }

  salvarPessoa(idAcompanhamento: Id, pessoas: Id[], isResponsavel: boolean) {
    const body = { idAcompanhamento, pessoas, isResponsavel };
    return this.postReply<PessoaAcompanhamento[]>('/acompanhamento/salvar-pessoas-acompanhamento', body).then(
      refuseEmpty,
    );
  }

  finalizarAcompanhamento(idAcompanhamento: Id | undefined, idAcompanhamentoStatus: Id, descricao: string | null) {
    return this.postReply('/acompanhamento/finalizar-acompanhamento', {
      idAcompanhamento,
      idAcompanhamentoStatus,
      descricao,
    });
  }

  assumir(idAcompanhamento: Id) {
    return this.postRecord<PessoaAcompanhamento>('/acompanhamento/assumir-acompanhamento', { idAcompanhamento });
  }

  reagendarAcompanhamento(acompanhamento: {
    idAcompanhamentoStatus: Id;
    datahora: string;
    dataHoraFim: string;
    id?: Id;
  }) {
    return this.postReply('/acompanhamento/reagendar-acompanhamento', { acompanhamento });
  }

  acompanhamentosFilhos(filtro: { idAcompanhamento?: Id; idAcompanhamentoPai?: Id | null }) {
    return this.postSparse<Cadeia>('/acompanhamento/acompanhamentos-filhos', { filtro });
  }

  /** The form's value as it is sent. What was left empty goes as the empty text. */
  tratarConteudo(form: AcompanhamentoForm, participantes: { id: Id }[], responsaveis: { id: Id }[]) {
    return {
      participantes: participantes.map(({ id }) => id),
      responsaveis: responsaveis.map(({ id }) => id),
      acompanhamento: {
        acompanhamento: form.descricao ?? '',
        titulo: form.titulo ?? '',
        restrito: form.restrito,
        ...horarios(form),
        idAcompanhamentoOperacao: form.idAcompanhamentoOperacao ?? '',
        idAcompanhamentoStatus: form.idAcompanhamentoStatus ?? '',
        idAcompanhamentoPai: form.idAcompanhamentoPai || null,
      },
    };
  }
}
