import { Component, computed, inject, input } from '@angular/core';
import download from 'ionicons/download.svg';
import { Links } from '../../device/links';
import { type Certificado, EventoProvider } from '../../services/evento';
import { PessoaProvider } from '../../services/pessoa';
import { UserProvider } from '../../services/user';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { ComponentsModule } from '../../widgets/components';

/** What the institution keeps on file for a person, and the certificates of what they took part in. */
@Component({ selector: 'page-documentos', imports: [ComponentsModule], templateUrl: 'documentos.html' })
export class DocumentosPage {
  readonly idPessoa = input<Id>();
  readonly idInstituicao = input<Id>();
  readonly close = pageCloser();
  protected readonly download = download;
  private readonly links = inject(Links);
  private readonly userProvider = inject(UserProvider);
  private readonly pessoaProvider = inject(PessoaProvider);
  private readonly eventoProvider = inject(EventoProvider);

  private readonly documentos = reading('Carregando', () => this.pessoaProvider.getDocumentos(this.idPessoa()!));
  private readonly certificados = reading(null, () =>
    this.eventoProvider.getEventosEnsinosCertificados(this.idPessoa()!),
  );
  readonly listas = computed(() => [
    {
      titulo: 'Listagem de Documentos',
      vazia: 'Nenhum documento encontrado',
      leitura: this.documentos,
      linhas: this.documentos.rows().map(({ descricao, filename }) => ({
        texto: descricao ?? '',
        endereco: `${ApiConfig.DOWNLOAD_URL}/${filename}`,
      })),
    },
    {
      titulo: 'Certificados de Eventos/Ensinos',
      vazia: 'Nenhum certificado encontrado',
      leitura: this.certificados,
      linhas: this.certificados.rows().map((certificado) => ({
        texto: String(certificado.tema ?? '').toLocaleUpperCase(),
        endereco: this.enderecoCertificado(certificado),
      })),
    },
  ]);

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
