import { signal } from '@angular/core';
import { refused, type Reply } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import type { GrupoProvider, ParticipanteGrupo } from '../../services/grupo';
import type { Opcao } from '../../services/pessoa';

/**
 * Where the member is. "fora": out of the old group, and not in the new. After a call without an answer, they may or
 * may not be in the old group ("saindo") or in the new ("entrando").
 */
type Etapa = 'origem' | 'saindo' | 'fora' | 'entrando' | 'destino';

/**
 * The platform moves a member in three calls, and any of them may fail. This remembers how far they have come, so that
 * another try goes on from there. Each step gives the reply that ended it.
 */
export class Transferencia {
  readonly etapa = signal<Etapa>('origem');
  readonly destino = signal<Opcao | undefined>(undefined);
  private readonly grupos: GrupoProvider;
  private readonly de: { idGrupo: Id; tipo: Id; participante: ParticipanteGrupo };

  constructor(grupos: GrupoProvider, de: Transferencia['de']) {
    this.grupos = grupos;
    this.de = de;
  }

  /** Begun, and neither finished nor undone. */
  pendente() {
    return this.etapa() !== 'origem' && this.etapa() !== 'destino';
  }

  saiu() {
    return this.etapa() !== 'origem' && this.etapa() !== 'saindo';
  }

  /** Not while the member may be in the new group: they would end in both. */
  podeDesfazer() {
    return this.etapa() !== 'entrando';
  }

  async iniciar(destino: Opcao): Promise<Reply<unknown>> {
    const regra = await this.grupos.getValidaRegra(destino.id, this.de.participante.id);
    if (refused(regra)) return regra;
    this.destino.set(destino);
    return this.continuar();
  }

  async continuar(): Promise<Reply<unknown>> {
    const { id } = this.destino()!;
    if (!this.saiu()) {
      const saida = await this.sair(id);
      if (refused(saida)) return saida;
      this.etapa.set('fora');
    }
    const entrada = await this.entrar(id);
    if (!refused(entrada)) this.etapa.set('destino');
    return entrada;
  }

  /** Back into the old group, with the role and the right that the member had. */
  async desfazer() {
    const { id: idPessoa, idGrupoCargo, permissaoPortal } = this.de.participante;
    const reply = await this.grupos.criarParticipante(this.de.idGrupo, {
      idGrupoCargo: idGrupoCargo ?? '0',
      permissaoPortal: mesmoId(permissaoPortal, 1) ? '1' : '0',
      idPessoa,
    });
    if (!refused(reply)) this.etapa.set('origem');
    else if (reply === undefined) this.etapa.set('saindo');
    return reply;
  }

  private async sair(idNovo: Id) {
    const { idGrupo, tipo, participante } = this.de;
    const reply = await this.grupos.removerParticipanteGrupo(idGrupo, participante.id, idNovo, tipo);
    if (reply === undefined) this.etapa.set('saindo');
    else if (refused(reply) && this.etapa() === 'saindo') {
      // It may be refused just because the one without an answer was carried out.
      const ficou = await this.grupos.participa(idGrupo, participante.id);
      if (ficou === false) return true;
      if (ficou) this.etapa.set('origem');
    }
    return reply;
  }

  private async entrar(idNovo: Id) {
    const { idGrupo, participante } = this.de;
    const reply = await this.grupos.getMigraParticipante(idNovo, participante.id);
    if (reply === undefined) this.etapa.set('entrando');
    else if (refused(reply) && this.etapa() === 'entrando') {
      const entrou = await this.grupos.participa(idNovo, participante.id);
      if (entrou) return true;
      // A leader may not be shown the other group's members, but is told when a person is in no other group.
      const emOutro = entrou ?? (await this.grupos.checkGrupo(participante.id, idGrupo));
      if (!refused(emOutro) && !emOutro) this.etapa.set('fora');
    }
    return reply;
  }
}
