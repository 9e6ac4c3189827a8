'use no memo';
// The two widgets, each from its data.
import { altinEtiketi, dovizEtiketi, dovizSatirlariniIsaretle } from './labels';
import { FiyatWidget } from './layout';
import type { WidgetVerisi } from './prices';
import { DOVIZ_SIRA } from './products';

/** The names under which the app's configuration declares them. */
export const ALTIN_WIDGET = 'FiyatWidget';
export const DOVIZ_WIDGET = 'DovizWidget';

export interface Size {
  width: number;
  height: number;
}

const common = ({ saat, eski }: WidgetVerisi, { width, height }: Size, koyu: boolean) => ({
  saat,
  eski,
  genislik: width,
  yukseklik: height,
  koyu,
});

export const altinWidget = (veri: WidgetVerisi, secim: readonly string[], size: Size, koyu: boolean) => (
  <FiyatWidget
    {...common(veri, size, koyu)}
    fiyatlar={veri.fiyatlar}
    secim={secim}
    etiket={altinEtiketi(veri)}
  />
);

export function dovizWidget(veri: WidgetVerisi, size: Size, koyu: boolean) {
  const now = Date.now();
  return (
    <FiyatWidget
      {...common(veri, size, koyu)}
      baslik="DÖVİZ · GÜMÜŞ"
      sabit={DOVIZ_SIRA}
      acilacakAdres="tavumobil:///?sekme=doviz"
      fiyatlar={dovizSatirlariniIsaretle(veri.fiyatlar, now)}
      secim={[]}
      etiket={dovizEtiketi(veri, now)}
    />
  );
}
