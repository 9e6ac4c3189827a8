import { Pressable, StyleSheet } from 'react-native';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';

interface Props {
  label: string;
  /** Follows the label in faint type. */
  detail?: string;
  spoken?: string;
  selected: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** One choice of many; the chosen one has a gold frame. */
export function GoldChip({ label, detail, spoken, selected, disabled, onPress }: Props) {
  const { colors } = useApp();
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      aria-label={spoken}
      disabled={disabled}
      hitSlop={4}
      onPress={onPress}
      style={({ pressed }) => [
        styles.chip,
        selected ? styles.selected : { borderColor: colors.hair },
        (pressed || disabled) && panelStyles.dimmed,
      ]}
    >
      <PanelText tone={selected ? 'goldDim' : 'ink'} style={[styles.label, selected && panelStyles.bold]}>
        {label}
        {!!detail && <PanelText tone="inkFaint">{detail}</PanelText>}
      </PanelText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    maxWidth: '100%',
    minHeight: 36,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 12,
    paddingHorizontal: 11,
    paddingVertical: 4,
  },
  selected: { borderColor: fixed.gold, backgroundColor: `${fixed.gold}1a` },
  label: { fontSize: 13, fontVariant: ['tabular-nums'] },
});
