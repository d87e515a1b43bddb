// The congregations of the first institution's network: they are in its directory, but have no people of their own.
import type { Setor } from '../../src/app/services/multiigreja.ts';
import { ceps } from '../endereco/dados.ts';
import type { InstituicaoDemo } from '../instituicao/dados.ts';

/**
 * A directory entry: the fields it shares with an institution, plus its district and its own
 * presentation, where null means there is none.
 */
export interface IgrejaDemo extends Pick<InstituicaoDemo, 'id' | 'idSede' | 'nome' | 'contato' | 'endereco' | 'links'> {
  idSetor?: number;
  logo: string | null;
  imagem: string | null;
  sobre: string | null;
}

/**
 * Ids follow the position, from 1 to 5, and setorDe returns these numbers directly, so the order
 * must not change.
 */
export const setores: Setor[] = [
  'Capital paulista',
  'Sudeste',
  'Norte e Nordeste',
  'Sul e Centro-Oeste',
  'Exterior',
].map((setor, i) => ({ idInstituicaoSetor: i + 1, setor }));

/**
 * The city is tested before the state, or the capital would fall into 2 with the rest of SP.
 * States not listed get 3. District 5 is never returned here: it is set by hand below.
 */
function setorDe(uf: string, cidade: string) {
  if (cidade === 'São Paulo') return 1;
  if (['SP', 'RJ', 'MG'].includes(uf)) return 2;
  return ['DF', 'PR', 'SC', 'RS'].includes(uf) ? 4 : 3;
}

/**
 * The rows of ceps after the first ten are compared with the row just before, and one that repeats
 * its district and city is dropped. Only neighbouring repeats are caught, so ceps must keep them
 * together.
 */
export function criarCongregacoes(): IgrejaDemo[] {
  // One for each district.
  const lugares = ceps
    .slice(10)
    .filter(([, , , bairro, , cidade], i) => `${bairro}${cidade}` !== `${ceps[i + 9]![3]}${ceps[i + 9]![5]}`);
  // The position i varies the data and leaves some fields empty on purpose of variety: i = 4 gives
  // id 105, street number 268, no picture and no landline. Ids from 151 are taken below, so at
  // most 50 places fit.
  const noBrasil = lugares.map(([cep, tipo, rua, bairro, uf, cidade], i): IgrejaDemo => {
    // Names the congregation after its district, or after the city when the district is empty or
    // just "Centro".
    const lugar = bairro && bairro !== 'Centro' ? bairro : cidade;
    return {
      id: 101 + i,
      idSede: 1,
      idSetor: setorDe(uf, cidade),
      nome: `Vida Nova ${lugar}`,
      logo: 'logo-vida-nova.svg',
      imagem: i % 5 === 4 ? null : `igreja-${i}.svg`,
      sobre: `<p>Nossa congregação em <strong>${lugar}</strong> se reúne aos domingos, às 10h e às 18h. Venha nos visitar!</p>`,
      contato: {
        email: `igreja${101 + i}@vidanova.example`,
        telCelular: `(11)99000-${2000 + i}`,
        ddiTelCelular: i % 2 ? null : '+55',
        telResidencial: i % 3 ? null : `(11)3000-${2000 + i}`,
      },
      endereco: {
        ...(rua && { logradouro: `${tipo} ${rua}`, numero: String(120 + 37 * i), bairro }),
        cep: `${cep.slice(0, 5)}-${cep.slice(5)}`,
        cidadeNome: cidade,
        estadoSigla: uf,
        // Only those in the capital have been put on the map.
        ...(cidade === 'São Paulo' && { latitude: `-23.5${8 - i}10`, longitude: `-46.6${4 + i}20` }),
      },
      links:
        i % 4 === 1
          ? []
          : [
              {
                nome: 'Cultos ao vivo',
                subtitulo: 'Domingo, às 10h',
                imagem: 'culto-ao-vivo.svg',
                url: 'https://vidanova.example/ao-vivo',
                target: '_blank',
              },
              { nome: 'Site da comunidade', url: 'https://vidanova.example' },
            ],
    };
  });
  // Both entries below spread this object, so they share the same empty links array.
  const simples = { idSede: 1, logo: null, imagem: null, sobre: null, links: [] };
  return [
    ...noBrasil,
    {
      ...simples,
      id: 151,
      idSetor: 5,
      nome: 'Vida Nova Lisboa',
      contato: {
        telCelular: '912 000 151',
        ddiTelCelular: '+351',
        telResidencial: '21 000 0151',
        ddiTelResidencial: '+351',
      },
      endereco: { paisNome: 'PORTUGAL', cidadeNome: 'Lisboa', formatado: 'Rua Augusta 24, Lisboa, Portugal' },
    },
    {
      ...simples,
      id: 152,
      nome: "Ponto de Pregação Olho d'Água das Comunidades Ribeirinhas do Alto Rio Negro",
      contato: {},
      endereco: {},
    },
  ];
}
