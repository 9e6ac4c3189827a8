import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { fixed } from '@/core/theme';
import { Icon, type IconName } from './icon';
import { paint, type Tone, useTheme } from './theme';

interface Props {
  label: string;
  tone?: Tone;
  /** Left out, a tint of its words' colour. */
  ground?: Tone;
  /** Drawn around it, on no ground. */
  edge?: Tone;
  /** On its colour in full, for what the eye should find first. */
  solid?: boolean;
  icon?: IconName;
  /** Where the icon says what the words don't. */
  spoken?: string;
  style?: StyleProp<ViewStyle>;
}

/** A state in a word; nothing to press. */
export function Badge({ label, tone, ground, edge, solid, icon, spoken, style }: Props) {
  const { colors, large } = useTheme();
  const own = paint(colors, tone ?? 'goldDim');
  const [color, backgroundColor] = !solid
    ? [own, ground ? paint(colors, ground) : `${own}22`]
    : tone
      ? [colors.card, own]
      : [fixed.bordo2, fixed.goldBright];
  return (
    <View
      style={[
        styles.badge,
        edge ? [styles.edged, { borderColor: paint(colors, edge) }] : { backgroundColor },
        style,
      ]}
    >
      {icon && <Icon name={icon} size={12} color={color} />}
      <Text
        aria-label={spoken}
        maxFontSizeMultiplier={1.3}
        style={[styles.label, { color }, large && styles.large]}
      >
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    maxWidth: '100%',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 8,
    paddingHorizontal: 8,
    paddingVertical: 3,
  },
  // As large as the others beside it.
  edged: { borderWidth: 1, paddingHorizontal: 7, paddingVertical: 2 },
  label: { flexShrink: 1, fontSize: 11, fontWeight: '700' },
  large: { fontSize: 13.5 },
});
