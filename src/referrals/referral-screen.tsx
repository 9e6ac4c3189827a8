import { PlaceholderScreen } from '@/shell/frame/placeholder-screen';

export function TavsiyeScreen() {
  return <PlaceholderScreen baslik="Arkadaşını davet et" simge="gift-outline" />;
}
