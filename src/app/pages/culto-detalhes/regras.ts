import { type Id, mesmoId } from '../../base/values';
import type { CultoAgenda } from '../../services/culto';

/** Which of an occurrence's cards and buttons a person gets. */
export function visao(agenda: Partial<CultoAgenda>, hasConfig: (numero: number) => boolean) {
  const { minhaFuncaoCulto: funcao, pessoaPregador, pauta, escalaResponsavel } = agenda;
  return {
    pregador: mesmoId(pessoaPregador?.id, 0) ? null : pessoaPregador,
    pauta: funcao || !hasConfig(151) ? pauta : null,
    encarregados: hasConfig(109) || (hasConfig(110) && Boolean(funcao)) || mesmoId(escalaResponsavel?.permissao, 1),
  };
}

/** The occurrence's own roster, or else the service's. */
export function escalaDe({ idEscala, culto }: Partial<CultoAgenda> = {}): Id | null {
  const id = idEscala || culto?.idEscala;
  return id && id !== '0' ? id : null;
}

/** The text of some markup; nothing in it runs or loads. */
export function extractContent(markup: string) {
  return new DOMParser().parseFromString(markup, 'text/html').body.textContent;
}
