// Make-up classes: a registrant of one course at the encounter of another, which teaches the same lesson.
import { type Api, paginar, type Pedido, Recusa } from '../api.ts';
import type { Dados } from '../platform.ts';
import { linhaDaPresenca } from './folhas.ts';
import { buscarInscritos, encontroGerido, eventoGerido, inscritosDe, presencaEm } from './inscritos.ts';
import { acharEvento, encontrosDe, presencaDe } from './registros.ts';
import type { EventoDemo } from './tipos.ts';

/**
 * A make-up class is an attendance record that joins this course's encounter to a registration in
 * another course; no new registration is made. The routes list the other courses with the lesson,
 * then their registrants, check the person and save the record. Checking and saving both rely on
 * origem, so they choose the same registration.
 */
export function reposicao(api: Api, dados: Dados) {
  // The test of idAula matters because encounters may have no lesson: without it, null would equal
  // null and unrelated courses would match.
  const outrosEnsinos = (ensino: EventoDemo, idAula: number | null) =>
    dados.eventos.filter(
      (outro) =>
        outro !== ensino &&
        outro.idInstituicao === ensino.idInstituicao &&
        encontrosDe(dados, outro).some((encontro) => idAula && encontro.idAula === idAula),
    );

  /** The registration by which a person may make a lesson up in this course. */
  function origem(ensino: EventoDemo, { idAula, idPessoa }: Pedido['body']) {
    // Registrations that were given up are dropped first, so they neither block a make-up class in
    // this course nor entitle the person to one.
    const suas = dados.inscricoes.filter((uma) => uma.idPessoa === idPessoa && !uma.desistente);
    if (suas.some(({ idEvento }) => idEvento === ensino.id)) throw new Recusa('Esta pessoa já está inscrita');
    // If several other courses qualify, the first in stored order is taken.
    const inscricao = suas.find(({ idEvento }) => outrosEnsinos(ensino, idAula).some(({ id }) => id === idEvento));
    if (!inscricao) throw new Recusa('Esta pessoa não está inscrita em outra turma com esta aula');
    return inscricao;
  }

  api.get('/evento-api/get-reposicao', (pedido) => {
    const { encontro, evento } = encontroGerido(dados, pedido, pedido.query['idEncontro']);
    // A registration from outside with a record on this encounter is, by that alone, a make-up
    // class.
    const deFora = dados.inscricoes.filter((uma) => uma.idEvento !== evento.id && presencaEm(dados, encontro, uma));
    const achadas = paginar(pedido, buscarInscritos(dados, deFora, pedido.query['busca']));
    return achadas.map(({ inscricao }) => linhaDaPresenca(dados, encontro, inscricao));
  });

  api.post('/evento-api/get-ensinos-reposicao', (pedido) =>
    outrosEnsinos(eventoGerido(dados, pedido, pedido.body.idEvento), pedido.body.idAula).map(({ id, tema }) => ({
      id,
      nome: tema,
    })),
  );

  api.post('/evento-api/get-inscritos-ensino', (pedido) => {
    // The caller must manage the course that receives the person, named here by idEnsino. The
    // person's own course only has to belong to the same institution.
    eventoGerido(dados, pedido, pedido.body.idEnsino);
    return inscritosDe(dados, acharEvento(dados, pedido, pedido.body.ensinoReposicao))
      .filter(({ inscricao }) => !inscricao.desistente)
      .map(({ pessoa: { id, nome } }) => ({ id, nome }));
  });

  api.post('/evento-api/valida-pessoa-reposicao', (pedido) => ({
    idEvento: origem(eventoGerido(dados, pedido, pedido.body.idEvento), pedido.body).idEvento,
  }));

  api.post('/evento-api/salvar-reposicao', (pedido) => {
    const { body } = pedido;
    const { encontro, evento } = encontroGerido(dados, pedido, body.idEncontro);
    // The lesson sent must be the encounter's, since origem looks for a course by the lesson in
    // the body.
    if (encontro.idAula !== body.idAula) throw new Recusa('Aula não encontrada');
    const inscricao = origem(evento, body);
    // Here idEnsino names the course the person comes from, the one that valida-pessoa-reposicao
    // returned as idEvento.
    if (inscricao.idEvento !== body.idEnsino) throw new Recusa('Inscrição não encontrada');
    // Checked beforehand because presencaDe would quietly return the existing record instead of
    // refusing the repeat.
    if (presencaEm(dados, encontro, inscricao)) throw new Recusa('Esta pessoa já está na reposição');
    // The new record only puts the person on the encounter's list; presente is still false until
    // it is marked.
    return { id: presencaDe(dados.presencas, encontro.id, inscricao.id).id };
  });
}
