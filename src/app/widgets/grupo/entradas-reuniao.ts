import camera from 'ionicons/camera.svg';
import checkbox from 'ionicons/checkbox.svg';
import checkmarkCircle from 'ionicons/checkmark-circle.svg';
import documentText from 'ionicons/document-text.svg';
import list from 'ionicons/list.svg';
import pencil from 'ionicons/pencil.svg';
import people from 'ionicons/people.svg';
import person from 'ionicons/person.svg';
import type { Id } from '../../base/values';
import type { PageName } from '../../screen/screen';
import type { UserProvider } from '../../services/user';

export interface ReuniaoAberta {
  idGrupo: Id;
  idReuniao: Id;
}

/** Something that a leader does with a meeting. */
export interface EntradaReuniao {
  icone: string;
  rotulo: string;
  /** Its label where the meeting may only be viewed; without one it doesn't show there. */
  leitura?: { rotulo: string };
  /** The switch that hides it. */
  esconde: number;
  /** The editor of the agenda is opened through `editorDePauta`. */
  pagina: PageName;
  /** Its page's parameters, where `idReuniao` alone won't do. */
  parametros?: (reuniao: ReuniaoAberta) => object;
}

const todas: EntradaReuniao[] = [
  { icone: documentText, rotulo: 'Editar Pauta', leitura: { rotulo: 'Pauta' }, esconde: 107, pagina: 'EditorHtmlPage' },
  {
    icone: pencil,
    rotulo: 'Editar Reunião',
    leitura: { rotulo: 'Reunião' },
    esconde: 107,
    pagina: 'GrupoAddReuniaoPage',
    parametros: ({ idGrupo, idReuniao }) => ({ idGrupo, idReuniao }),
  },
  {
    icone: people,
    rotulo: 'Presença Participantes',
    leitura: { rotulo: 'Participantes' },
    esconde: 172,
    pagina: 'GrupoParticipantesPresencaPage',
  },
  {
    icone: checkbox,
    rotulo: 'Presença Visitantes',
    leitura: { rotulo: 'Visitantes' },
    esconde: 167,
    pagina: 'GrupoVisitantesPresencaPage',
  },
  {
    icone: person,
    rotulo: 'Visitantes Esporádicos',
    leitura: { rotulo: 'Visitantes Esporádicos' },
    esconde: 168,
    pagina: 'GrupoGerenciarEsporadicoPage',
  },
  {
    icone: list,
    rotulo: 'Observação da Reunião',
    leitura: { rotulo: 'Observação da Reunião' },
    esconde: 174,
    pagina: 'GrupoResumoPage',
  },
  {
    icone: camera,
    rotulo: 'Fotos da Reunião',
    leitura: { rotulo: 'Fotos da Reunião' },
    esconde: 169,
    pagina: 'GrupoAdmImagemPage',
    // That page's name for the meeting.
    parametros: ({ idReuniao }) => ({ idGrupo: idReuniao }),
  },
  { icone: checkmarkCircle, rotulo: 'Check-in e Check-out', esconde: 170, pagina: 'GrupoCheckListaPage' },
];

/** The entries that show, with their labels. `resumoData`: the time for the meeting's summary has come. */
export function entradasDaReuniao(usuario: Pick<UserProvider, 'hasConfig'>, resumoData: boolean, readOnly = false) {
  return todas
    .filter(({ esconde, pagina }) => !usuario.hasConfig(esconde) && (resumoData || pagina !== 'GrupoResumoPage'))
    .flatMap((entrada) => (readOnly ? (entrada.leitura ? { ...entrada, ...entrada.leitura } : []) : entrada));
}

export function parametrosDe({ parametros }: EntradaReuniao, reuniao: ReuniaoAberta) {
  return parametros?.(reuniao) ?? { idReuniao: reuniao.idReuniao };
}
