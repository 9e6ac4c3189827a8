import { DOVIZ_GUMUS, URUN_ADI } from '@/core/bill/products';
import type { Yon } from '@/core/bill/types';

export const ODEME_TURLERI = ['Nakit', 'Kart', 'Havale'] as const;
export type OdemeTuru = (typeof ODEME_TURLERI)[number];

export const URUN_YONLERI: readonly { k: Yon; yazi: string }[] = [
  { k: 'satis', yazi: 'SATIŞ' },
  { k: 'alis', yazi: 'ALIŞ (bozdurma)' },
];

export const ODEME_YONLERI: readonly { k: Yon; yazi: string }[] = [
  { k: 'alis', yazi: 'Müşteriden alınan' },
  { k: 'satis', yazi: 'Müşteriye verilen' },
];

export const HAS_GUMUS_NOTU = 'has gümüş';

export const TUS_OKUNANLARI: Readonly<Record<string, string>> = {
  '⌫': 'Sil',
  ',': 'Virgül',
  '00': 'Çift sıfır',
};

export const URUN_ETIKETLERI: Readonly<Record<string, string>> = {
  ...URUN_ADI,
  GRAM_24: '24 Ayar\n1 Gram',
  ...Object.fromEntries(DOVIZ_GUMUS.map(({ kod, kisa }) => [kod, kisa])),
};

/** A setting of earlier versions, which phones may still hold. */
export const KART_ORANLARI_ANAHTAR = 'tavu_kart_oranlari';
