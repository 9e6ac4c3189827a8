import { PlaceholderScreen } from '@/shell/frame/placeholder-screen';

export function HikayePaylasScreen() {
  return <PlaceholderScreen baslik="Hikâye paylaş" simge="add-circle-outline" />;
}
