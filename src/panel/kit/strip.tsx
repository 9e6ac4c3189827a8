import { StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { Press } from '@/ui/controls/press';
import { useTheme } from '@/ui/theme';
import { panelStyles } from './styles';
import { PanelText } from './text';

interface StripProps {
  sign: string;
  title: string;
  detail: string;
  action: string;
  onPress: () => void;
  /** Red in place of gold. */
  warning?: boolean;
}

/** One line that leads somewhere else: a sign, what it is, and the word for going there. */
export function Strip({ sign, title, detail, action, onPress, warning }: StripProps) {
  const { colors } = useTheme();
  return (
    <Press
      onPress={onPress}
      style={[
        panelStyles.row,
        styles.strip,
        { backgroundColor: colors.card, borderColor: warning ? colors.down : fixed.gold },
      ]}
    >
      <PanelText aria-hidden tone={warning ? 'down' : 'goldDim'} style={styles.sign}>
        {sign}
      </PanelText>
      <View style={panelStyles.grow}>
        <PanelText style={styles.title}>{title}</PanelText>
        <PanelText tone="inkDim" style={panelStyles.rowDetail}>
          {detail}
        </PanelText>
      </View>
      <PanelText tone={warning ? 'down' : 'accent'} style={styles.action}>
        {action}
      </PanelText>
    </Press>
  );
}

const styles = StyleSheet.create({
  strip: { borderWidth: 1, borderRadius: 16, paddingHorizontal: 14, paddingVertical: 12 },
  sign: { fontSize: 20 },
  title: { fontSize: 14.5, fontWeight: '700' },
  action: { fontSize: 14, fontWeight: '700' },
});
