// What a person sees of a group, and where the attendance leads.
import { rowsOf } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import type { PageName } from '../../screen/screen';
import type { GrupoDetalhes } from '../../services/grupo';
import { tipoDeGrupo } from '../../services/grupo-tipo';
import type { UserProvider } from '../../services/user';

type Chaves = Pick<UserProvider, 'hasConfig'>;

export interface Visao {
  grupo: Pick<GrupoDetalhes, 'permissaoEditar' | 'permissaoFeedback' | 'presencaConfirmada' | 'proximaReuniao'>;
  tipo: Id | undefined;
  /** Came through the network tree. */
  admin: boolean;
  usuario: Chaves;
}

export function partes({ grupo, tipo, admin, usuario }: Visao) {
  const ligada = (...chaves: number[]) => chaves.some((chave) => usuario.hasConfig(chave));
  const respondeu = (...valores: number[]) => valores.some((valor) => mesmoId(grupo.presencaConfirmada, valor));
  const reuniao = grupo.proximaReuniao;
  const lider = Boolean(grupo.permissaoEditar);
  const gerenciar = lider || admin;
  const temVisitantes = ligada(119, 120, 121, 125);
  const { mostraCaixa } = tipoDeGrupo(tipo);
  return {
    lider,
    gerenciar,
    editarDados: (lider && !ligada(21)) || admin,
    editarParticipantes: gerenciar && !ligada(185),
    editarVisitantes: gerenciar && ((lider && admin) || temVisitantes),
    opcoes: gerenciar || ligada(103, 104, 105),
    marcaDiscipulado: ligada(46),
    discipulado: gerenciar && ligada(19) && ligada(46) && !instituicaoConstants.IS_CONVENCAO,

    confirmar: !respondeu(-1, 1) && !ligada(192),
    cancelar: !respondeu(-1, 0),
    pauta: Boolean(reuniao?.pauta) && (lider || !ligada(111)),
    links: rowsOf(reuniao?.links).length > 0 && (lider || !ligada(133)),

    addReuniao: !reuniao && !ligada(55),
    reunioes: !ligada(173),
    gerenciarVisitantes: temVisitantes && !ligada(179),
    caixa: Boolean(mostraCaixa && ligada(mostraCaixa)),
    graficos: !ligada(171),
    feedback: Boolean(grupo.permissaoFeedback) && ligada(76),
  };
}

/** An institution may hold the summary back until the meeting's day. */
export function resumoLiberado(reuniao: { data?: string | null } | null | undefined, usuario: Chaves, hoje: string) {
  return !usuario.hasConfig(181) || !reuniao || Boolean(reuniao.data && reuniao.data <= hoje);
}

/** The attendance, step by step. Occasional visitors are skipped by 169, not by the 168 that hides their entry. */
const passos: { pagina: PageName; pula?: number }[] = [
  { pagina: 'GrupoParticipantesPresencaPage' },
  { pagina: 'GrupoVisitantesPresencaPage', pula: 167 },
  { pagina: 'GrupoGerenciarEsporadicoPage', pula: 169 },
  { pagina: 'GrupoResumoPage', pula: 174 },
];

/** Where a page's "Próximo" leads; nowhere from the last step, nor from a page that is none. */
export function proximoPasso(de: PageName, usuario: Chaves, resumoData: boolean) {
  const atual = passos.findIndex(({ pagina }) => pagina === de);
  if (atual < 0) return undefined;
  return passos
    .slice(atual + 1)
    .find(({ pagina, pula }) => !(pula && usuario.hasConfig(pula)) && (resumoData || pagina !== 'GrupoResumoPage'))
    ?.pagina;
}
