// A leader looks after the group's members, visitors and messages.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { barriers, flaws } from '../audit.ts';
import { becomes, buildWith, choose, phone } from '../harness.ts';
import { naTela } from '../passos.ts';

const it = phone();
const [casais, cafe] = [1, 3];
const recusa = 'Operação recusada pela demonstração';

const { aba, fechada, modo, texto } = naTela(it);
const botao = (nome: string | RegExp) => it.page.getByRole('button', { name: nome, exact: true }).last();
const linha = (nome: string) => it.page.locator('lista-de-pessoas app-pessoa', { hasText: nome });
const voltar = (pagina: string) => it.page.locator(`page-${pagina}`).getByRole('button', { name: 'Voltar' }).click();
const doGrupo = (cartao: string, nome: string) =>
  it.page.locator('pessoas-do-grupo ion-card', { hasText: cartao }).locator('app-pessoa', { hasText: nome });
const id = (nome: string) => it.platform.dados.pessoas.find((uma) => uma.nome.startsWith(nome))!.id;
const vinculos = (nome: string) =>
  it.platform.dados.gruposParticipantes.filter(({ idPessoa }) => idPessoa === id(nome));
const gruposDe = (nome: string) => vinculos(nome).flatMap(({ idGrupo }) => (idGrupo <= 14 ? [idGrupo] : []));
/** Ids go out as they came, now as numbers and now as text. */
const corpos = (caminho: string) =>
  it
    .sent(caminho)
    .map(({ body }) =>
      JSON.parse(JSON.stringify(body), (chave, valor) =>
        /^id|^historico|^novoTipo/.test(chave) && valor ? Number(valor) : valor,
      ),
    );

async function abrirGrupo(login = 'lider', endereco = '/') {
  await it.start(login, endereco);
  await botao(/Meus grupos/).click();
  await botao(/Casais da Consolação/).click();
}

async function gerenciar(lista: 'Participantes' | 'Visitantes', endereco = '/') {
  await abrirGrupo('lider', endereco);
  await botao(`Editar ${lista}`).click();
}

async function opcao(nome: string, acao: string) {
  await botao(new RegExp(`^Opções: ${nome}`)).click();
  await it.page.locator('ion-action-sheet').getByText(acao, { exact: true }).click();
}

/** Waits for an alert with that text, and answers it. */
async function alerta(mensagem: string | RegExp, resposta: string) {
  const alert = it.page.locator('ion-alert', { hasText: mensagem });
  await alert.getByRole('button', { name: resposta, exact: true }).click();
  await alert.waitFor({ state: 'detached' });
}

async function escolher(nome: string) {
  await it.page.locator('page-buscar-pessoa ion-searchbar input').fill(nome);
  await it.page
    .locator('page-buscar-pessoa')
    .getByText(new RegExp(`^\\s*${nome}`))
    .click();
  await fechada('page-buscar-pessoa');
}

async function transferir(nome: string, grupo: string) {
  await botao(grupo).click();
  await alerta(`Transferência do(a) participante ${nome}`, 'Confirmar');
}

/** The platform carries the next such request out, and its answer is lost. */
const semResposta = (caminho: RegExp) =>
  it.page.route(caminho, async (route) => (await route.fetch(), route.abort()), { times: 1 });

test('a picked person joins at once, gets a role, and shows on the group’s page', async () => {
  await gerenciar('Participantes');
  await botao('Adicionar Participante').click();
  await botao('Selecionar Pessoa').click();
  await escolher('Thiago');
  await alerta('Thiago Almeida participa de outro Grupo ou Célula. Deseja adicioná-lo mesmo assim?', 'Sim');
  await it.request('/grupo/1/participantes');
  await choose(it.page, 'Função', 'Anfitrião');
  await it.page.locator('ion-checkbox').click();
  modo('recusar', '/grupo/1/participante-regra');
  await botao('Salvar').click();
  await alerta(recusa, 'Ok');
  it.platform.api.modos = [];
  await botao('Salvar').click();
  await linha('Thiago').getByText('Anfitrião').waitFor();
  const completo = { idGrupoCargo: 3, permissaoPortal: '1', idPessoa: id('Thiago') };
  assert.deepEqual(corpos('/grupo/1/participante-regra'), [{ idPessoa: id('Thiago') }, completo, completo]);

  await opcao('Thiago', 'Editar');
  await choose(it.page, 'Função', 'SELECIONE');
  await botao('Salvar').click();
  await fechada('page-grupo-gerenciar-participantes-add');
  assert.deepEqual(corpos('/grupo/1/participante-regra')[3], { ...completo, idGrupoCargo: 0 });
  await voltar('grupo-gerenciar-participantes');
  await doGrupo('Participantes', 'Thiago').waitFor();
});

test('whoever was a member already keeps their role and right', async () => {
  await gerenciar('Participantes');
  const vinculo = vinculos('Camila').find(({ idGrupo }) => idGrupo === casais)!;
  Object.assign(vinculo, { idGrupoCargo: 2, permissaoPortal: true });
  async function adicionar() {
    await botao('Selecionar Pessoa').click();
    await escolher('Camila');
    await alerta(/participa de outro/, 'Sim');
  }
  await botao('Adicionar Participante').click();
  await adicionar();
  await botao('Função, Líder em treinamento').waitFor();
  await botao('Salvar').click();
  await fechada('page-grupo-gerenciar-participantes-add');
  assert.deepEqual([vinculo.idGrupoCargo, vinculo.permissaoPortal], [2, true]);

  // A role was chosen first, and the answer that names the right is lost.
  await botao('Adicionar Participante').click();
  await choose(it.page, 'Função', 'Anfitrião');
  modo('falhar', '/grupo/1/participantes');
  await adicionar();
  await texto('Conexão perdida, tente mais tarde.').waitFor();
  modo();
  await botao('Salvar').click();
  await fechada('page-grupo-gerenciar-participantes-add');
  assert.deepEqual([vinculo.idGrupoCargo, vinculo.permissaoPortal], [3, true]);
});

test('where one group is all a person may have, a lost question lets nobody in', async () => {
  it.platform.dados.instituicoes[0]!.configPortalAplicativo![191] = 1;
  modo('falhar', '/grupo/check-pessoa');
  await gerenciar('Participantes');
  await botao('Adicionar Participante').click();
  await botao('Selecionar Pessoa').click();
  await escolher('Thiago');
  await texto('Conexão perdida, tente mais tarde.').waitFor();
  it.platform.api.modos = [];
  await botao('Salvar').click();
  await alerta('Thiago Almeida já participa de outro Grupo ou Célula.', 'Fechar');
  await fechada('page-grupo-gerenciar-participantes-add');
  assert.deepEqual(it.sent('/grupo/1/participante-regra'), []);
});

test('a member’s row leaves only when the platform has removed them', async () => {
  await gerenciar('Participantes');
  modo('recusar', `/grupo/1/participante/${id('Rafael')}`);
  // Nor does a list that isn't shown say that they are gone.
  it.reply('/grupo/1/participantes', { participantes: [] });
  await opcao('Rafael', 'Remover');
  await alerta('Excluir Rafael Ferreira Lima', 'Sim');
  await alerta(recusa, 'OK');
  it.platform.api.modos = [];
  await opcao('Rafael', 'Remover');
  await alerta('Confirma Exclusão?', 'Sim');
  await linha('Rafael').waitFor({ state: 'detached' });
  assert.deepEqual(gruposDe('Rafael'), []);
});

async function preencherDesligamento() {
  await gerenciar('Participantes');
  await opcao('Rafael', 'Solicitação de desligamento');
  await texto('Mudança de cidade').waitFor({ state: 'attached' });
  await choose(it.page, 'Ocorrência', 'Mudança de cidade');
  await it.page.locator('ion-textarea textarea').fill('Foi para Santos');
}

test('a leave removes nobody before its request is accepted, and sends that only once', async () => {
  const [pedido, remocao] = ['/grupo/solicitacao-desligamento', `/grupo/1/participante/${id('Rafael')}`];
  await preencherDesligamento();
  modo('recusar', pedido);
  await botao('Salvar').click();
  await alerta(recusa, 'OK');
  assert.deepEqual(it.sent(remocao), []);
  modo('falhar', remocao);
  await botao('Salvar').click();
  await texto(/falta remover o participante/).waitFor();
  it.platform.api.modos = [];
  await botao('Salvar').click();
  await linha('Rafael').waitFor({ state: 'detached' });
  const tipo = { anotacao: 'Foi para Santos', ocorrencias: 'Mudança de cidade' };
  const corpo = { idGrupo: casais, idParticipante: id('Rafael'), tipo, tipoGrupo: '1' };
  assert.deepEqual([corpos(pedido), gruposDe('Rafael')], [[corpo, corpo], []]);
});

test('a leave whose removal only lost its answer is finished by another save', async () => {
  await preencherDesligamento();
  const remocao = `**/grupo/1/participante/${id('Rafael')}`;
  await it.page.route(remocao, (route) => route.fetch().then(() => route.abort()), { times: 1 });
  await botao('Salvar').click();
  await texto(/falta remover o participante/).waitFor();
  await botao('Salvar').click();
  await linha('Rafael').waitFor({ state: 'detached' });
});

test('a transfer stops at a rule and at a refused removal, and repeats only a failed taking-in', async () => {
  const [saida, entrada] = ['/grupo/remover-participante-grupo', '/grupo/get-migra-participante'];
  await gerenciar('Participantes');
  await opcao('Rafael', 'Transferência de Participante');
  await transferir('Rafael', "Casa dos D'Ávila");
  await alerta('Este grupo atingiu o limite de participantes', 'Fechar');
  assert.deepEqual(it.sent(saida), []);
  assert.deepEqual(it.sent('/grupo/buscar-todos-grupos')[0]!.query, {
    page: '0',
    'per-page': '10',
    filtro: '',
    idGrupo: '1',
    tipo: '1',
  });

  modo('recusar', saida);
  await transferir('Rafael', 'Café e Oração');
  await alerta(recusa, 'Fechar');
  assert.deepEqual([it.sent(entrada), gruposDe('Rafael')], [[], [casais]]);

  modo('falhar', entrada);
  await transferir('Rafael', 'Café e Oração');
  await texto(/^\s*A transferência ficou sem resposta/).waitFor();
  assert.deepEqual([...(await flaws(it.page)), ...(await barriers(it.page))], []);
  await voltar('grupo-transferir-participantes');
  await alerta('ou em nenhum', 'Cancelar');
  it.platform.api.modos = [];
  await botao('Tentar novamente').click();
  await alerta('Participante migrado(a) com sucesso!', 'Fechar');
  await linha('Rafael').waitFor({ state: 'detached' });
  const rafael = String(id('Rafael'));
  assert.deepEqual([it.sent(saida).length, gruposDe('Rafael')], [2, [cafe]]);
  assert.deepEqual(it.sent(saida)[1]!.query, { id: '1', idPessoa: rafael, idNovo: '3', tipo: '1' });
  assert.deepEqual(it.sent(entrada)[1]!.query, { idGrupo: '3', idParticipante: rafael });
});

test('a transfer goes on after a removal that was carried out, though its answer never came', async () => {
  await semResposta(/remover-participante-grupo/);
  await gerenciar('Participantes');
  await opcao('Rafael', 'Transferência de Participante');
  await transferir('Rafael', 'Café e Oração');
  await texto(/^\s*A transferência não foi concluída/).waitFor();
  assert.deepEqual(gruposDe('Rafael'), []);
  await botao('Tentar novamente').click();
  await alerta('Participante migrado(a) com sucesso!', 'Fechar');
  assert.deepEqual(gruposDe('Rafael'), [cafe]);
});

test('whom the new group refuses goes back to the old one, with their role', async () => {
  modo('recusar', '/grupo/get-migra-participante');
  await gerenciar('Participantes');
  await opcao('Patrícia', 'Transferência de Participante');
  await transferir('Patrícia', 'Café e Oração');
  await alerta(recusa, 'Fechar');
  await botao('Desfazer transferência').click();
  await fechada('page-grupo-transferir-participantes');
  await linha('Patrícia').waitFor();
  assert.deepEqual([gruposDe('Patrícia'), vinculos('Patrícia').at(-1)!.idGrupoCargo], [[casais], 2]);
});

test('a taking-in whose answer never came cannot be undone into two groups', async () => {
  await semResposta(/get-migra-participante/);
  it.reply('/grupo/3/participantes', { error: true });
  await gerenciar('Participantes');
  await opcao('Rafael', 'Transferência de Participante');
  await transferir('Rafael', 'Café e Oração');
  await botao('Tentar novamente').click();
  await alerta('já participa', 'Fechar');
  await texto(/ficou sem resposta/).waitFor();
  assert.equal(await botao('Desfazer transferência').count(), 0);
  it.reply('/grupo/3/participantes', { participantes: [{ id: String(id('Rafael')) }] });
  await botao('Tentar novamente').click();
  await alerta('Participante migrado(a) com sucesso!', 'Fechar');
  assert.deepEqual(gruposDe('Rafael'), [cafe]);
});

test('who is known to be in no group may go back, and after a lost undoing is removed anew', async () => {
  modo('falhar', '/grupo/get-migra-participante');
  await semResposta(/participante-regra/);
  await gerenciar('Participantes');
  await opcao('Rafael', 'Transferência de Participante');
  await transferir('Rafael', 'Café e Oração');
  await texto(/ficou sem resposta/).waitFor();
  modo('recusar', '/grupo/get-migra-participante');
  await botao('Tentar novamente').click();
  await alerta(recusa, 'Fechar');
  await botao('Desfazer transferência').click();
  await it.request('/grupo/1/participante-regra');
  it.platform.api.modos = [];
  await texto(/não foi concluída/).waitFor();
  await botao('Tentar novamente').click();
  await alerta('Participante migrado(a) com sucesso!', 'Fechar');
  assert.deepEqual(gruposDe('Rafael'), [cafe]);
});

test('a link within a message opens outside, with its markup kept', async () => {
  const endereco = 'https://exemplo.test/estudo';
  it.reply('/grupo/1/mensagem/2', { titulo: 'Estudo', conteudo: `<a href="${endereco}"><b>Leia</b></a>` });
  await it.page.context().route(endereco, (route) => route.fulfill({ body: '' }));
  await it.open('GrupoMensagemPage', { idMensagem: 2, idGrupo: casais }, 'lider');
  const [janela] = await Promise.all([
    it.page.context().waitForEvent('page'),
    it.page.locator('mensagem-aberta a b').click(),
  ]);
  await janela.waitForURL(endereco);
  assert.ok(await texto('Estudo').isVisible());
});

test('a visitor is added over a lost request, and made a member over a refused one', async () => {
  await gerenciar('Visitantes');
  await botao('Adicionar Visitante').click();
  await botao('Selecionar Visitante').click();
  await escolher('Henrique');
  await alerta('Esta pessoa já participa deste grupo', 'Ok');
  await texto('Salvando...').waitFor({ state: 'detached' });
  assert.equal(await botao('Tentar novamente').count(), 0);
  await voltar('grupo-gerenciar-visitantes-add');
  await fechada('page-grupo-gerenciar-visitantes-add');

  modo('falhar', '/grupo/1/visitante-regra');
  await botao('Adicionar Visitante').click();
  await botao('Selecionar Visitante').click();
  await escolher('Vanessa');
  await texto('Conexão perdida, tente mais tarde.').waitFor();
  it.platform.api.modos = [];
  await botao('Tentar novamente').click();

  await opcao('Vanessa', 'Migrar');
  await botao('Calendário').click();
  await texto('Confirmar').click();
  modo('recusar', '/pessoa/migrar-cadastro');
  await botao('Migrar').click();
  await alerta(recusa, 'OK');
  assert.equal(await texto('Migração realizada com sucesso!').count(), 0);
  it.platform.api.modos = [];
  await botao('Migrar').click();
  await doGrupo('Participantes', 'Vanessa').waitFor();
  assert.equal(await doGrupo('Visitantes', 'Vanessa').count(), 0);
  const { dataHistorico, ...corpo } = corpos('/pessoa/migrar-cadastro')[1];
  assert.match(dataHistorico, /^\d{4}-\d\d-\d\d$/);
  assert.deepEqual(corpo, {
    ...{ finalizado: '1', idNovoTipo: 1, novoTipoMembro: 11, tipoMigracao: 'tipo', funcao: {} },
    ...{ pessoa: { id: id('Vanessa') }, grupos: [{ idGrupo: casais }], historico: 1, anotacao: '' },
  });
});

test('nobody is migrated while a part of the configuration is missing', async () => {
  it.reply('/pessoa/buscar-migracao-configuracao', { tipoPessoa: { id: 1, texto: 'Membro' }, ocorrencia: null });
  await it.open('GrupoMigrarVisitantePage', { idGrupo: casais, pessoa: { id: id('Wagner'), nome: 'Wagner' } }, 'lider');
  await texto(/não foi configurada/).waitFor();
  await botao('Calendário').click();
  await texto('Confirmar').click();
  await it.page.locator('calendar-dialog').waitFor({ state: 'detached' });
  assert.equal(await it.page.getByLabel('Tipo Pessoa', { exact: true }).inputValue(), 'MEMBRO');
  await becomes(() => botao('Migrar').isDisabled());
});

test('a removed visitor is gone from the group’s page also after the phone’s back button', async () => {
  await buildWith(it.page, { IS_PWA: false });
  await gerenciar('Visitantes', '/?ionic:hardwareBackButton=true');
  await opcao('Wagner', 'Remover');
  await alerta('Excluir Wagner Moreira', 'Sim');
  await linha('Wagner').waitFor({ state: 'detached' });
  await it.page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  await doGrupo('Visitantes', 'Wagner').waitFor({ state: 'detached' });
  await doGrupo('Visitantes', 'Henrique').waitFor();
});

test('the quick registration keeps what was typed until the visitor is in the group', async () => {
  const { page, platform } = it;
  await it.start('lider');
  await texto('Equipe').click();
  await botao(/Novo visitante/).click();
  await texto('A pessoa é').waitFor();
  await page.getByRole('textbox', { name: 'Nome' }).fill("Ana D'Arc");
  await choose(page, 'Sexo', 'Feminino');
  await page.getByRole('textbox', { name: 'Celular' }).fill('11987654321');
  modo('recusar', '/grupo/1/pessoa');
  await botao('Salvar').click();
  await alerta(recusa, 'OK');
  platform.api.modos = [];
  await botao('Salvar').click();
  await fechada('page-grupo-gerenciar-visitantes-add-visitante');
  assert.deepEqual(it.sent('/grupo/1/pessoa')[1]!.body, {
    ...{ nome: "Ana D'Arc", idSexo: 2, idTipoSugerido: null, nascimento: null, idPessoaTipo: 5 },
    contato: { email: '', telCelular: '11987654321' },
  });
  assert.equal(platform.dados.gruposVisitantes.at(-1)!.idPessoa, id("Ana D'Arc"));
});

test('a leader writes to one person and to the group, and a member reads it', async () => {
  const { page } = it;
  async function escrever(titulo: string) {
    await botao('Nova Mensagem').click();
    await page.getByRole('textbox', { name: 'Título' }).fill(titulo);
    await page.getByRole('textbox', { name: 'Mensagem' }).fill('Às 20h.\nTragam a Bíblia.');
    await page.locator('ion-toggle').click();
  }
  await abrirGrupo();
  await aba('Mensagens');
  await escrever('Só para você');
  await page.locator('page-buscar-pessoa').getByText('Beatriz Ferreira Lima').click();
  await botao('Enviar Mensagem').click();
  await fechada('page-grupo-mensagem-add');

  await escrever('Encontro de quarta');
  await voltar('buscar-pessoa');
  await page.getByRole('switch', { checked: false }).waitFor();
  modo('recusar', '/mensagem');
  await botao('Enviar Mensagem').click();
  await alerta(recusa, 'OK');
  it.platform.api.modos = [];
  it.reply('/mensagem', false);
  await botao('Enviar Mensagem').click();
  await alerta('Não foi possível concluir', 'OK');
  it.platform.api.trocas.clear();
  await botao('Enviar Mensagem').click();
  await page.locator('aba-mensagens').getByText('Encontro de quarta').waitFor();
  const comum = { aplicativo: '1', conteudo: 'Às 20h.\nTragam a Bíblia.', idMensagemTipo: 0, portal: '1' };
  const aoGrupo = { ...comum, titulo: 'Encontro de quarta', entidade: 'grupo', idEntidade: casais };
  const aUma = { ...comum, titulo: 'Só para você', entidade: 'pessoa', idEntidade: id('Beatriz') };
  assert.deepEqual(corpos('/mensagem'), [aUma, aoGrupo, aoGrupo, aoGrupo]);

  await abrirGrupo('membro');
  await aba('Mensagens');
  const nova = page.locator('aba-mensagens .nova', { hasText: 'Encontro de quarta' });
  await nova.click();
  assert.equal(await page.locator('mensagem-aberta .conteudo').innerText(), comum.conteudo);
  await voltar('grupo-mensagem');
  await nova.waitFor({ state: 'detached' });
});
