import { PlaceholderScreen } from '@/ui/placeholder-screen';

export function NeAlirim() {
  return <PlaceholderScreen baslik="Ne alırım?" simge="cart-outline" />;
}
