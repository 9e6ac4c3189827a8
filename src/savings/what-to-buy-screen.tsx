import { PlaceholderScreen } from '@/shell/frame/placeholder-screen';

export function NeAlirim() {
  return <PlaceholderScreen baslik="Ne alırım?" simge="cart-outline" />;
}
