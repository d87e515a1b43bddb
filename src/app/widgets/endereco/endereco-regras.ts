// The three kinds of address, and what the editor makes of each.
import type { Place, PlacePart } from '../../device/place-search';
import type { Cep, Endereco, Pais } from '../../services/endereco';
import type { Opcao } from '../../services/pessoa';
import { paises as ddis } from '../../services/telefones';
import { linguagem } from '../../base/constants';
import { type Id, mesmoId, simples as semAcentos } from '../../base/values';

export const BRASIL = 27;
const EMIRADOS = 2;

/** National addresses hold choices of the platform's lists, plain ones are typed, all others come from a place search. */
export type TipoEndereco = 'nacional' | 'simples' | 'lugar';

export function tipoEndereco(idPais: Id | null | undefined): TipoEndereco {
  if (!idPais || mesmoId(idPais, BRASIL)) return 'nacional';
  return mesmoId(idPais, EMIRADOS) ? 'simples' : 'lugar';
}

/** An address on its way to the platform, which knows it by `idEndereco`. */
export interface EnderecoEditado extends Endereco {
  idEndereco?: Id;
  /** The postcode before the change. */
  caixaPostal?: string | null;
  /** The text of the place search. */
  enderecoGoogle?: string;
}

export function escolhida<T extends Opcao>(lista: T[], id: Id | null | undefined) {
  return lista.find((opcao) => mesmoId(opcao.id, id));
}

/** A country's two-letter code. The platform need not send it: then its name tells, if it is the usual one. */
export function codigoDoPais(pais: Pais | undefined) {
  if (!pais || pais.codigo) return pais?.codigo;
  const nomes = new Intl.DisplayNames([linguagem()], { type: 'region' });
  const codigos = Object.keys(ddis).map((codigo) => codigo.toUpperCase());
  return codigos.find((codigo) => semAcentos(nomes.of(codigo)) === semAcentos(pais.nome));
}

/** The country of the list in which a place lies. */
export function paisDoLugar({ parts }: Place, paises: Pais[]) {
  const parte = parts.find(({ types }) => types[0] === 'country');
  if (!parte) return undefined;
  const codigo = parte.short.toUpperCase();
  const usual = /^[A-Z]{2}$/.test(codigo) && new Intl.DisplayNames([linguagem()], { type: 'region' }).of(codigo);
  const nomes = [parte.long, usual || codigo].map(semAcentos);
  return paises.find((pais) =>
    pais.codigo ? pais.codigo.toUpperCase() === codigo : nomes.includes(semAcentos(pais.nome)),
  );
}

export const formatoCep = '99999-999';

/** The address that the fields, or the picked place, make of the one before. */
export function editado(antes: EnderecoEditado, campos: Endereco, paises: Pais[], lugar?: Place): EnderecoEditado {
  const { id, idEndereco = id } = antes;
  const { idPais } = campos;
  if (lugar) return { ...antes, ...doLugar(lugar), idPais, idEndereco };
  if (tipoEndereco(idPais) === 'simples') return { ...simples(campos, paises), idEndereco };
  return { ...nacional(campos, paises), caixaPostal: antes.cep, idEndereco };
}

function nacional(campos: Endereco, paises: Pais[]): Endereco {
  return {
    ...campos,
    cep: campos.cep ?? '',
    paisNome: escolhida(paises, campos.idPais)?.nome,
    estadoNome: null,
    formatado: null,
  };
}

/** The parts as they were typed, and the line of text made of them. */
function simples(campos: Endereco, paises: Pais[]): Endereco {
  const { idPais, cep, logradouro, numero, complemento, bairro, cidadeNome, estadoNome } = campos;
  const paisNome = escolhida(paises, idPais)?.nome ?? '';
  const partes = [complemento, logradouro, numero, bairro, cidadeNome].filter(Boolean).join(', ');
  return {
    ...{ idPais, paisNome, cep, logradouro, numero, complemento, bairro, cidadeNome, estadoNome },
    ...{ idEstado: null, estadoSigla: null, idCidade: null },
    formatado: `${partes}${cep ? `, ${cep}` : ''}${estadoNome ? ` - ${estadoNome}` : ''} - ${paisNome}`,
  };
}

const bairro = ({ long }: PlacePart): Endereco => ({ bairro: long });
const partes: Record<string, ((parte: PlacePart) => Endereco) | undefined> = {
  route: ({ long }) => ({ logradouro: long }),
  street_number: ({ long }) => ({ numero: long }),
  sublocality_level_1: bairro,
  locality: bairro,
  administrative_area_level_2: ({ long }) => ({ cidadeNome: long }),
  administrative_area_level_1: ({ long, short }) => ({ estadoNome: long, estadoSigla: short.slice(0, 2) }),
  country: ({ long }) => ({ paisNome: long }),
  postal_code: ({ long }) => ({ cep: long }),
};

/** Whatever the place doesn't tell is empty: nothing of the address before stays beside it. */
function doLugar({ address, latitude, longitude, parts }: Place): EnderecoEditado {
  return Object.assign(
    {
      ...{ logradouro: null, numero: null, complemento: null, bairro: null, cep: null, paisNome: null },
      ...{ idEstado: null, estadoNome: null, estadoSigla: null, idCidade: null, cidadeNome: null, idRegiao: null },
      ...{ latitude, longitude, formatado: address, enderecoGoogle: address, latlong: false },
    },
    ...parts.map((parte) => partes[parte.types[0]!]?.(parte)),
  );
}

/** What a postcode fills. */
export function enderecoDoCep({ tp_logradouro, logradouro, bairro, idPais, ...cep }: Cep) {
  return {
    logradouro: [tp_logradouro, logradouro].filter(Boolean).join(' '),
    bairro: bairro ?? '',
    idPais: Number(idPais),
    idEstado: Number(cep.estado_id),
    estadoSigla: cep.uf,
    idCidade: Number(cep.cidade_id),
    cidadeNome: cep.cidade,
  };
}
