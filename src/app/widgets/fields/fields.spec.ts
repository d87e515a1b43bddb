import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, type ValidatorFn, Validators } from '@angular/forms';
import { getCountries, getCountryCallingCode } from 'libphonenumber-js/min';
import { ConfigProvider } from '../../services/config';
import { objectMask, paises } from '../../services/telefones';
import { calendarDay } from '../../base/dates';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../components';
import { mascara, phoneDigits, rewrite } from './mask';

const show = vi.fn();
const toast = vi.fn();
let currency = 'R$';

@Component({ imports: [ComponentsModule], template: '' })
class Form {
  control = new FormControl<unknown>(null);
}

/** Shows one field on a control that holds the value; `type` fills in its input as a person does. */
async function field(template: string, value: unknown, validators: ValidatorFn[] = []) {
  TestBed.configureTestingModule({
    providers: [
      { provide: Screen, useValue: { show, toast } },
      {
        provide: ConfigProvider,
        useValue: { getDateFormat: () => 'DD/MM/YYYY', getCurrencySymbol: () => ({ currency }) },
      },
    ],
  });
  TestBed.overrideTemplate(Form, template);
  const fixture = TestBed.createComponent(Form);
  const control = new FormControl(value, validators);
  fixture.componentInstance.control = control;
  await fixture.whenStable();
  const page = fixture.nativeElement as HTMLElement;
  const type = async (text: string) => {
    const input = page.querySelector('ion-input')!;
    input.value = text;
    input.dispatchEvent(new Event('ionInput', { bubbles: true }));
    await fixture.whenStable();
    return input.value;
  };
  const click = async () => {
    page.querySelector('button')!.click();
    await fixture.whenStable();
    return page.querySelector('button')!.textContent;
  };
  return { control, page, type, click };
}

describe('the form fields', () => {
  it.each([
    ['2021-03-01', '2021-03-01'],
    ['2021-03-01 23:59:59', '2021-03-01'],
    ['2021-03-01T22:00:00', '2021-03-01'],
    ['2021-03-01T22:00:00-03:00', '2021-03-02'],
    ['2021-02-31', null],
    ['0000-00-00', null],
    ['01/03/2021', null],
    ['12', null],
    ['Invalid date', null],
    ['', null],
    [null, null],
  ])('reads the day of %o as %o', (value, day) => expect(calendarDay(value)).toBe(day));

  it.each([
    ['<date-field [formControl]="control" />', '2021-03-01 00:00:00', '2021-03-01', '01/03/2021'],
    ['<date-field [formControl]="control" displayFormat="MM/YYYY" />', '2021-03-01', '2021-03-01', '03/2021'],
    ['<date-field [formControl]="control" />', 'Invalid date', null, ''],
    ['<time-field [formControl]="control" />', '0930', '09:30', '09:30'],
    ['<time-field [formControl]="control" />', '19:30:00', '19:30', '19:30'],
    ['<time-field [formControl]="control" />', 930, '09:30', '09:30'],
    ['<time-field [formControl]="control" />', '2025-08-07 19:45:00', '19:45', '19:45'],
    ['<time-field [formControl]="control" />', '2025-08-07', null, ''],
    ['<time-field [formControl]="control" />', '2530', null, ''],
  ])('%s makes of %o the value %o, without the person having changed it', async (template, start, value, text) => {
    const { control, page } = await field(template, start);
    expect([control.value, control.dirty, page.querySelector('button')!.textContent]).toEqual([value, false, text]);
  });

  it('clears a date that may be empty unless it is required, and keeps it when the dialog is cancelled', async () => {
    const template = '<date-field [formControl]="control" clearable />';
    const { control, click } = await field(template, '2021-03-01');
    show.mockResolvedValueOnce(undefined);
    expect(await click()).toBe('01/03/2021');
    show.mockResolvedValueOnce('');
    expect(await click()).toBe('');
    expect(control.value).toBeNull();
    expect(show.mock.lastCall![1]).toMatchObject({ limpar: true });
    TestBed.resetTestingModule();
    await (await field(template, null, [Validators.required])).click();
    expect(show.mock.lastCall![1]).toMatchObject({ limpar: false });
    TestBed.resetTestingModule();
    await (await field('<date-field [formControl]="control" />', '2021-03-01')).click();
    expect(show.mock.lastCall![1]).toMatchObject({ limpar: false });
  });

  it.each([
    ['R$', '1.234,567', 1234567, '12.345,67'],
    ['R$', '0,0', null, ''],
    ['R$', '5', 5, '0,05'],
    ['CLP', '2.5000', 25000, '25.000'],
    ['R$', '123.456.789.012,345', 12345678901234, '123.456.789.012,34'],
  ])('takes an amount in %s typed as %s for %o', async (symbol, typed, cents, text) => {
    currency = symbol;
    const { control, type } = await field('<money-field [formControl]="control" />', '1500');
    expect(control.value).toBe(1500);
    expect(await type(typed)).toBe(text);
    expect(control.value).toBe(cents);
  });

  it.each([
    ['+55', '11981001117', '(11)98100-1117'],
    ['+55', '1130001000', '(11)3000-1000'],
    ['+44', '2079460000', '20-7946-0000'],
    ['+44', '+442079460000', '20-7946-0000'],
    ['+1', '(212)555 0100', '(212)555-0100'],
    ['+1', '212555010099', '212555010099'],
    ['+33', '123456789', '123456789'],
    ['', '123456789', '123456789'],
  ])('writes the number %s %s as %s', async (ddi, number, text) => {
    const { control, type } = await field(`<phone-field ddi="${ddi}" [formControl]="control" />`, number);
    expect([control.value, control.dirty]).toEqual([text, false]);
    expect(await type(number)).toBe(text);
  });

  it.each([
    ['3333-4444 r. 21', '3333-4444 r. 21'],
    ['+1 305 555 1234', '+1 305 555 1234'],
    ['recado com a mãe', 'recado com a mãe'],
    ['3333-4444', '33334444'],
    ['011987654321', '011987654321'],
  ])('leaves the stored phone %o as it came, without a word', async (stored, digits) => {
    toast.mockClear();
    const { control } = await field('<phone-field ddi="+55" [formControl]="control" />', stored);
    expect([control.value, phoneDigits(control), toast.mock.calls]).toEqual([stored, digits, []]);
  });

  it.each([
    ['+55 11 98765-4321', '(11)98765-4321', undefined],
    ['(+55) 11 98765-4321', '(11)98765-4321', undefined],
    ['+34 612 345 678', '+34 612 345 678', 'O texto não segue o formato do campo.'],
    ['011 98765-4321', '011 98765-4321', 'Limite máximo de dígitos atingido.'],
  ])('takes the pasted phone %o as %o', async (pasted, value, told) => {
    toast.mockClear();
    const { control, type } = await field('<phone-field ddi="+55" [formControl]="control" />', null);
    expect([await type(pasted), control.value, toast.mock.lastCall?.[0]]).toEqual([value, value, told]);
  });

  it.each([
    ['2099/9999', '2024/0157', '2024/0157'],
    ['2099/9999', '20240157', '2024/0157'],
    ['2099/9999', '240157', '2024/0157'],
    ['2099/9999', '20', '20'],
    ['99/0001-99', '12000145', '12/0001-45'],
    ['99/0001-99', '1/0001-45', '14/0001-5'],
    ['99.999.999-X', '12345678', '12.345.678-X'],
    ['(99)9999-9999|(99)99999-9999', '11981001117', '(11)98100-1117'],
  ])('lays into %s the text %s as %s, once and for all', (pattern, text, laid) => {
    expect([mascara(text, pattern), mascara(laid, pattern)]).toEqual([laid, laid]);
  });

  it('offers every country with its dialling code, and a pattern for nearly all', () => {
    // Tristan da Cunha has no flag.
    const countries = getCountries().filter((country) => country !== 'TA');
    const codes = countries.map((country) => [country.toLowerCase(), `+${getCountryCallingCode(country)}`]);
    expect(paises).toMatchObject(Object.fromEntries(codes));
    expect(Object.keys(objectMask)).toHaveLength(230);
  });

  it.each([
    ['a digit typed in the middle', '(115|)98100-111', '(99)99999-9999', '(11)5|9810-0111'],
    ['a digit deleted in the middle', '01|02-001', '99999-999', '01|020-01'],
    ['a hyphen deleted', '01302|001', '99999-999', '01302|-001'],
    ['the last digit typed', '013020|', '99999-999', '01302-0|'],
  ])('keeps the cursor after %s', (_, typed, pattern, laid) => {
    const box = document.createElement('ion-input');
    const input = document.body.appendChild(box).appendChild(document.createElement('input'));
    input.value = typed.replace('|', '');
    input.focus();
    input.setSelectionRange(typed.indexOf('|'), typed.indexOf('|'));
    rewrite(box, mascara(input.value, pattern));
    const cursor = input.selectionStart!;
    expect(`${input.value.slice(0, cursor)}|${input.value.slice(cursor)}`).toBe(laid);
  });
});
