import { TestBed } from '@angular/core/testing';
import { AngularDelegate } from '@ionic/angular/common';
import { Translator } from '../base/translator';
import { toastController } from './overlays';
import { Screen } from './screen';

const lost = 'Conexão perdida, tente mais tarde.';
let screen: Screen;
let presented: unknown[];
let now: number;
const shown = () => [...document.querySelectorAll('output')].map(({ textContent }) => textContent);
const drawn = () => new Promise((done) => setTimeout(done));

beforeEach(() => {
  presented = [];
  now = 0;
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  // As the framework's, it is in the document before it is presented.
  vi.spyOn(toastController, 'create').mockImplementation(async ({ message }) => {
    const present = async () => void presented.push(message);
    const toast = Object.assign(document.createElement('output'), { textContent: message, present });
    return document.body.appendChild(toast) as never;
  });
  TestBed.configureTestingModule({
    providers: [
      { provide: Translator, useValue: { instant: String } },
      { provide: AngularDelegate, useValue: { create: () => ({}) } },
    ],
  });
  screen = TestBed.inject(Screen);
});

afterEach(() => {
  vi.restoreAllMocks();
  for (const toast of document.querySelectorAll('output')) toast.remove();
});

it('a toast takes the place of the one that shows, and of those on their way', async () => {
  await screen.toast('a');
  await Promise.all(['b', 'c', 'b'].map((text) => screen.toast(text)));
  expect([shown(), presented]).toEqual([['b'], ['a', 'b']]);
});

it('a loss leaves the word about a save its time, and is told once after it', async () => {
  await screen.toast('Salvo');
  now += 1495;
  const losses = [screen.toast(lost), screen.toast(lost)];
  await drawn();
  expect(shown()).toEqual(['Salvo']);
  now += 5;
  await Promise.all(losses);
  expect([shown(), presented]).toEqual([[lost], ['Salvo', lost]]);
  await screen.toast('Salvo');
  expect(shown()).toEqual(['Salvo']);
});

it('the same words come again for later news, not for a burst', async () => {
  await Promise.all([screen.toast('a'), screen.toast('a')]);
  await screen.toast('a');
  expect(presented).toEqual(['a']);
  now += 2000;
  await screen.toast('a');
  expect([shown(), presented]).toEqual([['a'], ['a', 'a']]);
});

it.each([true, false])('a lost request is told once, not again by its neighbour (signed in: %s)', async (signedIn) => {
  let answer!: () => void;
  const neighbour = screen.during(null, new Promise<void>((done) => (answer = done)));
  const request = drawn().then(() => screen.connectionLost(signedIn));
  await screen.during(null, request);
  await drawn();
  expect(presented).toEqual([lost]);
  now += 2000;
  answer();
  await neighbour;
  await drawn();
  expect(presented).toEqual([lost]);
});
