import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ServiceClient } from './service-client';

class Client extends ServiceClient {
  sparse() {
    return Promise.all([this.getSparse('/a'), this.postSparse('/a')]);
  }

  saves() {
    return Promise.all([this.getReply('/a'), this.postReply('/a'), this.deleteReply('/a')]);
  }

  async all() {
    const [got, posted, page, record, reply] = await Promise.all([
      this.getList('/a'),
      this.postList('/a'),
      this.page('/a', 'rows', { currentPage: 1 }),
      this.postRecord('/a'),
      this.postRaw('/a'),
    ]);
    return { lists: [got, posted, page && page.rows], record, reply };
  }
}

const refusal = { error: true, message: 'Não' };
const nothing = { error: true };

it.each([
  [[{ id: 1 }, null], [{ id: 1 }], nothing],
  [[], [], nothing],
  [{ id: 1 }, [], { id: 1 }],
  [null, [], nothing],
  [false, [], nothing],
  [0, [], nothing],
  ['texto', [], nothing],
  [refusal, false, refusal],
])('takes the body %j as rows, as a record and as it is', async (body, rows, record) => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  const answers = TestBed.runInInjectionContext(() => new Client()).all();
  for (const request of TestBed.inject(HttpTestingController).match(() => true)) request.flush(body);
  expect(await answers).toEqual({ lists: [rows, rows, rows], record, reply: body });
});

it.each([
  [false, nothing],
  [refusal, refusal],
  [true, true],
  [null, null],
  [0, 0],
  ['', ''],
])('takes the body %j as the reply of a save', async (body, reply) => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  const answers = TestBed.runInInjectionContext(() => new Client()).saves();
  for (const request of TestBed.inject(HttpTestingController).match(() => true)) request.flush(body);
  expect(await answers).toEqual([reply, reply, reply]);
});

it.each([
  [[], {}],
  [[{ id: 1 }], nothing],
  [null, nothing],
  [refusal, refusal],
])('takes the body %j for a record that may have no keys', async (body, record) => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  const answers = TestBed.runInInjectionContext(() => new Client()).sparse();
  for (const request of TestBed.inject(HttpTestingController).match(() => true)) request.flush(body);
  expect(await answers).toEqual([record, record]);
});
