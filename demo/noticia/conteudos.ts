// The articles' texts, by the name of their picture.

const p = (...paragrafos: string[]) => paragrafos.map((texto) => `<p>${texto}</p>`).join('');
/**
 * The braces around origem have no dollar sign, so this template leaves them as plain text, while
 * the picture and the caption are filled in at once. The address isn't known when this module
 * loads; artigo in noticia.ts puts it in for each request. The picture is named without its
 * extension, which is added here. The caption goes in unescaped, so a special character in it has
 * to be written as HTML. The alternative text is left empty, because the caption below already
 * describes the picture.
 */
const figura = (imagem: string, legenda: string) =>
  `<figure><img src="{origem}/legado/public/download/${imagem}.svg" alt="" width="240"><figcaption>${legenda}</figcaption></figure>`;
/**
 * Turns each argument into one list item, in the order given: three arguments make three items
 * inside a single list. The items are joined with an empty string, because an array placed
 * straight into a template would put commas between them. They go in as HTML, without escaping,
 * which is what lets the service times carry bold text. The result is a string like those of the
 * other helpers, so an article is put together with plain + signs, in reading order. Without
 * arguments it would still give an empty list element.
 */
const lista = (...itens: string[]) => `<ul>${itens.map((item) => `<li>${item}</li>`).join('')}</ul>`;

/** "{origem}" stands for the platform's own address. */
export const conteudos: Record<string, string> = {
  'cafe-boas-vindas':
    p(
      'Quem chegou há pouco costuma ter mais perguntas do que coragem de fazê-las. Por isso, uma vez por mês, trocamos as fileiras de cadeiras por uma mesa comprida e passamos a manhã conversando.',
      'Os pastores contam como a comunidade começou, os líderes apresentam os grupos de cada bairro e a dona Lourdes traz o bolo de fubá que já é parte da <a href="{origem}/portal/frontend/historia"><strong>nossa história</strong></a>.',
    ) +
    figura('grupo-cafe', 'No último café, dezoito pessoas encontraram um grupo perto de casa.') +
    '<h2>Para se programar</h2>' +
    lista(
      'Começamos às 9h e terminamos antes das 11h.',
      'As crianças têm uma sala só delas.',
      'Não é preciso trazer nada.',
    ),
  'musica-oficina': p(
    'Nunca segurou um violão? Melhor ainda. As turmas começam do primeiro acorde, com no máximo oito alunos, e a comunidade empresta o instrumento a quem não tem.',
    'As aulas são aos sábados, das 14h às 15h30. No fim do semestre, todos tocam juntos na celebração da noite: no ano passado, o aluno mais novo tinha sete anos e a mais velha, oitenta e um.',
  ),
  'batismo-mes':
    p(
      'A celebração será ao ar livre, logo depois do culto da manhã. Antes dela, há três encontros de preparação para conversar, sem pressa, sobre o que esse passo significa.',
    ) +
    '<blockquote>Esperei vinte anos para dizer sim. Agora conto os dias.</blockquote>' +
    p(
      "Quem conta é Antônio D'Ávila, que será batizado ao lado da neta. Ainda há tempo de se juntar a eles: fale com o líder do seu grupo.",
    ),
  'culto-domingo':
    p(
      'Às oito e meia o café já está passado e alguém afina o violão no fundo do salão. É assim que o domingo começa por aqui, e agora ele tem três horários para caber na vida de todo mundo.',
      'A mensagem é a mesma nas três celebrações. Neste mês, a série <em>Casa aberta</em> percorre as refeições de Jesus no Evangelho de Lucas e pergunta quem ainda falta à nossa mesa.',
    ) +
    '<blockquote>Ninguém precisa chegar pronto. Basta chegar.</blockquote><h2>Qual é o seu horário?</h2>' +
    lista(
      '<strong>9h:</strong> mais tranquilo, com o coral.',
      '<strong>11h:</strong> com programação para as crianças e intérprete de Libras.',
      '<strong>18h:</strong> com a banda dos jovens.',
    ) +
    figura('familia-domingo', 'A equipe de recepção espera por você no portão.') +
    p(
      `É a sua primeira vez? <a onclick="window.open('{origem}/fora/mapa/?q=Rua+da+Consolação', '_system', 'location=yes')">Veja como chegar</a> e procure alguém de crachá amarelo.`,
    ),
  'acampamento-familias':
    p(
      'O sinal do celular acaba dois quilômetros antes da porteira, e é ali que o acampamento começa. Serão três dias de trilha, rio gelado e histórias em volta do fogo.',
      'Há chalés para quem vai com bebês e gramado de sobra para as barracas. O ônibus sai da igreja na sexta, às 18h, e volta no domingo à tarde.',
    ) +
    figura('caminho-serra', 'A trilha do mirante leva quarenta minutos, no passo das crianças.') +
    '<h2>Na mochila</h2>' +
    lista('Agasalho e lanterna', 'Roupa de cama', 'Um jogo de tabuleiro para emprestar'),
  'festa-junina': p(
    'As bandeirinhas já estão sendo cortadas. Cada grupo cuida de uma barraca, e tudo o que entrar vai para a reforma da sala das crianças.',
    'A quadrilha começa às 19h e não exige ensaio, só boa vontade.',
  ),
  'criancas-semana': p(
    'Durante cinco tardes, o salão vira um grande pasto: uma ovelhinha se perdeu, e as crianças vão seguir as pistas até encontrá-la.',
    'Podem participar crianças de 4 a 11 anos. Avise a equipe sobre alergias, porque toda tarde termina em lanche.',
  ),
  'grupo-vila': p(
    'A sala dos Carvalho ficou pequena, e essa é a melhor notícia que um grupo pode dar. Metade da turma passa a se reunir a duas quadras do metrô, com lugar para mais dez pessoas.',
    'O encontro dura uma hora e meia: uma leitura, uma boa conversa, oração e pão de queijo.',
  ),
  'acao-alimento':
    p(
      'Cada cesta sustenta uma família de quatro pessoas por quinze dias. Faltam setenta para a meta do ano, e a despensa amanheceu quase vazia.',
    ) +
    '<h2>O que mais falta</h2>' +
    lista('Feijão e óleo', 'Leite em pó', 'Sabonete e creme dental') +
    p(
      'Deixe a sua doação nas caixas da entrada. As entregas saem no primeiro sábado do mês, e sempre cabe mais um na kombi.',
    ),
  'planta-horta': p(
    'Há um ano era um terreno de entulho. Hoje são doze canteiros de couve, alface e cheiro-verde, regados por vizinhos que antes mal se cumprimentavam.',
    'O mutirão é às terças, às 7h. Quem ajuda leva verdura para casa.',
  ),
  'oferta-brecho': p(
    'Aquele casaco parado no armário pode pagar uma semana de cursinho. Com as vendas do último semestre, seis jovens do bairro estudaram de graça.',
    'Recebemos peças limpas e em bom estado na secretaria, de terça a sábado.',
  ),
  'caminho-devocional':
    '<blockquote>Lâmpada para os meus pés é a tua palavra, e luz para o meu caminho. (Salmo 119)</blockquote>' +
    p(
      'Uma lamparina não mostra a estrada inteira. Mostra o próximo passo, e só depois que ele é dado mostra o seguinte.',
      'Gostaríamos de ver o ano todo de uma vez, com as curvas e a chegada. Mas quem anda à noite aprende que a pouca luz basta, desde que vá junto.',
      'Hoje, não tente resolver o caminho. Pergunte apenas qual é o próximo passo: um telefonema, um pedido de perdão, uma hora de descanso. E dê esse.',
    ),
  'oracao-luz': p(
    'Ao meio-dia ninguém repara numa vela. Quando falta energia, a casa toda se junta em volta dela.',
    'A esperança é assim: não precisa ser grande, precisa estar acesa. E não perde nada quando acende outra. Quem, perto de você, está no escuro hoje?',
  ),
  'biblia-ano':
    p(
      'Os peregrinos cantavam estes salmos na subida para Jerusalém. São curtos, porque foram feitos para quem está sem fôlego.',
    ) +
    lista('Segunda e terça: Salmos 120 a 124', 'Quarta e quinta: Salmos 125 a 129', 'Sexta e sábado: Salmos 130 a 134'),
  'musica-cantata': p('Quarenta vozes, um piano e entrada livre. As portas abrem às 19h.'),
  'oracao-vigilia': p('Uma noite de silêncio, canto e oração. Venha por uma hora ou fique até o café da manhã.'),
  'oracao-camino': p(
    'Apagaremos las lámparas y dejaremos que una sola vela encienda todas las demás.',
    'Llega unos minutos antes: en la puerta te espera la tuya.',
  ),
  'musica-camino': p('Empezamos desde el primer acorde. Si no tienes guitarra, te prestamos una.'),
  'caminho-camino': p('Es una caminata suave, de tres horas. Lleva agua, gorro y algo para el almuerzo.'),
  'cafe-camino': p('Nosotros ponemos el té y el pan amasado; tú, lo que quieras compartir.'),
};
