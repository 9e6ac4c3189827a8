import { useEffect } from 'react';
import { Portfoy } from '@/savings/holdings/screen';
import { useApp } from '@/shell/state/use-app';
import { WhileFocused } from '@/shell/state/while-focused';
import { hesabiUnut } from './account/open-account';
import { HizliHesap } from './counter/screen';

export function HesaplaScreen() {
  const { kuyumcuMu, kuyumcuPanelAnahtari } = useApp();
  useEffect(() => {
    if (!kuyumcuMu) hesabiUnut();
  }, [kuyumcuMu]);
  if (!kuyumcuMu) return <Portfoy />;
  return (
    <WhileFocused>
      <HizliHesap key={kuyumcuPanelAnahtari} owner={kuyumcuPanelAnahtari} />
    </WhileFocused>
  );
}
