import { finiteNumber } from '@/core/base/readers';
import { formatTL } from '@/core/text/numbers';
import { ClassicCard, ClassicRow, ColumnHeads, FootBand } from '@/prices/cards/classic-frame';
import { ClassicHead } from '@/prices/cards/classic-head';
import { type FiyatKartiVerisi, useKartMetinleri } from '@/prices/cards/data';
import { UYARI } from '@/prices/cards/rules';

/** The board as the chamber would post it. */
export function Orijinal(veri: FiyatKartiVerisi) {
  const { zaman, etiket, odadan } = useKartMetinleri(veri);
  return (
    <ClassicCard>
      <ClassicHead
        jeweler={veri.jeweler}
        zaman={zaman}
        etiket={etiket}
        odadan={odadan}
        logoYuklendi={veri.logoYuklendi}
      />
      <ColumnHeads />
      {veri.products.map((u, i) => (
        <ClassicRow
          key={u.code}
          sira={i}
          ad={u.name}
          alis={finiteNumber(u.alis) === null ? null : formatTL(u.alis)}
          alisNotu={u.note}
          satis={formatTL(u.satis)}
        />
      ))}
      <FootBand not={UYARI} />
    </ClassicCard>
  );
}
