import { Pipe, type PipeTransform } from '@angular/core';

@Pipe({ name: 'resumo' })
export class ResumoPipe implements PipeTransform {
  transform(texto: string | null | undefined, limite: number | string = 10) {
    const maximo = parseInt(String(limite), 10);
    return texto && texto.length > maximo ? `${texto.slice(0, maximo)}...` : (texto ?? '');
  }
}
