import type { ItemLayout } from '../../services/aplicativo';
import { cabecalho, chaveDoDia, destino, getBackground, removeParam, semConvite } from './regras';

describe('the home screen', () => {
  const item = (mais: Partial<ItemLayout>) => ({ tipo_botao: '1', label: 'Item', ...mais });

  it.each<[Partial<ItemLayout>, ReturnType<typeof destino>]>([
    // Giving and follow-up come before whatever the target says.
    [{ target_url: 'ContribuaPage', target: '_blank' }, { para: 'contribua' }],
    [{ target_url: 'AcompanhamentoPage', target: 'internal' }, { para: 'acompanhamento' }],
    [
      { target_url: 'https://a.org', target: '_system' },
      { para: 'fora', url: 'https://a.org', target: '_system' },
    ],
    [{ target_url: '', target: '_system' }, undefined],
    [
      { target_url: 'NoticiaPage', target: 'internal', target_url_params: 'não é JSON' },
      { para: 'pagina', nome: 'NoticiaPage', params: { titulo: 'Item' } },
    ],
    [
      { target_url: 'GrupoPage', target: 'internal', target_url_params: '{"tipo":"1"}' },
      { para: 'nome', nome: 'GrupoPage', params: { tipo: '1' } },
    ],
    [
      { target_url: 'GrupoPage', target: 'internal', target_url_params: 'null' },
      { para: 'nome', nome: 'GrupoPage', params: null },
    ],
    [
      { target_url: 'GrupoPage', target: 'internal', target_url_params: '' },
      { para: 'nome', nome: 'GrupoPage', params: null },
    ],
    [{ target_url: 'GrupoPage', target: 'internal', target_url_params: '{tipo}' }, undefined],
    [
      { target: 'internal_noticia', noticia: { id: '7' } },
      { para: 'pagina', nome: 'NoticiaDetalhesPage', params: { id: '7' } },
    ],
    [
      { target: 'internal_categoria', categorias_selecionadas: ['1', 2] },
      { para: 'pagina', nome: 'NoticiaPage', params: { categorias: ['1', 2], titulo: 'Item' } },
    ],
    [
      { target: '_zanthe', target_url: 'https://a.org' },
      { para: 'pagina', nome: 'HtmlEmbedPage', params: { link: { nome: 'Item', url: 'https://a.org' } } },
    ],
    [{ target: 'outro', target_url: 'GrupoPage' }, undefined],
  ])('leads from %o to %o', (mais, lugar) => expect(destino(item(mais))).toEqual(lugar));

  it.each([
    [0, 1, undefined],
    ['0', 2, 'abas'],
    [1, 1, 'acoes-por-aba'],
    ['2', 2, 'acoes'],
    [undefined, 0, 'abas'],
  ])('with the code %o and %o tabs has the header %o', (tipo_barra_acao, tabs, tipo) =>
    expect(cabecalho({ tipo_barra_acao, tabs: Array(tabs).fill({ label: 'Aba' }) })).toBe(tipo),
  );

  it('draws a gradient, alone or over a picture whose name cannot break out', () => {
    const tab = { label: 'Aba', degrade_inicio: 'red', degrade_fim: 'blue', image: 'a".png' };
    expect(getBackground({ ...tab, background: '1' })).toBe('linear-gradient(red, blue)');
    expect(getBackground({ ...tab, background: 2 })).toContain('url("https://legado.test/public/download/a%22.png")');
    expect(getBackground({ ...tab, background: 2, image: 'meu%20fundo.svg' })).toContain('/meu%20fundo.svg"');
    for (const background of [0, 4]) expect(getBackground({ ...tab, background })).toBe('');
  });

  it('asks once a day for an update of the record, by the local date', () => {
    expect(chaveDoDia(new Date(2026, 0, 5, 23, 59))).toBe('atualizar2026-1-5');
  });

  it.each([
    ['t', 'https://a.org/', 'https://a.org/'],
    ['t', 'https://a.org/?t=1&tt=2&t=3', 'https://a.org/?tt=2'],
    ['t', 'https://a.org/?t=1', 'https://a.org/?'],
  ])('removes the parameter %o from %o', (name, url, rest) => expect(removeParam(name, url)).toBe(rest));

  it.each([
    ['https://a.org/?t=abc&c=1', 'https://a.org/'],
    ['https://a.org/?x=2&t=abc&c=1', 'https://a.org/?x=2'],
    ['https://a.org/?t=', undefined],
    ['https://a.org/', undefined],
    // Other parameters that end in "t" keep nobody reloading.
    ['https://a.org/?start=1', undefined],
  ])('goes on from the sign-up link %o at %o', (url, rest) => expect(semConvite(url)).toBe(rest));
});
