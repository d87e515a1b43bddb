// While a person looks at a page, those that it leads to are fetched: the next tap then waits for no file.
import { effect, inject, Injectable, Injector } from '@angular/core';
import { wait } from '../base/wait';
import { Screen } from '../screen/screen';
import { idle, rehearse } from './rehearsal';

/** By a page's name, the pages that its code names. The build puts the table here (tools/join.ts). */
const leadsTo = (globalThis as { LEADS_TO?: Record<string, string[]> }).LEADS_TO ?? {};

/** A page that is opening has the network to itself until it is there, and for so long after it. */
const headStart = 800;

@Injectable({ providedIn: 'root' })
export class Ahead {
  private readonly screen = inject(Screen);
  private readonly rehearsed = rehearse(inject(Injector)).catch(() => {});
  private readonly icons = new Set<string>();
  private turn = 0;

  constructor() {
    effect(() => {
      const front = this.screen.opened().at(-1);
      void (front ? this.fetch(leadsTo[front] ?? [], this.stands(front)) : this.fetch(this.screen.offered()));
    });
  }

  private async stands(page: string) {
    await this.screen.prepare(page);
    await wait(headStart);
  }

  /** One after the other, until the person moves on or one is lost: that one comes when it is opened. */
  private async fetch(names: string[], stands?: Promise<void>) {
    const turn = ++this.turn;
    await Promise.all([this.rehearsed, stands]);
    for (const name of names) {
      await idle();
      if (turn !== this.turn || !(await this.bring(name))) return;
    }
  }

  private async bring(name: string) {
    if (!name.endsWith('.svg')) return this.screen.prepare(name);
    // Once is enough: the worker keeps an icon for the time without a network.
    return this.icons.has(name) || ((await fetch(name).catch(() => null)) && this.icons.add(name));
  }
}
