// What people took part in, and their certificates.
import type { Participacao } from '../../src/app/services/evento.ts';
import { type Api, Recusa } from '../api.ts';
import { criarEventos, type EventoDemo } from './dados.ts';
import { pdf } from '../midia/pdf.ts';
import { acharPessoa } from '../pessoa/direitos.ts';
import type { Dados } from '../platform.ts';

export const criarDados = () => ({ eventos: criarEventos() });

export function operacoes(api: Api, dados: Dados) {
  const linha = ({ id, tema, dataInicio, tipo }: EventoDemo): Participacao => ({ id, tema, dataInicio, tipo });

  api.post('/evento/projetos-pessoa', (pedido) => {
    const { id } = acharPessoa(dados, pedido, pedido.body.idPessoa);
    const dela = dados.eventos.filter(({ participantes }) => participantes.includes(id));
    return {
      projetos: dela.filter(({ ensino }) => !ensino).map(linha),
      ensinos: dela.filter(({ ensino }) => ensino).map(linha),
    };
  });

  api.get('/evento-api/get-eventos-ensinos-certificados', (pedido) => {
    const { id } = acharPessoa(dados, pedido, pedido.query['idPessoa']);
    return dados.eventos
      .filter(({ certificado, participantes }) => certificado && participantes.includes(id))
      .map(({ id: idEvento, tema }) => ({ idEvento, tema }));
  });
  api.fora('GET', '/portal/frontend/evento-api/render-certificado-evento', ({ query }) => {
    const { idEvento, idPessoa } = JSON.parse(Buffer.from(query['certificado'] ?? '', 'base64').toString());
    const feito = dados.eventos.find(({ id }) => id === Number(idEvento));
    const pessoa = dados.pessoas.find(({ id }) => id === Number(idPessoa));
    if (!feito?.certificado || !pessoa || !feito.participantes.includes(pessoa.id))
      throw new Recusa('Certificado não encontrado');
    return pdf('Certificado', [`${pessoa.nome} participou de:`, feito.tema]);
  });
}
