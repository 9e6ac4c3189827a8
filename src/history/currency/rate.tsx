import { StyleSheet, Text, View } from 'react-native';
import type { DovizTanimi } from '@/core/rates/currencies';
import { yuzdeYaz } from '@/core/rates/document';
import { fixed, serif } from '@/core/theme';
import { SheetText, WELL, yonRengi } from '@/history/sheet/pieces';
import { useApp } from '@/shell/state/use-app';
import { FittingText } from '@/ui/text/fitting-text';
import { type GuncelKur, kurSatiriOkunan } from './rules';
import { fiyatYaz } from './texts';

export function CurrencyTitle({ tanim }: { tanim: DovizTanimi }) {
  return (
    <View style={styles.titleRow}>
      <View aria-hidden style={[styles.badge, { backgroundColor: tanim.renk }]}>
        <Text allowFontScaling={false} style={styles.symbol}>
          {tanim.simge}
        </Text>
      </View>
      <View style={styles.names}>
        <Text role="heading" style={styles.title}>
          {tanim.ad}
        </Text>
        <SheetText>{tanim.alt}</SheetText>
      </View>
    </View>
  );
}

interface Props extends GuncelKur {
  kod: string;
  /** No rates have come yet. */
  loading: boolean;
}

/** What the currency costs now, how it has moved today, and how old that is. */
export function CurrentRate({ kod, kur, degisim, durum, loading }: Props) {
  return (
    <View style={styles.rate}>
      {kur ? (
        <View accessible role="group" aria-label={kurSatiriOkunan(kod, kur, degisim)} style={styles.boxes}>
          <PriceBox label="ALIŞ" fiyat={fiyatYaz(kur.alis, kod)} color={fixed.cream} />
          <PriceBox label="SATIŞ" fiyat={fiyatYaz(kur.satis, kod)} color={fixed.goldBright} />
        </View>
      ) : (
        <SheetText size={15} style={styles.noRate}>
          {loading ? 'Güncel fiyat yükleniyor…' : 'Bu kurun güncel fiyatı şu an yok.'}
        </SheetText>
      )}
      {degisim && (
        <SheetText>
          <Text style={[styles.bold, { color: yonRengi(degisim.yon) }]}>
            {`bugün ${degisim.yon > 0 ? '▲' : degisim.yon < 0 ? '▼' : '•'} %${yuzdeYaz(degisim.yuzde)}`}
          </Text>
          {degisim.oncekiKapanis !== null && `  önceki kapanış ${fiyatYaz(degisim.oncekiKapanis, kod)}`}
        </SheetText>
      )}
      {durum && <SheetText style={durum.bayat && [styles.bold, styles.stale]}>{durum.metin}</SheetText>}
    </View>
  );
}

function PriceBox({ label, fiyat, color }: { label: string; fiyat: string; color: string }) {
  const { buyukYazi } = useApp();
  return (
    <View style={styles.box}>
      <SheetText size={10.5} style={styles.label}>
        {label}
      </SheetText>
      <FittingText
        minScale={0.7}
        maxFontSizeMultiplier={1.2}
        style={[styles.price, { color, fontSize: buyukYazi ? 25 : 23 }]}
      >
        {fiyat}
      </FittingText>
    </View>
  );
}

const styles = StyleSheet.create({
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  symbol: { fontSize: 17, fontWeight: '700', color: '#ffffff' },
  names: { flex: 1 },
  title: { fontFamily: serif, fontSize: 23, color: fixed.cream },
  rate: { gap: 4 },
  boxes: { flexDirection: 'row', gap: 10, marginBottom: 6 },
  box: {
    flex: 1,
    gap: 2,
    paddingVertical: 11,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: WELL,
  },
  label: { letterSpacing: 1.4 },
  price: { fontWeight: '800', fontVariant: ['tabular-nums'] },
  noRate: { color: fixed.cream },
  bold: { fontWeight: '700' },
  stale: { color: fixed.goldBright },
});
