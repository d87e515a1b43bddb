// The forms, what is saved with them, and the churches that a newcomer can choose.
import { randomUUID } from 'node:crypto';
import { type Campo, chavesDdi } from '../../src/app/services/campo.ts';
import { mesmoId, soDigitos } from '../../src/app/base/values.ts';
import { type Api, type Pedido, Recusa, simples } from '../api.ts';
import { proximoId } from '../tabelas.ts';
import { catalogo, criarProfissoes, formularios } from './dados.ts';
import { podeCadastrar, podeEditar } from '../pessoa/direitos.ts';
import { registro } from '../endereco/endereco.ts';
import type { InstituicaoDemo } from '../instituicao/dados.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';

export { textos } from './textos.ts';

/**
 * Each call builds its own list, which matters because addProfissao pushes into it.
 */
export const criarDados = () => ({ profissoes: criarProfissoes() });

type Valores = Record<string, any>;

export function operacoes(api: Api, dados: Dados) {
  // As recusar never returns, the result needs no check for undefined; the same holds for
  // pessoaDe.
  const instituicaoDe = (id: unknown) =>
    dados.instituicoes.find((instituicao) => mesmoId(instituicao.id, id as number)) ??
    recusar('Instituição não encontrada');
  const pessoaDe = (id: unknown) =>
    dados.pessoas.find((pessoa) => mesmoId(pessoa.id, id as number)) ?? recusar('Pessoa não encontrada');

  api.aberta.post('/cadastro/buscar-campos', ({ body, pessoa: quem }) => {
    const formulario = formularios[body.tipo] ?? recusar('Formulário não encontrado');
    const instituicao = instituicaoDe(body.idInstituicao);
    const pessoa = body.idPessoa ? pessoaDe(body.idPessoa) : undefined;
    // The fields come back filled with the person's data, so the right to edit is checked before
    // any of them is built.
    if (pessoa && !podeEditar(quem, pessoa)) recusar('Você não pode alterar este cadastro');
    return formulario.split(',').map((campo) => montar(campo.trim(), instituicao, pessoa));
  });

  // Turns one entry of a form into a field: "# Contato" becomes a divider with the label
  // "Contato", "nome*" the required field nome, and "cpf" an optional one.
  function montar(texto: string, { config }: InstituicaoDemo, pessoa?: PessoaDemo): Campo {
    if (texto.startsWith('# ')) return { name: '', type: 'divider', label: texto.slice(2) };
    const name = texto.replace('*', '');
    // The spread makes a new object, so the value, code and options set below don't end up in the
    // shared catalogo.
    const campo: Campo = { name, ...catalogo[name]!, requirido: texto.endsWith('*') };
    const ddi = chaveDdi(name);
    if (pessoa) campo.value = lugar(pessoa, name)[name];
    // A phone field carries its dialling code under a second key. Without a person, or with no
    // code stored, the institution's own is offered, so a config.ddi of 55 gives "+55".
    if (ddi) campo[ddi] = (pessoa && lugar(pessoa, ddi)[ddi]) || `+${config.ddi}`;
    if (campo.type === 'profissaoselect') campo.options = dados.profissoes;
    return campo;
  }

  const salvarInicial = ({ body: { pessoa: valores, facebook } }: Pedido) => {
    const instituicao = instituicaoDe(valores.idInstituicao);
    // Who signs up while giving is asked for no password.
    const { email: login, senha = randomUUID() } = valores;
    if (!/^\S+@\S+\.\S+$/.test(login ?? '')) recusar('O e-mail informado não é válido');
    // The default above replaces only an undefined senha; null or an empty string arrives here
    // with length 0 and is refused.
    if (String(senha ?? '').length < 6) recusar('A senha deve conter no mínimo 6 caracteres');
    conferir(dados, valores);
    // All checks stand before this call because criar already adds the person to dados.pessoas,
    // and a later refusal would leave the record behind.
    const nova = criar(dados, valores, instituicao.id);
    // gravar skips senha, so the password gets stored here. The Facebook id is made a string
    // because has-facebook-by-id compares with ===.
    nova.conta = { login, senha, perm: {}, facebook: facebook?.id?.toString(), aceite: true };
    return { login, apiKey: nova.apiKey, id: nova.id };
  };
  api.aberta.post('/cadastro/salvar-cadastro', salvarInicial).assim({ recusa: 'mensagem' });

  const salvar = ({ body: { pessoa: valores }, pessoa: quem }: Pedido) => {
    const instituicao = instituicaoDe(valores.idInstituicao);
    // An id means a change to that person, no id a new one, and each case has its own test of
    // rights.
    const pessoa = valores.id ? pessoaDe(valores.id) : undefined;
    if (!(pessoa ? podeEditar(quem, pessoa) : podeCadastrar(quem, valores)))
      recusar('Você não pode fazer este cadastro');
    conferir(dados, valores, pessoa);
    // With a papel the new person is a relative of whoever is asking and joins that familia;
    // otherwise criar starts a new one.
    const salva = pessoa ?? criar(dados, valores, instituicao.id, valores.papel ? quem : undefined);
    gravar(salva, valores);
    // The copy blanks the key and the account for the answer, while the stored person keeps both.
    return { ...salva, apiKey: undefined, conta: undefined };
  };
  api.post('/cadastro-form/salvar-cadastro', salvar).assim({ recusa: 'mensagem' });

  // Professions

  const addProfissao = ({ body }: Pedido) => {
    // A profession of nothing but spaces trims to an empty string and is refused as well.
    const label = String(body.profissao ?? '').trim() || recusar('A profissão deve ser informada');
    if (dados.profissoes.some((outra) => simples(outra.label) === simples(label)))
      recusar('Essa profissão já está na lista');
    // Continues the numbering of criarProfissoes: after 2000 entries the next value is 2001. This
    // stays unique as long as no entry is taken out.
    const nova = { value: dados.profissoes.length + 1, label };
    dados.profissoes.push(nova);
    return nova;
  };
  api.post('/pessoa/add-profissao', addProfissao);
  api.aberta.post('/cadastro/add-profissao', addProfissao);

  // Churches

  api.aberta.post('/cadastro/lista-instituicoes', ({ body }) => ({
    instituicoes: dados.instituicoes
      .filter(({ idSede }) => !body.idInstituicao || idSede === body.idInstituicao)
      .filter(({ nome }) => simples(nome).includes(simples(body.filtro)))
      .map(({ id, nome }) => ({ id, nome })),
  }));
  api.aberta.post('/cadastro/valida-codigo', ({ body }) => {
    const instituicao = dados.instituicoes.find(({ codigo }) => simples(codigo) === simples(body.codigo).trim());
    return { id: (instituicao ?? recusar('Código inválido')).id };
  });
  api.aberta.post('/cadastro/get-instituicao', ({ body }) => ({ id: instituicaoDe(body.id || 1).id }));
  api.aberta.get('/cadastro/instituicao-by-token', ({ query }) => {
    const instituicao = dados.instituicoes.find(({ apiToken }) => apiToken === query['t']);
    return (instituicao ?? recusar('Link inválido')).id;
  });
  // The first test keeps accounts without a Facebook id from matching a request without a key.
  api.aberta.post('/cadastro/has-facebook-by-id', ({ body }) =>
    dados.pessoas.some(({ conta }) => conta?.facebook && conta.facebook === body.key),
  );
  // These ids agree with the two values of idPessoaTipo that criar assigns.
  api.post('/cadastro/lista-tipo-sugerido', () => [
    { id: 1, nome: 'Membro' },
    { id: 5, nome: 'Visitante' },
  ]);
}

/** A new person, for the operations that register one without a form. */
export function cadastrar(dados: Dados, valores: Valores, idInstituicao: number) {
  // Must come before criar, which checks nothing itself. No conta is made here.
  conferir(dados, valores);
  return criar(dados, valores, idInstituicao);
}

/** Nobody else may have the same e-mail or taxpayer number. */
function conferir(dados: Dados, { nome, email, cpf }: Valores, pessoa?: PessoaDemo) {
  if (!nome?.trim()) recusar('O nome deve ser informado');
  // Leaves out the person being changed, who would otherwise clash with their own e-mail and CPF.
  const outras = dados.pessoas.filter((outra) => outra !== pessoa);
  if (email && outras.some(({ contato }) => simples(contato.email) === simples(email)))
    recusar('Já há um cadastro com este e-mail', 'email');
  // gravar stores the CPF as soDigitos returns it, so the input goes through the same function
  // before comparing. An empty one is skipped, so several people may lack it.
  if (soDigitos(cpf) && outras.some((outra) => outra.cpf === soDigitos(cpf)))
    recusar('Já há um cadastro com este CPF', 'CPF');
}

/**
 * Without a parente the family key is built from both ids, as "2 40" for person 40 of institution
 * 2.
 */
function criar(dados: Dados, valores: Valores, idInstituicao: number, parente?: PessoaDemo) {
  const id = proximoId(dados.pessoas);
  // Any type other than 1, or none, makes a Visitante with type 5.
  const membro = mesmoId(valores['idPessoaTipo'], 1);
  const pessoa: PessoaDemo = {
    id,
    codigo: 1000 + id,
    nome: '',
    foto: null,
    idPessoaTipo: membro ? 1 : 5,
    tipoPessoa: membro ? 'Membro' : 'Visitante',
    idInstituicao,
    uuid: randomUUID(),
    apiKey: randomUUID(),
    contato: {},
    endereco: { id },
    familia: parente?.familia ?? `${idInstituicao} ${id}`,
    papel: 'pai',
  };
  // Runs after the defaults, so a papel from the form replaces "pai".
  gravar(pessoa, valores);
  dados.pessoas.push(pessoa);
  return pessoa;
}

/**
 * The return type never lets this stand after ?? and ||. The item names the field at fault, where
 * one is given.
 */
function recusar(mensagem: string, item?: string): never {
  throw new Recusa(mensagem, { item });
}

const chaveDdi = (nome: string) => chavesDdi[nome as keyof typeof chavesDdi];

/** A person's contacts lie in a record of their own. */
function lugar(pessoa: PessoaDemo, nome: string): Valores {
  // Decides by prefix alone, so a new field whose name starts with email, tel or ddi is kept in
  // contato too.
  return /^(email|tel|ddi)/.test(nome) ? pessoa.contato : pessoa;
}

/** Takes over what the form has fields for, and nothing else. */
function gravar(pessoa: PessoaDemo, valores: Valores) {
  // Going by catalogo rather than by the input means that an apiKey, familia or conta among the
  // values is ignored.
  for (const [nome, { type }] of Object.entries(catalogo)) {
    // A field that was not sent keeps its stored value, while one sent as null is overwritten.
    if (!(nome in valores) || nome === 'senha') continue;
    const ddi = chaveDdi(nome);
    // The code travels with its phone: it is taken over only when the phone field itself was sent.
    if (ddi) lugar(pessoa, ddi)[ddi] = valores[ddi];
    // The address is rebuilt from the values under the id it already had.
    if (type === 'endereco') pessoa.endereco = registro(pessoa.endereco.id as number, valores[nome] ?? {});
    else lugar(pessoa, nome)[nome] = type === 'inputmask' ? soDigitos(valores[nome]) || null : valores[nome];
  }
  // Derived after the loop, so it follows the idSexo just stored; 1 is Masculino by the order of
  // the options in catalogo.
  pessoa.sexo = pessoa.idSexo ? (mesmoId(pessoa.idSexo, 1) ? 'Masculino' : 'Feminino') : null;
}
