import { inject } from '@angular/core';
import type { Id } from '../../base/values';
import { Links } from '../../device/links';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { ContribuicoesProvider } from '../../services/contribuicoes';

const inesperado = 'Ocorreu um erro inesperado';

/** Opens the page that the platform named for paying, or says that it named none. */
export function paginaDePagamento() {
  const links = inject(Links);
  const screen = inject(Screen);
  return (endereco: unknown) => {
    if (!links.openFromReply(endereco)) void screen.toast(inesperado);
  };
}

/** Asks for an instalment's invoice and opens it. */
export function faturas() {
  const screen = inject(Screen);
  const contribuicoesProvider = inject(ContribuicoesProvider);
  const abrir = paginaDePagamento();
  const save = saver({ reads: true });
  return async (idParcela: Id) => {
    const pedir = () => contribuicoesProvider.getBoletoParcela(idParcela);
    const fatura = await save('Carregando', pedir, () => void screen.toast(inesperado));
    if (fatura) abrir(fatura.reply.urlPagamento);
  };
}
