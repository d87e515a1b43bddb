// What comes with an article: videos, recordings and links.
import type { Link } from '../../src/app/services/link.ts';
import type { Artigo } from '../../src/app/services/noticia.ts';
import { momento } from '../datas.ts';

/**
 * Taken from Artigo, so that the result can be spread straight into an article. Entries below may
 * leave fields out, and anexos fills the gaps at the end.
 */
type Anexos = Pick<Artigo, 'videoPrincipal' | 'audioPrincipal' | 'videos' | 'audios' | 'links'>;

/** By the name of the article's picture. */
export function anexos(imagem: string, origem: string): Anexos {
  // The recordings share one sound file. The id after the question mark gives each its own
  // address, so that two of them in a list can be told apart by url.
  const audio = (id: number, nome: string) => ({
    id,
    nome,
    url: `${origem}/legado/public/download/mensagem.wav?${id}`,
  });
  // The address stays under origem whatever the platform is: the name in config tells how to treat
  // the video, not where it is fetched from.
  const video = (id: number, nome: string, plataforma: string, caminho: string) => ({
    id,
    nome,
    url: `${origem}/fora/${caminho}`,
    config: { plataforma },
  });
  // A link without a path gets a null url and relies on target and config instead. The config goes
  // out as JSON text, not as an object: the 'enquete' link ends up with url null and the text
  // {"principal":"1"}. A null config stays null and isn't turned into the word "null".
  const link = (nome: string, target: string, config: object | null, caminho?: string): Link => ({
    nome,
    target,
    url: caminho ? origem + caminho : null,
    config: config && JSON.stringify(config),
  });
  // Built once because it appears twice, as the main video and as the first of the list, with the
  // same id in both places.
  const convite = video(1, 'Um convite para você', 'youtube', 'video/watch?v=convite');
  // Rebuilt on each call, since the addresses depend on origem and one date on the current day.
  // For the next celebration, 7 minus the weekday is passed to momento: 4 on a Wednesday, 7 on a
  // Sunday, so a Sunday leads to the following one and not to itself.
  const porImagem: Record<string, Anexos> = {
    'culto-domingo': {
      videoPrincipal: convite,
      audioPrincipal: audio(1, 'Casa aberta'),
      videos: [
        convite,
        video(2, 'O coral ensaiando', 'vimeo', 'vimeo/1002'),
        video(3, 'A transmissão do último domingo', 'facebook', 'facebook/vidanova/videos/1003'),
      ],
      audios: [audio(1, 'Casa aberta, parte 1: à mesa com Levi'), audio(2, 'Casa aberta, parte 2: Marta e Maria')],
      links: [
        link('Conheça a nossa história', '_blank', { principal: 1 }, '/portal/frontend/historia'),
        link('Qual horário você prefere?', 'enquete', { principal: '1' }),
        link('Próxima celebração', 'culto', {
          idCulto: 1,
          idCultoAgenda: 0,
          dataInicio: momento(7 - new Date().getDay()),
        }),
        link('Como chegar', '_system', null, '/fora/mapa/?q=Rua+da+Consolação'),
      ],
    },
    'acampamento-familias': {
      videoPrincipal: video(4, 'Como foi no ano passado', 'youtube', 'video-curto/serra'),
      links: [link('Veja na agenda', 'evento', { principal: 1, idEvento: 1 })],
    },
    'acao-alimento': {
      links: [
        link('Doe uma cesta', 'contribua', { principal: 1, link: `${origem}/portal/frontend/contribuicao/listar` }),
      ],
    },
    'musica-oficina': { audios: [audio(3, 'A turma do ano passado')] },
    'caminho-devocional': { audioPrincipal: audio(4, 'Um caminho de cada vez') },
    'oracao-luz': { audioPrincipal: audio(5, 'Quando a luz é pequena') },
    'musica-camino': { audioPrincipal: audio(6, 'Primera clase'), links: null },
  };
  // An article without a main video or recording still gets an object, with null fields, so id and
  // url can be read without testing for its presence first.
  const nenhum = { id: null, url: null };
  // The picture's own entry comes last and replaces the defaults field by field. A picture without
  // an entry spreads nothing and keeps them all. An explicit null counts as a value:
  // 'musica-camino' ends up with links null, not with an empty list.
  return { videoPrincipal: nenhum, audioPrincipal: nenhum, videos: [], audios: [], links: [], ...porImagem[imagem] };
}
