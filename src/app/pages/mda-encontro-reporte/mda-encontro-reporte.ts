import { Component, inject, input } from '@angular/core';
import { pageCloser } from '../../screen/page';
import { type MdaEncontro, MdaProvider } from '../../services/mda';
import { alterar, regrasDoComentario } from '../../widgets/mda/encontro';
import { TextForm } from '../../widgets/text-form';

@Component({
  selector: 'page-mda-encontro-reporte',
  imports: [TextForm],
  template: `
    <text-form
      titulo="Reportar Inconsistência"
      label="Descrição da Inconsistência"
      botao="Reportar"
      sucesso="Encontro reportado com sucesso!"
      [rows]="10"
      [value]="mda()?.comentarioQualidadeDiscipulo"
      [rules]="regras"
      [messages]="mensagens"
      [disabled]="!mda()"
      [save]="onSubmit"
    />
  `,
})
export class MdaEncontroReportePage {
  readonly mda = input<MdaEncontro>();
  readonly regras = regrasDoComentario;
  readonly mensagens = {
    required: 'Necessário informar a descrição da inconsistência',
    minlength: 'A descrição deve conter no mínimo 10 caracteres.',
    maxlength: 'A descrição deve conter no máximo 150 caracteres.',
  };
  readonly close = pageCloser<MdaEncontro>();
  private readonly mdaProvider = inject(MdaProvider);

  readonly onSubmit = (comentarioQualidadeDiscipulo: string) =>
    alterar(this.mda()!, { comentarioQualidadeDiscipulo }, (copia) => this.mdaProvider.salvarReporte(copia));
}
