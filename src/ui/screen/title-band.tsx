import type { Href } from 'expo-router';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fixed, serif } from '@/core/theme';
import { Close } from '@/ui/controls/close';
import { useLeave } from './use-leave';

interface Props {
  title: string;
  /** Where the cross leads when nothing lies below the screen. */
  home?: Href;
  /** Asks first, where closing would lose something. */
  leave?: (close: () => void) => void;
}

/** The brand's band at the top of a screen that lies over the tabs: its title, and the cross that leaves it. */
export function TitleBand({ title, home = '/', leave = (close) => close() }: Props) {
  const { top } = useSafeAreaInsets();
  const close = useLeave(home);
  return (
    <View style={[styles.band, { paddingTop: top + 12 }]}>
      <Text role="heading" maxFontSizeMultiplier={1.4} style={styles.title}>
        {title}
      </Text>
      <Close color={fixed.cream} onPress={() => leave(close)} />
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 16,
    paddingRight: 12,
    paddingBottom: 10,
    backgroundColor: fixed.bordo,
    borderBottomWidth: 2,
    borderBottomColor: fixed.gold,
  },
  title: { flex: 1, fontFamily: serif, fontSize: 21, fontWeight: '700', color: fixed.cream },
});
