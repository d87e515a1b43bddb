// What hangs on the institution's walls: the codes to scan, and the labels that its print stations have printed.
import { renderSVG } from 'uqr';
import type { Api } from '../api.ts';
import { escapar, pagina } from '../fora/fora.ts';
import type { Dados } from '../platform.ts';

export interface Codigo {
  nome: string;
  detalhe: string;
  /** What a scanner reads. */
  texto: string;
}

export const criarDados = () => ({
  /** A domain adds its own in its `operacoes`: `dados.codigos.push(() => [{ nome, detalhe, texto }])`. */
  codigos: [] as (() => Codigo[])[],
  /** The lines of each label, oldest first. */
  etiquetas: [] as string[][],
});

const figura = ({ nome, detalhe, texto }: Codigo) =>
  `<details name="codigo">
    <summary>${escapar(nome)}<small>${escapar(detalhe)}</small></summary>
    <div role="img" aria-label="QR Code">${renderSVG(texto, { ecc: 'M', border: 3 })}</div>
  </details>`;

const etiqueta = ([nome = '', ...linhas]: string[]) =>
  `<li><strong>${escapar(nome)}</strong>${linhas.map((linha) => `<small>${escapar(linha)}</small>`).join('')}</li>`;

export function operacoes(api: Api, dados: Dados) {
  const impressas = () =>
    dados.etiquetas.map(etiqueta).reverse().join('') || '<li><small>Nenhuma etiqueta foi impressa ainda.</small></li>';

  api.fora('GET', '/demo/etiquetas', () => ({ html: impressas() }));
  api.fora('GET', '/demo/codigos', () =>
    pagina(
      'Códigos e etiquetas',
      `<style>
        details, li { margin: 12px 0; padding: 12px 16px; border-radius: 14px; background: #fff; box-shadow: 0 1px 3px #1f243326 }
        summary { font-weight: 600; cursor: pointer }
        small { font-weight: 400 }
        ul { padding: 0; list-style: none }
      </style>
      <p>Abra um código e mostre-o à câmera do aplicativo, em outro aparelho.</p>
      ${dados.codigos.flatMap((codigos) => codigos().map(figura)).join('')}
      <h2>Etiquetas impressas</h2>
      <ul id="etiquetas">${impressas()}</ul>
      <script>
        setInterval(async () => (etiquetas.innerHTML = (await (await fetch('/demo/etiquetas')).json()).html), 2000);
      </script>`,
    ),
  );
}
