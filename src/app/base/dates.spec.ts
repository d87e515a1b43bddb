import { setDateLocale } from './date-locale';
import { formatDate } from './dates';

describe('formatDate', () => {
  afterEach(() => setDateLocale('pt'));

  it.each(['pt', 'en', 'es', 'it'])('writes times in 24 hours in "%s"', (language) => {
    setDateLocale(language);
    for (const pattern of ['LT', 'LLL', 'llll']) expect(formatDate('2026-03-15 19:30:00', pattern)).toMatch(/19:30$/);
  });
});
