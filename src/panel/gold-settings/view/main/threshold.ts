// How far the has must move before prices follow it: a ratio of the published rounding step.
import { HAS_ESIK_ORANLARI } from '@/core/gold/products';
import { ondalik, tl } from '@/core/gold/texts';

export interface EsikSatiri {
  yazi: string;
  erisim: string;
  aciklama: string;
  cipli: boolean;
  gonderiliyor: boolean;
  taslakNotu: string;
  cipler: { deger: number; yazi: string; secili: boolean; etiket: string }[];
}

interface Options {
  cipli?: boolean;
  /** The ratio that is being sent. */
  bekleyen?: number | null;
  taslakAdim?: number | null;
}

const finite = (x: unknown): x is number => Number.isFinite(x);
const same = (a: number, b: number) => Math.abs(a - b) < 1e-9;

export function esikTutari(oran: number, adim: number): string {
  const tutar = Math.round(oran * adim * 100) / 100;
  return Number.isInteger(tutar) ? tl(tutar) : ondalik(tutar, 2).replace(/0$/, '');
}

export function esikSatiri(
  oran: number | null | undefined,
  adim: number | null | undefined,
  { cipli = false, bekleyen, taslakAdim }: Options = {},
): EsikSatiri | null {
  if (!finite(oran) || oran < 0 || !finite(adim) || adim <= 0) return null;
  const shown = finite(bekleyen) ? bekleyen : oran;
  const kapali = same(shown, 0);
  const tutar = esikTutari(shown, adim);
  return {
    yazi: `Değişim eşiği: ${kapali ? 'Kapalı' : `${tutar} ₺`}`,
    erisim: `Has değişim eşiği ${kapali ? 'kapalı' : `${tutar} lira`}`,
    aciklama: kapali
      ? 'Her dakika en yakın değere yuvarlanır'
      : 'Fiyat, yayındaki değerden bu kadar uzaklaşmadan değişmez',
    cipli,
    gonderiliyor: finite(bekleyen),
    taslakNotu:
      !kapali && finite(taslakAdim) && taslakAdim > 0 && taslakAdim !== adim
        ? `Taslaktaki adım (${tl(taslakAdim)} ₺) yayına alınınca eşik ${esikTutari(shown, taslakAdim)} ₺ olur`
        : '',
    cipler: HAS_ESIK_ORANLARI.map((deger) => ({
      deger,
      yazi: deger === 0 ? 'Kapalı' : `${esikTutari(deger, adim)} ₺`,
      secili: same(deger, shown),
      etiket:
        deger === 0
          ? 'Değişim eşiği kapalı, her dakika en yakın değere yuvarlanır'
          : `Değişim eşiği ${esikTutari(deger, adim)} lira`,
    })),
  };
}
