// The person's own institution and a church of the directory come in two forms, and are shown in one.
import { soDigitos } from '../../base/values';
import { conversa, mapa } from '../../device/links';
import { EnderecoPipe } from '../../pipes/endereco';
import type { InstituicaoDetalhes } from '../../services/instituicao';
import type { Igreja } from '../../services/multiigreja';
import { ddiInstituicao } from '../../services/telefones';

type Texto = string | null | undefined;

export interface Telefone {
  numero: Texto;
  ddi: Texto;
  /** Where the number itself leads, and where the chat icon beside it does. */
  link?: string;
  conversa?: string;
}

export interface Ficha {
  imagem: Texto;
  /** The picture is the logo, of which nothing may be cut. */
  isLogo: boolean;
  celular: Telefone;
  fixo: Telefone;
  email: Texto;
  endereco: Texto;
  mapa: string | undefined;
  sobre: Texto;
}

export function fichaDaIgreja(igreja: Igreja): Ficha {
  const telefone = (numero: Texto, ddi: Texto) => {
    const link = conversaCom(numero, ddi);
    return { numero, ddi, link, conversa: link };
  };
  return {
    imagem: igreja.logo && (igreja.imagem || igreja.logo),
    isLogo: !igreja.imagem,
    celular: telefone(igreja.telCelular, igreja.ddiTelCelular),
    fixo: telefone(igreja.telResidencial, igreja.ddiTelResidencial),
    email: igreja.email,
    endereco: igreja.endereco,
    mapa: noMapa(igreja, igreja.endereco),
    sobre: igreja.id ? igreja.sobre : null,
  };
}

/** One dialling code serves both of its numbers. */
export function fichaDaInstituicao(instituicao: InstituicaoDetalhes, fundoApp: Texto): Ficha {
  const { logo, sobre, contato, endereco } = instituicao;
  const ddi = ddiInstituicao(instituicao);
  const numero = contato?.telCelular;
  const linha = new EnderecoPipe().transform(endereco);
  return {
    imagem: logo && (fundoApp || logo),
    isLogo: !fundoApp,
    celular: { numero, ddi, link: numero ? `tel:${numero}` : undefined, conversa: conversaCom(numero, ddi) },
    fixo: { numero: contato?.telResidencial, ddi },
    email: contato?.email,
    endereco: linha,
    // The pipe's dashes say that the address is empty.
    mapa: noMapa(endereco ?? {}, linha === '--' ? '' : linha),
    sobre,
  };
}

/** Numbers are stored with their masks, and a chat takes only digits. */
function conversaCom(numero: Texto, ddi: Texto) {
  return numero ? conversa(soDigitos(`${ddi || '+55'}${numero}`)) : undefined;
}

function noMapa({ latitude, longitude }: Pick<Igreja, 'latitude' | 'longitude'>, endereco: Texto) {
  const procura = latitude && longitude ? `${latitude} ${longitude}` : endereco;
  return procura ? mapa(procura) : undefined;
}
