import { PlaceholderScreen } from '@/ui/placeholder-screen';

export function DovizGecmisi() {
  return <PlaceholderScreen baslik="Kur geçmişi" simge="stats-chart-outline" />;
}
