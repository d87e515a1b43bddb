import type { ReuniaoLinha } from '../../services/grupo';

const prazos = {
  grupo: 'qtdHorasDisponivelEdicaoGrupo',
  ministerio: 'qtdHorasDisponivelEdicaoMinisterio',
  ebd: 'qtdHorasDisponivelEdicaoEbd',
} as const;

/** Whether the time for editing a meeting, counted from its end, has yet to run out. */
export function validaQtdHorasDisponivelEdicao(reuniao: ReuniaoLinha, tipo: string, agora = Date.now()) {
  const prazo = reuniao[prazos[tipo as keyof typeof prazos]];
  if (!prazo) return true;
  const [horas = 0, minutos = 0] = String(prazo).split(':').map(Number);
  const passados = (agora - new Date(String(reuniao.dataFim).replace(' ', 'T')).valueOf()) / 60_000;
  const inteiras = Math.floor(passados / 60);
  return inteiras < horas || (inteiras === horas && passados % 60 <= minutos);
}
