/*
 * Reads an institution's record and settings from the platform, and sends it requests. The methods
 * keep no state here: each builds a query or a body and hands it to an inherited call, whose
 * choice fixes the shape of the reply. `InstituicaoDetalhes` serves both the single record and the
 * paged list.
 */
import { Injectable } from '@angular/core';
import type { Endereco } from './endereco';
import type { Contato } from './pessoa';
import { live, type Paginacao, ServiceClient } from '../base/service-client';
import type { Instituicao } from './user';
import type { Id } from '../base/values';
import type { Link } from './link';

export type { Link };

/** The institution's public record. */
export interface InstituicaoDetalhes extends Instituicao {
  /**
   * Required here, while the fields below may be absent, so a page must cope with a record that
   * has a name and nothing else.
   */
  nome: string;
  logo?: string;
  sobre?: string;
  idPais?: Id;
  contato?: Contato;
  endereco?: Endereco;
  links?: Link[];
}

@Injectable({ providedIn: 'root' })
export class InstituicaoProvider extends ServiceClient {
  getDadosServidor() {
    // Related records are asked for by name. `nomenclatura` and `configPortalAplicativo` have no
    // field in `InstituicaoDetalhes` itself; only the type it extends could declare them.
    const expand = 'contato,endereco,links,nomenclatura,configPortalAplicativo';
    return this.get<InstituicaoDetalhes>('/instituicao/dados', { expand });
  }

  getImagemFundo() {
    return this.getRecord<{ imagem: string }>('/instituicao/imagem-fundo');
  }

  getInstituicoesVinculadas() {
    return this.getList<{ id: Id; nome: string; apiToken: string }>('/instituicao/get-instituicoes-vinculadas');
  }

  /** The institution that a sign-up goes to. */
  getInstituicaoCadastro(id: Id) {
    return this.postRecord<{ id: Id }>('/cadastro/get-instituicao', { id });
  }

  /** Truthy: the switch is on at the headquarters. */
  hasConfigSede(idConfiguracao: string) {
    return this.getRaw<unknown>('/instituicao/has-config-sede', { idConfiguracao });
  }

  /** Truthy: the scanned institution is the reader's own or one of its branches. */
  compareInstituicoes(idInstituicaoLeitor: Id, parsedQrCodeIdInstituicao?: Id | null) {
    // The scanned id may be null or undefined, which is why this query goes through `live` before
    // it is sent.
    const query = { idInstituicaoLeitor, parsedQrCodeIdInstituicao };
    return this.getRaw<unknown>('/instituicao/compare-instituicoes', live(query));
  }

  getInstituicaoList(filtro: string, paginacao: Paginacao) {
    return this.page<'instituicao', InstituicaoDetalhes>('/instituicao/instituicao-list', 'instituicao', paginacao, {
      filtro,
    });
  }

  criarSolicitacao(mensagem: string, tipo: string) {
    return this.postReply<unknown>('/instituicao/solicitacao', { mensagem, tipo });
  }
}
