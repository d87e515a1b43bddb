import { Component, computed, ElementRef, inject, input } from '@angular/core';
import enter from 'ionicons/enter-outline.svg';
import exit from 'ionicons/exit-outline.svg';
import gift from 'ionicons/gift.svg';
import people from 'ionicons/people.svg';
import { today } from '../../base/dates';
import { Translator } from '../../base/translator';
import { mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { Screen } from '../../screen/screen';
import { ConfigProvider } from '../../services/config';
import type { Evento, PresencaEncontro } from '../../services/evento';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { BuscaInscrito } from '../../widgets/evento/busca-inscrito';
import { presente } from '../../widgets/evento/chamada';
import type { LinhaDaFolha } from '../../widgets/evento/folha';
import { CheckMark } from '../../widgets/lists/check-mark';
import type { RowAction } from '../../widgets/lists/row-actions';
import { SlidingRow } from '../../widgets/lists/sliding-row';
import type { EncontroAberto } from './encontro-aberto';
import { antesDoCheckIn, desistente, pagamento, podeEntrar, podeSair } from './regras';

/** The encounter's door: its registrants are checked in and out, graded, and handed their services. */
@Component({
  selector: 'aba-gerenciar',
  imports: [BuscaInscrito, CheckMark, ComponentsModule, PipesModule, SlidingRow],
  templateUrl: 'aba-gerenciar.html',
  styleUrl: 'aba-gerenciar.css',
})
export class AbaGerenciar {
  readonly aberto = input.required<EncontroAberto>();
  readonly checkInAntecipado = input<unknown>();
  readonly tipoEvento = input<Evento['entidade']>();

  private readonly user = inject(UserProvider);
  protected readonly retiraCheckIn = this.user.hasConfig(193);
  private readonly confirmaCheckIn = this.user.hasConfig(202);
  protected readonly inscritosList = computed(() => this.aberto().inscritosList);
  protected readonly regras = { pagamento, podeEntrar, presente };
  protected readonly icones = { enter, exit, gift, people };
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly screen = inject(Screen);
  private readonly translator = inject(Translator);
  private readonly configProvider = inject(ConfigProvider);

  temServico = ({ hasServico }: PresencaEncontro) => mesmoId(hasServico, 1);

  servicos(row: PresencaEncontro): RowAction[] {
    const { idPresenca, retirarServicos } = this.inscritosList();
    if (!idPresenca(row) || !(this.temServico(row) || this.aberto().isAvulso())) return [];
    return [{ text: this.temServico(row) ? 'Retirar Serviços' : 'Check-in', run: () => retirarServicos(row) }];
  }

  opcoes(linha: LinhaDaFolha): RowAction[] {
    const { encontro, atividades } = this.aberto();
    const { notas, checkOut } = this.inscritosList();
    return [
      ...(atividades.rows().length ? [{ text: 'Dar Notas', run: () => notas(encontro().id, linha()) }] : []),
      ...(podeSair(linha()) ? [{ text: 'Saída', destructive: true, run: () => checkOut(linha) }] : []),
    ];
  }

  async changeCheck(linha: LinhaDaFolha) {
    const entra = !presente(linha());
    const { question, impedimento } = antesDoCheckIn(linha(), {
      hoje: today(),
      dataInicio: this.aberto().encontro().dataInicio,
      checkInAntecipado: this.checkInAntecipado(),
      confirmaCheckIn: this.confirmaCheckIn,
    });
    if (question && !(await this.screen.confirm('Atenção', question))) return;
    if (impedimento === 'cedo') return this.screen.alert('Atenção', this.cedoDemais(), 'Ok');
    if (impedimento) return this.screen.alert('Atenção', desistente, 'Fechar');
    if (await this.inscritosList().checkIn(linha, entra)) await this.aberto().contagem.again();
  }

  private cedoDemais() {
    const termo = this.tipoEvento() ?? (this.aberto().isEnsino() ? 'ensino' : 'evento');
    const aviso = this.translator.instant('Check-in antecipado desabilitado, verifique as configurações do ');
    return aviso + this.configProvider.getNomenclatura(termo);
  }

  /** This search stays in sight outside the page's header: a new one starts at the list's first row. */
  protected aoInicio(busca: HTMLElement) {
    if (this.host.getBoundingClientRect().top < busca.getBoundingClientRect().top) this.host.scrollIntoView();
  }
}
