import { PlaceholderScreen } from '@/shell/frame/placeholder-screen';

export function HikayeScreen() {
  return <PlaceholderScreen baslik="Hikâyeler" simge="images-outline" />;
}
