import { Component, computed, input } from '@angular/core';

/** The icons' folders, by the style classes that choose one. */
const pastas = new Map([
  ['fa', 'solid'],
  ['fas', 'solid'],
  ['fa-solid', 'solid'],
  ['fa-classic', 'solid'],
  ['far', 'regular'],
  ['fa-regular', 'regular'],
  ['fab', 'brands'],
  ['fa-brands', 'brands'],
]);

/** The files that these style classes may mean. */
export function arquivosDoIcone(classes: string | null | undefined) {
  const cada = classes?.split(/\s+/) ?? [];
  // Sorted, since a class that says more may stand beside "fa".
  const [pasta] = cada.map((classe) => pastas.get(classe)).sort();
  const nomes = cada.flatMap((classe) => (pastas.has(classe) ? [] : (/^fa-([a-z\d-]+)$/.exec(classe)?.[1] ?? [])));
  return pasta ? nomes.map((nome) => `assets/icones/${pasta}/${nome}.svg`) : [];
}

/** Their masks: a file that there isn't shows nothing. */
export function mascara(classes: string | null | undefined) {
  const arquivos = arquivosDoIcone(classes);
  return arquivos.map((arquivo) => `url(${arquivo})`).join() || 'url()';
}

/** An icon that the platform names by its style classes, in the colour of the text. Each comes alone. */
@Component({
  selector: 'i[icone]',
  template: '',
  host: { '[style.--mascara]': 'mascara()' },
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      justify-content: center;
      width: 1.25em;
      height: 1em;
      vertical-align: -0.25em;
    }
    :host::before {
      content: '';
      flex: none;
      width: 1.25em;
      height: 1.25em;
      background: currentColor;
      forced-color-adjust: preserve-parent-color;
      mask-image: var(--mascara);
    }
  `,
})
export class Icone {
  readonly icone = input.required<string | null | undefined>();
  protected readonly mascara = computed(() => mascara(this.icone()));
}
