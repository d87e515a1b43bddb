import { inject } from '@angular/core';
import { Scanner } from '../../device/scanner';
import { Screen } from '../../screen/screen';

/** Scans a print station's code, and gives it if it is the institution's. It holds the token: never show or log it. */
export function leitorDeEstacao() {
  const scanner = inject(Scanner);
  const screen = inject(Screen);
  return async (token: string | null | undefined) => {
    const codigo = await scanner.text();
    if (token && codigo.includes(token)) return codigo;
    if (codigo) void screen.toast('Codigo inválido');
    return undefined;
  };
}
