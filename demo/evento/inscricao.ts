// The web registrations service: a small form outside the application, which really registers.
import { createHmac, randomBytes } from 'node:crypto';
import { quantia } from '../../src/app/base/values.ts';
import { type Api, type Pedido, Recusa } from '../api.ts';
import { escapar, pagina } from '../fora/fora.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';
import { acharEvento, escolhas, inscrever, inscricaoDe, pagamentoDe } from './registros.ts';
import type { EventoDemo, InscricaoDemo } from './tipos.ts';

/** Tells the form who comes, without the session's token. */
const segredo = randomBytes(16);
/**
 * The same person keeps the same key while the process runs. A restart draws a new segredo, after
 * which older links no longer name anyone and the form asks for an e-mail instead.
 */
const chaveDe = ({ id }: PessoaDemo) => createHmac('sha256', segredo).update(String(id)).digest('hex').slice(0, 24);

export const linkInscricao = (origem: string, { uuid }: EventoDemo, pessoa: PessoaDemo) =>
  `${origem}/inscricoes/${uuid}?chave=${chaveDe(pessoa)}`;

/**
 * The symbol goes to quantia as well as in front of the amount. The event's institution must exist
 * in dados, or the lookup throws.
 */
export function preco({ instituicoes }: Dados, { idInstituicao }: EventoDemo, centavos: number) {
  const moeda = instituicoes.find(({ id }) => id === idInstituicao)!.config.currencySymbol ?? '';
  return `${moeda} ${quantia(centavos, moeda)}`;
}

/**
 * A floated legend sits inside its rounded box instead of on the border, and the labels clear it
 * so that they start below.
 */
const estilo = `<style>
  fieldset { margin: 16px 0; padding: 8px 16px 12px; border: 0; border-radius: 14px; background: #fff }
  legend { float: left; width: 100%; padding: 4px 0; font-weight: 600 }
  label { display: flex; clear: both; align-items: center; gap: 10px; min-height: 44px }
  input[type=text], input[type=email], button { box-sizing: border-box; width: 100%; min-height: 44px; font: inherit }
  button { border: 0; border-radius: 12px; background: #26237c; color: #fff; font-weight: 600 }
  [role=alert] { color: #a3162b }
</style>`;

/**
 * Posts to the page's own address, so the key and any registration id in it reach the POST handler
 * too. Object.fromEntries keeps just the last of several fields with one name, hence the separate
 * getAll for the ticked services. A refusal is shown in the alert and leaves the form as filled
 * in; success replaces the whole content of main.
 */
const envio = `<script>
  document.forms[0].onsubmit = async (event) => {
    event.preventDefault();
    const aviso = document.querySelector('[role=alert]');
    const form = new FormData(event.target);
    const body = JSON.stringify({ ...Object.fromEntries(form), servicos: form.getAll('servico') });
    try {
      const reply = await (await fetch(location.href, { method: 'POST', body })).json();
      if (reply.error) aviso.textContent = reply.message;
      else document.querySelector('main').innerHTML = reply.comprovante;
    } catch {
      aviso.textContent = 'Conexão perdida, tente mais tarde.';
    }
  };
</script>`;

/**
 * A GET shows the form, or the receipt if the person named by the key is already registered. The
 * form's script sends a POST, which resolves the person and the choices, passes them through
 * aceitar and answers with the same receipt. The application's own route for registering also goes
 * through aceitar, so the same refusals hold for both.
 */
export function paginaDeInscricao(api: Api, dados: Dados) {
  /** The event, and whoever the address's key names. */
  function visita({ params, query }: Pedido) {
    const evento = dados.eventos.find(({ uuid }) => uuid === params['uuid']);
    if (!evento) throw new Recusa('Evento não encontrado');
    // Only people of the event's institution can be named, whether by key or by e-mail.
    const pessoas = dados.pessoas.filter(({ idInstituicao }) => idInstituicao === evento.idInstituicao);
    // Without a key, or with one that matches nobody, quem is undefined and the visitor is treated
    // as unknown.
    return { evento, pessoas, quem: pessoas.find((pessoa) => chaveDe(pessoa) === query['chave']) };
  }

  // The checks come before inscrever, which tests nothing itself and would add a second
  // registration for the same person. A registration that was given up still blocks a new one.
  function aceitar(evento: EventoDemo, pessoa: PessoaDemo | undefined, mais?: Parameters<typeof inscrever>[3]) {
    if (evento.inscricoes === 'nenhuma') throw new Recusa('As inscrições estão encerradas');
    if (!pessoa || pessoa.isAnonimo) throw new Recusa('Pessoa não encontrada');
    if (inscricaoDe(dados, evento, pessoa)) throw new Recusa('Esta pessoa já está inscrita');
    return inscrever(dados.inscricoes, evento, pessoa.id, mais);
  }

  function comprovante(evento: EventoDemo, inscricao: InscricaoDemo, { nome }: PessoaDemo) {
    const { lotes, servicos } = escolhas(evento, inscricao);
    return `<h2>Inscrição confirmada</h2><p>${escapar(nome)}</p>
      <ul>${[...lotes, ...servicos].map((um) => `<li>${escapar(um.nome)}</li>`).join('')}</ul>
      <p>Total: <strong>${preco(dados, evento, pagamentoDe(evento, inscricao).valorTotal)}</strong></p>
      <button onclick="window.close()">Voltar ao aplicativo</button>`;
  }

  function formulario(evento: EventoDemo, quem?: PessoaDemo) {
    // Leaves out the heading when there is nothing under it, as with an event that offers no
    // services. The title is escaped here, but campos is inserted as it is and must already be
    // HTML.
    const grupo = (nome: string, campos: string[]) =>
      campos.length ? `<fieldset><legend>${escapar(nome)}</legend>${campos.join('')}</fieldset>` : '';
    // The value and the label are escaped, the attributes are not: atributos has to be markup
    // written in this code, never text from the data.
    const opcao = (atributos: string, valor: string | number, nome: string) =>
      `<label><input ${atributos} value="${escapar(String(valor))}">${escapar(nome)}</label>`;
    const oferta = ({ nome, valor }: { nome: string; valor: number }) => `${nome} (${preco(dados, evento, valor)})`;
    // The field name carries the question's id, and the POST handler reads the answer back under
    // the same name: question 4 travels as pergunta4.
    const perguntas = evento.perguntas.map(({ id, pergunta, alternativas }) =>
      grupo(
        pergunta,
        alternativas.length
          ? alternativas.map((uma) => opcao(`type="radio" name="pergunta${id}"`, uma, uma))
          : [`<input type="text" name="pergunta${id}" aria-label="${escapar(pergunta)}">`],
      ),
    );
    const partes = [
      quem
        ? `<p>Inscrição de <strong>${escapar(quem.nome)}</strong></p>`
        : grupo('E-mail de quem vai participar', [
            '<input type="email" name="email" aria-label="E-mail" placeholder="rafael2@exemplo.org" required>',
          ]),
      grupo(
        'Ingresso',
        evento.lotes.map((lote, i) => opcao(`type="radio" name="lote" ${i ? '' : 'checked'}`, lote.id, oferta(lote))),
      ),
      grupo(
        'Serviços',
        evento.servicos.map((um) => opcao('type="checkbox" name="servico"', um.id, oferta(um))),
      ),
      ...perguntas,
    ];
    // The script comes after the form because it looks for document.forms[0] as soon as it runs.
    return `<form>${partes.join('')}<p role="alert"></p><button>Confirmar inscrição</button></form>${envio}`;
  }

  for (const caminho of ['/:uuid', '/:uuid/:idInscricao', '/evento/dados-gerais/:uuid/']) {
    api.fora('GET', `/inscricoes${caminho}`, (pedido) => {
      const { evento, quem } = visita(pedido);
      // Someone who opens the link again after registering gets the receipt, not a second form.
      const feita = quem && inscricaoDe(dados, evento, quem);
      const corpo = feita ? comprovante(evento, feita, quem) : formulario(evento, quem);
      return pagina(escapar(evento.tema), `${estilo}<main>${corpo}</main>`);
    });

    api.fora('POST', `/inscricoes${caminho}`, (pedido) => {
      const { body, params } = pedido;
      const { evento, pessoas, quem } = visita(pedido);
      // The key takes precedence over a typed e-mail. The test for contato.email keeps a person
      // without an address from matching a body that has none either.
      const pessoa = quem ?? pessoas.find(({ contato }) => contato.email && contato.email === body.email);
      const lote = evento.lotes.find(({ id }) => id === Number(body.lote));
      // A missing choice becomes NaN, which equals no id, so it is refused just like a ticket of
      // another event.
      if (!lote) throw new Recusa('Escolha um ingresso');
      // Unanswered questions become empty texts here and are filtered out below, so respostas
      // holds only what was answered.
      const respostas = evento.perguntas.map(({ id }) => [id, String(body[`pergunta${id}`] ?? '')]);
      // The optional idInscricao of the address tells who is registering the other person; without
      // it idInscritoPor is null. Services are picked by going through the event's own list, so
      // unknown ids drop out and repeated ones count once. Wrapping in an array and flattening
      // accepts a list, a single value or none.
      const inscricao = aceitar(evento, pessoa, {
        idInscritoPor: dados.inscricoes.find(({ id }) => id === Number(params['idInscricao']))?.idPessoa ?? null,
        lotes: [{ idLote: lote.id, quantidade: 1 }],
        servicos: evento.servicos.map(({ id }) => id).filter((id) => [body.servicos].flat().includes(String(id))),
        respostas: Object.fromEntries(respostas.filter(([, resposta]) => resposta)),
      });
      // The person is known by now, since aceitar throws when there is none.
      return { comprovante: comprovante(evento, inscricao, pessoa!) };
    });
  }

  api.post('/evento-api/verifica-inscricao-pessoa', (pedido) =>
    Boolean(inscricaoDe(dados, acharEvento(dados, pedido, pedido.body.idEvento), pedido.pessoa)),
  );
  // Sends no choices, so the registration gets the defaults of inscrever: the event's first ticket
  // and no services.
  api.post('/evento-api/inscrever-pessoa-evento', (pedido) => ({
    id: aceitar(acharEvento(dados, pedido, pedido.body.idEvento), pedido.pessoa).id,
  }));
}
