import { useIsFocused } from 'expo-router';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fixed, serif } from '@/core/theme';
import { MAX_FONT_SCALE, panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Close } from '@/ui/controls/close';
import { StatusBar } from '@/ui/screen/status-bar';
import { FittingText } from '@/ui/text/fitting-text';
import type { AdminOzet } from '../summary/summary';
import { sayiKutulari } from './counts';

/** Stands above every tab: who is logged in, and the day's four counts. */
export function AdminBasi({ veri, kapat }: { veri: AdminOzet; kapat: () => void }) {
  const { adminInfo } = useApp();
  const paddingTop = useSafeAreaInsets().top + 12;
  const focused = useIsFocused();
  return (
    <View style={[styles.header, { paddingTop }]}>
      {focused && <StatusBar style="light" />}
      <View style={panelStyles.row}>
        <View aria-hidden style={styles.seal}>
          <Text allowFontScaling={false} style={styles.initial}>
            T
          </Text>
        </View>
        <View style={styles.titles}>
          <PanelText role="heading" style={[panelStyles.pageTitle, styles.title]}>
            Süper Admin
          </PanelText>
          <PanelText numberOfLines={1} style={styles.user}>
            {adminInfo?.username ?? ''}
          </PanelText>
        </View>
        <Close spoken="Paneli kapat" color={fixed.cream} hitSlop={12} onPress={kapat} />
      </View>
      <View style={styles.boxes}>
        {sayiKutulari(veri).map(({ sayi, etiket, soluk, spoken }) => (
          <View key={etiket} accessible role="group" aria-label={spoken} style={styles.box}>
            <FittingText maxFontSizeMultiplier={MAX_FONT_SCALE} style={[styles.count, soluk && styles.faded]}>
              {sayi}
            </FittingText>
            <FittingText
              numberOfLines={etiket.split('\n').length}
              maxFontSizeMultiplier={MAX_FONT_SCALE}
              style={styles.label}
            >
              {etiket}
            </FittingText>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    gap: 12,
    paddingHorizontal: 16,
    paddingBottom: 12,
    backgroundColor: fixed.bordo,
    borderBottomWidth: 2,
    borderBottomColor: fixed.gold,
  },
  seal: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    borderWidth: 1,
    borderColor: fixed.goldBright,
    backgroundColor: fixed.bordoMid,
  },
  initial: { fontFamily: serif, fontSize: 20, fontWeight: '700', color: fixed.goldBright },
  titles: { flex: 1 },
  title: { color: fixed.cream },
  user: { fontSize: 12, color: fixed.creamDim },
  boxes: { flexDirection: 'row', gap: 6 },
  box: {
    flex: 1,
    gap: 1,
    borderRadius: 12,
    paddingHorizontal: 4,
    paddingVertical: 8,
    backgroundColor: fixed.bordo2,
  },
  count: {
    fontSize: 19,
    fontWeight: '800',
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
    color: fixed.goldBright,
  },
  faded: { color: fixed.creamDim },
  label: { fontSize: 10.5, textAlign: 'center', color: fixed.creamDim },
});
