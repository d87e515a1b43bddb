import { memberCode } from './member-code';

describe('memberCode', () => {
  it.each([
    [`{"C":12,"N":"João D'Ávila","I":1}`, { idPessoa: 12, idInstituicao: 1, busca: 12 }],
    [`{'C':'15','N':'Irene'}`, { idPessoa: '15', busca: '15' }],
    ['57', { idPessoa: undefined, busca: '57', value: 57 }],
    [`{'X':1}`, { idPessoa: undefined, busca: '{"X":1}' }],
    ['{"C":0}', { idPessoa: undefined, busca: '{"C":0}' }],
    ['{"C":{"a":1}}', { idPessoa: undefined, busca: '{"C":{"a":1}}' }],
  ])('reads %s', (text, code) => expect(memberCode(text)).toMatchObject(code));

  it.each(['', 'null', 'Culto-1', 'https://exemplo.org'])('cannot read "%s"', (text) =>
    expect(memberCode(text)).toBeUndefined(),
  );
});
