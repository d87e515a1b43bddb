import { Component, computed, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { EventoProvider, type PresencaEncontro } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { FormAtividadeNota } from '../../widgets/evento/form-atividade-nota';
import { centesimos } from '../../widgets/evento/notas';

/** One participant's grades in the activities of an encounter. They come in hundredths, and go back in points. */
@Component({
  selector: 'page-encontro-nota-pessoa',
  imports: [ComponentsModule, FormAtividadeNota, PipesModule],
  templateUrl: 'encontro-nota-pessoa.html',
})
export class EncontroNotaPessoaPage {
  readonly idEncontro = input<Id>('');
  readonly participante = input<PresencaEncontro>();

  readonly notas = reading(null, () => this.eventoProvider.getNotasParticipante(this.idPessoa(), this.idEncontro()));
  readonly atividades = computed(() => this.notas.rows().map((row) => ({ ...row, nota: centesimos(row.nota) })));
  readonly close = pageCloser();
  private readonly idPessoa = computed(() => this.participante()?.idPessoa ?? '');
  private readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly eventoProvider = inject(EventoProvider);

  async salvarNotas() {
    const salvar = () =>
      this.eventoProvider.salvarNotasParticipante(this.idEncontro(), this.idPessoa(), this.atividades());
    if (!(await this.save('Salvando', salvar))) return;
    this.close();
    void this.screen.toast('Notas salvas com sucesso');
  }
}
