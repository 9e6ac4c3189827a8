import { PlaceholderScreen } from '@/ui/placeholder-screen';

export function TakiScreen() {
  return <PlaceholderScreen baslik="Takı hesabı" simge="heart-outline" />;
}
