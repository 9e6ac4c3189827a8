import { StyleSheet, Text, View, type ViewProps } from 'react-native';
import { faded, fixed, serif } from '@/core/theme';
import { Theme, useTheme } from './theme';

/** Gold, thin enough to lie on a light or a dark ground. */
const GOLD_WASH = faded(fixed.gold, 0.14);

interface Props extends ViewProps {
  title?: string;
  /** `gold`: it asks for attention; `red`: urgently; `lit`: on a gold ground too. */
  look?: 'plain' | 'gold' | 'red' | 'lit';
}

export function Card({ title, look = 'plain', style, children, ...view }: Props) {
  const { colors } = useTheme();
  const backgroundColor = look === 'lit' ? GOLD_WASH : colors.card;
  const borderColor = look === 'plain' ? colors.hair : look === 'red' ? colors.down : fixed.gold;
  return (
    <View {...view} style={[styles.card, { backgroundColor, borderColor }, style]}>
      {!!title && (
        <Text role="heading" maxFontSizeMultiplier={1.3} style={[styles.title, { color: colors.accent }]}>
          {title}
        </Text>
      )}
      <Theme onCard>{children}</Theme>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 16, padding: 16, gap: 12 },
  title: { fontFamily: serif, fontSize: 16, fontWeight: '700' },
});
