import { inject } from '@angular/core';
import { Translator } from '../../base/translator';
import type { Id } from '../../base/values';
import { pageCover } from '../../screen/cover';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { GrupoProvider } from '../../services/grupo';

/** Fetches a meeting's agenda, opens the editor and saves what it gives. True when an agenda was saved. */
export function editorDePauta() {
  const screen = inject(Screen);
  const translator = inject(Translator);
  const grupoProvider = inject(GrupoProvider);
  const cover = pageCover();
  const read = saver({ reads: true });
  const save = saver();

  async function editar(id: Id, html: string, readOnly = false): Promise<boolean> {
    const texto = await screen.open('EditorHtmlPage', { html, titulo: translator.instant('Pauta'), readOnly });
    // Null is an emptied agenda.
    if (texto === false || texto === undefined) return false;
    const pauta = texto ?? '';
    // The editor has closed by now: a text that wasn't saved goes back into it.
    return (await save('Salvando', () => grupoProvider.savePauta(id, pauta))) ? true : editar(id, pauta);
  }

  return async (id: Id, readOnly = false) => {
    const lida = await read(null, () => cover('Carregando', grupoProvider.getPauta(id)));
    return lida ? editar(id, lida.reply || '', readOnly) : false;
  };
}
