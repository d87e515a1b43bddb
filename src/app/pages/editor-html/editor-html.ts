import { Component, input, linkedSignal } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { EditorTexto } from './editor-texto';

/** Edits a formatted text, or shows it. Closes with the text, null for an emptied one, or with false. */
@Component({
  selector: 'page-editor-html',
  imports: [ComponentsModule, EditorTexto, PipesModule],
  templateUrl: 'editor-html.html',
  styleUrl: 'editor-html.css',
})
export class EditorHtmlPage {
  readonly html = input<string | null>();
  readonly titulo = input('');
  readonly readOnly = input(false);
  /** Shows the text alone, without the editor. */
  readonly justText = input(false);
  /** The text as it came, until the person changes it. */
  readonly text = linkedSignal(this.html);
  readonly close = pageCloser<string | null | false | undefined>();
}
