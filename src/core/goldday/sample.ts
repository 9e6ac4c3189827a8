// For tests.
import type { AltinGunuGrubu, Isaret } from './group';

export const at = (day: string, time = '12:00') => new Date(`${day}T${time}`).getTime();

/** Four people, on the 15th of January to April 2030. The user is the second. */
export const sample = (more: Partial<AltinGunuGrubu> = {}): AltinGunuGrubu => ({
  id: 'g1',
  surum: 1,
  ad: 'Kuzenler',
  birim: 'CEYREK',
  miktar: 2,
  baslangic: '2030-01-15',
  siklik: 'ay',
  uyeler: [
    { id: 'a', ad: 'Ayşe', tel: '0555 000 00 01' },
    { id: 'b', ad: 'Banu', ben: true },
    { id: 'c', ad: 'Çiğdem' },
    { id: 'd', ad: 'Deniz' },
  ],
  getirenler: {},
  hatirlat: true,
  olusturma: '2029-12-01T09:00:00.000Z',
  ...more,
});

/** "a>b": b has brought on a's turn; "a-b": he has not. */
export const mark = (text: string): Isaret => ({
  alan: text[0] ?? '',
  uye: text[2] ?? '',
  getirdi: text[1] === '>',
});
