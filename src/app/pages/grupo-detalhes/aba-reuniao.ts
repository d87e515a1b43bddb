import { Component, computed, inject } from '@angular/core';
import bookmark from 'ionicons/bookmark.svg';
import informationCircle from 'ionicons/information-circle.svg';
import people from 'ionicons/people.svg';
import person from 'ionicons/person.svg';
import time from 'ionicons/time.svg';
import { PhoneCalendar } from '../../device/phone-calendar';
import { saver } from '../../screen/page';
import { GrupoProvider, type ProximaReuniao } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { LinkList } from '../../widgets/lists/link-list';
import { Aba } from './aba';

@Component({
  selector: 'aba-reuniao',
  imports: [ComponentsModule, LinkList],
  templateUrl: 'aba-reuniao.html',
  styleUrl: 'aba.css',
})
export class AbaReuniao extends Aba {
  protected readonly isPWA = instituicaoConstants.IS_PWA;
  protected readonly numPresentes = computed(() => Number(this.grupo().proximaReuniao?.numPresentes) || 0);

  protected readonly icones = { bookmark, informationCircle, people, person, time };
  private readonly grupoProvider = inject(GrupoProvider);
  private readonly calendar = inject(PhoneCalendar);
  protected readonly save = saver();

  async confirmar(presenca: 0 | 1, { id }: ProximaReuniao) {
    const aberto = this.aberto();
    if (!(await aberto.reuniaoAtual({ thenSaves: true }))) return;
    const salvo = await this.save(null, () => this.grupoProvider.confirmarPresenca(presenca, this.grupo().id, id));
    if (!salvo) return;
    const { numPresentes, pesenca } = salvo.reply;
    aberto.mudar(({ proximaReuniao }) => ({
      presencaConfirmada: pesenca,
      proximaReuniao: proximaReuniao && { ...proximaReuniao, numPresentes },
    }));
  }

  calendario({ tema, tipoProjeto, dataInicio, dataFim }: ProximaReuniao) {
    if (!dataInicio) return;
    const compromisso = {
      titulo: tema ?? '',
      local: '',
      notas: tipoProjeto ?? '',
      inicio: dataInicio,
      fim: dataFim || dataInicio,
    };
    // The calendar has a screen of its own, and speaks for itself.
    this.calendar.add(compromisso).catch(console.log);
  }

  abrirPauta({ id, pauta }: ProximaReuniao) {
    return this.screen.open('GrupoPautaPage', { pauta, idReuniao: id });
  }
}
