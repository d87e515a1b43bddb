// Memorial rites and petitions for grace: everybody sees and changes only their own.
import { mesmoId } from '../../src/app/base/values.ts';
import type { Periodo, Prece } from '../../src/app/services/sorei-saishi.ts';
import { type Api, paginar, type Pedido, Recusa } from '../api.ts';
import { agora, dia } from '../datas.ts';
import type { Dados } from '../platform.ts';
import { criarEspiritos, criarLinhagens, criarPreces, type EspiritoDemo, purificacoes, relacoes } from './dados.ts';

export { textos } from './textos.ts';

type Rito = 'nensai' | 'ireisai';

export const criarDados = () => ({
  linhagens: criarLinhagens(),
  espiritos: criarEspiritos(),
  ritosSolicitados: [] as { rito: Rito; idEspirito: number; data: string }[],
  preces: criarPreces(),
});

const base = '/pessoa-linhagem-espirito-api';

/** Visitors share one account, and would see each other's petitions. */
function dono({ pessoa }: Pedido) {
  if (pessoa.isAnonimo) throw new Recusa('Para utilizar essa funcionalidade é necessário fazer login');
  return pessoa.id;
}

/** The day of the rite that can be requested today, if there is one. */
function aberto({ proximoNensai: nensai, proximoIreisai }: EspiritoDemo, rito: Rito) {
  if (rito === 'ireisai') return proximoIreisai;
  return nensai && nensai.periodo.ini <= dia() && dia() <= nensai.periodo.fim ? nensai.data : null;
}

export function operacoes(api: Api, dados: Dados) {
  ritos(api, dados);
  preces(api, dados);
}

function ritos(api: Api, dados: Dados) {
  const linhagensDe = (pedido: Pedido) => {
    const id = dono(pedido);
    return dados.linhagens.filter(({ idPessoa }) => idPessoa === id);
  };
  const daLinhagem = (id: number) => dados.espiritos.filter(({ idLinhagem }) => idLinhagem === id);
  const espiritoDe = (pedido: Pedido, idEspirito: unknown) => {
    const espirito = linhagensDe(pedido)
      .flatMap(({ id }) => daLinhagem(id))
      .find(({ id }) => id === idEspirito);
    if (!espirito) throw new Recusa('Nenhum registo localizado');
    return espirito;
  };
  const solicitado = (espirito: EspiritoDemo, rito: Rito) =>
    dados.ritosSolicitados.some(
      (um) => um.rito === rito && um.idEspirito === espirito.id && um.data === aberto(espirito, rito),
    );
  const solicitar = (espirito: EspiritoDemo, rito: Rito, data: string | null) => {
    if (!data || data !== aberto(espirito, rito)) throw new Recusa('Fora do período de solicitação');
    if (solicitado(espirito, rito)) throw new Recusa('Este culto já foi solicitado');
    dados.ritosSolicitados.push({ rito, idEspirito: espirito.id, data });
    return { success: true };
  };
  const linha = ({ id, nome, espirito_tipo }: EspiritoDemo) => ({ id, nome, espirito_tipo });
  const ultimo = ({ nensais: [dataCulto] }: EspiritoDemo) => dataCulto && { dataUltimo: { dataCulto } };

  api.post(`${base}/periodo-nensai`, (pedido): Periodo => {
    const { id, idEspirito } = pedido.body;
    if (id === undefined || idEspirito === undefined) throw new Recusa('Preencha os campos obrigatórios');
    const linhagens = linhagensDe(pedido).filter((linhagem) => !id || linhagem.id === id);
    const abertos = (rito: Rito) =>
      (id ? linhagens : []).flatMap((linhagem) => daLinhagem(linhagem.id)).filter((espirito) => aberto(espirito, rito));
    return {
      linhagens: linhagens.map(({ id, nome, espirito_tipo, data_assentamento, observacao }) => ({
        ...{ id, nome, espirito_tipo, data_assentamento, observacao },
        espiritos: daLinhagem(id).map((um) => ({ ...linha(um), ...ultimo(um), data_falecimento: um.data_falecimento })),
      })),
      espiritos: abertos('nensai').map((um) => ({
        ...linha(um),
        ...ultimo(um),
        proximoNensai: um.proximoNensai,
        solicito: solicitado(um, 'nensai'),
      })),
      ireisai: abertos('ireisai').map((um) => ({ ...linha(um), solicito: solicitado(um, 'ireisai') })),
      one: (idEspirito ? [espiritoDe(pedido, idEspirito)] : []).map((um) => ({
        espirito_tipo: um.espirito_tipo,
        data_falecimento: um.data_falecimento,
        proximoNensai: um.proximoNensai,
        dataUltimo: um.nensais.length ? um.nensais.map((dataCulto) => ({ dataCulto })) : null,
        dataProximoIreisai: um.proximoIreisai,
        dataUltimoIreisai: um.ireisais.length ? um.ireisais.map((dataIrei) => ({ dataIrei })) : null,
      })),
    };
  });
  api.post(`${base}/solicitacao-culto`, (pedido) =>
    solicitar(espiritoDe(pedido, pedido.body.id), 'nensai', pedido.body.data),
  );
  api.post(`${base}/solicitacao-ireisai`, (pedido) => {
    const espirito = espiritoDe(pedido, pedido.body.id);
    return solicitar(espirito, 'ireisai', espirito.proximoIreisai);
  });
}

function preces(api: Api, dados: Dados) {
  let ultimoId = dados.preces.length;
  const precesDe = (pedido: Pedido) => {
    const id = dono(pedido);
    return dados.preces.filter(({ idPessoa }) => idPessoa === id);
  };

  api.get(`${base}/get-busca-prece`, (pedido) =>
    paginar(pedido, precesDe(pedido).reverse()).map(
      ({ id, created_at, nome, idade, relacao, purificacao, descricao }): Prece => ({
        ...{ id, created_at, nome, idade, descricao },
        foto: pedido.pessoa.foto ?? null,
        pessoaNome: pedido.pessoa.nome,
        relacaotipo: relacoes[relacao - 1]?.tipo,
        puriftipo: purificacoes[purificacao - 1]?.tipo,
      }),
    ),
  );
  api.post(`${base}/busca-campos`, () => ({ preceR: relacoes, preceP: purificacoes }));
  api.post(`${base}/save-pedido-prece`, (pedido) => {
    const idPessoa = dono(pedido);
    const { nome, idade, relacao, purificacao, descricao } = pedido.body.dados ?? {};
    if (!String(nome ?? '').trim() || !relacoes[relacao - 1] || !purificacoes[purificacao - 1])
      throw new Recusa('Preencha os campos obrigatórios');
    if (idade && !/^\d{1,3}$/.test(idade)) throw new Recusa('A idade informada não é válida');
    dados.preces.push({
      id: ++ultimoId,
      idPessoa,
      created_at: agora(),
      nome,
      idade: Number(idade) || null,
      relacao: Number(relacao),
      purificacao: Number(purificacao),
      descricao: descricao || null,
    });
    return { message: 'Pedido enviado com sucesso!' };
  });
  api.delete(`${base}/remover-prece/:id`, (pedido) => {
    const prece = precesDe(pedido).find(({ id }) => mesmoId(id, pedido.params['id']));
    if (!prece) throw new Recusa('Nenhum registo localizado');
    dados.preces.splice(dados.preces.indexOf(prece), 1);
    return { success: true };
  });
}
