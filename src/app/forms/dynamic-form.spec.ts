import { TestBed } from '@angular/core/testing';
import { Validators } from '@angular/forms';
import { Events } from '../base/events';
import { Screen } from '../screen/screen';
import type { Campo } from '../services/campo';
import { DynamicFormComponent } from './dynamic-form';

const required = { name: 'required', validator: Validators.required };
const alert = vi.fn().mockResolvedValue(undefined);
const open = vi.fn();

async function form(fields: Campo[]) {
  TestBed.configureTestingModule({ providers: [{ provide: Screen, useValue: { alert, open } }] });
  const fixture = TestBed.createComponent(DynamicFormComponent);
  fixture.componentRef.setInput('fields', fields);
  const sent: Record<string, unknown>[] = [];
  fixture.componentInstance.submit.subscribe((values) => sent.push(values));
  await fixture.whenStable();
  const page = fixture.nativeElement as HTMLElement;
  const submit = async () => {
    page.querySelector('form')!.dispatchEvent(new Event('submit', { bubbles: true, cancelable: true }));
    await fixture.whenStable();
  };
  return { it: fixture.componentInstance, fixture, page, submit, sent };
}

describe('the dynamic form', () => {
  beforeEach(() => {
    vi.clearAllMocks();
    Element.prototype.scrollIntoView = vi.fn();
  });

  it.each([
    ['Ana Souza', true],
    [' Ana', true],
    ['Ana', false],
    ['Ana ', false],
    ['Ana  Souza', false],
    ['', false],
  ])('takes the name %o: %o', async (value, taken) => {
    const { submit, sent } = await form([{ name: 'nome', type: 'input', value }]);
    await submit();
    expect(sent).toEqual(taken ? [{ nome: value }] : []);
    expect(alert).toHaveBeenCalledTimes(taken ? 0 : 1);
  });

  it('shows the messages of every broken rule after a failed submit, and sends nothing', async () => {
    const limit = { name: 'maxlength', validator: Validators.maxLength(3) };
    const { page, submit, sent, it } = await form([
      { name: 'cidade', type: 'input', label: 'Cidade', validations: [required] },
      { name: 'sigla', type: 'input', value: 'longa', tamanho: 3, validations: [limit] },
      { name: 'fim', type: 'button' },
    ]);
    expect(page.querySelectorAll('[role=alert]')).toHaveLength(0);
    await submit();
    const messages = [...page.querySelectorAll('[role=alert]')].map((message) => message.textContent);
    expect(messages).toEqual(['Campo Obrigatório', 'Campo deve conter no máximo 3 caracteres']);
    expect(sent).toEqual([]);
    it.form.setValue({ cidade: 'Santos', sigla: 'SP' });
    await submit();
    expect(sent).toEqual([{ cidade: 'Santos', sigla: 'SP' }]);
  });

  it('answers a submit from outside without a word, also after its button refused the name', async () => {
    const { it, sent, page, submit } = await form([{ name: 'nome', type: 'input', validations: [required] }]);
    const events = TestBed.inject(Events);
    await submit();
    expect(await events.publish('contribua:submitPasso1')[0]).toBe(false);
    expect(page.querySelectorAll('[role=alert]')).toHaveLength(0);
    it.form.setValue({ nome: 'Ana' });
    await submit();
    expect(await events.publish('contribua:submitPasso1')[0]).toBe(true);
    expect(sent).toEqual([{ nome: 'Ana' }]);
    expect(alert).toHaveBeenCalledTimes(2);
  });

  it('starts with patterns and addresses written out, and passes over what it does not know', async () => {
    const { it } = await form([
      { name: 'cpf', type: 'inputmask', value: '11122233344', mask: { type: 'custom', custom: '999.999.999-99' } },
      { name: 'casa', type: 'endereco', value: { logradouro: 'Rua Augusta', numero: '10', cidadeNome: 'São Paulo' } },
      { name: 'fora', type: 'endereco', value: { paisNome: 'CHILE', formatado: 'Calle Londres 65' } },
      { name: 'nova', type: 'holograma' as 'input', value: 1 },
      { name: '', type: 'divider', label: 'Fim' },
    ]);
    expect(it.value).toEqual({ cpf: '111.222.333-44', casa: 'Rua Augusta 10, São Paulo', fora: '', nova: 1 });
  });

  it('sends no date that was never given, but tells of one that was cleared', async () => {
    const { it, submit, sent } = await form([
      { name: 'batismo', type: 'date' },
      { name: 'casamento', type: 'date', value: '' },
      { name: 'conversao', type: 'date', value: '2021-03-01' },
    ]);
    it.form.patchValue({ conversao: null });
    await submit();
    expect(sent).toStrictEqual([{ conversao: null }]);
  });

  it('takes the address that the address page gives, and keeps the old one when it gives none', async () => {
    const field: Campo = { name: 'endereco', type: 'endereco', label: 'Endereço', value: { logradouro: 'Rua A' } };
    const { it, page } = await form([field]);
    const nova = { logradouro: 'Rua B', numero: '2' };
    for (const [result, value, line] of [
      [undefined, { logradouro: 'Rua A' }, 'Rua A'],
      [nova, nova, 'Rua B 2'],
    ] as const) {
      open.mockResolvedValueOnce(result);
      page.querySelector<HTMLElement>('ion-textarea')!.click();
      await vi.waitFor(() => expect(it.value['endereco']).toBe(line));
      expect(field.value).toEqual(value);
    }
    expect(open).toHaveBeenCalledWith('PessoaEditEnderecoPage', {
      endereco: { logradouro: 'Rua A' },
      fromForm: true,
      semSalvar: true,
    });
  });
});
