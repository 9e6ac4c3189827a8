import { Animated, StyleSheet, View } from 'react-native';
import { faded, fixed } from '@/core/theme';
import { Button } from '@/ui/controls/button';
import type { DavetAdimi } from './use-invite-step';

const STEP = 20;
const DOT = 7;
const LONG = 20;

/** One dot a page. The long one follows the finger. */
export function PageDots({ count, place }: { count: number; place: Animated.AnimatedInterpolation<number> }) {
  return (
    <View aria-hidden style={[styles.dots, { width: count * STEP }]}>
      {Array.from({ length: count }, (_, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
        <View key={i} style={styles.slot}>
          <View style={styles.dot} />
        </View>
      ))}
      <Animated.View style={[styles.long, { transform: [{ translateX: Animated.multiply(place, STEP) }] }]} />
    </View>
  );
}

interface Props {
  label: string;
  gonderim: DavetAdimi['gonderim'];
  onPress: () => void;
}

export function MainButton({ label, gonderim, onPress }: Props) {
  return (
    <Button
      look="gold"
      label={gonderim === 'tamam' ? '✓' : label}
      spoken={label}
      busy={gonderim === 'gonderiliyor'}
      onPress={onPress}
      style={styles.main}
    />
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', alignSelf: 'center', height: 24 },
  slot: { width: STEP, alignItems: 'center', justifyContent: 'center' },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: faded(fixed.cream, 0.32) },
  long: {
    position: 'absolute',
    left: (STEP - LONG) / 2,
    top: (24 - DOT) / 2,
    width: LONG,
    height: DOT,
    borderRadius: DOT / 2,
    backgroundColor: fixed.goldBright,
  },
  main: { width: '100%', maxWidth: 420, alignSelf: 'center', marginTop: 10 },
});
