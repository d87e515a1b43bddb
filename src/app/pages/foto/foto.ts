import {
  afterNextRender,
  Component,
  DestroyRef,
  type ElementRef,
  inject,
  input,
  type OnInit,
  signal,
  viewChild,
} from '@angular/core';
import cameraIcon from 'ionicons/camera.svg';
import { Camera } from '../../device/camera';
import { draw, jpeg, readPicture } from '../../device/picture';
import { type Pessoa, PessoaProvider } from '../../services/pessoa';
import { pageCloser, saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../../widgets/components';
import { PhotoCropper } from './photo-cropper';

/** Takes a person's photo, or is given one, cuts a square out of it and uploads that. Closes with the new `foto`. */
@Component({
  selector: 'page-foto',
  imports: [ComponentsModule, PhotoCropper],
  templateUrl: 'foto.html',
  styleUrl: 'foto.css',
})
export class FotoPage implements OnInit {
  /** False: the picture is given in `image`, as a data URL. */
  readonly browser = input(true);
  readonly image = input('');
  /** Without an `id` for a person who is still to be saved. */
  readonly pessoa = input<Partial<Pessoa> | '' | null>(null);

  /** The cropper is shown, and not the camera. */
  readonly imagem = signal(false);
  readonly myImage = signal<HTMLCanvasElement | undefined>(undefined);
  readonly scaleValX = signal(1);
  readonly scaleValY = signal(1);
  /** The camera shows something. */
  readonly ligada = signal(false);
  readonly semCamera = signal<'refused' | 'missing' | undefined>(undefined);
  readonly close = pageCloser<string>();
  readonly save = saver();
  protected readonly cropper = viewChild(PhotoCropper);
  protected readonly icones = { camera: cameraIcon };
  private readonly video = viewChild.required<ElementRef<HTMLVideoElement>>('video');
  private readonly screen = inject(Screen);
  private readonly pessoaProvider = inject(PessoaProvider);

  constructor() {
    const camera = inject(Camera);
    const page = inject(DestroyRef);
    afterNextRender(async () => this.semCamera.set(await camera.live(this.video().nativeElement, page)));
  }

  async ngOnInit() {
    if (this.browser() !== false) return;
    this.imagem.set(true);
    const picture = await readPicture(this.image()).catch(() => undefined);
    // Meanwhile the person may have gone over to the camera.
    if (!this.imagem() || this.myImage()) return;
    if (picture) this.myImage.set(picture);
    else {
      this.cancelar();
      void this.screen.toast('A imagem não pôde ser aberta');
    }
  }

  /** The first picture has come, but until it shows it would be drawn black. Older browsers don't tell when it does. */
  protected abriu(video: HTMLVideoElement) {
    const ligar = () => this.ligada.set(true);
    if ('requestVideoFrameCallback' in video) video.requestVideoFrameCallback(ligar);
    else ligar();
  }

  takePicture() {
    const video = this.video().nativeElement;
    this.myImage.set(draw(video, video.videoWidth, video.videoHeight));
    this.imagem.set(true);
  }

  reset() {
    this.scaleValX.set(1);
    this.scaleValY.set(1);
    this.cropper()?.reset();
  }

  cancelar() {
    this.reset();
    this.imagem.set(false);
    this.myImage.set(undefined);
  }

  async salvarPicture() {
    const foto = jpeg(this.cropper()!.cut());
    const { id } = this.pessoa() || {};
    const nova = await this.save('Salvando', () =>
      id ? this.pessoaProvider.updateFoto(foto, id) : this.pessoaProvider.updateFotoPessoaSemId(foto),
    );
    if (nova) this.close(nova.reply ?? undefined);
  }
}
