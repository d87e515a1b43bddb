import { Component, inject, input } from '@angular/core';
import camera from 'ionicons/camera.svg';
import images from 'ionicons/images.svg';
import { Camera } from '../../device/camera';
import type { Pessoa } from '../../services/pessoa';
import { pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../../widgets/components';

/** Where a person's new photo comes from. Closes with the new `foto`. */
@Component({
  selector: 'page-pessoa-foto',
  imports: [ComponentsModule],
  templateUrl: 'pessoa-foto.html',
})
export class PessoaFotoPage {
  /** An empty one for a person who is still to be saved. */
  readonly pessoa = input<Partial<Pessoa> | '' | null>(null);
  readonly isApp = !instituicaoConstants.IS_PWA;
  readonly close = pageCloser<string>();
  protected readonly icones = { camera, images };
  private readonly camera = inject(Camera);
  private readonly screen = inject(Screen);

  getCamera() {
    return this.isApp ? this.abrir(this.camera.take(300)) : this.abrir();
  }

  getLibrary() {
    return this.abrir(this.camera.choose(300));
  }

  private async abrir(escolha?: Promise<string | undefined>) {
    const image = (await escolha) ?? '';
    if (escolha && !image) return;
    const foto = await this.screen.open('FotoPage', { browser: !image, image, pessoa: this.pessoa() });
    if (foto) this.close(foto);
  }
}
