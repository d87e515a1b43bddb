import { Pipe, type PipeTransform } from '@angular/core';
import { formatDate } from '../base/dates';

@Pipe({ name: 'data' })
export class DataPipe implements PipeTransform {
  transform(valor: string | Date | null | undefined, padrao: string) {
    return formatDate(valor, padrao);
  }
}
