// Small feeds for tests.
import type { Hikaye, HikayeAkisi, HikayeGrubu } from '@/core/stories/feed';

export const storyGroup = (
  jewelerId: number,
  ...stories: (Partial<Hikaye> & { id: string })[]
): HikayeGrubu => ({
  anahtar: `kuyumcu-${jewelerId}`,
  ad: `Kuyumcu ${jewelerId}`,
  tur: 'kuyumcu',
  jewelerId,
  hikayeler: stories.map((fields) => ({
    tur: 'kuyumcu',
    baslik: `Hikâye ${fields.id}`,
    aciklama: '',
    gorsel: '',
    dugmeler: [],
    etiket: null,
    kampanya: '',
    tarih: '',
    ...fields,
  })),
});

export const storyFeed = (...gruplar: HikayeGrubu[]): HikayeAkisi => ({
  ozet: { id: 'ozet-1', tarih: '2026-03-10', seri: [], urunler: [] },
  gruplar,
});
