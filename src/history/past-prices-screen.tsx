import { PlaceholderScreen } from '@/ui/placeholder-screen';

export function GecmisScreen() {
  return <PlaceholderScreen baslik="Geçmiş fiyatlar" simge="calendar-outline" />;
}
