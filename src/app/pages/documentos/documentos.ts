import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { addIcons } from 'ionicons';
import download from 'ionicons/download.svg';
import { Links } from '../../device/links';
import { type Certificado, EventoProvider } from '../../services/evento';
import { type Documento, PessoaProvider } from '../../services/pessoa';
import { refused, type Reply } from '../../services/service-client';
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

  private readonly documentos = signal<Lista<Documento>>(null);
  private readonly certificados = signal<Lista<Certificado>>(null);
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
    void this.eventoProvider.getEventosEnsinosCertificados(id).then((reply) => this.certificados.set(lista(reply)));
    this.documentos.set(lista(await this.screen.during('Carregando', documentos)));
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

/** Null while it is on its way, undefined when it was refused or lost. */
type Lista<T> = T[] | null | undefined;

/** An empty reply is an empty list. */
function lista<T>(reply: Reply<T[]>): Lista<T> {
  return refused(reply) ? undefined : (reply ?? []);
}

function linhas<T, L>(lista: Lista<T>, linha: (registro: T) => L) {
  return lista && lista.map(linha);
}
