import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MAX_FONT_SCALE } from '@/panel/kit/styles';
import { Icon, type IconName } from '@/ui/icon';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';

export interface PanelSekmesi<Key extends string = string> {
  key: Key;
  label: string;
  /** In its outline form; the selected tab shows the filled one. */
  ikon: IconName;
}

interface Props<Key extends string> {
  sekmeler: readonly PanelSekmesi<Key>[];
  deger: string;
  sec: (key: Key) => void;
}

/** The tabs at the foot of both panels. */
export function PanelAltCubuk<Key extends string>({ sekmeler, deger, sec }: Props<Key>) {
  const { colors } = useTheme();
  const paddingBottom = Math.max(useSafeAreaInsets().bottom, 8);
  return (
    <View
      role="tablist"
      style={[styles.bar, { paddingBottom, backgroundColor: colors.card, borderTopColor: colors.hair }]}
    >
      {sekmeler.map(({ key, label, ikon }) => {
        const selected = key === deger;
        const color = selected ? colors.accent : colors.inkFaint;
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={selected}
            aria-label={label}
            onPress={() => sec(key)}
            style={styles.tab}
          >
            <Icon
              name={selected ? (ikon.replace('-outline', '') as IconName) : ikon}
              size={21}
              color={color}
            />
            <FittingText
              maxFontSizeMultiplier={MAX_FONT_SCALE}
              style={[styles.label, { color, fontWeight: selected ? '700' : '500' }]}
            >
              {label}
            </FittingText>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, paddingHorizontal: 4 },
  tab: { flex: 1, minHeight: 48, alignItems: 'center', paddingTop: 9, paddingHorizontal: 2 },
  // The padding keeps the dot of an İ from being cut off.
  label: { alignSelf: 'stretch', paddingTop: 3, fontSize: 11, textAlign: 'center' },
});
