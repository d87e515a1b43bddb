// The hymnals. Their verses are our own, and the hymns share them.

const estrofes = [
  [
    'Quando a manhã desperta o campo',
    'e o sol se estende sobre o chão,',
    'eu abro a porta e ergo o canto:',
    'é teu, Senhor, meu coração.',
  ],
  [
    'Se a estrada é longa e o passo é lento,',
    'se a noite tarda a clarear,',
    'tu és abrigo contra o vento,',
    'és quem me ensina a caminhar.',
  ],
  [
    'Reparte o pão em nossa mesa,',
    'faz de estranhos um só lar;',
    'mantém em nós a chama acesa',
    'até o dia de voltar.',
  ],
  [
    'O rio corre para o mar,',
    'a ave busca o seu beiral;',
    'e eu só consigo descansar',
    'no teu amor, que é sem igual.',
  ],
  [
    'Semente humilde, em terra boa,',
    'a tua voz em mim brotou;',
    'por isso a minha vida entoa',
    'o bem que a tua mão plantou.',
  ],
];
const refrao = ['Cantai, cantai, ó povo seu:', 'a luz do dia amanheceu!'];
const canto =
  '<p class="ql-align-center">Cuando amanece en la montaña<br>y se despierta la ciudad,<br>tu luz, Señor, nos acompaña.</p>';

/**
 * A line break separates titles just as a bar does, so no line ends with a bar, which would add an
 * empty title. Commas are safe inside a title.
 */
const titulos = `Quando a Manhã Desperta|Abrigo Contra o Vento|O Pão em Nossa Mesa|Como o Rio Corre|Semente Humilde
Água Viva|Alegria do Caminho|Ao Cair da Tarde|Barco Seguro|Bênção da Colheita|Cântico de Gratidão|Casa de Portas Abertas
Chama Acesa|Estrela-d'Alva|Firme Esperança|Fonte de Paz|Graça Sobre Graça|Juntos na Jornada|Luz no Vale|Mãos que Servem
Noite de Belém|Novo Amanhecer|Pastor Fiel|Perto de Ti|Sal da Terra
Vinde, Povos de Todas as Línguas e de Todos os Cantos da Terra, Cantar ao Senhor|Voz no Deserto`.split(/[|\n]/);
/**
 * Both null and an empty string occur as a missing author, so readers have to cope with either.
 */
const autores = ['Helena Vasconcelos', 'Coral Vida Nova', null, "Tomás D'Ávila", ''];

/** Some lyrics were written in the platform's editor, others typed as bare lines. */
function letra(numero: number) {
  // Three stanzas in a row, wrapping round the five, with the chorus put in second place. For 3
  // they are the fourth, fifth and first, so 'Como o Rio Corre' opens with the river's stanza.
  const partes = [0, 1, 2].map((i) => estrofes[(numero + i) % estrofes.length]!).toSpliced(1, 0, refrao);
  // Odd numbers give bare lines and even ones the editor's paragraphs. The number is the title's
  // position from 0, so the hymn with id 1 has paragraphs.
  if (numero % 2) return partes.map((linhas) => linhas.join('<br>')).join('<br><br>');
  // A chorus line is recognised by its text, so a stanza must not repeat one word for word.
  const verso = (linha: string) =>
    refrao.includes(linha) ? `<p class="ql-indent-1"><em>${linha}</em></p>` : `<p>${linha}</p>`;
  return partes.map((linhas) => linhas.map(verso).join('')).join('<p><br></p>');
}

/**
 * The second hymnal's ids start at 101, clear of the 27 titles of the first. Authors repeat every
 * five hymns: the eighth takes position 7 % 5 = 2, which is null.
 */
export const criarHinos = () => [
  ...titulos.map((titulo, i) => ({
    id: i + 1,
    idSede: 1,
    titulo,
    autor: autores[i % autores.length],
    letra: letra(i),
  })),
  ...['Camino de Luz', 'Cuando Amanece'].map((titulo, i) => ({
    id: 101 + i,
    idSede: 2,
    titulo,
    autor: null,
    letra: canto,
  })),
];
