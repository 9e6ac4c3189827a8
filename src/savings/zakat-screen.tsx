import { PlaceholderScreen } from '@/shell/frame/placeholder-screen';

export function ZekatEkrani() {
  return <PlaceholderScreen baslik="Zekât hesabı" simge="hand-left-outline" />;
}
