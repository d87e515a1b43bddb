// The children's ministry: its presentation, its classes and their meetings.
import type {
  FrequenciaOvelhinha,
  LayoutOvelhinhas,
  OvelhinhaDaInstituicao,
  OvelhinhaGerenciada,
} from '../../src/app/services/ovelhinhas.ts';
import type { Api, Pedido } from '../api.ts';
import type { Dados } from '../platform.ts';
import { incluir } from '../tabelas.ts';
import type { TurmaDemo } from './dados.ts';
import { instituicaoFiltrada, recusar, reuniaoGerenciada, turmaGerenciada } from './direitos.ts';
import { familias } from './familias.ts';
import { abertas, reunioesDe, sala } from './sala.ts';

export { criarDados } from './dados.ts';
export { textos } from './textos.ts';

/**
 * Both class listings share these fields, with the ages sent as text. The id is left out because
 * each listing gives it a different key.
 */
const linha = ({ nome, imagem, de, ate }: TurmaDemo) => ({
  nome,
  imagem,
  faixa_etaria_inicial: String(de),
  faixa_etaria_final: String(ate),
});

export function operacoes(api: Api, dados: Dados) {
  familias(api, dados);
  sala(api, dados);

  // Institution 2 has no picture or text and sends the age as a number, while the others send it
  // as text, so both shapes occur.
  api.get('/ovelhinhas/get-layout-listagem', ({ pessoa, origem }): LayoutOvelhinhas =>
    pessoa.idInstituicao === 2
      ? { imagem: null, texto: null, idade_ovelhinhas: 12, showConfigNovoResponsavel: 0 }
      : {
          imagem: 'criancas-ovelhinhas.svg',
          texto: `<b>Um lugar seguro para os pequenos.</b>
Ao chegar, toque em <b>+</b> e em <b>Imprimir</b>, marque as crianças e leia o código da <a href="${origem}/demo/codigos">estação de impressão</a>.
Só um responsável autorizado pode buscá-las.`,
          idade_ovelhinhas: '12',
          showConfigNovoResponsavel: 1,
        },
  );

  // An institution that is not linked to the caller's is refused before any class is read.
  function turmas({ pessoa, query }: Pedido) {
    const { id } = instituicaoFiltrada(dados, pessoa, query['idInstituicaoFiltro']);
    return dados.turmas.filter(({ idInstituicao }) => idInstituicao === id);
  }
  // `id_reuniao` is the class's current meeting, or null when none is open.
  api.get('/ovelhinhas/get-ovelhinhas', (pedido): OvelhinhaDaInstituicao[] =>
    turmas(pedido).map((turma) => ({
      id: turma.id,
      ...linha(turma),
      id_reuniao: abertas(dados, turma)[0]?.id ?? null,
    })),
  );
  api.get('/ovelhinhas/get-ovelhinhas-responsavel', (pedido): OvelhinhaGerenciada[] =>
    turmas(pedido)
      .filter(({ responsaveis }) => responsaveis.includes(pedido.pessoa.id))
      .map((turma) => ({ id_ovelhinhas: turma.id, ...linha(turma), tipo: turma.tipo })),
  );

  // The routes below that take a class go through this check, so a caller who is not responsible
  // for it is refused before seeing or changing anything.
  const turma = ({ pessoa, body }: Pedido) => turmaGerenciada(dados, pessoa, body.idOvelhinha);
  api.post('/ovelhinhas/get-responsaveis', (pedido) => {
    const { responsaveis } = turma(pedido);
    return dados.pessoas.filter(({ id }) => responsaveis.includes(id)).map(({ nome, foto }) => ({ nome, foto }));
  });
  api.post('/ovelhinhas/buscar-reunioes-ovelhinha', (pedido) => abertas(dados, turma(pedido)));
  // `reunioesDe` returns a new array, so reversing it does not disturb the stored meetings.
  api.post('/ovelhinhas/get-reunioes', (pedido) => reunioesDe(dados, turma(pedido)).reverse());
  api.post('/ovelhinhas/get-participantes-por-reuniao', (pedido): FrequenciaOvelhinha => {
    const reunioes = reunioesDe(dados, turma(pedido)).filter(({ status }) => status !== 'cancelado');
    // The two lists are read by position and must come from the same filtered meetings. A meeting
    // on 2030-03-10 gets the label "10/03", and its number counts the children who arrived, not
    // those merely enrolled.
    return {
      labels: reunioes.map(({ data_inicio }) => `${data_inicio.slice(8, 10)}/${data_inicio.slice(5, 7)}`),
      data: reunioes.map(
        ({ id }) => dados.turmasInscricoes.filter((uma) => uma.idReuniao === id && uma.entrada).length,
      ),
    };
  });

  api.post('/ovelhinhas/salvar-reuniao', (pedido) => {
    const { id: id_ovelhinhas } = turma(pedido);
    // A request without `reuniao` becomes an empty object and is refused for its missing subject.
    const { id, tema, limite, status, resumo = null, data_inicio, data_fim } = pedido.body.reuniao ?? {};
    if (!tema?.trim()) recusar('O tema deve ser informado');
    // Digits only, so a missing or negative limit is refused. Zero passes and closes the door:
    // `entrar` then finds any arrival above the limit.
    if (!/^\d+$/.test(limite)) recusar('O limite deve ser um número');
    // The end is required here, although a stored meeting may have none.
    if (![data_inicio, data_fim].every((data) => /^\d{4}-\d\d-\d\d \d\d:\d\d(:\d\d)?$/.test(data)))
      recusar('Informe uma data valida');
    // A time without seconds has 16 characters and is padded to 19: "2030-03-10 09:00" gains
    // ":00". One that already has seconds stays as it is.
    const completa = (data: string) => data.padEnd(19, ':00');
    // The class is not among these fields, so an edit cannot move a meeting to another class.
    const campos = {
      tema,
      limite: String(limite),
      status,
      resumo,
      data_inicio: completa(data_inicio),
      data_fim: completa(data_fim),
    };
    // The meeting named by `id` may belong to a class other than the one checked above, so its own
    // class is checked as well.
    return id
      ? Object.assign(reuniaoGerenciada(dados, pedido.pessoa, id), campos)
      : incluir(dados.turmasReunioes, { id_ovelhinhas, ...campos });
  });
}
