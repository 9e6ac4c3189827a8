import { Portfoy } from '@/savings/holdings/screen';
import { useApp } from '@/shell/state/use-app';
import { HizliHesap } from './counter/screen';

export function HesaplaScreen() {
  const { kuyumcuMu, kuyumcuPanelAnahtari } = useApp();
  return kuyumcuMu ? <HizliHesap key={kuyumcuPanelAnahtari} /> : <Portfoy />;
}
