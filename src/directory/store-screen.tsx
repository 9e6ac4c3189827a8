import { PlaceholderScreen } from '@/ui/placeholder-screen';

export function StoreScreen() {
  return <PlaceholderScreen baslik="Mağaza" simge="storefront-outline" />;
}
