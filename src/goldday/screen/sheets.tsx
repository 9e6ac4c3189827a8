import { grupBul } from '@/shell/goldday/list';
import type { GunEkrani } from './controller';
import { BenKimim } from './member-sheet';
import type { EkranDurumu } from './state';

/** The join sheet, or the question who the user is. Both use one window, the join first. */
export function Sheets({ ekran, durum }: { ekran: GunEkrani; durum: EkranDurumu }) {
  const { katilim, gunler, benHedefi } = durum;
  const asked = grupBul(gunler, benHedefi);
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
