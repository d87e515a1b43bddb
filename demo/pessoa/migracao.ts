// The change of a person's type.
import { type Id, mesmoId } from '../../src/app/base/values.ts';
import { type Api, Recusa } from '../api.ts';
import { dia } from '../datas.ts';
import { gerencia, gruposDe } from '../grupo/direitos.ts';
import { incluir } from '../tabelas.ts';
import { funcoes, ocorrencias, tipos } from './tipos.ts';
import { acharPessoa, daInstituicao, pode, visitante } from './direitos.ts';
import type { Dados } from '../platform.ts';

export function migracao(api: Api, dados: Dados) {
  api.post('/pessoa/get-tipo-pessoa', () => tipos.map(({ id, nomenclatura }) => ({ id, nomenclatura })));
  // An unknown type gives an empty list, the same as a type that has no subtypes.
  api.post(
    '/pessoa/get-subtipo-pessoa',
    ({ body }) => tipos.find(({ id }) => mesmoId(id, body.idTipo))?.subtipos ?? [],
  );
  api.get('/pessoa/pessoa-funcao', () => funcoes);
  api.get('/pessoa/tipo-ocorrencia', () => ocorrencias);
  // The first entry of each table serves as the default. It is the same first type that a group
  // leader may give to a visitor below, so the order of tipos carries meaning.
  api.get('/pessoa/buscar-migracao-configuracao', () => ({
    tipoPessoa: { id: tipos[0]!.id, texto: tipos[0]!.nomenclatura },
    tipoTipoPessoa: tipos[0]!.subtipos[0],
    ocorrencia: ocorrencias[0],
  }));
  api.post('/pessoa/search-pessoa-grupo', (pedido) => {
    const pessoa = acharPessoa(dados, pedido, pedido.body.idPessoa);
    return gruposDe(dados, pessoa).map(({ id, nome }) => ({ idGrupo: id, nome }));
  });

  api.post('/pessoa/migrar-cadastro', ({ body, pessoa: quem }) => {
    // Looks only for somebody of the caller's institution, without asking whether the caller may
    // see the whole record. A missing pessoa is refused as not found.
    const pessoa = daInstituicao(dados, quem, body.pessoa?.id);
    // A leader may give a visitor of their own group the type that the institution has set.
    const seu = visitante(pessoa) && gruposDe(dados, pessoa).some((grupo) => gerencia(dados, quem, grupo));
    // Either the general permission or the leader's narrow case is enough. The narrow case needs
    // all three: a visitor, a group that the caller manages, and the first type as the target.
    if (!pode(quem, 'PESSOA_MIGRAR') && !(seu && mesmoId(body.idNovoTipo, tipos[0]!.id)))
      throw new Recusa('Você não tem permissão para migrar cadastros');
    const tipo = tipos.find(({ id }) => mesmoId(id, body.idNovoTipo));
    if (!tipo) throw new Recusa('O tipo deve ser informado');
    const subtipo = tipo.subtipos.find(({ id }) => mesmoId(id, body.novoTipoMembro));
    // A type without subtypes passes here, and the person's subtype then becomes null.
    if (tipo.subtipos.length && !subtipo) throw new Recusa('O subtipo deve ser informado');
    // The history is optional, but once the key is sent, even as null, it must match an occurrence
    // and come with a date. These checks run before the first write, so a refusal changes nothing.
    // The entry is pushed while the person still has the old type, which is what de records.
    if ('historico' in body) {
      const ocorrencia = ocorrencias.find(({ id }) => mesmoId(id, body.historico));
      if (!ocorrencia) throw new Recusa('O histórico deve ser informado');
      if (!/^\d{4}-\d\d-\d\d/.test(body.dataHistorico)) throw new Recusa('A data deve ser informada');
      dados.historicos.push({
        idPessoa: pessoa.id,
        idOcorrencia: Number(ocorrencia.id),
        data: body.dataHistorico,
        anotacao: body.anotacao,
        de: pessoa.tipoPessoa!,
        para: tipo.nomenclatura,
      });
    }
    // Who crosses the line between visitors and the others stays only in the chosen groups.
    if (mesmoId(pessoa.idPessoaTipo, 5) !== (tipo.id === 5)) {
      const grupos: { idGrupo: Id }[] = body.grupos ?? [];
      // Must be read before the two filters below remove the person's links, or it would find no
      // groups. It starts from the groups they are already in, so an id sent for any other group
      // is ignored.
      const ficam = gruposDe(dados, pessoa).filter(({ id }) => grupos.some(({ idGrupo }) => mesmoId(idGrupo, id)));
      // The person is taken out of both lists, and the kept groups are then added to the one that
      // fits the new type.
      dados.gruposParticipantes = dados.gruposParticipantes.filter(({ idPessoa }) => idPessoa !== pessoa.id);
      dados.gruposVisitantes = dados.gruposVisitantes.filter(({ idPessoa }) => idPessoa !== pessoa.id);
      for (const { id: idGrupo } of ficam) {
        const vinculo = { idGrupo, idPessoa: pessoa.id };
        // A former visitor enters as a plain participant, with no role, no portal permission and
        // today as the entry date.
        if (tipo.id === 5) incluir(dados.gruposVisitantes, vinculo);
        else
          incluir(dados.gruposParticipantes, {
            ...vinculo,
            idGrupoCargo: null,
            permissaoPortal: false,
            dataEntrada: dia(),
          });
      }
    }
    // Comes last because the history entry and the test for crossing the line both read the old
    // type.
    Object.assign(pessoa, {
      idPessoaTipo: tipo.id,
      tipoPessoa: tipo.nomenclatura,
      subTipoPessoa: subtipo?.nome ?? null,
    });
    return { error: false };
  });
}
