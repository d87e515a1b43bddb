import { Component, inject, Injector, input, runInInjectionContext } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import more from 'ionicons/ellipsis-vertical.svg';
import type { Refusal, Reply } from '../../base/service-client';
import { TranslatePipe, Translator } from '../../base/translator';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { UserProvider } from '../../services/user';

/** The "more" button of a row: <botao-opcoes slot="end" [nome]="pessoa.nome" (click)="detalhes(pessoa)" />. */
@Component({
  selector: 'botao-opcoes',
  imports: [IonButton, IonIcon, TranslatePipe],
  template: `
    <ion-button fill="clear" [attr.aria-label]="('Opções' | translate) + ': ' + nome()">
      <ion-icon slot="icon-only" [icon]="more" aria-hidden="true" />
    </ion-button>
  `,
  styles: ':host { margin-inline: 0 -12px; } ion-button { --padding-start: 8px; --padding-end: 8px; font-size: 16px; }',
})
export class BotaoOpcoes {
  /** Whose options, for a screen reader. */
  readonly nome = input.required<string>();
  protected readonly more = more;
}

export interface RowAction {
  text: string;
  /** The institution's switch that offers it, if it needs one. */
  config?: number;
  destructive?: boolean;
  run: () => unknown;
}

interface Question {
  title: string;
  message: string;
  yes?: string;
  no?: string;
  /** A refusal may mean that the list is out of date. */
  refused?: () => unknown;
}

/** What is done with a row of a list. The page takes the row out when `remove` gives true. */
export function rowActions() {
  const screen = inject(Screen);
  const translator = inject(Translator);
  const usuario = inject(UserProvider);
  const injector = inject(Injector);

  /** The sheet "Opções"; none when nothing is offered. */
  async function options(actions: RowAction[], cancel = '') {
    const offered = actions.filter(({ config }) => !config || usuario.hasConfig(config));
    const choices = offered.map(({ text, destructive, run }) => ({ text, destructive, value: run }));
    if (choices.length) await (await screen.choose('Opções', choices, cancel))?.();
  }

  /** Asks about the row of that name, or with a page's own words. True once the platform has agreed. */
  async function remove(what: string | Question, work: () => Promise<Reply<unknown>>) {
    const { title, message, yes, no, refused }: Question =
      typeof what === 'string'
        ? { title: 'Confirma Exclusão?', message: `${translator.instant('Excluir')} ${what}` }
        : what;
    // A saver for each: one removal doesn't wait for another.
    const save = runInInjectionContext(injector, saver);
    const tell = ({ message }: Refusal) => Promise.all([screen.alert('Erro', message), refused?.()]);
    return (await screen.confirm(title, message, { yes, no, danger: true })) && Boolean(await save(null, work, tell));
  }

  return { options, remove };
}
