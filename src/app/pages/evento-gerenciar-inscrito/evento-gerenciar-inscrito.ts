import { Component, computed, inject, input, signal } from '@angular/core';
import cash from 'ionicons/cash.svg';
import checkbox from 'ionicons/checkbox.svg';
import eye from 'ionicons/eye.svg';
import informationCircle from 'ionicons/information-circle.svg';
import notifications from 'ionicons/notifications.svg';
import people from 'ionicons/people.svg';
import { rowsOf } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type EncontroDaInscricao, EventoProvider, type FamiliarAutorizado } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { AbaServicos } from './aba-servicos';
import { EncontrosCard } from './encontros-card';
import { modoDoCheck, seloDoPagamento } from './regras';

/** `opcao` is the tab's button on the first one. */
const abas = [
  { valor: 'info', rotulo: 'Info', icone: informationCircle },
  { valor: 'encontros', rotulo: 'Check-in/out', icone: checkbox, opcao: 'Check-in/out' },
  { valor: 'servicos', rotulo: 'Serviços', icone: notifications, opcao: 'Serviços/Workshop' },
  { valor: 'familiares', rotulo: 'Familiares', icone: people, opcao: 'Familiares' },
];

/** One registration at the check-in desk. */
@Component({
  selector: 'page-evento-gerenciar-inscrito',
  imports: [AbaServicos, ComponentsModule, EncontrosCard],
  templateUrl: 'evento-gerenciar-inscrito.html',
  styles: `
    ion-badge {
      align-items: center;
      padding: 4px 12px;
    }
    person-head {
      padding-bottom: 52px;
      gap: 4px;
    }
  `,
})
export class EventoGerenciarInscritoPage {
  readonly idInscricao = input<Id>('');

  readonly inscricao = reading('Carregando', () => this.eventoProvider.getDadosInscricao(this.idInscricao()));
  readonly eventoTab = signal('info');
  readonly abas = computed(() =>
    abas.filter(({ valor }) => valor !== 'familiares' || this.inscricao()?.pessoa?.showFamiliaresAutorizados),
  );
  readonly selo = computed(() => seloDoPagamento(this.inscricao()?.inscricao?.situacaoPagamento));
  readonly encontros = computed(() =>
    this.inscricao()?.inscricao?.checkinLiberado ? rowsOf(this.inscricao()?.encontros) : [],
  );
  readonly encontrosDia = computed(() => this.encontros().filter(({ statusData }) => statusData === 'H'));
  readonly familiares = computed(() =>
    rowsOf(this.inscricao()?.pessoa?.familiaresAutorizados).filter(({ familiarBasic }) => familiarBasic),
  );
  readonly icones = { cash, eye };
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly eventoProvider = inject(EventoProvider);

  changeTab(aba: string) {
    this.eventoTab.set(aba);
  }

  async openCheck({ id }: EncontroDaInscricao) {
    const dados = await this.inscricao.current();
    const encontro = this.encontros().find((um) => mesmoId(um.id, id));
    if (!dados || !encontro) return;
    const modo = modoDoCheck(encontro, dados);
    await this.screen.open('EventoGerenciarCheckPage', {
      encontro,
      idInscricao: dados.inscricao.id,
      idPessoa: dados.pessoa.id,
      familiaresAutorizados: this.familiares(),
      isCheckin: modo === 'checkin',
      isCheckout: modo === 'checkout',
      isCrianca: Boolean(dados.pessoa.showFamiliaresAutorizados),
      isStatus: modo === 'status',
    });
    await this.inscricao.again(null);
  }

  selecionarFamiliar({ familiarBasic }: FamiliarAutorizado) {
    return this.screen.open('ModalPessoaPage', { idPessoa: familiarBasic.id });
  }
}
