// The change of a person's type.
import { type Id, mesmoId } from '../../src/app/base/values.ts';
import { type Api, Recusa } from '../api.ts';
import { funcoes, ocorrencias, tipos } from './tipos.ts';
import { acharPessoa, daInstituicao } from './direitos.ts';
import type { Dados } from '../platform.ts';

export function migracao(api: Api, dados: Dados) {
  api.post('/pessoa/get-tipo-pessoa', () => tipos.map(({ id, nomenclatura }) => ({ id, nomenclatura })));
  api.post(
    '/pessoa/get-subtipo-pessoa',
    ({ body }) => tipos.find(({ id }) => mesmoId(id, body.idTipo))?.subtipos ?? [],
  );
  api.get('/pessoa/pessoa-funcao', () => funcoes);
  api.get('/pessoa/tipo-ocorrencia', () => ocorrencias);
  api.get('/pessoa/buscar-migracao-configuracao', () => ({
    tipoPessoa: { id: tipos[0]!.id, texto: tipos[0]!.nomenclatura },
    tipoTipoPessoa: tipos[0]!.subtipos[0],
    ocorrencia: ocorrencias[0],
  }));
  api.post('/pessoa/search-pessoa-grupo', (pedido) => {
    const { id } = acharPessoa(dados, pedido, pedido.body.idPessoa);
    return dados.participacoes
      .filter(({ pessoas }) => pessoas.includes(id))
      .map(({ idGrupo, nome }) => ({ idGrupo, nome }));
  });

  api.post('/pessoa/migrar-cadastro', ({ body, pessoa: quem }) => {
    if (!quem.conta?.perm['PESSOA_MIGRAR']) throw new Recusa('Você não tem permissão para migrar cadastros');
    const pessoa = daInstituicao(dados, quem, body.pessoa?.id);
    const tipo = tipos.find(({ id }) => mesmoId(id, body.idNovoTipo));
    if (!tipo) throw new Recusa('O tipo deve ser informado');
    const subtipo = tipo.subtipos.find(({ id }) => mesmoId(id, body.novoTipoMembro));
    if (tipo.subtipos.length && !subtipo) throw new Recusa('O subtipo deve ser informado');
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
      for (const participacao of dados.participacoes) {
        if (!grupos.some(({ idGrupo }) => mesmoId(idGrupo, participacao.idGrupo)))
          participacao.pessoas = participacao.pessoas.filter((id) => id !== pessoa.id);
      }
    }
    Object.assign(pessoa, {
      idPessoaTipo: tipo.id,
      tipoPessoa: tipo.nomenclatura,
      subTipoPessoa: subtipo?.nome ?? null,
    });
    return { error: false };
  });
}
