import type { DigerSira, PremiumSira } from '@/core/members/directory-order';
import type { Kipler } from './followers';

const PREMIUM_GRUBU: Record<PremiumSira, string> = {
  sabit: 'premium grubunda, sabit sırayla',
  donusumlu: 'premium grubunda, her gün dönüşümlü',
  takipci: 'premium grubunda, takipçi sayısına göre',
  karisik: 'premium grubunda, her gün karışık',
};
const DIGER_KIPI: Record<DigerSira, string> = {
  alfabetik: '',
  karisik: ', her gün karışık',
  takipci: ', takipçi sayısına göre',
};

export function grupYazi(premium: boolean, dolmus: boolean, { premiumSira, digerSira }: Kipler): string {
  if (premium) return PREMIUM_GRUBU[premiumSira];
  return (
    (dolmus ? 'süresi dolduğu için ÜYE grubunda' : 'ÜYE grubunda (premiumlardan sonra)') +
    DIGER_KIPI[digerSira]
  );
}

const UYE_NOTU: Record<DigerSira, string> = {
  alfabetik: '',
  karisik: "Her gün karışık sırada etkisi yok; Alfabetik'e geçilirse geçerli.",
  takipci:
    "Takipçiye göre sıralamada yalnız takipçi sayısı eşit olanlar arasında geçerli; Alfabetik'e geçilirse tam geçerli.",
};

/** When a place number that counts for nothing today would count. Empty where it does. */
export function sabitSiraKayitNotu(premium: boolean, premiumSira: PremiumSira, digerSira: DigerSira): string {
  if (!premium) return UYE_NOTU[digerSira];
  if (premiumSira === 'sabit') return '';
  const [bas, gecerli] =
    premiumSira === 'takipci'
      ? ['Takipçiye göre sıralamada yalnız takipçi sayısı eşit premiumlar arasında geçerli', 'tam geçerli']
      : [
          `${premiumSira === 'donusumlu' ? 'Dönüşümlü' : 'Karışık'} sıralamada premium sırasına etkisi yok`,
          'geçerli',
        ];
  if (digerSira === 'alfabetik') return `${bas}; Sabit'e geçilirse ya da süre dolarsa ${gecerli}.`;
  const dolarsa =
    digerSira === 'takipci'
      ? 'Süre dolarsa ÜYE grubunda yalnız takipçi sayısı eşit olanlar arasında geçerli.'
      : 'Süre dolarsa ÜYE grubu her gün karışık olduğundan orada da etkisi yok.';
  return `${bas}; Sabit'e geçilirse ${gecerli}. ${dolarsa}`;
}
