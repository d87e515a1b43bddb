// A meeting's door: children come in with a label, and leave only with an authorised guardian.
import type { FamiliarImpressao, ParticipanteOvelhinha } from '../../src/app/services/ovelhinhas.ts';
import { type Api, paginar, Recusa, simples } from '../api.ts';
import { agora, dia } from '../datas.ts';
import type { InstituicaoDemo } from '../instituicao/dados.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import { anosDe, responsaveisPor } from '../pessoa/responsaveis.ts';
import type { Dados } from '../platform.ts';
import { cabe, type InscricaoDemo, type ReuniaoDemo, type TurmaDemo } from './dados.ts';
import { instituicaoFiltrada, pessoaDaRede, recusar, reuniaoGerenciada } from './direitos.ts';

/**
 * The filter makes a copy, so the sort leaves the stored order alone. Dates written from year down
 * to minute sort correctly as text.
 */
export const reunioesDe = ({ turmasReunioes }: Dados, turma: TurmaDemo) =>
  turmasReunioes
    .filter((uma) => uma.id_ovelhinhas === turma.id)
    .sort((a, b) => a.data_inicio.localeCompare(b.data_inicio));

/** The meetings that take children; the first is the current one. */
export const abertas = (dados: Dados, turma: TurmaDemo) =>
  reunioesDe(dados, turma).filter(({ status, data_inicio }) => status === 'agendado' && data_inicio >= dia(-1));

/**
 * The child's id may come as text. A missing one becomes NaN, which matches nobody.
 */
export const inscricaoDe = ({ turmasInscricoes }: Dados, reuniao: ReuniaoDemo, idCrianca: unknown) =>
  turmasInscricoes.find((uma) => uma.idReuniao === reuniao.id && uma.idCrianca === Number(idCrianca));

export const cuidadosDe = ({ cuidados }: Dados, { id }: PessoaDemo) => cuidados.find(({ idPessoa }) => idPessoa === id);

/**
 * The same function writes the code that is shown and the one that is compared in
 * `conferirEstacao`, so the two cannot drift apart.
 */
const codigoDaEstacao = ({ apiToken }: InstituicaoDemo) => `estacao:recepcao:${apiToken}:1`;

export function sala(api: Api, dados: Dados) {
  // Takes undefined as well and finds nobody, so callers can pass the guardian of a passage that
  // has not happened.
  const pessoa = (id: number | undefined) => dados.pessoas.find((uma) => uma.id === id);
  const inscrita = (reuniao: ReuniaoDemo, id: unknown) =>
    inscricaoDe(dados, reuniao, id) ?? recusar('A pessoa não está inscrita na reunião');

  // A function is added rather than a list, so the codes are worked out when it is called and
  // reflect the data at that moment.
  dados.codigos.push(() =>
    dados.instituicoes.map((uma) => ({ nome: 'Estação de impressão', detalhe: uma.nome, texto: codigoDaEstacao(uma) })),
  );
  // The cards of the children who are in a class now.
  dados.codigos.push(() =>
    dados.turmasInscricoes
      .filter(({ entrada, saida }) => entrada && !saida)
      .map(({ idCrianca, idReuniao }) => {
        const { id, nome, idInstituicao } = pessoa(idCrianca)!;
        return {
          nome,
          detalhe: `Criança na turma ${turmaDe(idReuniao).nome}`,
          texto: JSON.stringify({ C: id, N: nome, I: idInstituicao }),
        };
      }),
  );

  // Relies on the enrolment pointing to a meeting that exists, and the meeting to a class; a
  // broken link throws here.
  function turmaDe(idReuniao: number) {
    const { id_ovelhinhas } = dados.turmasReunioes.find(({ id }) => id === idReuniao)!;
    return dados.turmas.find(({ id }) => id === id_ovelhinhas)!;
  }

  function conferirEstacao(instituicao: InstituicaoDemo, codigo: unknown) {
    if (codigo !== codigoDaEstacao(instituicao)) recusar('Estação de impressão não encontrada');
  }

  // Returns the guardian it found, so `saida-participante` can store an id that has been checked.
  function conferirResponsavel(crianca: PessoaDemo, id: unknown) {
    if (!id) recusar('Selecione o Responsável');
    return (
      responsaveisPor(dados, crianca).find((um) => um.id === Number(id)) ??
      recusar('Esta pessoa não é responsável pela criança')
    );
  }

  function imprimir({ idCrianca, idReuniao, entrada }: InscricaoDemo) {
    const crianca = pessoa(idCrianca)!;
    const { especial, alimenticia } = cuidadosDe(dados, crianca) ?? {};
    const linhas = [
      crianca.nome,
      turmaDe(idReuniao).nome,
      pessoa(entrada?.idResponsavel)?.nome,
      especial,
      alimenticia,
      agora(),
    ];
    // Empty entries are dropped, so labels vary in length: a child with no care notes gets four
    // lines, and one with an allergy gets five.
    dados.etiquetas.push(linhas.flatMap((linha) => linha || []));
  }

  /** All of them or none. Whoever is in the room already stays as they are. */
  function entrar(idResponsavel: unknown, chegadas: { crianca: PessoaDemo; reuniao: ReuniaoDemo }[]) {
    // This first pass only checks. Were it merged with the second, a refusal for the third child
    // would leave two already admitted, with their labels printed.
    for (const { crianca, reuniao } of chegadas) {
      conferirResponsavel(crianca, idResponsavel);
      if (reuniao.status !== 'agendado') recusar('A reunião não está aberta');
      // Children who already have an enrolment must not be counted twice. With a limit of 20 and
      // 18 enrolled, three arrivals of whom one is enrolled make 18 + 2 = 20 and pass; three new
      // ones make 21 and are refused.
      const novas = chegadas.filter((uma) => uma.reuniao === reuniao && !inscricaoDe(dados, reuniao, uma.crianca.id));
      // Everyone enrolled holds a place, including children who have not arrived and those who
      // have left.
      const inscritas = dados.turmasInscricoes.filter(({ idReuniao }) => idReuniao === reuniao.id);
      if (reuniao.limite && inscritas.length + novas.length > Number(reuniao.limite)) recusar('A reunião está lotada');
    }
    for (const { crianca, reuniao } of chegadas) {
      // Looked up again for each arrival, so a child listed twice is found in the room the second
      // time and gets no second label.
      let inscricao = inscricaoDe(dados, reuniao, crianca.id);
      if (inscricao?.entrada && !inscricao.saida) continue;
      // A child who was enrolled beforehand or has already left keeps the same record, so there is
      // one enrolment per child and meeting.
      if (!inscricao) dados.turmasInscricoes.push((inscricao = { idReuniao: reuniao.id, idCrianca: crianca.id }));
      // The entry is stored before printing because the label names the guardian found in it.
      // Clearing `saida` puts a child who had left back in the room.
      imprimir(
        Object.assign(inscricao, {
          entrada: { idResponsavel: Number(idResponsavel), momento: agora() },
          saida: undefined,
        }),
      );
    }
  }

  function participante(inscricao: InscricaoDemo): ParticipanteOvelhinha {
    const { idReuniao, idCrianca, entrada, saida } = inscricao;
    const crianca = pessoa(idCrianca)!;
    const trouxe = pessoa(entrada?.idResponsavel);
    const cuidados = cuidadosDe(dados, crianca);
    // Only another enrolment with an arrival counts as having come before. A child who was
    // enrolled elsewhere but never arrived is still shown as a first visit.
    const jaVeio = dados.turmasInscricoes.some(
      (outra) => outra !== inscricao && outra.idCrianca === idCrianca && outra.entrada,
    );
    // The entry and exit fields stay null until the passage happens, and the details of whoever
    // brought the child are read from that person's current record.
    return {
      id_participante: idCrianca,
      id_reuniao: idReuniao,
      nome: crianca.nome,
      foto: crianca.foto,
      idade: anosDe(crianca),
      nascimento: crianca.nascimento ?? null,
      hasCuidadosEspecial: cuidados?.especial ?? null,
      hasCuidadosAlimenticia: cuidados?.alimenticia ?? '',
      primeiraParticipacao: !jaVeio,
      showPrimeiraParticipacao: crianca.idInstituicao === 2 ? '0' : '1',
      icone: 'fas fa-star',
      data_check_in: entrada?.momento ?? null,
      id_pessoa_entrada: trouxe?.id ?? null,
      pessoa_entrada: trouxe?.nome ?? null,
      pessoa_entrada_foto: trouxe?.foto ?? null,
      pessoa_entrada_contato: trouxe?.contato.telResidencial ?? null,
      pessoa_entrada_telCelular: trouxe?.contato.telCelular ?? null,
      pessoa_entrada_ddiTelCelular: trouxe?.contato.ddiTelCelular ?? null,
      pessoa_entrada_email: trouxe?.contato.email ?? null,
      pessoa_entrada_sexo: trouxe?.sexo ?? null,
      pessoa_entrada_nascimento: trouxe?.nascimento ?? null,
      data_check_out: saida?.momento ?? null,
      id_pessoa_saida: saida?.idResponsavel ?? null,
      pessoa_saida: pessoa(saida?.idResponsavel)?.nome ?? null,
    };
  }

  api.get('/ovelhinhas/get-participantes-reuniao', (pedido) => {
    const { q, id, idReuniao } = pedido.query;
    const reuniao = reuniaoGerenciada(dados, pedido.pessoa, idReuniao);
    // `id` narrows the list to one child and may be absent. The name search compares both sides
    // after `simples`.
    const linhas = dados.turmasInscricoes
      .filter((uma) => uma.idReuniao === reuniao.id && (!id || uma.idCrianca === Number(id)))
      .map(participante)
      .filter(({ nome }) => simples(nome).includes(simples(q)));
    // Sorted before it is split into pages, so the order by name runs on from one page to the
    // next.
    return paginar(
      pedido,
      linhas.sort((a, b) => a.nome.localeCompare(b.nome)),
    );
  });

  api.post('/ovelhinhas/inscrever-reuniao', ({ pessoa: quem, body }) => {
    const instituicao = instituicaoFiltrada(dados, quem, body.idInstituicaoFiltro);
    // Here the guardian enrols the children without the team, so the request must carry the code
    // of that institution's printing station.
    conferirEstacao(instituicao, body.apiToken);
    if (body.idPessoa !== quem.id) recusar('Esta pessoa não é responsável pela criança');
    // Children marked as enrolled already are skipped. If none are left, `entrar` has nothing to
    // do and the answer is still a success.
    const novas = ((body.familiares ?? []) as FamiliarImpressao[]).filter(({ hasCadastro }) => !hasCadastro);
    const chegadas = novas.map(({ id, id_ovelhinhas, id_reuniao }) => {
      const crianca = pessoaDaRede(dados, quem, id);
      const turma = dados.turmas.find(
        (uma) => uma.id === Number(id_ovelhinhas) && uma.idInstituicao === instituicao.id,
      );
      // A class of another institution or one that does not suit the child's age gives an empty
      // list, and so a refusal. When a meeting is named, all of the class's meetings are searched
      // and `entrar` checks the status; otherwise the first open one is taken.
      const reunioes = turma && cabe(turma, crianca) ? (id_reuniao ? reunioesDe : abertas)(dados, turma) : [];
      const reuniao = reunioes.find((uma) => !id_reuniao || uma.id === Number(id_reuniao));
      return { crianca, reuniao: reuniao ?? recusar('Nenhuma reunião encontrada') };
    });
    // The caller is passed as the guardian, so `entrar` refuses any child they are not authorised
    // for.
    entrar(quem.id, chegadas);
    return { error: false, message: 'Inscrição realizada! Retire as etiquetas na estação.' };
  });

  // The team's way in: the guardian comes from the request, and neither the station code nor the
  // class's ages are checked. The guardian's right to the child, the status and the limit still
  // are.
  api.post('/ovelhinhas/add-participantes-reuniao', ({ pessoa: quem, body: { inscricao } }) => {
    // A request without `inscricao` is refused here as an unknown meeting, which is why the next
    // line can read it directly.
    const reuniao = reuniaoGerenciada(dados, quem, inscricao?.idReuniao);
    const pessoas: { id: number }[] = inscricao.pessoas ?? [];
    entrar(
      inscricao.responsavel,
      pessoas.map(({ id }) => ({ crianca: pessoaDaRede(dados, quem, id), reuniao })),
    );
    return true;
  });

  api.post('/ovelhinhas/re-check-in', ({ pessoa: quem, body }) => {
    const inscricao = inscricaoDe(dados, reuniaoGerenciada(dados, quem, body.idReuniao), body.idDependente);
    if (!inscricao?.entrada) throw new Recusa('Check-in Não Realizado', { title: 'Atenção' });
    // Only the time changes; the guardian who first brought the child stays on the record. With
    // the exit deleted, the child counts as in the room again.
    inscricao.entrada.momento = agora();
    delete inscricao.saida;
    imprimir(inscricao);
    return { error: false, title: 'Check-in realizado', message: pessoa(inscricao.idCrianca)!.nome };
  });

  api.post('/ovelhinhas/saida-participante', ({ pessoa: quem, body: { idReuniao, participante } }) => {
    // A missing `participante` ends here as not enrolled, so the lines below can read its fields.
    const inscricao = inscrita(reuniaoGerenciada(dados, quem, idReuniao), participante?.id_participante);
    if (!inscricao.entrada) recusar('Check-in Não Realizado');
    if (inscricao.saida) recusar('A criança já saiu');
    // Whoever collects the child may differ from whoever brought it, but must be one of its
    // guardians at this moment.
    const { id } = conferirResponsavel(pessoa(inscricao.idCrianca)!, participante.id_pessoa_saida);
    // The time sent with the request is used if there is one, otherwise the current time.
    inscricao.saida = { idResponsavel: id, momento: participante.data_check_out ?? agora() };
    return true;
  });

  api.post('/ovelhinhas/remover-participante', ({ pessoa: quem, body }) => {
    const inscricao = inscrita(reuniaoGerenciada(dados, quem, body.idReuniao), body.idPessoa);
    // The array is replaced, not changed in place, so code must read it from `dados` each time and
    // not hold on to it. The child's place is freed, and both passages go with the record.
    dados.turmasInscricoes = dados.turmasInscricoes.filter((outra) => outra !== inscricao);
    return true;
  });

  api.post('/ovelhinhas/imprimir-etiqueta-participante', ({ pessoa: quem, body }) => {
    // The null filter selects the caller's own institution, so only that institution's station
    // code is accepted.
    conferirEstacao(instituicaoFiltrada(dados, quem, null), body.apiToken);
    // Prints again from the stored enrolment and leaves the entry time unchanged. Without `dados`
    // the meeting check refuses first, before `idCrianca` is read.
    imprimir(inscrita(reuniaoGerenciada(dados, quem, body.dados?.idReuniao), body.dados.idCrianca));
    return true;
  });
}
