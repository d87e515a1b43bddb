// Legal documents, consent and personal settings.
import type { Configuracao, Configuracoes } from '../../src/app/services/config.ts';
import { mesmoId } from '../../src/app/base/values.ts';
import { type Api, Recusa } from '../api.ts';
import { agora, dia } from '../datas.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';
import { documentos, nomesConfiguracao, privacidadeDe, registrarAceite } from './dados.ts';

export { textos } from './textos.ts';

export function operacoes(api: Api, dados: Dados) {
  const documento = (idInstituicao: unknown, qual: 'privacidade' | 'termoUso') => {
    // An id from the query arrives as text while a person's own is a number, hence mesmoId instead
    // of a strict comparison.
    const instituicao = dados.instituicoes.find(({ id }) => mesmoId(id, idInstituicao as string));
    if (!instituicao) throw new Recusa('Instituição não encontrada');
    // A branch shows the documents of its headquarters, so each idSede in the data needs an entry
    // in documentos.
    return documentos[instituicao.idSede]![qual];
  };
  api.aberta.get('/privacidade', ({ query }) => documento(query['idInstituicao'], 'privacidade'));
  api.aberta.get('/privacidade/termo-uso', ({ query }) => documento(query['idInstituicao'], 'termoUso'));

  // Stops whoever has no account, such as the anonymous visitor, before anything is read or
  // changed.
  const conta = ({ conta }: PessoaDemo) => {
    if (!conta) throw new Recusa('É necessário entrar com seu usuário');
    return conta;
  };
  api.post('/pessoa/has-aceite', ({ pessoa }) => conta(pessoa).aceite);
  // Dependants are the minors of the same family. Dates compare as text, and a missing birth date
  // compares as false, which leaves that person out.
  api.get('/pessoa/get-aceite-descricao-novo', ({ pessoa }) => ({
    documento: documento(pessoa.idInstituicao, 'termoUso'),
    dependentes: dados.pessoas
      .filter(({ familia, nascimento }) => familia === pessoa.familia && nascimento! > dia(0, -18))
      .map(({ foto, nome, papel }) => ({ foto, nome, parentesco: papel === 'filha' ? 'Filha' : 'Filho' })),
  }));
  api.post('/pessoa/realizar-aceite', ({ pessoa }) => {
    conta(pessoa).aceite = true;
    // Setting aceite is not enough: privacidadeDe may have stored an empty consent earlier, so the
    // record is replaced here.
    privacidadeDe(pessoa).lgpd = registrarAceite(agora());
    return { error: false };
  });

  // The id of a setting is the person's, followed by its place in the list.
  api.get('/configuracao', ({ pessoa }) => {
    // Called only for its refusal; the account itself is not needed.
    conta(pessoa);
    const { configuracoes, lgpd } = privacidadeDe(pessoa);
    const lista = nomesConfiguracao.map((nome, i): [string, Configuracao] => [
      nome,
      { id: pessoa.id * 10 + i, status: Number(configuracoes[nome]) },
    ]);
    return { ...Object.fromEntries(lista), lgpd } as Configuracoes;
  });
  api.post('/configuracao', ({ pessoa, body: { id, status } }) => {
    // Undoes the numbering: for person 12, id 123 gives 12 and place 3, "profissaoportal". Another
    // person's id, or a place past the end such as 127, gives undefined and is refused.
    const nome = Math.floor(id / 10) === pessoa.id ? nomesConfiguracao[id % 10] : undefined;
    if (!nome || typeof status !== 'boolean') throw new Recusa('Configuração não encontrada');
    privacidadeDe(pessoa).configuracoes[nome] = status;
    return { error: false };
  });
}
