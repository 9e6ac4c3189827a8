import { PlaceholderScreen } from '@/ui/placeholder-screen';

export function ProductDetail() {
  return <PlaceholderScreen baslik="Fiyat geçmişi" simge="stats-chart-outline" />;
}
