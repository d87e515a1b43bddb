import type { Migracao } from '../../services/pessoa';
import { type Id, mesmoId } from '../../base/values';

const visitante = 5;
const comFuncao = 3;

/** Groups can go along with who becomes a visitor, or is no longer one. */
export function levaGrupos(tipoAtual: Id | undefined, novoTipo: Id | null) {
  return novoTipo !== null && mesmoId(tipoAtual, visitante) !== mesmoId(novoTipo, visitante);
}

export function temFuncao(novoTipo: Id | null) {
  return mesmoId(novoTipo, comFuncao);
}

type Valor = Id | null;

/** The form's values; a part that the screen doesn't show is missing. */
export interface Formulario {
  tipo?: Valor;
  subtipo?: Valor;
  funcao?: { cargo?: Valor; dataCargo?: Valor };
  historico?: { historico?: Valor; dataHistorico?: Valor; observacaoHistorico?: Valor };
}

export function migracao(
  idPessoa: Id | undefined,
  { tipo, subtipo, funcao, historico }: Formulario,
  grupos: { idGrupo: Id }[],
): Migracao {
  return {
    finalizado: '1',
    idNovoTipo: tipo,
    novoTipoMembro: subtipo ?? '',
    tipoMigracao: 'tipo',
    funcao: { idPessoaFuncaoEspec: funcao?.cargo ?? '', dataInicio: funcao?.dataCargo ?? '' },
    pessoa: { id: idPessoa },
    grupos,
    ...(historico && {
      dataHistorico: historico.dataHistorico,
      historico: historico.historico,
      anotacao: historico.observacaoHistorico ?? '',
    }),
  };
}
