import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import type { DurumSatiri } from '@/core/market/state';
import type { Palette } from '@/core/theme';
import { useHareketAzalt } from '@/platform/accessibility/reduce-motion';
import { NATIVE_DRIVER } from '@/platform/screen/native-driver';
import { Icon } from '@/ui/icon';

/** How fresh the market is, and that only jewelers see it. */
export function MarketStatus({
  colors,
  canli,
  metin,
  damga,
  okunan,
  nokta,
}: DurumSatiri & { colors: Palette }) {
  return (
    <View style={styles.row}>
      <View accessible role="group" aria-label={okunan} style={styles.part}>
        {nokta &&
          (canli ? (
            <CanliNokta renk={colors.up} />
          ) : (
            <View style={[styles.nokta, { backgroundColor: colors.inkFaint }]} />
          ))}
        <Text style={[styles.durum, { color: colors.inkFaint }]}>
          <Text style={canli && [styles.canli, { color: colors.up }]}>{metin}</Text>
          {damga && ` · ${damga}`}
        </Text>
      </View>
      <View accessible role="group" aria-label="Yalnız kuyumcu hesaplarına açık" style={styles.part}>
        <Icon name="lock-closed" size={11} color={colors.inkFaint} />
        <Text style={[styles.audience, { color: colors.inkFaint }]}>Yalnız kuyumcular</Text>
      </View>
    </View>
  );
}

const HALF_MS = 800;

/** A dot that breathes while the quotes are live. */
export function CanliNokta({ renk }: { renk: string }) {
  const still = useHareketAzalt();
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (still) return;
    const to = (toValue: number) =>
      Animated.timing(opacity, {
        toValue,
        duration: HALF_MS,
        easing: Easing.inOut(Easing.sin),
        useNativeDriver: NATIVE_DRIVER,
      });
    const pulse = Animated.loop(Animated.sequence([to(0.3), to(1)]));
    pulse.start();
    return () => {
      pulse.stop();
      opacity.setValue(1);
    };
  }, [still, opacity]);
  return <Animated.View style={[styles.nokta, { backgroundColor: renk, opacity }]} />;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    rowGap: 4,
  },
  part: { flexDirection: 'row', alignItems: 'center', gap: 6, flexShrink: 1 },
  nokta: { width: 7, height: 7, borderRadius: 3.5 },
  durum: { flexShrink: 1, fontSize: 12.5, lineHeight: 18, fontVariant: ['tabular-nums'] },
  canli: { fontWeight: '800' },
  audience: { flexShrink: 1, fontSize: 11.5, lineHeight: 16 },
});
