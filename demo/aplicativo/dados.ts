// The home screens that the institutions arranged, for their members and for anonymous visitors.
import type { ItemLayout, Layout } from '../../src/app/services/aplicativo.ts';
import { categorias, type NoticiaDemo } from '../noticia/dados.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';

/**
 * Spread first in the button helpers below, so that each helper, destination or single button can
 * replace any of it.
 */
const texto = { font_color: '#ffffff', font_size: 16, font_weight: 600 };

/** A page of the application by its name. */
const pagina = (label: string, nome: string, params: object | null = null): Partial<ItemLayout> => ({
  label,
  target: 'internal',
  target_url: nome,
  target_url_params: JSON.stringify(params),
});
/**
 * For what lies outside the application's own pages: the address goes in `target_url` as it is,
 * with no parameters, and the caller chooses how it opens.
 */
const fora = (label: string, target: '_system' | '_blank' | '_zanthe', url: string): Partial<ItemLayout> => ({
  label,
  target,
  target_url: url,
});

/**
 * Takes no destination and doesn't start from `texto`, so it has only the style given here.
 */
const titulo = (label: string, cor = '#ffffff'): ItemLayout => ({
  tipo_botao: '7',
  label,
  font_color: cor,
  font_size: 22,
});

/**
 * The spreads go from general to particular, each winning over the one before: `texto`, these
 * defaults, the destination, then `mais`. A `font_size` of 22 in `mais` thus replaces the 16 of
 * `texto`. There is no default `tamanho`, so each call gives its own. `image` is the name without
 * its ending, as '.svg' is added here.
 */
const foto = (image: string, destino: Partial<ItemLayout>, mais: Partial<ItemLayout> = {}): ItemLayout => ({
  ...texto,
  tipo_botao: '1',
  image: `${image}.svg`,
  mostrar_label: 1,
  margem: 1,
  font_align: 'left',
  negrito: 3,
  degrade_inicio: 'rgba(30,20,70,0)',
  degrade_fim: 'rgba(30,20,70,.75)',
  ...destino,
  ...mais,
});

/**
 * `cor` colours the icon's background, not the label, which stays white unless `mais` changes it.
 * The size 13 stands after `texto` and so replaces its 16. `tamanho` is 1 unless `mais` says
 * otherwise.
 */
const icone = (
  icon: string,
  cor: string,
  destino: Partial<ItemLayout>,
  mais: Partial<ItemLayout> = {},
): ItemLayout => ({
  ...texto,
  tipo_botao: '2',
  tamanho: 1,
  margem: 1,
  icon,
  icon_size: 28,
  icon_backcolor: cor,
  font_size: 13,
  ...destino,
  ...mais,
});

/**
 * There is no icon here, yet the button's colour still travels in `icon_backcolor`. Light colours
 * need a dark `font_color` in `mais`, since `texto` makes the label white.
 */
const escrito = (cor: string, destino: Partial<ItemLayout>, mais: Partial<ItemLayout> = {}): ItemLayout => ({
  ...texto,
  tipo_botao: '4',
  tamanho: 1,
  margem: 1,
  font_align: 'center',
  negrito: 3,
  icon_backcolor: cor,
  ...destino,
  ...mais,
});

/** Side by side: each knows its place. */
const juntos = (...itens: ItemLayout[]) => itens.map((item, i) => ({ ...item, ordem: i + 1 }));

/** `portal`: where the platform's own web pages lie. */
export function criarLayouts(noticias: NoticiaDemo[], portal: string, pessoa?: PessoaDemo) {
  // Without a person the three values are undefined, and `JSON.stringify` in `pagina` leaves such
  // keys out, so the parameters become '{}'.
  const qrcode = { idPessoa: pessoa?.id, nome: pessoa?.nome, idInstituicao: pessoa?.idInstituicao };
  // Belongs to person 1, so the button that uses it is added for that person alone.
  const inscricao = { idEvento: 3, idInscricao: 1 };
  // Puts a category's news inside the layout itself, cut down to the four fields copied here. The
  // name must be one in `categorias`, since an unknown one throws when its id is read; a category
  // without news gives an empty list.
  const categoria = (nome: string) => ({
    id: categorias.find(({ categoria }) => categoria === nome)!.id,
    categoria: nome,
    noticias: noticias
      .filter((noticia) => noticia.categoria === nome)
      .map(({ id, titulo, subtitulo, imagemApp }) => ({ id, titulo, subtitulo, imagemApp })),
  });

  // The same row objects stand in both `vidaNova` and `visitante`, so changing them for one would
  // change the other. The third button spells out its destination because it opens chosen
  // categories and not a page, which `pagina` can't express.
  const leituras = juntos(
    icone('mug-hot', '#20806f', pagina('Devocional', 'NoticiaCategoriaPage', { idCategoria: 3 })),
    icone('star', '#3f74ab', pagina('Favoritas', 'NoticiaFavoritaPage')),
    icone('hand-holding-heart', '#a64d79', {
      label: 'Ação Social',
      target: 'internal_categoria',
      categorias_selecionadas: ['2'],
    }),
  );

  // Each tab holds rows, and each row is an array of buttons, even when it has just one. Buttons
  // that depend on the person are spread in from an array that is empty for everyone else, so
  // `juntos` numbers what is left without gaps: with the follow-up permission that row has places
  // 1 and 2, without it only place 1. The tabs and rows for leaders and staff are pushed further
  // down, once this object exists.
  const vidaNova: Layout = {
    tipo_barra_acao: 2,
    novo_contribua: 1,
    tabs: [
      {
        label: 'Início',
        background: 2,
        image: 'fundo-vida-nova.svg',
        degrade_inicio: 'rgba(43,36,102,.2)',
        degrade_fim: 'rgba(43,36,102,.75)',
        margem: '1',
        linhas: [
          [{ tipo_botao: '3', font_color: '#ffffff', font_size: 21, font_weight: 700 }],
          juntos(
            icone('envelope-open-text', '#c4522f', pagina('Mensagens', 'MensagemPage')),
            icone('hands-praying', '#a64d79', pagina('Oração', 'OracaoPage')),
            icone('newspaper', '#20806f', pagina('Notícias', 'NoticiaPage')),
          ),
          juntos(
            foto('grupo-casa', pagina('Meus grupos', 'GrupoPage', { tipo: '1' }), { tamanho: 1 }),
            foto('festa-agenda', pagina('Agenda', 'EventoPage'), { tamanho: 1 }),
          ),
          [
            foto('oferta-contribua', pagina('Contribua', 'ContribuaPage'), {
              tamanho: 2,
              font_align: 'center-left',
              font_size: 22,
              degrade_inicio: 'rgba(58,35,110,.55)',
              degrade_fim: 'rgba(58,35,110,.55)',
            }),
          ],
          [
            {
              ...texto,
              tipo_botao: '6',
              tipo_layout: 1,
              mostrar_titulo: 1,
              idNoticiaCategoria: 1,
              categoria: categoria('Comunidade'),
            },
          ],
          juntos(
            escrito('#f0a95a', pagina('Meu QR Code', 'QrcodePage', qrcode), { font_color: '#33235c' }),
            escrito('#ffd88a', pagina('Fale com a igreja', 'SolicitacaoPage'), { font_color: '#33235c' }),
          ),
        ],
      },
      {
        label: 'Comunidade',
        background: 4,
        degrade_inicio: 'rgba(43,36,102,.55)',
        degrade_fim: 'rgba(60,20,70,.85)',
        margem: '1',
        linhas: [
          [titulo('Caminhando juntos')],
          [foto('oracao-testemunhos', pagina('Mural de oração', 'TestemunhoPage'), { tamanho: 3, font_size: 24 })],
          juntos(
            icone('church', '#3a2f8f', pagina('Cultos', 'CultoPage')),
            icone('seedling', '#20806f', pagina('Ministérios', 'GrupoPage', { tipo: '2' })),
            icone('location-dot', '#a64d79', pagina('Perto de mim', 'GrupoProximoPage')),
          ),
          juntos(
            icone('graduation-cap', '#8a5a1c', pagina('Escola Bíblica', 'GrupoPage', { tipo: '3' })),
            icone('chalkboard-user', '#3f74ab', pagina('Cursos', 'EventoPage', { tipo: '2' })),
            icone('shoe-prints', '#20806f', pagina('Discipulado', 'MdaPage')),
          ),
          juntos(
            icone('cake-candles', '#c4522f', pagina('Aniversários', 'AniversariantesPage')),
            icone('address-book', '#3a2f8f', pagina('Contatos', 'PessoasContatoProfissaoPage')),
            icone('square-poll-vertical', '#3f74ab', pagina('Enquetes', 'EnqueteListaPage')),
          ),
          juntos(
            icone('children', '#c4522f', pagina('Ovelhinhas', 'OvelhinhasPage'), { tamanho: 2 }),
            ...(pessoa?.conta?.perm['ACOMPANHAMENTO']
              ? [icone('people-arrows', '#a64d79', pagina('Acompanhamento', 'AcompanhamentoPage'), { tamanho: 2 })]
              : []),
          ),
          [titulo('Para ler e meditar')],
          juntos(
            icone('book-bible', '#c4522f', pagina('Bíblia', 'BibliaPage')),
            icone('music', '#3a2f8f', pagina('Hinário', 'HinarioBuscaPage')),
            icone('dove', '#3f74ab', pagina('Santos do Dia', 'SantosPage')),
          ),
          leituras,
          [titulo('Só para você')],
          juntos(
            icone('child-reaching', '#3f74ab', pagina('Meus filhos', 'OvelinhasPage')),
            icone('note-sticky', '#20806f', pagina('Anotações', 'AnotacaoListPage')),
            icone('credit-card', '#8a5a1c', pagina('Meus Cartões', 'PessoaCartaoPage')),
          ),
          juntos(
            icone('sitemap', '#3a2f8f', pagina('Linhagens', 'VudurOrovazPage')),
            icone('hand-holding-heart', '#a64d79', pagina('Graças', 'PedidoPreceGracaPage')),
            // A button names one registration: this one is that of `membro`.
            ...(pessoa?.id === 1
              ? [icone('ticket', '#c4522f', pagina('Minha inscrição', 'EventoDetalhesInscricaoPage', inscricao))]
              : []),
          ),
          [titulo('Quem somos')],
          juntos(
            foto('igreja-sede', pagina('Nossa igreja', 'InstituicaoPage'), { tamanho: 1 }),
            foto('caminho-igrejas', pagina('Outras igrejas', 'MultiigrejaPage'), { tamanho: 1 }),
          ),
          [{ ...texto, tipo_botao: '5', categoria: categoria('Comunidade') }],
          [
            {
              ...texto,
              tipo_botao: '6',
              tipo_layout: 3,
              mostrar_titulo: 1,
              idNoticiaCategoria: -1,
              categoria: categoria('Devocional'),
            },
          ],
          juntos(
            escrito('#ffd88a', fora('Nossa história', '_zanthe', `${portal}/frontend/historia`), {
              font_color: '#33235c',
            }),
            escrito('#f7b094', fora('Nosso site', '_system', `${portal}/frontend/historia`), { font_color: '#33235c' }),
          ),
        ],
      },
    ],
  };

  // Only leaders get this tab, added as the last one. The link to the codes swaps the ending of
  // `portal`, so an address ending in '/portal' ends in '/demo/codigos' instead; an address with
  // any other ending would stay as it is.
  if (pessoa?.conta?.lider) {
    vidaNova.tabs?.push({
      label: 'Equipe',
      background: 1,
      degrade_inicio: '#2b2466',
      degrade_fim: '#4a3a8f',
      margem: '1',
      linhas: [
        [titulo('Para quem serve')],
        juntos(
          icone('users', '#3f74ab', pagina('Pessoas', 'PessoaPage')),
          // For the group that both the leader and the staff manage.
          icone(
            'user-plus',
            '#c4522f',
            pagina('Novo visitante', 'GrupoGerenciarVisitantesAddVisitantePage', { idGrupo: 1 }),
          ),
          icone('qrcode', '#20806f', fora('Códigos', '_system', portal.replace(/portal$/, 'demo/codigos'))),
        ),
        juntos(
          icone('sitemap', '#20806f', pagina('Cadastrar linhagem', 'VudurOrovazCadastrarPage'), { tamanho: 2 }),
          icone('feather', '#3f74ab', pagina('Cadastrar espírito', 'VudurOrovazCadastrarEspiritoPage', { idL: 1 }), {
            tamanho: 2,
          }),
        ),
      ],
    });
  }

  // Must come after the leaders' tab is added, because the rows go to whichever tab is last:
  // 'Equipe' when this account also leads, otherwise 'Comunidade'.
  if (pessoa?.conta?.login === 'equipe') {
    // Carries a whole assessment, not just ids; `pagina` turns the nested object into JSON text
    // along with the rest.
    const aula = { idEvento: 5, idEncontro: 13, isEnsino: true, avaliacao: { id: 130, nota: 10 } };
    // The optional steps are there because the `Layout` type lets `tabs` and `linhas` be absent.
    // One push adds two rows, the heading and the buttons under it.
    vidaNova.tabs
      ?.at(-1)
      ?.linhas?.push(
        [titulo('Eventos e cursos')],
        juntos(
          icone('id-badge', '#c4522f', pagina('Recepção', 'EventoGerenciarPage', { idEvento: 11 })),
          icone(
            'list-check',
            '#20806f',
            pagina('Chamada', 'EventoGerenciarPresencaPage', { idEvento: 11, idEncontro: 26, isEnsino: false }),
          ),
          icone('star', '#3f74ab', pagina('Avaliar', 'EventoGerenciarAvaliacaoPage', aula)),
        ),
      );
  }

  // Passed as `mais`, so it wins over the white of `texto`, which would be hard to read on this
  // layout's light colours.
  const escuro = { font_color: '#1d2b2f' };
  // Makes a full row of two buttons in places 1 and 2. The colours go by position, so rows made
  // with it line up in two even columns.
  const par = (um: Partial<ItemLayout>, outro: Partial<ItemLayout>) =>
    juntos(escrito('#ffe2a0', um, escuro), escrito('#f7b094', outro, escuro));
  // Only the QR code's parameters depend on the person. The additions for leaders and staff go to
  // `vidaNova` alone, so this layout has the same single tab for everyone.
  const camino: Layout = {
    tipo_barra_acao: 1,
    novo_contribua: 0,
    tabs: [
      {
        label: 'Inicio',
        background: 3,
        degrade_inicio: 'rgba(15,60,70,.35)',
        degrade_fim: 'rgba(15,60,70,.9)',
        margem: '1',
        linhas: [
          [titulo('¡Qué bueno verte!')],
          [{ tipo_botao: '3', font_color: '#ffffff', font_size: 20, font_weight: 700 }],
          juntos(
            icone('comments', '#e9a23b', pagina('Mensajes', 'MensagemPage'), escuro),
            icone('people-roof', '#ffe2a0', pagina('Mi célula', 'GrupoPage', { tipo: '1' }), escuro),
            icone('calendar-day', '#f7b094', pagina('Encuentros', 'EventoPage'), escuro),
          ),
          juntos(
            icone('hands-praying', '#f7b094', pagina('Intercesión', 'OracaoPage'), escuro),
            icone('heart', '#e9a23b', pagina('Testimonios', 'TestemunhoPage'), escuro),
            icone('music', '#ffe2a0', pagina('Cantos', 'HinarioBuscaPage'), escuro),
          ),
          [foto('oferta-camino', pagina('Ofrenda', 'ContribuaPage'), { tamanho: 3, font_size: 24 })],
          par(pagina('Celebraciones', 'CultoPage'), pagina('Mi iglesia', 'InstituicaoPage')),
          par(pagina('Servicios', 'GrupoPage', { tipo: '2' }), pagina('Escuelas', 'EventoPage', { tipo: '2' })),
          par(pagina('Cerca de mí', 'GrupoProximoPage'), pagina('Mentoría', 'MdaPage')),
          par(pagina('Corderitos', 'OvelhinhasPage'), pagina('Mis hijos', 'OvelinhasPage')),
          par(pagina('Cumpleaños', 'AniversariantesPage'), pagina('Contactos', 'PessoasContatoProfissaoPage')),
          par(pagina('Encuestas', 'EnqueteListaPage'), pagina('Mis ofrendas', 'ContribuicoesPage')),
          [escrito('#ffffff', pagina('Mi código QR', 'QrcodePage', qrcode), { tamanho: 2, font_color: '#1f6f6c' })],
        ],
      },
    ],
  };

  // Takes nothing from `pessoa`, so it comes out the same with or without one. Its buttons lead to
  // general pages and leave out personal ones such as messages, notes and the QR code.
  const visitante: Layout = {
    tipo_barra_acao: 0,
    novo_contribua: 1,
    tabs: [
      {
        label: 'Início',
        background: 1,
        degrade_inicio: '#4a3a8f',
        degrade_fim: '#c9637a',
        barra_acao: '1',
        barra_acao_cor: '#ffe2a0',
        margem: '1',
        linhas: [
          [titulo('Que bom ter você por aqui!')],
          [{ tipo_botao: '3', font_color: '#ffffff', font_size: 21, font_weight: 700 }],
          juntos(
            icone('newspaper', '#c4522f', pagina('Notícias', 'NoticiaPage')),
            icone('calendar-days', '#a64d79', pagina('Agenda', 'EventoPage')),
            icone('people-group', '#20806f', pagina('Grupos', 'GrupoPage', { tipo: '1' })),
          ),
          juntos(
            foto('oracao-visita', pagina('Mural de oração', 'TestemunhoPage'), { tamanho: 1 }),
            foto('oferta-visita', pagina('Contribua', 'ContribuaPage'), { tamanho: 1 }),
          ),
          leituras,
          [{ ...texto, tipo_botao: '6', tipo_layout: 2, idNoticiaCategoria: 1, categoria: categoria('Comunidade') }],
          [
            escrito('#ffd88a', fora('Nossa história', '_zanthe', `${portal}/frontend/historia`), {
              tamanho: 2,
              font_color: '#33235c',
            }),
          ],
        ],
      },
    ],
  };

  // All three are returned whoever asks, and the caller picks one. The personal parts of
  // `vidaNova` are already settled by `pessoa`, so a result shouldn't be kept for someone else.
  return { vidaNova, camino, visitante };
}
