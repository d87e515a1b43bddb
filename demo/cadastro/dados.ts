// The forms that the institutions define, and what can be chosen in them.
import type { Campo, Opcao } from '../../src/app/services/campo.ts';

/**
 * Ids come from the position, starting at 1: "Masculino" gets 1 and "Feminino" 2. gravar relies on
 * that 1 to fill in sexo, so the order of such a list must not change, and a new label belongs at
 * its end.
 */
const opcoes = (...labels: string[]): Opcao[] => labels.map((label, i) => ({ id: i + 1, label }));
/**
 * Here the label is its own id, so a person's record holds the text itself, such as "filho" in
 * papel. The order may change freely, but a reworded label no longer matches what was stored
 * before.
 */
const comTexto = (...labels: string[]): Opcao[] => labels.map((label) => ({ id: label, label }));

/** The fields by their names, which are the names of a person's data too. */
export const catalogo: Record<string, Omit<Campo, 'name'>> = {
  nome: { type: 'input', label: 'Nome Completo', tamanho: 80 },
  apelido: { type: 'input', label: 'Como gosta de ser chamado', tamanho: 20 },
  email: { type: 'input', label: 'E-mail', inputType: 'email', tamanho: 80 },
  senha: { type: 'input', label: 'Senha', inputType: 'password', tamanho: 30 },
  nascimento: { type: 'date', label: 'Data de Nascimento', displayFormat: 'DD/MM/YYYY', pickerFormat: 'DD MMMM YYYY' },
  idSexo: { type: 'select', label: 'Sexo', options: opcoes('Masculino', 'Feminino') },
  estadoCivil: {
    type: 'select',
    label: 'Estado Civil',
    options: comTexto('Solteiro(a)', 'Casado(a)', 'Divorciado(a)', 'Viúvo(a)'),
  },
  cpf: { type: 'inputmask', label: 'CPF', mask: { type: 'custom', custom: '999.999.999-99' }, inputType: 'tel' },
  telCelular: { type: 'inputmask', label: 'Celular', mask: { type: 'phone' } },
  telResidencial: { type: 'inputmask', label: 'Telefone Residencial', mask: { type: 'phone' } },
  telComercial: { type: 'inputmask', label: 'Telefone Comercial', mask: { type: 'phone' } },
  telContato: { type: 'inputmask', label: 'Telefone para Contato', mask: { type: 'phone' } },
  endereco: { type: 'endereco', label: 'Endereço' },
  profissao: { type: 'profissaoselect', label: 'Profissão' },
  areas: {
    type: 'multiselect',
    label: 'Onde gostaria de servir',
    options: ['Ação social', 'Cozinha', 'Crianças', 'Intercessão', 'Louvor', 'Mídia e som', 'Recepção', 'Teatro'].map(
      (label, i) => ({ value: i + 1, label }),
    ),
  },
  batizado: { type: 'checkbox', label: 'Já fui batizado' },
  querVisita: { type: 'checkbox', label: 'Gostaria de receber uma visita' },
  papel: { type: 'select', label: 'Parentesco', options: comTexto('filho', 'filha', 'pai', 'mãe', 'avô', 'avó') },
  anotacoes: { type: 'textarea', label: 'Observações', tamanho: 200 },
};

/** Each kind of form: its fields in order, the required ones with an asterisk, the sections with "#". */
export const formularios: Record<string, string> = {
  APP_CAD_INICIO: 'nome*, email*, senha*, telCelular*, nascimento, idSexo, cpf',
  APP_EXT_OVEL: '# Responsável, nome*, email*, senha*, telCelular*, cpf, endereco',
  APP_CAD_MEU: `# Dados Pessoais, nome*, apelido, nascimento*, idSexo, estadoCivil, cpf,
    # Contato, email*, telCelular*, telResidencial, endereco, # Sobre Você, profissao, areas, batizado`,
  APP_CAD_MEMBRO: `# Dados Pessoais, nome*, apelido, nascimento, idSexo*, estadoCivil, cpf,
    # Contato, email, telCelular, telResidencial, telComercial, endereco, # Vida na Igreja, profissao, areas, batizado,
    anotacoes`,
  APP_CAD_VISIT: 'nome*, telCelular*, email, nascimento, idSexo, endereco, querVisita, anotacoes',
  APP_FAMILIAR: 'nome*, papel*, nascimento*, idSexo*, telCelular, anotacoes',
  APP_GRU_MEMBRO: 'nome*, telCelular*, email, nascimento, idSexo, areas',
  APP_GRU_VISIT: 'nome*, telCelular, email, querVisita',
  APP_GRU_ESPOR: 'nome*, telContato',
  APP_CON_MEMBRO: 'nome*, email*, cpf*, anotacoes',
};

/**
 * Twenty positions, split at any white space, line breaks included. Each must therefore be a
 * single word, as one of two words would turn into two positions. The text also starts and ends
 * right at a word, because white space at either end would add an empty position.
 */
const cargos =
  `Analista Assistente Auxiliar Consultor Coordenador Diretor Encarregado Estagiário Fiscal Gerente Instrutor
  Monitor Operador Planejador Professor Promotor Representante Supervisor Técnico Tecnólogo`.split(/\s+/);
/**
 * One hundred areas, split at a comma with the white space after it. This keeps names of several
 * words whole, such as "Educação Física", and swallows the line breaks and indentation, which
 * follow a comma too. A comma without a space after it would not split.
 */
const areas = `Administração, Agronegócio, Alimentos, Almoxarifado, Análises Clínicas, Arquivo, Artes, Atendimento,
  Auditoria, Automação, Aviação, Bibliotecas, Biotecnologia, Cadastro, Cenografia, Cinema, Climatização, Cobrança, Comércio,
  Compras, Comunicação, Construção, Contabilidade, Controladoria, Costura, Cozinha, Crédito, Dados, Dança, Desenho, Design,
  Direito, Documentação, Edificações, Editoração, Educação Física, Educação Infantil, Eletricidade, Eletrônica, Embalagens,
  Enfermagem, Energia Solar, Engenharia, Esportes, Estatística, Eventos, Expedição, Exportação, Farmácia, Faturamento,
  Finanças, Fisioterapia, Fotografia, Frota, Gastronomia, Geoprocessamento, Hotelaria, Iluminação, Importação, Imóveis,
  Informática, Jardinagem, Jornalismo, Laboratório, Licitações, Limpeza, Línguas, Logística, Manutenção, Marcenaria,
  Marketing, Matemática, Mecânica, Meio Ambiente, Mineração, Moda, Música, Nutrição, Obras, Odontologia, Panificação,
  Pesquisa, Petróleo, Pintura, Produção, Projetos, Publicidade, Qualidade, Química, Radiologia, Recepção, Recursos Humanos,
  Redes, Saneamento, Saúde, Segurança, Telecomunicações, Transportes, Turismo, Vendas`.split(/,\s+/);

/** Two thousand professions, as a large institution has collected them. */
export function criarProfissoes() {
  // Pairs each position with each area, 20 times 100, going through all the areas before the next
  // position. The first is "Analista de Administração", and the hundred and first "Assistente de
  // Administração".
  const nomes = cargos.flatMap((cargo) => areas.map((area) => `${cargo} de ${area}`));
  // The value is the place in the list, so it shifts when the lists above change: with one more
  // area, "Assistente de Administração" would move from 101 to 102, and a profissao stored by its
  // value would then point to another label. The gapless count from 1 is also what addProfissao in
  // cadastro.ts builds on when it takes the length plus one.
  return nomes.map((label, i) => ({ value: i + 1, label }));
}
