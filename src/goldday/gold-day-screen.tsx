import { PlaceholderScreen } from '@/shell/frame/placeholder-screen';

export function GunlerScreen() {
  return <PlaceholderScreen baslik="Altın Günü" simge="people-outline" />;
}
