import { Injectable } from '@angular/core';
import { refuseEmpty } from '../base/replies';
import { live, type Paginacao, ServiceClient } from '../base/service-client';
import { type Id, mesmoId } from '../base/values';
import type { Link } from './link';

/** 1 confirmed, 0 cancelled; anything else is no answer yet. */
export type Presenca = Id | null;

interface Retrato {
  nome: string;
  foto?: string | null;
}

/** A recurring service. */
export interface Culto {
  id: Id;
  descricao: string;
  idInstituicao?: Id | null;
  /** The roster of the occurrences that have none of their own. */
  idEscala?: Id | null;
  eventoTipo?: { nome: string } | null;
}

export interface CultoProgramacao {
  descricao: string;
  horaInicio?: string | null;
  horaFim?: string | null;
  cultoProgramacaoTipo?: { descricao: string } | null;
  responsaveis?: { pessoa?: Retrato | null }[] | null;
}

/** A service on one date. */
export interface CultoAgenda {
  /** 0 or none while the platform holds no record of it. */
  id?: Id | null;
  culto?: Culto | null;
  tema?: string | null;
  imagem?: string | null;
  dataInicio: string;
  dataFim?: string | null;
  idEscala?: Id | null;
  minhaFuncaoCulto?: {
    id: Id;
    presenca?: Presenca;
    permissao_presenca?: Id | null;
    pessoaFuncaoEspec?: { nome: string } | null;
  } | null;
  links?: Link[] | null;
  /** Id 0 is nobody. */
  pessoaPregador?: (Retrato & { id: Id }) | null;
  programacao?: CultoProgramacao[] | null;
  pauta?: string | null;
  escalaResponsavel?: { permissao?: Id | null } | null;
}

export interface Ocorrencia {
  agenda?: CultoAgenda | null;
  /** The person may check in by a service's code. */
  check?: unknown;
  /** The person may check others in by their codes. */
  permissaoLeituraQrCode?: unknown;
}

/** Somebody on duty; `id` is the duty's. */
export interface Encarregado {
  id: Id;
  presenca?: Presenca;
  permissaoLeituraQrCode?: Id | null;
  pessoa?: Retrato | null;
  pessoaFuncoesEspec?: { funcao: string } | null;
}

/** A coming duty of the signed-in person. */
export interface Notificacao {
  idCultoEncarregado: Id;
  descricao: string;
  dataInicio: string;
  dataFim?: string | null;
  funcao?: string | null;
  presenca?: Presenca;
}

export interface Liderado extends Retrato {
  idPessoa: Id;
  presenca?: Presenca | boolean;
}

export interface FiltroCulto {
  dataInicio: string | null;
  dataFim: string | null;
  /** 0: every type. */
  tipo: Id | null;
}

export const presente = ({ presenca }: Pick<Liderado, 'presenca'>) => presenca === true || mesmoId(presenca || 0, 1);

/** An occurrence's record, or 0. */
export const registroDe = (agenda?: Pick<CultoAgenda, 'id'> | null): Id => (Number(agenda?.id) ? agenda!.id! : 0);

@Injectable({ providedIn: 'root' })
export class CultpProvider extends ServiceClient {
  getCultos() {
    return this.getList<Culto>('/culto/buscar');
  }

  getCultosFiltro(dados: FiltroCulto) {
    return this.postList<CultoAgenda>('/culto/buscar-filtro', dados);
  }

  getNotificacoes() {
    return this.getList<Notificacao>('/culto/notificacoes');
  }

  confirmarPresenca(dados: { id: Id; presenca: '0' | '1' }) {
    return this.postReply('/culto/confirmar-presenca', dados);
  }

  /** Read `again`, it tells whether a record or a presence has come since: no kept reply will do. */
  getCultoAgenda(idCulto: Id, dataInicio: string, idCultoAgenda: Id, again = false) {
    const query = { idCulto, dataInicio, idCultoAgenda, esconderEncarregados: 'true' };
    return this.getRecord<Ocorrencia>('/culto/get-culto-agenda', again ? live(query) : query);
  }

  /** The key says `idCulto`, but the platform wants the occurrence's record. */
  getPresencaLiderados(idCultoAgenda: Id) {
    return this.postList<Liderado>('/culto/presenca-liderados', { idCulto: idCultoAgenda });
  }

  getTipos() {
    return this.getList<{ id: Id; nome: string }>('/culto/culto-tipos');
  }

  getPresencaEncarregados(idCulto: Id) {
    return this.postList<Encarregado>('/culto/presenca-encarregados', { idCulto });
  }

  salvarPresencas(idCulto: Id, dataInicio: string, id: Id, lista: Liderado[]) {
    const vinculados = lista.filter(presente).map(({ idPessoa }) => ({ idPessoa }));
    return this.postReply('/culto/save-presencas', { idCulto, dataInicio, id, vinculados });
  }

  /** Without `pessoa`, the signed-in person's own. It may create the occurrence's record. */
  salvarPresenca(
    idCulto: Id,
    dataInicio: string,
    id: Id,
    pessoa: { idPessoa: unknown } | null = null,
    canUpdate = true,
  ) {
    const body = { idCulto, dataInicio, id, pessoa, canUpdate };
    return this.postReply<{ message?: string; idCultoAgenda?: Id }>('/culto/save-presenca', body).then(refuseEmpty);
  }

  salvarPresencaEncarregado(idCulto: Id, dataInicio: string, id: Id, encarregado: Encarregado) {
    return this.postReply('/culto/save-encarregado', { idCulto, dataInicio, id, encarregado });
  }

  setPresencaBarcode(idPessoa: unknown, idCultoAgenda: Id) {
    return this.postReply('/culto/presenca-encarregado-barcode', { idPessoa, idCultoAgenda });
  }

  /** Where their attendance is taken (`chamada`), no kept reply will do. */
  getEncarregados({ q }: { q: string }, paginacao: Paginacao, idCultoAgenda: Id, chamada = false) {
    const todas = { expand: 'pessoa,pessoaFuncoesEspec', q, idCultoAgenda };
    const query = chamada ? live(todas) : todas;
    return this.page<'encarregados', Encarregado>('/culto/buscar-encarregados', 'encarregados', paginacao, query);
  }

  salvarPermissaoLeituraQrCode(idEscalaFuncaoPessoa: Id, permissaoLeituraQrcode = false) {
    return this.postReply('/culto/salvar-permissao-leitura-qr-code', {
      idEscalaFuncaoPessoa,
      permissaoLeituraQrcode,
    }).then(refuseEmpty);
  }

  removerPessoa(pessoa: Encarregado) {
    return this.postReply('/culto/remover-pessoa', { pessoa });
  }
}
