// Photos that people upload.
import { type Api, Arquivo, Recusa } from '../api.ts';
import type { Dados } from '../platform.ts';
import { daInstituicao, podeEditar } from './direitos.ts';

export function foto(api: Api, dados: Dados) {
  // Shared by the uploads and the download route. The photos live in memory only and are gone when
  // the process ends.
  const fotos = new Map<string, Buffer>();

  function guardar(foto: unknown) {
    // Splits the data URL at its comma; without one, the second part is empty and the check below
    // refuses it.
    const [inicio, base64 = ''] = String(foto).split(',');
    // Every JPEG file begins so.
    if (inicio !== 'data:image/jpeg;base64' || !base64.startsWith('/9j/')) throw new Recusa('A foto deve ser JPEG');
    // Nothing is removed from the map, so counting its entries gives a new name each time.
    const nome = `${fotos.size + 1}.jpg`;
    fotos.set(nome, Buffer.from(base64, 'base64'));
    return `fotos/${nome}`;
  }

  api.fora(
    'GET',
    '/legado/public/download/fotos/:nome',
    ({ params }) => new Arquivo('image/jpeg', fotos.get(params['nome']!)!),
  );
  api.post('/pessoa/upload-foto', ({ body, pessoa: quem }) => {
    const pessoa = daInstituicao(dados, quem, body.idPessoa);
    if (!podeEditar(quem, pessoa)) throw new Recusa('Você não tem permissão para alterar esta foto');
    // Stores the path on the person and answers with that same path.
    return (pessoa.foto = guardar(body.foto));
  });
  api.post('/pessoa/upload-foto-pessoa-sem-id', ({ body }) => guardar(body.foto));
}
