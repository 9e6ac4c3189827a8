import { PlaceholderScreen } from '@/ui/placeholder-screen';

export function GirisScreen() {
  return <PlaceholderScreen baslik="Panel girişi" simge="person-circle-outline" />;
}
