// Events and teachings, and who took part.
import { momento } from '../datas.ts';

export interface EventoDemo {
  id: number;
  idInstituicao: number;
  ensino: boolean;
  tema: string;
  dataInicio: string;
  /** What it was to those who took part. */
  tipo: string;
  participantes: number[];
  /** Has given them a certificate. */
  certificado: boolean;
}

export function criarEventos(): EventoDemo[] {
  const eventos: Omit<EventoDemo, 'id' | 'idInstituicao'>[] = [
    {
      ensino: false,
      tema: 'Retiro de Famílias',
      dataInicio: momento(-40, '08:00'),
      tipo: 'Inscrito',
      participantes: [1, 2, 3, 4, 5, 6, 9, 10],
      certificado: false,
    },
    {
      ensino: false,
      tema: 'Mutirão de Alimentos',
      dataInicio: momento(-12, '09:30'),
      tipo: 'Voluntário',
      participantes: [1, 5, 7, 9, 12, 13],
      certificado: true,
    },
    {
      ensino: false,
      tema: 'Encontro de Casais',
      dataInicio: momento(20, '19:30'),
      tipo: 'Inscrito',
      participantes: [1, 2, 5, 6],
      certificado: false,
    },
    {
      ensino: true,
      tema: 'Fundamentos da Fé',
      dataInicio: momento(-150, '19:30'),
      tipo: 'Concluído',
      participantes: [1, 5, 6, 9, 20],
      certificado: true,
    },
    {
      ensino: true,
      tema: 'Criação de Filhos',
      dataInicio: momento(-21, '20:00'),
      tipo: 'Em andamento',
      participantes: [1, 2, 9],
      certificado: false,
    },
  ];
  return eventos.map((evento, i) => ({ id: i + 1, idInstituicao: 1, ...evento }));
}
