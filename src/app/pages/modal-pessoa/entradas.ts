import barChart from 'ionicons/bar-chart.svg';
import calendar from 'ionicons/calendar.svg';
import card from 'ionicons/card.svg';
import chatbubbles from 'ionicons/chatbubbles.svg';
import create from 'ionicons/create.svg';
import documentText from 'ionicons/document-text.svg';
import footsteps from 'ionicons/footsteps.svg';
import handLeft from 'ionicons/hand-left.svg';
import heart from 'ionicons/heart.svg';
import key from 'ionicons/key.svg';
import logoFacebook from 'ionicons/logo-facebook.svg';
import people from 'ionicons/people.svg';
import peopleCircle from 'ionicons/people-circle.svg';
import swapHorizontal from 'ionicons/swap-horizontal.svg';
import time from 'ionicons/time.svg';
import trash from 'ionicons/trash.svg';
import trendingUp from 'ionicons/trending-up.svg';
import type { Pessoa } from '../../services/pessoa';
import type { ModalPessoaPage } from './modal-pessoa';
import { partes, visitante, type Visao } from './visao';

/** A line that leads from a person to what else is known of them. */
export interface Entrada {
  icone: string;
  /** A text to translate, around the institution's words for the terms in braces. */
  rotulo: string;
  valor?: (pessoa: Pessoa) => string;
  mostra?: (visao: Visao) => boolean;
  abre: (pagina: ModalPessoaPage, pessoa: Pessoa) => unknown;
}

export interface Cartao {
  titulo: string;
  mostra: (visao: Visao) => boolean;
  entradas: Entrada[];
}

const convencao = () => Boolean(instituicaoConstants.IS_CONVENCAO);

const todos: Cartao[] = [
  {
    titulo: 'Participações',
    mostra: (visao) => partes(visao).endereco,
    entradas: [
      {
        icone: create,
        rotulo: 'Anotações',
        mostra: ({ meuCadastro, usuario }) => Boolean(meuCadastro) && !usuario.hasConfig(156),
        abre: ({ screen }) => screen.open('AnotacaoListPage'),
      },
      {
        icone: people,
        rotulo: 'Familiares',
        mostra: ({ permissao, usuario }) => !usuario.hasConfig(permissao ? 176 : 210),
        abre: ({ screen }, { id }) => screen.open('ModalPessoaFamiliaresPage', { idPessoa: id }),
      },
      {
        icone: peopleCircle,
        rotulo: '{grupos}',
        valor: ({ qtdgrupos }) => `${qtdgrupos ?? ''}`,
        abre: ({ screen }, { id }) => screen.open('MeusGruposMinisteriosPage', { idPessoa: id, tipo: 1 }),
      },
      {
        icone: handLeft,
        rotulo: '{ministerios}',
        valor: ({ qtdministerios }) => `${qtdministerios ?? ''}`,
        mostra: ({ usuario }) => usuario.hasConfig(112),
        abre: ({ screen }, { id }) => screen.open('MeusGruposMinisteriosPage', { idPessoa: id, tipo: 2 }),
      },
      {
        icone: footsteps,
        rotulo: '{mda}',
        valor: ({ hasMda }) => (hasMda?.numDiscipuladores ? 'Sim' : 'Não'),
        mostra: ({ pessoa, usuario }) => Boolean(pessoa.podeEditar) && usuario.hasConfig(19) && !convencao(),
        abre: ({ screen }, pessoa) => screen.open('MdaPessoaPage', { pessoa, modoReduzido: true }),
      },
      {
        icone: calendar,
        rotulo: '{eventos} e {ensinos}',
        abre: ({ screen }, { id }) => screen.open('PessoaProjetosEnsinosPage', { idPessoa: id }),
      },
      {
        icone: time,
        rotulo: 'Histórico de {ensinos}',
        abre: ({ screen }, { id }) => screen.open('HistoricoEventosPage', { idPessoa: id }),
      },
      {
        icone: heart,
        rotulo: 'Contribuições',
        mostra: ({ meuCadastro, usuario }) => Boolean(meuCadastro) && usuario.hasConfig(79) && !convencao(),
        abre: ({ screen }, { id }) => screen.open('MinhasContribuicoesPage', { idPessoa: id }),
      },
      {
        icone: trendingUp,
        rotulo: 'Trilho de Crescimento',
        mostra: ({ usuario }) => Boolean(servicosExternos.TRILHO_URL) && !usuario.hasConfig(127) && !convencao(),
        abre: ({ links }, { uuid }) => links.open(`${servicosExternos.TRILHO_URL}/trilho-externo/${uuid}`),
      },
      {
        icone: chatbubbles,
        rotulo: 'Acompanhamentos',
        mostra: ({ meuCadastro, usuario }) => !meuCadastro && usuario.hasPermissao('ACOMPANHAMENTO'),
        abre: ({ screen }, { id }) => screen.open('AcompanhamentoPessoaPage', { idPessoa: id }),
      },
    ],
  },
  {
    titulo: 'Gerenciar',
    mostra: ({ meuCadastro, usuario }) => !meuCadastro && usuario.hasPermissao('PESSOA_MIGRAR'),
    entradas: [{ icone: swapHorizontal, rotulo: 'Migrar Cadastro', abre: (pagina) => pagina.migrar() }],
  },
  {
    titulo: 'Configurações',
    mostra: ({ meuCadastro }) => Boolean(meuCadastro),
    entradas: [
      {
        icone: documentText,
        rotulo: 'Meus Documentos',
        abre: ({ screen }, { id }) => screen.open('DocumentosPage', { idPessoa: id }),
      },
      {
        icone: card,
        rotulo: 'Minhas Carteirinhas',
        mostra: ({ usuario }) => !usuario.hasConfig(148),
        abre: (pagina, pessoa) => pagina.carteirinhas(pessoa),
      },
      { icone: key, rotulo: 'Alterar Senha', abre: ({ screen }) => screen.open('AlterarSenhaPage') },
      {
        icone: logoFacebook,
        rotulo: 'Vincular Facebook',
        mostra: ({ social }) => social === 'vincular',
        abre: ({ conta }) => conta.vincular(),
      },
      {
        icone: logoFacebook,
        rotulo: 'Desvincular Facebook',
        mostra: ({ social }) => social === 'desvincular',
        abre: ({ conta }) => conta.desvincular(),
      },
      {
        icone: barChart,
        rotulo: 'Relatórios',
        mostra: ({ pessoa, usuario }) =>
          !(usuario.hasConfig(160) && visitante(pessoa)) &&
          !usuario.isAnonimo() &&
          !usuario.hasConfig(180) &&
          [8, 9, 10, 11, 26].some((chave) => usuario.hasConfig(chave)),
        abre: ({ links }, { apiKey }) => links.open(`${ApiConfig.PORTAL_URL}/inicio?appKey=${apiKey}`),
      },
      { icone: trash, rotulo: 'Exclusão de perfil', abre: ({ conta }) => conta.excluir() },
    ],
  },
];

/** The texts and terms of a label, one after the other. */
export function partesDoRotulo(rotulo: string) {
  return rotulo
    .split(/(\{\w+\})/)
    .filter(Boolean)
    .map((parte) => {
      const termo = /^\{(\w+)\}$/.exec(parte)?.[1];
      return { termo, texto: parte };
    });
}

/** The cards that show, each with its entries that show. */
export function cartoes(visao: Visao): Cartao[] {
  return todos
    .filter(({ mostra }) => mostra(visao))
    .map((cartao) => ({ ...cartao, entradas: cartao.entradas.filter(({ mostra }) => !mostra || mostra(visao)) }));
}
