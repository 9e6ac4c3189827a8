import { hikayeHakKisa } from './quota';

test.each([
  [
    { sinir: 5, kalanHak: 150 },
    { deger: 'Sınırsız', alt: 'hikâye hakkın', dolu: false },
  ],
  [{ kalanHak: 2 }, { deger: '2', alt: 'bugünkü hakkın', dolu: false }],
  [
    { kalanHak: 0, sonrakiHak: '2027-01-05T11:30:00Z' },
    { deger: '0', alt: 'yeni hak bugün 14:30', dolu: true },
  ],
  [{ kalanHak: -1 }, { deger: '0', alt: 'yarın yenilenir', dolu: true }],
  [{ sinir: 1 }, null],
])('the story quota %j', (hak, short) =>
  expect(hikayeHakKisa(hak, Date.parse('2027-01-05T08:00:00Z'))).toEqual(short),
);
