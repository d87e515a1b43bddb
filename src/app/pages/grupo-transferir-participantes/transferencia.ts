import { signal } from '@angular/core';
import { refused, type Reply } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import type { GrupoProvider, ParticipanteGrupo } from '../../services/grupo';
import type { Opcao } from '../../services/pessoa';
import { comoRecusa } from '../../widgets/grupo/regra';

/** Where the member is. "talvez": the removal got no answer. "fora": out of the old group, and not yet in the new. */
type Etapa = 'origem' | 'talvez' | 'fora' | 'destino';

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
    return this.etapa() === 'talvez' || this.etapa() === 'fora';
  }

  async iniciar(destino: Opcao): Promise<Reply<unknown>> {
    const regra = await this.grupos.getValidaRegra(destino.id, this.de.participante.id);
    if (refused(regra)) return regra;
    if (!regra.status || refused(comoRecusa(regra))) return { error: true, message: regra.message };
    this.destino.set(destino);
    return this.continuar();
  }

  async continuar(): Promise<Reply<unknown>> {
    const { id } = this.destino()!;
    if (this.etapa() !== 'fora') {
      const saida = await this.sair(id);
      if (refused(saida)) return saida;
      this.etapa.set('fora');
    }
    const entrada = aceita(await this.grupos.getMigraParticipante(id, this.de.participante.id));
    if (!refused(entrada)) this.etapa.set('destino');
    return entrada;
  }

  /** Back into the old group, with the role and the right that the member had. */
  async desfazer() {
    const { id: idPessoa, idGrupoCargo, permissaoPortal } = this.de.participante;
    const reply = comoRecusa(
      await this.grupos.criarParticipante(this.de.idGrupo, {
        idGrupoCargo: idGrupoCargo ?? '0',
        permissaoPortal: mesmoId(permissaoPortal, 1) ? '1' : '0',
        idPessoa,
      }),
    );
    if (!refused(reply)) this.etapa.set('origem');
    return reply;
  }

  private async sair(idNovo: Id) {
    const { idGrupo, tipo, participante } = this.de;
    const reply = aceita(await this.grupos.removerParticipanteGrupo(idGrupo, participante.id, idNovo, tipo));
    if (reply === undefined) this.etapa.set('talvez');
    else if (refused(reply) && this.etapa() === 'talvez') {
      // It may be refused just because the one without an answer was carried out.
      const ficaram = await this.grupos.getParticipantesGrupo(idGrupo);
      if (ficaram && !ficaram.some(({ id }) => mesmoId(id, participante.id))) return true;
      if (ficaram) this.etapa.set('origem');
    }
    return reply;
  }
}

/** A bare false moves nobody. */
const aceita = (reply: Reply<unknown>) => (reply === false ? { error: true } : reply);
