import { Portfoy } from '@/savings/holdings/screen';
import { PlaceholderScreen } from '@/shell/frame/placeholder-screen';
import { useApp } from '@/shell/state/use-app';

export function HesaplaScreen() {
  const { kuyumcuMu } = useApp();
  return kuyumcuMu ? <PlaceholderScreen baslik="Hızlı Hesap" simge="calculator-outline" /> : <Portfoy />;
}
