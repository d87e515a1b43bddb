import { Component, inject, input, signal } from '@angular/core';
import camera from 'ionicons/camera.svg';
import image from 'ionicons/image.svg';
import type { Id } from '../../base/values';
import { Camera } from '../../device/camera';
import { pageCloser, saver } from '../../screen/page';
import { GrupoProvider } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';

const ladoDaGaleria = 300;

/** Takes or chooses one photo of a meeting, and closes once the platform has it. */
@Component({
  selector: 'page-grupo-adm-imagem-add',
  imports: [ComponentsModule],
  templateUrl: 'grupo-adm-imagem-add.html',
  styles: 'img { display: block; width: 100%; max-height: 45vh; object-fit: contain; }',
})
export class GrupoAdmImagemAddPage {
  /** The meeting's id, whatever the name says. */
  readonly idGrupo = input<Id>('');
  readonly entidade = input<string>();

  /** Kept until it is saved: the moment cannot be taken again. */
  readonly foto = signal('');
  readonly icones = { camera, image };
  readonly close = pageCloser();
  readonly save = saver();
  private readonly camera = inject(Camera);
  private readonly grupoProvider = inject(GrupoProvider);

  async getCamera() {
    await this.enviar(await this.camera.take());
  }

  async getLibrary() {
    await this.enviar(await this.camera.choose(ladoDaGaleria));
  }

  async enviar(jpeg: string | undefined) {
    if (!jpeg) return;
    this.foto.set(jpeg);
    // The platform expects this prefix, whatever the picture is.
    const foto = jpeg.replace('image/jpeg', 'image/png');
    if (await this.save(null, () => this.grupoProvider.updateFoto(foto, this.idGrupo(), this.entidade()))) this.close();
  }
}
