import { useLocalSearchParams } from 'expo-router';
import { formatTL } from '@/core/numbers';
import { useApp } from '@/shell/use-app';
import { PlaceholderScreen } from '@/ui/placeholder-screen';
import { AlarmPage } from './alarm-page';

export function ProductDetail() {
  const { code, esik, yon, taraf } = useLocalSearchParams();
  const urun = useApp().products.find((each) => each.code === code);
  if (!urun) return <PlaceholderScreen baslik="Fiyat geçmişi" simge="stats-chart-outline" />;
  const { name, satis, alis } = urun;
  return (
    <AlarmPage
      kod={urun.code}
      ad={name}
      satis={satis}
      alis={alis}
      onDeger={{ esik, yon, taraf }}
      fiyat={formatTL(satis)}
    />
  );
}
