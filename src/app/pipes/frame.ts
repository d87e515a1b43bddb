import type { DomSanitizer, SafeResourceUrl } from '@angular/platform-browser';
import { isWeb } from '../device/links';

/** The address of a frame or player: anything but http(s) is none. */
export function frameAddress(sanitizer: DomSanitizer, address: string): SafeResourceUrl | '' {
  return isWeb(address) ? sanitizer.bypassSecurityTrustResourceUrl(address) : '';
}
