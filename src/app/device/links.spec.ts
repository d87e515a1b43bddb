import { outsideAddress, webAddress } from './links';

it.each(['www.igreja.com.br', 'igreja.org/sala?a=1#b', 'Igreja.org:8443/a.pdf', 'missão.org.br'])(
  'opens %s by https',
  (address) => expect(outsideAddress(` ${address} `)).toBe(`https://${address}`),
);

it.each([
  'javascript:alert(1)',
  'javascript:a.bc/1',
  'java\nscript:a.bc',
  'data:text/html,a.bc',
  'intent://a.bc',
  'com.outro.app://abrir',
  'igreja.org:80@outro.test',
  'ana@igreja.org',
  '/api/a.bc',
  '../a.bc',
  'boletim.pdf',
  'fotos.zip',
  'em breve',
  '',
  null,
])('does not open %o', (address) => expect(outsideAddress(address)).toBe(''));

it('completes no address that nobody typed', () => expect(webAddress('igreja.org/a.png')).toBe(''));
