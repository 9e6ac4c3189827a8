import { PlaceholderScreen } from '@/shell/frame/placeholder-screen';

export function TakiScreen() {
  return <PlaceholderScreen baslik="Takı hesabı" simge="heart-outline" />;
}
