// While a person looks at a page, those that it leads to are fetched: the next tap then waits for no file.
import { effect, inject, Injectable, Injector } from '@angular/core';
import { Screen } from '../screen/screen';
import { idle, rehearse } from './rehearsal';

/** By a page's name, the pages that its code names. The build puts the table here (tools/join.ts). */
const leadsTo = (globalThis as { LEADS_TO?: Record<string, string[]> }).LEADS_TO ?? {};

/** A page that has just opened has the network to itself for so long. */
const headStart = 800;

@Injectable({ providedIn: 'root' })
export class Ahead {
  private readonly screen = inject(Screen);
  private readonly rehearsed = rehearse(inject(Injector)).catch(() => {});
  private turn = 0;

  constructor() {
    effect(() => {
      const front = this.screen.opened().at(-1);
      void (front ? this.fetch(leadsTo[front] ?? [], headStart) : this.fetch(this.screen.offered(), 0));
    });
  }

  /** One after the other, until the person moves on or one is lost: that one comes when it is opened. */
  private async fetch(names: string[], wait: number) {
    const turn = ++this.turn;
    await Promise.all([this.rehearsed, new Promise((done) => setTimeout(done, wait))]);
    for (const name of names) {
      await idle();
      if (turn !== this.turn || !(await this.screen.prepare(name))) return;
    }
  }
}
