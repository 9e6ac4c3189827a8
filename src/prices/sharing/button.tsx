import { ActivityIndicator, Animated, Pressable, StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { paylasiliyor } from '@/platform/one-share';
import { useAltBarPayi } from '@/shell/frame/tab-bar';
import { Icon } from '@/ui/icon';
import { useStore } from '@/ui/use-store';

const BOY = 48;
const GENIS = 186;
const KENAR = 1.5;

interface Props {
  /** 1 with its label, 0 as a mere icon. */
  acilim: Animated.Value;
  okunan: string;
  bas: () => void;
}

/** The button that floats over the price lists: at the left, since at the right it would rest on a sell price. */
export function ShareButton({ acilim, okunan, bas }: Props) {
  const altPay = useAltBarPayi();
  const suruyor = useStore(paylasiliyor);
  const width = acilim.interpolate({ inputRange: [0, 1], outputRange: [BOY, GENIS] });
  return (
    <Animated.View style={[styles.golge, { bottom: altPay + 12, width }]}>
      <Pressable
        accessibilityRole="button"
        aria-label={okunan}
        aria-busy={suruyor}
        onPress={bas}
        style={({ pressed }) => [styles.dugme, pressed && styles.basili]}
      >
        <View style={styles.simge}>
          {suruyor ? (
            <ActivityIndicator size="small" color={fixed.goldBright} />
          ) : (
            <Icon name="share-social" size={20} color={fixed.goldBright} />
          )}
        </View>
        <Animated.Text
          numberOfLines={1}
          maxFontSizeMultiplier={1.1}
          style={[styles.yazi, { opacity: acilim }]}
        >
          Fiyatları Paylaş
        </Animated.Text>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  golge: {
    position: 'absolute',
    left: 16,
    height: BOY,
    borderRadius: BOY / 2,
    boxShadow: '0 5px 16px rgba(40, 8, 16, 0.32)',
  },
  dugme: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    borderRadius: BOY / 2,
    borderWidth: KENAR,
    borderColor: fixed.gold,
    backgroundColor: fixed.bordo,
  },
  basili: { backgroundColor: fixed.bordoMid },
  simge: { width: BOY - 2 * KENAR, alignItems: 'center' },
  // As wide as in the open button, so that it is covered and not squeezed while the button closes.
  yazi: { width: GENIS - BOY, marginLeft: -4, fontSize: 14.5, fontWeight: '700', color: fixed.cream },
});
