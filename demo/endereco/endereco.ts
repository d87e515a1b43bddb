// What addresses are made of, and the saves of a person's address and contact.
import type { Cep, Endereco } from '../../src/app/services/endereco.ts';
import { type Api, type Pedido, Recusa } from '../api.ts';
import { podeEditar } from '../pessoa/direitos.ts';
import { ceps, cidadesDoEstado, estados, paises, regioes } from './dados.ts';
import { mapa, nomeDoPais } from './mapa.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';

export { textos } from './textos.ts';

const BRASIL = paises['BR'];

export function operacoes(api: Api, dados: Dados) {
  mapa(api);
  // Whoever signs up has no session yet.
  api.aberta.get('/endereco-externo/paises', ({ query }) => {
    const idioma = query['idioma'] ?? 'pt';
    // Names are translated before sorting, so the order follows the alphabet of the language asked
    // for and not the country codes.
    return Object.entries(paises)
      .map(([codigo, id]) => ({ id, nome: nomeDoPais(codigo, idioma).toUpperCase(), codigo }))
      .sort((a, b) => a.nome.localeCompare(b.nome, idioma));
  });
  api.aberta.get('/endereco-externo/dados-pais/:pais', ({ params }) => {
    const brasil = Number(params['pais']) === BRASIL;
    return { showEstados: brasil, estadoList: brasil ? estados : [] };
  });
  api.aberta.get('/endereco-externo/cidade-by-estado/:estado', ({ params }) =>
    cidadesDoEstado(Number(params['estado'])),
  );
  api.aberta.get('/endereco-externo/get-area-regiao', ({ query }) => regioes[query['idInstituicao'] ?? ''] ?? []);
  const buscarCep = ({ params }: Pedido): Cep => {
    // The postcode is compared as text, so it has to come as eight digits without a hyphen.
    const achado = ceps.find(([cep]) => cep === params['cep']);
    if (!achado) throw new Recusa('CEP não encontrado');
    const [, tp_logradouro, logradouro, bairro, uf, nome] = achado;
    const estado = estados.find((linha) => linha.uf === uf)!;
    // The city is searched within its state, by name. For 13010041 that is SP, state 26, and
    // Campinas, so the ids go out as "26" and "2602". A postcode row whose state or city is not in
    // the other table would fail here.
    const cidade = cidadesDoEstado(Number(estado.id)).find((linha) => linha.nome === nome)!;
    const ids = { idPais: `${BRASIL}`, estado_id: `${estado.id}`, cidade_id: `${cidade.id}` };
    return { tp_logradouro, logradouro, bairro, uf: estado.uf, cidade: cidade.nome, ...ids };
  };
  // The postcode register writes its ids as text.
  api.aberta.get('/endereco-externo/cep/:cep', buscarCep).assim({ ids: 'texto' });

  api.post('/pessoa/endereco', ({ body, pessoa }) => guardar(pessoa, body.idEndereco, body));
  api.post('/pessoa/endereco-google', ({ body, pessoa }) => {
    const { idEndereco, formatado, idPais, objEndereco } = body;
    // `guardar` checks the country but not this text, so it has to be checked before the call.
    exigir(formatado);
    return guardar(pessoa, idEndereco, { ...objEndereco, formatado, idPais });
  });

  /** Addresses that belong to nobody yet: those of forms that are still being filled in. */
  const livres = new Map<number, Endereco>();

  function guardar(quem: PessoaDemo, idEndereco: unknown, dadosNovos: Endereco): Endereco {
    exigir(dadosNovos.idPais);
    // Without an id the address is new and gets the next number from 10,000 on: the first is
    // 10000, the second 10001. Entries are not removed from `livres`, so its size does not repeat
    // a number.
    const id = idEndereco ? Number(idEndereco) : 10_000 + livres.size;
    const endereco = registro(id, dadosNovos);
    const dono = dados.pessoas.find((pessoa) => pessoa.endereco.id === id);
    // An address with an owner follows the rules for editing that person. One without needs an
    // account, and an id that was sent must be one given out here. The refusal comes before
    // anything is written.
    if (dono ? !podeEditar(quem, dono) : !quem.conta || (idEndereco && !livres.has(id))) throw new Recusa(semPermissao);
    if (dono) dono.endereco = endereco;
    else livres.set(id, endereco);
    return endereco;
  }

  api.post('/adm/update-pessoa-contato', ({ body, pessoa: quem }) => {
    const pessoa = dados.pessoas.find(({ id }) => id === Number(body.id));
    if (!pessoa || !podeEditar(quem, pessoa)) throw new Recusa(semPermissao);
    const { nome, nascimento, idSexo, cpf } = body.pessoa;
    exigir(nome?.trim() && nascimento && idSexo);
    if (cpf && cpf.length !== 11) throw new Recusa('CPF inválido');
    const sexo = Number(idSexo) === 1 ? 'Masculino' : 'Feminino';
    // All checks are done by now, so a refused request leaves the person as they were. A `cpf`
    // that was not sent overwrites the old one with undefined, while contact fields that were not
    // sent keep their values.
    Object.assign(pessoa, { nome, nascimento, idSexo: Number(idSexo), sexo, cpf });
    Object.assign(pessoa.contato, body.contato);
    return { id: pessoa.id };
  });
}

/** An address as it is kept, without what the editor adds. */
export function registro(id: number, dados: Endereco): Endereco {
  // Copies the listed fields and drops any others. A missing field becomes null, so saving
  // replaces the whole address and does not merge it with the old one.
  return { id, ...Object.fromEntries(campos.map((campo) => [campo, dados[campo] ?? null])) };
}

const campos = (
  'idPais paisNome cep logradouro numero complemento bairro idEstado estadoNome estadoSigla ' +
  'idCidade cidadeNome idRegiao latitude longitude formatado'
).split(' ') as (keyof Endereco)[];

const semPermissao = 'Você não tem permissão para editar este cadastro';

export function exigir(informado: unknown) {
  if (!informado) throw new Recusa('Preencha os campos obrigatórios');
}
