import { TestBed } from '@angular/core/testing';
import { DomSanitizer } from '@angular/platform-browser';
import { SecurityContext } from '@angular/core';
import { UserProvider } from '../services/user';
import { Translator } from '../base/translator';
import { ConteudoPipe } from './conteudo';
import { DataPipe } from './data';
import { EnderecoPipe } from './endereco';
import { ImagemPipe } from './imagem';
import { MoedaPipe } from './moeda';
import { ResumoPipe } from './resumo';
import { TelefonePipe } from './telefone';
import { VideoFacebookPipe, VideoVimeoPipe } from './video';

describe('pipes', () => {
  const config = { currencySymbol: 'R$' };
  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        { provide: UserProvider, useValue: { loggedUser: { config } } },
        { provide: Translator, useValue: { instant: (key: string) => `<${key}>` } },
      ],
    });
  });
  const make = <T>(type: new () => T) => TestBed.runInInjectionContext(() => new type());
  const shown = (value: unknown, context: SecurityContext) =>
    TestBed.inject(DomSanitizer).sanitize(context, value as string);

  const rua = {
    logradouro: 'Rua A',
    numero: '1',
    bairro: 'Sé',
    cep: '01000-000',
    cidadeNome: 'São Paulo',
    estadoSigla: 'SP',
  };
  it.each([
    [rua, false, 'Rua A 1 - Sé - 01000-000, São Paulo - SP'],
    [{ ...rua, paisNome: 'BRASIL', formatado: 'x' }, false, 'Rua A 1 - Sé - 01000-000, São Paulo - SP'],
    [{ paisNome: 'CHILE', formatado: 'Calle 1, Santiago' }, false, 'Calle 1, Santiago'],
    [{ paisNome: 'CHILE', formatado: null, logradouro: 'Calle 1' }, false, 'Calle 1'],
    [{ complemento: 'Fundos' }, false, ' - Fundos'],
    [{ complemento: 'Fundos' }, 'true', '--'],
    [null, false, ''],
  ])('writes the address %o on one line', (endereco, hide, line) => {
    expect(make(EnderecoPipe).transform(endereco, hide)).toBe(line);
  });

  it.each([
    ['https://x.test/a.png', undefined, 'https://x.test/a.png'],
    ['data:image/png;base64,AA', undefined, 'data:image/png;base64,AA'],
    ['a.png', undefined, 'https://legado.test/public/download/a.png'],
    ['a.png', 'evento' as const, 'https://legado.test/backend/anexo/img?f=/a.png'],
    ['null', 'evento' as const, 'https://legado.test/public/img/not_found.png'],
    ['', 'contribua' as const, 'https://legado.test/public/img/placeholder-contribua.png'],
    [null, undefined, 'assets/imgs/placeholder.jpg'],
  ])('finds the picture %o (%o)', (path, kind, address) => {
    expect(make(ImagemPipe).transform(path, kind)).toBe(address);
  });

  it.each([
    ['R$', 1500, 'R$ 15,00'],
    ['R$', '1500', 'R$ 15,00'],
    ['R$', 25000000, 'R$ 250.000,00'],
    ['R$', 5, 'R$ 0,05'],
    ['R$', -123456, 'R$ -1.234,56'],
    ['CLP', 2500, 'CLP 2.500'],
    ['R$', null, ''],
  ])('writes %s %o as %s', (symbol, amount, text) => {
    config.currencySymbol = symbol;
    expect(make(MoedaPipe).transform(amount)).toBe(text);
  });

  it.each([
    ['11981001117', undefined, '+55 (11) 98100-1117'],
    ['(11)98100-1117', '+55', '+55 (11) 98100-1117'],
    ['2079460000', '+44', '+44 20 7946 0000'],
    ['x', '+33', '+33x'],
    ['', '+55', '<Não Informado>'],
  ])('writes the phone %o of %o as %s', async (numero, ddi, text) => {
    const pipe = make(TelefonePipe);
    await vi.waitFor(() => expect(pipe.transform(numero, ddi)).toBe(text), 10_000);
  });

  it('cleans markup and sends its links outside', () => {
    const markup =
      '<p style="color: red" onclick="x()">Oi <a href="https://a.test"><b>lá</b></a><script>x()</script></p>';
    const html = (mode: 'html' | 'htmlSemTratarLink', text = markup) =>
      shown(make(ConteudoPipe).transform(text, mode), SecurityContext.HTML);
    expect(html('html')).toBe(
      '<p style="color: red">Oi <a href="https://a.test" target="_blank" rel="noopener">lá</a></p>',
    );
    expect(html('htmlSemTratarLink')).toContain('<a href="https://a.test"><b>lá</b></a>');
    expect(html('html', '<a href="javascript:x()">a</a><iframe src="javascript:x()"></iframe>')).toBe('<a>a</a>');
    expect(html('htmlSemTratarLink', '<a href="//a.test"><img src="//a.test/b"></a>')).toBe(
      '<a href="https://a.test"><img src="https://a.test/b"></a>',
    );
    expect(html('html', '<map><area href="https://a.test" target="_top"></map>')).toContain('target="_blank"');
    expect(html('html', '<p>a</p><style>* { display: none }</style>')).toBe('<p>a</p>');
    expect(shown(make(ConteudoPipe).transform('a\nb', 'layout'), SecurityContext.HTML)).toBe('a<br>b');
  });

  const cleaned = (markup: string) =>
    Object.assign(document.createElement('div'), {
      innerHTML: shown(make(ConteudoPipe).transform(markup, 'html'), SecurityContext.HTML),
    });

  it('leaves no frame in a member’s text, whose links still open outside', () => {
    const frames = '<iframe src="https://a.test"></iframe><embed src="https://a.test"><object data="https://a.test">';
    expect(
      shown(make(ConteudoPipe).transform(`<a href="https://a.test">a</a>${frames}`, 'membro'), SecurityContext.HTML),
    ).toBe('<a href="https://a.test" target="_blank" rel="noopener">a</a>');
  });

  it('keeps a linked poster, and no formula’s link', () => {
    const poster = '<img src="https://a.test/b" alt="Inscrição">';
    expect(cleaned(`<a href="https://a.test" onclick="x()"><b>${poster}</b></a>`).innerHTML).toBe(
      `<a href="https://a.test" target="_blank" rel="noopener"><b>${poster}</b></a>`,
    );
    expect(cleaned('<math href="https://a.test"><mi href="https://a.test">x</mi></math>').innerHTML).toBe(
      '<math><mi>x</mi></math>',
    );
  });

  it.each([
    ['https://youtube.test/embed/1', true],
    ['//www.youtube.com/embed/1', true],
    ['https://player.test/video/1', true],
    ['https://rede.test/plugins/video.php?href=a', true],
    ['https://player.test/video/../entrar', false],
    ['https://player.test.outro.test/video/1', false],
    ['https://outro.test/?https://player.test/video/1', false],
  ])('lets the frame of %s into a message: %o', (src, shows) => {
    for (const modo of ['html', 'htmlSemTratarLink'] as const) {
      const message = make(ConteudoPipe).transform(`<iframe src="${src}"></iframe>`, modo, 'players');
      expect(shown(message, SecurityContext.HTML)!.includes('<iframe')).toBe(shows);
    }
  });

  it.each([
    [`window.open('https://b.test/', '_system', 'location=yes')`, 'https://b.test/'],
    [`cordova.InAppBrowser.open('https://b.test/','_system')`, 'https://b.test/'],
    [`window.open('https://b.test/', '_self')`, 'https://a.test/'],
  ])('a link with the script %s leads to %s', (onclick, address) => {
    const page = cleaned(`<a href="https://a.test/" onclick="${onclick}">a</a>`);
    expect(page.innerHTML).toBe(`<a href="${address}" target="_blank" rel="noopener">a</a>`);
  });

  it('shows nothing of a page of frames', () => {
    expect(cleaned('<frameset><frame src="https://a.test"></frameset>').innerHTML).toBe('');
  });

  it('leaves no form control in markup', () => {
    const controls = '<input type="password"><textarea></textarea><select><option></select><button>Entrar</button>';
    expect(cleaned(`<form action="https://a.test"><p>Senha</p>${controls}</form>`).innerHTML).toBe(
      '<p>Senha</p>Entrar',
    );
  });

  it('takes "//host" for a web address', () => {
    const page = cleaned('<a href="//a.test/b">a</a><iframe src="//a.test/c"></iframe>');
    expect([page.querySelector('a')!.href, page.querySelector('iframe')!.src]).toEqual([
      'https://a.test/b',
      'https://a.test/c',
    ]);
  });

  it.each([
    ['https://a.test/video', true],
    [`${location.origin}/anexo.html`, false],
    [location.origin.toUpperCase().replace('//', '//a.test@'), false],
  ])('puts the frame of %s in a sandbox of our choice; with its origin: %o', (src, origin) => {
    const frame = cleaned(`<iframe src="${src}" sandbox="allow-top-navigation"></iframe>`).querySelector('iframe')!;
    expect(frame.getAttribute('sandbox')).not.toContain('top-navigation');
    expect(/same-origin|escape/.test(frame.getAttribute('sandbox')!)).toBe(origin);
  });

  it('gives frames http(s) addresses only', () => {
    expect(make(VideoVimeoPipe).transform('https://videos.test/12')).toBe('https://player.test/video/12');
    expect(make(VideoVimeoPipe).transform('https://outro.test/12')).toBe('https://outro.test/12');
    for (const unsafe of ['javascript:x()', 'http://outro.test/12', 'http://outro.test/?https://videos.test/12'])
      expect(make(VideoVimeoPipe).transform(unsafe)).toBe('');
    expect(make(ConteudoPipe).transform('javascript:x()', 'resourceUrl')).toBe('');
    expect(make(VideoFacebookPipe).transform('https://rede.test/v?a=1&b')).toContain(
      'https://rede.test/plugins/video.php?href=https%3A%2F%2Frede.test%2Fv%3Fa%3D1%26b&appId=1&',
    );
  });

  it('shortens texts past the limit, and formats dates', () => {
    expect(make(ResumoPipe).transform('1234567890')).toBe('1234567890');
    expect(make(ResumoPipe).transform('12345678901')).toBe('1234567890...');
    expect(make(DataPipe).transform('2021-03-15', 'DD/MM/YYYY Y')).toBe('15/03/2021 2021');
    expect(make(DataPipe).transform('', 'L')).toBe('');
    expect(make(DataPipe).transform('0000-00-00 00:00:00', 'L')).toBe('');
  });
});
