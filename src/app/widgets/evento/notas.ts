type Valor = number | string | null | undefined;

/** A grade or an attendance that came in hundredths; 0 while it is not yet evaluated. */
export const centesimos = (valor: Valor) => Number(valor) / 100 || 0;

const situacoes: Record<string, string> = { 0: 'Cursando', 1: 'Aprovado', 2: 'Reprovado', 3: 'Desistente' };

/** A person's standing in a module, as a text to translate. */
export const situacaoDoModulo = (status: Valor) => situacoes[Number(status ?? NaN)] ?? '';
