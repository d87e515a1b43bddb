import { Component, computed, inject, input, signal } from '@angular/core';
import refresh from 'ionicons/refresh.svg';
import type { Refusal, Reply } from '../../base/service-client';
import { Translator } from '../../base/translator';
import { type Id, mesmoId } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { EnqueteProvider, type ProximaPergunta } from '../../services/enquete';
import { ComponentsModule } from '../../widgets/components';
import { EnquetePergunta } from './enquete-pergunta';
import { Rascunho } from './rascunho';

/** A poll, one question at a time. Which one comes next is for the back end to say. */
@Component({
  selector: 'page-enquete-perguntas',
  imports: [ComponentsModule, EnquetePergunta],
  templateUrl: 'enquete-perguntas.html',
  styles: `
    .botoes {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
      gap: 8px;
      padding: 0 12px 16px;
    }
    list-end:first-child {
      min-height: 12px;
    }
    ion-button {
      margin: 0;
      white-space: normal;
    }
    .pular {
      grid-column: span 2;
      justify-self: center;
    }
  `,
})
export class EnquetePerguntasPage {
  readonly idEnquete = input<Id>();
  readonly nomenclaturaBotaoProximo = input<string | null>();
  readonly close = pageCloser();
  protected readonly refresh = refresh;
  private readonly screen = inject(Screen);
  private readonly translator = inject(Translator);
  private readonly enqueteProvider = inject(EnqueteProvider);
  private readonly save = saver();
  /** A step was sent since the cursor was last read: it may have counted, even if its reply was lost. */
  private incerto = false;

  readonly cursor = reading('Carregando', () => this.enqueteProvider.getProximaPergunta(this.idEnquete()!), {
    ready: (proxima) => this.mostrar(proxima),
  });
  readonly rascunho = signal<Rascunho | undefined>(undefined);
  readonly primeira = signal(true);
  readonly botao = computed(() => this.nomenclaturaBotaoProximo() || this.translator.instant('Próxima'));
  readonly disableBotoes = computed(() => this.save.busy() || this.cursor.state() === 'loading' || !this.rascunho());

  responderPergunta() {
    const dados = { ...this.passo(), resposta: this.rascunho()!.resposta() };
    return this.mover(() => this.enqueteProvider.responderPergunta(dados));
  }

  async pular() {
    if (await this.confirmar('Deseja realmente pular essa pergunta?'))
      await this.mover(() => this.enqueteProvider.pularPergunta(this.passo()));
  }

  async voltar() {
    if (await this.confirmar('Deseja realmente voltar essa pergunta?'))
      await this.mover(() => this.enqueteProvider.voltarPergunta(this.idEnquete()!));
  }

  private confirmar(pergunta: string) {
    return this.screen.confirm('Atenção!', pergunta, { no: 'Cancelar' });
  }

  private passo() {
    const { tipo, id } = this.rascunho()!.pergunta;
    return { idEnquete: this.idEnquete()!, tipo, pergunta: id };
  }

  private async mover(passo: () => Promise<Reply<unknown>>) {
    const rascunho = this.rascunho();
    if (this.incerto && (!(await this.cursor.again()) || this.rascunho() !== rascunho)) return;
    this.incerto = true;
    // The cursor may have moved on another phone, so it is asked for after a refusal too.
    const recusado = ({ message }: Refusal) => Promise.all([this.screen.alert('Erro', message), this.cursor.again()]);
    if (!(await this.save(null, passo, recusado))) return;
    // This question is done with, even if the next one should get lost.
    this.rascunho.set(undefined);
    await this.cursor.again();
  }

  private async mostrar({ acabou, pergunta, primeira }: ProximaPergunta) {
    this.incerto = false;
    if (acabou) {
      this.rascunho.set(undefined);
      await this.screen.open('EnqueteResultadoPage', { idEnquete: this.idEnquete() });
      return this.close();
    }
    this.primeira.set(Boolean(primeira));
    // The question that comes back after a refusal or a loss keeps its answer.
    if (mesmoId(pergunta?.id, this.rascunho()?.pergunta.id)) return;
    this.rascunho.set(pergunta ? new Rascunho(pergunta) : undefined);
  }
}
