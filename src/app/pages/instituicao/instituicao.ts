import { Component, computed, inject } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { reading } from '../../screen/reading';
import { InstituicaoProvider } from '../../services/instituicao';
import { fichaDaInstituicao } from '../../widgets/instituicao/ficha';
import { FichaInstituicao } from '../../widgets/instituicao/ficha-instituicao';

/** The person's own institution. */
@Component({
  selector: 'page-instituicao',
  imports: [ComponentsModule, PipesModule, FichaInstituicao],
  templateUrl: 'instituicao.html',
})
export class InstituicaoPage {
  readonly fundoApp = reading(null, () => this.instituicaoProvider.getImagemFundo());
  readonly instituicao = reading('Carregando', () => this.instituicaoProvider.getDadosServidor());
  readonly ficha = computed(() => {
    const instituicao = this.instituicao();
    return instituicao?.id ? fichaDaInstituicao(instituicao, this.fundoApp()?.imagem) : undefined;
  });
  readonly links = computed(() => rowsOf(this.instituicao()?.links));
  readonly close = pageCloser();
  private readonly instituicaoProvider = inject(InstituicaoProvider);
}
