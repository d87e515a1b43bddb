// The institutions' legal documents, and what each person lets others know.
import type { NomeConfiguracao } from '../../src/app/services/config.ts';
import { momento } from '../datas.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';

/**
 * The routes pick a text by these two property names, and each text is a piece of HTML rather than
 * a whole page.
 */
interface Documentos {
  privacidade: string;
  termoUso: string;
}

/**
 * Besides the legal text, this one carries web, mail and telephone links, lists and emphasis, so
 * it exercises more of the page that shows it than the shorter pair below.
 */
const vidaNova: Documentos = {
  privacidade: `
<h2>Política de Privacidade</h2>
<p>A <strong>Comunidade Vida Nova</strong> cuida dos dados de quem caminha conosco com o mesmo respeito com que cuida das
pessoas. Esta política explica o que guardamos, para quê e por quanto tempo, conforme a
<a href="https://www.planalto.gov.br/ccivil_03/_ato2015-2018/2018/lei/l13709.htm">Lei Geral de Proteção de Dados
(Lei nº 13.709/2018)</a>.</p>
<h3>1. Dados que guardamos</h3>
<ul>
<li>Cadastro: nome, data de nascimento, CPF, estado civil, foto, endereço e contatos.</li>
<li>Vida na comunidade: grupos, ministérios, cursos, presenças e pedidos de oração.</li>
<li>Contribuições: data, valor e forma de pagamento.</li>
</ul>
<h3>2. Para que usamos</h3>
<p>Para cuidar de você e de sua família, organizar encontros e eventos, manter a segurança das crianças e cumprir
obrigações legais. Não vendemos nem cedemos dados para publicidade.</p>
<h3>3. Quem pode ver</h3>
<p>Somente líderes e a equipe da secretaria, cada um no limite de sua função. Em <em>Configurações</em> você escolhe se
seu aniversário, seus contatos e sua profissão aparecem para outros membros.</p>
<h3>4. Crianças e adolescentes</h3>
<p>Os dados de menores de idade só são tratados com o consentimento de um responsável e ficam restritos ao ministério
infantil.</p>
<h3>5. Seus direitos</h3>
<p>Você pode consultar, corrigir ou pedir a exclusão de seus dados quando quiser. Escreva para
<a href="mailto:privacidade@vidanova.example">privacidade@vidanova.example</a> ou ligue para
<a href="tel:+551130001000">(11) 3000-1000</a>. Respondemos em até 15 dias.</p>`,
  termoUso: `
<h2>Termos de Uso</h2>
<p>Ao usar o aplicativo da <strong>Comunidade Vida Nova</strong> você concorda com estes termos. Leia também a nossa
<a href="https://vidanova.example/privacidade">Política de Privacidade</a>.</p>
<h3>1. Sua conta</h3>
<p>A conta é pessoal. Guarde sua senha e avise a secretaria se perceber um acesso que não foi seu.</p>
<h3>2. Convivência</h3>
<p>Pedidos de oração, testemunhos e mensagens são lidos por outras pessoas. Escreva com respeito e não publique dados
de terceiros sem autorização.</p>
<h3>3. Contribuições</h3>
<p>As contribuições são voluntárias. Para cancelar uma contribuição recorrente, use o próprio aplicativo ou fale com a
tesouraria.</p>
<h3>4. Mudanças</h3>
<p>Quando estes termos mudarem, o aplicativo pedirá o seu aceite novamente. Dúvidas:
<a href="mailto:contato@vidanova.example">contato@vidanova.example</a>.</p>`,
};

/**
 * The same two documents in Spanish, for institutions whose headquarters is number 2.
 */
const caminoDeLuz: Documentos = {
  privacidade: `
<h2>Política de Privacidad</h2>
<p>La <strong>Iglesia Camino de Luz</strong> protege los datos de sus miembros según la
<a href="https://www.bcn.cl/leychile/navegar?idNorma=141599">Ley 19.628 sobre protección de la vida privada</a>.</p>
<h3>Qué guardamos</h3>
<p>Su nombre, contactos, familia y participación en las células. Solo los líderes que le acompañan pueden verlos.</p>
<h3>Sus derechos</h3>
<p>Puede pedir la corrección o eliminación de sus datos en
<a href="mailto:datos@camino.example">datos@camino.example</a>.</p>`,
  termoUso: `
<h2>Términos de Uso</h2>
<p>Esta aplicación es para miembros y amigos de la <strong>Iglesia Camino de Luz</strong>. Su cuenta es personal; cuide
su contraseña y trate a los demás con respeto.</p>
<p>Más información en <a href="https://camino.example/terminos">camino.example/terminos</a>.</p>`,
};

/** By the institution whose headquarters wrote them. */
export const documentos: Record<number, Documentos> = { 1: vidaNova, 2: caminoDeLuz };

/**
 * The order is part of the data: a setting's id ends in its place here. For person 12,
 * "divulgarContato" has place 2 and id 122. Moving a name would change what an id already handed
 * out refers to, and since the place has a single digit, the list can hold ten names at most.
 */
export const nomesConfiguracao: NomeConfiguracao[] = [
  'receberAniversario',
  'divulgarAniversario',
  'divulgarContato',
  'profissaoportal',
  'quer_visita',
];

export interface Privacidade {
  /**
   * Kept as booleans; the settings route sends them out as 0 or 1 but takes only booleans back.
   * Being a Record, it needs a default for each name in NomeConfiguracao.
   */
  configuracoes: Record<NomeConfiguracao, boolean>;
  /** The registered consent. */
  lgpd: { created_at: string; ip: string } | null;
}

/**
 * Only builds the record; the caller has to store it in lgpd. The address is the same for
 * everyone.
 */
export const registrarAceite = (created_at: string) => ({ created_at, ip: '203.0.113.27' });

/** What a person lets others know. */
export function privacidadeDe(pessoa: PessoaDemo): Privacidade {
  // The settings are made at the first request and kept on the person, so later calls return the
  // same object and callers can change it in place. The defaults vary by id: for person 15,
  // divulgarContato is false (15 % 5 is 0) and profissaoportal is true (15 % 3 is 0). The consent
  // is also worked out just this once, from the account's aceite, with a moment that differs by
  // person: id 20 passes -200. An acceptance given later must therefore write lgpd itself.
  return (pessoa.privacidade ??= {
    configuracoes: {
      receberAniversario: true,
      divulgarAniversario: true,
      divulgarContato: pessoa.id % 5 !== 0,
      profissaoportal: pessoa.id % 3 === 0,
      quer_visita: false,
    },
    lgpd: pessoa.conta?.aceite ? registrarAceite(momento(-180 - pessoa.id, '19:42')) : null,
  });
}
