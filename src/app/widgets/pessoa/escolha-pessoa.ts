import { afterNextRender, Component, computed, DestroyRef, inject, input, model, output } from '@angular/core';
import { refused } from '../../base/service-client';
import { Translator } from '../../base/translator';
import type { Id } from '../../base/values';
import { Screen } from '../../screen/screen';
import { InstituicaoProvider } from '../../services/instituicao';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../components';

export interface PessoaEscolhida {
  id: Id;
  nome: string;
  foto?: string | null;
}

/** The two ways to a person, each with its button and the switch that offers it. Texts are translation keys. */
export interface ModosDeEscolha {
  /** Stands in place of the name until somebody is chosen. */
  ninguem: string;
  selecionar: {
    rotulo: string;
    config?: number;
    busca: { buscarGeral: boolean } | { isVisitante: boolean };
    /** The picker offers the other institutions too, where the head office allows it. */
    filiais?: boolean;
  };
  criar: { rotulo: string; config?: number; form: string; idPessoaTipo: Id; titulo: string };
}

const buscaEmFiliais = '218';

/**
 * The head of a page that needs a person: who it is, or the buttons to pick or register one. What goes inside stands
 * beneath the name. A page that acts at once listens to `picked` and `registered`.
 */
@Component({
  selector: 'escolha-pessoa',
  imports: [ComponentsModule],
  template: `
    <person-head [pessoa]="pessoa() ?? { nome: modos().ninguem | translate }"><ng-content /></person-head>
    @if (!pessoa() && (podeSelecionar() || podeCriar())) {
      <ion-card class="ion-padding">
        @if (podeSelecionar()) {
          <ion-button class="btn-zanthe" expand="block" (click)="selecionarPessoa()">
            {{ modos().selecionar.rotulo | translate }}
          </ion-button>
        }
        @if (podeCriar()) {
          <ion-button class="btn-zanthe" expand="block" (click)="criarPessoa()">
            {{ modos().criar.rotulo | translate }}
          </ion-button>
        }
      </ion-card>
    }
  `,
  styles: ':host { display: block; }',
})
export class EscolhaPessoa {
  readonly modos = input.required<ModosDeEscolha>();
  readonly pessoa = model<PessoaEscolhida>();
  readonly picked = output<PessoaEscolhida>();
  readonly registered = output<PessoaEscolhida>();

  protected readonly podeSelecionar = computed(() => this.oferece(this.modos().selecionar));
  protected readonly podeCriar = computed(() => this.oferece(this.modos().criar));
  private filiais = false;
  private readonly life = inject(DestroyRef);
  private readonly screen = inject(Screen);
  private readonly translator = inject(Translator);
  private readonly usuario = inject(UserProvider);
  private readonly instituicaoProvider = inject(InstituicaoProvider);

  constructor() {
    afterNextRender(async () => {
      if (!this.modos().selecionar.filiais) return;
      const reply = await this.instituicaoProvider.hasConfigSede(buscaEmFiliais);
      this.filiais = Boolean(reply) && !refused(reply);
    });
  }

  protected async selecionarPessoa() {
    const { busca } = this.modos().selecionar;
    const pessoa = await this.screen.open('BuscarPessoaPage', {
      ...busca,
      exibirFiltroMembrosTodasFiliais: this.filiais,
    });
    if (!pessoa) return;
    this.pessoa.set(pessoa);
    this.picked.emit(pessoa);
  }

  protected async criarPessoa() {
    const { form, idPessoaTipo, titulo } = this.modos().criar;
    const antes = this.pessoa();
    const pessoa = await this.screen.open('FormGeradorPage', {
      form,
      idPessoaTipo,
      titulo: this.translator.instant(titulo),
      idInstituicao: this.usuario.loggedUser?.instituicao?.id ?? null,
    });
    // A slow registration may end after somebody else was picked, or this page was left.
    if (!pessoa || this.pessoa() !== antes || this.life.destroyed) return;
    this.pessoa.set(pessoa);
    this.registered.emit(pessoa);
  }

  private oferece({ config }: { config?: number }) {
    return !config || this.usuario.hasConfig(config);
  }
}
