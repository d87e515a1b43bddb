// What a group's leaders keep up to date: its data, address, meeting times and structure; and its charts.
import { mesmoId } from '../../src/app/base/values.ts';
import type { Endereco } from '../../src/app/services/endereco.ts';
import type { GrupoCadastro, GrupoGrafico } from '../../src/app/services/grupo.ts';
import { type Api, type Pedido, Recusa } from '../api.ts';
import { dia } from '../datas.ts';
import { cidadesDoEstado, estados, paises } from '../endereco/dados.ts';
import { exigir, registro } from '../endereco/endereco.ts';
import { nomeDoPais } from '../endereco/mapa.ts';
import { daInstituicao } from '../pessoa/direitos.ts';
import type { Dados } from '../platform.ts';
import { incluir, proximoId } from '../tabelas.ts';
import { grupoGerenciado, supervisiona } from './direitos.ts';
import { comPessoa, doGrupo } from './linhas.ts';
import { esporadicosDe } from './reunioes.ts';
import { cargos, ciclos, funcoes, type GrupoDemo } from './tipos.ts';

/**
 * Registers the operations that edit a group's data, address, meeting times and office holders,
 * and the one that computes its charts. Requests about an existing group pass through
 * grupoGerenciado before anything is read out or changed, and the changes are made directly on the
 * rows held in dados. Rows that belong to a group are removed through retirar, and both address
 * forms are saved through guardar. Times are four digits without a colon, from 0000 to 2359, and
 * 2400 is also accepted so that a meeting can end at midnight.
 */
const horaDoDia = /^(([01]\d|2[0-3])[0-5]\d|2400)$/;

/** The age at which each band but the first begins. */
const faixas = [13, 19, 36, 66];

/** Takes a row out of its table, for whoever manages its group. */
function retirar<T extends { id: number; idGrupo: number }>(
  dados: Dados,
  linhas: T[],
  { pessoa }: Pedido,
  id: unknown,
) {
  // The group to check is taken from the stored row, not from the request, so nobody can name a
  // group they manage and remove a row of another.
  const linha = linhas.find((uma) => uma.id === id);
  if (!linha) throw new Recusa('Nenhum Registro Localizado');
  grupoGerenciado(dados, pessoa, linha.idGrupo);
  // Removes in place, because the caller passed the very array that dados holds; a filtered copy
  // would leave the table as it was.
  linhas.splice(linhas.indexOf(linha), 1);
  return true;
}

export function administracao(api: Api, dados: Dados) {
  cadastro(api, dados);
  endereco(api, dados);

  api.post('/grupo/buscar-grupo-horario', ({ pessoa: quem, body }) =>
    doGrupo(dados.gruposHorarios, grupoGerenciado(dados, quem, body.id)),
  );

  api.post('/grupo/salvar-horario', ({ pessoa: quem, body }) => {
    const grupo = grupoGerenciado(dados, quem, body.idGrupo);
    const { horarioInicio, horarioFim } = body;
    const [diaSemana, frequenciaDias] = [Number(body.diaSemana), Number(body.frequenciaDias)];
    // Text that is no number became NaN, which fails the comparisons for the weekday and counts as
    // false for the frequency, so it is refused along with a frequency of 0.
    exigir(
      horaDoDia.test(horarioInicio) && horaDoDia.test(horarioFim) && diaSemana >= 1 && diaSemana <= 7 && frequenciaDias,
    );
    const horario = { idGrupo: grupo.id, diaSemana, horarioInicio, horarioFim, frequenciaDias };
    if (!body.id) return incluir(dados.gruposHorarios, horario);
    // Searched only among this group's rows, so the id of another group's meeting time is not
    // found. The new values carry no id, and the row keeps its own.
    const antes = doGrupo(dados.gruposHorarios, grupo).find(({ id }) => id === body.id);
    if (!antes) throw new Recusa('Nenhum Registro Localizado');
    return Object.assign(antes, horario);
  });

  api.post('/grupo/remover-horario', (pedido) => retirar(dados, dados.gruposHorarios, pedido, pedido.body.id));

  api.post('/grupo/salvar-estrutura', ({ pessoa: quem, body }) => {
    const grupo = grupoGerenciado(dados, quem, body.idGrupo);
    // The empty object lets a request without this part reach the check below instead of failing
    // on the destructuring.
    const { idPessoa, mostrarReuniao, exibirAppPortal } = body.arrHierarquiaGrupoFuncao ?? {};
    // A function belongs to one kind of group, so its id alone is not enough: its kind must match
    // the group's.
    exigir(idPessoa && funcoes.some(({ id, tipo }) => id === body.idHierarquiaFuncao && tipo === grupo.tipo));
    // The flags arrive as text and are kept as 1 or 0; whatever is not exactly '1' becomes 0.
    const ocupante = {
      idGrupo: grupo.id,
      idFuncao: body.idHierarquiaFuncao,
      idPessoa: daInstituicao(dados, quem, idPessoa).id,
      mostrarReuniao: Number(mostrarReuniao === '1'),
      exibirAppPortal: Number(exibirAppPortal === '1'),
    };
    // A function has one occupant per group. Naming somebody else for it overwrites the existing
    // row, which keeps its id, and only a vacant function gets a new row.
    const antes = doGrupo(dados.gruposOcupantes, grupo).find(({ idFuncao }) => idFuncao === ocupante.idFuncao);
    return antes ? Object.assign(antes, ocupante) : incluir(dados.gruposOcupantes, ocupante);
  });

  api.post('/grupo/remover-estrutura', (pedido) =>
    retirar(dados, dados.gruposOcupantes, pedido, pedido.body.idHierarquiaGrupoFuncao),
  );

  api.post('/grupo/grupo-grafico', ({ pessoa: quem, body }): GrupoGrafico => {
    const grupo = grupoGerenciado(dados, quem, body.idGrupo);
    const membros = comPessoa(dados, doGrupo(dados.gruposParticipantes, grupo));
    // Only meetings with status 1 count, newest first. The filter yields a new array, so sorting
    // it does not reorder the stored meetings.
    const realizadas = doGrupo(dados.reunioes, grupo)
      .filter(({ status }) => status === 1)
      .sort((a, b) => b.data.localeCompare(a.data));
    // Counts how many of the starting ages a member has reached, and that count is the band.
    // Someone aged 20 has passed 13 and 19 but not 36, which gives band 2; a child under 13 gets
    // 0. Members without a birth date yield an empty list, which flatMap drops, so they are in no
    // band.
    const dasFaixas = membros.flatMap(({ pessoa: { nascimento } }) =>
      nascimento ? faixas.filter((anos) => nascimento <= dia(0, -anos)).length : [],
    );
    // The series run in parallel: the same position in each stands for the same meeting. Absences
    // are worked out from today's members, leaving out those who joined after the meeting: whoever
    // joined on the 10th is not absent on the 3rd. A member without an entry date counts as having
    // been there from the start.
    return {
      frequencia: {
        data: realizadas.map(({ data }) => data),
        presentes: realizadas.map(({ presentes }) => presentes.membros.length),
        visitantes: realizadas.map(({ presentes }) => presentes.visitantes.length),
        ausentes: realizadas.map(
          ({ data, presentes }) =>
            membros.filter(
              ({ vinculo }) => (vinculo.dataEntrada ?? '') <= data && !presentes.membros.includes(vinculo.idPessoa),
            ).length,
        ),
        esporadicos: realizadas.map((reuniao) => esporadicosDe(dados, reuniao).length),
      },
      etaria: [0, 1, 2, 3, 4].map((faixa) => dasFaixas.filter((uma) => uma === faixa).length),
    };
  });
}

function cadastro(api: Api, dados: Dados) {
  // Limits networks to the asker's institution; the list, the right to create and the choice of a
  // network all rest on it.
  const redesDe = ({ pessoa }: Pedido) =>
    dados.redes.filter(({ idInstituicao }) => idInstituicao === pessoa.idInstituicao);

  api.get('/grupo/get-grupo-hierarquia', (pedido) => redesDe(pedido).map(({ id, nome }) => ({ id, nome })));
  api.get('/grupo/get-grupo-ciclo', () => ciclos.map(({ id, nome }) => ({ id, nome })));

  api.post('/grupo/buscar-grupo', ({ pessoa: quem, body }): GrupoCadastro => {
    const grupo = grupoGerenciado(dados, quem, body.id);
    const { id, nome, idGrupoTipo, idStatus, limitePessoas, idGrupoHierarquia, idGrupoCiclo } = grupo;
    const { telCelular, ddiTelCelular, telResidencial, ddiTelResidencial, email } = grupo;
    // The date is stored alone, as salvar-grupo demands, and midnight is added only in this reply.
    return {
      ...{ id, nome, idGrupoTipo, idStatus, limitePessoas, idGrupoHierarquia, idGrupoCiclo },
      ...{ telCelular, ddiTelCelular, telResidencial, ddiTelResidencial, email },
      dataCriacao: `${grupo.dataCriacao} 00:00:00`,
    };
  });

  api.post('/grupo/salvar-grupo', (pedido) => {
    const { pessoa: quem, body } = pedido;
    const antes = body.id && grupoGerenciado(dados, quem, body.id);
    // A new group has no leader to check yet, so creating one takes the supervision of at least
    // one network of the institution. For an existing group the line above has already checked the
    // right.
    if (!antes && !redesDe(pedido).some(({ id }) => supervisiona(dados, quem, id)))
      throw new Recusa('Você não tem permissão para gerenciar este grupo');
    const tipo = dados.gruposTipos.find(({ id }) => mesmoId(id, body.tipo));
    // The later uses of tipo! rely on this refusing an unknown kind.
    exigir(
      tipo && body.nome?.trim() && [1, 2, 3].includes(body.idStatus) && /^\d{4}-\d\d-\d\d$/.test(body.dataCriacao),
    );
    // An empty limit passes here and is stored as null, as is 0; both mean that the group has no
    // limit.
    if (!/^\d*$/.test(body.limitePessoas ?? '')) throw new Recusa('O limite de pessoas deve ser um número');
    // The network is optional, but one that was sent must be of the asker's institution.
    const rede = redesDe(pedido).find(({ id }) => id === body.idGrupoHierarquia);
    if (body.idGrupoHierarquia && !rede) throw new Recusa('Você não tem acesso a esta rede');
    // The whole form is replaced, so a phone or e-mail left out is cleared to null. The country
    // codes are called ddiCelular and ddiResidencial in the request, but not in the table.
    const campos = {
      nome: body.nome,
      idGrupoTipo: tipo!.id,
      idStatus: body.idStatus,
      dataCriacao: body.dataCriacao,
      limitePessoas: Number(body.limitePessoas) || null,
      idGrupoHierarquia: rede?.id ?? null,
      idGrupoCiclo: body.idGrupoCiclo ?? null,
      telCelular: body.telCelular || null,
      ddiTelCelular: body.ddiCelular ?? null,
      telResidencial: body.telResidencial || null,
      ddiTelResidencial: body.ddiResidencial ?? null,
      email: body.email || null,
    };
    // These fields include neither id, institution nor address, so an edit leaves those three
    // alone.
    if (antes) return { id: Object.assign(antes, campos).id };
    // The address starts with nothing but an id, derived from the group's next one: 40 gives 5040.
    // It is needed from the start, because guardar finds the group by it.
    const endereco = { id: 5000 + proximoId(dados.grupos) };
    const { id } = incluir(dados.grupos, { ...campos, idInstituicao: quem.idInstituicao, tipo: tipo!.tipo, endereco });
    // Who founds a group leads it.
    const idGrupoCargo = cargos.find((cargo) => cargo.tipo === tipo!.tipo)!.id;
    // The founder gets the first role listed for this kind of group, so the order of cargos
    // matters.
    incluir(dados.gruposParticipantes, {
      idGrupo: id,
      idPessoa: quem.id,
      idGrupoCargo,
      permissaoPortal: true,
      dataEntrada: dia(),
    });
    return { id };
  });
}

function endereco(api: Api, dados: Dados) {
  // Saves either address form: finds the group that owns the address id, checks the right to
  // manage it, and only then calls novo, which still sees the old address.
  function guardar({ pessoa: quem, body }: Pedido, novo: (grupo: GrupoDemo) => Endereco) {
    const dono = dados.grupos.find(({ endereco }) => endereco.id === body.idEndereco);
    const grupo = grupoGerenciado(dados, quem, dono?.id);
    const codigo = Object.keys(paises).find((um) => paises[um] === body.idPais);
    exigir(codigo);
    // Spread last below, so the country's name comes from the table and not from the request.
    const pais = { idPais: body.idPais, paisNome: nomeDoPais(codigo!, 'pt').toUpperCase() };
    return (grupo.endereco = registro(body.idEndereco, { ...novo(grupo), ...pais }));
  }

  api.post('/grupo/endereco', (pedido) =>
    guardar(pedido, ({ endereco: antes }) => {
      const { body } = pedido;
      const estado = estados.find(({ id }) => mesmoId(id, body.idEstado));
      // Without a known state there is no city to look up, and the address is kept as it was
      // typed.
      if (!estado) return body;
      // Looked up within the chosen state only, so a city of another state is not accepted.
      const cidade = cidadesDoEstado(body.idEstado).find(({ id }) => mesmoId(id, body.idCidade));
      // The demonstration cannot place a street: within its city a group stays where it was on the map.
      const posicao = mesmoId(antes.idCidade, cidade?.id) && { latitude: antes.latitude, longitude: antes.longitude };
      // The order matters: names from the tables, and a kept position, must override what the
      // request says. If the city changed, posicao is false and spreads to nothing.
      return { ...body, ...posicao, estadoSigla: estado.uf, idCidade: cidade?.id, cidadeNome: cidade?.nome };
    }),
  );

  api.post('/grupo/endereco-google', (pedido) =>
    guardar(pedido, () => {
      // The parts bear the map service's component names; in Brazil administrative_area_level_2 is
      // the municipality and level_1 the state.
      const { formatado, objEndereco: partes } = pedido.body;
      exigir(formatado && partes);
      return {
        formatado,
        logradouro: partes.route,
        numero: partes.street_number,
        bairro: partes.sublocality_level_1,
        cidadeNome: partes.administrative_area_level_2,
        estadoNome: partes.administrative_area_level_1,
        cep: partes.postal_code,
        latitude: partes.latitude,
        longitude: partes.longitude,
      };
    }),
  );
}
