import { inject, Injectable } from '@angular/core';
import { Translator } from '../base/translator';
import { Screen } from '../screen/screen';
import { memberCode } from './member-code';

/** How a scan ended; only one that was read has a text. `unseen`: it was not the person who gave up. */
export type Scan =
  | { state: 'read'; text: string }
  | { state: 'cancelled'; text: ''; unseen?: true }
  | { state: 'no camera'; text: ''; error: string };

const cancelled = { state: 'cancelled', text: '' } as const;
const unseen: Scan = { ...cancelled, unseen: true };
/** The plugin reports a cancel as this error. */
const nativeCancel = 'OS-PLUG-BARC-0006';

/** Reads one bar code or QR code: with the phone's own scanner, or in a browser with the camera. */
@Injectable({ providedIn: 'root' })
export class Scanner {
  private readonly screen = inject(Screen);
  private readonly translator = inject(Translator);
  private scanning = false;

  /** Says nothing about how it ended: that is the page's to do. The second tap of a double tap counts as cancelled. */
  async scan(): Promise<Scan> {
    if (this.scanning) return unseen;
    this.scanning = true;
    try {
      if (!instituicaoConstants.IS_PWA) return await native();
      let ending = unseen;
      const load = async () => {
        const { ScannerView } = await import('./scanner-view');
        ending = cancelled;
        return ScannerView;
      };
      return (await this.screen.show(load)) ?? ending;
    } finally {
      this.scanning = false;
    }
  }

  /** The scanned text, or none. Tells when there is no camera. */
  async text(onCancel?: () => void) {
    const scan = await this.scan();
    if (scan.state === 'cancelled') onCancel?.();
    if (scan.state === 'no camera') {
      const text = 'Não foi possível abrir a câmera do celular. Valide as permissões do aplicativo';
      void this.screen.toast(`${this.translator.instant(text)} Erro: ${scan.error}`, 4000);
    }
    return scan.text;
  }

  /** The scanned `MemberCode`, or none. Tells when there is no camera, and when the code is unreadable. */
  async member(onCancel?: () => void) {
    const text = await this.text(onCancel);
    const code = memberCode(text);
    if (text && !code) void this.screen.toast('Código inválido');
    return code;
  }
}

async function native(): Promise<Scan> {
  try {
    const { CapacitorBarcodeScanner, CapacitorBarcodeScannerTypeHint } = await import('@capacitor/barcode-scanner');
    const { ScanResult } = await CapacitorBarcodeScanner.scanBarcode({ hint: CapacitorBarcodeScannerTypeHint.ALL });
    return ScanResult ? { state: 'read', text: ScanResult } : cancelled;
  } catch (error) {
    const { code, message } = error as { code?: string; message?: string };
    return code === nativeCancel ? cancelled : { state: 'no camera', text: '', error: message ?? String(error) };
  }
}
