import { inject, Injectable } from '@angular/core';
import type { Id } from '../base/values';
import { Links } from '../device/links';
import { type Opening, Screen } from '../screen/screen';
import { Door } from './door';
import { UserProvider } from './user';

/** What the platform attaches to an article, a message, a meeting or an institution: an address, or a way to a page. */
export interface Link {
  id?: Id;
  nome?: string | null;
  url?: string | null;
  /** "_blank" or "_system"; in the news also "contribua", "culto", "evento" and "enquete". */
  target?: string | null;
  subtitulo?: string | null;
  imagem?: string | null;
  /** A `ConfigLink` as JSON text. */
  config?: string | null;
  principal?: Id | null;
}

interface ConfigLink {
  principal?: Id;
  link?: string;
  idCulto?: Id;
  dataInicio?: string;
  idCultoAgenda?: Id;
  idEvento?: Id;
}

/** Nothing when the text is no JSON object. */
export function configLink({ config }: Link): ConfigLink | undefined {
  try {
    const value: unknown = JSON.parse(config ?? '');
    return value && typeof value === 'object' && !Array.isArray(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

/** Opens a `Link`. */
@Injectable({ providedIn: 'root' })
export class LinkOpener {
  private readonly links = inject(Links);
  private readonly door = inject(Door);
  private readonly screen = inject(Screen);
  private readonly userProvider = inject(UserProvider);

  /** Its address, whatever its target: in the application's own browser for "_blank", else in the device's. */
  openAddress({ url, target }: Link) {
    return this.links.open(url, target === '_blank' ? '_blank' : '_system');
  }

  /** By its target, which may be a page of the application. */
  openLink(link: Link) {
    const config = configLink(link);
    switch (link.target) {
      case 'contribua':
        return this.links.open(config?.link);
      case 'culto': {
        const { idCulto, dataInicio, idCultoAgenda } = config ?? {};
        return config && this.openPage('CultoDetalhesPage', { idCulto, dataInicio, idCultoAgenda });
      }
      case 'evento':
        return config && this.openPage('EventoDetalhesPage', { id: config.idEvento });
      case 'enquete':
        return this.openPage('EnqueteListaPage', {});
      default:
        return this.openAddress(link);
    }
  }

  private async openPage(...[name, params]: Opening) {
    await this.userProvider.ready;
    await (this.userProvider.isPessoa() ? this.door.open(name, params) : this.screen.requireLogin());
  }
}
