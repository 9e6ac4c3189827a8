import { PlaceholderScreen } from '@/shell/frame/placeholder-screen';

export function GecmisScreen() {
  return <PlaceholderScreen baslik="Geçmiş fiyatlar" simge="calendar-outline" />;
}
