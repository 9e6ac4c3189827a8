import { PlaceholderScreen } from '@/ui/placeholder-screen';

export function HikayeScreen() {
  return <PlaceholderScreen baslik="Hikâyeler" simge="images-outline" />;
}
