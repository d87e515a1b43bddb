import type { MdaDetalhes } from '../../services/mda';

export const rotulos = {
  agendar: 'Agendar Encontro',
  desmarcar: 'Desmarcar Encontro',
  remarcar: 'Remarcar Encontro',
  finalizar: 'Finalizar Encontro',
  confirmar: 'Confirmar Encontro',
};

export type Botao = keyof typeof rotulos;

const discipuladorDesmarca = 99;
const discipuladorAgenda = 101;
const discipuloAgenda = 102;

/** What one side of a pair can do about the next meeting. The mentor confirms first, and may finish from then on. */
export function botoes({ discipulador, dadosMDA }: MdaDetalhes, ligada: (numero: number) => boolean): Botao[] {
  const encontro = dadosMDA?.proximoEncontro;
  if (!encontro) return ligada(discipulador ? discipuladorAgenda : discipuloAgenda) ? ['agendar'] : [];
  const { dataConfirmaDiscipulador: confirmado, dataConfirmaDiscipulo } = encontro;
  if (!discipulador) return confirmado && !dataConfirmaDiscipulo ? ['desmarcar', 'confirmar'] : ['desmarcar'];
  const sempre: Botao[] = ['remarcar', confirmado ? 'finalizar' : 'confirmar'];
  return ligada(discipuladorDesmarca) ? ['desmarcar', ...sempre] : sempre;
}
