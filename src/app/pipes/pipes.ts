import { ConteudoPipe } from './conteudo';
import { DataPipe } from './data';
import { EnderecoPipe } from './endereco';
import { ImagemPipe } from './imagem';
import { MoedaPipe } from './moeda';
import { NomenclaturaPipe } from './nomenclatura';
import { ResumoPipe } from './resumo';
import { TelefonePipe } from './telefone';
import { ValoresPipe } from './valores';
import { VideoFacebookPipe, VideoVimeoPipe } from './video';

/** The display pipes, for the imports of a page. */
export const PipesModule = [
  ConteudoPipe,
  DataPipe,
  EnderecoPipe,
  ImagemPipe,
  MoedaPipe,
  NomenclaturaPipe,
  ResumoPipe,
  TelefonePipe,
  ValoresPipe,
  VideoFacebookPipe,
  VideoVimeoPipe,
] as const;
