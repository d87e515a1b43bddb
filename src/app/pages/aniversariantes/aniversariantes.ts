import { afterNextRender, Component, computed, inject, signal } from '@angular/core';
import { type Answer, rowsOf } from '../../base/service-client';
import type { Id } from '../../base/values';
import { wait } from '../../base/wait';
import { PipesModule } from '../../pipes/pipes';
import { pageCover } from '../../screen/cover';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Aniversariante, PessoaProvider } from '../../services/pessoa';
import { ComponentsModule } from '../../widgets/components';
import { AniversariantesLista } from './aniversariantes-lista';

type AniversarioTipo = 'dia' | 'mes' | 'grupo';

/** The longest that a change of segment is covered, in milliseconds. */
const esperaDoSegmento = 1000;

async function linhas(pedido: Promise<Answer<{ aniversariantes?: Aniversariante[] | null } | null>>) {
  const resposta = await pedido;
  return resposta && rowsOf(resposta.aniversariantes);
}

@Component({
  selector: 'page-aniversariantes',
  imports: [AniversariantesLista, ComponentsModule, PipesModule],
  templateUrl: 'aniversariantes.html',
})
export class AniversariantesPage {
  readonly aniversarioTipo = signal<AniversarioTipo>('dia');
  /** The groups' birthdays are those of the month, not of the day. */
  readonly toogle = signal(false);
  readonly periodo = computed(() => (this.toogle() ? 'mês' : 'dia'));
  readonly aniversariantes = reading(null, () => linhas(this.pessoaProvider.getAniversariantes()), { later: true });
  readonly aniversariantesMes = reading(null, () => linhas(this.pessoaProvider.getAniversariantesMes()), {
    later: true,
  });
  readonly listGrupo = reading(
    null,
    () => this.pessoaProvider.getAniversariantesGrupos({ q: '', dayMonth: this.toogle(), ...this.filtro }),
    { later: true },
  );
  readonly semGrupos = computed(() => this.listGrupo()?.grupos === null);
  readonly close = pageCloser();
  private filtro: { idGrupo: Id; participante: 0 | '' } = { idGrupo: '', participante: 0 };
  private readonly cover = pageCover();
  private readonly screen = inject(Screen);
  private readonly pessoaProvider = inject(PessoaProvider);

  constructor() {
    afterNextRender(() => this.ateOPrimeiro(this.aniversariantes.again(), this.listGrupo.again()));
  }

  onSegmentChanged(tipo: AniversarioTipo) {
    this.aniversarioTipo.set(tipo);
    const esperas: Promise<unknown>[] = [wait(esperaDoSegmento)];
    if (tipo === 'mes' && !this.aniversariantesMes.rows().length) esperas.push(this.aniversariantesMes.again());
    if (tipo === 'grupo') {
      this.filtro = { idGrupo: '', participante: 0 };
      esperas.push(this.listGrupo.again());
    }
    return this.ateOPrimeiro(...esperas);
  }

  setConfig(doMes: boolean) {
    this.toogle.set(doMes);
    this.filtro.participante = 0;
    return this.listGrupo.again('Carregando');
  }

  async selectGrupo() {
    const escolha = await this.screen.open('AniversariantesGrupoPage');
    if (!escolha) return;
    this.filtro = { idGrupo: escolha.g, participante: '' };
    await this.listGrupo.again();
  }

  private ateOPrimeiro(...esperas: Promise<unknown>[]) {
    return this.cover('Carregando', Promise.race(esperas));
  }
}
