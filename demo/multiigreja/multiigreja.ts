// The directory: the institutions of one headquarters, and their congregations.
import type { Igreja, IgrejaListada } from '../../src/app/services/multiigreja.ts';
import { type Api, paginar, type Pedido, Recusa, simples } from '../api.ts';
import { cidadesDoEstado, estados } from '../endereco/dados.ts';
import type { Dados } from '../platform.ts';
import { criarCongregacoes, type IgrejaDemo, setores } from './dados.ts';

export { textos } from './textos.ts';

/**
 * Supplies the congregations that operacoes later reads as dados.congregacoes, kept apart from
 * dados.instituicoes and joined with them in rede.
 */
export const criarDados = () => ({ congregacoes: criarCongregacoes() });

/** The ids by which a church is filtered. */
function lugarDe({ idSetor, endereco }: IgrejaDemo) {
  // The address holds the state's abbreviation, while the filter sends an id. A state that isn't
  // in the table gives NaN, which equals nothing, so such a church drops out as soon as a state is
  // chosen.
  const estado = Number(estados.find(({ uf }) => uf === endereco.estadoSigla)?.id);
  // The city is looked up within its own state, so that two cities of the same name in different
  // states keep different ids.
  const cidade = cidadesDoEstado(estado).find(({ nome }) => nome === endereco.cidadeNome)?.id;
  // The keys double as the names of the query parameters: the list below walks them and reads
  // query['setor'], query['estado'] and query['cidade']. Renaming one here would silently switch
  // its filter off.
  return { setor: idSetor, estado, cidade };
}

/**
 * Registers the directory's routes. What a person may see is decided in rede, and pedida picks one
 * church out of that set, so the routes that return churches stay within the person's own
 * headquarters.
 */
export function operacoes(api: Api, dados: Dados) {
  // Finds the person's own institution first, then keeps the institutions and congregations with
  // the same idSede. The own institution is part of the result, and so is the headquarters if it
  // carries that idSede itself.
  const rede = ({ pessoa }: Pedido): IgrejaDemo[] => {
    const propria = dados.instituicoes.find(({ id }) => id === pessoa.idInstituicao);
    return [...dados.instituicoes, ...dados.congregacoes].filter(({ idSede }) => idSede === propria?.idSede);
  };
  // Searches within rede and not in the full tables, so an id from another headquarters is refused
  // with the same message as one that doesn't exist. The comparison is strict: an id sent as text
  // doesn't match a number.
  const pedida = (pedido: Pedido) => {
    const igreja = rede(pedido).find(({ id }) => id === pedido.body.id);
    if (!igreja) throw new Recusa('Instituição não encontrada');
    return igreja;
  };

  // Offers just the sectors in which the person's network has a church, so that choosing one
  // without other filters doesn't lead to an empty list.
  api.get('/instituicao/setor-filtro', (pedido) =>
    setores.filter(({ idInstituicaoSetor }) => rede(pedido).some(({ idSetor }) => idSetor === idInstituicaoSetor)),
  );
  api.get('/instituicao/estado', () => estados.map(({ id, nome }) => ({ id, nome })));
  api.post('/instituicao/cidade', ({ body }) => cidadesDoEstado(body.idEstado));
  api.get('/instituicao/instituicao-list', (pedido) => {
    const { query } = pedido;
    // The name is compared after simples has treated both sides alike. For the ids, a missing,
    // empty or zero parameter means no filter, since Number gives NaN or 0 for it: with setor=2
    // and an empty estado, only the sector has to match.
    const achadas = rede(pedido).filter(
      (igreja) =>
        simples(igreja.nome).includes(simples(query['filtro'])) &&
        Object.entries(lugarDe(igreja)).every(([chave, id]) => !Number(query[chave]) || Number(query[chave]) === id),
    );
    // The page is cut from the matches first and shaped afterwards, so paginar sees the filtered
    // list and the lookup of the sector's name runs on what it returns.
    return paginar(pedido, achadas).map(({ id, nome, idSetor, endereco }): IgrejaListada => ({
      id,
      nome,
      Setor: setores.find(({ idInstituicaoSetor }) => idInstituicaoSetor === idSetor)?.setor ?? null,
      cidadeNome: endereco.cidadeNome ?? null,
      estadoSigla: endereco.estadoSigla ?? null,
    }));
  });
  api.post('/instituicao/instituicao-filhas', (pedido): Igreja => {
    const { id, logo, imagem, sobre, contato, endereco } = pedida(pedido);
    const {
      formatado,
      logradouro,
      numero,
      bairro,
      cidadeNome,
      estadoSigla,
      latitude = null,
      longitude = null,
    } = endereco;
    // A ready-made address wins. Otherwise the parts that are filled in are joined: a street, the
    // number 10, no district, a city and a state give four parts with three commas, and no gap
    // where the district would be.
    const linha = formatado ?? [logradouro, numero, bairro, cidadeNome, estadoSigla].filter(Boolean).join(', ');
    // Provides each contact field as null, so that the answer has the same keys for a church
    // without contact details. It must be spread before contato, or the nulls would wipe out the
    // real values.
    const semContato = {
      email: null,
      telCelular: null,
      ddiTelCelular: null,
      telResidencial: null,
      ddiTelResidencial: null,
    };
    // The address goes out as one line of text, not as the stored object. When no part of it is
    // known, the join gives an empty string, which becomes null here.
    return { id, logo, imagem, sobre, ...semContato, ...contato, endereco: linha || null, latitude, longitude };
  });
  // The position in the list, from 1, serves as the id. The link is spread last, so whatever it
  // defines itself replaces these defaults.
  api.post('/instituicao/links-uteis', (pedido) =>
    pedida(pedido).links.map((link, i) => ({ id: i + 1, target: null, subtitulo: null, imagem: null, ...link })),
  );
}
