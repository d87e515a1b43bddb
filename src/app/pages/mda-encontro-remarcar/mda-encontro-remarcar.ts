import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { formatDate, today } from '../../base/dates';
import { Translator } from '../../base/translator';
import { DataPipe } from '../../pipes/data';
import { closingSaver, pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { type MdaDetalhes, MdaProvider } from '../../services/mda';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { textoObrigatorio } from '../../widgets/fields/field-control';
import { DataEHora } from '../../widgets/mda/data-e-hora';
import { janela } from './janela';

@Component({
  selector: 'page-mda-encontro-remarcar',
  imports: [ComponentsModule, DataPipe, DataEHora],
  templateUrl: 'mda-encontro-remarcar.html',
})
export class MdaEncontroRemarcarPage implements OnInit {
  readonly mda = input<MdaDetalhes>();
  readonly form = new FormGroup({ data: textoObrigatorio(), hora: textoObrigatorio() });
  readonly janela = computed(() => (this.limitaDatas ? janela(this.mda()?.dadosMDA, this.hoje) : undefined));
  readonly close = pageCloser();
  readonly save = closingSaver();
  private readonly encontro = computed(() => this.mda()?.dadosMDA?.proximoEncontro);
  private readonly marcado = computed(() => {
    const [data = '', hora = ''] = this.encontro()?.data?.split(' ') ?? [];
    return { data, hora };
  });
  private readonly hoje = today();
  private readonly limitaDatas = inject(UserProvider).hasConfig(100);
  private readonly screen = inject(Screen);
  private readonly translator = inject(Translator);
  private readonly mdaProvider = inject(MdaProvider);

  ngOnInit() {
    this.form.setValue(this.marcado());
  }

  async onSubmit() {
    if (this.form.invalid) return;
    const { data, hora } = this.form.getRawValue();
    const janela = this.janela();
    if (janela && !janela.aceita(data)) return this.recusarData(janela.primeiro, janela.ultimo);
    // The field drops the seconds; an unchanged time goes back with them.
    const enviada = this.marcado().hora.startsWith(hora) ? this.marcado().hora : hora;
    await this.save(() => this.mdaProvider.remarcar(this.encontro()?.id ?? '', data, enviada));
  }

  private recusarData(primeiro: string, ultimo: string) {
    const datas = [primeiro, ultimo].map((dia) => formatDate(dia, 'L')).join(this.translator.instant(' até '));
    const frase = this.translator.instant('O encontro pode ser remarcado entre as datas ');
    return this.screen.alert('Data Inválida!', frase + datas);
  }
}
