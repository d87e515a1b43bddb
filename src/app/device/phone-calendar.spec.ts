import { calendarFile } from './phone-calendar';

it('writes a calendar entry in the time of the phone, with its signs escaped and its lines folded', () => {
  const notas = 'Trazer: Bíblia, caderno; e\nalegria\\paz para todos os que vierem ao encontro de jovens';
  const entry = { titulo: 'Encontro, 2ª parte', notas, inicio: '2026-03-01 19:30:00', fim: '2026-03-01 21:00:00' };
  const file = calendarFile(entry, new Date('2026-02-01T10:00:00Z'));
  expect(file).toContain('\r\nDTSTART:20260301T193000\r\nDTEND:20260301T210000\r\n');
  expect(file).toContain('\r\nSUMMARY:Encontro\\, 2ª parte\r\n');
  expect(file.replaceAll('\r\n ', '')).toContain('Trazer: Bíblia\\, caderno\\; e\\nalegria\\\\paz para todos');
  for (const line of file.split('\r\n')) expect(new TextEncoder().encode(line).length).toBeLessThanOrEqual(75);
});
