import { Component, DestroyRef, inject, input, output } from '@angular/core';
import qrCode from 'ionicons/qr-code.svg';
import { refused } from '../../base/service-client';
import type { Id } from '../../base/values';
import { Scanner } from '../../device/scanner';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { CultpProvider } from '../../services/culto';
import { InstituicaoProvider } from '../../services/instituicao';
import { PessoaProvider } from '../../services/pessoa';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { lerCodigo } from '../../widgets/culto/codigo';

/** The button that checks oneself in by the service's code or, for a steward, a member by theirs. */
@Component({
  selector: 'culto-check-in',
  imports: [ComponentsModule],
  template: `
    <ion-button fill="clear" [attr.aria-label]="'Leitura QR Code' | translate" (click)="leitor()">
      <ion-icon slot="icon-only" [icon]="qrCode" aria-hidden="true" />
    </ion-button>
  `,
})
export class CheckIn {
  readonly idCulto = input.required<Id>();
  readonly dataInicio = input.required<string>();
  readonly idCultoAgenda = input.required<Id>();
  readonly idInstituicao = input<Id | null>();
  /** One's own check-in; else a steward's. */
  readonly hasCheckIn = input.required<boolean>();
  /** The platform has answered, with a refusal too. */
  readonly respondido = output();
  protected readonly qrCode = qrCode;
  private readonly life = inject(DestroyRef);
  private readonly screen = inject(Screen);
  private readonly scanner = inject(Scanner);
  private readonly usuario = inject(UserProvider);
  private readonly cultoProvider = inject(CultpProvider);
  private readonly pessoaProvider = inject(PessoaProvider);
  private readonly instituicaoProvider = inject(InstituicaoProvider);
  private readonly save = saver();

  async leitor() {
    const scan = await this.scanner.scan();
    if (scan.state === 'no camera')
      return this.showAlert(
        'Atenção',
        'Não foi possível abrir a câmera do celular. Valide as permissões do aplicativo',
      );
    if (scan.state === 'cancelled' && scan.unseen) return;
    const contexto = { hasCheckIn: this.hasCheckIn(), idCulto: this.idCulto(), idInstituicao: this.idInstituicao() };
    const leitura = lerCodigo(scan.text, contexto);
    if (!('idPessoa' in leitura)) return leitura.tipo === 'culto' ? this.presenca(null) : this.showAlert();
    const { tipo, idPessoa, idInstituicao } = leitura;
    if (tipo === 'talvez' && !(await this.verifyIfIsPerson(String(idPessoa)))) return;
    if (await this.handleCheckinResponsibility(idInstituicao)) await this.presenca({ idPessoa });
  }

  private async verifyIfIsPerson(id: Id) {
    const pessoa = await this.pessoaProvider.verifyIfIsPerson(id);
    if (!pessoa && !refused(pessoa)) await this.showAlert();
    return Boolean(pessoa);
  }

  private async handleCheckinResponsibility(idInstituicao: Id | null | undefined) {
    const leitora = await this.usuario.getDadosInstituicao();
    const daCasa = await this.instituicaoProvider.compareInstituicoes(leitora?.id ?? '', idInstituicao);
    if (daCasa && !refused(daCasa)) return true;
    // A lost request has said nothing about the code.
    if (daCasa || !refused(daCasa))
      await this.showAlert('Instituição inválida', 'O QRCode lido não pertence a sua instituição ou filiais');
    return false;
  }

  private async presenca(pessoaCheckin: { idPessoa: unknown } | null) {
    const salva = await this.save.inTurn(
      'Carregando',
      () =>
        this.cultoProvider.salvarPresenca(
          this.idCulto(),
          this.dataInicio(),
          this.idCultoAgenda(),
          pessoaCheckin,
          false,
        ),
      ({ message }) => this.avisar(message),
    );
    if (salva) this.avisar(salva.reply.message);
  }

  private avisar(message: string | undefined) {
    void this.screen.toast(message || 'Presença salva com sucesso!');
    if (!this.life.destroyed) this.respondido.emit();
  }

  private showAlert(title = 'Atenção', message = 'Código inválido') {
    return this.screen.alert(title, message, 'Fechar');
  }
}
