import { Component, computed, inject, input } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import { rowsOf } from '../../base/service-client';
import { UserProvider } from '../../services/user';
import { saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../../widgets/components';
import { DocumentosLegais } from '../../widgets/privacidade/documentos-legais';

/** The gate before the home screen, for a member who has yet to accept the institution's terms. */
@Component({
  selector: 'page-aceite-privacidade',
  imports: [ComponentsModule, DocumentosLegais, PipesModule],
  templateUrl: 'aceite-privacidade.html',
  styleUrl: 'aceite-privacidade.css',
})
export class AceitePrivacidadePage {
  readonly tokenpush = input('');
  private readonly descricao = reading(null, () => this.userProvider.getAceiteDescricao());
  readonly dependentes = computed(() => rowsOf(this.descricao()?.dependentes));
  /** The key of the translation tables has the line break and the blanks of the page it was written for. */
  readonly consentimento =
    'Confirmo o meu consentimento para o tratamento de dados de meus dependentes relacionados abaixo já\n' +
    '          cadastrados no sistema';
  readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly userProvider = inject(UserProvider);

  /** After a refusal too: the home screen asks again whether the terms have been accepted. */
  async aceito() {
    const home = () => this.screen.root('HomeCustomPage');
    const aceito = await this.save(
      null,
      () => this.userProvider.realizarAceite(this.tokenpush()),
      async ({ message }) => {
        await this.screen.alert('Erro', message);
        await home();
      },
    );
    if (aceito) await home();
  }
}
