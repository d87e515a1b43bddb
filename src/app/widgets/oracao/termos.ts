import { inject } from '@angular/core';
import { Translator } from '../../base/translator';
import { type Id, mesmoId } from '../../base/values';
import { ConfigProvider } from '../../services/config';
import { UserProvider } from '../../services/user';

/** The institution's words for the two kinds, and whether it keeps them apart. */
export function termosDeOracao() {
  const config = inject(ConfigProvider);
  const translator = inject(Translator);
  const oracao = config.getNomenclatura('oracao');
  const testemunho = config.getNomenclatura('testemunho');

  return {
    oracao,
    testemunho,
    ambos: `${oracao}/${testemunho}`,
    separados: inject(UserProvider).hasConfig(184),
    /** The word for a page's `tipo`: 1 requests, 2 testimonies; none for both kinds. */
    doTipo: (tipo: Id | undefined) => (mesmoId(tipo, 2) ? testemunho : mesmoId(tipo, 1) ? oracao : ''),
    /** What one item is called. */
    nome: (isTestemunho: boolean) => (isTestemunho ? testemunho : translator.instant('Pedido de ') + oracao),
    cadastrada: (isTestemunho: boolean) =>
      (isTestemunho ? testemunho : oracao) + translator.instant(' cadastrada com sucesso!'),
  };
}
