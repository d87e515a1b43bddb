// Discipleship: the links between mentors and disciples.
import type { Mda, MdaDetalhes, MdaVinculos } from '../../src/app/services/mda.ts';
import { type Api, Recusa } from '../api.ts';
import { dia } from '../datas.ts';
import { gerencia, gruposDe } from '../grupo/direitos.ts';
import { pessoaDoGrupo as resumida } from '../grupo/linhas.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import { daInstituicao, podeEditar } from '../pessoa/direitos.ts';
import type { Dados } from '../platform.ts';
import { incluir } from '../tabelas.ts';
import { ocorrencias, tipos } from './dados.ts';
import { encontros, exigirDia } from './encontros.ts';
import {
  acharPar,
  daEquipe,
  discipuladoresDe,
  discipulosDe,
  ligada,
  type Par,
  proximoEncontro,
  ultimosEncontros,
} from './pares.ts';

export { criarDados } from './dados.ts';
export { textos } from './textos.ts';

const umDia = 86_400_000;

/**
 * The routes share `dados` and read its lists anew on each call. Links pass through `linha` on the
 * way out, and those who change one get the person's fresh `vinculos` back.
 */
export function operacoes(api: Api, dados: Dados) {
  function linha({ mda, discipulador, discipulo }: Par): Mda {
    // The list comes latest first, so this is the last meeting that took place.
    const realizado = ultimosEncontros(dados, mda).find(({ status }) => status === 1);
    const tipo = tipos.find(({ id }) => id === mda.idMdaTipo);
    // A pair that never met is counted from the day of its link. Only the day is kept: a meeting
    // last evening makes 1, not a fraction, and a link dated in the future is held at 0.
    const desde = (realizado?.data ?? mda.created_at).slice(0, 10);
    return {
      ...mda,
      discipuladorBasic: resumida(discipulador),
      discipuloBasic: resumida(discipulo),
      tipoMda: tipo ? { nome: tipo.nome } : null,
      proximoEncontro: proximoEncontro(dados, mda),
      ultimoEncontroRealizado: realizado ? { data: realizado.data } : null,
      diasSemRealizado: Math.max(0, (Date.parse(dia()) - Date.parse(desde)) / umDia),
    };
  }
  const vinculos = (pessoa: PessoaDemo): MdaVinculos => ({
    discipuladores: discipuladoresDe(dados, pessoa).map(linha),
    discipulos: discipulosDe(dados, pessoa).map(linha),
  });

  /** The staff, and whoever manages one of the person's groups. */
  const cuidaDe = (quem: PessoaDemo, pessoa: PessoaDemo) =>
    daEquipe(quem) || gruposDe(dados, pessoa).some((grupo) => gerencia(dados, quem, grupo));

  // Three conditions for changing someone's links: the same institution, switch 47 on, and being
  // staff or managing one of their groups. The helpers in `pares` compare people by identity, so
  // pass on the object returned here, not a copy.
  function editavel(quem: PessoaDemo, id: unknown) {
    const pessoa = daInstituicao(dados, quem, id);
    if (!ligada(dados, quem, 47) || !cuidaDe(quem, pessoa))
      throw new Recusa('Você não possui acesso a essa funcionalidade');
    return pessoa;
  }

  // Looks only among the links of a person the caller was cleared for, so the id of somebody
  // else's link is refused.
  function vinculoDe(pessoa: PessoaDemo, id: unknown) {
    const par = [...discipuladoresDe(dados, pessoa), ...discipulosDe(dados, pessoa)].find(({ mda }) => mda.id === id);
    if (!par) throw new Recusa('Vínculo não encontrado');
    return par.mda;
  }

  api.get('/mda', ({ pessoa: quem }) => vinculos(quem));
  api.get('/mda/get-encontro-tipo', () => tipos);
  api.get('/mda/tipo-ocorrencia', () => ocorrencias);

  api.get('/mda/get-by-id-pessoa/:id', ({ pessoa: quem, params }) => {
    const pessoa = daInstituicao(dados, quem, params['id']);
    // Seeing the links asks for less than `editavel`: no switch, and the right to edit the person
    // is enough.
    if (!podeEditar(quem, pessoa) && !cuidaDe(quem, pessoa))
      throw new Recusa('Você não tem permissão para ver esta pessoa');
    return vinculos(pessoa);
  });

  // After the paths that it would take for an id.
  api.get('/mda/:id', ({ pessoa: quem, params }): MdaDetalhes => {
    const { mda, discipulador, discipulo, conduz } = acharPar(dados, quem, params['id']);
    // The page shows the other one of the pair. Staff come in on the mentor's side, so they see
    // the disciple.
    const { nome, foto, contato, endereco } = conduz ? discipulo : discipulador;
    const { id, created_at, idMdaTipo, frequenciaDias } = mda;
    // Used only when there is no formatted address. Empty parts are dropped, so no stray commas
    // remain.
    const rua = [endereco.logradouro, endereco.numero, endereco.bairro, endereco.cidadeNome].filter(Boolean).join(', ');
    return {
      titulo: conduz ? 'Discípulo' : 'Discipulador',
      discipulador: conduz,
      pessoa: { nome, foto },
      email: contato.email,
      telefone: contato.telCelular ? `${contato.ddiTelCelular} ${contato.telCelular}` : '',
      endereco: (endereco.formatado ?? rua).toUpperCase(),
      dadosMDA: { id, created_at, idMdaTipo, frequenciaDias, proximoEncontro: proximoEncontro(dados, mda) },
      ultimosEncontros: ultimosEncontros(dados, mda),
    };
  });

  api.post('/mda/solicitacao', ({ pessoa: quem }) => {
    if (quem.isAnonimo) throw new Recusa('Necessário Login');
    // A set, so asking again changes nothing.
    dados.mdaSolicitacoes.add(quem.id);
    return { error: false };
  });

  api.post('/mda/salvar-vinculo', ({ pessoa: quem, body }) => {
    const pessoa = editavel(quem, body.pessoaA?.id);
    // The caller must be in charge of the first person; for the second, the same institution is
    // enough.
    const outra = daInstituicao(dados, quem, body.pessoaB?.id);
    if (!['DISCIPULO', 'DISCIPULADOR'].includes(body.vinculo)) throw new Recusa('A vinculo deve ser informado');
    const tipo = tipos.find(({ id }) => id === body.idMdaTipo);
    // Types 1 and 2 need the four digits, the weekday and the frequency together. Type 3, or no
    // known type, passes without them.
    if (tipo?.hasHorario === '1' && !(/^\d{4}$/.test(body.horarioInicio) && body.diaSemana && body.frequenciaDias))
      throw new Recusa('O horário inicial deve ser informado');
    // The date is checked while this is built, before either path below writes.
    const valores = {
      created_at: `${exigirDia(body.data)} 00:00:00`,
      observacao: body.observacao || null,
      idMdaTipo: tipo ? Number(tipo.id) : null,
      diaSemana: body.diaSemana ?? null,
      horarioInicio: body.horarioInicio ?? '',
      frequenciaDias: body.frequenciaDias ?? null,
    };
    // Editing replaces these values alone: the two people and their roles stay as they were,
    // whatever the form says.
    if (body.id) {
      Object.assign(vinculoDe(pessoa, body.id), valores);
      return vinculos(pessoa);
    }
    // `vinculo` tells what the second person is to the first: with DISCIPULO, the first one
    // becomes the mentor.
    const [discipulador, discipulo] = body.vinculo === 'DISCIPULO' ? [pessoa, outra] : [outra, pessoa];
    if (pessoa === outra) throw new Recusa('Escolha outra pessoa');
    // Only the same direction counts as a duplicate, so two people may each be the other's mentor.
    if (discipulosDe(dados, discipulador).some((par) => par.discipulo === discipulo))
      throw new Recusa('Este vínculo já existe');
    incluir(dados.mdas, { ...valores, idDiscipulador: discipulador.id, idDiscipulo: discipulo.id });
    // Getting a mentor settles the request. Becoming one does not.
    dados.mdaSolicitacoes.delete(discipulo.id);
    return vinculos(pessoa);
  });

  api.post('/mda/excluir-vinculo', ({ pessoa: quem, body }) => {
    const pessoa = editavel(quem, body.idPessoa);
    const mda = vinculoDe(pessoa, body.id);
    // The meetings and the history go with the link, or they would point to nothing. The lists are
    // replaced, not emptied, so nobody may hold on to an old one.
    dados.mdas = dados.mdas.filter((outro) => outro !== mda);
    dados.mdaEncontros = dados.mdaEncontros.filter(({ idMda }) => idMda !== mda.id);
    dados.mdaHistoricos = dados.mdaHistoricos.filter(({ idMda }) => idMda !== mda.id);
    return vinculos(pessoa);
  });

  encontros(api, dados);
}
