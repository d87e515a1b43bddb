import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { GrupoProvider } from '../../services/grupo';
import { TextForm } from '../../widgets/text-form';

@Component({
  selector: 'page-grupo-feedback',
  imports: [TextForm],
  template: `
    <text-form
      titulo="Feedback"
      label="Feedback"
      botao="Enviar Feedback"
      sucesso="Feedback criado com sucesso!"
      [save]="onSubmit"
    />
  `,
})
export class GrupoFeedbackPage {
  readonly idGrupo = input<Id>();
  readonly close = pageCloser<unknown>();
  private readonly grupoProvider = inject(GrupoProvider);

  readonly onSubmit = (feedback: string) => this.grupoProvider.criarFeedback({ feedback, idGrupo: this.idGrupo()! });
}
