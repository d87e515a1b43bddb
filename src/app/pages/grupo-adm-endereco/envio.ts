// A group's address as the platform takes it.
import { rowsOf } from '../../base/service-client';
import type { Place } from '../../device/place-search';
import type { Geocodificacao } from '../../services/mapa';
import { type EnderecoEditado, tipoEndereco } from '../../widgets/endereco/endereco-regras';

/** The first result names the place; the position stays the one that was picked. */
export function geocodificado(lugar: Place, { results }: Geocodificacao): Place | undefined {
  const [primeiro] = rowsOf(results);
  if (!primeiro) return undefined;
  const parts = rowsOf(primeiro.address_components).map(({ types, long_name, short_name }) => ({
    types,
    long: long_name,
    short: short_name,
  }));
  return { ...lugar, address: primeiro.formatted_address, parts };
}

/** Each part under its first type. */
export function componentEndereco({ parts, latitude, longitude }: Place) {
  return { ...Object.fromEntries(parts.map(({ types, long }) => [types[0], long])), latitude, longitude };
}

/** Of a national address the platform knows the names of country and state itself. */
export function digitado(endereco: EnderecoEditado) {
  const { idEndereco, idPais, cep, logradouro, numero, complemento, bairro, idEstado, idCidade } = endereco;
  if (tipoEndereco(idPais) !== 'nacional') return { ...endereco, idEndereco };
  const { cidadeNome, caixaPostal = null, idRegiao } = endereco;
  return {
    idPais,
    cep,
    logradouro,
    numero,
    complemento,
    bairro,
    idEstado,
    idCidade,
    cidadeNome,
    caixaPostal,
    idRegiao,
    idEndereco,
  };
}
