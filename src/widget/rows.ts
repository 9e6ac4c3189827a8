// Which rows a widget of some height shows.
import type { WidgetSatiri } from './prices';
import { otomatikSecim, siraliSecim } from './products';

export const ROW_HEIGHT = 26;
/** The padding, the title, the status line and the column heads. */
const FRAME_HEIGHT = 76;

export interface RowChoice {
  fiyatlar: WidgetSatiri[];
  secim: readonly string[];
  /** Codes that always show, whatever the height and the choice. */
  sabit?: readonly string[];
  yukseklik: number;
}

/** A code without a price leaves its place empty: another product there would be read as the wanted one. */
export function gorunenSatirlar({ fiyatlar, secim, sabit, yukseklik }: RowChoice): WidgetSatiri[] {
  const count = Math.max(
    sabit?.length ?? 2,
    Math.min(8, Math.floor((yukseklik - FRAME_HEIGHT) / ROW_HEIGHT)),
  );
  const chosen = siraliSecim(secim);
  const kodlar = sabit ?? (chosen.length > 0 ? chosen : otomatikSecim(count));
  return kodlar.slice(0, count).flatMap((kod) => fiyatlar.find((satir) => satir.kod === kod) ?? []);
}
