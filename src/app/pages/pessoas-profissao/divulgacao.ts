import type { Divulgacao } from '../../widgets/pessoa/contato-card';

/** `divulgarContato` by its value: only a 1 shows the contact. */
export function divulgacao(divulgarContato: unknown): Divulgacao {
  const valor = Number(divulgarContato ?? NaN);
  return valor === 1 ? 'sim' : valor === 0 ? 'nao' : 'omitida';
}
