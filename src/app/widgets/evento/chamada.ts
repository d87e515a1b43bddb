import { DestroyRef, inject, signal } from '@angular/core';
import { now } from '../../base/dates';
import type { LoadPage } from '../../base/paged-list';
import { refused } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { Screen } from '../../screen/screen';
import { EventoProvider, type PresencaEncontro } from '../../services/evento';
import { folha, type LinhaDaFolha, type OpcoesDaFolha } from './folha';

export const presente = ({ presenca }: Pick<PresencaEncontro, 'presenca'>) => mesmoId(presenca, 1);

/** The people at an encounter's door, its own registrants or those who make a class up, and what is done with them. */
export function chamada(
  ler: LoadPage<PresencaEncontro, 'inscritos'>,
  isAvulso: () => unknown,
  opcoes: OpcoesDaFolha = {},
) {
  const screen = inject(Screen);
  const eventoProvider = inject(EventoProvider);
  const page = inject(DestroyRef);
  /** The attendance records that saves have answered with, by registration, until a later reading knows better. */
  const salvas = signal<Record<Id, PresencaEncontro['idEventoEncontroPresenca']>>({});
  const idPresenca = (row: PresencaEncontro) => salvas()[row.idEventoInscricao] ?? row.idEventoEncontroPresenca;
  /** Until the services pages that are open, or waiting to open, have closed. */
  let servicos: Promise<unknown> = Promise.resolve();
  const inscritosList = folha(carregar, { ...opcoes, salvar });

  async function carregar(...pedido: Parameters<typeof ler>) {
    const antes = salvas();
    const pagina = await ler(...pedido);
    for (const { idEventoInscricao: id, idEventoEncontroPresenca } of pagina ? pagina.inscritos : []) {
      // A save that was answered meanwhile may be newer than the row.
      if (id in antes && salvas()[id] === antes[id])
        salvas.update((ids) => ({ ...ids, [id]: idEventoEncontroPresenca }));
    }
    return pagina;
  }

  async function salvar(row: PresencaEncontro) {
    const reply = await eventoProvider.salvarPresencaParticipante({
      ...row,
      idEventoEncontroPresenca: idPresenca(row),
    });
    if (!refused(reply)) salvas.update((ids) => ({ ...ids, [row.idEventoInscricao]: reply.id }));
    return reply;
  }

  /** Checks in, or takes the check-in back. True once the platform has it. */
  async function checkIn(linha: LinhaDaFolha, entra = !presente(linha())) {
    const salva = await linha.change({ ...linha(), presenca: entra ? '1' : '0', data_check_in: entra ? now() : '' });
    // Answers may come together: each person gets their page, one after the other.
    if (salva && isAvulso() && presente(linha()))
      servicos = servicos.then(() => (presente(linha()) && !page.destroyed ? abrirServicos(linha()) : undefined));
    return salva;
  }

  function retirarServicos(row: PresencaEncontro) {
    const aberta = abrirServicos(row);
    servicos = Promise.all([servicos, aberta]);
    return aberta;
  }

  function abrirServicos(row: PresencaEncontro) {
    const idInscricao = row.idEventoInscricao;
    return screen.visit('ServicosInscricaoPage', { idInscricao, idPresenca: idPresenca(row), isAvulso: isAvulso() });
  }

  async function notas(idEncontro: Id, participante: PresencaEncontro) {
    await screen.open('EncontroNotaPessoaPage', { idEncontro, participante });
    await loadInscritos();
  }

  const checkOut = (linha: LinhaDaFolha) => linha.change({ ...linha(), saida: '1', data_check_out: now() });
  /** Starts over with the same search, and no rows meanwhile. */
  const loadInscritos = () => inscritosList.search(inscritosList.text());

  return Object.assign(inscritosList, { idPresenca, checkIn, checkOut, retirarServicos, notas, loadInscritos });
}
