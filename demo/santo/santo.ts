/*
 * Answers one request, the saints and readings of a given day. The date is checked first, then
 * turned into a day of the year, and remainders of that number choose from the fixed lists.
 * Nothing is stored, so the same date always gets the same answer.
 */
import type { SantosDoDia } from '../../src/app/services/santo.ts';
import { type Api, Recusa } from '../api.ts';
import { leituras, santos } from './dados.ts';

export { textos } from './textos.ts';

export function operacoes(api: Api) {
  api.post('/santo/get-santo-dia', ({ body: { data } }): SantosDoDia => {
    if (!/^\d{4}-\d\d-\d\d$/.test(data) || Number.isNaN(Date.parse(data)))
      throw new Recusa('A data deve ser informada');
    const ano = Number(data.slice(0, 4));
    // Both dates parse as UTC, so no clock change disturbs the division: 1 January is 0, 1
    // February is 31.
    const diaDoAno = (Date.parse(data) - Date.parse(`${data.slice(0, 4)}-01-01`)) / 86_400_000;
    const doDia = [0, 2].map((mais) => santos[(diaDoAno + mais) % santos.length]!);
    // One day of each month has no liturgy.
    if (data.endsWith('-13')) return { santos: doDia.slice(0, 1) };
    // The year's letter goes by remainder: 2024 % 3 is 2, "B". Weeks start again after 34; day 31
    // falls in week 5.
    return {
      santos: doDia,
      liturgias: leituras[diaDoAno % leituras.length]!.map(([titulo, referencia, texto]) => ({
        titulo,
        referencia,
        texto,
        link: `https://liturgia.example/${data}`,
        cor: 'Verde',
        anoLiturgia: 'CAB'[ano % 3],
        semana: `${(Math.floor(diaDoAno / 7) % 34) + 1}ª Semana do Tempo Comum`,
      })),
    };
  });
}
