import { ActivityIndicator, Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { fixed } from '@/core/theme';
import { Icon } from '@/ui/icon';
import type { DavetAdimi } from './use-invite-step';

const ARA = 20;
const NOKTA = 7;
const UZUN = 20;

/** One dot a page. The long one follows the finger. */
export function SayfaNoktalari({ sayi, yer }: { sayi: number; yer: Animated.AnimatedInterpolation<number> }) {
  return (
    <View aria-hidden style={[styles.noktalar, { width: sayi * ARA }]}>
      {Array.from({ length: sayi }, (_, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
        <View key={i} style={styles.yuva}>
          <View style={styles.nokta} />
        </View>
      ))}
      <Animated.View style={[styles.uzun, { transform: [{ translateX: Animated.multiply(yer, ARA) }] }]} />
    </View>
  );
}

interface DugmeProps {
  yazi: string;
  gonderim: DavetAdimi['gonderim'];
  bas: () => void;
}

export function AnaDugme({ yazi, gonderim, bas }: DugmeProps) {
  return (
    <Pressable
      role="button"
      aria-label={yazi}
      aria-busy={gonderim === 'gonderiliyor'}
      onPress={bas}
      style={({ pressed }) => [styles.dugme, pressed && { backgroundColor: fixed.gold }]}
    >
      {gonderim === 'bos' && (
        <Text maxFontSizeMultiplier={1.6} style={styles.dugmeYazisi}>
          {yazi}
        </Text>
      )}
      {gonderim === 'gonderiliyor' && <ActivityIndicator color={fixed.bordo2} />}
      {gonderim === 'tamam' && <Icon name="checkmark" size={26} color={fixed.bordo2} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  noktalar: { flexDirection: 'row', alignSelf: 'center', height: 24 },
  yuva: { width: ARA, alignItems: 'center', justifyContent: 'center' },
  nokta: {
    width: NOKTA,
    height: NOKTA,
    borderRadius: NOKTA / 2,
    backgroundColor: 'rgba(247, 236, 221, 0.32)',
  },
  uzun: {
    position: 'absolute',
    left: (ARA - UZUN) / 2,
    top: (24 - NOKTA) / 2,
    width: UZUN,
    height: NOKTA,
    borderRadius: NOKTA / 2,
    backgroundColor: fixed.goldBright,
  },
  dugme: {
    width: '100%',
    maxWidth: 420,
    alignSelf: 'center',
    minHeight: 54,
    marginTop: 10,
    padding: 10,
    borderRadius: 27,
    backgroundColor: fixed.goldBright,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dugmeYazisi: { fontSize: 17.5, fontWeight: '700', color: fixed.bordo2 },
});
