import { Component, input } from '@angular/core';
import briefcase from 'ionicons/briefcase.svg';
import call from 'ionicons/call.svg';
import logoWhatsapp from 'ionicons/logo-whatsapp.svg';
import mail from 'ionicons/mail.svg';
import { PipesModule } from '../../pipes/pipes';
import type { PessoaContato } from '../../services/pessoa';
import { ComponentsModule } from '../components';

/** Whether a person's contact shows, is said to be withheld, or is passed over in silence. */
export type Divulgacao = 'sim' | 'nao' | 'omitida';

/** A person of the directories, and how to reach them. */
@Component({
  selector: 'contato-card',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'contato-card.html',
  styles: ':host { display: block; } ul { padding-top: 8px; }',
})
export class ContatoCard {
  readonly pessoa = input.required<PessoaContato>();
  /** The address of a chat with the person. */
  readonly conversa = input.required<string>();
  readonly divulgacao = input<Divulgacao>('sim');
  /** On a professional's card the number leads to the chat, not to a call, and the e-mail is plain text. */
  readonly profissao = input<{ nome: string }>();
  protected readonly icones = { briefcase, call, logoWhatsapp, mail };
}
