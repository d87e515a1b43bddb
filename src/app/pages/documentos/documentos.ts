import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { addIcons } from 'ionicons';
import download from 'ionicons/download.svg';
import { Links } from '../../device/links';
import { type Certificado, EventoProvider } from '../../services/evento';
import { type Documento, PessoaProvider } from '../../services/pessoa';
import type { Reply } from '../../services/service-client';
import { UserProvider } from '../../services/user';
import type { Id } from '../../services/values';
import { pageCloser } from '../../shell/page';
import { Screen } from '../../shell/screen';
import { ComponentsModule } from '../../widgets/components';

/** What the institution keeps on file for a person, and the certificates of what they took part in. */
@Component({ selector: 'page-documentos', imports: [ComponentsModule], templateUrl: 'documentos.html' })
export class DocumentosPage implements OnInit {
  readonly idPessoa = input<Id>();
  readonly idInstituicao = input<Id>();
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly links = inject(Links);
  private readonly userProvider = inject(UserProvider);
  private readonly pessoaProvider = inject(PessoaProvider);
  private readonly eventoProvider = inject(EventoProvider);

  /** Null while they are on their way. */
  private readonly documentos = signal<Reply<Documento[]> | false | null>(null);
  private readonly certificados = signal<Reply<Certificado[]> | false | null>(null);
  readonly listas = computed(() => [
    {
      titulo: 'Listagem de Documentos',
      vazia: 'Nenhum documento encontrado',
      linhas: linhas(this.documentos(), ({ descricao, filename }) => ({
        texto: descricao,
        endereco: `${ApiConfig.DOWNLOAD_URL}/${filename}`,
      })),
    },
    {
      titulo: 'Certificados de Eventos/Ensinos',
      vazia: 'Nenhum certificado encontrado',
      linhas: linhas(this.certificados(), (certificado) => ({
        texto: certificado.tema.toLocaleUpperCase(),
        endereco: this.enderecoCertificado(certificado),
      })),
    },
  ]);

  constructor() {
    addIcons({ download });
  }

  ngOnInit() {
    return this.carregar();
  }

  async carregar() {
    const id = this.idPessoa()!;
    const documentos = this.pessoaProvider.getDocumentos(id);
    void this.eventoProvider.getEventosEnsinosCertificados(id).then((reply) => this.certificados.set(reply));
    this.documentos.set(await this.screen.during('Carregando', documentos));
  }

  abrir(endereco: string) {
    void this.links.open(endereco, '_blank');
  }

  private enderecoCertificado(certificado: Certificado) {
    const { idInstituicao, loggedUser } = this.userProvider;
    const registro = this.eventoProvider.encodeObjToUrl({
      ...certificado,
      idPessoa: this.idPessoa(),
      idInstituicao: this.idInstituicao() || idInstituicao || loggedUser?.instituicao?.id,
    });
    return `${ApiConfig.PORTAL_URL}/frontend/evento-api/render-certificado-evento?certificado=${registro}`;
  }
}

/** The rows of a list; null while it is on its way, undefined when it was lost. */
function linhas<T, L>(reply: Reply<T[]> | false | null, linha: (registro: T) => L) {
  if (reply === null || reply === undefined) return reply;
  return Array.isArray(reply) ? reply.map(linha) : [];
}
