// A meeting's summary between the platform's record and the form.
import { type Id, mesmoId, quantia, soDigitos } from '../../base/values';
import type { ResumoReuniao, Reuniao } from '../../services/grupo';

export interface Valores {
  status: Id | null;
  resumo: string | null;
  numCriancas: Id | null;
  numVisitantes: Id | null;
  quilos_doados: Id | null;
  supervisao: boolean | null;
  supervisaoNome: string | null;
  idPossuiCusto: boolean | null;
  /** Whole cents. */
  valorOferta: number | null;
}

const semZero = (numero: Id | null | undefined) => (Number(numero) ? numero! : null);

/** An offering comes in whole cents or written out: "1234.50", "1.234,50", and as a number 1234.5. */
const centavosDe = (custo: Reuniao['custo']) =>
  Number(soDigitos(String(custo ?? '').replace(/[.,]\d$/, '$&0'))) || null;

export function valoresDe(reuniao: Reuniao): Valores {
  return {
    status: reuniao.status ?? null,
    resumo: reuniao.resumo ?? null,
    numCriancas: semZero(reuniao.numCriancas),
    numVisitantes: semZero(reuniao.numVisitantes),
    quilos_doados: semZero(reuniao.quilos_doados),
    supervisao: mesmoId(reuniao.supervisao, 1),
    supervisaoNome: reuniao.supervisaoNome ?? null,
    idPossuiCusto: mesmoId(reuniao.idPossuiCusto, 1),
    valorOferta: centavosDe(reuniao.custo),
  };
}

/** The platform reads an offering in this one form, whatever the currency. */
const createMoney = (centavos: number | null) => (centavos ? quantia(centavos, '') : '');

/** The whole record goes back, with what the form holds, shown or not. */
export function resumoDe(reuniao: Reuniao, valores: Valores, ofertaMudou: boolean): ResumoReuniao {
  const oferta = Boolean(valores.idPossuiCusto);
  return {
    ...reuniao,
    status: valores.status ?? reuniao.status,
    resumo: valores.resumo,
    numCriancas: String(valores.numCriancas ?? ''),
    numVisitantes: String(valores.numVisitantes ?? ''),
    quilos_doados: String(valores.quilos_doados ?? ''),
    idPossuiCusto: ofertaMudou ? oferta : reuniao.idPossuiCusto,
    oferta,
    supervisao: valores.supervisao ? '1' : '0',
    supervisaoNome: valores.supervisaoNome,
    valorOferta: oferta ? createMoney(valores.valorOferta) : 0,
  };
}

/** What to ask before saving a status that doesn't fit the attendance. */
export function pergunta({ status, numero_presentes }: ResumoReuniao) {
  if (mesmoId(status, 1) && mesmoId(numero_presentes, 0))
    return "Deseja realmente salvar essa reunião como 'realizada' sem nenhuma pessoa presente?";
  if (mesmoId(status, 0) && Number(numero_presentes) > 0)
    return "Identificamos que há pessoas presentes nessa reunião, deseja realmente salva-la como 'agendada'?";
  return undefined;
}

export const faltaMotivo = ({ status, resumo }: ResumoReuniao) => mesmoId(status, 2) && !resumo?.trim();

export function paragrafo(texto: string | null | undefined) {
  const p = Object.assign(document.createElement('p'), { textContent: texto ?? '' });
  return p.outerHTML.replace(/\r?\n/g, '<br>');
}
