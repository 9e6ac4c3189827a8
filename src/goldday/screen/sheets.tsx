import { useIsFocused, useSegments } from 'expo-router';
import { useEffect, useState } from 'react';
import { grupBul } from '@/shell/goldday/list';
import type { GunEkrani } from './controller';
import { BenKimim } from './member-sheet';
import type { EkranDurumu } from './state';

/** An iPhone shows no sheet while the screen above is still closing. */
const CLOSING_MS = 500;

/** False while another screen, such as the intro, lies over this one: a sheet would cover it, or never come. */
function useUncovered(): boolean {
  const focused = useIsFocused();
  const [top] = useSegments();
  const covered = !focused && top !== '(tabs)';
  const [wasCovered, setWasCovered] = useState(covered);
  useEffect(() => {
    if (covered) return setWasCovered(true);
    const timer = setTimeout(() => setWasCovered(false), CLOSING_MS);
    return () => clearTimeout(timer);
  }, [covered]);
  return !covered && !wasCovered;
}

/** The join sheet, or the question who the user is. Both use one window, the join first. */
export function Sheets({ ekran, durum }: { ekran: GunEkrani; durum: EkranDurumu }) {
  const { katilim, gunler, benHedefi } = durum;
  const asked = grupBul(gunler, benHedefi);
  if (!useUncovered()) return null;
  if (katilim) {
    return (
      <BenKimim
        baslik={`"${katilim.grup.ad}" altın gününe katıl`}
        uyeler={katilim.grup.uyeler}
        sec={ekran.katilSec}
        vazgec={ekran.katilmaktanVazgec}
        vazgecYazi="Vazgeç, katılma"
      />
    );
  }
  if (!asked) return null;
  return (
    <BenKimim
      baslik="Listede sen hangisisin?"
      uyeler={asked.uyeler}
      sec={ekran.beniSec}
      vazgec={() => ekran.beniSor(null)}
      vazgecYazi="Kapat"
    />
  );
}
