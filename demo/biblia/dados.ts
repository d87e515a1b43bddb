// A few chapters in wordings of our own. "{a|b|c}" is how each of the three versions says it; "#" starts a heading.

export const versoes = ['afc24de218ef6e38-01', 'acef2bc597c450a1-01', '1368c5774fbd64c0-01'];

/**
 * versiculos in biblia.ts reads these texts line by line, so their layout carries meaning. Each
 * line that is not a heading is one verse, numbered by its place: a line put in the middle
 * renumbers those after it. A heading needs a verse directly below it, and "#" must be the first
 * character of its line, as indentation would make it part of a verse. Inside braces the wordings
 * follow the order of versoes, and there must be one for each version. Chapters are looked up by
 * key, so gaps are fine: Salmos has 23, 117 and 133. An id must hold no dot, since the dot parts
 * book from chapter.
 */
export const livros: { id: string; name: string; capitulos: Record<number, string> }[] = [
  {
    id: 'GEN',
    name: 'Gênesis',
    capitulos: {
      1: `#A criação
{No princípio|Quando tudo começou,|No início} Deus {fez|formou|criou} o céu e a terra.
A terra não tinha forma nem vida; a escuridão cobria o abismo, e o sopro de Deus {pairava|voava|se movia} sobre as águas.
Deus disse: {Faça-se a luz|Que a luz apareça|Venha a luz}. E a luz se fez.
Deus viu como a luz era boa, e a {apartou|separou|distinguiu} da escuridão.
À luz deu o nome de dia; à escuridão, o de noite. Veio a tarde, veio a manhã: o primeiro dia.
#O segundo dia
Deus disse: Estenda-se {um firmamento|um teto|uma abóbada} no meio das águas, para separar umas das outras.
E assim se fez: ficaram águas por baixo e águas por cima.
A isso Deus chamou céu. Veio a tarde, veio a manhã: o segundo dia.`,
      2: `#O descanso
Assim ficaram {acabados|prontos|concluídos} o céu, a terra e tudo o que há neles.
No sétimo dia Deus tinha terminado a sua obra, e {repousou|parou para descansar|descansou}.
Abençoou aquele dia e o fez santo, porque nele descansou de tudo o que criara.`,
    },
  },
  {
    id: 'PSA',
    name: 'Salmos',
    capitulos: {
      23: `#O bom pastor
O Senhor é {o meu pastor|quem cuida de mim|meu pastor}: de nada sentirei falta.
Em {prados|campos|pastagens} verdes ele me deixa repousar, e me conduz até as águas mansas.
Devolve-me o ânimo e me leva por caminhos retos, por amor do seu nome.
Se eu atravessar o vale mais escuro, {mal nenhum temerei|não vou ter medo|nada temerei}, pois vais comigo; teu bastão e teu cajado me dão sossego.
Pões a mesa para mim à vista dos que me perseguem; perfumas a minha cabeça, e a minha taça transborda.
Bondade e amor {hão de seguir-me|vão me acompanhar|me seguirão} a vida inteira, e a casa do Senhor será a minha morada por longos dias.`,
      117: `{Louvai|Cantem para|Louvem} o Senhor, todas as nações; {celebrai-o|façam festa para ele|celebrem-no}, todos os povos.
Pois grande é o seu amor por nós, e a sua fidelidade não tem fim. Aleluia!`,
      133: `#A união dos irmãos
Como é bom, como é {suave|gostoso|agradável} ver os irmãos morando juntos!
É como óleo fino sobre a cabeça, que desce pela barba de Arão até a gola das suas vestes.
É como o orvalho do Hermom sobre as colinas de Sião: ali o Senhor manda a bênção, a vida sem fim.`,
    },
  },
  {
    id: 'JHN',
    name: 'João',
    capitulos: {
      1: `#A Palavra e a luz
{No princípio era o Verbo|Antes de tudo havia a Palavra|No início existia o Verbo}; estava junto de Deus, e era Deus.
Desde o começo estava junto de Deus.
Tudo veio a existir por seu intermédio, e nada do que existe surgiu de outro modo.
Ali estava a vida, e essa vida era a luz {dos homens|de toda a gente|da humanidade}.
A luz {resplandece|brilha|reluz} na escuridão, e a escuridão não a pôde apagar.`,
    },
  },
  {
    id: '1CO',
    name: '1 Coríntios',
    capitulos: {
      13: `#O amor
Se eu falar as línguas dos homens e dos anjos, e me faltar {a caridade|o amor|amor}, sou um bronze que ressoa.
Se eu conhecer todos os mistérios e tiver fé para mudar montes de lugar, sem amor nada sou.
Se eu repartir tudo o que tenho e entregar o próprio corpo, sem amor de nada me {aproveita|adianta|serve}.
O amor sabe esperar, o amor faz o bem; não tem inveja, não se exibe, não se enche de orgulho.`,
    },
  },
];
