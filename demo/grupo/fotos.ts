// The photos of meetings.
import { randomUUID } from 'node:crypto';
import type { ReuniaoFoto } from '../../src/app/services/grupo.ts';
import { type Api, Arquivo, Recusa } from '../api.ts';
import { agora } from '../datas.ts';
import { reuniaoGerenciada } from '../ovelhinhas/direitos.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';
import { incluir } from '../tabelas.ts';
import { acharReuniao } from './direitos.ts';
import type { ReuniaoDemo } from './tipos.ts';

/**
 * Lists, stores, serves and removes the photos of meetings. Their rows live in
 * dados.reunioesFotos, while uploaded bytes stay in a Map in memory and are gone when the process
 * ends. Listing, uploading and removing pass through album, which finds the meeting and refuses a
 * caller without the right to it. An upload writes a url that ends in the generated name, and the
 * download looks the bytes up by that name.
 */
interface FotoDemo extends ReuniaoFoto {
  id: number;
  idReuniao: number;
  /** None for a group's meeting. */
  entidade?: string;
}

/** Of the first group's last two meetings. */
export const criarFotos = (reunioes: ReuniaoDemo[]) =>
  reunioes.slice(4, 6).map(({ id, data, horaFim }): FotoDemo => ({
    id,
    idReuniao: id,
    url: `grupo-reuniao-${id}.svg`,
    updated_at: `${data} ${horaFim}:00`,
  }));

export function fotos(api: Api, dados: Dados) {
  const arquivos = new Map<string, Buffer>();

  /** A meeting whose photos the caller keeps. */
  function album(quem: PessoaDemo, { idReuniao, entidade }: { idReuniao?: unknown; entidade?: string }) {
    // The two kinds of meeting have separate ids that may coincide, so entidade travels with the
    // id and both are compared when listing.
    if (entidade === 'Ovelhinhas') return { idReuniao: reuniaoGerenciada(dados, quem, idReuniao).id, entidade };
    if (entidade) throw new Recusa('Reunião não encontrada');
    // Returns the id from the stored meeting and not the one sent, so the strict comparison with
    // the rows works even if the request carried text.
    return { idReuniao: acharReuniao(dados, quem, idReuniao).reuniao.id, entidade };
  }

  api.post('/grupo/get-fotos', ({ pessoa: quem, body }): ReuniaoFoto[] => {
    const { idReuniao, entidade } = album(quem, body);
    return dados.reunioesFotos
      .filter((foto) => foto.idReuniao === idReuniao && foto.entidade === entidade)
      .map(({ id, url, updated_at }) => ({ id, url, updated_at }));
  });

  api.post('/grupo/upload-foto', ({ pessoa: quem, body }) => {
    const reuniao = album(quem, body);
    const [, base64] = String(body.foto).split('data:image/png;base64,');
    // The content decides, not the label: the prefix says PNG, yet the data has to begin like a
    // JPEG. Without the prefix the split leaves base64 undefined, and the photo is refused too.
    if (!base64?.startsWith('/9j/')) throw new Recusa('A foto deve ser JPEG');
    const nome = `${randomUUID()}.jpg`;
    arquivos.set(nome, Buffer.from(base64, 'base64'));
    return { id: incluir(dados.reunioesFotos, { ...reuniao, url: `reunioes/${nome}`, updated_at: agora() }).id };
  });

  api.fora(
    'GET',
    '/legado/public/download/reunioes/:nome',
    ({ params }) => new Arquivo('image/jpeg', arquivos.get(params['nome']!) ?? ''),
  );

  api.post('/grupo/remover-foto', ({ pessoa: quem, body }) => {
    const foto = dados.reunioesFotos.find(({ id }) => id === body.id);
    // An unknown photo becomes an empty object, for which album finds no meeting and throws, so
    // nothing is removed.
    album(quem, foto ?? {});
    dados.reunioesFotos = dados.reunioesFotos.filter((outra) => outra !== foto);
    return true;
  });
}
