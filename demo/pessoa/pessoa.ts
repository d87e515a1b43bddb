// People: records, families, directories, documents, and what each of them may see of the others.
import type { Aniversariante, Familiar, PessoaContato, PessoaLinha } from '../../src/app/services/pessoa.ts';
import { type Api, type Pedido, paginar, Recusa, simples } from '../api.ts';
import { dia } from '../datas.ts';
import { acharPessoa, pode, podeEditar, ve, visitante } from './direitos.ts';
import { gruposDe } from '../grupo/direitos.ts';
import { pdf } from '../midia/pdf.ts';
import { criarPessoas, type PessoaDemo } from './dados.ts';
import type { Dados } from '../platform.ts';
import { anotacoes, criarAnotacoes } from './anotacoes.ts';
import { foto } from './foto.ts';
import { migracao } from './migracao.ts';
import { portal } from './portal.ts';
import type { Historico } from './tipos.ts';

export { textos } from './textos.ts';

export const criarDados = () => {
  const pessoas = criarPessoas();
  return { pessoas, historicos: [] as Historico[], anotacoes: criarAnotacoes() };
};

const idade = ({ nascimento }: PessoaDemo) => new Date().getFullYear() - Number(nascimento?.slice(0, 4));

/** What a relative is to a person, by their places in the family. */
function parentesco(pessoa: PessoaDemo, parente: PessoaDemo) {
  const geracao = ({ papel }: PessoaDemo) => (/^av/.test(papel) ? 0 : /^fil/.test(papel) ? 2 : 1);
  const ela = Number(parente.idSexo) === 2;
  const palavras: Record<number, [string, string]> = {
    [-2]: ['Avô', 'Avó'],
    [-1]: ['Pai', 'Mãe'],
    0: geracao(pessoa) === 2 ? ['Irmão', 'Irmã'] : ['Cônjuge', 'Cônjuge'],
    1: ['Filho', 'Filha'],
    2: ['Neto', 'Neta'],
  };
  return palavras[geracao(parente) - geracao(pessoa)]![ela ? 1 : 0];
}

export function operacoes(api: Api, dados: Dados) {
  anotacoes(api, dados);
  foto(api, dados);
  migracao(api, dados);
  portal(api, dados);

  const instituicao = (id: number) => dados.instituicoes.find((uma) => uma.id === id)!;
  const ligada = (quem: PessoaDemo, numero: number) =>
    Boolean(instituicao(quem.idInstituicao).configPortalAplicativo?.[numero]);
  const familia = (quem: PessoaDemo) =>
    dados.pessoas.filter((outra) => outra.familia === quem.familia && outra.id !== quem.id);

  api.get('/pessoa/get-by-id', ({ pessoa: quem, query }) => {
    const outra = dados.pessoas.find(({ id }) => id === Number(query['id']));
    if (!outra || quem.isAnonimo) throw new Recusa('Pessoa não encontrada');
    const { id, nome } = instituicao(outra.idInstituicao);
    if (outra.idInstituicao !== quem.idInstituicao) return { instituicao: { id, nome } };

    const todos = ve(quem, outra);
    const partes: Record<string, unknown> = {
      contato: todos || ligada(quem, 103) ? outra.contato : {},
      endereco: todos || ligada(quem, 104) ? outra.endereco : {},
      hasMda: { numDiscipuladores: outra.id % 3 ? 1 : 0 },
      qtdgrupos: gruposDe(dados, outra, 1).length,
      qtdministerios: gruposDe(dados, outra, 2).length,
      instituicao: { id, nome },
      apiKey: outra === quem ? outra.apiKey : undefined,
    };
    const pedidas = (query['expand'] ?? '').split(',');
    return {
      ...outra,
      nascimento: todos || ligada(quem, 105) ? outra.nascimento : null,
      cpf: podeEditar(quem, outra) ? outra.cpf : null,
      podeEditar: podeEditar(quem, outra) ? 1 : 0,
      conta: undefined,
      familia: undefined,
      papel: undefined,
      ...Object.fromEntries(
        Object.keys(partes).map((parte) => [parte, pedidas.includes(parte) ? partes[parte] : undefined]),
      ),
    };
  });

  api.get('/pessoa/get-status-pessoa', (pedido) => {
    const achada = acharPessoa(dados, pedido, pedido.query['idPessoa']);
    return visitante(achada)
      ? { statusPessoa: 'Visitante', statusNome: 'Em integração' }
      : { statusPessoa: 'Ativo', statusNome: achada.id % 5 ? 'Frequente' : 'Ausente há 30 dias' };
  });

  api.get('/pessoa/get-familiares-by-id', (pedido): Familiar[] => {
    const achada = acharPessoa(dados, pedido, pedido.query['id']);
    return familia(achada).map((parente) => ({ ...linha(parente), parentesco: parentesco(achada, parente) }));
  });

  // Searching

  const linha = ({ id, nome, foto, tipoPessoa, subTipoPessoa, idInstituicao }: PessoaDemo): PessoaLinha => ({
    id,
    nome,
    foto,
    tipoPessoa,
    tipomembroNome: subTipoPessoa,
    instituicaoNome: instituicao(idInstituicao).nome,
  });
  const daCasa = (quem: PessoaDemo) => {
    if (quem.isAnonimo) throw new Recusa('Necessário Login');
    return dados.pessoas
      .filter(({ idInstituicao }) => idInstituicao === quem.idInstituicao)
      .sort((a, b) => a.nome.localeCompare(b.nome));
  };
  const buscar = (serve: (uma: PessoaDemo) => boolean) => (pedido: Pedido) => {
    const { q, t, id, idade: anos } = pedido.query;
    const achadas = daCasa(pedido.pessoa).filter(
      (uma) =>
        serve(uma) &&
        (!id || uma.id === Number(id)) &&
        (!anos || idade(uma) >= Number(anos)) &&
        simples(t === '1' ? uma.codigo : t === '2' ? `${uma.nome} ${uma.codigo}` : uma.nome).includes(simples(q)),
    );
    return paginar(pedido, achadas).map((uma) => ({ ...linha(uma), contato: uma.contato }));
  };
  api.get('/pessoa/buscar', (pedido) => buscar((uma) => pedido.query['t'] === '2' || !visitante(uma))(pedido));
  api.get('/pessoa/buscar-visitante', buscar(visitante));

  const contato = (uma: PessoaDemo): PessoaContato => ({
    ...linha(uma),
    ...uma.contato,
    bairro: uma.endereco.bairro,
    cidadeNome: uma.endereco.cidadeNome,
  });
  const com = (filtro: string | undefined) => (uma: { nome: string }) => simples(uma.nome).includes(simples(filtro));
  api.get('/pessoa/contatos', (pedido) => {
    const achadas = daCasa(pedido.pessoa).filter((uma) => uma.contato.telCelular && !visitante(uma));
    return paginar(pedido, achadas.filter(com(pedido.query['filtro']))).map(contato);
  });
  /** What they have saved, or else what suits them. */
  const profissao = (uma: PessoaDemo & { profissao?: unknown }) =>
    Number(uma.profissao ?? (idade(uma) > 22 && ((uma.id * 37) % dados.profissoes.length) + 1));
  api.get('/pessoa/profissoes', (pedido) => {
    const exercidas = new Set(daCasa(pedido.pessoa).map(profissao));
    const linhas = dados.profissoes.map(({ value, label }) => ({ id: value, nome: label }));
    return paginar(pedido, linhas.filter(({ id }) => exercidas.has(id)).filter(com(pedido.query['filtro'])));
  });
  api.get('/pessoa/pessoas-profissao', ({ pessoa: quem, query }) =>
    daCasa(quem)
      .filter((uma) => profissao(uma) === Number(query['idProfissao']))
      .map((uma) =>
        uma.id % 4
          ? { ...contato(uma), divulgarContato: 1 }
          : { id: uma.id, nome: uma.nome, foto: uma.foto, divulgarContato: 0 },
      ),
  );
  api.get('/pessoa/get-aviso', () => [{ texto: 'Combine o serviço e o preço diretamente com o profissional.' }]);

  // Birthdays

  const aniversariantes = (quem: PessoaDemo, data: string) => ({
    acessoContato: pode(quem, 'PESSOA_VISUALIZAR'),
    aniversariantes: daCasa(quem)
      .filter(({ nascimento }) => nascimento?.slice(5).startsWith(data))
      .map((uma): Aniversariante => {
        const { id, nome, foto, nascimento, tipoPessoa, subTipoPessoa } = uma;
        return { id, nome, foto, nascimento, texto: tipoPessoa, tipoM: subTipoPessoa };
      }),
  });
  const hoje = () => dia().slice(5);
  api.get('/aniversariantes/aniversariantes-do-dia', ({ pessoa: quem }) => aniversariantes(quem, hoje()));
  api.get('/aniversariantes/aniversariantes-mes', ({ pessoa: quem }) => aniversariantes(quem, hoje().slice(0, 2)));

  // Documents

  const documentos = (uma: PessoaDemo) =>
    idade(uma) < 18
      ? []
      : ['Ficha de membro', 'Termo de voluntariado', 'Carta de recomendação'].slice(0, 1 + (uma.id % 3));
  api.get('/pessoa/get-documentos', (pedido) => {
    const uma = acharPessoa(dados, pedido, pedido.query['idPessoa']);
    return documentos(uma).map((descricao) => ({
      descricao,
      filename: `documentos/${uma.uuid}/${simples(descricao)}.pdf`,
    }));
  });
  api.fora('GET', '/legado/public/download/documentos/:uuid/:arquivo', ({ params }) => {
    const uma = dados.pessoas.find(({ uuid }) => uuid === params['uuid']);
    const titulo = uma && documentos(uma).find((nome) => `${simples(nome)}.pdf` === params['arquivo']);
    if (!titulo) throw new Recusa('Documento não encontrado');
    return pdf(titulo, [uma.nome, instituicao(uma.idInstituicao).nome]);
  });

  // The person's own account

  api.get('/pessoa/has-facebook', ({ pessoa: quem }) => Boolean(quem.conta?.facebook));
  api.post('/pessoa/vincular-facebook', ({ pessoa: quem, body }) => {
    if (!quem.conta || !body.id) throw new Recusa('Não foi possível vincular o Facebook');
    if (dados.pessoas.some(({ conta }) => conta?.facebook === String(body.id) && conta !== quem.conta))
      throw new Recusa('Esse Facebook já está vinculado a outro usuário');
    quem.conta.facebook = String(body.id);
    return { error: false };
  });
  api.get('/pessoa/desvincular-facebook', ({ pessoa: quem }) => {
    if (quem.conta) quem.conta.facebook = undefined;
    return { error: false };
  });
  /** The right password removes the profile. */
  api.post('/pessoa/valida-senha', ({ pessoa: quem, body }) => {
    if (!quem.conta || body.usuario !== quem.conta.login || body.senha !== quem.conta.senha)
      throw new Recusa('Senha incorreta');
    dados.pessoas.splice(dados.pessoas.indexOf(quem), 1);
    return { message: 'Seu perfil foi excluído', user: { id: quem.id, nome: quem.nome } };
  });
}
