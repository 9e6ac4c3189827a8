import { PlaceholderScreen } from '@/shell/frame/placeholder-screen';

export function AyarlarScreen() {
  return <PlaceholderScreen baslik="Ayarlar" simge="settings-outline" />;
}
