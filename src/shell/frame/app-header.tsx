import { router } from 'expo-router';
import { useRef } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { UYGULAMA_ADI } from '@/core/settings';
import { baslikZamanMetni } from '@/core/text/times';
import { fixed, serif } from '@/core/theme';
import { hapticOpen } from '@/platform/haptics';
import type { AppDegerleri } from '@/shell/state/app-state';
import { useApp, useAppValue } from '@/shell/state/use-app';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { FittingText } from '@/ui/text/fitting-text';
import { useNow } from '@/ui/use-now';
import { modRozeti } from './mode-badge';

const ERROR_COLOR = '#e06555';

export function AppHeader() {
  const { role } = useApp();
  const edges = useSafeAreaInsets();
  return (
    <View style={[styles.band, { paddingTop: edges.top + 10 }]}>
      <View style={styles.row}>
        <Seal />
        <FittingText role="heading" minScale={0.8} maxFontSizeMultiplier={1.2} style={styles.name}>
          {UYGULAMA_ADI}
        </FittingText>
        {role && (
          <Press spoken="Panelim" onPress={() => router.navigate('/giris')} style={styles.panel}>
            <Icon name="person" size={18} color={fixed.goldBright} />
          </Press>
        )}
      </View>
      <FeedLine />
    </View>
  );
}

function timeText(app: AppDegerleri, now: number): string {
  const { priceError, yayin, updatedAtIso, lastUpdate, degisimAtIso } = app;
  if (!priceError) return baslikZamanMetni(yayin, updatedAtIso, lastUpdate, degisimAtIso, now);
  // A phone that has never had a board knows no last prices.
  return updatedAtIso ? 'Bağlantı yok — son bilinen fiyatlar' : 'Bağlantı yok';
}

/** The state of the price feed at a glance. A new price leaves it alone unless it changes what stands here. */
function FeedLine() {
  const now = useNow();
  const time = useAppValue((app) => timeText(app, now));
  const failed = useAppValue(({ priceError }) => priceError !== null);
  const color = useAppValue((durum) => modRozeti(durum, now).color);
  const text = useAppValue((durum) => modRozeti(durum, now).text);
  return (
    <View style={styles.durum}>
      <View style={[styles.dot, { backgroundColor: failed ? ERROR_COLOR : color }]} />
      <FittingText minScale={0.7} maxFontSizeMultiplier={1.3} style={styles.time}>
        {time}
      </FittingText>
      {!failed && (
        <View style={[styles.badge, { borderColor: color }]}>
          <Text maxFontSizeMultiplier={1.3} style={[styles.badgeText, { color }]}>
            {text}
          </Text>
        </View>
      )}
    </View>
  );
}

/** The chamber's seal; whoever knows it opens the panels with five quick taps, or by holding it. */
function Seal() {
  const taps = useRef<number[]>([]);
  const open = () => {
    taps.current = [];
    hapticOpen();
    router.navigate('/giris');
  };
  const tap = () => {
    const at = Date.now();
    taps.current = [...taps.current.filter((earlier) => at - earlier < 2500), at];
    if (taps.current.length >= 5) open();
  };
  return (
    // Nothing shows that it can be pressed.
    <Pressable
      testID="muhur"
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      tabIndex={-1}
      hitSlop={8}
      delayLongPress={2000}
      onPress={tap}
      onLongPress={open}
    >
      <Image source={require('../../../assets/seal.png')} style={styles.seal} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  band: {
    backgroundColor: fixed.bordo,
    borderBottomWidth: 2,
    borderBottomColor: fixed.gold,
    paddingHorizontal: 16,
    paddingBottom: 10,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  seal: { width: 44, height: 44, borderRadius: 22 },
  name: { flex: 1, fontFamily: serif, fontSize: 21, color: fixed.cream },
  panel: {
    width: 38,
    height: 38,
    borderRadius: 19,
    borderWidth: 1,
    borderColor: fixed.gold,
    alignItems: 'center',
    justifyContent: 'center',
  },
  durum: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8, minHeight: 20 },
  dot: { width: 7, height: 7, borderRadius: 3.5 },
  time: { flex: 1, fontSize: 12.5, color: fixed.creamDim },
  badge: { borderWidth: 1, borderRadius: 10, paddingHorizontal: 8, paddingVertical: 2 },
  badgeText: { fontSize: 9, fontWeight: '700', letterSpacing: 1 },
});
