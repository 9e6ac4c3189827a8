import { addDays } from '@/core/base/calendar';
import { tarihYaz } from '@/core/goldday/dates';
import type { SunucuGrubu } from '@/core/goldday/shared-copy';

export const DEMO_CODE = 'kuzenler';

const NAMES = ['Ayşe', 'Gülsüm', 'Şükran', 'İpek', 'Çiğdem', 'Zeynep'];

/** Two turns are past, and the third is tomorrow: whoever joins as Şükran can mark at once. */
export const demoGroup = (today: Date): SunucuGrubu => ({
  ad: 'Kuzenler',
  birim: 'CEYREK',
  miktar: 1,
  baslangic: tarihYaz(addDays(today, -13)),
  siklik: 'hafta',
  uyeler: NAMES.map((ad, i) => ({ id: `u${i + 1}`, ad })),
  getirenler: { u1: ['u2', 'u3', 'u4', 'u5', 'u6'], u2: ['u1', 'u3', 'u5'], u3: ['u1'] },
  sira: { tur: 'kura', zaman: addDays(today, -20, 15).toISOString() },
});
