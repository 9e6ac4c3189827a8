import { ActivityIndicator, Animated, StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { paylasiliyor } from '@/platform/one-share';
import { useAltBarPayi } from '@/shell/frame/tab-bar';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useStore } from '@/ui/use-store';

const HEIGHT = 48;
const WIDTH = 186;
const EDGE = 1.5;

interface Props {
  /** 1 with its label, 0 as a mere icon. */
  unfolded: Animated.Value;
  spoken: string;
  onPress: () => void;
}

/** The button that floats over the price lists: at the left, since at the right it would rest on a sell price. */
export function ShareButton({ unfolded, spoken, onPress }: Props) {
  const barRoom = useAltBarPayi();
  const busy = useStore(paylasiliyor);
  const width = unfolded.interpolate({ inputRange: [0, 1], outputRange: [HEIGHT, WIDTH] });
  return (
    <Animated.View style={[styles.shadow, { bottom: barRoom + 12, width }]}>
      <Press
        spoken={spoken}
        busy={busy}
        // Never paler: the prices behind it would show through.
        dim={{ pressed: 1 }}
        pressedStyle={{ backgroundColor: fixed.bordoMid }}
        onPress={onPress}
        style={styles.button}
      >
        <View style={styles.icon}>
          {busy ? (
            <ActivityIndicator size="small" color={fixed.goldBright} />
          ) : (
            <Icon name="share-social" size={20} color={fixed.goldBright} />
          )}
        </View>
        <Animated.Text
          numberOfLines={1}
          maxFontSizeMultiplier={1.1}
          style={[styles.label, { opacity: unfolded }]}
        >
          Fiyatları Paylaş
        </Animated.Text>
      </Press>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  shadow: {
    position: 'absolute',
    left: 16,
    height: HEIGHT,
    borderRadius: HEIGHT / 2,
    boxShadow: '0 5px 16px rgba(40, 8, 16, 0.32)',
  },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    borderRadius: HEIGHT / 2,
    borderWidth: EDGE,
    borderColor: fixed.gold,
    backgroundColor: fixed.bordo,
  },
  icon: { width: HEIGHT - 2 * EDGE, alignItems: 'center' },
  // As wide as in the open button, so that it is covered and not squeezed while the button closes.
  label: { width: WIDTH - HEIGHT, marginLeft: -4, fontSize: 14.5, fontWeight: '700', color: fixed.cream },
});
