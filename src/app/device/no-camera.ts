import { inject } from '@angular/core';
import { Translator } from '../base/translator';
import { Screen } from '../screen/screen';

/** Tells that the camera or the photo library is refused or missing, with the device's own words for it. */
export function noCameraToast() {
  const screen = inject(Screen);
  const translator = inject(Translator);
  const text = 'Não foi possível abrir a câmera do celular. Valide as permissões do aplicativo';
  return (error: string) => void screen.toast(`${translator.instant(text)} Erro: ${error}`, 4000);
}
