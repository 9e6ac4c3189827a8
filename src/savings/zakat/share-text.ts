import { formatTL } from '@/core/text/numbers';
import { tarihliZaman, uzunTarih } from '@/core/text/times';
import type { PaylasimAni } from '../kit/use-share-moment';
import { gramYaz } from './inputs';
import type { ZekatSonucu } from './rules';

/** `fiyatsiz`: what is owned and not in the sum. */
export function zekatMetni(
  sonuc: ZekatSonucu,
  fiyatsiz: readonly string[],
  { etiket, iso, saat, imza }: PaylasimAni,
  now: number,
): string {
  const { matrah, matrahHasGram, nisapGram, nisapTL, gecti, zekatTL, zekatHasGram } = sonuc;
  const altinOlarak = zekatHasGram > 0 ? `  (≈ ${gramYaz(zekatHasGram)} gr saf altın)` : '';
  const altinda =
    fiyatsiz.length > 0
      ? 'Hesaba katılabilen varlık nisabın altında.'
      : 'Nisabın altında — bu hesaba göre zekat gerekmiyor.';
  return [
    `Zekat Hesabı · ${uzunTarih(now)}`,
    '',
    `Zekata esas tutar : ${formatTL(matrah)}`,
    matrahHasGram === null ? null : `Saf altın karşılığı: ${gramYaz(matrahHasGram)} gr`,
    `Nisap${' '.repeat(13)}: ${gramYaz(nisapGram)} gr${nisapTL === null ? '' : ` (${formatTL(nisapTL)})`}`,
    '',
    gecti ? `ZEKAT: ${formatTL(zekatTL)}${altinOlarak}` : altinda,
    fiyatsiz.length > 0 ? `Fiyatı alınamadığı için bu hesapta yok: ${fiyatsiz.join(' · ')}` : null,
    '',
    // The text bears today's date.
    etiket?.tur === 'son' ? `${etiket.ad} (${tarihliZaman(iso, saat)}) ile hesaplandı.` : null,
    'Bu hesap bilgilendirme amaçlıdır, dinî hüküm değildir.',
    'Tereddütte müftülüğe, rakamlar için kuyumcunuza danışın.',
    imza || null,
  ]
    .filter((line) => line !== null)
    .join('\n');
}
