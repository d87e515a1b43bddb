import { Component, inject, input } from '@angular/core';
import trash from 'ionicons/trash.svg';
import { type Id, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { GrupoProvider } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { AddEntry } from '../../widgets/lists/add-entry';
import { rowActions } from '../../widgets/lists/row-actions';

/** The photos of a meeting: a group's, or one of the children's ministry. */
@Component({
  selector: 'page-grupo-adm-imagem',
  imports: [AddEntry, ComponentsModule, PipesModule],
  templateUrl: 'grupo-adm-imagem.html',
  styles: 'img { display: block; width: 100%; min-height: 120px; } p { margin: 12px 16px; }',
})
export class GrupoAdmImagemPage {
  /** The meeting's id, whatever the name says. */
  readonly idGrupo = input<Id>('');
  readonly readOnly = input(false);
  /** "Ovelhinhas" for a children's meeting. */
  readonly entidade = input<string>();

  readonly imageList = reading(null, () => this.grupoProvider.getFotoReuniao(this.entidade(), this.idGrupo()));
  readonly trash = trash;
  readonly close = pageCloser();
  private readonly actions = rowActions();
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);

  async addFoto() {
    await this.screen.open('GrupoAdmImagemAddPage', { idGrupo: this.idGrupo(), entidade: this.entidade() });
    await this.imageList.again();
  }

  async removerFoto(id: Id) {
    const pergunta = { title: 'Atenção', message: 'Deseja realmente essa imagem?' };
    if (!(await this.actions.remove(pergunta, () => this.grupoProvider.removerImagem(id)))) return;
    this.imageList.update((fotos) => fotos.filter((foto) => !mesmoId(foto.id, id)));
    await this.imageList.again();
  }
}
