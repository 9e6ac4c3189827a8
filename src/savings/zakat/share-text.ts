import { uzunTarih } from '@/core/feed/feed';
import { formatTL } from '@/core/text/numbers';
import { gramYaz } from './inputs';
import type { ZekatSonucu } from './rules';

/** `imza` brings its own line feed, or is empty. */
export function zekatMetni(sonuc: ZekatSonucu, now: number, imza: string): string {
  const { matrah, matrahHasGram, nisapGram, nisapTL, gecti, zekatTL, zekatHasGram } = sonuc;
  const altinOlarak = zekatHasGram > 0 ? `  (≈ ${gramYaz(zekatHasGram)} gr saf altın)` : '';
  return [
    `Zekat Hesabı · ${uzunTarih(now)}`,
    '',
    `Zekata esas tutar : ${formatTL(matrah)}`,
    matrahHasGram === null ? null : `Saf altın karşılığı: ${gramYaz(matrahHasGram)} gr`,
    `Nisap${' '.repeat(13)}: ${gramYaz(nisapGram)} gr${nisapTL === null ? '' : ` (${formatTL(nisapTL)})`}`,
    '',
    gecti
      ? `ZEKAT: ${formatTL(zekatTL)}${altinOlarak}`
      : 'Nisabın altında — bu hesaba göre zekat gerekmiyor.',
    '',
    'Bu hesap bilgilendirme amaçlıdır, dinî hüküm değildir.',
    'Tereddütte müftülüğe, rakamlar için kuyumcunuza danışın.',
    imza || null,
  ]
    .filter((line) => line !== null)
    .join('\n');
}
