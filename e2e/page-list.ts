import type { PageName } from '../src/app/shell/pages.ts';

/** One line for each page, with parameters that fit the demonstration. Its staff opens it, unless the line names an account. */
export const list: [name: PageName, params?: object, login?: string][] = [
  ['AlterarSenhaPage'],
  ['CadastroBuscaCodigoPage'],
  ['CadastroBuscaControlePage'],
  ['ConfiguracaoPage'],
  ['DocumentosPage', { idPessoa: 1, idInstituicao: 1 }],
  ['EditorHtmlPage', { titulo: 'Texto', html: '<p>Bom dia</p>' }],
  ['FormGeradorPage', { form: 'APP_CAD_MEU', idPessoa: 9, idPessoaTipo: 1, idInstituicao: 1, titulo: 'Cadastro' }],
  ['FotoPage', { pessoa: { id: 9, nome: 'Renata' } }],
  ['HtmlEmbedPage', { link: { nome: 'Nossa história', url: 'http://localhost/portal/frontend/historia' } }],
  ['LoginPage', { mostrarHeader: true }],
  ['ModalPessoaFamiliaresPage', { idPessoa: 1 }],
  ['ModalPessoaPage', { idPessoa: 1 }],
  ['PessoaEditDadosPage', { pessoa: { id: 1, nome: 'Beatriz', contato: {} } }],
  ['PessoaEditEnderecoPage', { endereco: { id: 1, idPais: 27, paisNome: 'BRASIL', cep: '01420-001' } }],
  ['PessoaFotoPage', { pessoa: { id: 9, nome: 'Renata' } }],
  ['PessoaMigrarGruposPage', { idPessoa: 44, idTipoPessoa: 1 }],
  ['PessoaMigrarPage', { pessoa: { id: 44, nome: 'Vanessa', idPessoaTipo: 5 } }],
  ['PessoaProjetosEnsinosPage', { idPessoa: 1 }],
  ['PrivacidadePage'],
  ['QrcodePage', { idPessoa: 9, nome: 'Renata', idInstituicao: 1 }],
  ['RecuperarSenhaPage'],
  ['TermoUsoPage'],
];
