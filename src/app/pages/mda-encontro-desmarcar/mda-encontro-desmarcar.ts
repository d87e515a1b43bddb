import { Component, inject, input } from '@angular/core';
import { pageCloser } from '../../screen/page';
import { type MdaEncontro, MdaProvider } from '../../services/mda';
import { alterar, regrasDoComentario } from '../../widgets/mda/encontro';
import { TextForm } from '../../widgets/text-form';

@Component({
  selector: 'page-mda-encontro-desmarcar',
  imports: [TextForm],
  template: `
    <text-form
      titulo="Desmarcar Encontro"
      label="Motivo do Desmarque"
      botao="Desmarcar"
      sucesso="Encontro desmarcado com sucesso!"
      [rows]="10"
      [value]="mda()?.comentarioDesmarcado"
      [rules]="regras"
      [messages]="mensagens"
      [disabled]="!mda()"
      [save]="onSubmit"
    />
  `,
})
export class MdaEncontroDesmarcarPage {
  readonly mda = input<MdaEncontro>();
  /** 0 the mentor, 1 the disciple. */
  readonly desmarcadoPor = input<number>(1);
  readonly regras = regrasDoComentario;
  readonly mensagens = {
    required: 'Necessário informar o motivo',
    minlength: 'O motivo deve conter no mínimo 10 caracteres.',
    maxlength: 'O motivo deve conter no máximo 150 caracteres.',
  };
  readonly close = pageCloser<MdaEncontro>();
  private readonly mdaProvider = inject(MdaProvider);

  readonly onSubmit = (motivo: string) =>
    alterar(this.mda()!, { comentarioDesmarcado: motivo }, ({ id, idMda }) =>
      this.mdaProvider.desmarcar(id, idMda, motivo, this.desmarcadoPor()),
    );
}
