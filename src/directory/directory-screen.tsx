import { PlaceholderScreen } from '@/ui/placeholder-screen';

export function RehberScreen() {
  return <PlaceholderScreen baslik="Kuyumcular" simge="diamond-outline" />;
}
