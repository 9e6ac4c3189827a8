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
    <View style={styles.satir}>
      <View accessible role="group" aria-label={okunan} style={styles.parca}>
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
      <View accessible role="group" aria-label="Yalnız kuyumcu hesaplarına açık" style={styles.parca}>
        <Icon name="lock-closed" size={11} color={colors.inkFaint} />
        <Text style={[styles.kime, { color: colors.inkFaint }]}>Yalnız kuyumcular</Text>
      </View>
    </View>
  );
}

const YARIM_MS = 800;

/** A dot that breathes while the quotes are live. */
export function CanliNokta({ renk }: { renk: string }) {
  const azalt = useHareketAzalt();
  const [opaklik] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (azalt) return;
    const git = (toValue: number) =>
      Animated.timing(opaklik, {
        toValue,
        duration: YARIM_MS,
        easing: Easing.inOut(Easing.sin),
        useNativeDriver: NATIVE_DRIVER,
      });
    const nabiz = Animated.loop(Animated.sequence([git(0.3), git(1)]));
    nabiz.start();
    return () => {
      nabiz.stop();
      opaklik.setValue(1);
    };
  }, [azalt, opaklik]);
  return <Animated.View style={[styles.nokta, { backgroundColor: renk, opacity: opaklik }]} />;
}

const styles = StyleSheet.create({
  satir: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    rowGap: 4,
  },
  parca: { flexDirection: 'row', alignItems: 'center', gap: 6, flexShrink: 1 },
  nokta: { width: 7, height: 7, borderRadius: 3.5 },
  durum: { flexShrink: 1, fontSize: 12.5, lineHeight: 18, fontVariant: ['tabular-nums'] },
  canli: { fontWeight: '800' },
  kime: { flexShrink: 1, fontSize: 11.5, lineHeight: 16 },
});
