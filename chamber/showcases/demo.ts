import type { ProductRecord } from '../members/record';

/** A product whose photos are named as `scripts/demo-pictures/shops.ts` draws them. */
type Demo = Partial<Omit<ProductRecord, 'id' | 'images'>> & { name: string; photos: string[] };

const byWeight = (gram: number, baseCode: string, iscilik = 0, iscilikTip: 'tl' | 'yuzde' = 'tl') => ({
  gram,
  baseCode,
  iscilik,
  iscilikTip,
});

/** The shops that have a drawn logo. */
export const WITH_LOGO = [1, 2, 3, 4, 6, 7, 9, 10];

export const SHOWCASES: Record<number, Demo[]> = {
  1: [
    {
      name: 'Burma Bilezik',
      description: 'Üç telli, el örgüsü',
      ...byWeight(20, '22_AYAR', 150),
      photos: ['burma', 'burma-uclu', 'burma-yakin'],
      likes: 24,
    },
    {
      name: 'Zümrüt Damla Kolye',
      description: 'Doğal taşlı; 45 cm top zinciri ve kutusuyla birlikte verilir',
      ...byWeight(8.45, '14_AYAR', 18, 'yuzde'),
      photos: ['zumrut-kolye', 'zumrut-kolye-boy'],
      likes: 11,
    },
    {
      name: 'Tektaş Yüzük',
      description: '0,30 karat, sertifikalı',
      price: 'Fiyat için arayın',
      photos: ['tektas'],
      likes: 7,
    },
    { name: 'Yakut Küpe', ...byWeight(4.2, '14_AYAR', 400), photos: ['yakut-kupe'] },
    { name: 'İsme Özel Künye', description: 'Üç günde teslim', price: 'Günlük fiyat', gram: 6, photos: [] },
    { name: 'Bayram Madalyonu', ...byWeight(7, '22_AYAR'), photos: ['madalyon'], active: false },
  ],
  2: [
    {
      name: 'Klasik Alyans Çifti',
      description: 'İç yazısı hediye',
      ...byWeight(9.6, '14_AYAR', 12, 'yuzde'),
      photos: ['alyans'],
      likes: 31,
    },
    { name: 'Çiçekli Madalyon', ...byWeight(7.2, '22_AYAR', 90), photos: ['madalyon'], likes: 4 },
    { name: 'Firuze Küpe', price: '14.900 ₺', photos: ['firuze-kupe'], likes: 2 },
  ],
  3: [
    {
      name: 'Safir Gerdanlık',
      description: 'Seylan safiri',
      price: 'Randevuyla gösterilir',
      photos: ['safir-kolye'],
      likes: 15,
    },
    { name: 'Yakut Yüzük', ...byWeight(3.85, '14_AYAR', 35, 'yuzde'), photos: ['yakut-yuzuk'], likes: 6 },
  ],
  4: [
    {
      name: 'Yatırımlık Bilezik',
      description: 'İşçiliksiz',
      ...byWeight(10, '22_AYAR'),
      photos: ['burma-uclu'],
    },
  ],
  9: [
    {
      name: 'Adana Burması',
      description: 'Kendi atölyemizden',
      ...byWeight(25, '22_AYAR', 110),
      photos: ['burma-yakin', 'burma'],
      likes: 9,
    },
    { name: 'Çocuk Bileziği', ...byWeight(5.5, '22_AYAR', -40), photos: [] },
  ],
  10: [
    {
      name: 'Gelin Seti',
      price: 'Takas yapılır',
      photos: ['zumrut-kolye-boy', 'yakut-kupe', 'burma'],
      likes: 3,
    },
  ],
  // Two more than its package shows.
  11: Array.from({ length: 12 }, (_, i) => ({
    name: `Ajda Bilezik ${i + 6} gr`,
    ...byWeight(i + 6, '22_AYAR', 90),
    photos: ['burma'],
  })),
};
