import { inject, Pipe, type PipeTransform } from '@angular/core';
import { ConfigProvider } from '../services/config';

/** An amount in whole cents, with the session's currency. Not pure: it follows the session. */
@Pipe({ name: 'moeda', pure: false })
export class MoedaPipe implements PipeTransform {
  private readonly configProvider = inject(ConfigProvider);

  transform(...quantia: Parameters<ConfigProvider['moeda']>) {
    return this.configProvider.moeda(...quantia);
  }
}
