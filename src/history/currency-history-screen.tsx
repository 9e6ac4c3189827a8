import { useLocalSearchParams } from 'expo-router';
import { dovizAlarmKodu } from '@/core/alarms/record';
import { dovizTanimi } from '@/core/rates/currencies';
import { DOVIZ_ESKI_NOTU } from '@/core/rates/document';
import { kurTL } from '@/core/rates/format';
import { useDoviz, useDovizKurlari } from '@/prices/currencies/rates-store';
import { PlaceholderScreen } from '@/shell/frame/placeholder-screen';
import { AlarmPage } from './alarm-page';

export function DovizGecmisi() {
  const { kod, esik, yon, taraf } = useLocalSearchParams();
  const { eski } = useDoviz();
  // Without rates entered by hand that are too old to be anybody's price.
  const kurlar = useDovizKurlari();
  const tanim = typeof kod === 'string' && dovizAlarmKodu(kod) ? dovizTanimi(kod) : undefined;
  const kur = tanim && kurlar?.[tanim.k];
  if (!tanim || !(Number.isFinite(kur?.satis) && kur!.satis > 0))
    return <PlaceholderScreen baslik="Kur geçmişi" simge="stats-chart-outline" />;
  const { alis, satis } = kur!;
  return (
    <AlarmPage
      kod={tanim.k}
      ad={tanim.ad}
      satis={satis}
      alis={Number.isFinite(alis) && alis > 0 ? alis : null}
      onDeger={{ esik, yon, taraf }}
      fiyat={kurTL(satis)}
      durum={eski ? DOVIZ_ESKI_NOTU : null}
    />
  );
}
