import { PlaceholderScreen } from '@/shell/frame/placeholder-screen';

export function StoreScreen() {
  return <PlaceholderScreen baslik="Mağaza" simge="storefront-outline" />;
}
