// Gold-day groups for a phone's storage. Their turns lie around today, whenever that is.
import { addDays } from '@/core/base/calendar';
import { tarihYaz } from '@/core/goldday/dates';
import type { AltinGunuGrubu } from '@/core/goldday/group';

export const inDays = (days: number) => tarihYaz(addDays(Date.now(), days));

/** Weekly: two turns are past, and the user's own comes in three days. */
export const group = (more: Partial<AltinGunuGrubu> = {}): AltinGunuGrubu => ({
  id: 'komsular',
  surum: 1,
  ad: 'Komşular',
  birim: 'CEYREK',
  miktar: 1,
  baslangic: inDays(-11),
  siklik: 'hafta',
  uyeler: [
    { id: 'a', ad: 'Ayşe', tel: '0555 000 00 01' },
    { id: 'b', ad: 'Gülsüm' },
    { id: 'c', ad: 'Şükran', ben: true },
    { id: 'd', ad: 'İpek' },
  ],
  sira: { tur: 'kura', zaman: addDays(Date.now(), -20, 15).toISOString() },
  getirenler: { a: ['b', 'c', 'd'], b: ['a'], c: ['b'] },
  hatirlat: true,
  olusturma: '2026-01-01T09:00:00.000Z',
  ...more,
});

export const holding = (...groups: AltinGunuGrubu[]) => ({ tavu_altin_gunleri: JSON.stringify(groups) });
