import { Component, computed, inject } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import { ConfigProvider, type NomeConfiguracao } from '../../services/config';
import { UserProvider } from '../../services/user';
import { pageCloser, switches } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../../widgets/components';
import { DocumentosLegais } from '../../widgets/privacidade/documentos-legais';

const textos: [NomeConfiguracao, texto: string][] = [
  ['receberAniversario', 'Notificação de Aniversário do Dia'],
  ['divulgarAniversario', 'Divulgar meu Aniversário'],
  ['divulgarContato', 'Divulgar Dados de Contato'],
  ['profissaoportal', 'Divulgar Dados Profissionais'],
  ['quer_visita', 'Receber Visitas'],
];

/** The member's own settings. */
@Component({
  selector: 'page-configuracao',
  imports: [ComponentsModule, DocumentosLegais, PipesModule],
  templateUrl: 'configuracao.html',
  styleUrl: 'configuracao.css',
})
export class ConfiguracaoPage {
  readonly idiomas = [
    { codigo: 'en', nome: 'Inglês' },
    { codigo: 'pt', nome: 'Português - BR' },
    { codigo: 'es', nome: 'Espanhol' },
    { codigo: 'it', nome: 'Italiano' },
  ];
  readonly configs = reading('Carregando', () => this.configProvider.getConfiguracoes(), {
    refused: () => this.screen.toast('Não foi possível carregar suas configurações'),
  });
  readonly opcoes = computed(() =>
    textos.map(([nome, texto]) => {
      const config = this.configs()?.[nome];
      const salvar = (status: boolean) => this.configProvider.setConfiguracao(config?.id, status);
      return { texto, config, chave: this.criarChave(Boolean(config?.status), salvar) };
    }),
  );
  readonly versao = servicosExternos.VERSAO;
  readonly close = pageCloser();
  private readonly criarChave = switches();
  private readonly screen = inject(Screen);
  private readonly userProvider = inject(UserProvider);
  private readonly configProvider = inject(ConfigProvider);

  mudarIdioma(codigo: string) {
    this.userProvider.setIdioma(codigo);
  }
}
