import { Component, computed, inject } from '@angular/core';
import call from 'ionicons/call.svg';
import mail from 'ionicons/mail.svg';
import navigate from 'ionicons/navigate.svg';
import phonePortrait from 'ionicons/phone-portrait.svg';
import syncCircle from 'ionicons/sync-circle.svg';
import { rowsOf } from '../../base/service-client';
import { Links, mapa } from '../../device/links';
import { PipesModule } from '../../pipes/pipes';
import { frequencias } from '../../services/grupo-tipo';
import { ComponentsModule } from '../../widgets/components';
import { GrupoEstrutura } from '../../widgets/grupo/grupo-estrutura';
import { Aba } from './aba';
import { PessoasDoGrupo } from './pessoas-do-grupo';

@Component({
  selector: 'aba-inicio',
  imports: [ComponentsModule, GrupoEstrutura, PessoasDoGrupo, PipesModule],
  templateUrl: 'aba-inicio.html',
  styleUrl: 'aba.css',
})
export class AbaInicio extends Aba {
  protected readonly horarios = computed(() =>
    rowsOf(this.grupo().horarios).map((horario) => ({
      ...horario,
      diaSemana: String(horario.diaSemana ?? ''),
      frequencia: frequencias[horario.frequenciaDias ?? '']?.rotulo ?? '',
    })),
  );
  protected readonly icones = { call, mail, navigate, phonePortrait, syncCircle };
  private readonly links = inject(Links);

  comoChegar(destino: string) {
    return this.links.open(mapa(destino));
  }

  async editarDados() {
    const aberto = this.aberto();
    if (await this.screen.open('GrupoAdmDadosPage', { id: this.grupo().id, tipo: aberto.tipo }))
      await aberto.recarregar();
  }

  async editarEndereco() {
    const { endereco } = this.aberto();
    const atual = await endereco.current();
    // A refusal means that there is none yet.
    if (!atual && endereco.state() !== 'refused') return;
    if (await this.screen.open('GrupoAdmEnderecoPage', { endereco: atual ?? {} })) await endereco.again();
  }

  async editarHorarios() {
    await this.screen.open('GrupoAdmHorarioPage', { id: this.grupo().id });
    await this.aberto().recarregar();
  }

  async editarHierarquia() {
    const { hierarquiaList, tipo } = this.aberto();
    await this.screen.open('GrupoAdmHierarquiaPage', { idGrupo: this.grupo().id, tipo });
    await hierarquiaList.again();
  }
}
