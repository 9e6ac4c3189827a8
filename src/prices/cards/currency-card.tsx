import { dovizPaylasimSatirlari } from '@/core/rates/currencies';
import { DOVIZ_ESKI_NOTU, type DovizDurumu, dovizDipnot } from '@/core/rates/document';
import { kurTL } from '@/core/rates/format';
import { ChamberHead, ClassicCard, ClassicRow, ColumnHeads, FootBand, TopBand } from './classic-frame';
import { fiyatZamani } from './rules';

/** The picture of the exchange rates; always the chamber's own card. */
export function DovizKarti({ kurlar, saat, updatedAt, eski, duzenlendi, elle }: DovizDurumu) {
  'use no memo'; // which manual rates still count depends on the moment of drawing
  const dipnot = dovizDipnot(duzenlendi);
  return (
    <ClassicCard>
      <TopBand>
        <ChamberHead zaman={`DÖVİZ · ${fiyatZamani(updatedAt, saat)}`} />
      </TopBand>
      <ColumnHeads />
      {dovizPaylasimSatirlari(kurlar, elle, Date.now()).map(({ tanim, kur }, i) => (
        <ClassicRow
          key={tanim.k}
          sira={i}
          ad={tanim.ad}
          alt={tanim.alt}
          alis={kurTL(kur.alis)}
          satis={kurTL(kur.satis)}
        />
      ))}
      <FootBand not={eski ? `${DOVIZ_ESKI_NOTU} ${dipnot}` : dipnot} />
    </ClassicCard>
  );
}
