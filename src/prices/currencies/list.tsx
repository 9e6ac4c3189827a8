import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { dovizListeSatirlari } from '@/core/rates/currencies';
import {
  DOVIZ_ESKI_NOTU,
  type DovizAkisi,
  type DunkuKurlar,
  dovizDipnot,
  dovizDurumu,
  gunlukDegisim,
} from '@/core/rates/document';
import { sonFiyatZamani } from '@/core/text/times';
import { dovizBelgesi, dovizHatasi, useDovizDunku } from '@/shell/live/rates-store';
import { useFreshRates } from '@/shell/live/use-fresh-rates';
import { Card } from '@/ui/card';
import { RetryButton } from '@/ui/controls/retry-button';
import { useTheme } from '@/ui/theme';
import { useNow } from '@/ui/use-now';
import { useStore } from '@/ui/use-store';
import { CurrencyRow } from './row';

/** The currency page of the prices tab. It keeps the rates fresh for as long as it is there. */
export function DovizListesi() {
  const belge = useStore(dovizBelgesi);
  const failed = useStore(dovizHatasi);
  const dunku = useDovizDunku();
  const { unavailable, load } = useFreshRates();
  const now = useNow();
  const none = <NoRates loading={!belge && !unavailable} onRetry={() => load(true)} />;
  return belge?.kurlar ? <Rates {...{ now, belge, failed, dunku, none }} /> : none;
}

function NoRates({ loading, onRetry }: { loading: boolean; onRetry: () => Promise<void> }) {
  const { colors } = useTheme();
  const [busy, setBusy] = useState(false);
  const retry = async () => {
    setBusy(true);
    await onRetry();
    setBusy(false);
  };
  return (
    <View style={styles.empty}>
      <Text style={[styles.emptyText, { color: colors.inkFaint }]}>
        {loading ? 'Yükleniyor…' : 'Döviz fiyatları şu an alınamadı.'}
      </Text>
      {!loading && <RetryButton busy={busy} onPress={retry} />}
    </View>
  );
}

interface RatesProps {
  now: number;
  belge: DovizAkisi;
  /** The newest request failed. */
  failed: boolean;
  dunku: DunkuKurlar | null;
  /** Stands in place of the list when no rate is left to show. */
  none: ReactNode;
}

function Rates({ now, belge, failed, dunku, none }: RatesProps) {
  const { colors } = useTheme();
  const { kurlar, elle, updatedAt, eski, duzenlendi } = dovizDurumu(belge, now);
  const saat = sonFiyatZamani(updatedAt, now);
  const rows = dovizListeSatirlari(kurlar, elle, now);
  if (rows.length === 0) return none;
  return (
    <>
      <Card style={styles.table}>
        {rows.map(({ tanim, kur, elle: note }, i) => (
          <CurrencyRow
            key={tanim.k}
            tanim={tanim}
            alis={kur.alis}
            satis={kur.satis}
            change={note || eski ? null : gunlukDegisim(tanim.k, kur, updatedAt, dunku, now)}
            manualNote={note?.metin}
            manualSpoken={note?.okunan}
            manualStale={note?.bayat}
            first={i === 0}
          />
        ))}
      </Card>
      <Text style={[styles.hint, { color: colors.inkFaint }]}>
        Bir satıra uzun basarak geçmiş grafiğini görebilirsin.
      </Text>
      <Text style={[styles.footnote, { color: colors.inkFaint }]}>
        {failed && 'Bağlantı kurulamadı; son alınan fiyatlar gösteriliyor. '}
        {eski && `${DOVIZ_ESKI_NOTU} `}
        {saat && `Son güncelleme ${saat}. `}
        {dovizDipnot(duzenlendi)}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  table: { padding: 0, gap: 0, overflow: 'hidden' },
  empty: { alignItems: 'center', gap: 18, paddingVertical: 56, paddingHorizontal: 20 },
  emptyText: { fontSize: 14.5, lineHeight: 21, textAlign: 'center' },
  hint: { fontSize: 12.5, lineHeight: 18, fontStyle: 'italic', textAlign: 'center', paddingHorizontal: 16 },
  footnote: { fontSize: 11.5, lineHeight: 17, textAlign: 'center', paddingHorizontal: 12 },
});
