// A recording, and the page that stands in for the video services' players.
import { type Api, Arquivo } from '../api.ts';
import type { Dados } from '../platform.ts';
import { imagens } from './imagens.ts';

export { textos } from './textos.ts';

/**
 * Registers the picture routes along with the sound and the player pages.
 */
export function operacoes(api: Api, dados: Dados) {
  imagens(api, dados);
  // Filled at the first request and reused afterwards, so the 600,044 bytes are computed once. All
  // responses share this buffer, so nothing may change it.
  let gravacao: Uint8Array | undefined;
  api.fora('GET', '/legado/public/download/mensagem.wav', () => new Arquivo('audio/wav', (gravacao ??= tocar(75))));
  // The three players answer with the same page whatever the id. Only autoplay equal to "1" starts
  // the film by itself.
  for (const player of ['/fora/video/embed/:id', '/fora/vimeo-player/video/:id', '/fora/facebook/plugins/video.php']) {
    api.fora('GET', player, ({ query }) => new Arquivo('text/html', filme(query['autoplay'] === '1')));
  }
}

/** Every video is the same short film. */
const filme = (autoplay: boolean) => `<!doctype html><html lang="pt-BR"><meta charset="utf-8"><title>Vídeo</title>
<body style="margin:0;background:#000">
<video src="/assets/video/video.mp4" controls loop muted playsinline ${autoplay ? 'autoplay' : ''}
  style="display:block;width:100%;height:100vh;object-fit:cover"></video>`;

/** A quiet melody of so many seconds, as a sound file. */
function tocar(segundos: number) {
  const taxa = 8000;
  // 44 bytes of header, then one byte per sample. In 8-bit WAV sound 128 is silence.
  const dados = Buffer.alloc(44 + taxa * segundos, 128);
  // The four dots hold the place of the size, written next.
  dados.write('RIFF....WAVEfmt ', 0, 'latin1');
  dados.writeUInt32LE(dados.length - 8, 4);
  dados.writeUInt32LE(16, 16);
  dados.writeUInt16LE(1, 20); // plain samples
  dados.writeUInt16LE(1, 22); // one channel
  dados.writeUInt32LE(taxa, 24);
  dados.writeUInt32LE(taxa, 28);
  dados.writeUInt16LE(1, 32);
  dados.writeUInt16LE(8, 34);
  dados.write('data', 36, 'latin1');
  dados.writeUInt32LE(taxa * segundos, 40);
  const notas = [262, 330, 392, 523, 392, 330, 349, 440, 523, 440, 392, 330];
  for (let i = 0; i < taxa * segundos; i++) {
    const tempo = i / taxa;
    const nota = notas[Math.floor(tempo * 2) % notas.length]!;
    // Two notes a second, each fading out before the next. The swing is at most 60 around 128, so
    // samples stay between 68 and 188 and never wrap.
    dados[44 + i] = 128 + 60 * Math.exp(-4 * ((tempo * 2) % 1)) * Math.sin(2 * Math.PI * nota * tempo);
  }
  return dados;
}
