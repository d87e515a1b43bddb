import { Component, computed, input } from '@angular/core';
import call from 'ionicons/call.svg';
import location from 'ionicons/location.svg';
import logoWhatsapp from 'ionicons/logo-whatsapp.svg';
import mail from 'ionicons/mail.svg';
import phonePortrait from 'ionicons/phone-portrait.svg';
import { PipesModule } from '../../pipes/pipes';
import type { Link } from '../../services/link';
import { ComponentsModule } from '../components';
import { LinkList } from '../lists/link-list';
import type { Ficha } from './ficha';

/** An institution's picture, its contacts, what it says of itself, and its links. */
@Component({
  selector: 'ficha-instituicao',
  imports: [ComponentsModule, PipesModule, LinkList],
  templateUrl: 'ficha-instituicao.html',
  styleUrl: 'ficha-instituicao.css',
})
export class FichaInstituicao {
  readonly ficha = input.required<Ficha>();
  readonly links = input.required<Link[]>();
  protected readonly telefones = computed(() => [
    { ...this.ficha().celular, icone: phonePortrait, rotulo: 'Telefone Celular' },
    { ...this.ficha().fixo, icone: call, rotulo: 'Telefone Residencial' },
  ]);
  protected readonly icones = { location, logoWhatsapp, mail };
}
