import { Component, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { reading } from './reading';
import { Screen } from './screen';
import { BelowFold } from './top-first';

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
