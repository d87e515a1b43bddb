// What the checkout reads out of the platform's and the card service's replies.
import { existe, mesmoId } from '../../base/values';
import type { FormaPagamento } from '../../services/contribua';

export interface Forma {
  valor: FormaPagamento;
  /** The gateway's kind; the boleto has none. */
  tipo?: number;
  imagem: string;
  label: string;
  /** Of the button that leads to its payment page. */
  abrir?: string;
}

export const formas: Forma[] = [
  { valor: 'pagseguro', tipo: 1, imagem: 'pagseguro.png', label: 'Pagseguro', abrir: 'Abrir Pagseguro' },
  { valor: 'cartao', tipo: 4, imagem: 'master.png', label: 'Cartão de Crédito' },
  { valor: 'boleto', imagem: 'boleto.png', label: 'Boleto', abrir: 'Visualizar Boleto' },
  { valor: 'paypal', tipo: 5, imagem: 'paypal-logo-app.png', label: 'Paypal', abrir: 'Abrir Paypal' },
];

/** False for an offer that cannot be read. */
export function formasOferecidas(oferta: string | object) {
  try {
    const { hasGateway, hasBoleto } = typeof oferta === 'string' ? JSON.parse(oferta) : oferta;
    const gateways = Object.values<{ tipo?: number } | null>(hasGateway ?? {});
    return formas.filter(({ tipo }) =>
      tipo ? gateways.some((gateway) => mesmoId(gateway?.tipo, tipo)) : existe(hasBoleto),
    );
  } catch {
    return false;
  }
}

const nomes = {
  number: 'número cartão',
  verification_value: 'Código de Segurança',
  expiration: 'Mês ou Ano de Vencimento',
  first_name: 'Titular',
  last_name: 'Titular - Está sem sobrenomes',
};

/** The fields that the card service found fault with, in the person's words. */
export function camposInvalidos(errors: object) {
  return Object.entries(nomes).reduce(
    (texto, [chave, nome]) => texto.replaceAll(chave, nome),
    Object.keys(errors).join(),
  );
}
