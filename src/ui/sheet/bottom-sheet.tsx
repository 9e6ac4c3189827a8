import { type ReactNode, useEffect, useState } from 'react';
import {
  Animated,
  Easing,
  Modal,
  Pressable,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type Palette, serif } from '@/core/theme';
import { NATIVE_DRIVER } from '@/platform/native-driver';

interface Props {
  acik: boolean;
  kapat: () => void;
  baslik: string;
  colors: Palette;
  buyukYazi: boolean;
  /** Drawn, and alive, only while the sheet is open. */
  children: ReactNode;
}

/** A sheet that comes up from the bottom. The dimmed page above it, the back button and "Vazgeç" close it. */
export function BottomSheet({ acik, kapat, ...sayfa }: Props) {
  return (
    <Modal
      visible={acik}
      onRequestClose={kapat}
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
    >
      <Sheet kapat={kapat} {...sayfa} />
    </Modal>
  );
}

function Sheet({ kapat, baslik, colors, buyukYazi, children }: Omit<Props, 'acik'>) {
  const ekranBoyu = useWindowDimensions().height;
  const altKenar = useSafeAreaInsets().bottom;
  // Only the sheet slides; the dimming, which the window fades in, stays where it is.
  const [yer] = useState(() => new Animated.Value(ekranBoyu * 0.6));
  useEffect(() => {
    const hareket = Animated.timing(yer, {
      toValue: 0,
      duration: 280,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: NATIVE_DRIVER,
    });
    hareket.start();
    return () => hareket.stop();
  }, [yer]);
  return (
    <View style={styles.ekran}>
      <Pressable accessibilityRole="button" aria-label="Kapat" onPress={kapat} style={styles.perde} />
      <Animated.View
        style={[
          styles.sayfa,
          {
            maxHeight: ekranBoyu * 0.88,
            paddingBottom: altKenar + 16,
            backgroundColor: colors.appBg,
            transform: [{ translateY: yer }],
          },
        ]}
      >
        <View style={styles.ust}>
          <Text
            role="heading"
            style={[styles.baslik, { color: colors.accent, fontSize: buyukYazi ? 24 : 19 }]}
          >
            {baslik}
          </Text>
          <Pressable
            accessibilityRole="button"
            onPress={kapat}
            style={({ pressed }) => [styles.vazgec, pressed && styles.basili]}
          >
            <Text style={[styles.vazgecYazi, { color: colors.inkDim, fontSize: buyukYazi ? 19 : 15 }]}>
              Vazgeç
            </Text>
          </Pressable>
        </View>
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  ekran: { flex: 1, justifyContent: 'flex-end' },
  perde: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(20,10,12,0.45)' },
  sayfa: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    paddingTop: 10,
    paddingHorizontal: 18,
    gap: 14,
  },
  // The touch area of "Vazgeç" makes the row high; the sheet's content keeps its distance from the words.
  ust: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: -10 },
  baslik: { flex: 1, fontFamily: serif, fontWeight: '700' },
  // Its word, not its touch area, ends at the sheet's margin.
  vazgec: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 12, marginRight: -12 },
  vazgecYazi: { fontWeight: '600' },
  basili: { opacity: 0.5 },
});
