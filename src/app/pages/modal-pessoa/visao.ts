import type { Endereco } from '../../services/endereco';
import type { Pessoa } from '../../services/pessoa';
import type { UserProvider } from '../../services/user';
import { mesmoId } from '../../base/values';

/** Whose record is shown, and to whom: all that decides what the page offers. */
export interface Visao {
  pessoa: Pessoa;
  /** The signed-in person's own record. */
  meuCadastro?: boolean;
  /** Opened by a member of the person's group who may not edit it. */
  membro?: boolean;
  /** Opened by somebody who may edit the person's group. */
  permissao?: boolean;
  usuario: Pick<UserProvider, 'hasConfig' | 'hasPermissao' | 'isAnonimo'>;
  /** What the own account offers to do about the social network. */
  social?: 'vincular' | 'desvincular';
}

export const visitante = ({ idPessoaTipo }: Pessoa) => mesmoId(idPessoaTipo, 5);

/** The parts of the record that show. */
export function partes({ pessoa, meuCadastro, membro, permissao, usuario }: Visao) {
  const membroVe = (chave: number) => usuario.hasConfig(chave) || usuario.hasPermissao('VISITANTE_VISUALIZAR');
  const edita = usuario.hasPermissao(visitante(pessoa) ? 'VISITANTE_EDITAR' : 'PESSOA_EDITAR');
  return {
    editar: meuCadastro ? usuario.hasConfig(4) : edita && Boolean(pessoa.podeEditar),
    contato: !membro || membroVe(103),
    nascimento: !membro,
    aniversario: Boolean(membro) && membroVe(105),
    tipo: permissao || (!meuCadastro && usuario.hasConfig(117)),
    endereco: !membro || membroVe(104),
  };
}

/** An address on one line, as this page writes it. */
export function linhaEndereco(endereco: Endereco | null | undefined) {
  const { idPais, formatado, logradouro, numero, complemento, bairro, cep, cidadeNome, estadoSigla, paisNome } =
    endereco ?? {};
  if (formatado && !mesmoId(idPais, 27)) return formatado;
  const linha = [
    [logradouro, ''],
    [numero, ', '],
    [complemento, ' '],
    [bairro, ' - '],
    [cep, ' - '],
    [cidadeNome, ' - '],
    [estadoSigla, ', '],
    [paisNome, ' - '],
  ].map(([parte, antes]) => parte && antes! + parte);
  return linha.join('').replace(/^[ ,-]+/, '');
}
