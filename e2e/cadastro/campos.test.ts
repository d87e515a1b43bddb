/*
 * Checks field by field what the generated sign-up form shows, what it accepts and what it sends.
 * `formulario` answers the request for the form's fields with those of the test and opens the
 * form; the test then types, pastes or chooses; `enviar` submits and returns the person from the
 * request's body. Most checks therefore compare what leaves the phone, not what a server makes of
 * it. The dates, the phone numbers and the patterns share one rule: what was stored or entered is
 * not lost or changed unnoticed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Campo } from '../../src/app/services/campo.ts';
import { phone, uncovered } from '../harness.ts';
import { naTela } from '../passos.ts';

const it = phone();

/** Opens the sign-up form with the given fields besides the name. */
async function formulario(...campos: Campo[]) {
  const { page } = it;
  // Stands first in the form and is filled with a name and a surname, so that a test can submit
  // without caring about it.
  const nome: Campo = { name: 'nome', type: 'input', label: 'Nome', value: 'Ana Souza' };
  // The route must be in place before the code is sent, because the fields are fetched on the way
  // to the form.
  await page.route('**/cadastro/buscar-campos', (route) => route.fulfill({ json: [nome, ...campos] }));
  await page.goto('/');
  await page.getByText('Cadastrar', { exact: true }).click();
  await page.getByLabel('Código da Igreja').fill('VIDA');
  await page.getByText('Continuar', { exact: true }).click();
  // Without `exact` the label would match as a part of longer ones too.
  await page.getByLabel('Nome', { exact: true }).waitFor();
  await uncovered(page);
}

/** Done when the dialog has the focus. */
const aberto = (name: string) =>
  it.page.waitForFunction((name) => document.querySelector(name)?.closest('ion-modal')?.matches(':focus-within'), name);
const { fechada } = naTela(it);

/** Submits the form and gives what it sends. */
async function enviar() {
  // The wait is set up before the click, so that the request can't slip by. If the form refuses to
  // send, no request comes and the call times out; a test of a refusal has to press the button
  // itself.
  const { page } = it;
  const request = page.waitForRequest('**/cadastro/salvar-cadastro');
  await page.locator('page-form-gerador ion-button[type=submit]').click();
  return (await request).postDataJSON().pessoa;
}

/**
 * Values count from 1 in the order given: "Louvor", "Cozinha" and "Ação social" get 1, 2 and 3.
 */
const opcoes = (...labels: string[]) => labels.map((label, i) => ({ value: i + 1, label }));

test('a date chosen on the wheels or the calendar is the same day west of Greenwich', async () => {
  const { page } = it;
  // `as const` keeps the type "date" a literal; as a plain string it would not fit `Campo` when it
  // is spread below.
  const data = { type: 'date' as const, displayFormat: 'DD/MM/YYYY', pickerFormat: 'DD-MM-YYYY' };
  // One field holds a stored midnight, one is empty and one holds a text that is no date.
  await formulario(
    { ...data, name: 'nascimento', label: 'Nascimento', value: '2021-03-01 00:00:00' },
    { ...data, name: 'batismo', label: 'Batismo' },
    { ...data, name: 'errada', label: 'Errada', value: 'amanhã' },
  );
  const nascimento = page.getByLabel('Nascimento');
  // Midnight of 1 March read as UTC is still 28 February west of Greenwich. The field has to show
  // the day that was stored.
  assert.equal(await nascimento.textContent(), '01/03/2021');

  // The month's page opens on the field's day.
  await page.getByLabel('Calendário').first().click();
  await aberto('calendar-dialog');
  // The first column of the calendar is Monday.
  assert.equal(await page.locator('calendar-dialog th').first().getAttribute('aria-label'), 'Segunda-Feira');
  // One day to the left of 1 March 2021 crosses into the month before, and 2021 is no leap year:
  // 28 February.
  await page.locator('calendar-dialog [aria-pressed=true]').press('ArrowLeft');
  await page.getByText('Confirmar').click();
  await fechada('calendar-dialog');
  assert.equal(await nascimento.textContent(), '28/02/2021');

  // The wheels, with the keyboard alone.
  await page.getByLabel('Batismo').press('Enter');
  await aberto('wheels-dialog');
  // The wheels are asked for 31 February 1957, a day that doesn't exist. They settle on the last
  // day of that month, and 1957-02-28 is sent.
  for (const [wheel, digits] of Object.entries({ Dia: '31', Mês: '02', Ano: '1957' })) {
    await page.getByRole('slider', { name: wheel }).focus();
    await page.keyboard.type(digits);
  }
  await page.getByText('Confirmar').click();
  await fechada('wheels-dialog');

  // Cancelling changes nothing.
  await nascimento.click();
  await page.getByText('Cancelar').click();
  const { nascimento: dia, batismo, errada } = await enviar();
  // Dates are sent as year, month and day without a time. The unreadable one isn't sent at all: a
  // key that is missing from the JSON reads as undefined.
  assert.deepEqual([dia, batismo, errada], ['2021-02-28', '1957-02-28', undefined]);
});

test('phone numbers follow their countries, and the keyboard leads on', async () => {
  const { page } = it;
  const telefone = { type: 'inputmask' as const, mask: { type: 'phone' as const } };
  // A Brazilian number with its country, a short stored one with another country, and an empty
  // field without any.
  await formulario(
    { ...telefone, name: 'telCelular', label: 'Celular', value: '11981001117', ddiTelCelular: '+55' },
    { ...telefone, name: 'telComercial', label: 'Comercial', value: '12345', ddiTelComercial: '+33' },
    { ...telefone, name: 'telContato', label: 'Contato' },
  );
  const celular = page.getByRole('textbox', { name: 'Celular' });
  const contato = page.getByRole('textbox', { name: 'Contato' });
  assert.equal(await celular.inputValue(), '(11)98100-1117');
  // A letter at the end of a full number changes nothing.
  await celular.press('End');
  await page.keyboard.type('a');
  assert.equal(await celular.inputValue(), '(11)98100-1117');
  await page.getByLabel('País +55').click();
  await page.getByRole('searchbox', { name: 'Filtrar' }).fill('reino');
  await page.getByRole('option', { name: 'Reino Unido' }).click();
  await fechada('search-list');
  await celular.fill('2079460000');
  // The pattern changes with the country: ten digits are now grouped as two, four and four.
  assert.equal(await celular.inputValue(), '20-7946-0000');
  // Fourteen digits are more than the pattern holds, which the form says aloud. The fitting number
  // is then put back, so that this one is sent.
  await celular.fill('20794600001234');
  await page.getByText('Limite máximo de dígitos atingido.').waitFor();
  await celular.fill('2079460000');
  await celular.press('Tab');
  // Tab moves on from the phone field instead of being caught by its pattern.
  assert.equal(await celular.evaluate((input) => input === document.activeElement), false);
  // No country is known: what is typed stays so.
  await contato.focus();
  await page.keyboard.type('x1234567890 123');

  const pessoa = await enviar();
  assert.deepEqual([pessoa.telCelular, pessoa.ddiTelCelular], ['20-7946-0000', '+44']);
  assert.deepEqual([pessoa.telComercial, pessoa.ddiTelComercial], ['12345', '+33']);
  // Of "x1234567890 123" the letter and the blank are dropped and the thirteen digits stay
  // ungrouped. Without a country no code is sent.
  assert.deepEqual([pessoa.telContato, pessoa.ddiTelContato], ['1234567890123', undefined]);
});

test('a typed phone number that outgrows its pattern keeps every digit, up to fifteen', async () => {
  const { page } = it;
  // Each row holds the country code, what is typed and what must be sent. The pattern for +55 has
  // room for eleven digits, so "011987654321" with its twelve goes out bare, without brackets or
  // dash. The last row types sixteen digits, and the sixteenth is dropped.
  const numeros = [
    ['+81', '9012345678', '9012345678'],
    ['+258', '841234567', '841234567'],
    ['+55', '011987654321', '011987654321'],
    ['+55', '1234567890123456', '123456789012345'],
  ] as const;
  await formulario(
    ...numeros.map(([ddiTelCelular], i): Campo => ({
      name: `tel${i}`,
      label: `tel${i}`,
      type: 'inputmask',
      mask: { type: 'phone' },
      ddiTelCelular,
    })),
  );
  for (const [i, [, digitado]] of numeros.entries()) {
    // Sends one key at a time, since the rule concerns a number that grows while it is typed.
    await page.getByRole('textbox', { name: `tel${i}` }).pressSequentially(digitado);
    // The message of an earlier field may still be on the screen, so the wait takes the last one.
    await page.getByText('Limite máximo de dígitos atingido.').last().waitFor();
  }
  const pessoa = await enviar();
  assert.deepEqual(
    numeros.map((_, i) => pessoa[`tel${i}`]),
    numeros.map(([, , enviado]) => enviado),
  );
});

// Runs both tests once with the country's phone pattern and once with a custom one. The mask's
// type in the titles tells the runs apart.
for (const mask of [{ type: 'phone' }, { type: 'custom', custom: '(99)99999-9999' }] as const) {
  const telefone: Campo = { name: 'tel', label: 'tel', type: 'inputmask', mask, ddiTelCelular: '+55' };

  test(`a "+" that is typed is not refused without a word (${mask.type})`, async () => {
    await formulario(telefone);
    const campo = it.page.getByRole('textbox', { name: 'tel' });
    await campo.pressSequentially('+34');
    await it.page.getByText('O texto não segue o formato do campo.').waitFor();
    // The plus is dropped with a message, and the two digits go into the pattern behind its
    // opening bracket.
    assert.equal(await campo.inputValue(), '(34');
  });

  test(`two stored numbers are not joined into one (${mask.type})`, async () => {
    // Without its signs this value has exactly eleven digits, 11333344445, and would pass for one
    // mobile number. It must go out as it was stored.
    await formulario({ ...telefone, value: '(11) 3333-4444/5' });
    assert.equal((await enviar()).tel, '(11) 3333-4444/5');
  });
}

test('a pasted text that does not fit its pattern is told, and not cut', async () => {
  const { page } = it;
  const padrao = (name: string, custom: string): Campo => ({
    name,
    label: name,
    type: 'inputmask',
    mask: { type: 'custom', custom },
  });
  await formulario(padrao('cpf', '999.999.999-99'), padrao('rg', '99.999.999-9'));
  // Fourteen digits are put at once into a pattern for eleven. The form says that they are too
  // many but keeps them all.
  await page.getByLabel('cpf', { exact: true }).fill('12345678000195');
  await page.getByText('Limite máximo de dígitos atingido.').waitFor();
  // The pattern wants a digit where the X stands. This too is told, and the text stays as it is.
  await page.getByLabel('rg', { exact: true }).fill('12.345.678-X');
  await page.getByText('O texto não segue o formato do campo.').waitFor();
  const { cpf, rg } = await enviar();
  assert.deepEqual([cpf, rg], ['12345678000195', '12.345.678-X']);
});

test('the wheels reach a leap day from left to right, also when they pause on their way', async () => {
  const { page } = it;
  // Starts in 2021, which has no 29 February. Day and month are typed before the year, so the 29
  // must be remembered until 1992, a leap year, makes it possible.
  await formulario({ type: 'date', name: 'dia', label: 'Batismo', value: '2021-03-01', pickerFormat: 'DD-MM-YYYY' });
  await page.getByLabel('Batismo').click();
  await aberto('wheels-dialog');
  for (const [name, digits] of Object.entries({ Dia: '29', Mês: '02', Ano: '1992' })) {
    await page.getByRole('slider', { name }).focus();
    await page.keyboard.type(digits);
  }
  // As on a busy phone: the wheel comes to rest where nobody sent it, and reports that.
  await page
    .locator('ion-picker-column')
    .first()
    .evaluate((roda: HTMLElement & { setValue(value: string): void }) => roda.setValue('17'));
  await page.getByText('Confirmar').click();
  await fechada('wheels-dialog');
  // The 17 that the day's wheel reported by itself doesn't count; the typed 29 is sent.
  assert.equal((await enviar()).dia, '1992-02-29');
});

test('patterns and numbers lose nothing of what was stored, typed or pasted', async () => {
  const { page } = it;
  const padrao = (name: string, custom: string, mais: Partial<Campo> = {}): Campo => ({
    name,
    label: name,
    type: 'inputmask',
    mask: { type: 'custom', custom },
    ...mais,
  });
  // Two fields hold stored values and the others start empty. The stored "12.345.678-X" doesn't
  // fit its pattern and must still be sent unchanged.
  await formulario(
    padrao('ficha', '2099/9999', { value: '2024/0157' }),
    padrao('rg', '99.999.999-9', { value: '12.345.678-X' }),
    padrao('cpf', '999.999.999-99'),
    padrao('rol', '2099/9999', { inputType: 'number' }),
    padrao('peso', '99 kg'),
    { name: 'numero', label: 'numero', type: 'input', inputType: 'number' },
  );
  const campo = (name: string) => page.getByLabel(name, { exact: true });
  await campo('cpf').focus();
  // Inserts the text in one piece, as pasting does, with a blank in front. The pattern is full
  // afterwards, so the 9 typed at its start must push no digit out.
  await page.keyboard.insertText(' 111.222.333-44');
  await campo('cpf').press('Home');
  await page.keyboard.type('9');
  // The typed 20 counts as the pattern's own 20 and isn't doubled. Then 25 and 0031 fill the rest,
  // and the ninth digit finds no room: "2025/0031".
  await campo('rol').pressSequentially('202500319');
  await campo('peso').pressSequentially('71');
  await campo('peso').press('End');
  // After "71" the field reads "71 kg". Four presses take away the unit, its blank and the 1, so
  // the 2 that follows makes "72 kg".
  for (let i = 0; i < 4; i++) await campo('peso').press('Backspace');
  await page.keyboard.type('2');
  // The zeros in front survive because the value is sent as text, not as a number.
  await campo('numero').pressSequentially('00123');
  const { ficha, rg, cpf, rol, peso, numero } = await enviar();
  assert.deepEqual(
    [ficha, rg, cpf, rol, peso, numero],
    ['2024/0157', '12.345.678-X', '111.222.333-44', '2025/0031', '72 kg', '00123'],
  );
});

test('choices: one, several, on and off', async () => {
  const { page } = it;
  const areas = opcoes('Louvor', 'Cozinha', 'Ação social');
  // These options carry an `id` instead of a `value`, and the stored "2" is a text while the id is
  // a number. The option must be found all the same.
  await formulario(
    { name: 'sexo', type: 'select', label: 'Sexo', value: '2', options: [1, 2].map((id) => ({ id, label: `${id}o` })) },
    { name: 'areas', type: 'multiselect', label: 'Áreas', options: areas },
    { name: 'cpf', type: 'inputmask', label: 'CPF', mask: { type: 'custom', custom: '999.999.999-99' } },
    { name: 'batizado', type: 'checkbox', label: 'Batizado', value: '0' },
    { name: 'visita', type: 'checkbox', label: 'Visita', value: '0' },
  );
  await page.locator('ion-select .select-text').getByText('2o').waitFor();
  await page.getByLabel('Áreas').click();
  await page.getByRole('searchbox', { name: 'Filtrar' }).fill('nada');
  await page.getByText('Nenhum Registro Localizado').waitFor();
  // The filter ignores accents and capitals: "acao" finds "Ação social". The click below names no
  // option, so it works only if a single one is left.
  await page.getByRole('searchbox', { name: 'Filtrar' }).fill('acao');
  await page.getByRole('option').click();
  // Emptying the filter brings the whole list back, and the choice made under it remains.
  await page.getByRole('searchbox', { name: 'Filtrar' }).fill('');
  await page.getByRole('option', { name: 'Louvor' }).click();
  await page.getByText('Confirmar').click();
  await page.getByText('Ação social, Louvor').waitFor();
  await page.getByLabel('CPF').fill('11122233344');
  await page.getByText('Visita').click();
  const pessoa = await enviar();
  // The choices are sent as whole options, in the order in which they were made and not in that of
  // the list.
  assert.deepEqual(pessoa.areas, [areas[2], areas[0]]);
  // The untouched box sends its stored "0"; the one that was tapped sends true.
  assert.deepEqual([pessoa.sexo, pessoa.cpf, pessoa.batizado, pessoa.visita], ['2', '111.222.333-44', '0', true]);
});

test('blanks do not fill a required field', async () => {
  const { page } = it;
  await formulario({ name: 'cidade', type: 'textarea', label: 'Cidade', requirido: 1, value: '  ' });
  // Presses the button directly, since `enviar` would wait for a request that must not come.
  await page.locator('page-form-gerador ion-button[type=submit]').click();
  await page.getByText('Ok', { exact: true }).click();
  await page.getByText('Campo Obrigatório').waitFor();
});

test('a profession that the list lacks is added; a refused one stays in the panel', async () => {
  const { page, platform } = it;
  const muitas = opcoes(...Array.from({ length: 2000 }, (_, i) => `Profissão ${i + 1}`));
  await formulario({ name: 'profissao', type: 'profissaoselect', label: 'Profissão', options: muitas });
  await page.getByLabel('Profissão').click();
  // Of two thousand only those in sight are there.
  assert.ok((await page.getByRole('option').count()) < 40);
  const busca = page.getByRole('searchbox', { name: 'Filtrar' });
  // The search goes through two texts. The panel's field has to end with the second, which the
  // check after the refusal confirms.
  await busca.fill('Astronaut');
  await busca.fill('Astronauta');
  const painel = page.locator('search-list form');
  const nova = painel.getByLabel('Profissão');
  // The panel takes the searched text over as the new profession; pressing "Adicionar" earlier
  // would meet an empty field.
  await page.waitForFunction(() => document.querySelector<HTMLInputElement>('search-list form input')?.value);

  const operacao = '/cadastro/add-profissao';
  // The first attempt is refused: the message appears inside the panel and the typed profession
  // stays for a second try.
  platform.api.modos = [{ modo: 'recusar', caminho: operacao }];
  await painel.getByText('Adicionar', { exact: true }).click();
  await painel.getByText('Operação recusada pela demonstração').waitFor();
  assert.equal(await nova.inputValue(), 'Astronauta');
  platform.api.modos = [];
  const request = page.waitForRequest(`**${operacao}`);
  await painel.getByText('Adicionar', { exact: true }).click();
  assert.deepEqual((await request).postDataJSON(), { profissao: 'Astronauta', idInstituicao: 1 });
  await page.getByRole('option', { name: 'Astronauta' }).click();
  assert.equal((await enviar()).profissao.label, 'Astronauta');
});

test('where professions cannot be added, the Enter key adds none either', async () => {
  const { page } = it;
  const options = opcoes('Padeiro');
  // `configAdd: 1` is what keeps this list from being added to.
  await formulario({ name: 'profissao', type: 'profissaoselect', label: 'Profissão', options, configAdd: 1 });
  const sent: string[] = [];
  page.on('request', (request) => sent.push(request.url()));
  await page.getByLabel('Profissão').click();
  await page.getByRole('searchbox', { name: 'Filtrar' }).fill('Astronauta');
  const painel = page.locator('search-list form');
  // Enter in a field can submit its form without any button, so this way is tried as well.
  await painel.getByLabel('Profissão').press('Enter');
  await painel.getByText('Cancelar', { exact: true }).click();
  // The list can still be used after the panel is cancelled, and by then a request caused by Enter
  // would have been noted.
  await page.getByRole('option', { name: 'Padeiro' }).click();
  assert.deepEqual(
    sent.filter((url) => url.endsWith('add-profissao')),
    [],
  );
});
