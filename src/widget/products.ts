// What a widget can show, in which order and under which names.
import { PRODUCT_CODES, type ProductCode, perCode } from '@/core/products';
import { trBuyuk } from '@/core/text/turkish';

/** The gold products in the order of the board. */
export const WIDGET_SIRA: readonly ProductCode[] = PRODUCT_CODES;

export type WidgetUrunu = ProductCode;

export const WIDGET_AD: Record<WidgetUrunu, string> = perCode(({ ad }) => trBuyuk(ad));

/** On narrow widgets. */
export const WIDGET_KISA: Record<WidgetUrunu, string> = { ...WIDGET_AD, GRAM_24: 'GRAM' };

export const DOVIZ_SIRA = ['USDTRY', 'EURTRY', 'GUMUSTRY'] as const;

export const DOVIZ_ADLARI = {
  USDTRY: { ad: 'USD · DOLAR', kisa: 'USD' },
  EURTRY: { ad: 'EUR · EURO', kisa: 'EUR' },
  GUMUSTRY: { ad: 'GRAM GÜMÜŞ', kisa: 'GÜMÜŞ' },
};

/** Those of the codes that a widget knows, each once, in the order of the board. */
export const siraliSecim = (kodlar: readonly unknown[]): WidgetUrunu[] =>
  WIDGET_SIRA.filter((kod) => kodlar.includes(kod));

/** What people look at most, for a widget with room for so many rows. */
export function otomatikSecim(rows: number): readonly WidgetUrunu[] {
  if (rows <= 3) return ['24_AYAR', 'ATA', 'CEYREK'];
  if (rows === 4) return ['24_AYAR', '22_AYAR', 'ATA', 'CEYREK'];
  if (rows === 5) return ['24_AYAR', '22_AYAR', 'ATA', 'CEYREK', 'GRAM_24'];
  return WIDGET_SIRA;
}
