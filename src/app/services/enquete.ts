import { Injectable } from '@angular/core';
import { ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';

export interface Enquete {
  id: Id;
  descricao?: string | null;
  observacao?: string | null;
  imagem?: string | null;
  /** The person's progress: empty before the start, 1 in the middle, 2 at the end. */
  status?: Id | null;
  perguntas?: unknown[] | null;
  isAnonimo?: Id | null;
  nomenclaturaBotaoProximo?: string | null;
}

export interface AlternativaEnquete {
  id: Id;
  alternativa?: string | null;
  image?: string | null;
}

export interface PerguntaEnquete {
  id: Id;
  /** 1 single choice, 2 multiple choice, 3 free text. */
  tipo: Id;
  ordem?: Id | null;
  pergunta?: string | null;
  /** Only 0 lets it be skipped. */
  obrigatorio?: Id | null;
  /** The most options that may be ticked; empty or 0 for any number. */
  limite?: Id | null;
  alternativas?: AlternativaEnquete[] | null;
}

/** Where the person stands in a poll. The back end keeps it. */
export interface ProximaPergunta {
  acabou?: boolean | number | null;
  pergunta?: PerguntaEnquete | null;
  primeira?: boolean | number | null;
}

export interface ResumoEnquete {
  enquete?: Enquete | null;
  perguntas?: PerguntaRespondida[] | null;
}

export interface PerguntaRespondida {
  ordem?: Id | null;
  pergunta?: string | null;
  respostas?: { alternativa?: string | null; resposta?: string | null }[] | null;
}

export interface PassoEnquete {
  idEnquete: Id;
  tipo: Id;
  pergunta: Id;
}

@Injectable({ providedIn: 'root' })
export class EnqueteProvider extends ServiceClient {
  getEnquetes() {
    return this.getList<Enquete>('/enquete/get-enquetes');
  }

  getEnquete(idEnquete: Id) {
    return this.postRecord<Enquete>('/enquete/get-enquete', { idEnquete });
  }

  /** What a step of the poll answers means nothing, false too: the next question tells where the poll stands. */
  iniciarEnquete(idEnquete: Id) {
    return this.postRaw('/enquete/iniciar-enquete', { idEnquete });
  }

  getProximaPergunta(idEnquete: Id) {
    return this.postRecord<ProximaPergunta>('/enquete/get-proxima-pergunta', { idEnquete });
  }

  responderPergunta(dados: PassoEnquete & { resposta: Id[] }) {
    return this.postRaw('/enquete/responder-pergunta', dados);
  }

  pularPergunta(dados: PassoEnquete) {
    return this.postRaw('/enquete/pular-pergunta', dados);
  }

  voltarPergunta(idEnquete: Id) {
    return this.postRaw('/enquete/voltar-pergunta', { idEnquete });
  }

  resumoEnquete(idEnquete: Id) {
    return this.postRecord<ResumoEnquete>('/enquete/resumo-enquete', { idEnquete });
  }
}
