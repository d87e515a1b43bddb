import { Component } from '@angular/core';
import close from 'ionicons/close.svg';
import { ComponentsModule } from '../../widgets/components';
import { Entrada } from '../login/entrada';

/** The plainer sign-in page, without the social network. */
@Component({
  selector: 'page-login-catholic',
  imports: [ComponentsModule],
  templateUrl: 'login-catholic.html',
  styleUrl: 'login-catholic.css',
})
export class LoginCatholicPage extends Entrada {
  protected readonly icones = { close };
}
