// A pair's meetings, from scheduling to rating, and its history.
import { type Api, Recusa } from '../api.ts';
import { agora, dia } from '../datas.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';
import { incluir } from '../tabelas.ts';
import { novoEncontro } from './dados.ts';
import { acharPar, ligada, proximoEncontro, ultimosEncontros } from './pares.ts';

/**
 * Null and undefined are tested as empty text, which none of the patterns here accept. Numbers
 * pass as their digits, and the result is text either way, so a caller that stores a number must
 * convert it back.
 */
function exigir(valor: unknown, forma: RegExp, falta: string) {
  if (!forma.test(`${valor ?? ''}`)) throw new Recusa(falta);
  return `${valor}`;
}

export const exigirDia = (data: unknown) => exigir(data, /^\d{4}-\d\d-\d\d$/, 'A data deve ser informada');
const exigirHora = (hora: unknown) => exigir(hora, /^\d\d:\d\d(:\d\d)?$/, 'A hora deve ser informada');
const exigirNota = (nota: unknown) => exigir(nota, /^[012]$/, 'A avaliação deve ser informada');
/**
 * The `s` flag lets the dot match line breaks, so a comment of several lines is accepted and its
 * breaks count towards the 150.
 */
const comentario = /^.{10,150}$/s;
const feito = { error: false };

export function encontros(api: Api, dados: Dados) {
  // The meeting leads to its link, and `acharPar` then refuses whoever has no part in it. `conduz`
  // comes back with the pair and tells the callers which side is asking. The id is compared
  // strictly, so it must arrive as a number.
  function achar(quem: PessoaDemo, id: unknown, lado?: 'discipulador' | 'discipulo') {
    const encontro = dados.mdaEncontros.find((um) => um.id === id);
    if (!encontro) throw new Recusa('Nenhum encontro encontrado');
    return { encontro, ...acharPar(dados, quem, encontro.idMda, lado) };
  }
  // For whatever changes a meeting that is still open. Rating and reporting use `achar` instead,
  // since a rating needs a meeting already closed with status 1.
  function aberto(quem: PessoaDemo, id: unknown, lado?: 'discipulador') {
    const achado = achar(quem, id, lado);
    if (achado.encontro.status) throw new Recusa('Este encontro já foi encerrado');
    return achado;
  }

  api.get('/mda/:id/encontros', ({ pessoa: quem, params }) =>
    ultimosEncontros(dados, acharPar(dados, quem, params['id']).mda),
  );

  api.get('/mda/:id/historico', ({ pessoa: quem, params }) => {
    // Naming the side keeps the disciple out: what mentors write down is for them and the staff.
    const { mda } = acharPar(dados, quem, params['id'], 'discipulador');
    return dados.mdaHistoricos
      .filter(({ idMda }) => idMda === mda.id)
      .sort((a, b) => b.data.localeCompare(a.data) || b.id - a.id)
      .map(({ data, resumo }) => ({ data, resumo }));
  });

  api.post('/mda/salvar-encontro', ({ pessoa: quem, body }) => {
    const { mda, conduz } = acharPar(dados, quem, body.idMda);
    // Each side has its own switch for scheduling: 101 for the mentor, 102 for the disciple.
    if (!ligada(dados, quem, conduz ? 101 : 102)) throw new Recusa('Você não possui acesso a essa funcionalidade');
    // One open meeting per pair at most; `proximoEncontro` would show just one of several.
    if (proximoEncontro(dados, mda)) throw new Recusa('Já existe um encontro agendado');
    const descricao = exigir(body.descricao, /./s, 'A descrição deve ser informada');
    // The checks run while the arguments are evaluated, so a refused day or time adds nothing.
    incluir(dados.mdaEncontros, novoEncontro(mda.id, exigirDia(body.data), exigirHora(body.hora), descricao));
    return feito;
  });

  api.post('/mda/confirmar-encontro', ({ pessoa: quem, body }) => {
    const { encontro, conduz } = aberto(quem, body.idEncontro);
    // The mentor confirms first; the disciple can only follow.
    if (!conduz && !encontro.dataConfirmaDiscipulador) throw new Recusa('Aguardando confirmação do discipulador');
    // Confirming twice keeps the time of the first.
    encontro[conduz ? 'dataConfirmaDiscipulador' : 'dataConfirmaDiscipulo'] ??= agora();
    return feito;
  });

  // Both confirm the new time again. The base date stays, or moving would never end.
  api.post('/mda/remarcar-encontro', ({ pessoa: quem, body }) => {
    const { encontro, mda } = aberto(quem, body.idEncontro, 'discipulador');
    const data = exigirDia(body.data);
    // Both are days at midnight UTC, so the difference is in whole days. With a frequency of 7 and
    // a base date on the 10th, the 16th gives 6 and passes, while the 17th gives 7 and is refused.
    const depois = (Date.parse(data) - Date.parse(encontro.dataBase)) / 86_400_000;
    // It may still be yesterday where the phone is.
    if (ligada(dados, quem, 100) && mda.frequenciaDias && (data < dia(-1) || depois >= Number(mda.frequenciaDias)))
      throw new Recusa('Data Inválida!');
    // The time is checked before anything is assigned, so a refusal leaves the meeting and its
    // confirmations untouched.
    encontro.data = `${data} ${exigirHora(body.hora).slice(0, 5)}:00`;
    encontro.dataConfirmaDiscipulador = encontro.dataConfirmaDiscipulo = null;
    return feito;
  });

  api.post('/mda/desmarcar-encontro', ({ pessoa: quem, body }) => {
    const { encontro, conduz } = aberto(quem, body.idEncontro);
    if (body.idMda !== encontro.idMda) throw new Recusa('Vínculo não encontrado');
    // The form says who calls it off, 0 for the mentor and 1 for the disciple, and must agree with
    // the side found here. The mentor also needs switch 99.
    if (body.desmarcadoPor !== (conduz ? 0 : 1) || (conduz && !ligada(dados, quem, 99)))
      throw new Recusa('Você não possui acesso a essa funcionalidade');
    // The reason comes before the status: if it is refused, the meeting must stay open.
    encontro.comentarioDesmarcado = exigir(body.motivo, comentario, 'Necessário informar o motivo');
    encontro.status = 3;
    return feito;
  });

  // A form also sends what it has hidden: the rating and the occurrence count only where they apply.
  api.post('/mda/salvar-historico', ({ pessoa: quem, body }) => {
    const { mda } = acharPar(dados, quem, body.idMda, 'discipulador');
    if (ligada(dados, quem, 98) && !body.resumo) throw new Recusa('O resumo deve ser informado');
    // An entry may stand by itself, without a meeting. With one, it also closes that meeting,
    // which therefore has to be open.
    const encontro = body.idMdaEncontro ? aberto(quem, body.idMdaEncontro, 'discipulador').encontro : undefined;
    if (encontro) {
      if (encontro.idMda !== mda.id) throw new Recusa('Vínculo não encontrado');
      if (!encontro.dataConfirmaDiscipulador) throw new Recusa('Aguardando confirmação do discipulador');
      exigir(body.status, /^[123]$/, 'O status deve ser informado');
    }
    // The day and the rating are still checked here, before the entry is added.
    incluir(dados.mdaHistoricos, {
      idMda: mda.id,
      idMdaEncontro: encontro?.id,
      data: exigirDia(body.data),
      resumo: body.resumo || null,
      qualidadeDiscipulador: encontro && body.status === 1 ? exigirNota(body.qualidadeDiscipulador) : undefined,
      idOcorrencia: body.vincularOcorrencia ? body.ocorrencia?.id : undefined,
    });
    // Last, so that no refusal above can close a meeting without its history.
    if (encontro) encontro.status = Number(body.status);
    return feito;
  });

  api.post('/mda/salvar-avaliacao-discipulo', ({ pessoa: quem, body }) => {
    const { encontro } = achar(quem, body.id, 'discipulo');
    if (encontro.status !== 1) throw new Recusa('Somente encontros que foram realizados podem ser avaliados');
    encontro.qualidadeDiscipulo = Number(exigirNota(body.qualidadeDiscipulo));
    encontro.dataQualidadeDiscipulo = agora();
    encontro.comentarioQualidadeDiscipulo = body.comentarioQualidadeDiscipulo ?? null;
    return feito;
  });

  api.post('/mda/salvar-reporte-discipulo', ({ pessoa: quem, body }) => {
    const { encontro } = achar(quem, body.id, 'discipulo');
    const falta = 'Necessário informar a descrição da inconsistência';
    // The report goes into the same field as the comment of the rating, so the later of the two is
    // what remains. It asks for no particular status.
    encontro.comentarioQualidadeDiscipulo = exigir(body.comentarioQualidadeDiscipulo, comentario, falta);
    return feito;
  });
}
