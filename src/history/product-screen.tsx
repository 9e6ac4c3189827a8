import { useLocalSearchParams } from 'expo-router';
import { formatTL } from '@/core/text/numbers';
import { ekranMetni, yayinEtiketi } from '@/core/text/times';
import { PlaceholderScreen } from '@/shell/frame/placeholder-screen';
import { useApp } from '@/shell/state/use-app';
import { useToday } from '@/ui/use-today';
import { AlarmPage } from './alarm-page';

export function ProductDetail() {
  const { code, esik, yon, taraf } = useLocalSearchParams();
  const { products, yayin, updatedAtIso } = useApp();
  const bugun = useToday();
  const urun = products.find((each) => each.code === code);
  if (!urun) return <PlaceholderScreen baslik="Fiyat geçmişi" simge="stats-chart-outline" />;
  const { name, satis, alis } = urun;
  const etiket = yayinEtiketi(yayin, updatedAtIso, bugun);
  return (
    <AlarmPage
      kod={urun.code}
      ad={name}
      satis={satis}
      alis={alis}
      onDeger={{ esik, yon, taraf }}
      fiyat={formatTL(satis)}
      durum={etiket && ekranMetni(etiket)}
    />
  );
}
