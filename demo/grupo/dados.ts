// The groups, ministries and classes of the two institutions, with their network, people and meetings.
import type { Endereco } from '../../src/app/services/endereco.ts';
import { dia } from '../datas.ts';
import { criarPessoas, type PessoaDemo } from '../pessoa/dados.ts';
import { incluir, proximoId, tabela } from '../tabelas.ts';
import {
  cargos,
  funcoes,
  type GrupoDemo,
  gruposTipos,
  type Horario,
  type Ocupante,
  type Participante,
  type Rede,
  type ReuniaoDemo,
  type Vinculo,
} from './tipos.ts';

/** Institution, kind, name, the node above, who is in charge. */
const redes = tabela(`
1|1|Rede São Paulo||Renata
1|1|Área Central|Rede São Paulo|Marcos
1|1|Setor Consolação|Área Central|Cláudio
1|1|Setor Jardins|Área Central|Alexandre
1|1|Área Sul e Oeste|Rede São Paulo|Antônio
1|1|Setor Pinheiros|Área Sul e Oeste|Marcos
1|1|Setor Vila Mariana|Área Sul e Oeste|Gustavo
1|1|Setor Santo Amaro|Área Sul e Oeste|
1|1|Rede Rio e exterior||Renata
1|1|Setor Zona Sul|Rede Rio e exterior|Sérgio
1|2|Ministérios||Renata
1|2|Domingo|Ministérios|Marcos
1|2|Durante a semana|Ministérios|Vera
1|3|Escola Bíblica||Renata
1|3|Crianças e adolescentes|Escola Bíblica|Marcos
1|3|Jovens e adultos|Escola Bíblica|Cláudio
2|1|Red Santiago||Matías
2|1|Sector Oriente|Red Santiago|Catalina
2|2|Servicios||Catalina
2|3|Escuela Dominical||Catalina`);

/**
 * Name, type, node, place, weekly time (weekday, start, end, every how many days), members (the leader first, then the
 * helper), visitors, the most people it takes. The first has id 1. People go by their first names.
 */
const grupos = tabela(`
Casais da Consolação|Casais|Setor Consolação|augusta|4 2000 2130 7|Marcos Patrícia Beatriz Rafael João Camila Gustavo Isabela Samuel Raquel Natália Felipe|Henrique Priscila Wagner|20
Jovens de Pinheiros|Jovens|Setor Pinheiros|pinheiros|7 1800 2000 7|Marcos Lucas Thiago Paulo Bruno Pedro Lorena|Priscila
Café e Oração|Famílias|Setor Jardins|haddock|3 0700 0800 7|Cristina Sônia Débora Renata Vera|Vanessa Lúcia
Novos Começos|Famílias|Setor Consolação|caneca|5 1930 2100 14|Cláudio Thiago Otávio|Wagner Lúcia Henrique
Vila Mariana|Famílias|Setor Vila Mariana|vergueiro|6 2000 2200 7|Gustavo Isabela Fernanda Alice|Vanessa Caio
Casa dos D'Ávila|Casais|Setor Consolação|augusta|6 2000 2130 14|João Camila Samuel Raquel||4
Bela Vista|Famílias|Setor Consolação|paulista|4 1930 2100 7|Renata Cláudio Thiago Lucas
Sempre Verdes|Melhor idade|Setor Jardins|freire|3 1500 1630 7|Sônia Otávio Rosa Antônio Vera
Famílias do Paraíso, da Aclimação e de quem mais quiser chegar|Famílias|Setor Vila Mariana|tutoia|1 1700 1900 30|Samuel Raquel Fernanda
Universitários da Paulista|Universitários|Setor Jardins|paulista|2|Thiago Lucas
Copacabana|Famílias|Setor Zona Sul|copacabana|5 2000 2130 7|Sérgio Adriana Irene Bruno Larissa Juliana Ricardo
Casais de Botafogo|Casais|Setor Zona Sul|botafogo|7 1900 2100 14|Leonardo Tatiane Ricardo Juliana
Brasileiros em Londres|Famílias|Rede Rio e exterior|londres|1 1600 1800 7|Emily George Omar Layla
Semente|Jovens|Setor Pinheiros|||Paulo
Louvor|Celebração|Domingo|sede|5 1930 2130 7|Marcos Lucas Isabela Thiago Camila Lorena
Recepção|Cuidado|Domingo|sede|1 0830 0900 7|Patrícia Beatriz Rosa Samuel Renata
Som e Imagem|Apoio|Domingo|sede|1 0800 0900 7|Felipe Pedro Gustavo
Ação Social|Cuidado|Durante a semana|caneca|7 0900 1200 14|Vera Débora Antônio Natália
Intercessão|Cuidado|Durante a semana|sede|3 0630 0730 7|Renata Irene Sônia Rosa
Visitação|Cuidado|Durante a semana|sede|4 1400 1700 7|Otávio Rosa Cristina
Comunicação|Apoio|Durante a semana|paulista|2 2000 2100 14|Raquel Thiago
Teatro|Celebração|Domingo|sede|7 1500 1700 7|Camila Helena Miguel Heitor
Dança|Celebração|Domingo|sede|7 1000 1130 7|Isabela Larissa Valentina
Cozinha|Apoio|Domingo|sede|1 1100 1300 30|Débora Antônio
Estacionamento|Apoio|Domingo|sede|1 0830 0930 7|Alexandre Rafael
Missões|Cuidado|Durante a semana|||Cláudio Omar Emily
Cordeirinhos|Infantil|Crianças e adolescentes|sede|1 0930 1045 7|Marcos Patrícia Davi Júlia Alice Sofia Enzo Manuela Valentina Larissa Noah Oliver Heitor|Caio
Conexão|Adolescentes|Crianças e adolescentes|sede|1 0930 1045 7|Natália Lucas Helena Miguel Pedro Bruno Lorena
Fundamentos da Fé|Adultos|Jovens e adultos|sede|1 0930 1045 7|Cláudio Renata Rafael Paulo Gustavo|Henrique Priscila
Panorama Bíblico|Adultos|Jovens e adultos|sede|3 2000 2130 7|Antônio Vera Otávio
Célula Providencia|Famílias|Sector Oriente|providencia|4 2000 2130 7|Matías Valentina Emilia Catalina|Benjamín
Célula Centro|Famílias|Red Santiago|santiago|6 1930 2100 7|Catalina Benjamín
Alabanza|Celebração|Servicios|providencia|7 1700 1900 7|Matías Catalina
Semillitas|Infantil|Escuela Dominical|santiago|1 1000 1100 7|Valentina Catalina Emilia Benjamín`);

/**
 * The city part of an address, which brasil spreads between the country and the street fields.
 */
const sp = { idEstado: 26, estadoSigla: 'SP', idCidade: 2601, cidadeNome: 'São Paulo', idRegiao: 1 };
const rj = { idEstado: 19, estadoSigla: 'RJ', idCidade: 1901, cidadeNome: 'Rio de Janeiro', idRegiao: 2 };
/**
 * Carries no region, because the two Chilean places below lie in different ones and pass theirs to
 * fora.
 */
const chile = { idPais: 41, paisNome: 'CHILE' };

/**
 * Reads street, number, district, postcode, latitude, longitude and an optional complement, in
 * that order. The default applies when the seventh part is absent: the line of augusta ends in
 * 'Apto 71', while that of sede stops at the longitude and gets null. Coordinates stay text.
 */
function brasil(cidade: Endereco, linha: string): Endereco {
  const [logradouro, numero, bairro, cep, latitude, longitude, complemento = null] = linha.split('|');
  return {
    idPais: 27,
    paisNome: 'BRASIL',
    ...cidade,
    logradouro,
    numero,
    bairro,
    cep,
    latitude,
    longitude,
    complemento,
  };
}

/**
 * A foreign address is kept as one formatted text instead of separate street fields. It contains
 * commas, which is why the parts are divided by a bar.
 */
function fora(pais: Endereco, idRegiao: number, linha: string): Endereco {
  const [formatado, latitude, longitude] = linha.split('|');
  return { ...pais, idRegiao, formatado, latitude, longitude };
}

/**
 * The keys are the words used in the place column of the groups table. A key missing here would
 * raise no error there: the group would just get an address with nothing but an id.
 */
const lugares: Record<string, Endereco> = {
  sede: brasil(sp, 'Rua da Consolação|2400|Consolação|01302-001|-23.5560|-46.6600'),
  augusta: brasil(sp, 'Rua Augusta|1508|Consolação|01304-001|-23.5565|-46.6582|Apto 71'),
  pinheiros: brasil(sp, 'Rua dos Pinheiros|498|Pinheiros|05422-000|-23.5655|-46.6815'),
  haddock: brasil(sp, 'Rua Haddock Lobo|595|Cerqueira César|01414-001|-23.5585|-46.6630'),
  caneca: brasil(sp, 'Rua Frei Caneca|1212|Consolação|01307-002|-23.5575|-46.6565|Fundos'),
  vergueiro: brasil(sp, 'Rua Vergueiro|3185|Vila Mariana|04101-300|-23.5885|-46.6340'),
  paulista: brasil(sp, 'Avenida Paulista|900|Bela Vista|01310-100|-23.5655|-46.6515|Sala 3'),
  freire: brasil(sp, 'Rua Oscar Freire|379|Cerqueira César|01426-001|-23.5655|-46.6655'),
  tutoia: brasil(sp, 'Rua Tutoia|320|Paraíso|04007-001|-23.5745|-46.6520'),
  copacabana: brasil(rj, 'Rua Barata Ribeiro|210|Copacabana|22011-001|-22.9655|-43.1805'),
  botafogo: brasil(rj, 'Rua Voluntários da Pátria|45|Botafogo|22270-000|-22.9510|-43.1835'),
  londres: fora(
    { idPais: 71, paisNome: 'REINO UNIDO' },
    4,
    '64 Baker Street, London W1U 7GB, United Kingdom|51.5189|-0.1561',
  ),
  providencia: fora(chile, 6, 'Avenida Providencia 1208, Providencia, Santiago, Chile|-33.4273|-70.6187'),
  santiago: fora(chile, 5, 'Calle Londres 65, Santiago, Chile|-33.4451|-70.6483'),
};

const temas = [
  'A alegria de servir',
  'Perdão em casa',
  'O bom samaritano',
  'Gratidão',
  'Oração que persevera',
  'Hospitalidade',
  'Fé e trabalho',
];

/**
 * Returns HTML, not plain text, with the theme as its heading.
 */
const pauta = (tema: string) =>
  `<h2>${tema}</h2><p><strong>Quebra-gelo:</strong> qual foi a melhor notícia da sua semana?</p>` +
  '<ol><li>Louvor e oração</li><li>Leitura: Lucas 10.25-37</li><li>Conversa: quem é o meu próximo?</li><li>Avisos e lanche</li></ol>';

/**
 * Builds the tables in order of dependence: people first, since the rows name them, then the
 * network, then each group with its members, visitors, role holders, times and meetings. Groups
 * take their institution and kind from their network node.
 */
export function criarGrupos() {
  const pessoas = criarPessoas();
  // Turns first names into people of one institution, keeping the order written, on which the
  // leader and helper depend. Splitting an empty text yields one empty piece, which the filter
  // drops, so no names give an empty list. A name that matches nobody leaves an undefined entry,
  // and reading its id later throws.
  const chamadas = (idInstituicao: number, nomes = '') =>
    nomes
      .split(' ')
      .filter(Boolean)
      .map((nome) => pessoas.find((uma) => uma.idInstituicao === idInstituicao && uma.apelido === nome)!);
  // The group types are cloned so that changes made to the data don't reach the shared constant. A
  // node's id is its row position plus one, and its parent is found by name: 'Área Central' names
  // 'Rede São Paulo' at index 0, so idPai is 1. A top node finds nothing, and -1 + 1 gives 0,
  // which becomes null.
  const dados = {
    grupos: [] as GrupoDemo[],
    gruposTipos: structuredClone(gruposTipos),
    redes: redes.map(([instituicao, tipo, nome, pai, responsaveis], i): Rede => ({
      id: i + 1,
      idInstituicao: Number(instituicao),
      tipo: Number(tipo),
      nome: nome!,
      idPai: redes.findIndex((linha) => linha[2] === pai) + 1 || null,
      responsaveis: ids(chamadas(Number(instituicao), responsaveis)),
    })),
    gruposParticipantes: [] as Participante[],
    gruposVisitantes: [] as Vinculo[],
    gruposOcupantes: [] as Ocupante[],
    gruposHorarios: [] as Horario[],
    /** Requests to join that await an answer. */
    gruposSolicitacoes: [] as Vinculo[],
    reunioes: [] as ReuniaoDemo[],
  };

  for (const [nome, nomeDoTipo, nomeDaRede, lugar, horario, nomes, nomesDeFora, limite] of grupos) {
    // The search goes by name alone, across both institutions, so node names must be unique in the
    // whole network table.
    const rede = dados.redes.find((uma) => uma.nome === nomeDaRede)!;
    const { idInstituicao, tipo } = rede;
    const membros = chamadas(idInstituicao, nomes);
    const visitantes = chamadas(idInstituicao, nomesDeFora);
    // The first name in the row leads. A row without members would break here, as the contact
    // details below are read from the leader.
    const lider = membros[0]!;
    // The id is taken before the row exists because the creation date, cycle, e-mail and address
    // id are computed from it. The rows below use it too, so incluir has to give the group this
    // same id, and nothing may be added to dados.grupos in between.
    const idGrupo = proximoId(dados.grupos);
    // For group 1, of kind 1 and with a place, the cycle is 1 % 3 + 1 = 2, the e-mail is filled
    // because the id is odd, and the address id is 5001. A group without a place gets neither
    // cycle nor mobile number. An absent limit turns into NaN and then null, which means no limit.
    incluir(dados.grupos, {
      idInstituicao,
      nome: nome!,
      tipo,
      idGrupoTipo: gruposTipos.find((um) => um.nome === nomeDoTipo)!.id,
      idStatus: 1,
      dataCriacao: dia(-idGrupo * 9, -3),
      limitePessoas: Number(limite) || null,
      idGrupoHierarquia: rede.id,
      idGrupoCiclo: tipo === 1 && lugar ? (idGrupo % 3) + 1 : null,
      telCelular: (lugar && lider.contato.telCelular) || null,
      ddiTelCelular: lider.contato.ddiTelCelular ?? null,
      telResidencial: lider.contato.telResidencial ?? null,
      ddiTelResidencial: null,
      email: idGrupo % 2 ? `grupo${idGrupo}@exemplo.org` : null,
      endereco: { id: 5000 + idGrupo, ...lugares[lugar!] },
    });

    // The first two roles listed for the kind go to the leader and the helper, so the order of
    // cargos matters, and a kind needs two roles if its groups have two members or more.
    const cargosDoTipo = cargos.filter((cargo) => cargo.tipo === tipo);
    // Portal access goes to the first member alone, and lidera in direitos.ts reads it as
    // leadership. Entry dates are 23 days apart: the third member, i = 2, gets dia(-354). The
    // fifth and the tenth have none, which gives the screens a missing date to show.
    for (const [i, { id: idPessoa }] of membros.entries()) {
      incluir(dados.gruposParticipantes, {
        idGrupo,
        idPessoa,
        idGrupoCargo: i < 2 ? cargosDoTipo[i]!.id : null,
        permissaoPortal: i === 0,
        dataEntrada: i % 5 === 4 ? null : dia(-400 + i * 23),
      });
    }
    for (const { id: idPessoa } of visitantes) incluir(dados.gruposVisitantes, { idGrupo, idPessoa });

    // The last role of every structure is vacant.
    const acima = caminho(dados.redes, rede.id);
    // The path runs from the group's node up to the top, so at(-1) is the top node. For the first
    // group this gives Renata from 'Rede São Paulo', Cláudio from 'Setor Consolação' and Marcos as
    // leader. A group attached straight to a top node has no at(-2), so its second place stays
    // empty and the same person isn't entered twice.
    const ocupantes = [acima.at(-1)!.responsaveis[0], acima.at(-2) && rede.responsaveis[0], lider.id];
    // Pairs the functions of this kind with the occupants by position, so the order of funcoes has
    // to run from the top of the network down to the leader.
    for (const [i, { id: idFuncao }] of funcoes.filter((funcao) => funcao.tipo === tipo).entries()) {
      // Undefined when nobody is in charge or the function lies beyond the third. No row is
      // written then, and a missing row is what marks the function as vacant.
      const idPessoa = ocupantes[i];
      if (idPessoa)
        incluir(dados.gruposOcupantes, { idGrupo, idPessoa, idFuncao, mostrarReuniao: 0, exibirAppPortal: 1 });
    }

    // A group without a time, such as 'Semente', keeps its people and role holders but gets
    // neither a weekly time nor meetings.
    if (!horario) continue;
    // '4 2000 2130 7' is weekday 4, from 2000 to 2130, at intervals of seven days. A lone '2'
    // gives weekday 2 with null hours and the default of seven days.
    const [diaSemana, horarioInicio = null, horarioFim = null, dias = 7] = horario.split(' ');
    const quando = { idGrupo, diaSemana: Number(diaSemana), horarioInicio, horarioFim, frequenciaDias: Number(dias) };
    incluir(dados.gruposHorarios, quando);
    // A weekday without an hour is still worth showing as a weekly time, so it is stored first,
    // but meetings need a start.
    if (!horarioInicio) continue;
    for (const reuniao of criarReunioes(quando, membros, visitantes)) incluir(dados.reunioes, reuniao);
  }
  return dados;
}

const ids = (pessoas: PessoaDemo[]) => pessoas.map(({ id }) => id);

/** A node and those above it, up to the top. */
export function caminho(todas: Rede[], id: number | null): Rede[] {
  // An id that is null or unknown ends the climb with an empty list. Node 3 gives nodes 3, 2 and
  // 1. The parents must not form a loop, or the recursion would not end.
  const rede = todas.find((uma) => uma.id === id);
  return rede ? [rede, ...caminho(todas, rede.idPai)] : [];
}

/** Six that are past, one of them cancelled, and two to come; every fourth group has yet to plan its next. */
function criarReunioes(horario: Omit<Horario, 'id'>, membros: PessoaDemo[], visitantes: PessoaDemo[]) {
  const { idGrupo, diaSemana, horarioInicio, horarioFim, frequenciaDias } = horario;
  // The first group and the children's class meet today, so that there is always attendance to take.
  const hoje = idGrupo === 1 || membros.length > 12;
  // Days from today to the group's weekday, where 1 is Sunday while getDay starts at 0. Adding 6
  // stands for minus 1 plus 7, which keeps the value from going negative. For weekday 4 on a
  // Friday it is (4 + 6 - 5) % 7 = 5, the coming Wednesday; on the day itself it is 0.
  const proxima = hoje ? 0 : (diaSemana + 6 - new Date().getDay()) % 7;
  // Positions relative to the coming meeting, which is 0. Groups whose id divides by four get the
  // past ones alone.
  const vezes = [-6, -5, -4, -3, -2, -1, ...(idGrupo % 4 ? [0, 1] : [])];
  return vezes.map((vez, i): Omit<ReuniaoDemo, 'id'> => {
    // Starts at a different theme from one group to the next and wraps around after the seventh.
    // Group 1 begins with temas[1].
    const tema = temas[(idGrupo + i) % temas.length]!;
    // 0 is scheduled, 1 held and 2 cancelled. The same numbers index the summaries below.
    const status = vez >= 0 ? 0 : vez === -4 ? 2 : 1;
    // Attendance exists for held meetings alone. It is computed rather than random, so the same
    // people come on every run: id 6 in place 2 at i = 5 gives 6 + 10 = 16, which 4 divides, so
    // that member is absent. A smaller divisor means more absences, which is why visitors miss
    // more than members.
    const vieram = (pessoas: PessoaDemo[], falta: number) =>
      status === 1 ? ids(pessoas).filter((id, lugar) => (id + i * lugar) % falta) : [];
    const presentes = { membros: vieram(membros, 4), visitantes: vieram(visitantes, 2) };
    // Intervals are cut to whole weeks so that the weekday holds: 30 days count as 4 weeks, or 28
    // days. An interval under seven days would come to zero and put the meetings on one date.
    // Confirmations exist for the coming meeting alone, from members in odd places who have no
    // conta, so whoever has one can still answer.
    return {
      idGrupo,
      tema,
      responsavel: vez === 1 ? null : membros[0]!.nome,
      data: dia(proxima + vez * 7 * Math.floor(frequenciaDias / 7)),
      horaInicio: comDoisPontos(horarioInicio)!,
      horaFim: comDoisPontos(horarioFim)!,
      idProjetoTipo: vez === -2 ? 8 : 7,
      observacao: vez === 0 && idGrupo % 2 ? 'Traga a sua Bíblia e convide alguém.' : null,
      pauta: vez === 1 || idGrupo % 5 === 0 ? null : pauta(tema),
      links:
        vez === 0 && idGrupo % 2
          ? [{ nome: 'Estudo da semana', url: 'https://vidanova.example/estudo', target: '_blank' }]
          : [],
      status,
      resumo: [null, 'Boa conversa, com a participação de todos.', 'Feriado prolongado.'][status] ?? null,
      numCriancas: 0,
      numVisitantes: presentes.visitantes.length,
      quilos_doados: vez === -2 ? 12 : 0,
      supervisao: '0',
      supervisaoNome: null,
      idPossuiCusto: 0,
      custo: null,
      confirmados: vez === 0 ? ids(membros.filter(({ conta }, lugar) => !conta && lugar % 2)) : [],
      presentes,
    };
  });
}

/** "1930" as "19:30". */
export const comDoisPontos = (hora: string | null) => hora && `${hora.slice(0, 2)}:${hora.slice(2)}`;
