import { Pipe, type PipeTransform } from '@angular/core';
import type { Endereco } from '../services/endereco';

/** An address on one line. */
@Pipe({ name: 'endereco' })
export class EnderecoPipe implements PipeTransform {
  transform(endereco: Endereco | null | undefined, esconderComplemento: boolean | string = false) {
    if (!endereco) return '';
    const { paisNome, formatado, logradouro, numero, bairro, cep, cidadeNome, estadoSigla, complemento } = endereco;
    if (paisNome && paisNome !== 'BRASIL' && formatado) return formatado;
    const cidade = [cidadeNome, cidadeNome && estadoSigla].filter(Boolean).join(' - ');
    const local = [[logradouro, numero].filter(Boolean).join(' '), bairro, cep].filter(Boolean).join(' - ');
    const linha = [local, cidade].filter(Boolean).join(', ');
    return linha + (complemento && !esconderComplemento ? ` - ${complemento}` : '') || '--';
  }
}
