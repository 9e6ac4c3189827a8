import { PlaceholderScreen } from '@/ui/placeholder-screen';

export function TanitimVideoEkrani() {
  return <PlaceholderScreen baslik="Tanıtım videosu" simge="play-circle-outline" />;
}
