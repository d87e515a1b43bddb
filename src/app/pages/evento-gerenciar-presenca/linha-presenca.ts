import { Component, computed, DestroyRef, inject, input } from '@angular/core';
import cash from 'ionicons/cash.svg';
import documentText from 'ionicons/document-text.svg';
import star from 'ionicons/star.svg';
import { pageCover } from '../../screen/cover';
import { flipper } from '../../screen/page';
import { Screen } from '../../screen/screen';
import type { PresencaEncontro } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import type { LinhaDaFolha } from '../../widgets/evento/folha';
import { PessoaSwitch } from '../../widgets/lists/pessoa-switch';

const editores = [
  {
    campo: 'valor',
    rotulo: 'Doação',
    icone: cash,
    pagina: 'EventoGerenciarDoacaoPage',
    message: 'Doação salva sucesso!',
  },
  {
    campo: 'observacao',
    rotulo: 'Observação',
    icone: documentText,
    pagina: 'EventoGerenciarObservacaoPage',
    message: 'Observação salva sucesso!',
  },
  {
    campo: 'aproveitamento',
    rotulo: 'Nota',
    icone: star,
    pagina: 'EventoGerenciarNotaPage',
    message: 'Nota salva sucesso!',
  },
] as const;

type Editor = (typeof editores)[number];

/** A registrant on the attendance sheet: the switch, and the ways to a donation, a note and a grade. */
@Component({
  selector: 'linha-presenca',
  imports: [ComponentsModule, PessoaSwitch],
  template: `
    <ion-card>
      <pessoa-switch [pessoa]="linha()()" [on]="presente" />
      <div>
        @for (editor of editores(); track editor.campo) {
          <button type="button" [class.preenchido]="preenchido(editor)" (click)="editar(editor)">
            <ion-icon [icon]="editor.icone" aria-hidden="true" />{{ editor.rotulo | translate }}
          </button>
        }
      </div>
    </ion-card>
  `,
  host: { role: 'group', '[attr.aria-label]': 'linha()().nome' },
  styles: `
    /* From its 21st row on, a list holds its rows' margins apart. */
    :host {
      display: flow-root;
    }
    :host(:last-of-type) {
      padding-bottom: 12px;
    }
    ion-card {
      margin-bottom: 0;
    }
    div {
      display: flex;
      flex-wrap: wrap;
    }
    button {
      display: flex;
      flex: auto;
      align-items: center;
      justify-content: center;
      gap: 6px;
      min-height: 44px;
      padding-inline: 4px;
      background: none;
      color: var(--texto-suave);
      font: inherit;
      outline-offset: -3px;
    }
    ion-icon {
      font-size: 1.125rem;
    }
    .preenchido {
      color: var(--ion-text-color);
      font-weight: 700;
    }
    .preenchido ion-icon {
      color: var(--ion-color-success);
    }
  `,
})
export class LinhaPresenca {
  readonly linha = input.required<LinhaDaFolha>();
  readonly semNota = input(false);

  protected readonly editores = computed(() =>
    editores.filter(({ campo }) => campo !== 'aproveitamento' || !this.semNota()),
  );
  private readonly isPresente = () => Number(this.linha()().presenca) === 1;
  protected readonly presente = Object.assign(this.isPresente, {
    flip: flipper(this.isPresente, (on) => this.savePresenca({ presenca: Number(on) })),
    // The row says so until its editor has offered the draft again.
    failed: () => this.linha().failed() || Object.keys(this.linha().rascunho()).length > 0,
  });
  private readonly cover = pageCover();
  private readonly row = inject(DestroyRef);
  private readonly screen = inject(Screen);

  protected preenchido({ campo }: Editor) {
    const valor = this.linha()()[campo];
    return Boolean(campo === 'observacao' ? valor : Number(valor));
  }

  protected async editar({ campo, pagina, message }: Editor) {
    // Or it would begin without what a colleague has entered, and write over it.
    if (!(await this.cover('Carregando', this.linha().renovar()))) return;
    // A search has brought other rows meanwhile.
    if (this.row.destroyed) return;
    const { rascunho } = this.linha();
    const presenca = { ...this.linha()(), ...rascunho() };
    const editada = await this.screen.open(pagina, { presenca, naoSalvo: campo in rascunho() });
    rascunho.update((campos) => Object.fromEntries(Object.entries(campos).filter(([nome]) => nome !== campo)));
    if (!editada) return;
    const mudanca = { [campo]: editada[campo] };
    if (await this.savePresenca(mudanca)) void this.screen.toast(message);
    // It may have been stored, and only a later change of the row have failed.
    else if (this.linha()()[campo] !== editada[campo]) rascunho.update((campos) => ({ ...campos, ...mudanca }));
  }

  private savePresenca(mudanca: Partial<PresencaEncontro>) {
    const linha = this.linha();
    return linha.change({ ...linha(), ...mudanca });
  }
}
