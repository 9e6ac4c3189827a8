import { PlaceholderScreen } from '@/ui/placeholder-screen';

export function HikayePaylasScreen() {
  return <PlaceholderScreen baslik="Hikâye paylaş" simge="add-circle-outline" />;
}
