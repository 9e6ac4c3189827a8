import { PlaceholderScreen } from '@/ui/placeholder-screen';

export function TanitimScreen() {
  return <PlaceholderScreen baslik="Tanıtım" simge="sparkles-outline" />;
}
