import { Portfoy } from '@/savings/holdings/screen';
import { useApp } from '@/shell/state/use-app';
import { WhileFocused } from '@/shell/state/while-focused';
import { HizliHesap } from './counter/screen';

export function HesaplaScreen() {
  const { kuyumcuMu, kuyumcuPanelAnahtari } = useApp();
  if (!kuyumcuMu) return <Portfoy />;
  return (
    // A hidden tab knows the app as it was last drawn: another jeweler's counter must not begin with that.
    <WhileFocused key={kuyumcuPanelAnahtari}>
      <HizliHesap owner={kuyumcuPanelAnahtari} />
    </WhileFocused>
  );
}
