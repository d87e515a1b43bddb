import {
  afterNextRender,
  Component,
  type ElementRef,
  inject,
  input,
  output,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import Quill, { Delta } from 'quill';
import { AlignStyle } from 'quill/formats/align.js';
import Video from 'quill/formats/video.js';
import { TranslatePipe, Translator } from '../../base/translator';
import { loadFrame } from '../../device/frames';
import { isPlayer } from '../../device/play-button';

/** The frames' addresses as the text has them, also those that are not loaded. */
const addresses = new WeakMap<Node, string>();

// Alignment and videos have to show in pages that know nothing of the editor's style classes.
class VideoEmbutido extends Video {
  static override create(address: string) {
    const frame = super.create(address) as HTMLIFrameElement;
    addresses.set(frame, this.sanitize(address));
    // Any other page could ask for a password in the application's name. It stays in the text.
    if (!loadFrame(frame, address) || !isPlayer(frame.src)) frame.removeAttribute('src');
    return frame;
  }

  static override value(frame: Element) {
    return addresses.get(frame) ?? super.value(frame);
  }

  /** Without our sandbox: whoever shows the text chooses their own. */
  override html() {
    const saved = this.domNode.cloneNode() as Element;
    saved.removeAttribute('sandbox');
    saved.setAttribute('src', VideoEmbutido.value(this.domNode) ?? '');
    return saved.outerHTML;
  }
}
Quill.register({ 'formats/align': AlignStyle, 'formats/video': VideoEmbutido }, true);

interface Botao {
  formato: string;
  nome: string;
  valor?: string;
  /** Offers the editor's own choices. */
  lista?: boolean;
}

/** The rich-text editor. Its styles go with it. */
@Component({
  selector: 'editor-texto',
  imports: [TranslatePipe],
  templateUrl: 'editor-texto.html',
  styleUrl: 'editor-texto.css',
  encapsulation: ViewEncapsulation.None,
  host: {
    // Closes a list or the link box, and not the whole page.
    '(keydown.escape)': '$event.stopPropagation()',
    '[style.--texto-link]': "texto('Link')",
    '[style.--texto-video]': "texto('Vídeo')",
    '[style.--texto-alterar]': "texto('Alterar')",
    '[style.--texto-remover]': "texto('Remover')",
    '[style.--texto-salvar]': "texto('Salvar')",
  },
})
export class EditorTexto {
  readonly html = input<string | null>();
  readonly disabled = input(false);
  /** The whole text after each change that the person makes; null when nothing is left of it. */
  readonly changed = output<string | null>();
  readonly grupos: Botao[][] = [
    [
      { formato: 'bold', nome: 'Negrito' },
      { formato: 'italic', nome: 'Itálico' },
      { formato: 'underline', nome: 'Sublinhado' },
      { formato: 'strike', nome: 'Tachado' },
    ],
    [
      { formato: 'header', valor: '1', nome: 'Título 1' },
      { formato: 'header', valor: '2', nome: 'Título 2' },
    ],
    [
      { formato: 'color', nome: 'Cor do texto', lista: true },
      { formato: 'background', nome: 'Cor de fundo', lista: true },
    ],
    [{ formato: 'align', nome: 'Alinhamento', lista: true }],
    [
      { formato: 'link', nome: 'Link' },
      { formato: 'image', nome: 'Imagem' },
      { formato: 'video', nome: 'Vídeo' },
    ],
  ];
  private readonly translator = inject(Translator);
  private readonly barra = viewChild.required<ElementRef<HTMLElement>>('barra');
  private readonly area = viewChild.required<ElementRef<HTMLElement>>('area');

  constructor() {
    afterNextRender(() => this.start());
  }

  /** The editor takes the words of its link box from its styles. */
  protected texto(chave: string) {
    return JSON.stringify(this.translator.instant(chave));
  }

  private start() {
    const barra = this.barra().nativeElement;
    const area = this.area().nativeElement;
    const placeholder = `${this.translator.instant('Digite aqui')}...`;
    const quill = new Quill(area, {
      theme: 'snow',
      bounds: area,
      readOnly: this.disabled(),
      placeholder,
      modules: {
        toolbar: { container: barra },
        // The Tab key leaves the editor.
        keyboard: { bindings: { tab: { key: 'Tab', handler: () => true } } },
      },
    });
    Object.assign(quill.root, { role: 'textbox', ariaMultiLine: 'true', ariaLabel: placeholder });
    for (const lista of barra.querySelectorAll('.ql-picker'))
      lista.querySelector('.ql-picker-label')!.ariaLabel = lista.ariaLabel;
    const address = area.querySelector<HTMLInputElement>('.ql-tooltip input')!;
    Object.assign(address.dataset, { link: 'https://', video: 'https://' });
    // Drawn as a formula it would need a library of its own, without which the editor fails.
    quill.clipboard.addMatcher('.ql-formula', (formula) =>
      new Delta().insert((formula as HTMLElement).dataset['value'] ?? formula.textContent!),
    );
    quill.setContents(quill.clipboard.convert({ html: this.html() ?? '' }), 'silent');
    quill.on('text-change', (_change, _before, source) => {
      if (source !== 'user') return;
      const html = quill.getSemanticHTML().replaceAll('&nbsp;', ' ');
      // An empty paragraph has no height in other pages.
      const empty = quill.getLength() === 1;
      this.changed.emit(empty ? null : html.replace(/(<p[^>]*>)(?=<\/p>)/g, '$1<br>'));
    });
  }
}
