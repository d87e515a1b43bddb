import { Component, inject, input, type OnInit } from '@angular/core';
import happy from 'ionicons/happy.svg';
import personAdd from 'ionicons/person-add.svg';
import qrCode from 'ionicons/qr-code.svg';
import { Store } from '../../device/store';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type ReuniaoOvelhinhas } from '../../services/grupo';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { EncontroInfantil } from '../../widgets/ovelhinhas/encontro-infantil';
import { formDependente } from '../../widgets/ovelhinhas/form-dependente';

/** The guardians' own page: their code, their dependants, and the children's next meetings. */
@Component({
  selector: 'page-ovelinhas',
  imports: [ComponentsModule, EncontroInfantil, PipesModule],
  templateUrl: 'ovelinhas.html',
})
export class OvelinhasPage implements OnInit {
  /** Opened right after a children's sign-up. */
  readonly token = input(false);

  readonly reunioes = reading('Carregando', () => this.grupoProvider.getOvelinhas());
  readonly dependente = formDependente();
  readonly icones = { happy, personAdd, qrCode };
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly store = inject(Store);
  private readonly usuario = inject(UserProvider);
  private readonly grupoProvider = inject(GrupoProvider);

  ngOnInit() {
    if (this.token()) void this.store.set('tokenInstituicao', '');
  }

  qrCode() {
    const usuario = this.usuario.loggedUser;
    void this.screen.open('QrcodePage', { idPessoa: usuario?.id, nome: usuario?.nome });
  }

  dependentes() {
    void this.screen.open('OvelinhasPessoasPage');
  }

  selecionarReuniao(reuniao: ReuniaoOvelhinhas) {
    void this.screen.open('OvelinhasEncontroPage', { reuniao });
  }
}
