import { inject, Injectable } from '@angular/core';
import { Screen } from '../screen/screen';
import type { Endereco } from './endereco';
import { refuseEmpty } from '../base/replies';
import { live, type Paginacao, refused, rowsOf, ServiceClient } from '../base/service-client';
import { UserProvider } from './user';
import { type Id, mesmoId } from '../base/values';

export interface Contato {
  email?: string | null;
  telCelular?: string | null;
  ddiTelCelular?: string | null;
  telResidencial?: string | null;
  ddiTelResidencial?: string | null;
  idOperadora?: Id | null;
}

/** A person. `idPessoaTipo` 1 is a member, 5 a visitor, dependant or newly signed-up person. */
export interface Pessoa {
  id: Id;
  codigo?: Id;
  nome: string;
  apelido?: string | null;
  foto?: string | null;
  nascimento?: string | null;
  sexo?: string | null;
  idSexo?: Id | null;
  estadoCivil?: string | null;
  cpf?: string | null;
  tipoPessoa?: string;
  subTipoPessoa?: string | null;
  idPessoaTipo: Id;
  idInstituicao: Id;
  podeEditar?: unknown;
  uuid?: string;
  anotacoes?: string | null;
  contato?: Contato | null;
  endereco?: Endereco | null;
  hasMda?: { numDiscipuladores: number } | null;
  qtdministerios?: number;
  qtdgrupos?: number;
  apiKey?: string;
  instituicao?: { id: Id; nome: string };
}

/** A person as the lists show them. */
export interface PessoaLinha {
  id: Id;
  nome: string;
  foto?: string | null;
  tipoPessoa?: string;
  tipomembroNome?: string | null;
  instituicaoNome?: string;
  contato?: Contato | null;
}

export interface Familiar extends PessoaLinha {
  parentesco: string;
}

export interface Aniversariante extends PessoaLinha {
  nascimento?: string | null;
  /** Who has the birthday, where `nome` is the group's. */
  pessoa?: string;
  texto?: string;
  tipoM?: string | null;
}

/** A row of the contacts directory. */
export interface PessoaContato extends PessoaLinha, Contato {
  bairro?: string | null;
  cidadeNome?: string | null;
}

export interface PessoaProfissao extends PessoaContato {
  /** 1: the contact may be shown, 0: it may not. */
  divulgarContato?: unknown;
}

export interface Opcao {
  id: Id;
  nome: string;
}

export interface FiltroPessoa {
  q?: string;
  /** Kind of search: 0 by name, 1 by code, 2 any. */
  t?: Id;
  /** From a member's code. */
  id?: Id;
  idGrupo?: Id | null;
  idOperacao?: Id | null;
  idade?: Id | null;
  idDependente?: Id | null;
  filtroInstituicaoMultiIgreja?: 'current' | 'all';
  idInstituicaoFiltroOvelhinha?: Id | null;
}

export interface FiltroGrupoAniversario {
  q?: string;
  idGrupo?: Id;
  /** The month's birthdays instead of the day's. */
  dayMonth?: boolean | '';
  /** 1: the groups themselves. */
  participante?: 0 | 1 | '';
}

export interface Anotacao {
  id: Id;
  anotacao: string | null;
  /** What the note is about, and when that took place. */
  entidade?: string | null;
  data?: string | null;
  created_at?: string | null;
}

export interface Documento {
  descricao?: string | null;
  filename: string;
}

/** What a change of type sends. */
export type Migracao = Record<string, unknown>;

/** What a group's visitor becomes. An institution may have left any part unset. */
export interface ConfiguracaoMigracao {
  tipoPessoa?: { id: Id; texto?: string | null } | null;
  tipoTipoPessoa?: Opcao | null;
  ocorrencia?: Opcao | null;
}

@Injectable({ providedIn: 'root' })
export class PessoaProvider extends ServiceClient {
  private readonly userProvider = inject(UserProvider);
  private readonly screen = inject(Screen);

  /**
   * The full record. The session's key comes only with the signed-in person's own. For a form that saves it back
   * (`paraEditar`) no kept reply will do.
   */
  getbyId(id: Id | undefined, paraEditar = false) {
    const own = mesmoId(id, this.userProvider.loggedUser?.id);
    const expand = `contato,endereco,hasMda,qtdministerios,qtdgrupos,${own ? 'apiKey,' : ''}instituicao`;
    const query = { expand, id };
    return this.get<Pessoa>('/pessoa/get-by-id', paraEditar ? live(query) : query);
  }

  verifyIfIsPerson(id: Id) {
    return this.get<unknown>('/pessoa/verify-if-is-person', { id });
  }

  getStatusPessoa(idPessoa: Id) {
    return this.get<{ statusNome: string; statusPessoa: unknown }>('/pessoa/get-status-pessoa', { idPessoa });
  }

  possuiSolicitacao(idPessoa: Id, tipo: 'grupo' | 'MDA') {
    return this.post<unknown>('/pessoa/possui-solicitacao', { idPessoa, tipo });
  }

  // Lists

  getPessoas(filtro: FiltroPessoa, paginacao: Paginacao) {
    const query = {
      expand: 'contato',
      q: filtro.q,
      t: filtro.t,
      idGrupo: filtro.idGrupo || '',
      idOperacao: filtro.idOperacao || '',
      idade: filtro.idade || '',
      idDependente: filtro.idDependente || '',
      id: filtro.id,
      filtroInstituicaoMultiIgreja: filtro.filtroInstituicaoMultiIgreja || false,
      idInstituicaoFiltroOvelhinha: filtro.idInstituicaoFiltroOvelhinha || '',
    };
    // A guardian whose authorisation has ended must not be offered from an old list.
    const emDia = filtro.idDependente ? live(query) : query;
    return this.page<'pessoas', PessoaLinha>('/pessoa/buscar', 'pessoas', paginacao, emDia);
  }

  getVisitantes({ q, t, id }: FiltroPessoa, paginacao: Paginacao) {
    const query = { expand: 'contato', q, t, id };
    return this.page<'pessoas', PessoaLinha>('/pessoa/buscar-visitante', 'pessoas', paginacao, query);
  }

  getProfissoes(filtro: string, paginacao: Paginacao) {
    return this.page<'profissoes', Opcao>('/pessoa/profissoes', 'profissoes', paginacao, { filtro });
  }

  getContatos(filtro: string, paginacao: Paginacao) {
    return this.page<'contatos', PessoaContato>('/pessoa/contatos', 'contatos', paginacao, { filtro });
  }

  getBuscaGrupos({ q, idGrupo, dayMonth, participante }: FiltroGrupoAniversario, paginacao: Paginacao) {
    const query = { q, idGrupo, dayMonth, participante };
    return this.page<'grupos', Opcao>('/aniversariantes/busca-grupos', 'grupos', paginacao, query);
  }

  /** The first page of the groups' birthdays. No list at all, null, says that the institution has no such lists. */
  async getAniversariantesGrupos(filtro: FiltroGrupoAniversario) {
    const query = { page: 0, 'per-page': '10', ...filtro };
    const grupos = await this.get<Aniversariante[] | null>('/aniversariantes/busca-grupos', query);
    return grupos === null ? { grupos } : grupos && { grupos: rowsOf(grupos) };
  }

  getPessoasProfissao(idProfissao: Id) {
    return this.getList<PessoaProfissao>('/pessoa/pessoas-profissao', { idProfissao });
  }

  getAniversariantes() {
    return this.get<{ aniversariantes: Aniversariante[]; acessoContato: unknown }>(
      '/aniversariantes/aniversariantes-do-dia',
    );
  }

  getAniversariantesMes() {
    return this.get<{ aniversariantes: Aniversariante[] }>('/aniversariantes/aniversariantes-mes');
  }

  // Family

  getFamiliaresbyId(id: Id) {
    return this.getList<Familiar>('/pessoa/get-familiares-by-id', { id });
  }

  getFamiliaresAutorizados() {
    return this.getList<Familiar>('/pessoa/get-familiares-autorizados');
  }

  getFamiliaresAutorizadosById(idPessoa: Id) {
    return this.getList<Familiar>('/pessoa/get-familiares-autorizados-by-id', live({ idPessoa }));
  }

  // Types of person, and the change from one to another

  getTipoPessoa() {
    return this.postList<{ id: Id; nomenclatura: string }>('/pessoa/get-tipo-pessoa');
  }

  getSubtipoPessoa(idTipo: Id) {
    return this.postList<Opcao>('/pessoa/get-subtipo-pessoa', { idTipo });
  }

  getPessoaFuncao() {
    return this.getList<Opcao>('/pessoa/pessoa-funcao');
  }

  getTipoOcorrencia() {
    return this.getList<Opcao>('/pessoa/tipo-ocorrencia');
  }

  getTipoMembro() {
    return this.getList<Opcao>('/pessoa/get-tipo-membro');
  }

  getTipoVisitante() {
    return this.getList<Opcao>('/pessoa/get-tipo-visitante');
  }

  buscarMigracaoConfiguracao() {
    return this.get<ConfiguracaoMigracao>('/pessoa/buscar-migracao-configuracao', live());
  }

  migrarCadastro(dados: Migracao) {
    return this.postReply<unknown>('/pessoa/migrar-cadastro', dados).then(refuseEmpty);
  }

  migrarGrupos(idPessoa: Id, idTipoPessoa: Id) {
    return this.postList<{ idGrupo: Id; nome: string }>('/pessoa/search-pessoa-grupo', { idPessoa, idTipoPessoa });
  }

  // Saves of a record: the session is read again after each, whoever was saved

  updatePessoaContato(id: Id, pessoa: Partial<Pessoa>, contato: Contato) {
    return this.save<unknown>('/adm/update-pessoa-contato', { id, pessoa, contato });
  }

  salvarEndereco(endereco: Endereco & { idEndereco?: Id }) {
    return this.save<Endereco>('/pessoa/endereco', endereco);
  }

  salvarEnderecoGoogle(idEndereco: Id | undefined, formatado: string, idPais: Id, objEndereco: Endereco) {
    return this.save<Endereco>('/pessoa/endereco-google', { idEndereco, formatado, idPais, objEndereco });
  }

  /** Gives the new `foto` text. */
  updateFoto(foto: string, idPessoa: Id) {
    return this.save<string>('/pessoa/upload-foto', { foto, idPessoa });
  }

  updateFotoPessoaSemId(foto: string) {
    return this.save<string>('/pessoa/upload-foto-pessoa-sem-id', { foto });
  }

  criarPessoa(dados: object) {
    return this.postReply<unknown>('/adm/add-pessoa', dados);
  }

  private async save<T>(path: string, body: unknown) {
    const reply = await this.postReply<T>(path, body);
    if (!refused(reply)) void this.userProvider.atualizarDadosPessoa();
    return reply;
  }

  // Taxpayer number: valid for a person of the session's institution, or whose it is

  cpfValido(cpf: string, nome: string) {
    return this.screen.during('Carregando', this.cpf('/pessoa/cpf-valido', { cpf, nome }));
  }

  cpfValidoNovo(cpf: string, id: Id) {
    return this.screen.during('Carregando', this.cpf('/pessoa/cpf-valido-novo', { cpf, id }));
  }

  cpfCadastrado(cpf: string) {
    return this.cpf<Pessoa | false | null>('/pessoa/cpf-cadastrado', { cpf });
  }

  private cpf<T>(path: string, body: object) {
    return this.postRaw<T>(path, { ...body, idInstituicao: this.userProvider.loggedUser?.instituicao?.id });
  }

  // Professions, notes, notices and documents

  addProfissao(profissao: string) {
    return this.postRecord<{ value: Id; label: string }>('/pessoa/add-profissao', { profissao });
  }

  getAnotacao() {
    return this.getList<Anotacao>('/pessoa/get-anotacoes');
  }

  criarAnotacao(entidade: string, idEntidade: Id, anotacao: string) {
    return this.postReply<unknown>('/pessoa/criar-anotacao', { entidade, idEntidade, anotacao });
  }

  editAnotacao(id: Id, anotacao: string) {
    return this.postReply<unknown>('/pessoa/edit-anotacao', { id, anotacao });
  }

  getAviso() {
    return this.getList<{ texto: string | null }>('/pessoa/get-aviso');
  }

  getDocumentos(idPessoa: Id) {
    return this.getList<Documento>('/pessoa/get-documentos', { idPessoa });
  }

  getPdf(file: string) {
    return this.getRaw<unknown>('/pessoa/get-documentos', { file });
  }
}
