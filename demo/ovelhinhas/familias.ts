// Guardians and their dependants, and the group meetings that guardians follow.
import type { ReuniaoOvelhinhas } from '../../src/app/services/grupo.ts';
import type { Familiar, FamiliaresOvelhinhas } from '../../src/app/services/ovelhinhas.ts';
import type { Api } from '../api.ts';
import { cadastrar } from '../cadastro/cadastro.ts';
import { dia } from '../datas.ts';
import { gruposDe } from '../grupo/direitos.ts';
import type { ReuniaoDemo } from '../grupo/tipos.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import { linha } from '../pessoa/diretorio.ts';
import { anosDe, dependentesDe, menor, responsaveisPor } from '../pessoa/responsaveis.ts';
import type { Dados } from '../platform.ts';
import { incluir } from '../tabelas.ts';
import { cabe } from './dados.ts';
import { daEquipe, instituicaoFiltrada, pessoaDaRede, recusar } from './direitos.ts';
import { abertas, cuidadosDe, inscricaoDe } from './sala.ts';

/**
 * This has to stay a key of `parentescos`, as it is the fallback of `parentescoDe`.
 */
const naoInformado = 17;
/** What a dependant is to its guardian. */
const parentescos: Record<number, string> = {
  3: 'Filho(a)',
  7: 'Primo(a)',
  8: 'Sobrinho(a)',
  9: 'Enteado(a)',
  10: 'Cunhado(a)',
  13: 'Irmão(a)',
  16: 'Neto(a)',
  17: 'Não Informado',
  19: 'Bisneto(a)',
};
/** The same, from what the guardian is to the child. */
const inversos: Record<number, number> = { 1: 3, 2: 3, 5: 16, 6: 8, 15: 9, 18: 19 };

function parentescoDe(crianca: PessoaDemo, quem: PessoaDemo) {
  // A role that starts with "av" makes the child a grandchild (16); any other role makes it a son
  // or daughter (3).
  const daFamilia = /^av/.test(quem.papel) ? 16 : 3;
  // A recorded kinship wins. With `||`, a stored false, left by a removal, falls through to the
  // default just like a missing entry: 16 or 3 within the same family, 17 outside it.
  return crianca.autorizados?.[quem.id] || (crianca.familia === quem.familia ? daFamilia : naoInformado);
}

export function familias(api: Api, dados: Dados) {
  /** Who registered whom: a new person has no guardian yet. */
  const autores = new Map<PessoaDemo, PessoaDemo>();

  function conferirCuidado(quem: PessoaDemo, pessoa: PessoaDemo) {
    // Whoever registered a person may go on editing them only until the first guardian is
    // recorded. From then on the editor must be one of the guardians or belong to the team.
    const recente = autores.get(pessoa) === quem && !pessoa.autorizados;
    if (!recente && !daEquipe(dados, quem) && !responsaveisPor(dados, pessoa).includes(quem))
      recusar('Você não pode alterar este cadastro');
  }

  function familiar(uma: PessoaDemo, quem: PessoaDemo): Familiar {
    const { id, nome, foto, nascimento = null, cpf = null, contato } = uma;
    // Someone without a care record gets null in all three fields.
    const { id: idCuidados = null, especial = null, alimenticia = null } = cuidadosDe(dados, uma) ?? {};
    const idParentesco = parentescoDe(uma, quem);
    return {
      id,
      nome,
      foto,
      nascimento,
      cpf,
      idade: anosDe(uma),
      idParentesco,
      email: contato.email ?? null,
      idCuidados,
      especial,
      alimenticia,
    };
  }

  api.post('/ovelhinhas/get-familiares', ({ pessoa: quem, body }): FamiliaresOvelhinhas => {
    const { id } = instituicaoFiltrada(dados, quem, body.idInstituicaoFiltro);
    // Pairs each class of the institution with its current meeting. A class with no open meeting
    // yields an empty list and drops out.
    const atuais = dados.turmas
      .filter(({ idInstituicao }) => idInstituicao === id)
      .flatMap((turma) =>
        abertas(dados, turma)
          .slice(0, 1)
          .map((reuniao) => ({ turma, reuniao })),
      );
    if (body.isImprimir && !atuais.length) recusar('Nenhuma reunião encontrada');
    // `hasCadastro` is true or null, never false. `error` is true when none of the classes with a
    // current meeting suits the person's age.
    const situacao = (uma: PessoaDemo) => ({
      hasCadastro: atuais.some(({ reuniao }) => inscricaoDe(dados, reuniao, uma.id)) || null,
      error: !atuais.some(({ turma }) => cabe(turma, uma)),
    });
    return {
      idPessoa: quem.id,
      familiares: dependentesDe(dados, quem).map((uma) => ({
        ...familiar(uma, quem),
        ...(body.isImprimir && situacao(uma)),
      })),
      showRemoverAutorizado: quem.idInstituicao === 2 ? '0' : '1',
      reuniao: atuais.map(({ reuniao }) => reuniao),
    };
  });

  api.post('/ovelhinhas/update-pessoa', ({ pessoa: quem, body: { pessoa: valores = {} } }) => {
    if (quem.isAnonimo) recusar('Necessário Login');
    const { id, nome, nascimento, foto = null, cpf, email, especial = null, alimenticia = null } = valores;
    if (!nome?.trim()) recusar('O nome deve ser informado');
    // A missing date is refused here too, because the test then runs on the text "undefined".
    if (!/^\d{4}-\d\d-\d\d$/.test(nascimento)) recusar('A data de nascimento deve ser informada');
    // Without `isResponsavel` this is falsy, and spreading it adds no contact fields to the
    // registration.
    const contato = valores.isResponsavel && {
      email,
      telCelular: valores.telCelular,
      ddiTelCelular: valores.ddiTelCelular,
    };
    const pessoa = id ? pessoaDaRede(dados, quem, id) : cadastrar(dados, { nome, cpf, ...contato }, quem.idInstituicao);
    // The right to edit is checked before `Object.assign` changes the record, so a refusal leaves
    // it as it was. A new person is tied to the caller instead, which is what lets a later edit or
    // link through.
    if (id) conferirCuidado(quem, pessoa);
    else autores.set(pessoa, quem);
    Object.assign(pessoa, { nome, nascimento, foto, cpf: cpf || null });
    // Asked only after the birth date has been stored on the new person.
    if (!id && menor(pessoa)) pessoa.papel = 'filho';
    // Only someone who is already a guardian has the kinship recorded here. For anyone else
    // `autorizados` stays untouched, and the link is made through `salvar-vinculo-dependentes`.
    if (responsaveisPor(dados, pessoa).includes(quem))
      pessoa.autorizados = { ...pessoa.autorizados, [quem.id]: valores.idParentesco || parentescoDe(pessoa, quem) };
    // An existing care record is overwritten even with nulls, which is how a note gets cleared. A
    // new one is created only when there is something to write in it.
    const cuidados = cuidadosDe(dados, pessoa);
    if (cuidados) Object.assign(cuidados, { especial, alimenticia });
    else if (especial || alimenticia) incluir(dados.cuidados, { idPessoa: pessoa.id, especial, alimenticia });
    return familiar(pessoa, quem);
  });

  api.post('/ovelhinhas/salvar-vinculo-dependentes', ({ pessoa: quem, body }) => {
    const uma = pessoaDaRede(dados, quem, body.responsavel || recusar('Selecione o Responsável'));
    // Every link is checked while this list is built, and nothing is written until the loop below.
    // One refusal therefore leaves all the people unlinked.
    const vinculos = ((body.dependentes ?? []) as { id: number; idParentesco?: number }[]).map(
      ({ id, idParentesco }) => {
        const outra = pessoaDaRede(dados, quem, id);
        // The request runs both ways: whoever has a guardian already, or is a minor, is the dependant.
        const invertido = menor(uma) || (!menor(outra) && responsaveisPor(dados, uma).includes(quem));
        const [crianca, responsavel] = invertido ? [uma, outra] : [outra, uma];
        conferirCuidado(quem, crianca);
        if (menor(responsavel)) recusar('O responsável deve ser maior de idade');
        // When the direction is inverted, the kinship given is the guardian's and has to be turned
        // round: 5 becomes 16, a grandchild. A value missing from `inversos`, such as 7 for a
        // cousin, is kept. With no kinship given, `parentescoDe` supplies one.
        const informado = idParentesco && ((invertido && inversos[idParentesco]) || idParentesco);
        return { crianca, responsavel, parentesco: informado || parentescoDe(crianca, responsavel) };
      },
    );
    // Each link copies the current `autorizados` and adds one key, so several guardians can be
    // linked to the same child in one request.
    for (const { crianca, responsavel, parentesco } of vinculos)
      crianca.autorizados = { ...crianca.autorizados, [responsavel.id]: parentesco };
    return true;
  });

  // The id is compared without conversion, so it must arrive as a number; the text "5" would not
  // match 5.
  function dependente(quem: PessoaDemo, id: unknown) {
    return (
      dependentesDe(dados, quem).find((uma) => uma.id === id) ?? recusar('Esta pessoa não é responsável pela criança')
    );
  }
  api.post('/ovelhinhas/remover-familiar', ({ pessoa: quem, body }) => {
    const crianca = dependente(quem, body.idPessoa);
    // False is stored instead of deleting the key, because a missing key would look the same as a
    // guardian who was never recorded.
    crianca.autorizados = { ...crianca.autorizados, [quem.id]: false };
    return true;
  });
  api.get('/pessoa/get-familiares-autorizados', ({ pessoa: quem }) =>
    dependentesDe(dados, quem).map((uma) => ({
      ...linha(dados, uma),
      parentesco: parentescos[parentescoDe(uma, quem)],
    })),
  );

  // Joins the day and the hour into one text, so "09:00" becomes "09:00:00" after the date.
  const encontro = ({ id, tema, idGrupo, data, horaInicio, horaFim, pauta }: ReuniaoDemo): ReuniaoOvelhinhas => ({
    id,
    tema,
    grupoNome: dados.grupos.find((grupo) => grupo.id === idGrupo)?.nome,
    dataInicio: `${data} ${horaInicio}:00`,
    dataFim: `${data} ${horaFim}:00`,
    pauta,
  });
  function reunioesDas(criancas: PessoaDemo[]) {
    // Brothers and sisters may share a group. Its id is then repeated here, but the filter below
    // still lists each meeting once.
    const grupos = criancas.flatMap((uma) => gruposDe(dados, uma, 3)).map(({ id }) => id);
    return dados.reunioes
      .filter(({ idGrupo }) => grupos.includes(idGrupo))
      .sort((a, b) => a.data.localeCompare(b.data));
  }
  // Only meetings with status 0 from today onwards, soonest first.
  api.post('/grupo/reuniao-ovelinhas', ({ pessoa: quem }) =>
    reunioesDas(dependentesDe(dados, quem))
      .filter(({ status, data }) => status === 0 && data >= dia())
      .map(encontro),
  );
  // Takes one dependant, who must be the caller's, and keeps the meetings where that person was
  // present. The list comes sorted by date, so reversing it puts the latest first.
  api.post('/grupo/reuniao-ovelinhas-historico', ({ pessoa: quem, body }) =>
    reunioesDas([dependente(quem, body.idPessoa)])
      .filter(({ presentes }) => presentes.membros.includes(body.idPessoa))
      .reverse()
      .map(encontro),
  );
}
