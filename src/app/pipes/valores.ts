import { Pipe, type PipeTransform } from '@angular/core';

/** The plans of a payment reply, as a list. */
@Pipe({ name: 'valores' })
export class ValoresPipe implements PipeTransform {
  transform<T>(planos: Record<string, T> | T[] | null | undefined): T[] {
    return Object.values(planos ?? {});
  }
}
