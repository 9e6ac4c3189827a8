import { Portfoy } from '@/savings/holdings/screen';
import { useApp } from '@/shell/state/use-app';
import { WhileFocused } from '@/shell/state/while-focused';
import { HizliHesap } from './counter/screen';

export function HesaplaScreen() {
  const { kuyumcuMu, kuyumcuPanelAnahtari } = useApp();
  if (!kuyumcuMu) return <Portfoy />;
  return (
    <WhileFocused>
      <HizliHesap key={kuyumcuPanelAnahtari} owner={kuyumcuPanelAnahtari} />
    </WhileFocused>
  );
}
