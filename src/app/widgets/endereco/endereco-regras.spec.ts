import type { Endereco } from '../../services/endereco';
import { editado, enderecoDoCep, tipoEndereco } from './endereco-regras';

describe('the editor of addresses', () => {
  const paises = [
    { id: 27, nome: 'BRASIL' },
    { id: 2, nome: 'EMIRADOS' },
  ];
  const antes = { id: 7, idPais: 27, cep: '01420-001', logradouro: 'Rua A', estadoSigla: 'RJ', cidadeNome: 'Niterói' };

  it.each([
    [null, 'nacional'],
    ['27', 'nacional'],
    ['2', 'simples'],
    [41, 'lugar'],
  ])('takes an address of country %o for %s', (idPais, tipo) => expect(tipoEndereco(idPais)).toBe(tipo));

  it('saves a national address as its fields stand', () => {
    const campos = {
      idPais: '27',
      cep: 'NW1 6XE',
      idEstado: null,
      estadoSigla: 'SP',
      idCidade: null,
      cidadeNome: 'Campinas',
    };
    expect(editado(antes, campos, paises)).toEqual({
      ...campos,
      idEndereco: 7,
      caixaPostal: '01420-001',
      paisNome: 'BRASIL',
      estadoNome: null,
      formatado: null,
    });
  });

  it.each<[Endereco, string]>([
    [{ logradouro: 'L', numero: '1', cidadeNome: 'C', estadoNome: 'E' }, 'L, 1, C - E - EMIRADOS'],
    [{ complemento: 'K', logradouro: 'L', bairro: '', cep: '48800' }, 'K, L, 48800 - EMIRADOS'],
    [{}, ' - EMIRADOS'],
  ])('writes the plain address %o on one line', (campos, formatado) => {
    expect(editado(antes, { ...campos, idPais: 2 }, paises)).toMatchObject({
      formatado,
      idEndereco: 7,
      idCidade: null,
    });
  });

  it('takes everything from a picked place, and nothing from the address before', () => {
    const parte = (type: string, long: string, short = long) => ({ types: [type, 'political'], long, short });
    const lugar = {
      address: 'Baker Street 221B, London',
      latitude: 51.5,
      longitude: -0.1,
      parts: [
        parte('street_number', '221B'),
        parte('sublocality_level_1', 'Marylebone'),
        parte('locality', 'London'),
        parte('administrative_area_level_1', 'England', 'ENG'),
        parte('political', 'Europe'),
      ],
    };
    expect(editado({ ...antes, idEndereco: 7 }, { idPais: 71, logradouro: 'Rua A' }, paises, lugar)).toEqual({
      id: 7,
      idEndereco: 7,
      idPais: 71,
      logradouro: null,
      numero: '221B',
      complemento: null,
      bairro: 'London',
      cep: null,
      paisNome: null,
      idEstado: null,
      estadoNome: 'England',
      estadoSigla: 'EN',
      idCidade: null,
      cidadeNome: null,
      idRegiao: null,
      latitude: 51.5,
      longitude: -0.1,
      formatado: 'Baker Street 221B, London',
      enderecoGoogle: 'Baker Street 221B, London',
      latlong: false,
    });
  });

  it.each([
    ['Rua', 'Augusta', 'Rua Augusta'],
    ['', null, ''],
  ])('names the street %s %s of a postcode', (tp_logradouro, logradouro, rua) => {
    const cep = {
      tp_logradouro,
      logradouro,
      idPais: '27',
      estado_id: '26',
      uf: 'SP',
      cidade_id: '2601',
      cidade: 'Santos',
    };
    expect(enderecoDoCep(cep)).toMatchObject({ logradouro: rua, bairro: '', idPais: 27, idEstado: 26, idCidade: 2601 });
  });
});
