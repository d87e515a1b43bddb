import { afterRenderEffect, Component, type ElementRef, input, resource, viewChild } from '@angular/core';
import type { ChartOptions } from 'chart.js';
import { CardHead } from '../card-head';
import { SemResposta } from '../lists/sem-resposta';

export interface Series {
  /** Series without a name have no legend. */
  name?: string;
  /** One for each label. */
  values: (number | string | null)[];
  /** A pie has one for each slice. */
  color: string | string[];
}

/** A card's square chart of counts: stacked bars, or a pie. A screen reader gets a table. Texts come translated. */
@Component({
  selector: 'app-chart',
  imports: [CardHead, SemResposta],
  // A page of charts has nothing else to scroll by with the keyboard.
  host: { role: 'figure', tabindex: '0', '[attr.aria-label]': 'titulo()' },
  template: `
    <card-head [texto]="titulo()" />
    @if (library.error()) {
      <sem-resposta (tentar)="library.reload()" />
    } @else {
      <div class="drawing"><canvas #canvas aria-hidden="true"></canvas></div>
    }
    <div class="figures">
      <table [attr.aria-label]="titulo()">
        @if (series()[0]?.name) {
          <tr>
            <td></td>
            @for (one of series(); track $index) {
              <th scope="col">{{ one.name }}</th>
            }
          </tr>
        }
        @for (label of labels(); track $index; let row = $index) {
          <tr>
            <th scope="row">{{ label }}</th>
            @for (one of series(); track $index) {
              <td>{{ one.values[row] }}</td>
            }
          </tr>
        }
      </table>
    </div>
  `,
  styles: `
    :host {
      display: block;
    }
    :host(:focus-visible) {
      outline-offset: -3px;
    }
    .drawing {
      position: relative;
      margin: 0 12px 12px;
      aspect-ratio: 1;
    }
    canvas {
      position: absolute;
    }
    .figures {
      position: absolute;
      overflow: hidden;
      width: 1px;
      height: 1px;
      clip-path: inset(50%);
    }
  `,
})
export class AppChart {
  readonly type = input<'bar' | 'pie'>('bar');
  readonly titulo = input.required<string>();
  readonly labels = input.required<string[]>();
  readonly series = input.required<Series[]>();

  protected readonly library = resource({ loader: () => import('./chart-code') });
  private readonly canvas = viewChild<ElementRef<HTMLCanvasElement>>('canvas');

  constructor() {
    afterRenderEffect((onCleanup) => {
      const canvas = this.canvas()?.nativeElement;
      if (!canvas || !this.library.hasValue()) return;
      const { Chart, sliceLabels } = this.library.value();
      const { fontFamily, fontSize, color } = getComputedStyle(canvas);
      Object.assign(Chart.defaults.font, { family: fontFamily, size: parseFloat(fontSize) * 0.9 });
      Chart.defaults.color = color;
      const datasets = this.series().map(({ name, values, color }) => ({
        label: name,
        data: values.map(Number),
        backgroundColor: color,
      }));
      const data = { labels: [...this.labels()], datasets };
      const plugins = this.type() === 'pie' ? [sliceLabels] : [];
      const chart = new Chart(canvas, { type: this.type(), data, options: this.options(), plugins });
      onCleanup(() => chart.destroy());
    });
  }

  private options(): ChartOptions {
    const pie = this.type() === 'pie';
    const display = pie || this.series().some(({ name }) => name);
    return {
      maintainAspectRatio: false,
      plugins: { legend: { display, position: 'bottom', labels: { usePointStyle: true } } },
      ...(matchMedia('(prefers-reduced-motion: reduce)').matches && { animation: false }),
      ...(!pie && {
        interaction: { mode: 'index', intersect: false },
        scales: { x: { stacked: true, grid: { display: false } }, y: { stacked: true, ticks: { precision: 0 } } },
      }),
    };
  }
}
