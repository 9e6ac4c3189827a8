import { PlaceholderScreen } from '@/ui/placeholder-screen';

export function ZekatEkrani() {
  return <PlaceholderScreen baslik="Zekât hesabı" simge="hand-left-outline" />;
}
