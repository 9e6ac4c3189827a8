import { PlaceholderScreen } from '@/shell/frame/placeholder-screen';

export function RehberScreen() {
  return <PlaceholderScreen baslik="Kuyumcular" simge="diamond-outline" />;
}
