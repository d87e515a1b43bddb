// A group's visitors.
import { mesmoId } from '../../src/app/base/values.ts';
import type { RespostaRegra } from '../../src/app/services/grupo.ts';
import { type Api, Recusa } from '../api.ts';
import { cadastrar } from '../cadastro/cadastro.ts';
import type { Dados } from '../platform.ts';
import { incluir } from '../tabelas.ts';
import { grupoGerenciado, gruposDe, grupoVisivel } from './direitos.ts';
import { pessoaDoGrupo, visitantes as linhas } from './linhas.ts';
import { daSede, negar } from './membros.ts';

export function visitantes(api: Api, dados: Dados) {
  // Seeing the group is enough to list its visitors; the handlers that add or remove them ask for
  // a group that the person manages.
  api.get('/grupo/:id/visitante', ({ pessoa: quem, params }) => linhas(dados, grupoVisivel(dados, quem, params['id'])));

  api.post('/grupo/:id/visitante-regra', ({ pessoa: quem, params, body }): RespostaRegra => {
    const grupo = grupoGerenciado(dados, quem, params['id']);
    const pessoa = daSede(dados, quem, body.idPessoa);
    // This refusal is returned as the answer, not thrown like the others, because the reply's type
    // has room for it.
    if (gruposDe(dados, pessoa).includes(grupo)) return negar('Esta pessoa já participa deste grupo');
    incluir(dados.gruposVisitantes, { idGrupo: grupo.id, idPessoa: pessoa.id });
    return { status: true };
  });

  api.delete('/grupo/:id/visitante/:idPessoa', ({ pessoa: quem, params }) => {
    const { id } = grupoGerenciado(dados, quem, params['id']);
    // The person's id comes from the path as text, hence `mesmoId`; the group's id is taken from
    // the record and can be compared directly.
    const lugar = dados.gruposVisitantes.findIndex(
      (um) => um.idGrupo === id && mesmoId(um.idPessoa, params['idPessoa']),
    );
    // This check must come before the splice: given -1, splice would remove the last link of the
    // list.
    if (lugar < 0) throw new Recusa('Pessoa não encontrada');
    dados.gruposVisitantes.splice(lugar, 1);
  });

  api.post('/grupo/:id/pessoa', ({ pessoa: quem, params, body: { nome, idSexo, nascimento, contato } }) => {
    const grupo = grupoGerenciado(dados, quem, params['id']);
    // The comparison is strict, so the text '1' is refused as well as a missing value.
    if (![1, 2].includes(idSexo)) throw new Recusa('O sexo deve ser informado');
    const valores = { nome, idSexo, nascimento, email: contato?.email || null, telCelular: contato?.telCelular };
    const pessoa = cadastrar(dados, { ...valores, idPessoaTipo: 5 }, grupo.idInstituicao);
    // The person is registered first, because the link needs the new id.
    incluir(dados.gruposVisitantes, { idGrupo: grupo.id, idPessoa: pessoa.id });
    return pessoaDoGrupo(pessoa);
  });
}
