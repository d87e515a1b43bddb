import type { Pessoa } from '../../services/pessoa';
import { cartoes, partesDoRotulo } from './entradas';
import { linhaEndereco, partes, type Visao } from './visao';

interface Caso extends Partial<Omit<Visao, 'pessoa' | 'usuario'>> {
  pessoa?: Partial<Pessoa>;
  chaves?: number[];
  permissoes?: string[];
  anonimo?: boolean;
}

const visao = ({ pessoa, chaves = [], permissoes = [], anonimo = false, ...como }: Caso): Visao => ({
  pessoa: { id: 1, nome: 'Ana', idPessoaTipo: 1, idInstituicao: 1, podeEditar: 1, ...pessoa },
  usuario: {
    hasConfig: (numero) => chaves.includes(Number(numero)),
    hasPermissao: (chave) => permissoes.includes(chave),
    isAnonimo: () => anonimo,
  },
  ...como,
});
const mostradas = (caso: Caso) =>
  Object.entries(partes(visao(caso)))
    .filter(([, mostra]) => mostra)
    .map(([parte]) => parte);
const entradas = (caso: Caso) =>
  cartoes(visao(caso)).flatMap(({ titulo, entradas }) => [titulo, ...entradas.map(({ rotulo }) => rotulo)]);

const visitante = { idPessoaTipo: '5' };

describe('what shows of a record', () => {
  it.each<[string, Caso, boolean]>([
    ['the own record, by switch 4', { meuCadastro: true, chaves: [4] }, true],
    ['the own record without it, whatever the rights', { meuCadastro: true, permissoes: ['PESSOA_EDITAR'] }, false],
    ['a member, by right', { permissoes: ['PESSOA_EDITAR'] }, true],
    ['a member whom the back end withholds', { permissoes: ['PESSOA_EDITAR'], pessoa: { podeEditar: 0 } }, false],
    ['a visitor, by the right for members', { permissoes: ['PESSOA_EDITAR'], pessoa: visitante }, false],
    ['a visitor, by the right for visitors', { permissoes: ['VISITANTE_EDITAR'], pessoa: visitante }, true],
    ['anybody else', { chaves: [4] }, false],
  ])('edits %s: %s', (_, caso, edita) => expect(mostradas(caso).includes('editar')).toBe(edita));

  it.each<[string, Caso, string[]]>([
    ['to anybody', {}, ['contato', 'nascimento', 'endereco']],
    ['to a fellow member', { membro: true }, []],
    ['as the switches allow', { membro: true, chaves: [103, 105, 117] }, ['contato', 'aniversario', 'tipo']],
    [
      'to a fellow member who may see visitors',
      { membro: true, permissoes: ['VISITANTE_VISUALIZAR'] },
      ['contato', 'aniversario', 'endereco'],
    ],
    ['to the leader of the group', { permissao: true }, ['contato', 'nascimento', 'tipo', 'endereco']],
    ['to its owner', { meuCadastro: true, chaves: [117] }, ['contato', 'nascimento', 'endereco']],
  ])('shows %s', (_, caso, esperadas) => expect(mostradas(caso)).toEqual(esperadas));

  it.each([
    [{ logradouro: 'Rua A', numero: '1', complemento: 'Apto 2', cidadeNome: 'Santos' }, 'Rua A, 1 Apto 2 - Santos'],
    [{ idPais: '27', formatado: 'linha', bairro: 'Centro', paisNome: 'BRASIL' }, 'Centro - BRASIL'],
    [{ idPais: 2, formatado: 'Box 1, Dubai', bairro: 'Centro' }, 'Box 1, Dubai'],
    [{ estadoSigla: null }, ''],
    [null, ''],
  ])('writes the address %o as "%s"', (endereco, linha) => expect(linhaEndereco(endereco)).toBe(linha));
});

describe('the entries', () => {
  const sempre = ['Participações', 'Familiares', '{grupos}', '{eventos} e {ensinos}', 'Histórico de {ensinos}'];

  it('lead the owner to everything of their own', () => {
    const permissoes = ['ACOMPANHAMENTO', 'PESSOA_MIGRAR'];
    const tudo: Caso = { chaves: [8, 19, 79, 112], permissoes, social: 'vincular' };
    expect(entradas({ meuCadastro: true, ...tudo })).toEqual([
      ...['Participações', 'Anotações', 'Familiares', '{grupos}', '{ministerios}', '{mda}', '{eventos} e {ensinos}'],
      ...['Histórico de {ensinos}', 'Contribuições', 'Trilho de Crescimento'],
      ...['Configurações', 'Meus Documentos', 'Minhas Carteirinhas', 'Alterar Senha', 'Vincular Facebook'],
      ...['Relatórios', 'Exclusão de perfil'],
    ]);
    expect(entradas(tudo)).toEqual([
      ...['Participações', 'Familiares', '{grupos}', '{ministerios}', '{mda}', '{eventos} e {ensinos}'],
      ...['Histórico de {ensinos}', 'Trilho de Crescimento', 'Acompanhamentos', 'Gerenciar', 'Migrar Cadastro'],
    ]);
  });

  it('are hidden by the switches that hide', () => {
    const chaves = [8, 127, 148, 156, 180, 210];
    expect(entradas({ meuCadastro: true, chaves, social: 'desvincular' })).toEqual([
      ...sempre.filter((entrada) => entrada !== 'Familiares'),
      ...['Configurações', 'Meus Documentos', 'Alterar Senha', 'Desvincular Facebook', 'Exclusão de perfil'],
    ]);
  });

  it.each<[string, string, Caso, boolean]>([
    ['Familiares', 'for a leader, by switch 176', { permissao: true, chaves: [210] }, true],
    ['Familiares', 'for a leader, by switch 176', { permissao: true, chaves: [176] }, false],
    ['Familiares', 'for others, by switch 210', { chaves: [176] }, true],
    ['Relatórios', 'for a visitor with switch 160', { meuCadastro: true, chaves: [8, 160], pessoa: visitante }, false],
    ['Relatórios', 'for a member with switch 160', { meuCadastro: true, chaves: [8, 160] }, true],
    ['Relatórios', 'for the anonymous user', { meuCadastro: true, chaves: [8], anonimo: true }, false],
    ['Relatórios', 'with no report switched on', { meuCadastro: true }, false],
    ['Participações', 'for a fellow member', { membro: true }, false],
    ['{mda}', 'whose record may not be edited', { chaves: [19], pessoa: { podeEditar: 0 } }, false],
  ])('%s %s %o: %s', (entrada, _, caso, mostra) => expect(entradas(caso).includes(entrada)).toBe(mostra));

  it('leave discipleship, giving and growth out of a convention build', () => {
    Object.assign(instituicaoConstants, { IS_CONVENCAO: true });
    const dele = entradas({ meuCadastro: true, chaves: [19, 79] });
    Object.assign(instituicaoConstants, { IS_CONVENCAO: undefined });
    expect(dele).toContain('{grupos}');
    for (const entrada of ['{mda}', 'Contribuições', 'Trilho de Crescimento']) expect(dele).not.toContain(entrada);
  });

  it('show the values as they come', () => {
    const valores = (pessoa: Partial<Pessoa>) =>
      cartoes(visao({ chaves: [19], pessoa }))[0]!.entradas.flatMap(({ valor }) => valor?.(pessoa as Pessoa) ?? []);
    expect(valores({ qtdgrupos: 0, hasMda: { numDiscipuladores: 2 } })).toEqual(['0', 'Sim']);
    expect(valores({ hasMda: null })).toEqual(['', 'Não']);
  });

  it('are labelled by texts to translate and words of the institution', () => {
    expect(partesDoRotulo('{eventos} e {ensinos}').map(({ termo, texto }) => termo ?? texto)).toEqual([
      'eventos',
      ' e ',
      'ensinos',
    ]);
  });
});
