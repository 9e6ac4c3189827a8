import { PlaceholderScreen } from '@/ui/placeholder-screen';

export function AyarlarScreen() {
  return <PlaceholderScreen baslik="Ayarlar" simge="settings-outline" />;
}
