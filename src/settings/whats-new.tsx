import { PlaceholderScreen } from '@/ui/placeholder-screen';

export function YeniliklerScreen() {
  return <PlaceholderScreen baslik="Yenilikler" simge="sparkles-outline" />;
}
