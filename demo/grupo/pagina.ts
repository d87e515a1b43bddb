// What a group's page asks besides the group itself: address, structure, attendance, the agenda, feedback.
import { randomUUID } from 'node:crypto';
import { mesmoId } from '../../src/app/base/values.ts';
import type { Frequencias, NivelHierarquia } from '../../src/app/services/grupo.ts';
import { type Api, Recusa } from '../api.ts';
import { regioes } from '../endereco/dados.ts';
import { pdf } from '../midia/pdf.ts';
import { daInstituicao } from '../pessoa/direitos.ts';
import type { Dados } from '../platform.ts';
import { acharGrupo, acharReuniao, grupoGerenciado, gruposDe, grupoVisivel, lidera, participacao } from './direitos.ts';
import { comPessoa, doGrupo, pessoaDoGrupo } from './linhas.ts';
import { funcoes, type GrupoDemo } from './tipos.ts';

/**
 * Each handler resolves its group through a helper that takes the asker, before it reads or
 * changes anything. Which helper it calls decides who gets in, so a change of helper is a change
 * of permission.
 */
export function pagina(api: Api, dados: Dados) {
  api.post('/grupo/buscar-grupo-endereco', ({ pessoa: quem, body }) => endereco(grupoVisivel(dados, quem, body.id)));

  api.post('/grupo/salvar-endereco-grupo-pessoa', ({ pessoa: quem, body }) => {
    const grupo = grupoGerenciado(dados, quem, body.idGrupo);
    const pessoa = daInstituicao(dados, quem, body.idPessoa);
    // `includes` compares by identity, so this works as long as `gruposDe` and `grupoGerenciado`
    // hand out the same records held in `dados`.
    if (!gruposDe(dados, pessoa).includes(grupo)) throw new Recusa('Pessoa não encontrada');
    // Either form of address will do: the street in parts, or one formatted line.
    if (!pessoa.endereco?.logradouro && !pessoa.endereco?.formatado)
      throw new Recusa('Esta pessoa não tem endereço cadastrado');
    // The person's address is copied, not shared, and the group keeps its own address id. The id
    // must come after the spread, or the person's would replace it.
    grupo.endereco = { ...pessoa.endereco, id: grupo.endereco.id };
    return endereco(grupo);
  });

  // A person's record shows the structure of their groups too, so it is not for members alone.
  api.post('/grupo/get-estrutura', ({ pessoa: quem, body }): NivelHierarquia[] => {
    const ocupantes = comPessoa(dados, doGrupo(dados.gruposOcupantes, acharGrupo(dados, quem, body.idGrupo)));
    const doTipo = funcoes.filter(({ tipo }) => mesmoId(tipo, body.tipoRaiz));
    // A Set keeps the order of insertion, so the levels come out as `funcoes` lists them, from the
    // top. Kind 1 has levels 1, 2, 3, 3, which gives three rows holding one, one and two roles.
    return [...new Set(doTipo.map(({ nivel }) => nivel))].map((nivel) => ({
      funcoes: doTipo
        .filter((funcao) => funcao.nivel === nivel)
        .map(({ id, nome }) => {
          const ocupante = ocupantes.find(({ vinculo }) => vinculo.idFuncao === id);
          // A vacant role is still listed, with null in place of its holder, so the structure
          // keeps its shape.
          if (!ocupante) return { id, nome, hierarquiaGrupoFuncao: null };
          const { id: idVinculo, mostrarReuniao, exibirAppPortal } = ocupante.vinculo;
          const pessoa = pessoaDoGrupo(ocupante.pessoa);
          return { id, nome, hierarquiaGrupoFuncao: { id: idVinculo, pessoa, mostrarReuniao, exibirAppPortal } };
        }),
    }));
  });

  api.post('/grupo/frequencia-participante', ({ pessoa: quem, body }): Frequencias => {
    const grupo = grupoGerenciado(dados, quem, body.idGrupo);
    // Meetings that are scheduled or cancelled count neither for nor against anybody.
    const realizadas = doGrupo(dados.reunioes, grupo).filter(({ status }) => status === 1);
    const taxas = doGrupo(dados.gruposParticipantes, grupo).flatMap(({ idPessoa, dataEntrada }) => {
      // ISO dates sort as text, so a meeting on the very day of entry counts. Without an entry
      // date the bound is an empty string, which no date falls below, and all held meetings count.
      const suas = realizadas.filter(({ data }) => data >= (dataEntrada ?? ''));
      const veio = suas.filter(({ presentes }) => presentes.membros.includes(idPessoa));
      // Two meetings out of three give round(200 / 3) = 67. Somebody with no meeting to count is
      // left out of the answer instead of shown as 0, which also avoids dividing by zero.
      return suas.length ? [[idPessoa, { percentual: Math.round((100 * veio.length) / suas.length) }]] : [];
    });
    return { frequencia: Object.fromEntries(taxas) };
  });

  api.post('/grupo/confirmar-presenca', ({ pessoa: quem, body }) => {
    const { reuniao, grupo } = acharReuniao(dados, quem, body.idProjeto, grupoVisivel);
    // A meeting of another group and one that is no longer scheduled get the same refusal.
    if (grupo.id !== body.idGrupo || reuniao.status !== 0) throw new Recusa('Reunião não encontrada');
    if (!participacao(dados, quem, grupo)) throw new Recusa('Você não participa deste grupo');
    // Going through Number makes the text '0' a no; taken as it is, it would be truthy.
    const pesenca = Number(body.presenca) ? 1 : 0;
    // The person is taken out before being put back, so confirming twice leaves one entry. With
    // [3, 5], a yes from 5 gives [3, 5] and a no gives [3].
    reuniao.confirmados = [...reuniao.confirmados.filter((id) => id !== quem.id), ...(pesenca ? [quem.id] : [])];
    return { numPresentes: reuniao.confirmados.length, pesenca };
  });

  api.post('/grupo-reuniao/pauta', ({ pessoa: quem, body }) => {
    // The presence of the key, not its value, tells a write from a read: a null or empty agenda
    // sent here clears the stored one.
    if (!('pauta' in body)) return acharReuniao(dados, quem, body.id, grupoVisivel).reuniao.pauta;
    acharReuniao(dados, quem, body.id).reuniao.pauta = body.pauta || null;
    return true;
  });

  /** The portal knows no session: a reference that nobody can guess stands for the meeting. */
  const referencias = new Map<string, number>();
  api.get('/grupo/download-pauta', ({ pessoa: quem, query }) => {
    const referencia = randomUUID();
    // The meeting is looked up before anything is stored, so a refusal leaves no reference behind.
    referencias.set(referencia, acharReuniao(dados, quem, query['idReuniao'], grupoVisivel).reuniao.id);
    return referencia;
  });

  api.fora('GET', '/portal/frontend/grupo-externo', ({ query }) => {
    // An unknown or absent reference yields undefined, which equals no meeting's id, and so ends
    // in the refusal below.
    const reuniao = dados.reunioes.find(({ id }) => id === referencias.get(query['r'] ?? ''));
    if (!reuniao) throw new Recusa('Reunião não encontrada');
    // Closing tags and breaks end a line, then the remaining tags are dropped:
    // '<p>Oração</p><p>Avisos</p>' gives 'Oração', 'Avisos' and an empty last line. The group must
    // stay non-capturing, or split would add the tag names to the lines.
    const linhas = (reuniao.pauta ?? '').split(/<\/(?:p|li|h\d)>|<br>/).map((linha) => linha.replace(/<[^>]*>/g, ''));
    return pdf('Pauta', linhas);
  });

  api.post('/grupo/criar-feedback', ({ pessoa: quem, body }) => {
    const grupo = acharGrupo(dados, quem, body.idGrupo);
    if (!lidera(dados, quem, grupo)) throw new Recusa('Você não tem permissão para gerenciar este grupo');
    if (!body.feedback) throw new Recusa('Campo Obrigatório');
    // Only the portal reads it.
    return { idGrupo: grupo.id, feedback: body.feedback };
  });
}

/**
 * The region's name is looked up at each reading and not stored with the address. It is null when
 * the institution has no regions or none has this id.
 */
function endereco({ endereco, idInstituicao }: GrupoDemo) {
  const regiao = regioes[idInstituicao]?.find(({ id }) => mesmoId(id, endereco.idRegiao));
  return { ...endereco, regiaoNome: regiao?.nome ?? null };
}
