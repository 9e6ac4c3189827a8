// Registration replies for tests and shots, with their dates counted from a given moment.

import { DAY_MS } from '@/core/base/clock';

export const daysFrom = (now: number, days: number): string => new Date(now + days * DAY_MS).toISOString();

const SPONSOR = { id: 1, name: 'Işıklar Kuyumculuk', logo: null };

export const campaign = (now: number, more: object = {}) => ({
  id: 7,
  baslik: 'Bahar davetleri',
  odul: 'Çeyrek altın',
  sponsor: SPONSOR,
  baslangic: daysFrom(now, -5),
  bitis: daysFrom(now, 9),
  kazananSayisi: 3,
  durum: 'aktif',
  kurallar: '',
  liste: [
    { ad: 'Işıl', puan: 14 },
    { ad: 'GH****', puan: 6 },
    { ad: 'K7****', puan: 6 },
    { ad: 'Gülşen Teyze', puan: 2 },
  ],
  ...more,
});

export const prize = (now: number, more: object = {}) => ({
  kampanyaId: 7,
  baslik: 'Bahar davetleri',
  odul: 'Çeyrek altın',
  sponsor: SPONSOR,
  pin: '048215',
  sonTeslim: daysFrom(now, 3),
  ...more,
});

export const reply = (now: number, more: object = {}) => ({
  status: true,
  kod: 'K7QM4A',
  kodGirilebilir: true,
  sayac: { yukleyen: 8, onayli: 6, bekleyen: 2 },
  kampanya: campaign(now),
  ben: { puan: 6, sira: 3 },
  ...more,
});
