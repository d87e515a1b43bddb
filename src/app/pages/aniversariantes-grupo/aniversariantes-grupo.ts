import { Component, inject } from '@angular/core';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { pagedReading } from '../../screen/reading';
import { PessoaProvider } from '../../services/pessoa';
import { ComponentsModule } from '../../widgets/components';

/** The group whose birthdays are wanted. */
@Component({
  selector: 'page-aniversariantes-grupo',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'aniversariantes-grupo.html',
})
export class AniversariantesGrupoPage {
  readonly gruposList = pagedReading(
    null,
    (paginacao, q) => this.pessoaProvider.getBuscaGrupos({ q, idGrupo: '', dayMonth: '', participante: 1 }, paginacao),
    { firstPage: 0, minText: 3, shortText: 'clear' },
  );
  readonly close = pageCloser<{ g: Id; dayMonth: false }>();
  private readonly pessoaProvider = inject(PessoaProvider);

  selecionar(g: Id) {
    this.close({ g, dayMonth: false });
  }
}
