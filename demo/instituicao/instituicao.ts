// The institution's public record, and its place among others.
import { mesmoId } from '../../src/app/base/values.ts';
import type { Api } from '../api.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';
import { criarInstituicoes } from './dados.ts';

export const criarDados = () => ({ instituicoes: criarInstituicoes() });

export function operacoes(api: Api, dados: Dados) {
  // The `!` relies on the id being in the list. With one that is not, the callers would fail on
  // reading a field of undefined.
  const por = (idInstituicao: number) => dados.instituicoes.find(({ id }) => id === idInstituicao)!;
  const daPessoa = ({ idInstituicao }: PessoaDemo) => por(idInstituicao);
  // Everything under the same seat, the person's own institution included.
  const vinculadas = (pessoa: PessoaDemo) =>
    dados.instituicoes.filter(({ idSede }) => idSede === daPessoa(pessoa).idSede);

  api.get('/instituicao/dados', ({ pessoa, query }) => {
    const { id, nome, logo, sobre, idPais, ...mais } = daPessoa(pessoa);
    // `expand` is a comma-separated list. A name that the record lacks is dropped, and so is
    // `config`, which can't be asked for here. The five fields taken out above are sent anyway.
    const partes = (query['expand'] ?? '').split(',').filter((parte) => parte !== 'config' && parte in mais);
    return {
      id,
      nome,
      logo,
      sobre,
      idPais,
      ...Object.fromEntries(partes.map((parte) => [parte, mais[parte as keyof typeof mais]])),
    };
  });
  api.get('/instituicao/imagem-fundo', ({ pessoa }) => ({ imagem: daPessoa(pessoa).imagem }));
  // The setting is read from the seat, not from the person's own institution. A seat without
  // settings answers false.
  api.get('/instituicao/has-config-sede', ({ pessoa, query }) =>
    Boolean(por(daPessoa(pessoa).idSede).configPortalAplicativo?.[query['idConfiguracao'] ?? '']),
  );
  api.get('/instituicao/compare-instituicoes', ({ query }) => {
    const lida = dados.instituicoes.find(({ id }) => mesmoId(id, query['parsedQrCodeIdInstituicao']));
    // A match with the institution read or with its seat is enough: if 7 has seat 3, a reader of
    // either 7 or 3 gets true.
    return mesmoId(lida?.id, query['idInstituicaoLeitor']) || mesmoId(lida?.idSede, query['idInstituicaoLeitor']);
  });
  api.get('/instituicao/get-instituicoes-vinculadas', ({ pessoa }) =>
    vinculadas(pessoa).map(({ id, nome, apiToken }) => ({ id, nome, apiToken })),
  );
}
