// Who joins and leaves a group: its members, their roles, leave requests and transfers.
import { mesmoId } from '../../src/app/base/values.ts';
import type { RespostaRegra } from '../../src/app/services/grupo.ts';
import { type Api, paginar, Recusa, simples } from '../api.ts';
import { dia } from '../datas.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import { visitante } from '../pessoa/direitos.ts';
import type { Dados } from '../platform.ts';
import { incluir } from '../tabelas.ts';
import { acharGrupo, gerencia, grupoGerenciado, grupoVisivel, participacao } from './direitos.ts';
import { doGrupo, participantes } from './linhas.ts';
import { cargos, type GrupoDemo } from './tipos.ts';

/**
 * Manages who belongs to a group: listing members, adding them, changing their role and portal
 * access, taking them out and moving them elsewhere. regra decides whether a person may join and
 * returns a refusal as a value, while missing people or rights throw. New memberships go through
 * entrar and departures through sair, both on dados.gruposParticipantes. A transfer takes two
 * calls in order: remover-participante-grupo takes the person out and leaves a note in emTransito,
 * and get-migra-participante uses up that note to let them in.
 */
const ocorrencias = ['Mudança de cidade', 'Mudança de horário', 'Pedido do participante', 'Ausência prolongada'];

/** A person of the caller's institution or of another under the same head office. */
export function daSede({ pessoas, instituicoes }: Dados, quem: PessoaDemo, id: unknown) {
  // Head offices are compared, not institutions, so a person from a sister institution is found as
  // well.
  const sede = ({ idInstituicao }: PessoaDemo) => instituicoes.find((uma) => uma.id === idInstituicao)?.idSede;
  const pessoa = pessoas.find((uma) => uma.id === Number(id) && sede(uma) === sede(quem));
  if (!pessoa) throw new Recusa('Pessoa não encontrada');
  return pessoa;
}

/** A rule says no without an error. */
export const negar = (message: string): RespostaRegra => ({ status: false, message });

export function membros(api: Api, dados: Dados) {
  /** Who has been taken out of a group and awaits being taken into another, by the same leader. */
  const emTransito = new Set<string>();
  // Builds the note's key from ids in the order caller, person, new group, such as '7,12,3'. Both
  // steps of a transfer must pass them in that order, and the comma keeps 1 and 23 apart from 12
  // and 3.
  const transito = (...partes: { id: number }[]) => partes.map(({ id }) => id).join();

  function regra(pessoa: PessoaDemo, grupo: GrupoDemo): RespostaRegra {
    if (participacao(dados, pessoa, grupo)) return negar('Esta pessoa já participa deste grupo');
    if (visitante(pessoa)) return negar('Um visitante precisa ser migrado antes de participar');
    // Members alone count towards the limit, not visitors, and a null limit is read as infinite.
    // "Casa dos D'Ávila" starts with four members and a limit of 4, so 4 >= 4 refuses a fifth.
    const lotado = doGrupo(dados.gruposParticipantes, grupo).length >= (grupo.limitePessoas ?? Infinity);
    return lotado ? negar('Este grupo atingiu o limite de participantes') : { status: true, message: null };
  }

  // Checks nothing itself. Callers run regra first, or a person could be entered twice. The
  // newcomer starts without a role or portal access.
  function entrar({ id: idPessoa }: PessoaDemo, { id: idGrupo }: GrupoDemo) {
    const vinculo = { idGrupo, idPessoa, idGrupoCargo: null, permissaoPortal: false, dataEntrada: dia() };
    return incluir(dados.gruposParticipantes, vinculo);
  }

  function membro(quem: PessoaDemo, idGrupo: unknown, idPessoa: unknown) {
    // The person is looked up before the right over the group is checked, so an unknown person is
    // the first thing reported. The row returned is the stored one, not a copy.
    const vinculo = participacao(dados, daSede(dados, quem, idPessoa), grupoGerenciado(dados, quem, idGrupo));
    if (!vinculo) throw new Recusa('Participante não encontrado');
    return vinculo;
  }

  function sair(quem: PessoaDemo, idGrupo: unknown, idPessoa: unknown) {
    // indexOf finds the row by identity. membro throws when there is no membership, so -1 never
    // reaches splice, where it would take out the last row of the table.
    dados.gruposParticipantes.splice(dados.gruposParticipantes.indexOf(membro(quem, idGrupo, idPessoa)), 1);
  }

  api.antiga.get('/grupo/:id/participantes', ({ pessoa: quem, params }) => ({
    participantes: participantes(dados, grupoVisivel(dados, quem, params['id'])),
  }));

  const opcao = ({ id, nome }: { id: number; nome: string }) => ({ id, nome });
  api.get('/grupo-cargo', () => cargos.map(opcao));
  api.post('/grupo-cargo/get-by-tipo', ({ body }) => cargos.filter(({ tipo }) => mesmoId(tipo, body.tipo)).map(opcao));

  api.post('/grupo/check-pessoa', ({ pessoa: quem, body }) => {
    const grupo = grupoGerenciado(dados, quem, body.idGrupo);
    const pessoa = daSede(dados, quem, body.idPessoa);
    // Reports whether the person is already a member of another group of the same kind. It is an
    // answer for the caller to weigh: regra does not look at other groups.
    return dados.grupos.some(
      (outro) => outro !== grupo && outro.tipo === grupo.tipo && participacao(dados, pessoa, outro),
    );
  });

  api.post('/grupo/:id/participante-regra', ({ pessoa: quem, params, body }): RespostaRegra => {
    const grupo = grupoGerenciado(dados, quem, params['id']);
    const pessoa = daSede(dados, quem, body.idPessoa);
    // The role has to belong to the group's kind. An empty idGrupoCargo passes the next test and
    // means no role.
    const cargo = cargos.find(({ id, tipo }) => id === body.idGrupoCargo && tipo === grupo.tipo);
    if (body.idGrupoCargo && !cargo) throw new Recusa('Função não encontrada');
    const antigo = participacao(dados, pessoa, grupo);
    // One operation both adds and edits. The rule is put to newcomers alone, since it would refuse
    // an existing member for already taking part.
    if (!antigo && !regra(pessoa, grupo).status) return regra(pessoa, grupo);
    const vinculo = antigo ?? entrar(pessoa, grupo);
    // Testing for the key tells a field left out from one sent as null: the first keeps the
    // current role, the second clears it.
    if ('idGrupoCargo' in body) vinculo.idGrupoCargo = cargo?.id ?? null;
    if ('permissaoPortal' in body) vinculo.permissaoPortal = mesmoId(body.permissaoPortal, 1);
    return { status: true };
  });

  api.delete('/grupo/:id/participante/:idPessoa', ({ pessoa: quem, params }) =>
    sair(quem, params['id'], params['idPessoa']),
  );

  api.get('/grupo/get-tipo-ocorrencias', () => ocorrencias.map((nome) => ({ nome })));

  api.post('/grupo/solicitacao-desligamento', ({ pessoa: quem, body }) => {
    const { id: idGrupo } = grupoGerenciado(dados, quem, body.idGrupo);
    const { id: idPessoa } = daSede(dados, quem, body.idParticipante);
    // The occurrence must match one of the texts that get-tipo-ocorrencias hands out, and the note
    // can't be empty. The membership itself is left as it was.
    if (!body.tipo?.anotacao || !ocorrencias.includes(body.tipo.ocorrencias)) throw new Recusa('Campo Obrigatório');
    // Only the portal reads it.
    return { idGrupo, idPessoa };
  });

  api.get('/grupo/buscar-todos-grupos', (pedido) => {
    const { idGrupo, tipo, filtro } = pedido.query;
    const atual = grupoGerenciado(dados, pedido.pessoa, idGrupo);
    // Offers the other active groups of the same institution as destinations. The caller has to
    // manage the current group but not the ones listed.
    const outros = dados.grupos
      .filter((um) => um !== atual && um.idInstituicao === atual.idInstituicao && um.idStatus === 1)
      .filter((um) => mesmoId(um.tipo, tipo) && simples(um.nome).includes(simples(filtro)))
      .sort((a, b) => a.nome.localeCompare(b.nome));
    return paginar(pedido, outros).map(opcao);
  });

  api.get('/grupo/get-valida-regra', ({ pessoa: quem, query }) => {
    // The destination may belong to another leader, so managing some group is enough to ask about
    // it.
    if (!dados.grupos.some((grupo) => gerencia(dados, quem, grupo)))
      throw new Recusa('Você não tem permissão para gerenciar este grupo');
    return regra(daSede(dados, quem, query['idParticipante']), acharGrupo(dados, quem, query['idGrupo']));
  });

  api.get('/grupo/remover-participante-grupo', ({ pessoa: quem, query }) => {
    // The destination is looked up before the removal, so an unknown one throws while the person
    // is still a member of the old group.
    const novo = acharGrupo(dados, quem, query['idNovo']);
    sair(quem, query['id'], query['idPessoa']);
    // Noted after sair has succeeded, which requires that the caller manage the group being left.
    emTransito.add(transito(quem, daSede(dados, quem, query['idPessoa']), novo));
    return true;
  });

  api.get('/grupo/get-migra-participante', ({ pessoa: quem, query }) => {
    const grupo = acharGrupo(dados, quem, query['idGrupo']);
    const pessoa = daSede(dados, quem, query['idParticipante']);
    // The rule comes before the note is used up, so a refusal by a full group leaves the transfer
    // open for another try.
    const { status, message } = regra(pessoa, grupo);
    if (!status) throw new Recusa(message!);
    // delete returns false when there was no note and otherwise removes it, so one removal allows
    // one entry, by the same caller and into the group named then.
    if (!emTransito.delete(transito(quem, pessoa, grupo)))
      throw new Recusa('Você não tem permissão para gerenciar este grupo');
    entrar(pessoa, grupo);
    return true;
  });
}
