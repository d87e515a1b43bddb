import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PagedList } from '../../base/paged-list';
import { ComponentsModule } from '../components';

/** What the browser would report: whether the foot of the list is near. */
const watching = new Set<(entries: { isIntersecting: boolean }[]) => void>();
class FakeObserver {
  private readonly report: (entries: { isIntersecting: boolean }[]) => void;
  constructor(report: (entries: { isIntersecting: boolean }[]) => void) {
    this.report = report;
  }
  observe() {
    watching.add(this.report);
  }
  disconnect() {
    watching.delete(this.report);
  }
}
const near = (isIntersecting = true) => watching.forEach((report) => report([{ isIntersecting }]));

let online = true;
const asked: string[] = [];

@Component({
  imports: [ComponentsModule],
  template: `
    <ion-searchbar [list]="nomes" placeholder="Buscar Pessoa" />
    <list-end [list]="nomes">Ninguém</list-end>
  `,
})
class Pagina {
  readonly nomes = new PagedList<string, 'nomes'>(async ({ currentPage }, text) => {
    asked.push(`${currentPage}${text}`);
    const nomes = text === 'x' ? [] : ['a'];
    return online ? { nomes, pagination: { currentPage, pageCount: nomes.length * 3 } } : undefined;
  });
}

describe('<list-end>', () => {
  vi.stubGlobal('IntersectionObserver', FakeObserver);

  async function pagina() {
    asked.length = 0;
    const page = TestBed.createComponent(Pagina);
    await page.componentInstance.nomes.reload();
    await page.whenStable();
    return { page, text: () => page.nativeElement.querySelector('list-end').textContent.trim() };
  }

  it('brings one page after the other while it is near, up to the last', async () => {
    const { page } = await pagina();
    for (let i = 0; i < 4; i++) {
      near();
      await page.whenStable();
    }
    expect(asked).toEqual(['1', '2', '3']);
    expect(watching.size).toBe(0);
  });

  it('brings the next page when it hears in one report that it was far and is near now', async () => {
    const { page } = await pagina();
    watching.forEach((report) => report([{ isIntersecting: false }, { isIntersecting: true }]));
    await page.whenStable();
    expect(asked).toEqual(['1', '2']);
  });

  it('asks for a lost page when the person comes back to it or presses the button, not over and over', async () => {
    const { page, text } = await pagina();
    online = false;
    for (const seen of [true, true]) {
      near(seen);
      await page.whenStable();
    }
    expect([asked, text()]).toEqual([['1', '2'], 'Tentar novamente']);
    near(false);
    near();
    await page.whenStable();
    online = true;
    page.nativeElement.querySelector('list-end ion-button').click();
    await page.whenStable();
    expect([asked, text()]).toEqual([['1', '2', '2', '2'], '']);
  });

  it('says in the page’s words that a search finds nothing', async () => {
    const { page, text } = await pagina();
    const field = page.nativeElement.querySelector('ion-searchbar');
    field.dispatchEvent(new CustomEvent('ionInput', { detail: { value: 'x' } }));
    await page.whenStable();
    expect([asked, text()]).toEqual([['1', '1x'], 'Ninguém']);
    field.dispatchEvent(new CustomEvent('ionCancel'));
    await page.whenStable();
    expect([asked, text()]).toEqual([['1', '1x', '1'], '']);
  });
});
