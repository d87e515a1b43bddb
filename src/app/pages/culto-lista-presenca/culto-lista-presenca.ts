import { Component, inject, input, linkedSignal } from '@angular/core';
import { reasonOf, type Refusal, refused, type Reply } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { earlierSaves, optimisticRows, pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { CultpProvider, type Liderado, presente, registroDe } from '../../services/culto';
import { ComponentsModule } from '../../widgets/components';
import { PessoaSwitch } from '../../widgets/lists/pessoa-switch';

/** A leader marks who came. Gives the occurrence's record, which the first save may have created. */
@Component({
  selector: 'page-culto-lista-presenca',
  imports: [ComponentsModule, PessoaSwitch],
  template: `
    <app-header titulo="Lista de Presença" (back)="close()" />
    <ion-content>
      <ion-card>
        @for (linha of presencas() | topFirst: 10; track linha.row) {
          <pessoa-switch [pessoa]="linha.row" [on]="linha.on" />
        }
      </ion-card>
      <list-end [list]="liderados"><sem-registro texto="Nenhum registro localizado" /></list-end>
    </ion-content>
  `,
})
export class CultoListaPresencaPage {
  readonly idCulto = input<Id>('');
  readonly id = input<Id>(0);
  readonly dataInicio = input('');
  readonly idCultoAgenda = linkedSignal(this.id);
  private readonly nome = () => `liderados/${this.idCulto()}/${this.dataInicio()}`;
  readonly liderados = reading('Carregando', () => this.buscar());
  readonly presencas = optimisticRows(
    this.liderados.rows,
    presente,
    (row, on) => this.changePresenca(row, on),
    this.nome,
  );
  readonly close = pageCloser<Id>(this.idCultoAgenda);
  private readonly screen = inject(Screen);
  private readonly cultoProvider = inject(CultpProvider);

  /** Read during a save from before, a row would show its old mark, and marking it again would undo that save. */
  private async buscar(): Promise<Liderado[] | Refusal | false | undefined> {
    const anteriores = await earlierSaves(this.nome());
    if (anteriores === 'hanging') return undefined;
    const registro = anteriores === 'ended' ? await this.buscarRegistro() : this.idCultoAgenda();
    return refused(registro) ? registro : this.cultoProvider.getPresencaLiderados(registro);
  }

  /** The occurrence's record, which a save whose answer this page never got may have created. */
  private async buscarRegistro(): Promise<Reply<Id>> {
    if (!Number(this.idCultoAgenda())) {
      const ocorrencia = await this.cultoProvider.getCultoAgenda(this.idCulto(), this.dataInicio(), 0, true);
      if (refused(ocorrencia)) return ocorrencia;
      this.idCultoAgenda.update((id) => registroDe(ocorrencia.agenda) || id);
    }
    return this.idCultoAgenda();
  }

  /**
   * The request says only "change it", so it is sent only when the platform holds the opposite: another leader may have
   * marked the same person, and a save without an answer may have arrived.
   */
  private async changePresenca(row: Liderado, on: boolean) {
    const gravada = await this.conferir(row);
    if (typeof gravada !== 'boolean') return gravada;
    const reply =
      on === gravada
        ? null
        : await this.cultoProvider.salvarPresenca(this.idCulto(), this.dataInicio(), this.idCultoAgenda(), row);
    if (refused(reply)) return reply;
    if (reply?.idCultoAgenda) this.idCultoAgenda.set(reply.idCultoAgenda);
    void this.screen.toast('Presença salva com sucesso!');
    return reply;
  }

  /** What the platform holds of a person. */
  private async conferir(row: Liderado): Promise<boolean | Refusal | undefined> {
    const registro = await this.buscarRegistro();
    if (refused(registro)) return registro;
    const liderados = await this.cultoProvider.getPresencaLiderados(registro);
    if (!liderados) return liderados === undefined ? undefined : { error: true, message: reasonOf(liderados) };
    return liderados.some((um) => mesmoId(um.idPessoa, row.idPessoa) && presente(um));
  }
}
