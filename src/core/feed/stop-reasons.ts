/** Why the chamber takes the prices off the air: the admin's choices, and the sign's words for each. */
export const DURDURMA_NEDENLERI = [
  {
    key: 'kaynak',
    label: 'Kaynakta aksaklık',
    metin:
      'Piyasa kaynağımızda bir aksaklık var. Yanlış rakam görmeyin diye fiyat tablosunu kısa bir süreliğine kapattık.',
  },
  {
    key: 'oynak',
    label: 'Piyasa çok oynak',
    metin: 'Piyasada çok sert hareket var. Fiyatlar netleşene kadar tabloyu kısa bir süreliğine kapattık.',
  },
  {
    key: 'bakim',
    label: 'Planlı bakım',
    metin: 'Fiyat sistemimizde planlı bakım yapıyoruz. Kısa süre içinde güncel fiyatlarla döneceğiz.',
  },
  { key: 'ozel', label: 'Özel metin', metin: '' },
] as const;

export type DurdurmaNedeni = (typeof DURDURMA_NEDENLERI)[number]['key'];

export const DURDURMA_MESAJ_SINIR = 240;

export const nedenBul = (key: unknown) => DURDURMA_NEDENLERI.find((neden) => neden.key === key);

export const nedenMetni = (key: unknown): string => nedenBul(key)?.metin ?? '';
