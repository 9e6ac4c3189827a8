import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { serif } from '@/core/theme';
import { AlarmKarti } from '@/shell/alarm-card/alarm-card';
import type { AlarmKartiGirdisi } from '@/shell/alarm-card/use-alarm-card';
import { useApp } from '@/shell/state/use-app';
import { useAyril } from '@/ui/screen/use-leave';

interface Props extends AlarmKartiGirdisi {
  fiyat: string;
  /** What the price is while it is not a current one. */
  durum: string | null;
}

/** A price page whose chart is still being built: its name, its price and its alarms. */
export function AlarmPage({ fiyat, durum, ...kart }: Props) {
  const { colors } = useApp();
  const kenar = useSafeAreaInsets();
  const kapat = useAyril('/');
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      style={{ backgroundColor: colors.appBg }}
      contentContainerStyle={[
        styles.icerik,
        { paddingTop: kenar.top + 24, paddingBottom: kenar.bottom + 24 },
      ]}
    >
      <View style={styles.ust}>
        <Text accessibilityRole="header" style={[styles.baslik, { color: colors.accent }]}>
          {kart.ad}
        </Text>
        <Text style={[styles.fiyat, { color: colors.num }]}>{fiyat}</Text>
        {durum && <Text style={[styles.durum, { color: colors.goldDim }]}>{durum}</Text>}
        <Text style={[styles.not, { color: colors.inkDim }]}>Fiyat grafiği hazırlanıyor.</Text>
      </View>
      <AlarmKarti {...kart} />
      <Pressable
        accessibilityRole="button"
        onPress={kapat}
        style={({ pressed }) => [styles.kapat, { borderColor: colors.accent, opacity: pressed ? 0.6 : 1 }]}
      >
        <Text style={[styles.kapatYazisi, { color: colors.accent }]}>Kapat</Text>
      </Pressable>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  icerik: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: 16, gap: 20 },
  ust: { alignItems: 'center', gap: 4 },
  baslik: { fontFamily: serif, fontSize: 24, fontWeight: '700', textAlign: 'center' },
  fiyat: { fontSize: 28, fontWeight: '800', fontVariant: ['tabular-nums'] },
  durum: { fontSize: 14, fontWeight: '700', textAlign: 'center' },
  not: { fontSize: 14 },
  kapat: {
    alignSelf: 'center',
    minHeight: 46,
    minWidth: 140,
    borderRadius: 23,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 22,
  },
  kapatYazisi: { fontSize: 15, fontWeight: '700' },
});
