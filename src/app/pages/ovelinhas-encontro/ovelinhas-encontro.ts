import { Component, input } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import type { ReuniaoOvelhinhas } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { EncontroInfantil } from '../../widgets/ovelhinhas/encontro-infantil';

/** A children's meeting and its agenda, for guardians. */
@Component({
  selector: 'page-ovelinhas-encontro',
  imports: [ComponentsModule, EncontroInfantil, PipesModule],
  templateUrl: 'ovelinhas-encontro.html',
})
export class OvelinhasEncontroPage {
  readonly reuniao = input<ReuniaoOvelhinhas>();
  readonly close = pageCloser();
}
