import { Component, input, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { reading } from './reading';
import { Screen } from './screen';
import { BelowFold, heldBack, TopFirstPipe } from './top-first';

it('a reading below the fold asks with its inputs', async () => {
  const asked: unknown[] = [];
  @Component({ selector: 'app-part', template: '' })
  class Part {
    readonly id = input<number>();
    readonly record = reading(null, async () => asked.push(this.id()));
  }
  @Component({ imports: [BelowFold, Part], template: '<app-part *belowFold [id]="7" />' })
  class Page {}
  const during = (_text: null, work: unknown) => work;
  TestBed.configureTestingModule({ providers: [{ provide: Screen, useValue: { during } }] });
  await TestBed.createComponent(Page).whenStable();
  await vi.waitFor(() => expect(asked).toEqual([7]), 10_000);
});

it('a long list never comes in one piece, also after a short or another one, unless it is there already', async () => {
  const rows = signal<{ id: number }[]>([]);
  @Component({
    imports: [TopFirstPipe],
    template: `@for (row of rows() | topFirst: 6 : 'id'; track row.id) {
      <p></p>
    }`,
  })
  class Page {
    readonly rows = rows;
  }
  const page = TestBed.createComponent(Page);
  const list: HTMLElement = page.nativeElement;
  let most = 0;
  let holdsOthers = false;
  new MutationObserver((changes) => {
    holdsOthers ||= list.children.length > 6 && heldBack();
    most = Math.max(
      most,
      changes.flatMap(({ addedNodes }) => [...addedNodes]).filter(({ nodeName }) => nodeName === 'P').length,
    );
  }).observe(list, { childList: true });
  const lists = [
    { length: 100, from: 0 },
    { length: 3, from: 0 },
    { length: 100, from: 0 },
    { length: 110, from: 1000 },
    { length: 120, from: 1050 },
  ];
  for (const { length, from } of lists) {
    rows.set(Array.from({ length }, (_, i) => ({ id: from + i })));
    await vi.waitFor(() => expect(list.children.length).toBe(length), 10_000);
  }
  expect([most, holdsOthers]).toEqual([20, false]);
  rows.update((shown) => [{ id: 1 }, ...shown.slice(1).reverse()]);
  page.detectChanges();
  expect(list.children.length).toBe(120);
});
