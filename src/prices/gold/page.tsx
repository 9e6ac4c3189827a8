import { router } from 'expo-router';
import { StyleSheet, Text, View } from 'react-native';
import { LegalNote } from '@/prices/legal-note';
import { FiyatArasi, KapaliTabela, KapanisSatiri } from '@/prices/signs/signs';
import { KampanyaKarti } from '@/referrals/cards/campaign-card';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Press } from '@/ui/controls/press';
import { RetryButton } from '@/ui/controls/retry-button';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { GoldRow, rowKey } from './row';

/** The chamber's gold board under its signs, or the short-break panel in its place. */
export function GoldPage() {
  const { yayin } = useApp();
  const { colors } = useTheme();
  if (yayin.durum === 'durduruldu') return <FiyatArasi yayin={yayin} colors={colors} />;
  const kapali = yayin.durum === 'kapali';
  return (
    <>
      {kapali && yayin.tabela && <KapaliTabela yayin={yayin} />}
      {kapali && <KapanisSatiri yayin={yayin} colors={colors} />}
      <Board faint={kapali && yayin.tabela} />
      <PastPricesButton />
      <Text style={[styles.hint, { color: colors.inkDim }]}>
        Bir ürüne uzun basarak fiyat grafiğini ve fiyat alarmını görebilirsin.
      </Text>
      <KampanyaKarti />
      <LegalNote kime="kuyumcunuzla" />
    </>
  );
}

/** The only part of the page that a new price redraws. */
function Board({ faint }: { faint: boolean }) {
  const { products } = useApp();
  if (products.length === 0) return <EmptyBoard />;
  return (
    <Card style={styles.board}>
      {products.map((urun, i) => (
        <GoldRow key={rowKey(products, i)} urun={urun} first={i === 0} faint={faint} />
      ))}
    </Card>
  );
}

function EmptyBoard() {
  const { priceError, refreshing, refresh } = useApp();
  const { colors } = useTheme();
  return (
    <View style={styles.empty}>
      <Text style={[styles.emptyText, { color: colors.inkDim }]}>
        {priceError ? `Fiyatlar alınamadı: ${priceError}` : 'Fiyatlar yükleniyor…'}
      </Text>
      {priceError && <RetryButton busy={refreshing} onPress={refresh} />}
    </View>
  );
}

function PastPricesButton() {
  const { colors } = useTheme();
  return (
    <Press onPress={() => router.navigate('/gecmis')}>
      <Card style={styles.past}>
        <Icon name="calendar-outline" size={19} color={colors.accent} />
        <Text style={[styles.pastLabel, { color: colors.accent }]}>Geçmiş Fiyatlar</Text>
        <Icon name="chevron-forward" size={17} color={colors.inkFaint} />
      </Card>
    </Press>
  );
}

const styles = StyleSheet.create({
  board: { padding: 0, gap: 0, overflow: 'hidden' },
  empty: { alignItems: 'center', gap: 18, paddingVertical: 56, paddingHorizontal: 20 },
  emptyText: { fontSize: 14.5, lineHeight: 21, textAlign: 'center' },
  past: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 50, paddingVertical: 10 },
  pastLabel: { flex: 1, fontSize: 14.5, fontWeight: '700' },
  hint: { fontSize: 12.5, lineHeight: 18, fontStyle: 'italic', textAlign: 'center', paddingHorizontal: 16 },
});
