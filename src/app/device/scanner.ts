import { inject, Injectable } from '@angular/core';
import { Screen } from '../screen/screen';
import { memberCode } from './member-code';
import { noCameraToast } from './no-camera';
import { Store } from './store';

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
  private readonly tellNoCamera = noCameraToast();
  private readonly store = inject(Store);
  private scanning = false;

  /**
   * Says nothing about how it ended: that is the page's to do. The second tap of a double tap counts as cancelled.
   * A print station's code that is scanned by mistake comes without the institution's token, since a text may end up
   * in a search field or an address.
   */
  async scan({ withToken = false } = {}): Promise<Scan> {
    const scan = await this.read();
    if (scan.state !== 'read' || withToken) return scan;
    const token = (await this.store.get<{ apiToken?: string | null }>('instituicao'))?.apiToken;
    return token ? { ...scan, text: scan.text.replaceAll(token, '***') } : scan;
  }

  private async read(): Promise<Scan> {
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
  async text(onCancel?: () => void, { withToken = false } = {}) {
    const scan = await this.scan({ withToken });
    if (scan.state === 'cancelled') onCancel?.();
    if (scan.state === 'no camera') this.tellNoCamera(scan.error);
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
