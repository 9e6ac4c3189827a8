import { router } from 'expo-router';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { LegalNote } from '@/prices/legal-note';
import { FiyatArasi, KapaliTabela, KapanisSatiri } from '@/prices/signs/signs';
import { KampanyaKarti } from '@/referrals/cards/campaign-card';
import { useApp } from '@/shell/state/use-app';
import { RetryButton } from '@/ui/controls/retry-button';
import { Icon } from '@/ui/icon';
import { GoldRow, rowKey } from './row';

/** The chamber's gold board under its signs, or the short-break panel in its place. */
export function GoldPage() {
  const { yayin, colors } = useApp();
  if (yayin.durum === 'durduruldu') return <FiyatArasi yayin={yayin} colors={colors} />;
  const kapali = yayin.durum === 'kapali';
  return (
    <>
      {kapali && yayin.tabela && <KapaliTabela yayin={yayin} />}
      {kapali && <KapanisSatiri yayin={yayin} colors={colors} />}
      <Board soluk={kapali && yayin.tabela} />
      <PastPricesButton />
      <Text style={[styles.ipucu, { color: colors.inkDim }]}>
        Bir ürüne uzun basarak fiyat grafiğini ve fiyat alarmını görebilirsin.
      </Text>
      <KampanyaKarti />
      <LegalNote kime="kuyumcunuzla" />
    </>
  );
}

/** The only part of the page that a new price redraws. */
function Board({ soluk }: { soluk: boolean }) {
  const { products, colors } = useApp();
  if (products.length === 0) return <EmptyBoard />;
  return (
    <View style={[styles.tablo, { backgroundColor: colors.card, borderColor: colors.cardEdge }]}>
      {products.map((urun, i) => (
        <GoldRow key={rowKey(products, i)} urun={urun} ilk={i === 0} soluk={soluk} />
      ))}
    </View>
  );
}

function EmptyBoard() {
  const { priceError, refreshing, refresh, colors } = useApp();
  return (
    <View style={styles.bos}>
      <Text style={[styles.bosYazi, { color: colors.inkDim }]}>
        {priceError ? `Fiyatlar alınamadı: ${priceError}` : 'Fiyatlar yükleniyor…'}
      </Text>
      {priceError && <RetryButton busy={refreshing} onPress={refresh} />}
    </View>
  );
}

function PastPricesButton() {
  const { colors } = useApp();
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => router.navigate('/gecmis')}
      style={({ pressed }) => [
        styles.gecmis,
        { backgroundColor: colors.card, borderColor: colors.cardEdge, opacity: pressed ? 0.6 : 1 },
      ]}
    >
      <Icon name="calendar-outline" size={19} color={colors.accent} />
      <Text style={[styles.gecmisYazi, { color: colors.accent }]}>Geçmiş Fiyatlar</Text>
      <Icon name="chevron-forward" size={17} color={colors.inkFaint} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tablo: { borderRadius: 18, borderWidth: 1, overflow: 'hidden' },
  bos: { alignItems: 'center', gap: 18, paddingVertical: 56, paddingHorizontal: 20 },
  bosYazi: { fontSize: 14.5, lineHeight: 21, textAlign: 'center' },
  gecmis: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 50,
    borderRadius: 16,
    borderWidth: 1,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  gecmisYazi: { flex: 1, fontSize: 14.5, fontWeight: '700' },
  ipucu: { fontSize: 12.5, lineHeight: 18, fontStyle: 'italic', textAlign: 'center', paddingHorizontal: 16 },
});
