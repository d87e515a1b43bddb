import { Component, DestroyRef, inject, input, signal } from '@angular/core';
import qrCode from 'ionicons/qr-code.svg';
import { type Id, mesmoId } from '../../base/values';
import { memberCode } from '../../device/member-code';
import { Scanner } from '../../device/scanner';
import { pageCover } from '../../screen/cover';
import { pageCloser } from '../../screen/page';
import { pagedReading, reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type InscritoReuniao } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { LinhaInscrito } from './linha-inscrito';

/** The check-in desk of a meeting: finds a person by name, by their code, or by their guardian's. */
@Component({
  selector: 'page-grupo-check-lista',
  imports: [ComponentsModule, LinhaInscrito],
  templateUrl: 'grupo-check-lista.html',
  styles: '.convite ion-icon { margin-top: 32px; font-size: 6rem; color: var(--texto-suave); }',
})
export class GrupoCheckListaPage {
  readonly idReuniao = input<Id>('');

  readonly aba = signal<'inscritos' | 'responsavel'>('inscritos');
  readonly inscritosList = pagedReading(
    null,
    (paginacao, q) => this.grupoProvider.getParticipantesGeral({ q }, paginacao, this.idReuniao()),
    { minText: 3 },
  );
  readonly dependetesResponsavel = reading('Carregando', () => this.buscar(this.idResponsavel, '1'), {
    later: true,
    // The alert is the whole answer to such a code: the desk goes on with the children that it has.
    keep: true,
    refused: () => this.screen.alert('Erro', 'A responsável não possui nenhum depedente inscrito na reunião'),
  });
  readonly qrCode = qrCode;
  readonly close = pageCloser();
  private idResponsavel: Id = '';
  private readonly cover = pageCover();
  private readonly page = inject(DestroyRef);
  private readonly screen = inject(Screen);
  private readonly scanner = inject(Scanner);
  private readonly grupoProvider = inject(GrupoProvider);

  /** Another desk may have checked the person in since the list came. */
  async selecionar(linha: InscritoReuniao) {
    const pessoas = await this.cover('Carregando', this.buscar(linha.id, '0'));
    if (pessoas === undefined || this.page.destroyed) return;
    // Members and visitors may have the same numbers, and an occasional visitor no id to ask for.
    const mesma = ({ entidade, idEntidade }: InscritoReuniao) =>
      entidade === linha.entidade && mesmoId(idEntidade, linha.idEntidade);
    await this.atender((pessoas || []).find(mesma) ?? linha);
  }

  private async atender(pessoa: InscritoReuniao) {
    const registrado = await this.screen.open('GrupoCheckPessoaPage', { pessoa, idReuniao: this.idReuniao() });
    // The rows shown would offer the same check again.
    if (registrado) this.dependetesResponsavel.update(() => []);
    if (this.dependetesResponsavel()) void this.dependetesResponsavel.again();
    if (!registrado) return;
    this.inscritosList.rows.set([]);
    await this.inscritosList.again();
  }

  async leitor() {
    const idPessoa = await this.lerCodigo();
    if (!idPessoa) return;
    const pessoas = await this.cover('Carregando', this.buscar(idPessoa, '0'));
    if (pessoas === undefined || this.page.destroyed) return;
    const [pessoa] = pessoas || [];
    await (pessoa ? this.atender(pessoa) : this.screen.alert('Erro', 'A pessoa não está inscrita na reunião'));
  }

  async leitorResponsavel() {
    const idPessoa = await this.lerCodigo();
    if (!idPessoa) return;
    const anterior = this.idResponsavel;
    this.idResponsavel = idPessoa;
    await this.dependetesResponsavel.again();
    // The children that stay are read again by their own guardian.
    if (this.dependetesResponsavel.state() === 'refused') this.idResponsavel = anterior;
    // The children of the guardian before would pass for this one's.
    if (this.dependetesResponsavel.state() === 'lost') this.dependetesResponsavel.update(() => []);
  }

  private async lerCodigo() {
    const code = memberCode(await this.scanner.text());
    if (code && !code.idPessoa) await this.screen.alert('Erro', 'Código Inválido');
    return code?.idPessoa;
  }

  /** Without the list's search and page, which would hide whoever was scanned. */
  private async buscar(pessoa: Id, isResponsavel: '0' | '1') {
    const filtro = { pessoa, isResponsavel };
    const pagina = await this.grupoProvider.getParticipantesGeral(filtro, { currentPage: 1 }, this.idReuniao());
    return pagina && pagina.pessoas;
  }
}
