import { StyleSheet, View } from 'react-native';
import type { KuyumcuProfili } from '@/core/members/types';
import { formatTL } from '@/core/text/numbers';
import { trBuyuk } from '@/core/text/turkish';
import { fixed } from '@/core/theme';
import { KartGrafik } from '@/history/chart/charts';
import type { Uclar } from '@/history/chart/geometry';
import type { DonemDegisimi } from '@/history/chart/series';
import { tarihAdi } from '@/history/days';
import { ClassicCard, FootBand } from '@/prices/cards/classic-frame';
import { ClassicHead } from '@/prices/cards/classic-head';
import { UYARI } from '@/prices/cards/rules';
import { Yazi } from '@/ui/picture/text';
import { useToday } from '@/ui/use-now';
import { degisimMetni } from './rules';

interface Props {
  ad: string;
  satis: number;
  zaman: string;
  /** What kind of price it is while publication is not open. */
  durumEtiketi: string | null;
  /** None for the chamber's own card. */
  jeweler: KuyumcuProfili | null;
  degisim: DonemDegisimi | null;
  seri: readonly number[] | null;
  uclar: Uclar | null;
  haftalik: boolean;
}

const PLAIN = '#71585d';

/** The picture of one product's price and its chart. */
export function UrunKarti({
  ad,
  satis,
  zaman,
  durumEtiketi,
  jeweler,
  degisim,
  seri,
  uclar,
  haftalik,
}: Props) {
  const now = useToday();
  return (
    <ClassicCard>
      <ClassicHead jeweler={jeweler} zaman={zaman} etiket={durumEtiketi ? trBuyuk(durumEtiketi) : null} />
      <View style={styles.body}>
        <Yazi style={styles.name}>{ad}</Yazi>
        <View style={styles.priceRow}>
          <Yazi style={styles.label}>SATIŞ</Yazi>
          <Yazi style={styles.price}>{formatTL(satis)}</Yazi>
        </View>
        {degisim && (
          <Yazi style={styles.change}>
            <Yazi
              style={[
                styles.bold,
                { color: degisim.fark > 0 ? '#3f8a5a' : degisim.fark < 0 ? '#b0413e' : PLAIN },
              ]}
            >
              {degisimMetni(degisim)}
            </Yazi>
            {`  ${tarihAdi(degisim.ilkTarih, now)} kapanışından bu yana`}
          </Yazi>
        )}
        {seri && uclar && (
          <View style={styles.chart}>
            <KartGrafik values={seri} uclar={uclar} />
            <View style={styles.bounds}>
              <Yazi style={styles.bound}>
                En düşük <Yazi style={styles.amount}>{formatTL(uclar.min)}</Yazi>
              </Yazi>
              <Yazi style={styles.bound}>
                En yüksek <Yazi style={styles.amount}>{formatTL(uclar.max)}</Yazi>
              </Yazi>
            </View>
            <Yazi style={styles.note}>
              {haftalik ? 'Haftalık kapanış fiyatları' : 'Günlük kapanış fiyatları'}
            </Yazi>
          </View>
        )}
      </View>
      <FootBand not={UYARI} />
    </ClassicCard>
  );
}

const styles = StyleSheet.create({
  // With the border and the padding of the chart's box, 32 on each side.
  body: { gap: 4, padding: 20 },
  name: { fontSize: 22, fontWeight: '800', color: fixed.bordo },
  priceRow: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  label: { fontSize: 11, letterSpacing: 1.4, color: '#94777e' },
  price: { fontSize: 30, fontWeight: '800', color: '#1c1c1c', fontVariant: ['tabular-nums'] },
  change: { fontSize: 13, color: PLAIN },
  bold: { fontWeight: '700' },
  chart: {
    marginTop: 12,
    gap: 6,
    padding: 11,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: '#ecdfd5',
    backgroundColor: '#ffffff',
  },
  bounds: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 6 },
  bound: { fontSize: 11.5, color: PLAIN },
  amount: { fontWeight: '700', color: '#33191f' },
  note: { fontSize: 9.5, color: '#94777e', textAlign: 'center' },
});
