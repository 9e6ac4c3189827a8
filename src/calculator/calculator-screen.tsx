import { useApp } from '@/shell/state/use-app';
import { PlaceholderScreen } from '@/ui/placeholder-screen';

export function HesaplaScreen() {
  const { kuyumcuMu } = useApp();
  return kuyumcuMu ? (
    <PlaceholderScreen baslik="Hızlı Hesap" simge="calculator-outline" />
  ) : (
    <PlaceholderScreen baslik="Birikimim" simge="wallet-outline" />
  );
}
