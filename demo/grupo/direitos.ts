// Who takes part in what, and who leads what.
import { Recusa } from '../api.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';
import { caminho } from './dados.ts';
import type { GrupoDemo, Vinculo } from './tipos.ts';

const de = (quem: PessoaDemo, grupo: GrupoDemo) => (vinculo: Vinculo) =>
  vinculo.idGrupo === grupo.id && vinculo.idPessoa === quem.id;

/** The person's membership of a group, if they have one. */
export const participacao = (dados: Dados, quem: PessoaDemo, grupo: GrupoDemo) =>
  dados.gruposParticipantes.find(de(quem, grupo));

/** The groups that a person is a member or a visitor of: of one kind, or of all. */
export function gruposDe(dados: Dados, quem: PessoaDemo, tipo?: number) {
  const vinculos = [...dados.gruposParticipantes, ...dados.gruposVisitantes];
  return dados.grupos.filter((grupo) => (tipo ?? grupo.tipo) === grupo.tipo && vinculos.some(de(quem, grupo)));
}

/** The group's own leaders. */
export const lidera = (dados: Dados, quem: PessoaDemo, grupo: GrupoDemo) =>
  Boolean(participacao(dados, quem, grupo)?.permissaoPortal);

/** Whoever is in charge of that node of the network or of one above it. */
export const supervisiona = (dados: Dados, quem: PessoaDemo, idRede: number | null) =>
  caminho(dados.redes, idRede).some(({ responsaveis }) => responsaveis.includes(quem.id));

export const gerencia = (dados: Dados, quem: PessoaDemo, grupo: GrupoDemo) =>
  lidera(dados, quem, grupo) || supervisiona(dados, quem, grupo.idGrupoHierarquia);

/** A group of the caller's institution, whatever the caller may see of it. */
export function acharGrupo(dados: Dados, quem: PessoaDemo, id: unknown) {
  const grupo = dados.grupos.find((um) => um.id === Number(id) && um.idInstituicao === quem.idInstituicao);
  if (!grupo || quem.isAnonimo) throw new Recusa('Grupo não encontrado');
  return grupo;
}

/** A group that the caller takes part in or manages. */
export function grupoVisivel(dados: Dados, quem: PessoaDemo, id: unknown) {
  const grupo = acharGrupo(dados, quem, id);
  if (!gerencia(dados, quem, grupo) && !gruposDe(dados, quem).includes(grupo))
    throw new Recusa('Você não participa deste grupo');
  return grupo;
}

/** A group that the caller manages. */
export function grupoGerenciado(dados: Dados, quem: PessoaDemo, id: unknown) {
  const grupo = acharGrupo(dados, quem, id);
  if (!gerencia(dados, quem, grupo)) throw new Recusa('Você não tem permissão para gerenciar este grupo');
  return grupo;
}

/** A meeting and its group, which the caller has to manage unless `direito` asks for less. */
export function acharReuniao(dados: Dados, quem: PessoaDemo, id: unknown, direito = grupoGerenciado) {
  const reuniao = dados.reunioes.find((uma) => uma.id === Number(id));
  if (!reuniao) throw new Recusa('Reunião não encontrada');
  return { reuniao, grupo: direito(dados, quem, reuniao.idGrupo) };
}
