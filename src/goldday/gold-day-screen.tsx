import { PlaceholderScreen } from '@/ui/placeholder-screen';

export function GunlerScreen() {
  return <PlaceholderScreen baslik="Altın Günü" simge="people-outline" />;
}
