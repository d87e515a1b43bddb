// Rosters: the roles, how many people each takes, and who is on duty at a service or an encounter.
import { criarPessoas } from '../pessoa/dados.ts';

/** One person in one role. Notices, on-duty lists and the roster pages all show this record. */
export interface EncarregadoDemo {
  id: number;
  /** "cultoagenda" or "eventoencontro". */
  entidade: string;
  idEntidade: number;
  idPessoa: number;
  idFuncao: number;
  presenca: '0' | '1' | null;
  permissaoLeituraQrCode: '0' | '1' | null;
}

/** `chamada`: whoever holds it takes the attendance of the others. */
export const funcoes = [
  { id: 1, nome: 'Coordenação', tipos: ['culto', 'projeto', 'ensino'], chamada: true },
  { id: 2, nome: 'Recepção', tipos: ['culto', 'projeto', 'ensino'] },
  { id: 3, nome: 'Louvor', tipos: ['culto', 'projeto'] },
  { id: 4, nome: 'Som', tipos: ['culto', 'projeto'] },
  { id: 5, nome: 'Projeção', tipos: ['culto', 'ensino'] },
  { id: 6, nome: 'Estacionamento', tipos: ['culto', 'projeto'] },
  { id: 7, nome: 'Café', tipos: ['culto', 'projeto', 'ensino'] },
  { id: 8, nome: 'Intercessão', tipos: ['culto'] },
  { id: 9, nome: 'Ceia', tipos: ['culto'] },
  { id: 10, nome: 'Fotografia', tipos: ['culto', 'projeto'] },
  { id: 11, nome: 'Transmissão', tipos: ['culto'] },
  { id: 12, nome: 'Interpretação em língua de sinais e apoio à acessibilidade', tipos: ['culto'] },
  { id: 13, nome: 'Monitoria', tipos: ['ensino'] },
];

/** By the roster's id, the places of each role by its id. */
export const escalas: Record<number, Record<number, number>> = {
  1: { 1: 2, 2: 6, 3: 6, 4: 2, 5: 2, 6: 4, 7: 4, 8: 4, 9: 4, 10: 1, 11: 2, 12: 1 },
  2: { 1: 1, 2: 2, 5: 1, 7: 2, 13: 3 },
  3: { 1: 1, 2: 3, 3: 4, 4: 1 },
};

export function criarEncarregados(): EncarregadoDemo[] {
  const pessoas = criarPessoas();
  const planos: [entidade: string, idEntidade: number, nomesPorFuncao: Record<number, string>][] = [
    [
      'cultoagenda',
      1,
      {
        1: 'Marcos',
        2: 'Beatriz João Camila Samuel',
        3: 'Lucas Thiago Isabela Raquel Natália',
        4: 'Gustavo',
        6: 'Felipe Paulo Leonardo',
        7: 'Vera Sônia Débora',
        8: 'Irene Rosa Otávio',
        9: 'Cláudio Antônio',
      },
    ],
    ['cultoagenda', 2, { 1: 'Renata', 7: 'Beatriz Vera', 4: 'Marcos' }],
    ['cultoagenda', 3, { 1: 'Matías', 2: 'Catalina' }],
    ['eventoencontro', 13, { 1: 'Renata', 2: 'Marcos' }],
  ];
  return planos
    .flatMap(([entidade, idEntidade, nomes]) =>
      Object.entries(nomes).flatMap(([idFuncao, lista]) =>
        lista.split(' ').map((nome) => {
          const idPessoa = pessoas.find(({ apelido }) => apelido === nome)!.id;
          return { entidade, idEntidade, idPessoa, idFuncao: Number(idFuncao) };
        }),
      ),
    )
    .map((encargo, i) => ({
      id: i + 1,
      ...encargo,
      presenca: (['1', null, '1', '0'] as const)[i % 4] ?? null,
      permissaoLeituraQrCode: encargo.idFuncao === 1 ? '1' : null,
    }));
}
