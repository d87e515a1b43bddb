// Countries, states, cities, postcodes and areas, and the places that the maps service knows.
import type { Estado } from '../../src/app/services/endereco.ts';
import type { Opcao } from '../../src/app/services/pessoa.ts';
import { tabela } from '../tabelas.ts';

/** The platform's country ids by two-letter code. */
export const paises: Record<string, number> = {
  ...{ AE: 2, AO: 9, AR: 11, AU: 14, BE: 20, BO: 26, BR: 27, CA: 33, CH: 38, CL: 41, CN: 43, CO: 44, CV: 48, DE: 52 },
  ...{ EC: 58, ES: 62, FR: 69, GB: 71, GW: 86, IE: 94, IL: 95, IT: 100, JP: 103, KR: 113, LU: 123, MX: 144, MZ: 146 },
  ...{ NL: 151, NZ: 157, PE: 161, PT: 170, PY: 172, SE: 182, UY: 214, US: 230, VE: 218, ZA: 233 },
};

/**
 * A row of any of the tables below, with all columns as text. That keeps the leading zero of a
 * postcode such as 01302001, and it is why mapa.ts converts latitude and longitude before it
 * calculates. The ten columns are the width of the table of places; postcodes use six, and states
 * between three and twelve, depending on their cities. The type does not show this, so the
 * compiler will not notice a column that is missing. An empty value still needs its bar, as in the
 * row of Ouro Preto, or the columns after it would shift.
 */
type Linha = [string, string, string, string, string, string, string, string, string, string];

/** Abbreviation and name of each state of Brazil, and its cities, the capital first. */
const brasil = tabela<Linha>(`
AC|Acre|Rio Branco|Cruzeiro do Sul
AL|Alagoas|Maceió|Arapiraca
AM|Amazonas|Manaus|Parintins
AP|Amapá|Macapá|Santana
BA|Bahia|Salvador|Feira de Santana|Ilhéus|Vitória da Conquista
CE|Ceará|Fortaleza|Juazeiro do Norte|Sobral
DF|Distrito Federal|Brasília
ES|Espírito Santo|Vitória|Vila Velha|Serra
GO|Goiás|Goiânia|Anápolis
MA|Maranhão|São Luís|Imperatriz
MG|Minas Gerais|Belo Horizonte|Contagem|Juiz de Fora|Ouro Preto|Uberlândia
MS|Mato Grosso do Sul|Campo Grande|Dourados
MT|Mato Grosso|Cuiabá|Rondonópolis
PA|Pará|Belém|Santarém
PB|Paraíba|João Pessoa|Campina Grande
PE|Pernambuco|Recife|Caruaru|Olinda|Petrolina
PI|Piauí|Teresina|Parnaíba
PR|Paraná|Curitiba|Foz do Iguaçu|Londrina|Maringá
RJ|Rio de Janeiro|Rio de Janeiro|Niterói|Nova Iguaçu|Petrópolis
RN|Rio Grande do Norte|Natal|Mossoró
RO|Rondônia|Porto Velho|Ji-Paraná
RR|Roraima|Boa Vista
RS|Rio Grande do Sul|Porto Alegre|Caxias do Sul|Gramado|Pelotas
SC|Santa Catarina|Florianópolis|Blumenau|Joinville
SE|Sergipe|Aracaju
SP|São Paulo|São Paulo|Campinas|Guarulhos|Osasco|Ribeirão Preto|Santo André|Santos|São Bernardo do Campo|São José dos Campos|Sorocaba
TO|Tocantins|Palmas|Araguaína`);

/**
 * The id is the position in the table, counted from 1: Acre is 1, São Paulo 26 and Tocantins 27.
 * The ids of the cities are built on it, so a row inserted or moved changes the ids of the states
 * after it and of all their cities, and addresses already kept with the old ids would point
 * elsewhere. The postcode table refers to states by abbreviation, so it is not affected by the
 * order.
 */
export const estados: Estado[] = brasil.map(([uf, nome], i) => ({ id: i + 1, nome, uf }));

/** The capital of state 26 is city 2601. */
export function cidadesDoEstado(idEstado: number): Opcao[] {
  // The first two columns are the abbreviation and the name, so the cities start at the third. For
  // state 26 the second city, Campinas, gets 2600 + 1 + 1 = 2602. An id outside the table, such as
  // 0 or 28, gives an empty list instead of an error. The scheme has room for a hundred cities per
  // state: the next one of state 26 would be 2701, which is already Palmas. New cities belong at
  // the end of a row, since the ids of those behind them would change, and the names must be
  // spelled as in the postcode table, which is matched against them.
  const cidades = brasil[idEstado - 1]?.slice(2) ?? [];
  return cidades.map((nome, i) => ({ id: idEstado * 100 + i + 1, nome }));
}

/** Postcode, street type, street, district, state, city; a town with one postcode for all its streets names none. */
export const ceps = tabela<Linha>(`
01302001|Rua|da Consolação|Consolação|SP|São Paulo
01304001|Rua|Augusta|Consolação|SP|São Paulo
01307002|Rua|Frei Caneca|Consolação|SP|São Paulo
01310100|Avenida|Paulista|Bela Vista|SP|São Paulo
01321000|Rua|Bela Vista|Bela Vista|SP|São Paulo
01414001|Rua|Haddock Lobo|Cerqueira César|SP|São Paulo
01419101|Alameda|Santos|Jardim Paulista|SP|São Paulo
01420001|Rua|das Acácias|Jardim Paulista|SP|São Paulo
01426001|Rua|Oscar Freire|Cerqueira César|SP|São Paulo
04007001|Rua|Tutoia|Paraíso|SP|São Paulo
04010100|Rua|Domingos de Morais|Vila Mariana|SP|São Paulo
04101300|Rua|Vergueiro|Vila Mariana|SP|São Paulo
05406050|Rua|Teodoro Sampaio|Pinheiros|SP|São Paulo
05407002|Rua|Cardeal Arcoverde|Pinheiros|SP|São Paulo
05422000|Rua|dos Pinheiros|Pinheiros|SP|São Paulo
13010041|Rua|Barão de Jaguara|Centro|SP|Campinas
11055001|Avenida|Conselheiro Nébias|Boqueirão|SP|Santos
20520054|Rua|Conde de Bonfim|Tijuca|RJ|Rio de Janeiro
22011001|Rua|Barata Ribeiro|Copacabana|RJ|Rio de Janeiro
22270000|Rua|Voluntários da Pátria|Botafogo|RJ|Rio de Janeiro
24020125|Rua|da Conceição|Centro|RJ|Niterói
25685330|Rua|do Imperador|Centro|RJ|Petrópolis
30130009|Avenida|Afonso Pena|Centro|MG|Belo Horizonte
35400000||||MG|Ouro Preto
40020210|Rua|Chile|Centro|BA|Salvador
50030230|Rua|do Bom Jesus|Recife|PE|Recife
53120010|Rua|do Amparo|Carmo|PE|Olinda
60165121|Avenida|Beira Mar|Meireles|CE|Fortaleza
66010020|Avenida|Presidente Vargas|Campina|PA|Belém
69010060|Avenida|Eduardo Ribeiro|Centro|AM|Manaus
70040010|Quadra|SBS Quadra 1|Asa Sul|DF|Brasília
80020310|Rua|XV de Novembro|Centro|PR|Curitiba
88010400|Rua|Felipe Schmidt|Centro|SC|Florianópolis
90010150|Rua|dos Andradas|Centro Histórico|RS|Porto Alegre
95670000||||RS|Gramado`);

/** The areas of each institution. */
export const regioes: Record<string, Opcao[]> = {
  1: [
    { id: 1, nome: 'São Paulo' },
    { id: 2, nome: 'Rio de Janeiro' },
    { id: 3, nome: 'Interior e litoral' },
    { id: 4, nome: 'Famílias no exterior' },
  ],
  2: [
    { id: 5, nome: 'Santiago Centro' },
    { id: 6, nome: 'Providencia y Las Condes' },
  ],
};

/** Places of the world: country, street, number, district, city, state, its short name, postcode, latitude, longitude. */
export const lugares = tabela<Linha>(`
AR|Avenida Corrientes|1543|San Nicolás|Buenos Aires|Buenos Aires|CABA|C1042|-34.6043|-58.3879
AR|Calle San Martín|780|Centro|Rosario|Santa Fe|SF|S2000|-32.9442|-60.6405
AO|Rua Rainha Ginga|74|Ingombota|Luanda|Luanda|LUA||-8.8138|13.2323
BO|Avenida Arce|2132|Sopocachi|La Paz|La Paz|L||-16.5097|-68.1261
CA|Queen Street West|317|Downtown|Toronto|Ontario|ON|M5V 2A4|43.6497|-79.3921
CH|Bahnhofstrasse|45|Altstadt|Zürich|Zürich|ZH|8001|47.3717|8.5386
CL|Avenida Providencia|1208|Providencia|Santiago|Región Metropolitana|RM|7500571|-33.4273|-70.6187
CL|Avenida Apoquindo|4501|Las Condes|Santiago|Región Metropolitana|RM|7580125|-33.4146|-70.5837
CL|Calle Londres|65|Santiago Centro|Santiago|Región Metropolitana|RM|8330091|-33.4451|-70.6483
CL|Calle Esmeralda|940|Cerro Alegre|Valparaíso|Valparaíso|VS|2340000|-33.0404|-71.6269
CO|Carrera Séptima|32-16|Santa Fe|Bogotá|Bogotá|DC|110311|4.6177|-74.0677
DE|Friedrichstraße|112|Mitte|Berlin|Berlin|BE|10117|52.5253|13.3877
ES|Calle de Alcalá|45|Salamanca|Madrid|Comunidad de Madrid|MD|28014|40.4187|-3.6955
ES|Carrer de Mallorca|401|Eixample|Barcelona|Catalunya|CT|08013|41.4036|2.1744
FR|Rue de Rivoli|99|1er Arrondissement|Paris|Île-de-France|IDF|75001|48.8625|2.3364
FR|Rue de la République|12|Presqu’île|Lyon|Auvergne-Rhône-Alpes|ARA|69001|45.7672|4.8361
GB|Baker Street|221B|Marylebone|London|England|ENG|NW1 6XE|51.5238|-0.1586
GB|Baker Street|64|Marylebone|London|England|ENG|W1U 7GB|51.5189|-0.1561
GB|Abbey Road|3|St John’s Wood|London|England|ENG|NW8 9AY|51.532|-0.1779
GB|Deansgate|150|City Centre|Manchester|England|ENG|M3 3EH|53.4803|-2.2487
GB|Royal Mile|180|Old Town|Edinburgh|Scotland|SCT|EH1 1QS|55.9502|-3.1885
IE|Grafton Street|78|Dublin 2|Dublin|Leinster|L|D02 K8P0|53.3419|-6.26
IT|Via del Corso|126|Colonna|Roma|Lazio|LZ|00186|41.9008|12.4803
IT|Via Monte Napoleone|8|Centro Storico|Milano|Lombardia|LO|20121|45.4684|9.1955
JP|Chuo-dori|4-6-16|Ginza|Chuo|Tokyo|13|104-0061|35.6717|139.765
LU|Rue Philippe II|22|Ville Haute|Luxembourg|Luxembourg|L|2340|49.611|6.129
MX|Avenida Álvaro Obregón|99|Roma Norte|Ciudad de México|Ciudad de México|CDMX|06700|19.4187|-99.1607
PE|Avenida Larco|812|Miraflores|Lima|Lima|LMA|15074|-12.126|-77.0296
PT|Rua Augusta|24|Baixa|Lisboa|Lisboa|LI|1100-053|38.7095|-9.1371
PT|Avenida da Liberdade|180|Santo António|Lisboa|Lisboa|LI|1250-146|38.7197|-9.1456
PT|Rua de Santa Catarina|312|Bolhão|Porto|Porto|PO|4000-443|41.1494|-8.6064
PT|Rua Ferreira Borges|59|Baixa|Coimbra|Coimbra|CO|3000-180|40.2089|-8.4291
PY|Calle Palma|468|La Encarnación|Asunción|Asunción|ASU|1209|-25.2817|-57.6359
US|Broadway|1681|Manhattan|New York|New York|NY|10019|40.7624|-73.9832
US|Lincoln Road|420|Miami Beach|Miami-Dade County|Florida|FL|33139|25.7907|-80.1322
US|Congress Avenue|1100|Downtown|Austin|Texas|TX|78701|30.2747|-97.7404
US|Moody Street|214|Waltham|Middlesex County|Massachusetts|MA|02453|42.3722|-71.2372
UY|Avenida 18 de Julio|1360|Centro|Montevideo|Montevideo|MO|11200|-34.9058|-56.1851`);
