// The parts of the chart library that we use: a file of its own, which comes with the first chart.
import {
  ArcElement,
  BarController,
  BarElement,
  CategoryScale,
  Chart,
  Legend,
  LinearScale,
  PieController,
  type Plugin,
  Tooltip,
} from 'chart.js';

Chart.register(ArcElement, BarController, BarElement, CategoryScale, Legend, LinearScale, PieController, Tooltip);

/** Writes each slice's label on it, on a tag in the slice's colour. Tags that would meet give way, towards the middle. */
const sliceLabels: Plugin = {
  id: 'sliceLabels',
  afterDatasetsDraw(chart) {
    const { ctx } = chart;
    const { size = 12, family } = Chart.defaults.font;
    const height = size * 1.5;
    const tags: { x: number; y: number; width: number }[] = [];
    ctx.save();
    Object.assign(ctx, {
      font: `${size * 0.9}px ${family}`,
      textAlign: 'center',
      textBaseline: 'middle',
      lineWidth: 2,
    });
    for (const [index, slice] of (chart.getDatasetMeta(0).data as ArcElement[]).entries()) {
      if (!slice.circumference || !chart.getDataVisibility(index)) continue;
      const text = String(chart.data.labels?.[index] ?? '');
      const width = ctx.measureText(text).width + 10;
      const angle = (slice.startAngle + slice.endAngle) / 2;
      // A narrow slice has most room at its rim.
      const radius = slice.outerRadius * (slice.circumference < 0.8 ? 0.85 : 0.6);
      const x = Math.max(width / 2 + 1, Math.min(slice.x + Math.cos(angle) * radius, chart.width - width / 2 - 1));
      let y = slice.y + Math.sin(angle) * radius;
      const step = y > slice.y ? -2 : 2;
      while (tags.some((tag) => Math.abs(tag.x - x) < (tag.width + width) / 2 && Math.abs(tag.y - y) < height + 3))
        y += step;
      tags.push({ x, y, width });
      ctx.beginPath();
      ctx.roundRect(x - width / 2, y - height / 2, width, height, 6);
      Object.assign(ctx, { fillStyle: '#fff', strokeStyle: slice.options.backgroundColor });
      ctx.fill();
      ctx.stroke();
      ctx.fillStyle = '#1f2433';
      ctx.fillText(text, x, y);
    }
    ctx.restore();
  },
};

export { Chart, sliceLabels };
