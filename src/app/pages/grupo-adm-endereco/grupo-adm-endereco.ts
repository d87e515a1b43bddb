import { Component, inject, input } from '@angular/core';
import { logLost } from '../../base/replies';
import { refused } from '../../base/service-client';
import { wait } from '../../base/wait';
import type { Place } from '../../device/place-search';
import { pageCover } from '../../screen/cover';
import { closingSaver, pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import type { Endereco } from '../../services/endereco';
import { GrupoProvider } from '../../services/grupo';
import { MapaService } from '../../services/mapa';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { type Edicao, EnderecoEditor } from '../../widgets/endereco/endereco-editor';
import { componentEndereco, digitado, geocodificado } from './envio';

const esperaDoLugar = 3000;

/** A group's address. Every group has a record of one, even an empty one: without its id nothing can be saved. */
@Component({
  selector: 'page-grupo-adm-endereco',
  imports: [ComponentsModule, EnderecoEditor],
  templateUrl: 'grupo-adm-endereco.html',
})
export class GrupoAdmEnderecoPage {
  readonly endereco = input<Endereco>({});
  readonly esperaDasListas = 1000;
  readonly idInstituicao = inject(UserProvider).loggedUser?.instituicao?.id;
  readonly close = pageCloser<unknown>();
  readonly save = closingSaver();
  private readonly cover = pageCover();
  private readonly screen = inject(Screen);
  private readonly mapaService = inject(MapaService);
  private readonly grupoProvider = inject(GrupoProvider);

  readonly lerLugar = async (lugar: Place) => {
    const espera = wait(esperaDoLugar);
    const [lido] = await this.cover('Carregando', Promise.all([this.geocodificar(lugar), espera]));
    return lido;
  };

  async onSubmit({ endereco, lugar }: Edicao) {
    await this.save(() =>
      lugar
        ? this.grupoProvider.salvarEnderecoGoogle(
            endereco.idEndereco,
            lugar.address,
            endereco.idPais!,
            componentEndereco(lugar),
          )
        : this.grupoProvider.salvarEndereco(digitado(endereco)).then(logLost('Erro ao salvar o endereço:')),
    );
  }

  /** The street at the place's position, or else whatever is there. */
  private async geocodificar(lugar: Place) {
    const posicao = { lat: lugar.latitude, long: lugar.longitude };
    const rua = await this.mapaService.getStreetAddress(posicao).then(logLost('No Address found '));
    const reply =
      !refused(rua) && rua.status === 'ZERO_RESULTS'
        ? await this.mapaService.getAddress(posicao).then(logLost('Error in getting the street address '))
        : rua;
    const lido = refused(reply) ? undefined : geocodificado(lugar, reply);
    if (reply && !lido) void this.screen.toast('Nenhum endereço encontrado');
    return lido;
  }
}
