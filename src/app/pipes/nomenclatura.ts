import { inject, Pipe, type PipeTransform } from '@angular/core';
import { ConfigProvider } from '../services/config';

/** The institution's word for a term. Not pure: it follows the session. */
@Pipe({ name: 'nomenclatura', pure: false })
export class NomenclaturaPipe implements PipeTransform {
  private readonly configProvider = inject(ConfigProvider);

  transform(termo: string) {
    return this.configProvider.getNomenclatura(termo);
  }
}
