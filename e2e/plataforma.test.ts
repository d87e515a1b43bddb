// The demonstration platform is no kinder than a real one, and its server survives whatever it is sent.
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { comIds } from '../demo/fio.ts';
import { serve } from '../tools/server.ts';

/**
 * One server serves all the tests here, so a mode that one of them sets holds for the next until
 * it is cleared.
 */
const { address, api, close } = await serve();
after(close);

async function ask(path: string, body?: object, token = '') {
  const headers = { Authorization: `Bearer ${token}` };
  // Without a body this stays undefined, spreads to nothing, and leaves a plain GET.
  const request = body && { method: 'POST', body: JSON.stringify(body) };
  return (await fetch(address + api.atual + path, { headers, ...request })).json();
}

test('the person who signs in as a number is refreshed as text', async () => {
  const { user } = await ask('/login/user', { usuario: 'membro', senha: 'demonstracao' });
  // The key from the sign-in is the token of the second request. The same person is 1 in one reply
  // and '1' in the other.
  assert.deepEqual([user.id, (await ask('/pessoa', undefined, user.apiKey)).user.id], [1, '1']);
});

test('ids change their form at any depth, and nothing else does', () => {
  // Near misses: idade merely begins like an id, codigo is digits without being one, null has no
  // other form, and '007' would lose its zeros as a number.
  const same = { idade: 7, codigo: '12', idPais: null, idCartao: '007' };
  const numbers = { id: 1, linhas: [{ idGrupo: 2, estado_id: 3, idsPessoas: [4], ...same }] };
  const texts = { id: '1', linhas: [{ idGrupo: '2', estado_id: '3', idsPessoas: ['4'], ...same }] };
  assert.deepEqual([comIds('texto', numbers), comIds('numero', texts)], [texts, numbers]);
});

test('an id is understood in either form', async () => {
  const asText = await ask('/cadastro/lista-instituicoes', { idInstituicao: '1' });
  // Two empty lists would be equal too, so there must be something to compare.
  assert.ok(asText.instituicoes.length);
  assert.deepEqual(asText, await ask('/cadastro/lista-instituicoes', { idInstituicao: 1 }));
});

test('only the fields that were asked for come', async () => {
  assert.deepEqual(Object.keys((await ask('/endereco-externo/paises?fields=id,nome'))[0]), ['id', 'nome']);
});

test('a refusal has only its operation’s key', async (t) => {
  // No path is named, so both operations below are refused.
  api.modos = [{ modo: 'recusar' }];
  // Runs even when an assertion fails, so the refusal can't spill over into the later tests.
  t.after(() => (api.modos = []));
  assert.deepEqual(Object.keys(await ask('/login/user', {})), ['error', 'message']);
  assert.deepEqual(Object.keys(await ask('/cadastro/salvar-cadastro', {})), ['error', 'mensagem']);
});

test('what cannot be read is a bad request, and the server goes on', async () => {
  // '%zz' is no valid percent escape, so decoding such a path fails.
  for (const path of ['/%zz', '//', '/legado/public/download/%zz'])
    assert.equal((await fetch(address + path)).status, 400, path);
  assert.equal((await fetch(`${address}${api.atual}/login/user`, { method: 'POST', body: '{' })).status, 400);
  // After four unreadable requests an ordinary one must still be answered.
  assert.equal((await fetch(address)).status, 200);
});
