// What the worker must not answer from its cache, with the platform on another origin.
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { beforeEach, test } from 'node:test';
import { showCode } from '../camera.ts';
import { becomes, homeButton, phone } from '../harness.ts';
import { naTela, noTopo } from '../passos.ts';
import { worker } from './worker.ts';

const it = phone({ serviceWorkers: 'allow' });
const { kept, ready, until } = worker(it);
const { aba, fechada, responder, ver } = naTela(it);
const { botao, topo } = noTopo(it);

/** The connection breaks for the addresses that hold this. */
let cut: string | undefined;
/** What the browser asked the platform's leave for. */
let headers: Set<string>;

beforeEach(async () => {
  const { api, address } = it.platform;
  const handle = api.handle.bind(api);
  [cut, headers] = [undefined, new Set()];
  api.handle = async (request, response) => {
    for (const name of request.headers['access-control-request-headers']?.split(',') ?? []) headers.add(name);
    return cut && request.url!.includes(cut) ? Boolean(response.destroy()) : handle(request, response);
  };
  await it.page.addInitScript(
    (host) => {
      let own: Record<string, string>;
      Object.defineProperty(window, 'ApiConfig', {
        get: () => own,
        set: (value) =>
          (own = { ...value, API_URL: host + value.API_URL, API_ANTIGA_URL: host + value.API_ANTIGA_URL }),
      });
    },
    address.replace('localhost', '127.0.0.1'),
  );
});

async function voltar(pagina: string) {
  await it.page.locator(pagina).getByRole('button', { name: 'Voltar' }).click();
  await fechada(pagina);
}

test('a transfer whose last step is lost doesn’t get the success of an earlier one', async () => {
  const { page, platform } = it;
  const antes = structuredClone(platform.dados.gruposParticipantes);
  async function transferir() {
    await it.start('lider');
    await ready();
    await page.getByRole('button', { name: /Meus grupos/ }).click();
    for (const nome of [/Casais da Consolação/, 'Editar Participantes', /^Opções: Rafael/]) await botao(nome).click();
    await responder('Transferência de Participante');
    await botao('Café e Oração').click();
    await page.locator('ion-alert').getByRole('button', { name: 'Confirmar' }).click();
  }
  await transferir();
  await ver('migrado(a) com sucesso!');
  await until(async () => /buscar-todos-grupos/.test(await kept()));
  const addresses = (await kept()).match(/^http.*/gm)!.join('\n');
  platform.dados.gruposParticipantes.splice(0, Infinity, ...antes);
  cut = 'get-migra-participante';
  await transferir();
  await ver('A transferência ficou sem resposta');
  assert.doesNotMatch(addresses, /valida-regra|remover-participante|migra-participante/);
  assert.deepEqual([...headers].sort(), ['authorization', 'content-type']);
});

test('the institution’s guide names the headers that the platform must allow, the calendar file’s too', async () => {
  await it.open('EventoDetalhesPage', { id: 7 }, 'equipe');
  await Promise.all([it.page.waitForEvent('download'), botao('Lembrar-me').click()]);
  const guide = readFileSync(new URL('../../docs/institution.md', import.meta.url), 'utf8');
  const named = /request headers (.*)/.exec(guide)![1]!.toLowerCase();
  assert.deepEqual(
    [...headers].filter((name) => !named.includes(`\`${name}\``)),
    [],
  );
});

for (const [name, area] of [
  ['OracaoRespostaPage', 'oracao'],
  ['SolicitacaoRespostaPage', 'solicitacao'],
] as const)
  test(`${name} offers no form by an earlier “no answer yet”`, async () => {
    const pagina = `page-${area}-resposta`;
    it.reply(`/${area}/resposta`, {});
    await it.open(name, { oracao: { id: 2 } }, 'equipe');
    await ready();
    await voltar(pagina);
    await homeButton(it.page, name).click();
    await topo().getByRole('textbox').waitFor();
    await voltar(pagina);
    cut = `/${area}/resposta`;
    await homeButton(it.page, name).click();
    await botao('Tentar novamente').waitFor();
    assert.equal(await topo().getByRole('textbox').count(), 0);
  });

test('a service shows as it was kept, but its attendance doesn’t open by a kept “no record yet”', async () => {
  const { dataInicio } = it.platform.dados.cultosAgenda[0]!;
  await it.open('CultoDetalhesPage', { idCulto: 4, dataInicio, idCultoAgenda: 0 }, 'lider');
  await ready();
  await voltar('page-culto-detalhes');
  await homeButton(it.page, 'CultoDetalhesPage').click();
  await until(async () => /get-culto-agenda\?/.test(await kept()));
  await voltar('page-culto-detalhes');
  cut = 'get-culto-agenda';
  await homeButton(it.page, 'CultoDetalhesPage').click();
  await botao('Presentes Culto').click();
  await ver('Conexão perdida');
  assert.deepEqual(it.sent('/culto/presenca-liderados'), []);
});

test('a link that shows as it was kept is read again before it is edited', async () => {
  const { page, platform } = it;
  const opcoes = () => botao(/^Opções: Beatriz/).click();
  await it.open('MdaPessoaPage', { pessoa: { id: 5 } }, 'equipe');
  await ready();
  await voltar('page-mda-pessoa');
  await homeButton(page, 'MdaPessoaPage').click();
  await until(async () => /get-by-id-pessoa/.test(await kept()));
  await voltar('page-mda-pessoa');
  platform.dados.mdas[0]!.horarioInicio = '0815';
  cut = 'get-by-id-pessoa';
  await homeButton(page, 'MdaPessoaPage').click();
  await aba('discípulo');
  await opcoes();
  await ver('Conexão perdida');
  assert.equal(await page.locator('ion-action-sheet').count(), 0);
  cut = undefined;
  await opcoes();
  await responder('Editar Vinculo');
  await topo().getByText('08:15').waitFor();
});

test('a follow-up that nobody has taken is read again before somebody does, and edits it', async () => {
  const { page, platform } = it;
  const detalhes = (hora: string) =>
    topo().locator('acompanhamento-card', { hasText: hora }).getByRole('button', { name: 'Detalhes' }).click();
  const livre = platform.dados.acompanhamentos.find(({ responsaveis }) => !responsaveis.length)!;
  await it.open('AcompanhamentoHistoricoPage', null, 'equipe');
  await ready();
  await voltar('page-acompanhamento-historico');
  await homeButton(page, 'AcompanhamentoHistoricoPage').click();
  await until(async () => /get-historico-pessoa/.test(await kept()));
  await voltar('page-acompanhamento-historico');
  livre.datahora = livre.datahora.replace('11:30', '17:30');
  cut = 'get-historico-pessoa';
  await homeButton(page, 'AcompanhamentoHistoricoPage').click();
  await detalhes('11:30');
  await ver('Conexão perdida');
  assert.equal(await page.locator('page-acompanhamento-gerenciar').count(), 0);
  cut = undefined;
  await detalhes('11:30');
  await botao('Assumir Acompanhamento').waitFor();
  await topo().getByText('17:30').waitFor();
});

for (const [name, pagina, params, leitura, campo] of [
  ['GrupoAddReuniaoPage', 'page-grupo-add-reuniao', { idGrupo: 1, idReuniao: 1 }, '/reuniao/1', 'Lição'],
  ['PessoaEditDadosPage', 'page-pessoa-edit-dados', null, '/pessoa/get-by-id', 'CPF'],
] as const)
  test(`${name} offers no old form when its reading is lost`, async () => {
    const { page } = it;
    await it.open(name, params, 'lider');
    await ready();
    await voltar(pagina);
    await homeButton(page, name).click();
    await topo().getByLabel(campo).waitFor();
    await voltar(pagina);
    cut = leitura;
    await homeButton(page, name).click();
    await botao('Tentar novamente').waitFor();
    assert.equal(await topo().getByLabel(campo).count(), 0);
  });

test('a child comes into the class’s meeting of today, though the classes show as they were kept', async () => {
  const { page, platform } = it;
  const { turmasReunioes } = platform.dados;
  const imprimir = async () => {
    await botao('Opções').click();
    await botao('Imprimir').click();
  };
  await it.open('OvelhinhasPage');
  await ready();
  await voltar('page-ovelhinhas');
  await homeButton(page, 'OvelhinhasPage').click();
  await until(async () => /get-ovelhinhas\?/.test(await kept()));
  await voltar('page-ovelhinhas');
  const passada = turmasReunioes.find((uma) => uma.id_ovelhinhas === 2 && uma.status === 'agendado')!;
  const atual = { ...passada, id: 902 };
  turmasReunioes.push(atual);
  passada.status = 'finalizado';
  cut = 'get-ovelhinhas';
  await homeButton(page, 'OvelhinhasPage').click();
  await imprimir();
  await ver('Conexão perdida');
  assert.equal(await page.locator('page-ovelhinhas-imprimir-codigo').count(), 0);
  cut = undefined;
  await imprimir();
  await page.getByRole('checkbox', { name: /Júlia/ }).click();
  await page.getByRole('radio', { name: 'Jardim' }).click();
  await ver('Selecionar Participantes');
  await showCode(page, 'estacao:recepcao:instituicao-1:1');
  await botao('Imprimir').click();
  await ver(/Retire as etiquetas/);
  assert.ok(platform.dados.turmasInscricoes.some((uma) => uma.idCrianca === 4 && uma.idReuniao === atual.id));
});

test('a removed cash entry doesn’t come back with an old copy, when the reading after it is lost', async () => {
  const { page } = it;
  const linhas = () => topo().locator('ion-item');
  await it.open('GrupoCaixaPage', { idGrupo: 1 }, 'lider');
  await ready();
  await voltar('page-grupo-caixa');
  await homeButton(page, 'GrupoCaixaPage').click();
  await until(async () => /get-grupo-caixa-lancamento/.test(await kept()));
  const primeira = await linhas().first().innerText();
  cut = 'get-grupo-caixa-lancamento';
  await linhas().first().click();
  await responder('Remover Lançamento');
  await responder('Sim');
  await botao('Tentar novamente').waitFor();
  assert.notEqual(await linhas().first().innerText(), primeira);
  await voltar('page-grupo-caixa');
  await homeButton(page, 'GrupoCaixaPage').click();
  await botao('Tentar novamente').waitFor();
  assert.equal(await linhas().count(), 0);
  cut = undefined;
  await botao('Tentar novamente').click();
  await linhas().first().waitFor();
  await voltar('page-grupo-caixa');
  cut = 'get-grupo-caixa-lancamento';
  await homeButton(page, 'GrupoCaixaPage').click();
  await linhas().first().waitFor();
  assert.notEqual(await linhas().first().innerText(), primeira);
});

for (const [name, params, pessoa, reading] of [
  ['GrupoParticipantesPresencaPage', { idReuniao: 7 }, 'Beatriz Ferreira Lima', 'reuniao/7/membros'],
  ['CultoListaPresencaEncarregadosPage', { id: 1 }, 'Antônio Barbosa', 'buscar-encarregados'],
] as const)
  test(`${name}, reopened, doesn’t show the marks from before when its reading is lost`, async () => {
    const marca = () => topo().getByRole('switch', { name: pessoa });
    const sair = async () => {
      await botao('Voltar').click();
      await fechada('ion-modal');
    };
    await it.open(name, params, 'lider');
    await ready();
    await sair();
    await homeButton(it.page, name).click();
    await marca().click();
    await ver('Presença salva com sucesso!');
    await sair();
    cut = reading;
    await homeButton(it.page, name).click();
    await botao('Tentar novamente').waitFor();
    assert.equal(await marca().count(), 0);
  });

test('the inbox is cleared only in sight of what has come meanwhile', async () => {
  const { mensagens } = it.platform.dados;
  const pergunta = it.page.getByText('Deseja limpar a caixa de mensagens?');
  await it.open('MensagemPage');
  await ready();
  await voltar('page-mensagem');
  await homeButton(it.page, 'MensagemPage').click();
  await topo().locator('ion-item').nth(19).scrollIntoViewIfNeeded();
  mensagens.push({ ...mensagens[0]!, id: 9999, titulo: 'Mudou o horário' });
  cut = '/mensagem?';
  await botao('Excluir').click();
  await ver('Conexão perdida');
  assert.equal(await pergunta.count(), 0);
  cut = undefined;
  await botao('Excluir').click();
  await pergunta.waitFor();
  await becomes(async () => (await it.page.getByText('Mudou o horário').boundingBox())!.y > 0);
});
