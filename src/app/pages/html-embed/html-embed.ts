import { Component, input } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import type { Link } from '../../services/instituicao';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';

/** A web page inside the application. */
@Component({
  selector: 'page-html-embed',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'html-embed.html',
  styleUrl: 'html-embed.css',
})
export class HtmlEmbedPage {
  readonly link = input<Partial<Link>>({});
  readonly innerWidth = window.innerWidth;
  readonly close = pageCloser();
}
